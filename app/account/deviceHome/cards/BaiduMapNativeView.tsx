import { requireNativeComponent } from 'react-native';
import type { BaiduMapProps } from './BaiduMapProps';

/** The host's map. */
export const BaiduMapNativeView = requireNativeComponent<BaiduMapProps>('BaiduMapNativeView');

import { requireNativeComponent } from 'react-native';
import type { CardNativeViewProps } from './CardNativeViewProps';

/** The host's own card. */
export const CardNativeView = requireNativeComponent<CardNativeViewProps>('CardNativeView');

/*
 * Gives the native map an explicit size through plain props.
 */
import { BaiduMapNativeView } from './BaiduMapNativeView';
import type { BaiduMapProps } from './BaiduMapProps';

interface BaiduMapViewProps extends BaiduMapProps {
  width: number;
  height: number;
}

/**
 * The caller's style comes last, so it can override width and height.
 */
export function BaiduMapView({ width, height, style, ...props }: BaiduMapViewProps) {
  return <BaiduMapNativeView {...props} style={[{ width, height }, style]} />;
}

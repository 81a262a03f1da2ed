/*
 * Adds a required centre coordinate to the ordinary view props.
 */
import type { ViewProps } from 'react-native';
import type { DeviceLocation } from '../DeviceHomeState';

export interface BaiduMapProps extends ViewProps {
  /** The map's middle. */
  centerLatLng: DeviceLocation;
}

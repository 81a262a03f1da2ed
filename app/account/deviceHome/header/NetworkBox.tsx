/*
 * Shows the device's connection as a `StatusBox`. `networkStatus` picks text and icon, while the
 * colours here depend on `isOnline` alone.
 */
import { StyleSheet } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';
import type { DeviceNetwork } from '../records/DeviceNetwork';
import { networkStatus } from './networkStatus';
import { STATUS_COLORS, StatusBox } from './StatusBox';

export function NetworkBox({ isOnline, network }: { isOnline: boolean; network: DeviceNetwork }) {
  // An online device without a known network still gets the green colours, together with the
  // general online text.
  const { text, icon } = networkStatus(isOnline, network);
  return (
    <StatusBox
      icon={<ImageView source={G_IMAGE(icon)} style={styles.icon} />}
      // The signs of the networks are green themselves.
      discColor={isOnline ? '#D3F2E2' : '#E1E6EC'}
      boxColor={(isOnline ? STATUS_COLORS.good : STATUS_COLORS.unknown).box}
      text={text}
    />
  );
}

const styles = StyleSheet.create({
  icon: { width: 20, height: 20 },
});

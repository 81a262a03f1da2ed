/*
 * Draws a device's picture and name above the button that switches its child lock. It holds no
 * state: the props decide text, border and whether the button can be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';

interface GuardedDeviceHeaderProps {
  picture: ImageName;
  name: string;
  isOnline: boolean;
  childLock: boolean;
  /**
   * Gets no value, so the owner must know from its own childLock which way to switch.
   */
  onPressLock: () => void;
}

/** The device with the button of its child lock. */
export function GuardedDeviceHeader({ picture, name, isOnline, childLock, onPressLock }: GuardedDeviceHeaderProps) {
  const lockText = childLock ? '关闭童锁' : '开启童锁';
  // Offline, the text gives way to a notice, but only an unlocked device disables the button. With
  // the lock on it stays pressable, online or not.
  return (
    <View style={styles.header}>
      <ImageView source={G_IMAGE(picture)} style={styles.picture} />
      <Text numberOfLines={1} style={ViewProps.TEXT_HEADING}>
        {name}
      </Text>
      <NButton
        text={isOnline ? lockText : '当前设备不在线'}
        isBordered={childLock}
        disabled={!childLock && !isOnline}
        style={styles.lock}
        onPress={onPressLock}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 10, paddingTop: 20, paddingBottom: 6 },
  picture: { width: 110, height: 110 },
  lock: { width: 180, height: 42, marginTop: 4 },
});

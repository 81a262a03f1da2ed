import type { ReactNode } from 'react';
import { Modal, Platform, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { callSafely } from '@/framework/utils/listeners';

interface MenuWindowProps {
  onClose: () => void;
  /** The ground beside the menu. */
  style?: StyleProp<ViewStyle>;
  /** `choose` closes the menu and does what was chosen. */
  children: (choose: (action: () => void) => void) => ReactNode;
}

/** An iPhone opens nothing while another window still closes. */
const CLOSING_MS = Platform.OS === 'ios' ? 400 : 0;

/** A window over everything for a menu at the place that was pressed long. A tap beside the menu closes it. */
export function MenuWindow({ onClose, style, children }: MenuWindowProps) {
  const choose = (action: () => void): void => {
    onClose();
    setTimeout(() => callSafely(action), CLOSING_MS);
  };
  return (
    <Modal transparent visible animationType="fade" onRequestClose={onClose}>
      <Pressable accessibilityLabel="关闭菜单" style={[StyleSheet.absoluteFill, style]} onPress={onClose} />
      {children(choose)}
    </Modal>
  );
}

/*
 * A labelled check row without state of its own: the icon and the checked flag both follow
 * `isConfirm`, and a press is only reported, so the parent must change the value.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { Image } from '@/widgets/basic/Image';

interface ConfirmToggleProps {
  isConfirm: boolean;
  onPress: () => void;
}

/** The user has done what the page above says. */
export function ConfirmToggle({ isConfirm, onPress }: ConfirmToggleProps) {
  const icon = isConfirm ? 'icon_config_checked.png' : 'icon_config_uncheck.png';
  return (
    <CheckButton isChecked={isConfirm} style={styles.row} onPress={onPress}>
      <Image source={G_IMAGE(icon) as number} style={styles.icon} />
      <Text style={styles.text}>已确认上述操作</Text>
    </CheckButton>
  );
}

/**
 * The row is at least 44 high although the icon is only 18, which leaves room for a finger.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  icon: { width: 18, height: 18 },
  text: { marginLeft: 8, fontSize: 15, color: ViewProps.COLOR_BODY },
});

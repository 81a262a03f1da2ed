import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';

interface ApplyButtonProps {
  text: string;
  disabled?: boolean;
  onPress?: () => void;
}

/** Sends the request to join a family, and then says that it is waiting. */
export const ApplyButton = ({ text, disabled = false, onPress }: ApplyButtonProps) => (
  <Button
    disabled={disabled}
    disabledOpacity={1}
    accessibilityLabel={text}
    style={[styles.button, disabled && styles.disabled]}
    onPress={onPress}
  >
    <Text noFit style={[styles.text, disabled && styles.disabledText]}>
      {text}
    </Text>
  </Button>
);

const styles = StyleSheet.create({
  button: {
    width: G_WIN_WIDTH - 30,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: ViewProps.COLOR_BRAND,
  },
  disabled: { backgroundColor: ViewProps.COLOR_SPLIT },
  text: { fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  disabledText: { color: ViewProps.COLOR_SUBTITLE },
});

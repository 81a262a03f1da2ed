import { StyleSheet, View } from 'react-native';
import { NButton } from '../basic/NButton';
import { DEFAULT_CANCEL_TITLE, type DialogOptions } from './DialogOptions';

interface DialogButtonsProps {
  options: DialogOptions;
  /** Takes the place of the options' title, as a countdown does. */
  enterTitle?: string;
  enterDisabled?: boolean;
  onCancelPress?: () => void;
  onEnterPress?: () => void;
}

/** Half of a dialog has room for this many characters in the usual size. */
const ROOMY_LENGTH = 5;

const fit = (title: string) => (title.length > ROOMY_LENGTH ? styles.smallText : null);

/** One filled button, or an outlined and a filled one side by side. */
export function DialogButtons(props: DialogButtonsProps) {
  const { options, enterTitle = options.enterTitle, enterDisabled, onCancelPress, onEnterPress } = props;
  const { cancelTitle = DEFAULT_CANCEL_TITLE, cancelStyle, cancelTextStyle, linearColors } = options;
  if (!enterTitle) {
    return (
      <View style={styles.row}>
        <NButton
          text={cancelTitle}
          linearColors={linearColors}
          style={[styles.button, cancelStyle]}
          textStyle={cancelTextStyle}
          onPress={onCancelPress}
        />
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <NButton
        isBordered
        text={cancelTitle}
        style={[styles.button, cancelStyle]}
        textStyle={[fit(cancelTitle), cancelTextStyle]}
        onPress={onCancelPress}
      />
      <NButton
        text={enterTitle}
        disabled={enterDisabled}
        linearColors={linearColors}
        style={[styles.button, options.enterStyle]}
        textStyle={[fit(enterTitle), options.enterTextStyle]}
        onPress={onEnterPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 20, paddingHorizontal: 15, paddingBottom: 20 },
  button: { flex: 1, height: 45 },
  smallText: { fontSize: 15 },
});

/*
 * Draws the frame around a picker's wheels and passes presses on to its callbacks. It keeps no
 * state and doesn't close itself: what a press leads to is up to whoever supplies `onCancel` and
 * `onConfirm`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Button } from '../basic/Button';

interface PickerSheetProps {
  title?: string;
  cancelTitle?: string;
  confirmTitle?: string;
  /**
   * Sets the height of both buttons; the header row has none of its own and grows with them.
   */
  headerHeight?: number;
  hasHairline?: boolean;
  /**
   * This style and the two below come last in their lists, so they win over the sheet's own.
   */
  titleStyle?: StyleProp<TextStyle>;
  cancelStyle?: StyleProp<TextStyle>;
  confirmStyle?: StyleProp<TextStyle>;
  /**
   * May be left out; the cancel button is drawn all the same.
   */
  onCancel?: () => void;
  onConfirm: () => void;
  children: ReactNode;
}

/** The sheet that every picker stands on: cancel, title and confirm over the wheels. */
export function PickerSheet(props: PickerSheetProps) {
  // The defaults also replace an undefined that is passed on, so `DatePicker` can hand over titles
  // it never got. An empty string would stay empty.
  const { title, cancelTitle = '取消', confirmTitle = '确定', headerHeight = 50, hasHairline = true } = props;
  const { width } = useHWContext();
  // Both buttons have the same fixed width, which keeps the title between them in the middle of
  // the sheet.
  const buttonStyle = [styles.button, { height: headerHeight }];
  return (
    <View style={[styles.sheet, { width }]}>
      <View style={[styles.header, hasHairline && styles.hairline]}>
        <Button accessibilityLabel={cancelTitle} style={buttonStyle} onPress={props.onCancel}>
          <Text numberOfLines={1} style={[styles.text, styles.cancel, props.cancelStyle]}>
            {cancelTitle}
          </Text>
        </Button>
        <Text numberOfLines={1} style={[styles.text, styles.title, props.titleStyle]}>
          {title}
        </Text>
        <Button accessibilityLabel={confirmTitle} style={buttonStyle} onPress={props.onConfirm}>
          <Text numberOfLines={1} style={[styles.text, props.confirmStyle]}>
            {confirmTitle}
          </Text>
        </Button>
      </View>
      {props.children}
    </View>
  );
}

/**
 * Hiding the overflow makes header and wheels follow the rounded top corners. In `text` the colour
 * is only a start: `cancel` and `title` come after it and replace it.
 */
const styles = StyleSheet.create({
  sheet: {
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: ViewProps.BG_COLOR_2,
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  hairline: { borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT },
  button: { width: 60, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, color: ViewProps.FONT_COLOR_1 },
  cancel: { color: ViewProps.COLOR_BODY_MINOR },
  title: { flex: 1, textAlign: 'center', color: ViewProps.COLOR_TITLE },
});

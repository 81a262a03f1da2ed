/*
 * Draws a line with a title on the left and a value on the right, optionally with an explanation
 * button after the title and an arrow after the value. With `onPressCell` the title and the whole
 * value area answer to the same handler; without it the value is plain text. The explanation
 * button has a handler of its own, so asking about a setting doesn't open it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface EdifySettingRowProps {
  title: string;
  /**
   * Zero is shown as 0; null and undefined leave the value blank.
   */
  content?: string | number;
  /** An arrow behind the value. */
  showMore?: boolean;
  onPressCell?: () => void;
  /** Explains the setting. */
  onPressAbout?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Sets both the row and its value area. It is low for a finger, so the pressable value reaches 8
 * further above and below: 22 + 16 = 38.
 */
const SETTING_ROW_HEIGHT = 22;

/** One setting of a course with its value. Cards are sized by the height of these rows. */
export function EdifySettingRow(props: EdifySettingRowProps) {
  const { title, content, showMore = false, onPressCell, onPressAbout, style } = props;
  // Built once, since the same content goes into either a button or a plain view below.
  const value = (
    <>
      <Text numberOfLines={1} style={styles.value}>
        {String(content ?? '')}
      </Text>
      {showMore && <ImageView source={G_IMAGE('edify_more.png')} style={styles.arrow} />}
    </>
  );
  return (
    <View style={[styles.row, style]}>
      <Text noFit numberOfLines={1} style={ViewProps.TEXT_TITLE} onPress={onPressCell}>
        {title}
      </Text>
      {onPressAbout && (
        <Button accessibilityLabel={`${title}说明`} hitSlop={8} style={styles.about} onPress={onPressAbout}>
          <ImageView source={G_IMAGE('icon_about.png')} style={styles.aboutIcon} />
        </Button>
      )}
      {onPressCell ? (
        <Button accessibilityLabel={title} hitSlop={{ top: 8, bottom: 8 }} style={styles.values} onPress={onPressCell}>
          {value}
        </Button>
      ) : (
        <View style={styles.values}>{value}</View>
      )}
    </View>
  );
}

/**
 * The title keeps its size while `value` may shrink, so it is the value that gets cut when the
 * line is too narrow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: SETTING_ROW_HEIGHT },
  about: { marginLeft: 6 },
  aboutIcon: { width: 16, height: 16 },
  // The rest of the line answers, too.
  values: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: SETTING_ROW_HEIGHT,
    marginLeft: 12,
  },
  value: { ...ViewProps.TEXT_BODY, flexShrink: 1, textAlign: 'right' },
  arrow: { width: 8, height: 12, marginLeft: 6 },
});

/*
 * Draws a row with a title over a date on the left and an amount on the right. The row is one
 * accessible element, so a screen reader takes its texts together. Date and amount arrive as
 * finished texts; nothing is formatted here.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

interface RecordRowProps {
  title: string;
  date: string;
  /** With its currency. */
  amount: string;
  /**
   * Comes after the row's own style, so it can recolour a single amount.
   */
  amountStyle?: StyleProp<TextStyle>;
}

/** One movement of coins or money. */
export const RecordRow = ({ title, date, amount, amountStyle }: RecordRowProps) => (
  <View accessible style={styles.row}>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
        {date}
      </Text>
    </View>
    <Text noFit numberOfLines={1} style={[styles.amount, amountStyle]}>
      {amount}
    </Text>
  </View>
);

/**
 * The texts take the width that the amount leaves, so a long title is cut.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingVertical: 8,
    marginHorizontal: ViewProps.SPACE,
    borderBottomWidth: BORDER_SIZE_1,
    borderColor: ViewProps.COLOR_SPLIT,
  },
  texts: { flex: 1, marginRight: ViewProps.SPACE },
  title: { ...ViewProps.TEXT_TITLE, fontSize: 15 },
  amount: { ...ViewProps.TEXT_TITLE, fontWeight: '600' },
});

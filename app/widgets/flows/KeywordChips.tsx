/*
 * Shows keywords as a wrapping row of rounded buttons and passes the pressed keyword to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';

interface KeywordChipsProps {
  /**
   * Must hold no duplicates, since each keyword is also its chip's React key.
   */
  keywords: readonly string[];
  onPress: (keyword: string) => void;
}

/** Earlier keywords, in as many lines as they need; a tap searches again. */
export const KeywordChips = ({ keywords, onPress }: KeywordChipsProps) => (
  <View style={styles.lines}>
    {keywords.map((keyword) => (
      <Button key={keyword} style={styles.chip} onPress={() => onPress(keyword)}>
        <Text numberOfLines={1} style={styles.text}>
          {keyword}
        </Text>
      </Button>
    ))}
  </View>
);

/**
 * The radius is half the height, 30 / 2 = 15, which makes the ends round. In a window 375 wide a
 * chip grows to at most 343, and longer text is cut to one line.
 */
const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    height: 30,
    maxWidth: G_WIN_WIDTH - 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  text: { fontSize: 13, color: ViewProps.COLOR_BODY },
});

/*
 * Lays words out as rounded labels that wrap onto further lines; the other view props go to the
 * surrounding view.
 */
import { type ViewProps as NativeViewProps, StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';

interface WordsProps extends NativeViewProps {
  /**
   * A word may occur twice, because the place and not the word is the key.
   */
  words: readonly { word: string }[];
}

/** Words to learn, side by side. */
export const Words = ({ words, style, ...view }: WordsProps) => (
  <View {...view} style={[styles.words, style]}>
    {words.map(({ word }, index) => (
      <Text key={index} noFit style={styles.word}>
        {word}
      </Text>
    ))}
  </View>
);

/**
 * The line height of 28 gives a label its height, and the radius is half of it.
 */
const styles = StyleSheet.create({
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  word: {
    paddingHorizontal: 12,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 28,
    color: ViewProps.COLOR_BODY,
    backgroundColor: ViewProps.COLOR_BG,
  },
});

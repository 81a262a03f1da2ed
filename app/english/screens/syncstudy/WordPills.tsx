import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import type { WordEntity } from '../../records/WordEntity';

interface WordPillsProps {
  title: string;
  /** Small, after the title. */
  note?: string;
  words: WordEntity[];
  onPressStudy: () => void;
}

/** Words of a lesson that the child can study again. */
export const WordPills = ({ title, note, words, onPressStudy }: WordPillsProps) => (
  <Card isPadded>
    <View style={styles.top}>
      <Text style={styles.title}>
        {title}
        <Text style={ViewProps.TEXT_SMALL}>{note}</Text>
      </Text>
      <NButton isSmall isBordered text="加强学习" onPress={onPressStudy} />
    </View>
    <View style={styles.words}>
      {words.map(({ word }, index) => (
        <Text key={index} noFit style={styles.word}>
          {word}
        </Text>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...ViewProps.TEXT_TITLE, flex: 1 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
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

/*
 * Shows words on a card, under a title with an optional small note and a button for studying them.
 * It neither filters nor counts the words; the callers put the number into the title or the note.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Words } from '@/widgets/lessons/Words';
import type { WordEntity } from '../../records/WordEntity';

interface WordPillsProps {
  title: string;
  /** Small, after the title. */
  note?: string;
  words: WordEntity[];
  /**
   * Gets no words, so the caller has to bind the same list that it passes for showing.
   */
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
    <Words words={words} style={styles.words} />
  </Card>
);

/**
 * The title takes the room that the button leaves, which keeps the button at the right edge.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...ViewProps.TEXT_TITLE, flex: 1 },
  words: { marginTop: 12 },
});

/*
 * Lists the phrases as right-aligned rows in a scroll area that takes three tenths of the height
 * from the context, so 240 of 800. A tap hands the whole phrase back, and the parent decides
 * whether it is sent and whether the panel closes. An empty list shows a short note instead.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import type { ChatPhrase } from '@/framework/storage/ChatPharsesStorageModel';
import { Button } from '@/widgets/basic/Button';

interface ChatPhrasePanelProps {
  /**
   * Each `uid` has to be unique in the list, as it is the React key of its row.
   */
  phrases: readonly ChatPhrase[];
  onPress: (phrase: ChatPhrase) => void;
}

/** Ready-made texts, which a tap sends. */
export function ChatPhrasePanel({ phrases, onPress }: ChatPhrasePanelProps) {
  const { height } = useHWContext();
  return (
    <ScrollView style={{ height: height * 0.3, flexGrow: 0 }} contentContainerStyle={styles.phrases}>
      {phrases.length === 0 && <Text style={styles.none}>暂无常用语</Text>}
      {phrases.map((phrase) => (
        <Button key={phrase.uid} style={styles.phrase} onPress={() => onPress(phrase)}>
          <Text numberOfLines={1} style={ViewProps.TEXT_BODY}>
            {phrase.text}
          </Text>
        </Button>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  phrases: { alignItems: 'flex-end', gap: 10, padding: ViewProps.SPACE },
  none: { ...ViewProps.TEXT_NOTE, alignSelf: 'center', marginTop: 40 },
  phrase: {
    maxWidth: '90%',
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
});

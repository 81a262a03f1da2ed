/*
 * Draws the notes under a row, each with an optional link at its end. splitNote takes the marked
 * part out of the text, and a press on it hands the note's jump to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import type { StatsNote } from '../../records/BatteryStatsEntity';

/**
 * The lazy group stops at the first closing mark, and the s flag lets the link's text run over
 * line breaks.
 */
const LINK = /<nl>(.*?)<\/nl>/s;

/** The note without its link, and the link's text. */
export function splitNote(desc = ''): { text: string; link: string } {
  // Without a match both parts are empty and the text stays whole. 'Low. <nl>Charge</nl>' gives
  // the text 'Low. ' and the link 'Charge'. Only the first marked part is taken out.
  const [mark = '', link = ''] = LINK.exec(desc) ?? [];
  return { text: mark ? desc.replace(mark, () => '') : desc, link };
}

interface StatsNotesProps {
  notes?: StatsNote[];
  onLinkPress: (jump?: JumpRecord) => void;
}

/** The small texts under a row. */
export function StatsNotes({ notes = [], onLinkPress }: StatsNotesProps) {
  if (notes.length === 0) return null;
  return (
    <View style={styles.notes}>
      {notes.map(({ desc, jump }, index) => {
        const { text, link } = splitNote(desc);
        return (
          <Text key={index} style={ViewProps.TEXT_SMALL}>
            {text}
            {link !== '' && (
              <Text accessibilityRole="link" style={styles.link} onPress={() => onLinkPress(jump)}>
                {link}
              </Text>
            )}
          </Text>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  notes: { marginTop: -4, paddingBottom: 14, gap: 4 },
  link: { textDecorationLine: 'underline', color: ViewProps.COLOR_WARNING },
});

/*
 * Lays out a coloured box with an icon on a round disc and up to two texts beside it. The caller
 * chooses the colours, for which `STATUS_COLORS` offers matching pairs. The box is one element for
 * screen readers, with text and note joined into one label. A zero-width space after the first
 * colon lets a long text wrap there.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

export const STATUS_COLORS = {
  good: { disc: '#45C88B', box: '#EDFAF3' },
  low: { disc: '#FF6B5E', box: '#FFF0EE' },
  unknown: { disc: '#B8C2CC', box: '#F3F5F8' },
} as const;

interface StatusBoxProps {
  icon: ReactNode;
  discColor: ColorValue;
  boxColor: ColorValue;
  /**
   * An empty string leaves the line out, both on the screen and in the spoken label.
   */
  text: string;
  /** A smaller second line. */
  note?: string;
}

/** A text too long for one line goes on after its colon, not in the middle of a word. */
const allowBreak = (text: string): string => text.replace(/[:：]/, '$&\u200B');

/** One thing that a parent wants to know at a glance. */
export function StatusBox({ icon, discColor, boxColor, text, note }: StatusBoxProps) {
  // The label takes `text` as it came, without the invisible break that `allowBreak` adds for the
  // screen.
  return (
    <View
      accessible
      accessibilityLabel={[text, note].filter(Boolean).join('，')}
      style={[styles.box, { backgroundColor: boxColor }]}
    >
      <View style={[styles.disc, { backgroundColor: discColor }]}>{icon}</View>
      <View style={styles.texts}>
        {text !== '' && (
          <Text numberOfLines={2} style={styles.text}>
            {allowBreak(text)}
          </Text>
        )}
        {note ? (
          <Text numberOfLines={1} style={styles.note}>
            {note}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `flex: 1` lets boxes in one row share its width. The height is fixed, and two lines of 18 are
 * just as high as the disc of 36.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
    paddingHorizontal: 10,
    borderRadius: ViewProps.CORNER_SMALL,
  },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, marginLeft: 8, gap: 2 },
  text: { fontSize: 13, lineHeight: 18, fontWeight: '500', color: ViewProps.COLOR_TITLE },
  note: { fontSize: 11, color: ViewProps.COLOR_SUBTITLE },
});

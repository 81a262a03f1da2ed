/*
 * Draws one row of a list as a single button: a picture, a title with small lines under it, and
 * whatever the caller puts at the right end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button, type ButtonProps } from '@/widgets/basic/Button';

/**
 * The other button props are spread last, so a label given by the caller replaces the one made
 * from the texts.
 */
interface NoteRowProps extends ButtonProps {
  picture: ReactNode;
  title: string;
  /** Under the title; what is empty has no line. */
  notes: (string | undefined)[];
  /** At the right end. */
  children?: ReactNode;
}

/** A category or a file in its list. */
export function NoteRow({ picture, title, notes, children, style, ...press }: NoteRowProps) {
  // Serves the label and the lines alike: 英语 with `['1个文件', undefined]` is read as 英语，1个文件 and has
  // one line. Without notes the label is the title alone.
  const lines = notes.filter(Boolean);
  return (
    <Button accessibilityLabel={[title, ...lines].join('，')} style={[styles.row, style]} {...press}>
      {picture}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
          {title}
        </Text>
        {lines.map((line, index) => (
          <Text key={index} numberOfLines={1} style={styles.note}>
            {line}
          </Text>
        ))}
      </View>
      {children}
      <View style={styles.separator} />
    </Button>
  );
}

/**
 * The separator is placed absolutely, so it takes no part in the row's layout and gap.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 12,
  },
  texts: { flex: 1 },
  note: { ...ViewProps.TEXT_NOTE, marginTop: 2 },
  separator: {
    position: 'absolute',
    left: ViewProps.SPACE,
    right: ViewProps.SPACE,
    bottom: 0,
    height: BORDER_SIZE_1,
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
});

/*
 * Draws a pressable row with a cover on the left and up to three lines beside it: name, info and
 * tags. It keeps no state, and the whole row is one button that reports through `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import { CardPicture } from '@/widgets/cards/CardPicture';
import { TagLine } from '@/widgets/lessons/TagLine';

/**
 * The tags give way to any `children` other than null or undefined. Passing `false` therefore
 * leaves the third line empty instead of bringing the tags back.
 */
interface CourseRowProps {
  name?: string;
  info?: string;
  cover?: string;
  mask?: MaskEntry[];
  tags?: string[];
  /** Takes the place of the tags. */
  children?: ReactNode;
  onPress: () => void;
}

/** A course or an album in the lists to choose from. */
export const CourseRow = ({ name, info, cover, mask, tags, children, onPress }: CourseRowProps) => (
  <Button accessibilityLabel={name} style={styles.row} onPress={onPress}>
    <CardPicture address={cover} width={80} height={80} radius={12} mask={mask} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
        {name}
      </Text>
      <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
        {info}
      </Text>
      {children ?? <TagLine tags={tags} />}
    </View>
  </Button>
);

/**
 * The texts take the width that the cover leaves, which is what lets long names be cut to one
 * line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: ViewProps.SPACE },
  texts: { flex: 1, gap: 6 },
});

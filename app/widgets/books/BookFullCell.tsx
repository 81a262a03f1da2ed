/*
 * Draws a book as one large button, with the cover at the left and the title, tags and two
 * counters beside it. `BookImage` gets no `onPress`, so it stays a plain view and the row's
 * `Button` reports the tap with the whole record. The recommendation badge is passed to the cover
 * as a child, which puts it above the picture and its corner tags.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import { TagLine } from '../lessons/TagLine';
import { BookImage } from './BookImage';
import type { BookRecord } from './BookRecord';

interface BookFullCellProps<Book extends BookRecord> {
  data?: Book | null;
  /**
   * Gets the same record that came in as `data`, with the caller's own type.
   */
  onPress?: (book: Book) => void;
  /** False marks a book that was already recommended. */
  canRecommend?: boolean;
  style?: StyleProp<ViewStyle>;
}

function FullCell<Book extends BookRecord>({ data, onPress, canRecommend = true, style }: BookFullCellProps<Book>) {
  // A row without a record takes no space, and its `style` is not applied either.
  if (!data) return null;
  // Missing or null counters show as 0. The score is cut, not rounded, so 4.9 shows as 4.
  const { title, commentCnt, score } = data;
  return (
    <Button accessibilityLabel={title} style={[styles.row, style]} onPress={() => onPress?.(data)}>
      <BookImage img={G_URI_IMAGE(data.coverUrl)} mask={data.mask} imageWidth={90} imageHeight={120}>
        {!canRecommend && (
          <View style={styles.badge}>
            <Text noFit style={styles.badgeText}>
              已推荐
            </Text>
          </View>
        )}
      </BookImage>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <TagLine tags={data.tags} style={styles.tags} />
        <View style={styles.counts}>
          <Image source={G_IMAGE('icon_comment.png') as number} style={styles.icon} />
          <Text style={styles.count}>{commentCnt ?? 0}</Text>
          <Image source={G_IMAGE('icon_album_track_cell_faveritor_count_1.png') as number} style={styles.icon} />
          <Text style={styles.count}>{Math.floor(score ?? 0)}</Text>
        </View>
      </View>
    </Button>
  );
}

/** A full-width row for a book, with its tags, comments and score. */
export const BookFullCell = memo(FullCell) as typeof FullCell;

/**
 * The badge is centred by hand on the 90 by 120 cover: (90 − 50) / 2 = 20 from the left and (120 −
 * 50) / 2 = 35 from the top. The texts' margin subtracts `shadowMargin` because `BookImage` is
 * wider than its cover by that much, which leaves 15 between cover and text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 15, backgroundColor: ViewProps.BG_COLOR_2 },
  badge: {
    position: 'absolute',
    top: 35,
    left: 20,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#26323F88',
  },
  badgeText: { fontSize: 14, color: '#fff' },
  texts: { flex: 1, justifyContent: 'center', marginLeft: 15 - BookImage.shadowMargin },
  title: { marginBottom: 11, fontSize: 15, lineHeight: 23, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  tags: { marginBottom: 14 },
  counts: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 14, height: 14 },
  count: { marginLeft: 3, marginRight: 10, fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
});

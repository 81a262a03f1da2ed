/*
 * Draws one scanned book as a square cover with labels laid over it. The reading label comes from
 * describeReading, which returns an empty string when there is nothing to show, and the component
 * then leaves the label out. Tags and the request strip follow later in the tree, so they paint
 * above the picture and the reading label.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '../../basic/ImageView';
import type { BookRecord } from '../BookRecord';
import { Mask } from '../Mask';

export interface FoundBook extends BookRecord {
  /** Anything but "normal" is still being recorded. */
  access?: string;
  info?: string;
}

/**
 * A finished reading outranks a percentage: repeatCnt 3 with lastProgress 40 gives "第3遍", while 0
 * with 40 gives "40%". Number() lets numeric strings and null pass the comparison as well.
 */
function describeReading({ repeatCnt = 0, lastProgress = 0 }: FoundBook): string {
  if (Number(repeatCnt) > 0) return `第${repeatCnt}遍`;
  return Number(lastProgress) > 0 ? `${lastProgress}%` : '';
}

/** A book's cover as a square, with how far the child has read it. */
export function CoverSquare({ book, side }: { book: FoundBook; side: number }) {
  const reading = describeReading(book);
  // A missing or empty access counts as nothing to request, so only a filled value other than
  // "normal" shows the strip.
  const canBeUrged = Boolean(book.access) && book.access !== 'normal';
  return (
    <View style={[styles.cover, { width: side, height: side }]}>
      <ImageView
        needPlaceholder
        resizeMode="cover"
        source={G_URI_IMAGE(book.coverUrl)}
        style={StyleSheet.absoluteFill}
      />
      {reading !== '' && (
        <Text noFit style={styles.reading}>
          {reading}
        </Text>
      )}
      {book.mask?.map((mask, index) => (
        <Mask key={index} mask={mask} fontSize={9} paddingHorizontal={5} paddingVertical={3} />
      ))}
      {canBeUrged && (
        <Text noFit style={styles.urge}>
          加急申请录入
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { borderRadius: 5, overflow: 'hidden' },
  reading: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    paddingHorizontal: 6,
    borderTopRightRadius: 5,
    fontSize: 10,
    lineHeight: 18,
    color: '#FFF',
    backgroundColor: '#26323F99',
  },
  urge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 11,
    lineHeight: 20,
    textAlign: 'center',
    color: '#FFF',
    backgroundColor: '#FFB604E6',
  },
});

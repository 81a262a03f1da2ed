/*
 * Draws one row of a bookrack: the cover on the left, the texts beside it, and a bar with the
 * progress and two buttons. `BookEntity` prepares what is shown, while the handlers are given the
 * plain `RackBook` that came in as a prop. The row keeps no state, so a changed like shows once
 * the parent passes a changed book.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../../basic/Button';
import { ImageView } from '../../basic/ImageView';
import { BookEntity, type RackBook } from './BookEntity';

/**
 * All handlers are optional; without one, a press on its button does nothing.
 */
export interface BookrackRowHandlers {
  onBookPress?: (book: RackBook) => void;
  onLikePress?: (book: RackBook) => void;
  onMorePress?: (book: RackBook) => void;
}

/** A book of the family with how far it was read. */
export function BookrackRowCell({ book, ...handlers }: BookrackRowHandlers & { book: RackBook }) {
  // Made anew in each render, so it can't hold on to an earlier book.
  const entity = new BookEntity(book);
  return (
    <Button accessibilityLabel={entity.getName()} style={styles.row} onPress={() => handlers.onBookPress?.(book)}>
      <ImageView needPlaceholder resizeMode="cover" source={entity.getCover()} style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={ViewProps.TEXT_HEADING}>
          {entity.getName()}
        </Text>
        <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
          {entity.getPublishing()}
        </Text>
        <Text numberOfLines={2} style={ViewProps.TEXT_SMALL}>
          {entity.getInfo()}
        </Text>
        <View style={styles.bar}>
          <Text style={styles.progress}>{entity.getProgress()}</Text>
          <Button accessibilityLabel="喜欢" style={styles.button} onPress={() => handlers.onLikePress?.(book)}>
            <ImageView source={entity.getLikeImage()} style={styles.picture} />
          </Button>
          <Button accessibilityLabel="更多" style={styles.button} onPress={() => handlers.onMorePress?.(book)}>
            <ImageView source={entity.getMoreImage()} style={styles.picture} />
          </Button>
        </View>
      </View>
    </Button>
  );
}

/**
 * Cover and texts are both 138 high, so they line up at top and bottom and leave 11 above and
 * below in a row of 160. The automatic margin pushes the bar to the bottom however short the texts
 * are, and `progress` takes the free width, which moves the buttons to the right.
 */
const styles = StyleSheet.create({
  row: { height: 160, flexDirection: 'row', alignItems: 'center', gap: 15, paddingHorizontal: ViewProps.SPACE },
  cover: { width: 112, height: 138, borderRadius: 5, overflow: 'hidden' },
  texts: { flex: 1, height: 138, gap: 4 },
  progress: { ...ViewProps.TEXT_SMALL, flex: 1 },
  bar: { height: 32, marginTop: 'auto', flexDirection: 'row', alignItems: 'center' },
  button: { width: 36, height: 32, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 18, height: 18 },
});

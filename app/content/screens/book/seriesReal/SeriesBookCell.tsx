/*
 * Draws one book of a series as a card: the book, the recommendation if it has one, and a row of
 * actions. It keeps no state: presses go to the callbacks, and the wish button follows isFavorite,
 * so it changes only when the list hands in an updated book.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookFullCell } from '@/widgets/books/BookFullCell';
import type { BookEntity } from '../../../records/BookEntity';

interface SeriesBookCellProps {
  book: BookEntity;
  onPress: () => void;
  /**
   * Without it the comment button is left out, and the wish button fills the row.
   */
  onPressComments?: () => void;
  onPressWish: () => void;
}

/**
 * The text is also the accessibility label, so both change together when the wish button switches.
 */
const Action = ({ picture, text, onPress }: { picture: ImageName; text: string; onPress: () => void }) => (
  <Button accessibilityLabel={text} style={styles.action} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.icon} />
    <Text style={ViewProps.TEXT_NOTE}>{text}</Text>
  </Button>
);

/** A book of a series, with what its reader says who recommends it. */
export function SeriesBookCell({ book, onPress, onPressComments, onPressWish }: SeriesBookCellProps) {
  // A recommendation without content still shows its reader. Its content is tested with a
  // conditional because an empty string left by && would be rendered outside a Text, which React
  // Native does not allow.
  const { recommendInfo, isFavorite } = book;
  return (
    <Card>
      <BookFullCell data={book} onPress={onPress} />
      {recommendInfo && (
        <View style={styles.recommendation}>
          <View style={styles.reader}>
            <ImageView source={G_URI_IMAGE(recommendInfo.headImg)} style={styles.avatar} />
            <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
              {recommendInfo.name}
            </Text>
          </View>
          {recommendInfo.content ? <Text style={ViewProps.TEXT_BODY}>{recommendInfo.content}</Text> : null}
        </View>
      )}
      <View style={styles.actions}>
        {onPressComments && <Action picture="icon_moment_comment.png" text="查看书评" onPress={onPressComments} />}
        <Action
          picture={isFavorite ? 'book_delectWish.png' : 'book_wish_gray.png'}
          text={isFavorite ? '移除心愿单' : '加入心愿单'}
          onPress={onPressWish}
        />
      </View>
    </Card>
  );
}

/**
 * The avatar's radius is half of its side, 12.5 of 25, which makes it a circle.
 */
const styles = StyleSheet.create({
  recommendation: {
    gap: 6,
    marginVertical: 10,
    marginHorizontal: ViewProps.SPACE,
    padding: 10,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_BG,
  },
  reader: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 25, height: 25, borderRadius: 12.5, overflow: 'hidden' },
  actions: { flexDirection: 'row' },
  action: { flex: 1, height: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  icon: { width: 16, height: 16 },
});

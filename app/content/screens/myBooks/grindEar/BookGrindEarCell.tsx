/*
 * Draws one row of the listening list: an optional check mark, the cover, the title with the
 * language, and an optional button to switch the language. It keeps no state; which of the
 * optional parts appear follows from whether the parent passes `isSelected` and `onSwitch`.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookImage } from '@/widgets/books/BookImage';
import type { BookRecord } from '@/widgets/books/BookRecord';

/**
 * `isSelected` has three meanings: undefined hides the check mark, while `false` and `true` show
 * it empty or set. Passing `false` where books can't be chosen would therefore bring the mark up.
 */
interface GrindEarCellProps {
  book: BookRecord;
  /**
   * Shown as it is given; when it is undefined, the line below the title has no text.
   */
  language?: string;
  /** Nothing while books aren't chosen. */
  isSelected?: boolean;
  /**
   * Belongs to the check mark alone, so it isn't called while the mark is hidden, and pressing the
   * cover or title doesn't choose the book.
   */
  onSelect: () => void;
  /** The book can be heard in another language. */
  onSwitch?: () => void;
}

/** A book to listen to. */
export const BookGrindEarCell = ({ book, language, isSelected, onSelect, onSwitch }: GrindEarCellProps) => (
  <View style={styles.row}>
    {isSelected !== undefined && (
      <CheckButton
        isChecked={isSelected}
        accessibilityLabel={`选择${book.title ?? ''}`}
        style={styles.marker}
        onPress={onSelect}
      >
        <ImageView
          source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
          style={styles.markerPicture}
        />
      </CheckButton>
    )}
    <BookImage
      img={G_URI_IMAGE(book.coverUrl)}
      mask={book.mask}
      imageWidth={G_PD_WIDTH(90)}
      imageHeight={G_PD_WIDTH(120)}
    />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
        {book.title}
      </Text>
      <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
        {language}
      </Text>
      {onSwitch && (
        <Button accessibilityLabel={`切换${book.title ?? ''}的语言`} style={styles.switch} onPress={onSwitch}>
          <ImageView source={G_IMAGE('book_lang_switch.png')} style={styles.switchPicture} />
          <Text style={ViewProps.TEXT_NOTE}>切换</Text>
        </Button>
      )}
    </View>
  </View>
);

/**
 * The mark can be touched on 32 by 60 although its picture is 22 wide. `minHeight` leaves a row
 * free to grow with its texts, and `flex: 1` on the texts keeps a long title beside the cover.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: G_PD_WIDTH(140),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    paddingHorizontal: ViewProps.SPACE,
  },
  marker: { width: 32, height: 60, alignItems: 'center', justifyContent: 'center' },
  markerPicture: { width: 22, height: 22 },
  texts: { flex: 1, gap: 8 },
  switch: { alignSelf: 'flex-start', height: 32, flexDirection: 'row', alignItems: 'center', gap: 4 },
  switchPicture: { width: 16, height: 16 },
});

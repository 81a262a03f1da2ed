import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework';
import { BookImage } from './BookImage';
import type { BookRecord } from './BookRecord';

export interface BookItemProps<Book extends BookRecord = BookRecord> {
  data?: Book | null;
  imageWidth?: number;
  imageHeight?: number;
  /** Gets the record, so that a list can give all its items the same function. */
  onPress?: (book: Book) => void;
  isEdit?: boolean;
  isSelected?: boolean;
  onSelectItem?: (book: Book, isSelected: boolean) => void;
  isSerial?: boolean;
  isSerialFont?: number;
  useCachedImage?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How often the child has read a book, or how far it has come. Books that were never opened have neither number. */
function readingText({ repeatCnt, lastProgress }: BookRecord): string {
  if (repeatCnt === undefined || repeatCnt === null) return '';
  if (Number(repeatCnt) !== 0) return `第${repeatCnt}遍`;
  return lastProgress && Number(lastProgress) !== 0 ? `${lastProgress}%` : '';
}

function BookWithTitle<Book extends BookRecord>(props: BookItemProps<Book>) {
  const { data, onPress, onSelectItem, isEdit } = props;
  if (!data) return null;
  const imageWidth = props.imageWidth || G_PD_WIDTH(100);
  const title = data.title || data.name;
  return (
    <View style={props.style}>
      <BookImage
        accessibilityLabel={title}
        img={G_URI_IMAGE(data.coverUrl)}
        imageWidth={imageWidth}
        imageHeight={props.imageHeight || G_PD_WIDTH(134)}
        mask={data.mask}
        describe={readingText(data)}
        isSerial={props.isSerial}
        isSerialFont={props.isSerialFont}
        isEdit={isEdit}
        isSelected={props.isSelected}
        useCachedImage={props.useCachedImage}
        onPress={() => onPress?.(data)}
        onSelectItem={(isSelected) => onSelectItem?.(data, isSelected)}
      />
      <Text numberOfLines={1} style={[styles.title, { width: imageWidth }]}>
        {title}
      </Text>
    </View>
  );
}

/** A cover with the book's title under it. */
export const BookItem = Object.assign(memo(BookWithTitle) as typeof BookWithTitle, {
  shadowMargin: BookImage.shadowMargin,
});

const styles = StyleSheet.create({
  title: { marginTop: G_PD_WIDTH(10), fontSize: 15, lineHeight: 20, color: '#4D4D4D' },
});

/*
 * Draws the bar of actions at the bottom of the book page. The wish button is there in every case,
 * while the other three depend on the book's purchase link, the device type and the book's
 * languages. The bar holds no state: a changed wish shows once a new book entity is passed in.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton, type NButtonProps } from '@/widgets/basic/NButton';
import type { BookDetailEntity } from '../../../records/BookDetail';

interface BookFooterProps {
  book: BookDetailEntity;
  deviceType: string;
  onPressWish: () => void;
  onPressPurchase: () => void;
  onPressAddSchedule: () => void;
  onPressPushToDevice: () => void;
}

/** These devices have a plan that books can be put into from here. */
const WITH_PLAN = ['vlkd1', 'vlkd1s'];

/**
 * The text doubles as the accessibility label, so the two can't drift apart.
 */
const IconButton = ({ picture, text, onPress }: { picture: ImageName; text: string; onPress: () => void }) => (
  <Button accessibilityLabel={text} style={styles.icon} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.picture} />
    <Text noFit style={ViewProps.TEXT_SMALL}>
      {text}
    </Text>
  </Button>
);

/** All of them fit beside each other on a narrow phone. */
const LargeButton = (props: NButtonProps) => (
  <NButton {...props} style={styles.button} containerStyle={styles.buttonInside} textStyle={styles.buttonText} />
);

/** What a user with an account can do with the book. */
export const BookFooter = ({ book, deviceType, ...handlers }: BookFooterProps) => (
  <View style={styles.bar}>
    <IconButton
      picture={book.isFavorite ? 'book_delectWish.png' : 'book_wish_gray.png'}
      text={book.isFavorite ? '移除心愿' : '加入心愿'}
      onPress={handlers.onPressWish}
    />
    {book.purchaseLink.tag ? (
      <IconButton picture="book_cart_gray.png" text="购买" onPress={handlers.onPressPurchase} />
    ) : null}
    {WITH_PLAN.includes(deviceType) && <LargeButton isBordered text="加入计划" onPress={handlers.onPressAddSchedule} />}
    {book.languages.length > 0 && <LargeButton text="推送设备" onPress={handlers.onPressPushToDevice} />}
  </View>
);

/**
 * The icons keep a fixed width of 56, and the large buttons share what is left through flex: 1.
 * One large button alone therefore fills the rest, and two get half each, less the gap. The extra
 * bottom padding keeps the buttons clear of the home indicator on iPhones that have one.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    paddingBottom: 8 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    paddingHorizontal: ViewProps.SPACE,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  icon: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
  picture: { width: 22, height: 22 },
  button: { flex: 1, height: 44 },
  buttonInside: { paddingHorizontal: 4 },
  buttonText: { fontSize: 15 },
});

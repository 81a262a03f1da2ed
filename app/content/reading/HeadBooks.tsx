import { StyleSheet } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

/** Lie on the upper edge of a report's first card: one where there is room for it, the others in the right corner. */
export const HeadBooks = ({ left = 8 }: { left?: number }) => (
  <>
    <ImageView source={G_IMAGE('book_share_day_book.png')} style={[styles.open, { left }]} />
    <ImageView source={G_IMAGE('book_report_right_book.png')} style={styles.closed} />
  </>
);

const styles = StyleSheet.create({
  open: { position: 'absolute', top: -18, width: G_PD_WIDTH(60), height: G_PD_WIDTH(60) },
  closed: { position: 'absolute', top: -18, right: 4, width: G_PD_WIDTH(76), height: G_PD_WIDTH(76) },
});

/*
 * Draws one of two bottom bars for a course, chosen by its current price alone: a sale bar with
 * the ways to buy, or a free notice beside the caller's join button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SaleBar, type SaleOption } from '@/domain/albums/SaleBar';
import { Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import type { OfficialCourse } from '../../../records/OfficialCourse';

interface CourseSaleBarProps {
  course: OfficialCourse;
  /**
   * Called only from the sale bar; the free one leaves presses to joinButton.
   */
  onPress: (option: SaleOption) => void;
  /** For a course that costs nothing. */
  joinButton: ReactNode;
}

/** What a course costs, and the ways to get it. */
export function CourseSaleBar({ course: { saleDetail, saleList }, onPress, joinButton }: CourseSaleBarProps) {
  // A missing normalPrice counts as 0 and so as free, even if originPrice is above 0.
  const { normalPrice = 0, originPrice = 0 } = saleDetail;
  if (normalPrice > 0) {
    const price = `优惠价：${normalPrice}Vel币`;
    return <SaleBar price={price} former={`原价：${originPrice}Vel币`} options={saleList} onPress={onPress} />;
  }
  return (
    <BottomBar>
      <View style={styles.free}>
        <Text style={styles.price}>限时免费</Text>
      </View>
      {joinButton}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  free: { minHeight: 44, justifyContent: 'center' },
  price: { ...ViewProps.TEXT_BODY, color: ViewProps.COLOR_WARNING },
});

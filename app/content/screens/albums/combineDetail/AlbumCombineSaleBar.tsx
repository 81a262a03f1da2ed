/*
 * Builds the price line and the struck-out former price of a collection and hands them to SaleBar
 * with the ways to buy. With an empty saleList nothing is drawn at all.
 */
import { SaleBar, type SaleOption } from '@/domain/albums/SaleBar';
import type { AlbumCombine } from '../../../records/AlbumCombine';

interface AlbumCombineSaleBarProps {
  collection: AlbumCombine;
  onPress: (option: SaleOption) => void;
}

/** What a collection costs, and the ways to buy it. */
export function AlbumCombineSaleBar({ collection: { saleDetail, saleList }, onPress }: AlbumCombineSaleBarProps) {
  if (saleList.length === 0) return null;
  // A price that is undefined counts as 0, so the labels never read "undefined".
  const { normalPrice = 0, originPrice = 0 } = saleDetail;
  const price = `听单价:${normalPrice}Vel币`;
  return <SaleBar price={price} former={`原价:${originPrice}Vel币`} options={saleList} onPress={onPress} />;
}

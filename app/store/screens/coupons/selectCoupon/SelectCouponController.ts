/*
 * Lets the user pick one coupon of a category, or none, and hands the choice to whoever opened the
 * screen. Mounting looks up the coupon that the order has now and gives its position to the view.
 * Both kinds of tap end in one handler, which moves the mark, reports the uid and closes the
 * screen, in this order.
 */
import { type CouponCategory, NO_CHOICE } from '@/domain/coins/records/CommodityEntity';
import { BaseController } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { SelectCouponView } from './SelectCouponView';

interface SelectCouponParams {
  categoryCoupon: CouponCategory;
  /** The coupons that the order has now. */
  selectedCouponIds?: Id[];
  callback?: (choice: { selectedUid: Id }) => void;
}

/** Chooses one of the coupons that an order can take, or none. */
export class SelectCouponController extends BaseController<SelectCouponParams, SelectCouponView> {
  override async controllerMount({ categoryCoupon, selectedCouponIds = [] }: SelectCouponParams): Promise<void> {
    const [applied] = selectedCouponIds;
    // A position in `usable`, whose order the view must keep for the mark to fit. Only the first
    // selected id counts.
    const selectedIndex = categoryCoupon?.usable?.findIndex(({ uid }) => isSameId(uid, applied)) ?? NO_CHOICE;
    const page = await this.initPageView(SelectCouponView, { categoryCoupon, selectedIndex });
    page
      .on('onCouponCellPress', ({ uid = 0 }, index) => this.handleOnCouponSelecte({ uid }, index))
      .on('onHeaderPress', () => this.handleOnCouponSelecte({ uid: NO_CHOICE }, NO_CHOICE));
  }

  @TrackDecorators.cellTrack()
  handleOnCouponSelecte({ uid }: { uid: Id }, index: number): void {
    this.viewPage?.refreshSelected(index);
    this.emitCallbackListener('callback', { selectedUid: uid });
    this.dissmissViewController();
  }
}

import { type BaseController, DApplication, type Failure } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { NotificationBridge } from '@/framework/host/NotificationBridge';
import type { Id } from '@/framework/records/Id';
import { purchaseCalls } from './purchaseCalls';
import { CommodityEntity } from './records/CommodityEntity';

/** Pages that show the balance listen to this. */
const announceBalance = (): void => DApplication.emit('updateMissionScorePoints');

/** The host shows what the families have. A failure is told, and changes nothing else. */
async function updateFamilies(page: BaseController): Promise<void> {
  try {
    const { uid = 0 } = (await DApplication.getUserInfo()) ?? {};
    const { families, ...answer } = await page.waitFor(() => purchaseCalls.getAllFamilies(uid));
    if (families) VLKNativePlugin.setFamilies({ ...answer, families });
  } catch (failure) {
    page.showErrorToast(failure as Failure);
  }
}

/** What must follow an order that the server has answered, also when its page has closed meanwhile. */
export async function announceOrder(page: BaseController, type: string, uid: Id): Promise<void> {
  await updateFamilies(page);
  DApplication.emit('CoinPay');
  announceBalance();
  NotificationBridge.postActivateCoupon();
  if (type === CommodityEntity.TYPE_ALBUM) NotificationBridge.postPurchaseAlbum({ uid });
  // Courses come with a membership.
  if (type === CommodityEntity.TYPE_SERVICE || type === CommodityEntity.TYPE_COURSE)
    NotificationBridge.postPurchaseVip();
}

/** What must follow when coins were bought with money. */
export async function announceRecharge(page: BaseController): Promise<void> {
  await updateFamilies(page);
  announceBalance();
  NotificationBridge.postRechargeCoin();
}

/** What must follow when something was had for coins without an order. */
export async function announceExchange(page: BaseController): Promise<void> {
  announceBalance();
  DApplication.emit('updateExchangeList');
  await updateFamilies(page);
}

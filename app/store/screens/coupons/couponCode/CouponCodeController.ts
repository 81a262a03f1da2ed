/*
 * Looks up the coupon of a complete code, shows it, and activates it when the parent confirms.
 * Each change of the text first drops the coupon found before, so the button acts only on a code
 * that was looked up. An activation is handled as an open order under the name of its code. When a
 * lookup fails, that order is asked whether the code was already used, and if so the page ends as
 * after a success.
 */
import { Keyboard } from 'react-native';
import { OpenOrders, type Receipt } from '@/domain/coins/OpenOrders';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { BaseController, DApplication, DJumpManager, type Failure, LatestCall } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { NotificationBridge } from '@/framework/host/NotificationBridge';
import { isLost } from '@/framework/http/Failure';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { CoinApi } from '../../../api/CoinApi';
import { CouponCodeView } from './CouponCodeView';
import { CODE_MAX_LENGTH } from './codeBoxes';

interface CouponCodeParams {
  /** A code to begin with. */
  codes?: string;
  /**
   * Called when an activation ends here; not when the answer leads on to another page.
   */
  callback?: () => void;
}

/**
 * Checks the characters only; the length has been compared with CODE_MAX_LENGTH before.
 */
const VALID_CODE = /^[a-z0-9]+$/i;
/** Goes to the device at once; other coupons are kept in the wallet. */
const DATA_PLAN = 'dataPlan';

type Activation = Awaited<ReturnType<typeof CoinApi.postCouponActivaion>>;

/** A code that has stood for a coupon and doesn't any more was used. */
async function findUse(code: string): Promise<Receipt[]> {
  // An activation costs no coins, so the price is 0 here as in the call of `place`.
  const used = [{ id: code, price: 0 }];
  const userId = await DApplication.getUserId();
  try {
    const { uid } = await CoinApi.getCouponDetail(userId, { code });
    // A uid above 0 means that the code still stands for a coupon, so it wasn't used. With 0 or no
    // uid it counts as used.
    return Number(uid) > 0 ? [] : used;
  } catch (failure) {
    // A lost call proves nothing either way, so the caller gets the failure instead of a receipt.
    if (isLost(failure)) throw failure;
    // A server that refuses everything says nothing about the code.
    await CoinApi.getCouponCategories(userId);
    // Reached only when the second call has succeeded; if it fails too, its failure goes to the
    // caller.
    return used;
  }
}

/**
 * In upper case `ab12` and `AB12` give the same name, since the case of letters doesn't count in a
 * code.
 */
const activationsOf = (code: string): OpenOrders =>
  new OpenOrders({ what: `coupon ${code.toUpperCase()}`, records: '我的优惠券', findReceipts: () => findUse(code) });

/** Turns an activation code into the coupon that it stands for. */
export class CouponCodeController extends BaseController<CouponCodeParams, CouponCodeView> {
  /** What the code in the boxes stands for: nothing else is activated. */
  private found: { code: string; coupon: Coupon } | undefined;
  private readonly lookUp = new LatestCall(this);

  override async controllerMount({ codes = '' }: CouponCodeParams): Promise<void> {
    const page = await this.initPageView(CouponCodeView, { codes });
    page
      .on('onChangeText', (code) => void this.handleOnChangeText(code))
      .on('onEnterPress', () => void this.handleOnEnterPress());
    // The boxes begin with it, and have nothing to report.
    if (codes) await this.handleOnChangeText(codes.slice(0, CODE_MAX_LENGTH));
  }

  async handleOnChangeText(code: string): Promise<void> {
    // Comes first, so that a late answer for the former text can't bring its coupon back.
    this.lookUp.forget();
    this.refreshCoupon(undefined);
    // 16 characters are reached only when all four boxes are full, so a gap in the middle ends
    // here too, without a message.
    if (code.length !== CODE_MAX_LENGTH) return;
    Keyboard.dismiss();
    if (VALID_CODE.test(code)) await this.getCouponDetail(code);
    else DApplication.showToast('请输入正确激活码');
  }

  private async getCouponDetail(code: string): Promise<void> {
    try {
      const coupon = await this.lookUp.run(async () =>
        CoinApi.getCouponDetail(await DApplication.getUserId(), { code }),
      );
      if (coupon && Number(coupon.uid) > 0) this.refreshCoupon({ code, coupon });
    } catch (failure) {
      // The lookup may have failed because an earlier activation of this code went through
      // unheard. Only when no such use is found does the parent see the failure.
      const activations = activationsOf(code);
      const used = await activations.findPaid();
      if (!used) {
        this.showErrorToast(failure as Failure);
        return;
      }
      await activations.end(used);
      this.finish();
    }
  }

  private refreshCoupon(found: { code: string; coupon: Coupon } | undefined): void {
    this.found = found;
    this.viewPage?.refreshCoupon(found?.coupon);
  }

  @TrackDecorators.clickTrack()
  async handleOnEnterPress(): Promise<void> {
    // Held in a constant, so that the check of the type and the activation after the wait deal
    // with the same code.
    const { found } = this;
    if (!found) return;
    if (found.coupon.type === DATA_PLAN) {
      // A missing answer or status counts as online; only a status that is known to differ stops
      // the activation.
      const { status = DeviceStatus.DeviceOnline } = (await VLKNativePlugin.getDeviceStatus()) ?? {};
      if (status !== DeviceStatus.DeviceOnline) {
        DApplication.showToast('激活失败，请保持设备在线后重试。');
        return;
      }
    }
    await this.postCouponActivation(found.code);
  }

  private async postCouponActivation(code: string): Promise<void> {
    // Filled by `send`, because `place` is only told that it worked. It stays undefined when the
    // order turns out to be done without an answer.
    let answer: Activation | undefined;
    const userId = await DApplication.getUserId();
    const send = async (): Promise<boolean> => {
      answer = await CoinApi.postCouponActivaion(userId, { code });
      return true;
    };
    if (await callOnce(this, () => activationsOf(code).place(0, send))) this.finish(answer);
  }

  /** Without an answer the server has shown otherwise that the code was activated. */
  private finish(answer?: Activation): void {
    const { detail, jump } = answer ?? {};
    // Must be read before the next line clears `found`, or it would be true for a data plan as
    // well. After a failed lookup nothing is found, and it is true then too.
    const isKept = this.found?.coupon.type !== DATA_PLAN;
    this.refreshCoupon(undefined);
    // Without a target to jump to, the page reports and closes. With one it does neither, and
    // jumps only while it is active.
    if (!jump?.code) {
      NotificationBridge.postActivateCoupon();
      this.emitCallbackListener('callback');
      this.dissmissViewController();
    } else if (this.controllerIsActive) void DJumpManager.doJump(jump, this);
    // The server's own text goes first. The hint to look among the coupons appears only without an
    // answer, and not for a data plan.
    DApplication.showToast(detail || (answer || !isKept ? '激活成功' : '激活成功，请到“我的优惠券”查看'));
  }
}

import { Keyboard } from 'react-native';
import { CoinApi } from '@/domain/coins/CoinApi';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { BaseController, DApplication, DJumpManager, type Failure, LatestCall } from '@/framework';
import { DeviceStatus } from '@/framework/device/DeviceStatus';
import { VLKNativePlugin } from '@/framework/host';
import { NotificationBridge } from '@/framework/host/NotificationBridge';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { CouponCodeView } from './CouponCodeView';
import { CODE_MAX_LENGTH } from './codeBoxes';

interface CouponCodeParams {
  /** A code to begin with. */
  codes?: string;
}

const VALID_CODE = /^[a-z0-9]+$/i;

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
    this.lookUp.forget();
    this.refreshCoupon(undefined);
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
      this.showErrorToast(failure as Failure);
    }
  }

  private refreshCoupon(found: { code: string; coupon: Coupon } | undefined): void {
    this.found = found;
    this.viewPage?.refreshCoupon(found?.coupon);
  }

  @TrackDecorators.clickTrack()
  async handleOnEnterPress(): Promise<void> {
    const { found } = this;
    if (!found) return;
    if (found.coupon.type === 'dataPlan') {
      const { status = DeviceStatus.DeviceOnline } = (await VLKNativePlugin.getDeviceStatus()) ?? {};
      if (status !== DeviceStatus.DeviceOnline) {
        DApplication.showToast('激活失败，请保持设备在线后重试。');
        return;
      }
    }
    await this.postCouponActivation(found.code);
  }

  private async postCouponActivation(code: string): Promise<void> {
    const userId = await DApplication.getUserId();
    const answer = await callOnce(this, () => CoinApi.postCouponActivaion(userId, { code }));
    if (!answer) return;
    const { detail, jump } = answer;
    this.refreshCoupon(undefined);
    if (!jump?.code) {
      NotificationBridge.postActivateCoupon();
      this.emitCallbackListener('callback');
      this.dissmissViewController();
    } else if (this.controllerIsActive) void DJumpManager.doJump(jump, this);
    DApplication.showToast(detail || '激活成功');
  }
}

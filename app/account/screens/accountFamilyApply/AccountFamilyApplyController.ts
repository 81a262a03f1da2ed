import { callbackAnswer } from '@/common/api/callbackAnswer';
import { BaseController, DApplication, DJumpManager, type Failure } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../../api/AccountApi';
import { JoinFamilyEntity } from '../../records/JoinFamilyEntity';
import { AccountFamilyApplyView } from './AccountFamilyApplyView';

interface AccountFamilyApplyParams {
  /** The device whose family the user asks to join; without one it is the family of the invitation. */
  deviceId?: number | string;
  inviteCode?: string;
  /** The request has been sent before. */
  isApplied?: boolean;
}

const MOST_FAMILIES = 2;

/** Shows a family that the user may ask to join. */
export class AccountFamilyApplyController extends BaseController<AccountFamilyApplyParams> {
  family = new JoinFamilyEntity();

  private page: AccountFamilyApplyView | undefined;
  private deviceId = 0;
  private inviteCode = '';

  override async controllerMount(params: AccountFamilyApplyParams): Promise<void> {
    const { deviceId, inviteCode = '', isApplied = false } = params;
    this.deviceId = Number(deviceId) || 0;
    this.inviteCode = inviteCode;
    const { familyCnt = 0 } = (await DApplication.getCurrentBabyInfo()) ?? {};
    this.page = await this.initPageView(AccountFamilyApplyView, {
      deviceId: this.deviceId,
      userId: await DApplication.getUserId(),
      isOverLimit: familyCnt >= MOST_FAMILIES,
      isApplied,
    });
    this.page
      .on('onClickApplyToJoin', () => this.onClickApplyToJoin())
      .on('onClickConnectService', () => this.onClickConnectService());
    await (this.deviceId ? this.loadFamilyOfDevice() : this.loadInvitingFamily());
  }

  // ---- Finding the family ----

  private async loadFamilyOfDevice(): Promise<void> {
    await this.showFamily(() =>
      callbackAnswer((callback) => AccountApi.getDeviceBindBabyFamily(this.deviceId, callback)),
    );
  }

  private async loadInvitingFamily(): Promise<void> {
    try {
      const { data } = await AccountApi.getFamilyListNew();
      if (!this.controllerIsActive) return;
      this.page?.setOverLimitEnable((data?.length ?? 0) >= MOST_FAMILIES);
    } catch (failure) {
      Logger.info("The user's families are not known.", failure);
      return;
    }
    await this.showFamily(async () => {
      const body = { code: this.inviteCode };
      const answer = await callbackAnswer<{ family?: object }>((callback) =>
        AccountApi.postFamilyByInviteCode(body, callback),
      );
      return answer.family;
    });
  }

  private async showFamily(load: () => Promise<object | undefined>): Promise<void> {
    try {
      const family = await load();
      if (!this.controllerIsActive) return;
      this.family = JoinFamilyEntity.entityWithObject(family);
      this.page?.refreshData(this.family);
    } catch (failure) {
      if (this.controllerIsActive) this.showErrorToast(failure as Failure);
    }
  }

  // ---- Asking ----

  @TrackDecorators.clickTrack({ familyId: 'family' })
  onClickApplyToJoin(): void {
    const { uid } = this.family;
    if (!uid) return;
    if (this.deviceId) void this.apply(uid);
    else void this.askForRelation();
  }

  private async apply(familyId: number): Promise<void> {
    const answer = await callOnce(this, () =>
      callbackAnswer((callback) => AccountApi.postJoinFamily(familyId, {}, callback)),
    );
    if (!answer || !this.controllerIsActive) return;
    DApplication.showToast('申请成功');
    this.page?.setApplyEnable(true);
  }

  private askForRelation(): Promise<void> {
    const { family, inviteCode } = this;
    const applyCallback = (event: unknown): void => {
      if (event === 'refreshApply') this.page?.setApplyEnable(true);
    };
    return DJumpManager.doJump({ code: 'AccountFamilyJoin', params: { family, inviteCode, applyCallback } }, this);
  }

  // ---- Leaving ----

  @TrackDecorators.clickTrack()
  onClickConnectService(): void {
    void DJumpManager.doJump({ code: DJumpManager.NATIVE_QIYU_SERVICE_HOME_CODE }, this);
  }

  override navLeftButtonPress(): void {
    VLKNativePlugin.restartApp();
  }

  override navRightButtonPress(): void {
    VLKNativePlugin.restartApp();
  }
}

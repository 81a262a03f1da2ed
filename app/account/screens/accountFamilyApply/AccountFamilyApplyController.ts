/*
 * Finds a family by a device or by an invitation code and lets the user ask to join it. The page
 * is built first and shows an empty family until loadFamily has an answer. Applying by device
 * sends the request from here, while an invitation leads on to the page AccountFamilyJoin. Both
 * ways end by telling the view that the request has been made.
 */
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../../api/AccountApi';
import { findRequest } from '../../flows/findRequest';
import { MOST_FAMILIES } from '../../records/FamilyListEntity';
import { JoinFamilyEntity } from '../../records/JoinFamilyEntity';
import { AccountFamilyApplyView } from './AccountFamilyApplyView';

interface AccountFamilyApplyParams {
  /** The device whose family the user asks to join; without one it is the family of the invitation. */
  deviceId?: Id;
  inviteCode?: string;
  /** The request has been sent before. */
  isApplied?: boolean;
}

/** Shows a family that the user may ask to join. */
export class AccountFamilyApplyController extends BaseController<AccountFamilyApplyParams, AccountFamilyApplyView> {
  override readonly whenSwitched = 'stay';

  family = new JoinFamilyEntity();

  /**
   * 0 means that there is no device, and then the invitation code counts.
   */
  private deviceId = 0;
  private inviteCode = '';

  override async controllerMount(params: AccountFamilyApplyParams): Promise<void> {
    const { deviceId, inviteCode = '', isApplied = false } = params;
    // The id may come as text: '701' becomes 701, while a missing or unreadable one becomes 0.
    this.deviceId = Number(deviceId) || 0;
    this.inviteCode = inviteCode;
    // Without baby info the count is 0, so the user isn't held to be over the limit.
    const { familyCnt = 0 } = (await DApplication.getCurrentBabyInfo()) ?? {};
    const page = await this.initPageView(AccountFamilyApplyView, {
      deviceId: this.deviceId,
      userId: await DApplication.getUserId(),
      isOverLimit: familyCnt >= MOST_FAMILIES,
      isApplied,
    });
    page
      .on('onClickApplyToJoin', () => this.onClickApplyToJoin())
      .on('onClickConnectService', () => this.onClickConnectService());
    await this.loadFamily();
  }

  // ---- Finding the family ----

  private async loadFamily(): Promise<void> {
    const family = await this.callWithWait(() =>
      this.deviceId ? this.findFamilyOfDevice(this.deviceId) : this.findInvitingFamily(),
    );
    // The user may have left during the wait. Without an answer the former family stays, and a tap
    // on apply tries again.
    if (!family || !this.controllerIsActive) return;
    this.family = JoinFamilyEntity.entityWithObject(family);
    this.viewPage?.refreshData(this.family);
  }

  private findFamilyOfDevice(deviceId: number): Promise<object> {
    return AccountApi.getDeviceBindBabyFamily(deviceId);
  }

  private async findInvitingFamily(): Promise<object | undefined> {
    const { data } = await AccountApi.getFamilyListNew();
    // Set before the code is sent, so the limit shows even when the invitation can't be resolved.
    this.viewPage?.setOverLimitEnable((data?.length ?? 0) >= MOST_FAMILIES);
    const answer = await AccountApi.postFamilyByInviteCode({ code: this.inviteCode });
    return answer.family;
  }

  // ---- Asking ----

  @TrackDecorators.clickTrack({ familyId: 'family' })
  onClickApplyToJoin(): void {
    const { uid } = this.family;
    // The family could not be found yet.
    if (!uid) void this.loadFamily();
    else if (this.deviceId) void this.apply(uid);
    else void this.askForRelation();
  }

  private async apply(familyId: number): Promise<void> {
    // Lets callOnce look for the request in the device's family if the answer was lost, instead of
    // applying twice.
    const find = () => findRequest(() => this.findFamilyOfDevice(this.deviceId));
    const answer = await callOnce<unknown>(this, () => AccountApi.postJoinFamily(familyId, {}), { find });
    if (!answer) return;
    DApplication.showToast('申请成功');
    this.viewPage?.setApplyEnable(true);
  }

  private askForRelation(): Promise<void> {
    const { family, inviteCode } = this;
    const applyCallback = (event: unknown): void => {
      // Other events of the join page leave the button as it is.
      if (event === 'refreshApply') this.viewPage?.setApplyEnable(true);
    };
    return DJumpManager.doJump({ code: 'AccountFamilyJoin', params: { family, inviteCode, applyCallback } }, this);
  }

  // ---- Leaving ----

  @TrackDecorators.clickTrack()
  onClickConnectService(): void {
    this.openPage(DJumpManager.NATIVE_QIYU_SERVICE_HOME_CODE);
  }

  /**
   * Both bar buttons restart the app instead of returning to an opener.
   */
  override navLeftButtonPress(): void {
    VLKNativePlugin.restartApp();
  }

  override navRightButtonPress(): void {
    VLKNativePlugin.restartApp();
  }
}

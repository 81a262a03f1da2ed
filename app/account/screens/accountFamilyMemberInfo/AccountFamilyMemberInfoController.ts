/*
 * Shows one member of a family and carries out what the user may do there: change the form of
 * address, leave, remove the member or hand over the administration. The member arrives with the
 * params and goes into `shown`, which passes values to the view and can read them again from the
 * family. Each write comes with a lookup that tells from the family's present state whether it
 * took effect. `tellOpener` then reports the change; a rename leaves the page open, while the
 * other three close it.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { GONE } from '@/framework/http/Failure';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../../api/AccountApi';
import { readFamily, updateHost } from '../../flows/familyActions';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import { editContent } from '../accountEditContent/editContent';
import { AccountFamilyMemberInfoView, type ShownMember } from './AccountFamilyMemberInfoView';

/**
 * The member list acts on these in two ways: after 'exitFamily' it closes, and after the others it
 * loads the families again.
 */
export type MemberChange = 'updateInfo' | 'exitFamily' | 'deleteMember' | 'transferPrivilege';

interface AccountFamilyMemberInfoParams {
  familyId?: Id;
  member?: Partial<FamilyMemberEntity>;
  familyAdmin?: Partial<FamilyMemberEntity>;
  memberCallback?: (change: MemberChange) => void;
}

const TITLE = '提示';

/** One member of a family, with what the user may do about the membership. */
export class AccountFamilyMemberInfoController extends BaseController<
  AccountFamilyMemberInfoParams,
  AccountFamilyMemberInfoView
> {
  override readonly whenSwitched = 'stay';

  private familyId = 0;
  /** It was read by the page below, and is only read again where it may have changed. */
  private readonly shown = new LoadedValue<ShownMember>(this, {
    load: () => this.readMember(),
    isOfUser: true,
    // `viewPage` may not exist yet when the first value is taken during mount; the view then
    // starts from its arguments.
    show: ({ value }) => value && this.viewPage?.reloadMember(value),
  });

  override async controllerMount(params: AccountFamilyMemberInfoParams): Promise<void> {
    const member = FamilyMemberEntity.entityWithObject(params.member);
    // A missing or non-numeric id becomes NaN and then 0, which `rename` and `ask` treat as no
    // family. '12' becomes 12.
    this.familyId = Number(params.familyId) || 0;
    this.mUid = member.userId;
    const userId = await DApplication.getUserId();
    const shown = { member, adminId: params.familyAdmin?.userId ?? 0 };
    // Taken before the view is made, so the handlers find the member from the first press on.
    this.shown.take(shown);
    const page = await this.initPageView(AccountFamilyMemberInfoView, { userId, shown });
    page
      .on('onClickBack', () => this.onClickBack())
      .on('onClickEditRemark', (isWho) => this.onClickEditRemark(isWho))
      .on('onClickExitFamily', (isLeaving, memberId) => {
        if (isLeaving) this.handleExitFamily();
        else this.handleRemoveMember({ uid: memberId });
      })
      .on('onClickTransferManager', (memberId) => this.handleOnTransferManagerPress({ uid: memberId }));
  }

  @TrackDecorators.clickTrack()
  onClickBack(): void {
    this.dissmissViewController();
  }

  @TrackDecorators.clickTrack()
  onClickEditRemark(isWho: string): void {
    const labels = { title: '修改称呼', placeholder: '填写称呼' };
    void editContent(this, { data: isWho, ...labels }, (text) => void this.rename(text));
  }

  /**
   * With nothing loaded an empty entity stands in, so callers needn't check for undefined, though
   * `rename` still tests the id.
   */
  private get member(): FamilyMemberEntity {
    return this.shown.value?.member ?? new FamilyMemberEntity();
  }

  /**
   * Looks the member up by the id of the one now shown, so a value must have been taken before. A
   * family that isn't found and a family without this member both end in GONE. An `adminId` of 0
   * means that no administrator is known, and `getMemberActions` then gives nobody an
   * administrator's rights.
   */
  private async readMember(): Promise<ShownMember> {
    const family = await readFamily(this.familyId);
    const member = family?.members.find(({ userId }) => userId === this.member.userId);
    if (!member) throw GONE;
    return { member, adminId: family?.admin?.userId ?? 0 };
  }

  private async rename(isWho: string): Promise<void> {
    // Read once before the waits, so the write and the lookup name the same member even if `shown`
    // changes in between.
    const { familyId, member } = this;
    const memberId = member.userId;
    if (!familyId || !memberId) return;
    const write = (): Promise<unknown> => AccountApi.patchFamilyMemberInfo(familyId, memberId, { name: isWho });
    const find = async () => {
      const family = await readFamily(familyId);
      // The id alone would match before the change too; only the new text stored under it shows
      // that the rename went through.
      return family?.members.find(({ userId, isWho: stored }) => userId === memberId && stored === isWho);
    };
    if (!(await callOnce(this, write, { find }))) return;
    // Puts the new text into a copy and keeps `adminId`, so the page is up to date without another
    // load.
    this.shown.adjust((shown) => ({ ...shown, member: FamilyMemberEntity.copy(shown.member, { isWho }) }));
    this.tellOpener('updateInfo');
  }

  // ---- Ending or handing over the membership ----

  @TrackDecorators.clickTrack()
  handleExitFamily(): void {
    // Once the user has left, the family can no longer be found among theirs, so its absence
    // counts as proof.
    this.ask('你确定要离开家庭吗？', 'exitFamily', AccountApi.exitFamily, (family) => !family);
  }

  @TrackDecorators.cellTrack()
  handleRemoveMember({ uid }: { uid: number }): void {
    this.ask(
      '移除后TA将无法收到消息及控制Velko，是否移除该家庭成员？',
      'deleteMember',
      (familyId) => AccountApi.deleteFamilyMember(familyId, uid),
      (family) => !family?.members.some(({ userId }) => userId === uid),
    );
  }

  @TrackDecorators.cellTrack()
  handleOnTransferManagerPress({ uid }: { uid: number }): void {
    // A family that can't be found doesn't count as handed over. The lookup wants `uid` to be its
    // administrator.
    this.ask(
      '你确定要转让管理员吗？',
      'transferPrivilege',
      (familyId) => AccountApi.postTransferPrivilege(familyId, uid),
      (family) => family?.isAdministeredBy(uid) ?? false,
    );
  }

  /** `hasHappened` tells by the family as it is when the answer was lost. */
  private ask(
    message: string,
    change: MemberChange,
    send: (familyId: number) => Promise<unknown>,
    hasHappened: (family?: FamilyListEntity) => boolean,
  ): void {
    const { familyId } = this;
    if (!familyId) return;
    askAndCall(this, {
      title: TITLE,
      message,
      call: () => send(familyId),
      // `|| undefined` turns a "no" into the empty result that the `find` in `rename` gives as
      // well. If a removed member is still listed, `hasHappened` gives false and the lookup ends
      // in undefined, not in a value that could pass for a finding.
      find: async () => hasHappened(await readFamily(familyId)) || undefined,
      mustFollow: () => this.tellOpener(change),
      onDone: () => this.dissmissViewController(),
    });
  }

  /**
   * An opener that takes the event does the updating itself. Otherwise the host is updated from
   * here, with the family's id only after an exit, as in the other cases the user still belongs to
   * it.
   */
  private tellOpener(change: MemberChange): void {
    if (this.emitCallbackListener('memberCallback', change)) return;
    void updateHost(change === 'exitFamily' ? this.familyId : undefined);
  }
}

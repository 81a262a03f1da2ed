/*
 * Runs the page of one family, with its members, the requests to join, and a menu to rename it,
 * invite to it or dissolve it. The record from the params is shown first. After a change,
 * `getFamilyCircleList` notes the reason and starts a new load, in which `readFamily` gives the
 * opener the fresh list and picks this page's family from it. When the user has left the family
 * nothing is loaded: the opener, or else the host, is told and the page closes.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { UIKit } from '@/widgets/UIKit';
import {
  answerJoinRequest,
  dissolveFamily,
  inviteToFamily,
  openMember,
  readForPage,
  refreshFamilies,
  renameFamily,
  updateHost,
} from '../../flows/familyActions';
import { FamilyListEntity } from '../../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import type { MemberChange } from '../accountFamilyMemberInfo/AccountFamilyMemberInfoController';
import { AccountFamilyMemberListView } from './AccountFamilyMemberListView';

/** Why the families were loaded again. */
type RefreshReason = 'refreshFamiles' | 'familyApplyMessage' | Exclude<MemberChange, 'exitFamily'>;

/** What the page that opened this one hears of every change. */
export type FamilyChange =
  | { action: RefreshReason; familyData?: FamilyListEntity[] }
  | { action: 'exitFamily'; familyId: number; isFamilyUsing: boolean };

interface AccountFamilyMemberListParams {
  /** The server's record. */
  family?: object;
  familyCallback?: (change: FamilyChange) => void;
}

/**
 * The menu's handler goes by these ids and not by position, because two of the three entries may
 * be absent.
 */
const RENAME = 1;
const INVITE = 2;
const DISSOLVE = 3;

/** One family: its members, and what the user may do about them. */
export class AccountFamilyMemberListController extends BaseController<
  AccountFamilyMemberListParams,
  AccountFamilyMemberListView
> {
  override readonly whenSwitched = 'stay';

  private userId = 0;
  /**
   * Whether this family is the one in use in the host. It's found out ahead, as dissolving and
   * leaving pass it on without waiting.
   */
  private isMyFamily = false;
  /**
   * What the next load is reported as. It returns to 'refreshFamiles' after each report, so a load
   * that no change has caused doesn't repeat an old reason.
   */
  private reason: RefreshReason = 'refreshFamiles';
  private readonly shown = new LoadedValue<FamilyListEntity>(this, {
    load: () => this.readFamily(),
    isOfUser: true,
    show: ({ value }) => value && this.viewPage?.refreshData(value),
  });

  override async controllerMount({ family }: AccountFamilyMemberListParams): Promise<void> {
    this.userId = await DApplication.getUserId();
    this.shown.take(FamilyListEntity.entityWithObject(family));
    // The id that later loads look for. It's kept apart from `shown`, whose value turns into an
    // empty family once this one is gone.
    this.mUid = this.family.uid;
    const page = await this.initPageView(AccountFamilyMemberListView, { userId: this.userId, family: this.family });
    page
      .on('onItemMemberClick', (member) => this.onItemMemberClick(member))
      .on('onItemClickAgree', (member) => this.onItemClickAgree(member))
      .on('onItemClickRefuse', (member) => this.onItemClickRefuse(member))
      .on('onInviteClick', () => this.onInviteClick());
    // The page stays open on a switch, so the answer found at mount would go stale.
    this.on('switch', () => void this.findInUse());
    await this.findInUse();
  }

  private async findInUse(): Promise<void> {
    const current = await VLKNativePlugin.getCurrentFamily();
    this.isMyFamily = current?.familyId === this.family.uid;
  }

  private get family(): FamilyListEntity {
    return this.shown.value ?? new FamilyListEntity();
  }

  private async readFamily(): Promise<FamilyListEntity> {
    const familyData = await readForPage();
    // The opener gets the whole list and needn't load it again. If `readForPage` fails, this line
    // and the next aren't reached, and the reason waits for the next successful load.
    this.emitCallbackListener('familyCallback', { action: this.reason, familyData } satisfies FamilyChange);
    this.reason = 'refreshFamiles';
    // An empty family stands for one that's no longer in the list; the view then shows a text in
    // place of the members.
    return familyData.find(({ uid }) => uid === this.mUid) ?? new FamilyListEntity();
  }

  /**
   * The reason has to be set first, since the load started here reads it when it reports to the
   * opener.
   */
  private getFamilyCircleList(reason: RefreshReason): void {
    this.reason = reason;
    refreshFamilies(this.shown);
  }

  // ---- The family ----

  override navRightButtonPress(): void {
    this.onRightButtonClick();
  }

  @TrackDecorators.clickTrack()
  onRightButtonClick(): void {
    const { family } = this;
    const isAdmin = family.isAdministeredBy(this.userId);
    // An ordinary member gets just the invitation. An administrator can also rename, and dissolve
    // where `canDel` allows it. When the family is full the invitation stays in the menu, but is
    // disabled and says why.
    const buttons = [
      ...(isAdmin ? [{ id: RENAME, title: '修改家庭名称' }] : []),
      { id: INVITE, title: family.isFull ? family.fullText : `邀请加入${family.title}`, disabled: family.isFull },
      ...(isAdmin && family.canDel ? [{ id: DISSOLVE, title: '解除家庭绑定' }] : []),
    ];
    UIKit.showActionSheet(this, buttons, ({ id }) => {
      if (id === RENAME) this.onClickEditFamilyInfo();
      else if (id === INVITE) this.executeInviteToFamily();
      else this.executeDeleteFamily();
    });
  }

  @TrackDecorators.clickTrack()
  onClickEditFamilyInfo(): void {
    renameFamily(this, this.family, () => this.getFamilyCircleList('refreshFamiles'));
  }

  @TrackDecorators.clickTrack()
  executeInviteToFamily(): void {
    inviteToFamily(this, this.family);
  }

  @TrackDecorators.clickTrack()
  onInviteClick(): void {
    inviteToFamily(this, this.family);
  }

  @TrackDecorators.clickTrack()
  executeDeleteFamily(): void {
    dissolveFamily(this, this.family, this.isMyFamily);
  }

  // ---- Its members ----

  @TrackDecorators.cellTrack()
  onItemClickAgree(applicant: FamilyMemberEntity): void {
    this.answerJoinRequest(applicant, true);
  }

  @TrackDecorators.cellTrack()
  onItemClickRefuse(applicant: FamilyMemberEntity): void {
    this.answerJoinRequest(applicant, false);
  }

  /**
   * Without `this.` the name below means the imported function, so the method doesn't call itself.
   * Consent and refusal lead to the same reload under 'familyApplyMessage'.
   */
  private answerJoinRequest(applicant: FamilyMemberEntity, isAgree: boolean): void {
    void answerJoinRequest(this, { family: this.family, applicant, isAgree }, () =>
      this.getFamilyCircleList('familyApplyMessage'),
    );
  }

  @TrackDecorators.cellTrack()
  onItemMemberClick(member: FamilyMemberEntity): void {
    const { family } = this;
    // A family without an id is gone, and without an administrator the member page couldn't tell
    // what the user may do; no page opens in either case.
    if (family.uid && family.admin) openMember(this, family, member, (change) => this.handleMemberChange(change));
  }

  private handleMemberChange(action: MemberChange): void {
    if (action !== 'exitFamily') {
      // The change itself becomes the reason: after 'deleteMember' the opener gets that action
      // together with the new list.
      this.getFamilyCircleList(action);
      return;
    }
    const { family, isMyFamily } = this;
    const change: FamilyChange = { action, familyId: family.uid, isFamilyUsing: isMyFamily };
    // `isFamilyUsing` tells the opener whether the family just left was the one in use. If nobody
    // takes the event, the host is updated from here. The page closes either way, as its family is
    // no longer the user's.
    if (!this.emitCallbackListener('familyCallback', change)) void updateHost(family.uid);
    this.dissmissViewController();
  }
}

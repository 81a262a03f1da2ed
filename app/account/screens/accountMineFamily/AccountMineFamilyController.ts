/*
 * Runs the page of the user's families: it loads them, passes them to the view and turns taps into
 * family actions such as renaming, inviting and answering requests. Most actions end in a refresh
 * of the one loaded list, which the view then shows again. Leaving a family is different, as the
 * list is shortened on the phone or the app restarts. The page can also guide the user to the
 * invitation row, whose place is calculated from the layout heights that the view exports.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue, ViewProps } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import {
  answerJoinRequest,
  dissolveFamily,
  handOverFamilies,
  inviteToFamily,
  openMember,
  readForPage,
  refreshFamilies,
  renameFamily,
} from '../../flows/familyActions';
import type { FamilyListEntity } from '../../records/FamilyListEntity';
import type { FamilyMemberEntity } from '../../records/FamilyMemberEntity';
import type { MemberChange } from '../accountFamilyMemberInfo/AccountFamilyMemberInfoController';
import { AccountMineFamilyView, CARD_MARGIN, NAME_ROW_HEIGHT, ROW_HEIGHT } from './AccountMineFamilyView';

const RENAME = 1;
const DISSOLVE = 2;

const GUIDE_PICTURE_WIDTH = 168;
/** With more members the page is scrolled first, and the invitation then always stands here. */
const MOST_MEMBERS_ON_SCREEN = 6;
const SCROLLED_INVITE_TOP = 425;

/** All families of the user, each with its members. */
export class AccountMineFamilyController extends BaseController<object, AccountMineFamilyView> {
  override readonly whenSwitched = 'stay';

  private userId = 0;
  private currentFamilyId = 0;
  /**
   * The single source for the page: the view, the guide and the handling of a departure all read
   * this value.
   */
  private readonly families = new LoadedValue<FamilyListEntity[]>(this, {
    load: () => this.readFamilies(),
    isOfUser: true,
    show: (loaded) => this.viewPage?.reloadData(loaded),
    follow: () => this.showTaskGuide(),
  });

  override async controllerMount(): Promise<void> {
    // The user id must be known before the view exists, since the view receives it as an argument
    // and the admin check compares with it.
    this.userId = await DApplication.getUserId();
    const page = await this.initPageView(AccountMineFamilyView, { userId: this.userId });
    page
      .on('onClickEditFamilyInfo', (family) => this.onClickEditFamilyInfo(family))
      .on('onItemMemberClick', (member, _index, family) => this.onItemMemberClick(member, family))
      .on('onItemClickAgree', (member, _index, family) => this.onItemClickAgree(member, family))
      .on('onItemClickRefuse', (member, _index, family) => this.onItemClickRefuse(member, family))
      .on('onInviteClick', (family) => this.onInviteClick(family))
      .on('onClickAddBaby', () => this.onClickAddBaby())
      .on('onReloadPress', this.families.reload);
    this.families.load();
  }

  /**
   * An arrow function in a field, because it is handed on as a bare callback and still needs
   * `this`.
   */
  private readonly getFamilyCircleList = (): void => refreshFamilies(this.families);

  private async readFamilies(): Promise<FamilyListEntity[]> {
    // Read anew with every load, so that `isInUse` judges by the family current at that time; 0
    // means there is none.
    this.currentFamilyId = (await VLKNativePlugin.getCurrentFamily())?.familyId ?? 0;
    return readForPage();
  }

  private isInUse({ uid }: FamilyListEntity): boolean {
    // Without the check for 0, a family with uid 0 would count as in use whenever no family is
    // current.
    return uid !== 0 && uid === this.currentFamilyId;
  }

  // ---- The family ----

  @TrackDecorators.cellTrack()
  onClickEditFamilyInfo(family: FamilyListEntity): void {
    // The name row can be pressed by everyone, so the restriction to admins is made here.
    if (!family.isAdministeredBy(this.userId)) return;
    const buttons = [{ id: RENAME, title: '修改家庭名称' }];
    // The second button is offered only if the family may be dissolved, so the sheet has one or
    // two entries.
    if (family.canDel) buttons.push({ id: DISSOLVE, title: '解除家庭绑定' });
    UIKit.showActionSheet(this, buttons, ({ id }) => {
      if (id === RENAME) this.executeEditFamilyInfo(family);
      else this.executeDeleteFamily(family);
    });
  }

  @TrackDecorators.cellTrack()
  executeEditFamilyInfo(family: FamilyListEntity): void {
    // The toast and the refresh wait for the callback.
    renameFamily(this, family, () => {
      DApplication.showToast('修改成功');
      this.getFamilyCircleList();
    });
  }

  @TrackDecorators.cellTrack()
  executeDeleteFamily(family: FamilyListEntity): void {
    dissolveFamily(this, family, this.isInUse(family));
  }

  @TrackDecorators.cellTrack()
  onInviteClick(family: FamilyListEntity): void {
    inviteToFamily(this, family);
  }

  @TrackDecorators.clickTrack()
  onClickAddBaby(): void {
    VLKNativePlugin.doCreateBaby();
  }

  // ---- Its members ----

  @TrackDecorators.cellTrack()
  onItemClickAgree(applicant: FamilyMemberEntity, family: FamilyListEntity): void {
    void answerJoinRequest(this, { family, applicant, isAgree: true }, this.getFamilyCircleList);
  }

  @TrackDecorators.cellTrack()
  onItemClickRefuse(applicant: FamilyMemberEntity, family: FamilyListEntity): void {
    void answerJoinRequest(this, { family, applicant, isAgree: false }, this.getFamilyCircleList);
  }

  @TrackDecorators.cellTrack()
  onItemMemberClick(member: FamilyMemberEntity, family: FamilyListEntity): void {
    // A family with uid 0 has no member page to open.
    if (family.uid) openMember(this, family, member, (change) => this.handleMemberChange(change, family));
  }

  private handleMemberChange(change: MemberChange, family: FamilyListEntity): void {
    // After any other change the user still belongs to the family, so reading the list again is
    // enough.
    if (change !== 'exitFamily') {
      this.getFamilyCircleList();
      return;
    }
    // Computed without a new read. With families 501 and 502, leaving 501 hands over [502]; if 501
    // was in use the app restarts, otherwise the page simply takes [502].
    const others = (this.families.value ?? []).filter(({ uid }) => uid !== family.uid);
    handOverFamilies(others);
    if (others.length === 0 || this.isInUse(family)) VLKNativePlugin.restartApp();
    else this.families.take(others);
  }

  // ---- The task to invite the family ----

  private showTaskGuide(): void {
    const family = this.families.value?.[0];
    // The guide points at the first family, so without one it is not started.
    if (!family) return;
    startNoviceGuide(this, DJumpManager.ROUTE_FAMILY_INVITE_MEMBER_CODE, (guide) => this.pointAtInvite(guide, family));
  }

  private pointAtInvite(guide: Guide, family: FamilyListEntity): void {
    const count = family.members.length;
    // A full family is told so and the guide is interrupted; nothing is highlighted.
    if (family.isFull) {
      UIKit.showConfirmDialog(this, '提示', '家庭成员已满，不能继续任务啦');
      GuideManager.interruptGuide();
      return;
    }
    const isScrolled = count > MOST_MEMBERS_ON_SCREEN;
    // With eight members the page scrolls by 60 * (8 - 6) = 120, which brings the invitation to
    // the fixed top of 425.
    if (isScrolled) this.viewPage?.scrollTo({ y: ROW_HEIGHT * (count - MOST_MEMBERS_ON_SCREEN), animated: true });
    // Unscrolled, the invitation follows the name row and all members: three members give
    // `CARD_MARGIN` + 50 + 180. The navigation bar is added below, as the frame counts from above
    // it.
    const top = isScrolled ? SCROLLED_INVITE_TOP : CARD_MARGIN + NAME_ROW_HEIGHT + ROW_HEIGHT * count;
    const step: GuideStep = {
      frame: { x: 5, y: top + ViewProps.NAV_HEIGHT, width: G_WIN_WIDTH - 10, height: ROW_HEIGHT },
      imageName: 'guide_invite_family_3',
      imagePosition: 'bottom',
      imageInset: centredInset(GUIDE_PICTURE_WIDTH),
      clickPosition: 'highLight',
      closePosition: 'top',
    };
    // Pressing the highlighted place runs the same handler as the row itself.
    GuideManager.showGuideView(guide, [step], () => this.onInviteClick(family));
  }
}

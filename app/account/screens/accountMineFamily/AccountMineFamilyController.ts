import { BaseController, DApplication, DJumpManager, type Failure, LatestCall, ViewProps } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import {
  answerJoinRequest,
  dissolveFamily,
  handOverFamilies,
  inviteToFamily,
  openMember,
  renameFamily,
  updateHost,
} from '../../flows/familyActions';
import { FamilyListEntity } from '../../records/FamilyListEntity';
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
  private families: FamilyListEntity[] = [];
  private readonly familiesCall = new LatestCall(this);

  override async controllerMount(): Promise<void> {
    this.userId = await DApplication.getUserId();
    const page = await this.initPageView(AccountMineFamilyView, { userId: this.userId });
    page
      .on('onClickEditFamilyInfo', (family) => this.onClickEditFamilyInfo(family))
      .on('onItemMemberClick', (member, _index, family) => this.onItemMemberClick(member, family))
      .on('onItemClickAgree', (member, _index, family) => this.onItemClickAgree(member, family))
      .on('onItemClickRefuse', (member, _index, family) => this.onItemClickRefuse(member, family))
      .on('onInviteClick', (family) => this.onInviteClick(family))
      .on('onClickAddBaby', () => this.onClickAddBaby())
      .on('onReloadPress', () => void this.getFamilyCircleList());
    this.on('doubt', () => void this.getFamilyCircleList()).on('switch', () => void this.getFamilyCircleList());
    this.on('online', () => {
      if (this.families.length === 0) void this.getFamilyCircleList();
    });
    await this.getFamilyCircleList();
  }

  private async getFamilyCircleList(): Promise<void> {
    if (!this.controllerIsActive) return updateHost();
    this.currentFamilyId = (await VLKNativePlugin.getCurrentFamily())?.familyId ?? 0;
    try {
      const answer = await this.waitFor(() => this.familiesCall.run(() => AccountApi.getFamilyListNew()));
      if (!answer) return;
      this.families = FamilyListEntity.entitysWithArray(answer.data);
      handOverFamilies(this.families);
      this.viewPage?.refreshData(this.families);
      this.showTaskGuide();
    } catch (failure) {
      // Families that are shown already stay.
      if (this.families.length > 0) this.showErrorToast(failure as Failure);
      else this.viewPage?.showFailure();
    }
  }

  private isInUse({ uid }: FamilyListEntity): boolean {
    return uid !== 0 && uid === this.currentFamilyId;
  }

  // ---- The family ----

  @TrackDecorators.cellTrack()
  onClickEditFamilyInfo(family: FamilyListEntity): void {
    if (!family.isAdministeredBy(this.userId)) return;
    const buttons = [{ id: RENAME, title: '修改家庭名称' }];
    if (family.canDel) buttons.push({ id: DISSOLVE, title: '解除家庭绑定' });
    UIKit.showActionSheet(this, buttons, ({ id }) => {
      if (id === RENAME) this.executeEditFamilyInfo(family);
      else this.executeDeleteFamily(family);
    });
  }

  @TrackDecorators.cellTrack()
  executeEditFamilyInfo(family: FamilyListEntity): void {
    renameFamily(this, family, () => {
      DApplication.showToast('修改成功');
      void this.getFamilyCircleList();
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
    void answerJoinRequest(this, { family, applicant, isAgree: true }, () => void this.getFamilyCircleList());
  }

  @TrackDecorators.cellTrack()
  onItemClickRefuse(applicant: FamilyMemberEntity, family: FamilyListEntity): void {
    void answerJoinRequest(this, { family, applicant, isAgree: false }, () => void this.getFamilyCircleList());
  }

  @TrackDecorators.cellTrack()
  onItemMemberClick(member: FamilyMemberEntity, family: FamilyListEntity): void {
    if (family.uid) openMember(this, family, member, (change) => this.handleMemberChange(change, family));
  }

  private handleMemberChange(change: MemberChange, family: FamilyListEntity): void {
    if (change !== 'exitFamily') {
      void this.getFamilyCircleList();
      return;
    }
    this.families = this.families.filter(({ uid }) => uid !== family.uid);
    handOverFamilies(this.families);
    if (this.families.length === 0 || this.isInUse(family)) VLKNativePlugin.restartApp();
    else this.viewPage?.refreshData(this.families);
  }

  // ---- The task to invite the family ----

  private showTaskGuide(): void {
    const family = this.families[0];
    if (!family) return;
    startNoviceGuide(this, DJumpManager.ROUTE_FAMILY_INVITE_MEMBER_CODE, (guide) => this.pointAtInvite(guide, family));
  }

  private pointAtInvite(guide: Guide, family: FamilyListEntity): void {
    const count = family.members.length;
    if (family.isFull) {
      UIKit.showConfirmDialog(this, '提示', '家庭成员已满，不能继续任务啦');
      GuideManager.interruptGuide();
      return;
    }
    const isScrolled = count > MOST_MEMBERS_ON_SCREEN;
    if (isScrolled) this.viewPage?.scrollTo({ y: ROW_HEIGHT * (count - MOST_MEMBERS_ON_SCREEN), animated: true });
    const top = isScrolled ? SCROLLED_INVITE_TOP : CARD_MARGIN + NAME_ROW_HEIGHT + ROW_HEIGHT * count;
    const step: GuideStep = {
      frame: { x: 5, y: top + ViewProps.NAV_HEIGHT, width: G_WIN_WIDTH - 10, height: ROW_HEIGHT },
      imageName: 'guide_invite_family_3',
      imagePosition: 'bottom',
      imageInset: centredInset(GUIDE_PICTURE_WIDTH),
      clickPosition: 'highLight',
      closePosition: 'top',
    };
    GuideManager.showGuideView(guide, [step], () => this.onInviteClick(family));
  }
}

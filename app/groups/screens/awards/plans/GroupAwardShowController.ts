/*
 * Loads the award plans of a group, hands them to the page and turns the page's presses into
 * joins. controllerMount creates the page and wires its events before it starts the load. What the
 * load yields reaches the page through the show callback, which also starts the novice guide once
 * the awards are ready. Both a pressed action and the confirm button end in joinGroup.
 */
import { BaseController, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { openLink } from '@/widgets/flows/openLink';
import { groupCalls } from '../../../api/groupCalls';
import { describeAward } from '../../../flows/describeAward';
import { isForThisDevice } from '../../../flows/isForThisDevice';
import { joinGroup } from '../../../flows/joinGroup';
import type { AwardEntity } from '../../../records/AwardEntity';
import { AwardShowEntity } from '../../../records/AwardShowEntity';
import type { JoinAction } from '../../../records/GroupDetailEntity';
import type { GroupParams } from '../../../records/GroupParams';
import { GroupAwardShowView } from './GroupAwardShowView';
import { guideToPurchase } from './guideToPurchase';

const { highTrack } = TrackDecorators;

interface AwardShowParams extends GroupParams {
  /** The way to join that the parent has chosen already: it is only confirmed here. */
  buyType?: JoinAction['type'];
  /** The device that the group was offered for, if for one alone. */
  fd?: Id;
}

/** What a group brings to those who join, before a parent decides. */
export class GroupAwardShowController extends BaseController<AwardShowParams, GroupAwardShowView> {
  override readonly whenSwitched = 'close';
  private hasShownGuide = false;

  private readonly awards = new LoadedValue<AwardShowEntity>(this, {
    load: async () => {
      const answer = await groupCalls[this.group.groupType].getAwardPlans(this.group);
      return AwardShowEntity.entityWithObject(answer.data);
    },
    show: (awards) => {
      this.viewPage?.reloadData(awards);
      if (awards.status === 'ready') this.showTaskGuide();
    },
  });

  /**
   * A new object with just the fields that identify the group, so that buyType and fd don't get
   * into the calls, joinGroup or attr.
   */
  private get group(): GroupParams {
    const { groupType, mUid, scheduleId } = this.getParams();
    return { groupType, mUid, scheduleId };
  }

  override async controllerMount({ groupType, mUid, buyType }: AwardShowParams): Promise<void> {
    this.mUid = mUid;
    this.attr = { ...this.group };
    const page = await this.initPageView(GroupAwardShowView, { groupType, buyType });
    page
      .on('onReloadPress', this.awards.reload)
      .on('onPressAward', (award) => this.onPressAward(award))
      .on('onPressAction', (action) => void this.onPressAction(action))
      .on('onPressSure', () => this.onPressSure());
    this.addEventListener(AppEventNames.PunchRefreshEvent, () => void this.checkMembership());
    this.awards.load();
  }

  /** The child may be in by now. Where nobody can tell, the page that takes the parent's choice finds out. */
  private async checkMembership(): Promise<void> {
    // A failed request becomes undefined and leaves the page as it is. The page is only ever told
    // that the child has joined, not the opposite.
    const detail = await groupCalls[this.group.groupType].getDetail(this.group).catch(() => undefined);
    if (detail?.data?.isJoin) this.viewPage?.showJoined();
  }

  override navRightButtonPress(): void {
    this.goToQuestion();
  }

  @highTrack('attr')
  goToQuestion(): void {
    const { awardGuideUrl } = this.awards.value ?? {};
    // Until the awards have loaded there is no value and so no link, and the press does nothing.
    if (awardGuideUrl) void openLink(this, awardGuideUrl, '奖励说明');
  }

  @highTrack('attr', 0)
  onPressAward(award: AwardEntity): void {
    describeAward(this, award);
  }

  @highTrack('attr', 0)
  async onPressAction(action: JoinAction): Promise<void> {
    if (await isForThisDevice(this, this.getParams().fd)) await joinGroup(this, this.group, action);
  }

  onPressSure(): void {
    // The end of the guide comes here too. With a buyType it goes straight on to the join; on a
    // page that offers all ways there is none, and the guide just ends.
    const { buyType: type } = this.getParams();
    if (type) void joinGroup(this, this.group, { type });
  }

  private showTaskGuide(): void {
    // A reload makes the awards ready again, and the flag keeps the guide from starting a second
    // time. It is set only when there is a page, so a call without one doesn't use up the single
    // showing.
    if (this.hasShownGuide || !this.viewPage) return;
    this.hasShownGuide = true;
    guideToPurchase(this, this.viewPage, () => this.onPressSure());
  }
}

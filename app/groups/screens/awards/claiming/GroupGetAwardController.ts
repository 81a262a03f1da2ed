/*
 * Loads the awards of one group and answers the presses on them: claiming, explaining, following a
 * jump, or moving to another month. The group's type picks both the server calls and the class of
 * the record. The loaded value is the state that the handlers share; it is shown through the view,
 * and a claim adjusts it without another load. Pages elsewhere learn of changes through
 * application events.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { openLink } from '@/widgets/flows/openLink';
import { groupCalls } from '../../../api/groupCalls';
import { claimAward } from '../../../flows/claimAward';
import { describeAward } from '../../../flows/describeAward';
import { PunchType } from '../../../GroupConsts';
import { type AwardEntity, RECEIVING, replaceAward } from '../../../records/AwardEntity';
import { changeRecord } from '../../../records/changeRecord';
import { GetAwardActivityEntity, GetAwardCourseEntity, type GetAwardEntity } from '../../../records/GetAwardEntity';
import type { GroupParams } from '../../../records/GroupParams';
import { GroupGetAwardView } from './GroupGetAwardView';

const { clickTrack, highTrack } = TrackDecorators;

/** How far a child has come in its group. What it has earned is claimed here. */
export class GroupGetAwardController extends BaseController<GroupParams, GroupGetAwardView> {
  override readonly whenSwitched = 'close';
  private readonly group = this.getParams();
  /**
   * Read from the field above, so the two have to stay in this order.
   */
  private readonly calls = groupCalls[this.group.groupType];

  /**
   * The class chosen here is what the course getter tests for later, so both kinds of answer have
   * to end up in their own class.
   */
  private readonly awards = new LoadedValue<GetAwardEntity>(this, {
    load: async () => {
      const { data } = await this.calls.getAwards(this.group);
      const isActivity = this.group.groupType === PunchType.activity;
      return isActivity ? GetAwardActivityEntity.entityWithObject(data) : GetAwardCourseEntity.entityWithObject(data);
    },
    show: (awards) => this.viewPage?.reloadData(awards),
  });

  /**
   * The view and its handlers come first and the load last, since show does nothing while there is
   * no view.
   */
  override async controllerMount({ groupType, mUid, scheduleId }: GroupParams): Promise<void> {
    this.mUid = mUid;
    this.attr = { groupType, mUid, scheduleId };
    const page = await this.initPageView(GroupGetAwardView, { groupType });
    page
      .on('onReloadPress', this.awards.reload)
      .on('onPressFirstAward', () => this.onPressFirstAward())
      .on('onPressAward', (award) => void this.onPressAward(award))
      .on('onPressAwardImage', (award) => this.onPressAwardImage(award))
      .on('onPressAdjustMonth', () => this.onPressAdjustMonth())
      .on('onPressToNextMonth', () => this.onPressToNextMonth());
    this.awards.load();
  }

  /** Courses have an award for the first of them, and months that follow each other. */
  private get course(): GetAwardCourseEntity | undefined {
    // Undefined for activities and until the load is done. The presses for the first award and the
    // next month then do nothing.
    const { value } = this.awards;
    return value instanceof GetAwardCourseEntity ? value : undefined;
  }

  @clickTrack()
  override navRightButtonPress(): void {
    const { awardGuideUrl } = this.awards.value ?? {};
    if (awardGuideUrl) void openLink(this, awardGuideUrl, '奖励说明');
  }

  @highTrack('attr')
  onPressFirstAward(): void {
    const { jump } = this.course?.firstAward ?? {};
    if (jump?.code) void DJumpManager.doJump(jump, this);
  }

  @highTrack('attr', 0)
  async onPressAward(award: AwardEntity): Promise<void> {
    // Only an award that is ready to be received is claimed. Any other press follows the award's
    // jump, if it has one with a code.
    if (award.status !== RECEIVING) {
      if (award.jump?.code) await DJumpManager.doJump(award.jump, this);
      return;
    }
    const claimed = await claimAward(this, award, (awardId) => this.calls.claimAward(this.group, awardId));
    // Without a claimed award nothing has changed, so no event is sent and the button stays as it
    // is.
    if (!claimed) return;
    DApplication.emit(AppEventNames.PunchRefreshEvent);
    // Puts the claimed award in the place of the old one and leaves the others alone, so the page
    // needs no reload.
    this.awards.adjust((shown) => changeRecord(shown, { awards: replaceAward(shown.awards, claimed) }));
  }

  @highTrack('attr', 0)
  onPressAwardImage(award: AwardEntity): void {
    describeAward(this, award);
  }

  // ---- Daily courses ----

  @highTrack()
  onPressAdjustMonth(): void {
    // Sent first, so it goes out whether the page for adjusting is already open below or has to be
    // opened.
    DApplication.emit(AppEventNames.PunchChangeMonth);
    if (this.closeDownTo('GroupAdjustSchedule')) return;
    this.openPage('GroupAdjustSchedule', { mUid: this.mUid });
  }

  /** The page of the daily course shows the next one. */
  @highTrack()
  onPressToNextMonth(): void {
    const { nextCourseId: uid } = this.course ?? {};
    if (!uid) return;
    // A daily page that is already open is returned to without new params, so the event carries
    // the id of the course to show. Only if there is no such page is one opened with that id.
    DApplication.emit(AppEventNames.PunchRefreshEvent, { courseId: uid });
    if (this.closeDownTo('GroupDayDetail')) return;
    this.openPage('GroupDayDetail', { groupType: PunchType.daily, uid });
  }
}

/*
 * Loads the award for a family's first course, together with the courses that bring it, and
 * answers the presses on both. The calls come from the group's type, and some types have none for
 * this award, so loading and claiming both check for them. A successful claim changes the loaded
 * value, which then shows itself through the view.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { groupCalls } from '../../../api/groupCalls';
import { claimAward } from '../../../flows/claimAward';
import { describeAward } from '../../../flows/describeAward';
import type { PunchType } from '../../../GroupConsts';
import { type AwardEntity, RECEIVING, replaceAward } from '../../../records/AwardEntity';
import { type FirstAwardCourse, FirstAwardEntity } from '../../../records/FirstAwardEntity';
import { GroupFirstAwardView } from './GroupFirstAwardView';

const { highTrack } = TrackDecorators;

interface FirstAwardParams {
  groupType: PunchType;
  /** As the server's jump names it. */
  uid: Id;
}

/** The award that a family gets once, for the first of several courses that it joins. */
export class GroupFirstAwardController extends BaseController<FirstAwardParams, GroupFirstAwardView> {
  override readonly whenSwitched = 'close';
  private readonly calls = groupCalls[this.getParams().groupType];

  private readonly award = new LoadedValue<FirstAwardEntity>(this, {
    load: async () => FirstAwardEntity.entityWithObject((await this.calls.getFirstAward?.(this.getParams().uid))?.data),
    show: (award) => this.viewPage?.reloadData(award),
  });

  override async controllerMount({ groupType, uid }: FirstAwardParams): Promise<void> {
    // The id may come as something other than text, so it is made a string here, while attr keeps
    // it as it came.
    this.mUid = String(uid);
    this.attr = { groupType, uid };
    // The handlers are attached before the load starts, and a type without the call leaves the
    // page without a value.
    const page = await this.initPageView(GroupFirstAwardView);
    page
      .on('onReloadPress', this.award.reload)
      .on('onPressAward', (award) => void this.onPressAward(award))
      .on('onPressAwardImage', (award) => this.onPressAwardImage(award))
      .on('onPressCourse', (course) => this.onPressCourse(course));
    // Activities have no such award.
    if (this.calls.getFirstAward) this.award.load();
  }

  @highTrack('attr', 0)
  async onPressAward(award: AwardEntity): Promise<void> {
    // Held in a constant so that the check for it below also counts inside the callback. It is
    // called without its object there, so it must not rely on this.
    const { claimFirstAward } = this.calls;
    const { uid } = this.getParams();
    // As on the group's own award page, a press claims only what is ready and otherwise follows
    // the jump.
    if (award.status !== RECEIVING) {
      if (award.jump?.code) await DJumpManager.doJump(award.jump, this);
      return;
    }
    const claimed = claimFirstAward && (await claimAward(this, award, (awardId) => claimFirstAward(uid, awardId)));
    if (!claimed) return;
    // Works on a copy of the record in which just the claimed award is replaced; courses and
    // progress stay as they were loaded.
    this.award.adjust((shown) => FirstAwardEntity.copy(shown, { awards: replaceAward(shown.awards, claimed) }));
  }

  @highTrack('attr', 0)
  onPressAwardImage(award: AwardEntity): void {
    describeAward(this, award);
  }

  @highTrack('attr', 0)
  onPressCourse({ jump }: FirstAwardCourse): void {
    // A course whose jump has no code ignores the press.
    if (jump?.code) void DJumpManager.doJump(jump, this);
  }
}

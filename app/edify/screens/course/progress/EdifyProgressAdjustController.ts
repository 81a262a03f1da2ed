/*
 * Lets the user look through the days a course has covered and set it back to one of them.
 * Mounting creates the view, connects its events and then loads the days, whose results flow into
 * the view through the LoadedValue. Submitting checks the device and the chosen day, sends the
 * change, and only after success informs the opener and closes.
 */
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { BaseController, DApplication, LoadedValue, type RefreshesOpener } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { requireConnectedDevice } from '@/widgets/flows/requireConnectedDevice';
import { EdifyApi } from '../../../api/EdifyApi';
import { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { EdifyProgressAdjustView } from './EdifyProgressAdjustView';

export interface ProgressParams extends RefreshesOpener {
  courseId?: Id;
  /** The day that the course has come to. */
  day?: number;
  learningMode?: string;
  /** Of the record that the opener shows. */
  uid?: Id;
}

/** Goes back to an earlier day of a course. */
export class EdifyProgressAdjustController extends BaseController<ProgressParams, EdifyProgressAdjustView> {
  /**
   * Passes value and status on together, so the view can tell loading from failure. The optional
   * call does nothing while there is no view.
   */
  private readonly days = new LoadedValue<EdifyAlbumScheduleModel[]>(this, {
    load: async () => {
      const answer = await EdifyApi.postEdifyCourseLesson({ courseId: this.courseId }, { history: true });
      return EdifyAlbumScheduleModel.entitysWithArray(answer.data);
    },
    show: ({ value: days, status }) => this.viewPage?.reloadData({ days, status }),
  });

  private get courseId() {
    return this.getParams().courseId ?? -1;
  }

  /**
   * The view has to exist and have its handlers before load runs, otherwise the first results
   * would have nowhere to go.
   */
  override async controllerMount(params: ProgressParams): Promise<void> {
    const page = await this.initPageView(EdifyProgressAdjustView, params);
    page
      .on('onReloadPress', this.days.reload)
      .on('onDayDetail', (scheduleModel) => {
        const { courseId } = this;
        const { learningMode } = params;
        const content = { courseId, scheduleModel, learningMode };
        this.openPage('EdifyAlbumScheduleContent', content);
      })
      .on('onPressSubmit', (day) => void this.onPressSubmit(day));
    this.days.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    // Leaving is free until a different day has been picked; after that askToLeave decides.
    return !this.viewPage?.hasOtherDay || askToLeave(this);
  }

  private async onPressSubmit(day: number): Promise<void> {
    if (!(await requireConnectedDevice())) return;
    // Written as a negation so that undefined or NaN is turned away along with zero and negative
    // days.
    if (!(day > 0)) {
      DApplication.showToast('请选择第几天');
      return;
    }
    // Days on screen count from 1 and the server's from 0, so day 3 is sent as 2. The day
    // parameter counts from 0 too, which is why it is compared with this value and not with day.
    const resetLearnDays = day - 1;
    // The course has come to that day by itself meanwhile.
    if (resetLearnDays === this.getParams().day) {
      this.dissmissViewController();
      return;
    }
    const { courseId } = this;
    // A falsy result stops here: the page stays open with its choice, and neither the opener nor
    // the plan hears of a change.
    if (!(await callOnce(this, () => EdifyApi.postEdifyCourseDetailAdjust(courseId, { resetLearnDays })))) return;
    this.emitCallbackListener('refreshCallback', {});
    announcePlan();
    this.dissmissViewController();
  }
}

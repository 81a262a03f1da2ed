/*
 * Runs the list of courses that the child has joined, and doubles as a picker when it is opened
 * with isAddSchedule. PagedTabs loads the rows of a tab by status code and passes its state on to
 * the view; the view answers with events that are wired in controllerMount. A press opens a page
 * or, in the picker, goes through `pick`, which hands the course to the opener or makes its
 * schedule here. Two app events and one host message share the handler that refreshes the tabs.
 */
import { BaseController, DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import { listenToHost } from '@/framework/host/listenToHost';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { reloadOnReturn } from '@/widgets/flows/reloadOnReturn';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { GroupApi } from '../../../api/GroupApi';
import { openCardBinding, openPunchSchedule } from '../../../flows/bindPunch';
import { GROUP_LIST_CODE } from '../../../GroupConsts';
import { GroupListEntity } from '../../../records/GroupListEntity';
import { GroupListView } from './GroupListView';

const { highTrack } = TrackDecorators;

interface GroupListParams {
  /** A course is picked for a schedule of the device. */
  isAddSchedule?: boolean;
  /** The page that asked for one gets it; else its schedule is made here. */
  opener?: string;
  refreshCallback?: (course: { scheduleId?: number; name?: string }) => void;
}

const { underway, award, end } = GROUP_LIST_CODE;

/** The courses that the child is in, by what there is to do. */
export class GroupListController extends BaseController<GroupListParams, GroupListView> {
  private readonly isAddSchedule = Boolean(this.getParams().isAddSchedule);
  private readonly tabs = new PagedTabs<CodedTab, GroupListEntity>(this, {
    // The tab's code serves twice: as the `status` to ask for, and as a field given to the rows,
    // which need it to choose what they show on the right. An answer without data leaves rows and
    // total undefined instead of throwing.
    load: async ({ code }, request) => {
      const { datas, count } = (await GroupApi.getMyGroupList({ ...request, status: code })).data ?? {};
      return { rows: GroupListEntity.entitysWithArray(datas, { code }), total: count };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    limit: 20,
    attributesOf: ({ code: title }) => ({ title }),
  });
  private readonly noteChange = reloadOnReturn(this, () => this.tabs.refreshAll());

  override async controllerMount(): Promise<void> {
    const { isAddSchedule } = this;
    const page = await this.initPageView(GroupListView, { isAddSchedule });
    page
      .on('onChangeTab', this.tabs.change)
      .on('onRefresh', this.tabs.refresh)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressItem', (group) => this.onPressItem(group))
      .on('onPressBindNfc', (group) => this.onPressBindNfc(group))
      .on('onPressBindAndShow', (group) => this.onPressBindAndShow(group))
      .on('onMoreCourse', () => {
        this.openPage('DynamicCardHome', { pageCode: 'coursePage' });
      });
    this.addEventListener(AppEventNames.PunchListNeedRefresh, this.noteChange);
    this.addEventListener(AppEventNames.AFTER_BIND_REFRESH, this.noteChange);
    this.endWithScreen(listenToHost('NotifyReplaceNfc', this.noteChange));
    // The view has to exist by now, because `show` skips its update while there is no viewPage.
    this.tabs.open(isAddSchedule ? [underway] : [underway, award, end]);
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  @highTrack(null, 0)
  onPressItem(group: GroupListEntity): void {
    const { courseId: uid, scheduleId } = group;
    if (this.isAddSchedule) this.pick(group);
    else this.openPage('GroupCourseDetail', { uid, scheduleId });
  }

  private pick(group: GroupListEntity): void {
    // A course that needs no schedule gets the same toast as one that has its schedule already, so
    // neither reaches the opener.
    if (!group.needBindSchedule || group.hasSchedule) DApplication.showToast('该课程已经添加到日程了哦~');
    else if (this.getParams().opener) {
      const { scheduleId, name } = group;
      // The page closes before the callback is emitted, so the opener gets the course when this
      // page is on its way out.
      this.dissmissViewController();
      this.emitCallbackListener('refreshCallback', { scheduleId, name });
    } else this.openSchedule(group);
  }

  private openSchedule({ scheduleId: uid, name, scheduleInfo }: GroupListEntity): void {
    void openPunchSchedule(this, { uid, name }, scheduleInfo);
  }

  @highTrack(null, 0)
  onPressBindNfc({ scheduleId: uid, name }: GroupListEntity): void {
    void openCardBinding(this, { uid, name });
  }

  @highTrack(null, 0)
  onPressBindAndShow(group: GroupListEntity): void {
    // In the picker this button acts like a press on the row, with the check in `pick`. Elsewhere
    // it goes straight to the schedule.
    if (this.isAddSchedule) this.pick(group);
    else this.openSchedule(group);
  }
}

import { BaseController, DApplication, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { formatWeekday } from '@/framework/utils/weekdays';
import { requirePlanDevice } from '@/schedule/flows/requirePlanDevice';
import { callOnce } from '@/widgets/flows/callOnce';
import type { LessonRecord } from '@/widgets/lessons/EdifyLessonCell';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { UIKit } from '@/widgets/UIKit';
import { EdifyApi } from '../../../api/EdifyApi';
import { findCourseLimit } from '../../../flows/findCourseLimit';
import { onTimetableChange } from '../../../flows/onTimetableChange';
import { loadTimetable, removeAlbumFromTable, resumeTable } from '../../../flows/timetable';
import { EdifyPlanListView } from './EdifyPlanListView';

export interface LessonOfDay extends LessonRecord {
  uid: number | string;
  albumId?: number | string;
  start: string;
}

export type DayOfPlan = CodedTab & { day: number };

const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];
const DAYS: DayOfPlan[] = MONDAY_FIRST.map((day) => ({ code: String(day), name: formatWeekday(day), day }));

/** The week of an older device, day by day. */
export class EdifyPlanListController extends BaseController<{ jumpDay?: number }> {
  private page: EdifyPlanListView | undefined;
  private needRefresh = false;
  private readonly tabs = new PagedTabs<DayOfPlan, LessonOfDay>(this, {
    load: async ({ day }) => {
      const { arrangements = [], pauseAt = '' } = await EdifyApi.getEdifyArrangements(day);
      this.page?.reloadData({ isPaused: pauseAt.length > 0 });
      return { rows: arrangements as LessonOfDay[], isOver: true };
    },
    show: (shown) => this.page?.reloadData({ shown }),
  });
  private readonly table = loadTimetable(this, () => {});

  override async controllerMount({ jumpDay }: { jumpDay?: number }): Promise<void> {
    const showTips = !(await VLKNativePlugin.getCurrentDeviceId());
    const page = await this.initPageView(EdifyPlanListView, { showTips });
    this.page = page;
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressToTable', () => this.open('EdifyTable'))
      .on('onPressBindDevice', () => this.open('ConfigWifiConnect'))
      .on('onChangeTab', this.tabs.change)
      .on('onReloadPress', this.tabs.reload)
      .on('onPressItem', (lesson) => this.openLesson(lesson))
      .on('onPressEdifyLesson', ({ start, albumId = 0 }, index) =>
        VLKNativePlugin.doDevicePlanSlice(index, start, albumId),
      )
      .on('onPressAddBtn', () => void this.onPressAddBtn())
      .on('onPressResumeBtn', () => void this.resume());
    const first = Number(jumpDay ?? new Date().getDay());
    this.tabs.open(
      DAYS,
      DAYS.findIndex(({ day }) => day === first),
    );
    onTimetableChange(this, () => {
      this.needRefresh = true;
    });
  }

  override viewDidAppear(): void {
    this.tabs.report();
    if (this.needRefresh) this.reload();
  }

  private reload(): void {
    this.needRefresh = false;
    this.tabs.reloadAll();
  }

  private open(code: string, params: Record<string, unknown> = {}): void {
    void DJumpManager.doJump({ code, params }, this);
  }

  private async resume(): Promise<void> {
    if (await resumeTable(this)) this.reload();
  }

  private openLesson({ uid, start, status }: LessonOfDay): void {
    if (status !== 'finished') {
      this.open('EdifyLesson', { day: this.tabs.current?.day, start, refreshCallback: () => this.reload() });
      return;
    }
    const message = '真棒！已100%完成了该课程的熏陶内容！赶紧去开始新的熏陶课程吧！';
    const options = { enterTitle: '继续熏陶', cancelTitle: '退出课程', touchAreaEnable: false };
    const restart = () => void this.restart(uid);
    const remove = () => void this.remove(uid);
    UIKit.showConfirmDialog(this, '温馨提示', message, restart, options, remove);
  }

  private async restart(id: number | string): Promise<void> {
    if (!(await callOnce(this, () => EdifyApi.postEdifyRestart({ id, type: 'edify' })))) return;
    DApplication.showToast('设置成功');
    this.reload();
  }

  private async remove(uid: number | string): Promise<void> {
    if (!(await requirePlanDevice()) || !(await removeAlbumFromTable(this.table, [uid]))) return;
    DApplication.showToast('删除成功');
    this.reload();
  }

  private async onPressAddBtn(): Promise<void> {
    const limit = await findCourseLimit();
    if (limit > 0 && (await VLKNativePlugin.getBabyId())) {
      const answer = await callOnce(this, () => EdifyApi.getEdifyCellIDS());
      if (!answer) return;
      if ((answer.albumIds?.length ?? 0) >= limit) {
        DApplication.showToast(`最多只能同时开启${limit}个课程哦`);
        return;
      }
    }
    this.open('EdifyAddList');
  }
}

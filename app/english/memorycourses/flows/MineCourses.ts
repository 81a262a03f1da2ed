import { type BaseController, DJumpManager } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { type Id, isSameId } from '@/framework/records/Id';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedTabs, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { readPage } from '../../records/readPage';
import { MemoryCourseApi } from '../api/MemoryCourseApi';
import { type MineTab, MODULE_MINE_MEMORY } from '../mineTabs';
import { MemoryCourseEntity } from '../records/MemoryCourseEntity';

/** The child's courses in tabs, and what a parent does to them there. */
export class MineCourses {
  readonly tabs: PagedTabs<MineTab, MemoryCourseEntity>;

  constructor(
    private readonly page: BaseController,
    private readonly kinds: readonly MineTab[],
    show: (shown: ShownTabs<MineTab, MemoryCourseEntity>) => void,
  ) {
    this.tabs = new PagedTabs(page, {
      load: async ({ status }, request) =>
        readPage(MemoryCourseEntity, await MemoryCourseApi.getMemoryMineCourses(status, request)),
      show,
      attributesOf: ({ code: title }) => ({ title }),
    });
  }

  open(tab: number): void {
    this.tabs.open(this.kinds, this.kinds[tab] ? tab : 0);
  }

  /** Something has changed on the server: every tab that was shown follows. */
  readonly refresh = (): void => {
    for (const { code } of this.kinds) this.tabs.refresh(code);
  };

  /** Deletes what the child has learned in a course. */
  deleteRecords(courseId: Id): void {
    const call = async (): Promise<void> => {
      const { data } = await MemoryCourseApi.postMemoryCourseStopReview({ courseId, stopReview: true });
      if (!data) throw { msg: '课程没有删除，请稍后再试' };
    };
    askAndCall(this.page, {
      message: '删除该课程之后，会删除所有学习记录，下次加入之后需从头新学。',
      enterTitle: '删除',
      timer: true,
      countDown: 5,
      call,
      onDone: () => {
        const stays = this.tabs.current?.code === MODULE_MINE_MEMORY.GIVEUP.code;
        this.replace(courseId, (course) => (stays ? [MemoryCourseEntity.copy(course, { stopReview: true })] : []));
      },
    });
  }

  /** The child goes on with a course that was paused. */
  async recover(courseId: Id): Promise<void> {
    const answer = await callOnce(this.page, () => MemoryCourseApi.postMemoryCourseRecover(courseId));
    if (answer && this.page.controllerIsActive) this.replace(courseId, () => []);
  }

  /** Shows in the tab in front what has become of a course; nothing when it has left the tab. The others are read again. */
  private replace(courseId: Id, change: (course: MemoryCourseEntity) => MemoryCourseEntity[]): void {
    const front = this.tabs.current?.code ?? '';
    for (const { code } of this.kinds) if (code !== front) this.tabs.refresh(code);
    this.tabs
      .listOf(front)
      ?.update((courses) => courses.flatMap((course) => (isSameId(course.uid, courseId) ? change(course) : course)));
  }
}

/** How the device teaches: newer ones keep that among their common settings. */
export async function openCourseSettings(page: BaseController): Promise<void> {
  const code = (await DeviceCapability.isSupportCommonSetting()) ? 'SettingMemory' : 'MemoryCourseSetting';
  await DJumpManager.doJump({ code }, page);
}

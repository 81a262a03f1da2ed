/*
 * Runs the page of the user's own courses, with the tabs for learning, finished and given up.
 * MineCourses holds the lists and calls back with what is to be shown, which goes on to the view;
 * the view's events lead back to it or open another page. Listeners are attached before the first
 * tab is opened, so no event of the page is missed.
 */
import { BaseController } from '@/framework';
import { listenToHost } from '@/framework/host/listenToHost';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { MineCourses, openCourseSettings } from '../../flows/MineCourses';
import { MODULE_MINE_MEMORY } from '../../mineTabs';
import type { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MemoryCourseMineView } from './MemoryCourseMineView';

interface MemoryCourseMineParams {
  /** The code of the tab to begin with. */
  type?: string;
}

const { highTrack } = TrackDecorators;
const { LEARNING, FINISHED, GIVEUP } = MODULE_MINE_MEMORY;
/**
 * The order matters: the position in this array is the index that is given to open.
 */
const TABS = [LEARNING, FINISHED, GIVEUP];

export class MemoryCourseMineController extends BaseController<MemoryCourseMineParams, MemoryCourseMineView> {
  /**
   * The view may not exist yet when something is to be shown, hence the optional call.
   */
  private readonly mine = new MineCourses(this, TABS, (shown) => this.viewPage?.reloadData({ shown }));

  override async controllerMount({ type }: MemoryCourseMineParams): Promise<void> {
    const page = await this.initPageView(MemoryCourseMineView);
    page
      .on('onChangeTab', this.mine.tabs.change)
      .on('onLoadMore', this.mine.tabs.loadMore)
      .on('onPressReload', (code) => this.onPressReload(code))
      .on('onRefresh', this.mine.tabs.refresh)
      .on('onPressItem', (course) => this.onPressItem(course))
      .on('onPressStopReview', (course) => this.onPressStopReview(course));
    // The same refresh serves the host's notice and the callback of the course page, so both lead
    // to the same reload.
    this.endWithScreen(listenToHost('NotifyReplaceNfc', this.mine.refresh));
    // The code of FINISHED gives 1; a missing or unknown type gives -1, which open has to accept.
    this.mine.open(TABS.findIndex(({ code }) => code === type));
    this.mine.tabs.report();
  }

  @highTrack()
  onPressReload(code: string): void {
    this.mine.tabs.reload(code);
  }

  @highTrack(null, 0)
  onPressItem({ uid }: MemoryCourseEntity): void {
    // The course page gets a bare function, so refresh must work without its receiver.
    const params = { uid, refreshCallback: this.mine.refresh };
    this.openPage('MemoryCourseInfo', params);
  }

  @highTrack(null, 0)
  onPressStopReview({ uid }: MemoryCourseEntity): void {
    this.mine.deleteRecords(uid);
  }

  @highTrack()
  onPressSetting(): void {
    void openCourseSettings(this);
  }

  /**
   * The press on the navigation bar goes through onPressSetting, so that the decorator there
   * applies to it too.
   */
  override navRightButtonPress(): void {
    this.onPressSetting();
  }
}

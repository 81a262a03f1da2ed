/*
 * Lists the listening history page by page and reacts to presses on its entries. Which device is
 * connected is asked once on mounting, and the answer decides both where rows are loaded from and
 * what a press does. For a newer device the server sends ready entries with jumps to follow; for
 * an older one they are taken from the arrangement answer, together with the albums now playing.
 * That set of albums is later held against the course limit.
 */
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { EdifyApi } from '../../../api/EdifyApi';
import { findCourseLimit } from '../../../flows/findCourseLimit';
import type { HistoryEntry } from '../../../records/HistoryEntry';
import { EdifyHistoryView } from './EdifyHistoryView';

const GROUP_COURSE = 'Group';

/** What the child has listened to so far, to be heard again or gone on with. */
export class EdifyHistoryController extends BaseController<object, EdifyHistoryView> {
  private isSupportNewEdify = false;
  /** The albums that an older device plays at present. */
  private running = new Set<string>();
  private readonly history = new PagedList<HistoryEntry>(this, {
    load: async ({ offset, limit }) => {
      // Without a baby no request is made, and `isOver` ends the paging with an empty list.
      if (!(await VLKNativePlugin.getBabyId())) return { rows: [], isOver: true };
      if (!this.isSupportNewEdify) return { rows: await this.loadOlder({ offset, limit }) };
      const { data } = await EdifyApi.getEdifyHistory({ offset, limit });
      return { rows: data?.datas ?? [], total: data?.count };
    },
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 20,
  });

  override async controllerMount(): Promise<void> {
    // Must be known before the first load, as `load` chooses its source by it and the view gets it
    // as an argument.
    this.isSupportNewEdify = await DeviceCapability.isSupportNewEdify();
    const page = await this.initPageView(EdifyHistoryView, { isSupportNewEdify: this.isSupportNewEdify });
    page
      .on('onPressHistoryItem', (entry) => this.onPressHistoryItem(entry))
      .on('onPressReEdify', (entry) => void this.onPressReEdify(entry))
      .on('onLoadMore', this.history.loadMore)
      .on('handleOnRefresh', this.history.refresh)
      .on('onReloadPress', this.history.reload);
    this.history.reload();
    refreshAfterChange(this, this.history.refresh);
  }

  private async loadOlder(request: { offset: number; limit: number }): Promise<HistoryEntry[]> {
    const { arrange = [], history = [] } = await EdifyApi.getEdifyMyArrange(request);
    // Renewed with the first page only; later pages are compared with the same set. Uids become
    // strings here and below, so that 12 and '12' match.
    if (request.offset === 0) this.running = new Set(arrange.map(({ uid }) => String(uid)));
    return history.map((entry) => {
      const isOver = entry.progress === entry.progressTotal;
      // The entry is spread last, so a `showContinue` of its own wins over the one worked out
      // here.
      return { showContinue: !isOver && !this.running.has(String(entry.uid)), ...entry };
    });
  }

  @TrackDecorators.selectTrack(['uid', 'name', 'albumId', 'cover', 'algorithm'])
  async onPressReEdify(entry: HistoryEntry): Promise<void> {
    if (this.isSupportNewEdify) {
      if (entry.restartJump) void DJumpManager.doJump(entry.restartJump, this);
      return;
    }
    const limit = await findCourseLimit();
    // A limit of 0 or less means no limit. With a limit of 3 and three running albums the toast
    // appears; with two the course goes on.
    if (limit > 0 && this.running.size >= limit) DApplication.showToast(`最多只能同时开启${limit}个课程哦`);
    else this.inItsName(() => VLKNativePlugin.doEdifyContinue(entry));
  }

  @TrackDecorators.selectTrack(['uid', 'name', 'albumId', 'cover', 'algorithm'])
  onPressHistoryItem({ algorithm, albumId: uid, name, resourceJump }: HistoryEntry): void {
    // Group courses are asked first, so they go to the calendar on older and newer devices alike.
    if (algorithm === GROUP_COURSE) VLKNativePlugin.joinToCalendar(JSON.stringify({ uid, name }));
    else if (!this.isSupportNewEdify) this.openPage('AlbumDetail', { uid });
    else if (resourceJump) void DJumpManager.doJump(resourceJump, this);
  }

  @TrackDecorators.clickTrack()
  override navLeftButtonPress(): void {
    super.navLeftButtonPress();
  }
}

/*
 * Shows the lessons that stand in the way of a chosen time and lets the user remove one, remove
 * them all or pick another time. The controller works on its own `table`, and the list is worked
 * out from it again after each removal. A single removal is broadcast as LOCAL_TABLE_CHANGED,
 * while removing all goes to the opener through coverCallback. The page closes itself once no
 * conflict is left.
 */
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { LOCAL_TABLE_CHANGED } from '@/domain/weekPlan/onTimetableChange';
import type { TimeSlot, TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { BaseController, DApplication, LatestCall } from '@/framework';
import { listenToHost } from '@/framework/host/listenToHost';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { confirm } from '@/widgets/flows/confirm';
import { EdifyApi } from '../../../api/EdifyApi';
import { timePageParams } from '../../../rules/timePageParams';
import { EdifyConflictView } from './EdifyConflictView';

interface ConflictParams {
  myTables?: TimetableCell[];
  planCells?: TimetableCell[];
  /** The time that collides. */
  slot?: TimeSlot;
  index?: number;
  coverCallback?: (table: TimetableCell[]) => void;
}

/** The lessons that a new time collides with: they go, or the time changes. */
export class EdifyConflictController extends BaseController<ConflictParams, EdifyConflictView> {
  /**
   * Starts as the table from the params and is replaced with each single removal. The params keep
   * the old one, so later steps have to read this field.
   */
  private table = this.getParams().myTables ?? [];
  private readonly coverCall = new LatestCall(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(EdifyConflictView);
    page.on('onPressAlbumDelete', (cell) => this.onPressAlbumDelete(cell)).on('onPressSure', () => this.onPressSure());
    // The page is about one particular time of the slot, so it ends when the host reports that a
    // time was modified.
    this.endWithScreen(listenToHost('EventEdifyTimeModify', () => this.dissmissViewController()));
    this.show();
    await this.loadCovers();
  }

  private get conflicts(): TimetableCell[] {
    // Without a slot there is nothing to collide with, and the empty list is passed.
    return EdifyUtil.getConflictCells(this.table, this.getParams().slot?.cells ?? []);
  }

  private show(): void {
    this.viewPage?.reloadData({ conflicts: this.conflicts });
  }

  /** The list doesn't wait for its pictures. */
  private async loadCovers(): Promise<void> {
    // An album can collide several times but is asked for once: uids 5, 5 and 8 give '5,8'.
    const ids = [...new Set(this.conflicts.map(({ uid }) => String(uid)))].join(',');
    try {
      const answer = await this.coverCall.run(() => EdifyApi.getAlbumsCoverUrl({ ids }));
      // Keyed by string, since the view looks the covers up with String(uid).
      const covers = new Map((answer?.data ?? []).map(({ uid, coverUrl = '' }) => [String(uid), coverUrl]));
      if (answer) this.viewPage?.reloadData({ covers });
    } catch (failure) {
      Logger.info('The lessons are shown without covers.', failure);
    }
  }

  @TrackDecorators.selectTrack(['uid', 'name', 'deviceEdifyId', 'start', 'duration'])
  onPressAlbumDelete(cell: TimetableCell): void {
    // The removal takes effect without a question, and the new table is set before the conflicts
    // are read again below.
    this.table = EdifyUtil.removeCellsFromAllCells(this.table, [cell]);
    DApplication.emit(LOCAL_TABLE_CHANGED, this.table);
    if (this.conflicts.length === 0) this.dissmissViewController();
    else this.show();
  }

  @TrackDecorators.highTrack()
  override navRightButtonPress(): void {
    void this.removeAll();
  }

  private async removeAll(): Promise<void> {
    const { conflicts } = this;
    if (conflicts.length === 0) return;
    if (!(await confirm(this, '是否要覆盖当前页所有的课程？', { title: '提示' }))) return;
    // this.table is left as it is, because the page closes right after the callback.
    this.emitCallbackListener('coverCallback', EdifyUtil.removeCellsFromAllCells(this.table, conflicts));
    this.dissmissViewController();
  }

  @TrackDecorators.highTrack()
  onPressSure(): void {
    const { planCells = [], slot, index = 0 } = this.getParams();
    if (!slot) return;
    // Uses the current table, so lessons removed on this page no longer count when the new time is
    // picked.
    const params = timePageParams(this.table, planCells, slot, index);
    this.openPage('EdifyTimeAndDateHome', params);
  }
}

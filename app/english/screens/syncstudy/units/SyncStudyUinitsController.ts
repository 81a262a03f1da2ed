/*
 * Serves two levels of one list: the units of a textbook and, when opened again with a unitId, the
 * lessons of that unit. The rows are fetched through a LoadedValue, which reports them with its
 * status to the view; a press either opens this same page one level deeper or goes on to the
 * report.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { Id } from '@/framework/records/Id';
import { EnglishApi } from '../../../api/EnglishApi';
import { SyncTextBookEntity } from '../../../records/SyncTextBookEntity';
import { SyncStudyUinitsView } from './SyncStudyUinitsView';

interface SyncStudyUinitsParams {
  /** Of the textbook. */
  uid?: Id;
  title?: string;
  /** With a unit its lessons are shown, otherwise the textbook's units. */
  unitId?: Id;
}

export class SyncStudyUinitsController extends BaseController<SyncStudyUinitsParams, SyncStudyUinitsView> {
  private readonly rows = new LoadedValue<SyncTextBookEntity[]>(this, {
    load: async () => {
      const { uid = 0, unitId } = this.getParams();
      const { data } = unitId
        ? await EnglishApi.getSyncSutdyTextBookUnitTitles(uid, unitId)
        : await EnglishApi.getSyncSutdyTextBookUnits(uid);
      return SyncTextBookEntity.entitysWithArray(data);
    },
    // Without a loaded value the view gets an empty list beside the status.
    show: ({ value: rows = [], status }) => this.viewPage?.reloadData({ rows, status }),
  });

  override async controllerMount({ title = '' }: SyncStudyUinitsParams): Promise<void> {
    const page = await this.initPageView(SyncStudyUinitsView, { title });
    page.on('onReloadPress', this.rows.reload).on('onPressItem', (row) => this.open(row));
    this.rows.load();
  }

  private open({ uid: rowId, title }: SyncTextBookEntity): void {
    // The textbook's uid travels on to the second level, as the request for lessons needs both
    // ids. From textbook 7, unit 12 opens with uid 7 and unitId 12; there lesson 40 opens the
    // report with uid 40.
    const { uid, unitId } = this.getParams();
    const jump: PageJump = unitId
      ? { code: 'SyncStudyReport', params: { uid: rowId, title } }
      : { code: 'SyncStudyUinits', params: { uid, title, unitId: rowId } };
    void DJumpManager.doJump(jump, this);
  }
}

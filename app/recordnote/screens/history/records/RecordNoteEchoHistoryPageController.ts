/*
 * Lists what the children have read, of one file or of all, and opens the player for the record
 * that is pressed. The parameters decide on the filter at each read, so a refresh keeps to the
 * same file.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { RecordNoteApi } from '../../../api/RecordNoteApi';
import { RecordNoteConsts } from '../../../RecordNoteConsts';
import { RecordNoteFileEntity } from '../../../records/RecordNoteFileEntity';
import { RecordNoteEchoHistoryPageView } from './RecordNoteEchoHistoryPageView';

/** The file that was read; without it the page shows how the children have read all of them. */
interface HistoryParams {
  type?: string;
  targetId?: Id;
}

/**
 * The limit of the one request, which starts at 0; the page never asks for what comes after.
 */
const MOST_RECORDS = 1000;

/** How the children have read. */
export class RecordNoteEchoHistoryPageController extends BaseController<HistoryParams, RecordNoteEchoHistoryPageView> {
  override readonly forOthers = { targetId: undefined };
  private readonly records = new LoadedValue<RecordNoteFileEntity[]>(this, {
    load: async () => {
      const { type, targetId } = this.getParams();
      // Needs both parts: without a type, or with a `targetId` that is missing, zero or not a
      // number, the records of all files are read. An id in digits, such as '904', passes and is
      // sent as it came.
      const filter = type && Number(targetId) ? { type, targetId: targetId! } : undefined;
      const { data } = await RecordNoteApi.getHandNoteReadalongEvalRecordPage(0, MOST_RECORDS, filter);
      return RecordNoteFileEntity.entitysWithArray(data?.datas);
    },
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(RecordNoteEchoHistoryPageView);
    page
      .on('onPressItem', (record) => this.onPressItem(record))
      .on('onRefresh', this.records.refresh)
      .on('onReloadPress', this.records.reload);
    this.addEventListener(RecordNoteConsts.Event.RENAME_FILE, this.records.refresh);
    this.records.load();
  }

  private onPressItem({ name: title, uid }: RecordNoteFileEntity): void {
    // The `uid` is that of the record and not of the file that was read, so only EVAL leads to the
    // calls that fit it.
    const params = { title, uid, action: RecordNoteConsts.Action.EVAL };
    this.openPage('RecordNotePlayer', params);
  }
}

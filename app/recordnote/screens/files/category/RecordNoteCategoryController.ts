/*
 * Shows the categories of one kind of file and opens the directory of the one that is pressed. The
 * action picks the entry of `noteKinds` that gives both the title and the call for the list. A
 * `LoadedValue` runs that call and hands its outcome to the view, whose events come back here.
 */
import { BaseController, LoadedValue } from '@/framework';
import { rowsWith } from '@/framework/records/rowsWith';
import type { NoteCategory } from '../../../api/RecordNoteApi';
import { noteKinds } from '../../../noteKinds';
import { type NoteAction, RecordNoteConsts } from '../../../RecordNoteConsts';
import { RecordNoteCategoryView } from './RecordNoteCategoryView';

interface CategoryParams {
  /** Recordings when left out. */
  action?: NoteAction;
}

/** The categories of the recordings, or of the files to read along. */
export class RecordNoteCategoryController extends BaseController<CategoryParams, RecordNoteCategoryView> {
  private readonly action = this.getParams().action ?? RecordNoteConsts.Action.RECORD;
  /**
   * Undefined for EVAL and for an action that is no key of `noteKinds`; `controllerMount` throws
   * on either before it makes a view.
   */
  private readonly kept = noteKinds[this.action]?.kept;
  private readonly categories = new LoadedValue<NoteCategory[]>(this, {
    load: async () => rowsWith((await this.kept?.getCategories())?.data, 'uid', 'name'),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    if (!this.kept) throw new Error(`There are no categories of ${this.action}.`);
    const page = await this.initPageView(RecordNoteCategoryView, { title: this.kept.title });
    page
      .on('onPressItem', (category) => this.onPressItem(category))
      .on('onRefresh', this.categories.refresh)
      .on('onReloadPress', this.categories.reload);
    this.addEventListener(RecordNoteConsts.Event.RENAME_FILE, this.categories.refresh);
    // Comes after `initPageView`, because `show` passes the outcome to `viewPage` and drops it
    // while there is none.
    this.categories.load();
  }

  private onPressItem({ name: title, uid }: NoteCategory): void {
    const { action } = this;
    this.openPage('RecordNoteDirectory', { title, uid, action });
  }
}

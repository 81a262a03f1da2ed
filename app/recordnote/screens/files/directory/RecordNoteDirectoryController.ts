/*
 * Shows the files of one category and opens the player for the one that is pressed. `LoadedValue`
 * reads them through `readFiles`, with the action and the category that the page was opened with,
 * and reads them again when a file is renamed. For texts to read along it also starts a new file:
 * it asks for a name and passes that, with the category, to the editor.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { askForText } from '@/widgets/dialogs/askForText';
import { readFiles } from '../../../flows/readFiles';
import { type NoteAction, RecordNoteConsts } from '../../../RecordNoteConsts';
import type { RecordNoteFileEntity } from '../../../records/RecordNoteFileEntity';
import { RecordNoteDirectoryView } from './RecordNoteDirectoryView';

interface DirectoryParams {
  title: string;
  /** The category. */
  uid: Id;
  action: NoteAction;
}

/** The files of one category. */
export class RecordNoteDirectoryController extends BaseController<DirectoryParams, RecordNoteDirectoryView> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['title'];

  private readonly files = new LoadedValue<RecordNoteFileEntity[]>(this, {
    load: () => readFiles(this.getParams().action, this.getParams().uid),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount({ title, action }: DirectoryParams): Promise<void> {
    // Recordings get no button, so `onPressCustom` can't come from their page.
    const showBottom = action === RecordNoteConsts.Action.ECHO;
    const page = await this.initPageView(RecordNoteDirectoryView, { title, showBottom });
    page
      .on('onPressItem', (file) => this.onPressItem(file))
      .on('onPressCustom', () => void this.onPressCustom())
      .on('onRefresh', this.files.refresh)
      .on('onReloadPress', this.files.reload);
    this.addEventListener(RecordNoteConsts.Event.RENAME_FILE, this.files.refresh);
    this.files.load();
  }

  private onPressItem(file: RecordNoteFileEntity): void {
    // A file whose status is MAKING or UN_START is listed but doesn't open.
    if (file.isMaking()) {
      DApplication.showToast('字幕正在制作中，请稍后再试');
      // It may have been finished since the list was read.
      this.files.refresh();
      return;
    }
    const { name: title, uid, type } = file;
    const { action } = this.getParams();
    this.openPage('RecordNotePlayer', { action, title, uid, type });
  }

  private async onPressCustom(): Promise<void> {
    // Answers the reason to turn a text down, or undefined to accept it.
    const refuse = (text: string): string | undefined => (text ? undefined : '请输入名称');
    const name = await askForText(this, { title: '新建', placeholder: '请输入新名称', refuse });
    // Nothing opens without a name, so the editor can count on having one.
    if (!name) return;
    const params = { categoryId: this.getParams().uid, name };
    this.openPage('RecordNoteEchoEditor', params);
  }
}

import { DApplication } from '@/framework';
import type { BaseSettingController } from '../page/BaseSettingController';
import { withChanges } from './fieldOf';
import { PageRecord, type RecordCalls } from './PageRecord';

interface DraftOptions<Data extends object> extends RecordCalls<Data> {
  /** Says why the data can't be saved as it is. */
  refuse?: (data: Data) => string | false | undefined;
}

/**
 * What a page collects until the user saves it. Its rows write into the draft; `save` sends the whole record, which it
 * has read before.
 *
 *     const menu = new Draft(this, { read: readMenu, write: writeMenu });
 *     menu.showSaveButton();
 */
export class Draft<Data extends object> extends PageRecord<Data> {
  isChanged = false;
  private readonly refuse: DraftOptions<Data>['refuse'];
  private isSaving = false;

  constructor(page: BaseSettingController, { refuse, ...calls }: DraftOptions<Data>) {
    super(page, calls);
    this.refuse = refuse;
  }

  /** What the user has changed stays when the page is shown again. */
  override async load(): Promise<void> {
    if (!this.isChanged) await super.load();
  }

  override async write(changes: Partial<Data>): Promise<boolean> {
    this.isChanged = true;
    this.take(withChanges(this.data, changes));
    return true;
  }

  /** Answers whether it was saved. Another press in the meantime does nothing. */
  async save(): Promise<boolean> {
    if (this.isSaving) return false;
    const refusal = this.refuse?.(this.data);
    if (refusal) {
      DApplication.showToast(refusal);
      return false;
    }
    this.isSaving = true;
    const isSaved = await this.loaded.change((data) => this.send(data, data));
    this.isSaving = false;
    if (isSaved) this.isChanged = false;
    return isSaved;
  }

  /** "保存" under the page saves and closes it. Who leaves without it is asked. */
  showSaveButton(doneText?: string): void {
    const save = async (): Promise<boolean> => !this.isChanged || (await this.save());
    this.page.showSaveButton(() => this.isChanged, save, doneText);
  }
}

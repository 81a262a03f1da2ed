import { DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import type { BaseSettingController } from '../page/BaseSettingController';
import { type Changes, changesOf, withChanges } from './fieldOf';
import { PageRecord, type RecordCalls } from './PageRecord';

interface DraftOptions<Data extends object> extends RecordCalls<Data> {
  /** Says why the data can't be saved as it is. */
  refuse?: (data: Data) => string | false | undefined;
}

/**
 * What a page collects until the user saves it. Its rows write into the draft; `save` sends the whole record as it is by
 * then, with what the user has changed.
 *
 *     const menu = new Draft(this, { read: readMenu, write: writeMenu });
 *     menu.showSaveButton();
 */
export class Draft<Data extends object> extends PageRecord<Data> {
  private changes: Partial<Data> = {};
  private readonly refuse: DraftOptions<Data>['refuse'];

  constructor(page: BaseSettingController, { refuse, ...calls }: DraftOptions<Data>) {
    super(page, calls);
    this.refuse = refuse;
  }

  get isChanged(): boolean {
    return Object.keys(this.changes).length > 0;
  }

  override get data(): Data {
    return this.isKnown ? withChanges(super.data, this.changes) : super.data;
  }

  /** What the user has changed stays when the page is shown again. */
  override async load(): Promise<void> {
    if (!this.isChanged) await super.load();
  }

  override async write(changes: Changes<Data>): Promise<boolean> {
    this.changes = { ...this.changes, ...changesOf(changes, this.data) };
    this.page.redrawRows();
    return true;
  }

  /** Answers whether it was saved. Another press in the meantime does nothing. */
  async save(): Promise<boolean> {
    const refusal = this.refuse?.(this.data);
    if (refusal) {
      DApplication.showToast(refusal);
      return false;
    }
    const write = (before: Data) => this.send(withChanges(before, this.changes), before);
    const isSaved = await callOnce(this.page, () => this.loaded.change(write));
    if (isSaved) this.changes = {};
    return isSaved ?? false;
  }

  /** "保存" under the page saves and closes it. Who leaves without it is asked. */
  showSaveButton(doneText?: string): void {
    const save = async (): Promise<boolean> => !this.isChanged || (await this.save());
    this.page.showSaveButton(() => this.isChanged, save, doneText);
  }
}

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
  /** All that the user has done so far. The same is done to what the server has when it is saved. */
  private changes: readonly Changes<Data>[] = [];
  private readonly refuse: DraftOptions<Data>['refuse'];

  constructor(page: BaseSettingController, { refuse, ...calls }: DraftOptions<Data>) {
    super(page, calls);
    this.refuse = refuse;
  }

  get isChanged(): boolean {
    return this.changes.length > 0;
  }

  override get data(): Data {
    return this.isKnown ? this.changeAll(super.data) : super.data;
  }

  private changeAll(stored: Data): Data {
    return this.changes.reduce<Data>((data, changes) => withChanges(data, changesOf(changes, data)), stored);
  }

  override async write(changes: Changes<Data>): Promise<boolean> {
    this.changes = [...this.changes, changes];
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
    const { length } = this.changes;
    const write = (before: Data) => this.send(this.changeAll(before), before);
    const isSaved = await callOnce(this.page, () => this.loaded.change(write));
    if (isSaved) this.changes = this.changes.slice(length);
    return isSaved ?? false;
  }

  /** "保存" under the page saves and closes it. Who leaves without it is asked. */
  showSaveButton(doneText?: string): void {
    const save = async (): Promise<boolean> => !this.isChanged || (await this.save());
    this.page.showSaveButton(() => this.isChanged, save, doneText);
  }
}

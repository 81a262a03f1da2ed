import { deepEqual } from '../options/deepValues';
import type { BaseSettingController } from '../page/BaseSettingController';
import { type Changes, changesOf, type FieldOfRecord, fieldOf, waitingFields, withChanges } from './fieldOf';
import { PageData, type Sharing } from './PageData';

export interface RecordCalls<Data extends object> extends Sharing<Data> {
  read: () => Promise<Data | null | undefined>;
  /** Sends changed fields; `data` is the whole record with them. True means that the device has applied them already. */
  write: (changes: Partial<Data>, data: Data) => Promise<unknown>;
  /** Hears what other pages have written. */
  follow?: (show: (change: (data: Data) => Data) => void) => void;
}

/**
 * A record of the server whose fields are rows of a setting page. Each is written by itself.
 *
 *     const course = new PageRecord(this, { read: readMemoryCourse, write: SettingApi.postMemoryCourseSetting });
 *     await rows.show(rows.from(course, () => [rows.switch({ name: '自动跳题', ...course.field('autoSkip') })]));
 */
export class PageRecord<Data extends object> extends PageData<Data> {
  constructor(
    page: BaseSettingController,
    private readonly calls: RecordCalls<Data>,
  ) {
    super(page, calls.read, calls);
    calls.follow?.((change) => {
      const { value } = this.loaded;
      if (value && !deepEqual(change(value), value)) this.loaded.patch(change);
    });
  }

  field<Name extends keyof Data & string>(name: Name): FieldOfRecord<Data[Name]> {
    return fieldOf(this, name);
  }

  /** Answers whether it was written. A failure is said, and the page shows what holds. */
  write(changes: Changes<Data>): Promise<boolean> {
    return this.loaded.change((data) => this.send(changesOf(changes, data), data));
  }

  /** Answers what the record has become. */
  protected async send(changes: Partial<Data>, before: Data): Promise<Data> {
    const data = withChanges(before, changes);
    const isApplied = (await this.calls.write(changes, data)) === true;
    if (!('syncFields' in data)) return data;
    const changed = Object.keys(changes).filter(
      (name) => !deepEqual(changes[name as keyof Data], before[name as keyof Data]),
    );
    const others = waitingFields(before).filter((name) => !changed.includes(name));
    if (!isApplied) this.page.awaitDevice();
    return Object.assign(data, { syncFields: isApplied ? others : [...others, ...changed] });
  }
}

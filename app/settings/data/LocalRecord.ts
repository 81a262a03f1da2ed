import { deepEqual } from '../options/deepValues';
import type { BaseSettingController } from '../page/BaseSettingController';
import { type Changes, changesOf, type FieldOfRecord, fieldOf, withChanges } from './fieldOf';

/**
 * What a page holds until it hands it over. The record was there when the page opened, and nothing is read.
 *
 *     const period = new LocalRecord(this, { start: 28800, end: 36000 });
 *     await rows.show(rows.from(period, () => [rows.time({ name: '开始时间', ...period.field('start') })]));
 */
export class LocalRecord<Data extends object> {
  readonly isKnown = true;
  data: Data;

  constructor(
    private readonly page: BaseSettingController,
    private first: Data,
  ) {
    this.data = first;
  }

  /** What was changed and changed back counts as unchanged. */
  get isChanged(): boolean {
    return !deepEqual(this.first, this.data);
  }

  get changes(): Partial<Data> {
    const names = Object.keys(this.data) as (keyof Data)[];
    const changed = names.filter((name) => !deepEqual(this.first[name], this.data[name]));
    return Object.fromEntries(changed.map((name) => [name, this.data[name]])) as Partial<Data>;
  }

  /** What it began with has become another. What was changed here stays changed. */
  renew(first: Data): void {
    const { changes } = this;
    this.first = first;
    this.data = withChanges(first, changes);
  }

  async load(): Promise<void> {
    this.page.redrawRows();
  }

  async ready(): Promise<void> {}

  field<Name extends keyof Data & string>(name: Name): FieldOfRecord<Data[Name]> {
    return fieldOf(this, name);
  }

  async write(changes: Changes<Data>): Promise<boolean> {
    this.data = withChanges(this.data, changesOf(changes, this.data));
    this.page.redrawRows();
    return true;
  }
}

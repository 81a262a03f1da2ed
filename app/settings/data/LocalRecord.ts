import type { BaseSettingController } from '../page/BaseSettingController';
import { type FieldOfRecord, withChanges } from './PageRecord';

/**
 * What an editor holds until it hands it over: the record comes with the page's parameters, and nothing is read.
 *
 *     const period = new LocalRecord(this, { start: 28800, end: 36000 });
 *     await rows.show(rows.from(period, () => [rows.time({ name: '开始时间', ...period.field('start') })]));
 */
export class LocalRecord<Data extends object> {
  readonly isKnown = true;
  isChanged = false;

  constructor(
    private readonly page: BaseSettingController,
    public data: Data,
  ) {}

  async load(): Promise<void> {
    this.page.redrawRows();
  }

  field<Name extends keyof Data & string>(name: Name): FieldOfRecord<Data[Name]> {
    const write = (value: Data[Name]) => this.write({ [name]: value } as unknown as Partial<Data>);
    return { value: this.data[name], waitApply: false, write };
  }

  async write(changes: Partial<Data>): Promise<boolean> {
    this.isChanged = true;
    this.data = withChanges(this.data, changes);
    this.page.redrawRows();
    return true;
  }
}

import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SharedValue } from '@/framework';
import type { BaseSettingController } from '../page/BaseSettingController';
import { PageRecord, type RecordCalls } from './PageRecord';
import { settingFields } from './settingFields';

interface Holder<Value> {
  /** Nothing while it was never set. */
  value?: Value;
  syncFields: string[];
}

/** One editor after the other, also when one was left while it saved. */
const wholeSettings = new SharedValue<Holder<unknown>>();

/** A setting that is a list or a record, for an editor that changes a part of it. It was opened with what was shown. */
export class WholeSetting<Value> extends PageRecord<Holder<Value>> {
  constructor(page: BaseSettingController, id: SettingId<Value>, shown?: Value) {
    const calls = settingFields(page, { value: id }) as RecordCalls<Holder<Value>>;
    super(page, { ...calls, shared: wholeSettings as SharedValue<Holder<Value>>, key: id });
    if (shown !== undefined) this.take({ value: shown, syncFields: [] });
  }
}

import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SharedValue } from '@/framework';
import { hasLostList } from '@/framework/loading/hasLostList';
import type { BaseSettingController } from '../page/BaseSettingController';
import { PageRecord, type RecordCalls } from './PageRecord';
import { settingFields } from './settingFields';

interface Holder<Value> {
  /** Nothing while it was never set. */
  value?: Value;
}

/** One editor after the other, also when one was left while it saved. */
const wholeSettings = new SharedValue<Holder<unknown>>();

/** A setting that is a list or a record, for an editor that changes a part of it. It was opened with what was shown. */
export class WholeSetting<Value> extends PageRecord<Holder<Value>> {
  constructor(page: BaseSettingController, id: SettingId<Value>, shown?: Value) {
    const calls = settingFields(page, { value: id }) as RecordCalls<Holder<Value>>;
    // It shows nothing, and has to know what was there when it asks.
    const follow = undefined;
    super(page, { ...calls, follow, shared: wholeSettings as SharedValue<Holder<Value>>, key: id });
    // What has entries there is known, and can't be missing when it is changed.
    if (hasLostList(shown, undefined)) this.take({ ...calls.defaults, value: shown });
  }
}

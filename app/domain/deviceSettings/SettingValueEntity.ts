import { Entity } from '@/framework/records/Entity';
import type { SettingId } from './SettingId';

/** The value of one setting. While it is waiting, the device hasn't applied it yet. */
export class SettingValueEntity<Value = unknown> extends Entity {
  id = '' as SettingId<Value>;
  value: Value | undefined = undefined;
  waiting = false;

  /** The entry of one setting, with its value's own type. */
  static find<Value>(
    values: readonly SettingValueEntity[] | undefined,
    id: SettingId<Value>,
  ): SettingValueEntity<Value> | undefined {
    return values?.find((entry): entry is SettingValueEntity<Value> => entry.id === id);
  }

  /** Newer values in the place of older ones. */
  static merge(values: readonly SettingValueEntity[] = [], newer: readonly SettingValueEntity[] = []) {
    return [...values.filter(({ id }) => !SettingValueEntity.find(newer, id)), ...newer];
  }
}

import type { SettingId } from '@/domain/deviceSettings/SettingId';
import type { World } from './World';

interface Field<Value> {
  get: () => Value;
  set: (value: Value) => void;
}

type FieldsOf<Record extends object> = { [Name in keyof Record]-?: Field<Record[Name]> };

/**
 * The settings of one device for those who know them by other names, or in other units: each has one home, and whoever
 * asks gets the same answer.
 *
 *     const settings = new DeviceSettings(world, deviceId);
 *     return withFields({ color: 'blue' }, { childLock: settings.as(OptionID.SysCoreChildlockSettingEnable, false) });
 */
export class DeviceSettings {
  constructor(
    private readonly world: World,
    private readonly deviceId: number | string,
  ) {}

  read<Value>(id: SettingId<Value>): Value | undefined {
    return this.world.settingValues.get(this.deviceId, id)?.value as Value | undefined;
  }

  write<Value>(id: SettingId<Value>, value: Value): void {
    this.world.settingValues.write(this.deviceId, id, value);
  }

  /** The setting itself, under another name. */
  as<Value>(id: SettingId<Value>, unset: Value): Field<Value> {
    return this.translate(
      id,
      (value) => value ?? unset,
      (value) => value,
    );
  }

  translate<Value, Setting>(
    id: SettingId<Setting>,
    fromSetting: (setting: Setting | undefined) => Value,
    toSetting: (value: Value) => Setting,
  ): Field<Value> {
    return { get: () => fromSetting(this.read(id)), set: (value) => this.write(id, toSetting(value)) };
  }
}

/** Adds fields to a record that are kept elsewhere. */
export function withFields<Own extends object, Added extends object>(own: Own, fields: FieldsOf<Added>): Own & Added {
  for (const [name, field] of Object.entries(fields)) {
    Object.defineProperty(own, name, { ...(field as Field<unknown>), enumerable: true });
  }
  return own as Own & Added;
}

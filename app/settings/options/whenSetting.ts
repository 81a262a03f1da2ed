import type { SettingId } from '@/domain/deviceSettings/SettingId';

/** What another setting has to be. */
export interface Condition {
  id: SettingId;
  fits: (value: unknown) => boolean;
}

/** A condition for `visibleWhen`; without `fits`, the setting has to be on. */
export const whenSetting = <Value>(id: SettingId<Value>, fits: (value?: Value) => boolean = Boolean): Condition => ({
  id,
  fits: (value) => fits(value as Value | undefined),
});

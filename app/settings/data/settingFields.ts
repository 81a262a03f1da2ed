import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { BaseSettingController } from '../page/BaseSettingController';
import { SettingValueNotifier } from '../values/SettingValueNotifier';
import type { RecordCalls } from './PageRecord';

type Ids = Record<string, SettingId>;

/** Settings under names of the page's own; one that was never set has no value. */
type SettingFields<Settings extends Ids> = {
  [Name in keyof Settings]?: NonNullable<Settings[Name]> extends SettingId<infer Value> ? Value : never;
} & { syncFields: string[] };

/**
 * Lets a page read and write settings as one record, for a `Draft` or where rows follow from what a setting holds.
 *
 *     const screen = new Draft(this, settingFields(this, { duration: OptionID.SysSettingScreenSettingDuration }));
 */
export function settingFields<Settings extends Ids>(
  page: BaseSettingController,
  settings: Settings,
): RecordCalls<SettingFields<Settings>> {
  const { netUtils } = page;
  const names = Object.keys(settings);
  const idOf = (name: string): SettingId => settings[name] as SettingId;
  const toFields = (values: SettingValueEntity[]): SettingFields<Settings> => {
    const known = names.flatMap((name) => {
      const entry = SettingValueEntity.find(values, idOf(name));
      return entry ? [{ name, value: entry.value, waiting: entry.waiting }] : [];
    });
    return {
      ...Object.fromEntries(known.map(({ name, value }) => [name, value])),
      syncFields: known.filter(({ waiting }) => waiting).map(({ name }) => name),
    } as unknown as SettingFields<Settings>;
  };
  return {
    read: async () => toFields(await netUtils.readSettings(names.map(idOf))),
    follow: (show) =>
      void SettingValueNotifier.getInstance().addListener(page, (values) => {
        const { syncFields, ...changes } = toFields(values);
        const changed = Object.keys(changes);
        if (changed.length === 0) return;
        show((data) => ({
          ...data,
          ...changes,
          syncFields: [...data.syncFields.filter((name) => !changed.includes(name)), ...syncFields],
        }));
      }),
    write: (changes) => {
      const changed = names.filter((name) => changes[name] !== undefined);
      return netUtils.writeSettings(changed.map((name) => ({ id: idOf(name), value: changes[name] })));
    },
  };
}

import type { SettingId } from '@/domain/deviceSettings/SettingId';
import type { BaseOption } from './BaseOption';
import { partsOf } from './optionTree';

/** What tells rows of one group apart: the setting that they stand for, or else what they are called. */
function identityOf(option: BaseOption): string {
  if (option.isCustomId()) return option.id;
  const { name, title } = option as BaseOption & { name?: string; title?: string };
  return `${option.viewType} ${name ?? title ?? ''}`;
}

type OnMoved = (from: SettingId, to: SettingId) => void;

/**
 * Lets rows that were made anew stand for those that are on the page: they get their keys and ids, so that only what
 * differs is drawn again. `onMoved` hears of every id that a new row gives up.
 */
export function keepPlaces(rows: readonly BaseOption[], before: readonly BaseOption[], onMoved: OnMoved): void {
  const left = new Map<string, BaseOption[]>();
  for (const option of before) {
    const identity = identityOf(option);
    left.set(identity, [...(left.get(identity) ?? []), option]);
  }
  for (const row of rows) {
    const old = left.get(identityOf(row))?.shift();
    if (!old) continue;
    row.key = old.key;
    if (row.id !== old.id) onMoved(row.id, old.id);
    row.id = old.id;
    keepPlaces(partsOf(row), partsOf(old), onMoved);
  }
}

import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { type Row, toOptions } from '../builders/Row';
import type { SettingRows } from '../builders/SettingRows';
import type { EditableRecord } from '../data/fieldOf';
import type { RecordCalls } from '../data/PageRecord';
import { AddRemoveSortableOption, ShowHideSortableOption } from '../options/AddRemoveSortableOption';
import { DraggableGroupOption } from '../options/DraggableGroupOption';
import { TitleButtonOption } from '../options/TitleButtonOption';
import type { BaseSettingController } from '../page/BaseSettingController';

interface ArrangedItem {
  name: string;
  /** Tells the item apart. It may come as a number or as its text. */
  value: string | number;
  /** Stays among the shown or the hidden ones, and keeps its place. */
  locked?: boolean;
}

/** What the device shows, in its order, and what it doesn't. */
export interface Arrangement<Item extends ArrangedItem> {
  shown: Item[];
  hidden: Item[];
}

const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other);

const without = <Item extends ArrangedItem>(items: readonly Item[], { value }: Item): Item[] =>
  items.filter((item) => !isSame(item.value, value));

interface StoredArrangement<Item extends ArrangedItem> extends Arrangement<Item> {
  /** The values as the setting holds them. */
  stored: readonly unknown[];
}

/** All items, by the list of the values that are shown. */
function arrange<Item extends ArrangedItem>(items: readonly Item[], stored: readonly unknown[]) {
  const shown = stored.flatMap((value) => items.find((item) => isSame(item.value, value)) ?? []);
  return { stored, shown, hidden: items.filter((item) => !shown.includes(item)) };
}

/** What the device shows and the list of items doesn't know keeps its place. */
function valuesOf<Item extends ArrangedItem>({ stored, shown, hidden }: StoredArrangement<Item>): unknown[] {
  const values: unknown[] = shown.map(({ value }) => value);
  const items = [...shown, ...hidden];
  for (const [place, value] of stored.entries()) {
    if (!items.some((item) => isSame(item.value, value))) values.splice(place, 0, value);
  }
  return values;
}

/** For a `Draft` of the setting that holds the values of what the device shows. */
export const arrangedSetting = <Item extends ArrangedItem>(
  { netUtils }: BaseSettingController,
  id: SettingId,
  readItems: () => Promise<{ data?: readonly Item[] | null }>,
): RecordCalls<StoredArrangement<Item>> => ({
  async read() {
    const [{ data }, values] = await Promise.all([readItems(), netUtils.readSettings([id])]);
    return arrange(data ?? [], (SettingValueEntity.find(values, id)?.value as unknown[] | undefined) ?? []);
  },
  write: (_changes, arrangement) => netUtils.writeSettings([{ id, value: valuesOf(arrangement) }]),
});

interface ArrangementOptions {
  hiddenTitle?: string;
  /** Stands beside the title of what is shown. */
  hint?: string;
  /** The parent can drag what is shown into another order. */
  isSortable?: boolean;
  /** Eyes in place of plus and minus. */
  hasEyes?: boolean;
}

/** Two lists; a press moves an item to the end of the other one. */
export function shownAndHiddenRows<Item extends ArrangedItem>(
  rows: SettingRows,
  arrangement: EditableRecord<Arrangement<Item>>,
  { hiddenTitle = '隐藏', hint, isSortable = true, hasEyes = false }: ArrangementOptions = {},
): Row[] {
  const { shown, hidden } = arrangement.data;
  const hide = (item: Item) => ({ shown: without(shown, item), hidden: [...hidden, item] });
  const show = (item: Item) => ({ shown: [...shown, item], hidden: without(hidden, item) });

  const makeRow = (isShown: boolean) => (item: Item) => {
    const { name, value, locked = false } = item;
    const fields = { name, value, showLeft: !locked, showRight: isShown && isSortable, sortable: !locked };
    const move = () => void arrangement.write(isShown ? hide(item) : show(item));
    return hasEyes
      ? rows.button(ShowHideSortableOption, { ...fields, mutableType: isShown ? 'hide' : 'show' }, move)
      : rows.button(AddRemoveSortableOption, { ...fields, mutableType: isShown ? 'remove' : 'add' }, move);
  };
  const shownGroup = {
    title: '显示',
    titleButton: hint === undefined ? undefined : TitleButtonOption.create({ title: hint, clickable: false }),
    sortable: isSortable,
    children: toOptions(shown.map(makeRow(true))),
  };
  return [
    rows.button(DraggableGroupOption, shownGroup, ({ option: { children = [] } }) => {
      const sorted = children.flatMap(({ value }) => shown.find((item) => isSame(item.value, value)) ?? []);
      void arrangement.write({ shown: sorted, hidden });
    }),
    rows.group({ title: hiddenTitle }, ...hidden.map(makeRow(false))),
  ];
}

import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { arrangeEntries } from '@/framework/loading/entries';
import { rowsWith } from '@/framework/records/rowsWith';
import type { EditableRecord } from '../data/fieldOf';
import type { RecordCalls } from '../data/PageRecord';
import { AddRemoveSortableOption, ShowHideSortableOption } from '../options/AddRemoveSortableOption';
import { DraggableGroupOption } from '../options/DraggableGroupOption';
import { TitleButtonOption } from '../options/TitleButtonOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import { type Row, toOptions } from '../rows/Row';
import type { SettingRows } from '../rows/SettingRows';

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

const keyOf = ({ value }: { value: unknown }): string => String(value);

/** For a `Draft` of the setting that holds the values of what the device shows. */
export const arrangedSetting = <Item extends ArrangedItem>(
  { netUtils }: BaseSettingController,
  id: SettingId,
  readItems: () => Promise<{ data?: readonly Partial<Item>[] }>,
): RecordCalls<Arrangement<Item>> => ({
  async read() {
    const [{ data }, values] = await Promise.all([readItems(), netUtils.readSettings([id])]);
    const items = rowsWith(data, 'value').map((item) => ({ name: '', ...item }) as Item);
    const stored = (SettingValueEntity.find(values, id)?.value as unknown[] | undefined) ?? [];
    const shown = stored.flatMap((value) => items.find((item) => keyOf(item) === String(value)) ?? []);
    return { shown, hidden: items.filter((item) => !shown.includes(item)) };
  },
  write: (_changes, { shown }) => netUtils.writeSettings([{ id, value: shown.map(({ value }) => value) }]),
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
  const move = (item: Item, from: keyof Arrangement<Item>, to: keyof Arrangement<Item>) =>
    void arrangement.write((items) => {
      const moved = items[from].filter((other) => keyOf(other) === keyOf(item));
      const left = items[from].filter((other) => !moved.includes(other));
      return { [from]: left, [to]: [...items[to], ...moved] };
    });

  const makeRow = (isShown: boolean) => (item: Item) => {
    const { name, value, locked = false } = item;
    const fields = { name, value, showLeft: !locked, showRight: isShown && isSortable, sortable: !locked };
    const press = () => (isShown ? move(item, 'shown', 'hidden') : move(item, 'hidden', 'shown'));
    return hasEyes
      ? rows.button(ShowHideSortableOption, { ...fields, mutableType: isShown ? 'hide' : 'show' }, press)
      : rows.button(AddRemoveSortableOption, { ...fields, mutableType: isShown ? 'remove' : 'add' }, press);
  };
  const shownGroup = {
    title: '显示',
    titleButton: hint === undefined ? undefined : TitleButtonOption.create({ title: hint, clickable: false }),
    sortable: isSortable,
    children: toOptions(shown.map(makeRow(true))),
  };
  return [
    rows.button(DraggableGroupOption, shownGroup, ({ option: { children = [] } }) => {
      const order = children.map(keyOf);
      void arrangement.write((items) => ({ shown: arrangeEntries(items.shown, order, keyOf) }));
    }),
    rows.group({ title: hiddenTitle }, ...hidden.map(makeRow(false))),
  ];
}

import type { BaseOption, OptionFields } from '../options/BaseOption';
import { GroupOption } from '../options/GroupOption';
import type { BuilderTask } from '../tasks/BuilderTask';
import { type Child, ChildrenBuilderTask } from '../tasks/ChildrenBuilderTask';
import { ObserveDataBuilderTask } from '../tasks/ObserveDataBuilderTask';

/** What `SettingRows` makes, or nothing for a row that this device doesn't have. */
export type Row = Child;

/** Where a row's new value goes: to the setting that its `id` names, unless it says something else. */
export interface Target<Value> {
  /** Takes the new value. Answers whether it holds; otherwise the row shows the old one again. */
  write?: (value: Value) => boolean | Promise<boolean>;
  /** The change needs a lock password on the device, which the page asks for when there is none. */
  needsLock?: boolean;
}

export type RowFields<Option extends BaseOption, Value> = OptionFields<Option> & Target<Value>;

export const needsChoices = (task: BuilderTask): boolean =>
  task instanceof ObserveDataBuilderTask || task.subTasks.some(needsChoices);

/** The options of rows that the page makes anew again and again. */
export function toOptions(rows: readonly Row[]): BaseOption[] {
  const task = new ChildrenBuilderTask(...rows);
  if (needsChoices(task)) throw new Error('Choices of the server stand beside `rows.from`, or are read with it.');
  const group = GroupOption.create();
  task.prepare(group);
  return group.children ?? [];
}

import { BaseOption, type OptionFields } from '../options/BaseOption';
import type { BuilderTask } from '../tasks/BuilderTask';
import type { MaybePair } from '../tasks/ChildrenBuilderTask';
import { ObserveDataBuilderTask } from '../tasks/ObserveDataBuilderTask';
import { StaticBuilderTask } from '../tasks/StaticBuilderTask';

/** A row, or an option without tasks, or nothing for a row that this device doesn't have. */
export type Row = MaybePair | BaseOption;

/** Where a row's new value goes: to the setting that its `id` names, unless it says something else. */
export interface Target<Value> {
  /** Takes the new value. Answers whether it holds; otherwise the row shows the old one again. */
  write?: (value: Value) => boolean | Promise<boolean>;
  /** The change needs a lock password on the device, which the page asks for when there is none. */
  needsLock?: boolean;
}

export type RowFields<Option extends BaseOption, Value> = OptionFields<Option> & Target<Value>;

export const toPair = (row: Row): MaybePair =>
  row instanceof BaseOption ? { option: row, task: new StaticBuilderTask() } : row;

export const needsChoices = (task: BuilderTask): boolean =>
  task instanceof ObserveDataBuilderTask || task.subTasks.some(needsChoices);

/** The options of rows that the page makes anew again and again. */
export const toOptions = (rows: readonly Row[]): BaseOption[] =>
  rows.flatMap((row) => {
    const pair = toPair(row);
    if (!pair) return [];
    if (needsChoices(pair.task))
      throw new Error('Choices of the server stand beside `rows.from`, or are read with it.');
    pair.task.prepare(pair.option);
    return [pair.option];
  });

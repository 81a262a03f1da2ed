/*
 * Lets a parent edit one setting of an album's learning plan and hands back just the changed
 * field, or undefined. Weekdays go through a week sheet, the other keys through a number picker
 * bounded by NUMBERS or by the caller's limits. Nothing is saved here; withNewestDays can then fit
 * chosen days to a newer state of the album.
 */
import type { BaseController } from '@/framework';
import { mergeEntries } from '@/framework/loading/entries';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { UIKit } from '@/widgets/UIKit';
import type { AlgorithmKey, AlgorithmModel } from '../records/AlgorithmModel';
import { EXPLANATIONS, explain } from './explain';

const NUMBERS: Record<Exclude<AlgorithmKey, 'learnNewDays'>, [title: string, from: number, to: number]> = {
  learnNewCnt: ['每次最多新学音频数', 1, 5],
  repeat: ['设置专辑音频重复次数', 1, 10],
  cycle: ['设置专辑循环遍数', 1, 20],
  progress: ['每日进度调整', 1, 1],
};

/** Lets the parent choose anew. Answers nothing when it stays as it was. */
export async function changeAlgorithm(
  page: BaseController,
  model: AlgorithmModel,
  key: AlgorithmKey,
  limits?: [from: number, to: number],
): Promise<Partial<AlgorithmModel> | undefined> {
  if (key === 'learnNewDays') {
    const { learnNewDays: selectIds } = model;
    // Order doesn't matter: [3, 1] equals [1, 3]. This relies on neither list repeating a day.
    const isUnchanged = (days: number[]): boolean =>
      days.length === selectIds.length && days.every((day) => selectIds.includes(day));
    return new Promise((resolve) =>
      UIKit.showWeekSheet(page, { selectIds }, (learnNewDays) =>
        resolve(learnNewDays.length === 0 || isUnchanged(learnNewDays) ? undefined : { learnNewDays }),
      ),
    );
  }
  // A progress of 0 or none falls back to edifyProgress.
  const known = key === 'progress' ? model.progress || model.edifyProgress : Number(model[key]);
  const [title, ...usual] = NUMBERS[key];
  const [from, most] = limits ?? usual;
  // The range stretches to the present value: a repeat of 12 makes 1 to 10 into 1 to 12, so it can
  // still be picked.
  const value = await pickNumber(page, { title, from, to: Math.max(most, known), value: known });
  return value === undefined || value === known ? undefined : { [key]: value };
}

/** For an album that another parent may have changed since it was shown: days that were ticked there stay, too. */
export function withNewestDays(
  changes: Partial<AlgorithmModel>,
  { learnNewDays: shown }: AlgorithmModel,
  { learnNewDays: newest }: AlgorithmModel,
): Partial<AlgorithmModel> {
  const { learnNewDays: chosen } = changes;
  const merged = chosen ? mergeEntries(newest, shown, chosen, String) : [];
  // Without chosen days, or with an empty merge, the changes pass through untouched.
  return merged.length > 0 ? { ...changes, learnNewDays: merged } : changes;
}

export function explainAlgorithm(page: BaseController, model: AlgorithmModel, key: AlgorithmKey | 'algorithm'): void {
  if (key === 'algorithm') explain(page, model.getTipsWithAlgorithm());
  else if (key === 'learnNewDays') explain(page, EXPLANATIONS.newDays);
  else explain(page, '按照学习进度或者吸收能力，安排每次新学的量，这个是上限值，如果当天复习排满会自动减少新学量。');
}

import { type Id, isSameId } from '@/framework/records/Id';
import type { CourseTag } from '../records/CourseTag';

/** What is chosen in one row of tags, and in the rows that come with that tag. */
export interface TagChoice {
  tag?: CourseTag;
  subs: (CourseTag | undefined)[];
}

type TagRow = readonly CourseTag[];

const firstTag = (row: TagRow, preset: readonly Id[]): CourseTag | undefined =>
  row.find(({ uid }) => preset.some((id) => isSameId(id, uid))) ?? row.find(({ uploaded }) => uploaded);

/** The rows of another tag begin with their own first choices. */
export const chooseTag = (tag: CourseTag | undefined, preset: readonly Id[] = []): TagChoice => ({
  tag,
  subs: tag?.subTags.map((row) => firstTag(row, preset)) ?? [],
});

export const firstChoices = (rows: readonly TagRow[], preset: readonly Id[] = []): TagChoice[] =>
  rows.map((row) => chooseTag(firstTag(row, preset), preset));

/** Row by row, each tag before those of its own rows. */
export const chosenIds = (choices: readonly TagChoice[]): Id[] =>
  choices.flatMap(({ tag, subs }) => [tag, ...subs]).flatMap((tag) => tag?.uid ?? []);

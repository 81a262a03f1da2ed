/*
 * Lets courses be filtered by tags. The parent holds the choices, and a press hands it a new array
 * instead of changing the old one. Tags that aren't `uploaded` are drawn weaker and ignore
 * presses.
 */
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { chooseTag, type TagChoice } from '../flows/tagChoices';
import type { CourseTag } from '../records/CourseTag';

interface TagRowsProps {
  rows: readonly CourseTag[][];
  /**
   * Matched to `rows` by index. A row that is pressed needs its entry here, as `with` throws a
   * RangeError outside the array.
   */
  choices: readonly TagChoice[];
  onChoose: (choices: TagChoice[]) => void;
}

interface TagRowProps {
  row: readonly CourseTag[];
  chosen?: CourseTag;
  onChoose: (tag: CourseTag) => void;
}

const TagRow = ({ row, chosen, onChoose }: TagRowProps) => (
  <ChoiceRow
    choices={row}
    selected={row.findIndex(({ uid }) => uid === chosen?.uid)}
    nameStyle={({ uploaded }) => !uploaded && styles.empty}
    onChoose={(tag) => {
      if (tag.uploaded) onChoose(tag);
    }}
  />
);

/** Conditions for courses, one of each row; under a chosen tag stand the rows that come with it. */
export function TagRows({ rows, choices, onChoose }: TagRowsProps) {
  return rows.map((row, index) => {
    const { tag, subs = [] } = choices[index] ?? {};
    // A tag from the main row replaces the whole entry, sub-choices included; one from a sub row
    // keeps the main tag and swaps a single place of `subs`.
    const choose = (choice: TagChoice) => onChoose(choices.with(index, choice));
    return [
      <TagRow key={index} row={row} chosen={tag} onChoose={(chosen) => choose(chooseTag(chosen))} />,
      ...(tag?.subTags ?? []).map((subRow, place) => (
        <TagRow
          key={[index, tag?.uid, place].join(' ')}
          row={subRow}
          chosen={subs[place]}
          onChoose={(chosen) => choose({ tag, subs: subs.with(place, chosen) })}
        />
      )),
    ];
  });
}

const styles = StyleSheet.create({ empty: { color: ViewProps.COLOR_WEAK_TEXT } });

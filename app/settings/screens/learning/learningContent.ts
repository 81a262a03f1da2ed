/*
 * Makes the content part of a learning app's page: a titled group with the book, or a single
 * button when there is none.
 */
import type { OptionFields } from '../../options/BaseOption';
import { EmptyOption } from '../../options/EmptyOption';
import { LearningTextBookOption } from '../../options/LearningTextBookOption';
import type { Row } from '../../rows/Row';
import type { SettingRows } from '../../rows/SettingRows';

/** The book that the child learns with, or an invitation to choose one. */
export function learningContent(
  rows: SettingRows,
  book: OptionFields<LearningTextBookOption> | false,
  choose: () => void,
): Row {
  if (!book) return rows.button(EmptyOption, {}, choose);
  // The edit button in the title and the book itself both lead to the same choosing.
  const titleButton = rows.titleButton({ title: '修改', icon: 'cm_edit_icon.png' }, choose);
  return rows.group({ title: '学习内容', titleButton }, rows.button(LearningTextBookOption, book, choose));
}

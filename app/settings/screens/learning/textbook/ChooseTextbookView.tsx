/*
 * Adds a row of publishers above the books of a grade to what BookTabsView draws. A choice isn't
 * applied here: it goes out as onChangeChildTab with the grade and the index, and the controller
 * changes the grade and reloads its tab.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import type { Textbook, TextbookGrade } from '../../../records/TextbookRecords';
import { BookTabsView } from '../books/BookTabsView';

export class ChooseTextbookView extends BookTabsView<TextbookGrade, Textbook> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('教材', null, null, { style: { borderBottomWidth: 0 } });

  protected override readonly tellsEnd = true;

  protected override renderAbove(grade: TextbookGrade): ReactNode {
    // A grade has no publishers until loadBooks has read them for the first time.
    if (grade.publishers.length === 0) return null;
    return (
      <ChoiceRow
        choices={grade.publishers}
        selected={grade.publisherIndex}
        nameStyle={({ disable }) => [styles.publisher, disable && styles.disabled]}
        onChoose={(_publisher, index) => this.emit('onChangeChildTab', grade, index)}
      />
    );
  }
}

const styles = StyleSheet.create({
  publisher: { fontSize: 15 },
  disabled: { color: '#DAE0E5' },
});

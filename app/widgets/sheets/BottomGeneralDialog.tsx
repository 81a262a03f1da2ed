/*
 * Shows a sheet with a header, a list of rows and a confirm button, and keeps the marks of the
 * rows in its own state. A press on a row comes back from the list and replaces the marks;
 * confirming reads them and hands the result to the caller. Closing the sheet is left to the
 * callbacks.
 */
import { Component, type ReactNode } from 'react';
import { HWContext } from '@/framework';
import { type Choice, selectChoices, selectedChoices, weekdayChoices } from './Choice';
import { ChoiceList } from './ChoiceList';
import { SheetButton } from './SheetButton';
import { SheetHeader } from './SheetHeader';
import { SheetPanel } from './SheetPanel';

/** The selected row, or the ids of the selected rows when there may be several. */
export type GeneralSelection = Choice | Choice['id'][];

export interface BottomGeneralDialogProps {
  /** The weekdays when there are none. */
  datas?: readonly Choice[];
  defaultSelect?: readonly Choice['id'][];
  isMultipleSelect?: boolean;
  title?: string;
  buttonText?: string;
  onEnterPress?: (selection: GeneralSelection) => void;
  onPressDismiss?: () => void;
}

/**
 * Paired by position with the titles from Monday on: 1 is 周一, and the 0 at the end is 周日.
 */
const SUNDAY_LAST = [1, 2, 3, 4, 5, 6, 0];

/** Asks for one of several choices, or for some of them. */
export class BottomGeneralDialog extends Component<BottomGeneralDialogProps, { items: Choice[] }> {
  static override contextType = HWContext;

  /**
   * Set once per instance: later changes of `datas` or `defaultSelect` do not reach the rows.
   */
  override state = {
    items: selectChoices(this.props.datas ?? weekdayChoices(SUNDAY_LAST), this.props.defaultSelect ?? []),
  };

  private readonly onWeekItemPress = (pressed: Choice): void => {
    const { isMultipleSelect = false } = this.props;
    this.setState(({ items }) => ({
      items: items.map((item) => {
        // A second press takes the mark back, even in single choice, so it can happen that no row
        // is marked.
        if (item.id === pressed.id) return { ...item, isSelected: !item.isSelected };
        return isMultipleSelect ? item : { ...item, isSelected: false };
      }),
    }));
  };

  private readonly onEnterPress = (): void => {
    const { isMultipleSelect = false, onEnterPress } = this.props;
    const selected = selectedChoices(this.state.items);
    // The `!` relies on the button being disabled while nothing is marked. If `defaultSelect`
    // marked several rows of a single choice, the first in row order is the answer.
    onEnterPress?.(isMultipleSelect ? selected.map(({ id }) => id) : selected[0]!);
  };

  renderContent(): ReactNode {
    return (
      <ChoiceList
        items={this.state.items}
        isMultiple={this.props.isMultipleSelect ?? false}
        onItemPress={this.onWeekItemPress}
      />
    );
  }

  override render(): ReactNode {
    const { title = '提醒功能', buttonText = '确定', onPressDismiss } = this.props;
    return (
      <SheetPanel>
        <SheetHeader title={title} onCancelPress={onPressDismiss} />
        {this.renderContent()}
        <SheetButton
          text={buttonText}
          disabled={selectedChoices(this.state.items).length === 0}
          onPress={this.onEnterPress}
        />
      </SheetPanel>
    );
  }
}

/*
 * Wraps each choosable child in a button and turns a press into an edit of the group. The child is
 * drawn by the parent class, and the new state goes out through the page's events.
 */
import type { ReactNode } from 'react';
import { Button } from '@/widgets/basic/Button';
import type { CheckableGroupOption } from '../options/CheckableGroupOption';
import { CheckableOption } from '../options/CheckableOption';
import { GroupOptionItem, type OptionPlace } from './GroupOptionItem';
import type { PlacedOption } from './OptionSlot';

/** A group whose options are chosen, one or several. */
export class CheckableGroupItem extends GroupOptionItem<CheckableGroupOption> {
  protected override renderChild(placed: PlacedOption, place: OptionPlace): ReactNode {
    const { checkable, isMultiMode, repeatCheckWhenSingleMode } = this.props.option;
    const { option } = placed;
    const item = super.renderChild(placed, place);
    // Other kinds of option may stand in the group too; they are drawn without the choosing
    // button.
    if (!(option instanceof CheckableOption)) return item;
    // In single mode the chosen option can't be pressed again, unless repeats are wanted. In multi
    // mode it stays pressable, since a second press goes to `toggle` as well.
    const isDone = option.isChecked && !isMultiMode && !repeatCheckWhenSingleMode;
    return (
      <Button
        accessibilityRole={isMultiMode ? 'checkbox' : 'radio'}
        accessibilityLabel={option.name}
        aria-checked={option.isChecked}
        disabled={!checkable || isDone}
        disabledOpacity={1}
        onPress={() => this.onItemPress(option)}
      >
        {item}
      </Button>
    );
  }

  private onItemPress({ id }: CheckableOption): void {
    const { events, option } = this.props;
    // An option that asks first is not shown as changed at once.
    void events.change(option, (group) => group.toggle(id), { isShownAtOnce: !option.asksFirst });
  }
}

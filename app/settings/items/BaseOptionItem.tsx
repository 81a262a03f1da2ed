import { Component, type ReactNode } from 'react';
import type { BaseOption, BorderRadii } from '../options/BaseOption';
import type { OptionEvents } from './OptionEvents';

export interface OptionItemProps<Option extends BaseOption = BaseOption> {
  option: Option;
  /** The place among the visible options of its group; -1 for the page's root. */
  index: number;
  listWidth: number;
  /** The corners that the item's place in its group gives it. */
  borderRadii?: BorderRadii;
  events: OptionEvents;
}

/** Draws one option and reports what the user does with it. */
export abstract class BaseOptionItem<
  Option extends BaseOption = BaseOption,
  State = object,
  Props extends OptionItemProps<Option> = OptionItemProps<Option>,
> extends Component<Props, State> {
  abstract renderOption(option: Option): ReactNode;

  /** Reports a press: the option's own event, unless another one is named. */
  protected notifyMutualProduced(mutualEvent?: string): void {
    const { events, option } = this.props;
    void events.press(events.getNewest(option), mutualEvent);
  }

  override render(): ReactNode {
    return this.renderOption(this.props.option);
  }
}

/*
 * Draws a row whose value is a switch, and decides who takes the press. Either the whole row is
 * one button and the switch just a picture in it, or the row keeps its own press and the switch is
 * turned directly. Both ways end in turn.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { Button } from '@/widgets/basic/Button';
import { Switch } from '@/widgets/basic/Switch';
import type { SwitchOption } from '../options/SwitchOption';
import { ClickableOptionItem } from './ClickableOptionItem';

/** A row with a switch. All of the row turns it, unless a press on the row does something else. */
export class SwitchOptionItem extends ClickableOptionItem<SwitchOption> {
  protected override readonly hasControl = true;

  private readonly turn = (isOn: boolean): void => {
    const { events, option } = this.props;
    // The switch moves at once and moves back when the consumer refuses, since change shows the
    // edited copy before it asks.
    void events.change(
      option,
      (copy) => {
        copy.value = isOn;
      },
      { mutualEvent: SettingEnums.OptionMutual.SwitchChanged },
    );
  };

  override renderOption(option: SwitchOption): ReactNode {
    const { clickable, isValueUnknown, name, value } = option;
    // A clickable row already has a press of its own. While the value is unknown there is nothing
    // to turn over, so no button is put round the row.
    if (clickable || isValueUnknown) return super.renderOption(option);
    return (
      <Button
        role="switch"
        aria-checked={value === true}
        accessibilityLabel={name}
        preventDoubleClick={false}
        pressInOpacity={0.8}
        onPress={() => this.turn(value !== true)}
      >
        {super.renderOption(option)}
      </Button>
    );
  }

  protected override renderValue({ clickable, name, value }: SwitchOption): ReactNode {
    // Anything but true counts as off, here and in the row's button.
    const picture = <Switch accessibilityLabel={name} value={value === true} onValueChange={this.turn} />;
    if (clickable) return picture;
    // The button around the row does the work, so the inner switch lets touches through and is
    // hidden from screen readers, which would otherwise meet two switches.
    return (
      <View aria-hidden pointerEvents="none">
        {picture}
      </View>
    );
  }

  protected override renderIconRight(): ReactNode {
    return null;
  }
}

import type { ReactNode } from 'react';
import { Switch } from '@/widgets/basic/Switch';
import { SettingEnums } from '../options/SettingEnums';
import type { SwitchOption } from '../options/SwitchOption';
import { ClickableOptionItem } from './ClickableOptionItem';

/** A row with a switch. */
export class SwitchOptionItem extends ClickableOptionItem<SwitchOption> {
  private readonly turn = (isOn: boolean): void => {
    const { events, option } = this.props;
    void events.change(
      option,
      (copy) => {
        copy.value = isOn;
      },
      SettingEnums.OptionMutual.SwitchChanged,
    );
  };

  protected override renderValue({ name, value }: SwitchOption): ReactNode {
    return <Switch accessibilityLabel={name} value={value === true} onValueChange={this.turn} />;
  }

  protected override renderIconRight(): ReactNode {
    return null;
  }
}

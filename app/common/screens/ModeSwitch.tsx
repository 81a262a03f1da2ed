import { Switch, type SwitchProps } from 'react-native';
import { ViewProps } from '@/framework';

/** Browsers have a colour of their own for the knob of a switch that is on. */
const BROWSER_COLORS = { activeThumbColor: '#FFF' };

/** The switch of one of the device's modes. */
export const ModeSwitch = (props: Pick<SwitchProps, 'accessibilityLabel' | 'value' | 'disabled' | 'onValueChange'>) => (
  <Switch
    thumbColor="#FFF"
    trackColor={{ true: ViewProps.COLOR_MAIN, false: ViewProps.COLOR_RECHARGE_BORDER }}
    {...BROWSER_COLORS}
    {...props}
  />
);

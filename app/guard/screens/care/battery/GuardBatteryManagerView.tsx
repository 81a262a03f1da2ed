/*
 * Draws the power modes as cards, or a notice when the device is offline or the reading failed.
 * The state comes from the controller; a press only emits the item, and the mark moves when the
 * controller reports the new mode.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DeviceOffline } from '../../../widgets/DeviceOffline';
import { POWER_MODES, PowerMode, type PowerModeItem } from './powerModes';

/**
 * The mode has a meaning only with the status 'ready'.
 */
interface BatteryState {
  status: 'loading' | 'offline' | 'failed' | 'ready';
  mode: number;
}

const CHOSEN = <ImageView source={G_IMAGE('icon_group_selected.png')} style={{ width: 20, height: 20 }} />;

export class GuardBatteryManagerView extends StatePageView<
  object,
  { onItemPress: [item: PowerModeItem]; onReloadPress: [] },
  BatteryState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('电池管理');
  override hasIPhoneXBottom = true;
  /**
   * NONE matches no item, so nothing is marked before the first answer.
   */
  override state: BatteryState = { status: 'loading', mode: PowerMode.NONE };

  /**
   * An arrow function in a field, because it is handed to map without its object.
   */
  private readonly renderMode = (item: PowerModeItem): ReactNode => {
    const isChosen = item.mode === this.state.mode;
    // Compared with undefined, since false is a real value that the normal mode sends. An item
    // without a value gets a plain mark and no press handler, so it can be seen but not chosen.
    const choice =
      item.checkValue === undefined
        ? { right: isChosen && CHOSEN }
        : { isChecked: isChosen, onPress: () => this.emit('onItemPress', item) };
    return (
      <Card key={item.mode}>
        <Row title={item.title} lines={item.remake} {...choice} />
      </Card>
    );
  };

  override renderChildren(): ReactNode {
    const { status } = this.state;
    return (
      <Page isFailed={status === 'failed'} onReloadPress={() => this.emit('onReloadPress')}>
        {status === 'offline' && <DeviceOffline />}
        {status === 'ready' && POWER_MODES.map(this.renderMode)}
      </Page>
    );
  }
}

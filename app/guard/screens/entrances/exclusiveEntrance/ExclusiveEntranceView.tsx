/*
 * Shows the entrances as cards with one row each, or a text when there are none. Presses go to the
 * controller as events, and the state comes back from it through reloadData.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { Entrance } from './Entrance';

interface EntranceEvents {
  onPressExclusiveList: [entrance: Entrance];
  onReloadPress: [];
}

interface EntranceState {
  /**
   * Missing until a load has brought something. It is then drawn like an empty list, so only
   * status tells 'not read yet' from 'none'.
   */
  dataList?: Entrance[];
  status: LoadedStatus;
}

export class ExclusiveEntranceView extends StatePageView<object, EntranceEvents, EntranceState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('专属入口');
  override hasIPhoneXBottom = true;
  override state: EntranceState = { status: 'loading' };

  override renderChildren(): ReactNode {
    // The index can serve as key because the rows hold no state here and the list is replaced as a
    // whole.
    const { dataList = [], status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {dataList.length === 0 && <Empty text="当前设备没有专属入口" />}
        {dataList.map((entrance, index) => (
          <Card key={index}>
            <Row
              title={entrance.name}
              lines={entrance.info || undefined}
              onPress={() => this.emit('onPressExclusiveList', entrance)}
            />
          </Card>
        ))}
      </Page>
    );
  }
}

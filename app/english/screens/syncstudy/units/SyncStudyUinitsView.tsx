/*
 * Shows titled rows, be they units or lessons, and passes each press on as an event. It doesn't
 * know which level it is on: the controller sets rows and status together and decides where a
 * pressed row leads.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { SyncTextBookEntity } from '../../../records/SyncTextBookEntity';

interface SyncStudyUinitsState {
  rows: SyncTextBookEntity[];
  status: Loaded<unknown>['status'];
}

export class SyncStudyUinitsView extends StatePageView<
  { title: string },
  { onReloadPress: []; onPressItem: [row: SyncTextBookEntity] },
  SyncStudyUinitsState
> {
  /**
   * Class fields are set after the base constructor has run, so the props can be read here; the
   * title is taken once, when the view is made.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state: SyncStudyUinitsState = { rows: [], status: 'loading' };

  override renderChildren(): ReactNode {
    const { rows, status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PListView<SyncTextBookEntity>
          data={rows}
          style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
          renderItem={({ item }) => <Row title={item.title} onPress={() => this.emit('onPressItem', item)} />}
        />
      </Page>
    );
  }
}

/*
 * Draws the rows to choose from, with a delete button fixed at the bottom. Both the rows and the
 * selection live in the state and are replaced from outside through reloadData, while presses are
 * only emitted. The right bar button follows the selection.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { ChoosablePoints, wholeChoiceTitle } from '../../widgets/ChoosablePoints';

interface HearReadManageEvents {
  onReloadPress: [];
  onLoadMore: [];
  onPressItem: [record: KnowledgePointEntity];
  onPressOk: [];
}

/**
 * The two fields arrive separately, so an update may carry either one alone.
 */
interface HearReadManageState {
  paged: PagedRows<KnowledgePointEntity>;
  selected: RowSelection<Id>;
}

export class KnowledgeHearReadManageView extends StatePageView<object, HearReadManageEvents, HearReadManageState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('管理', '全选', '取消', {
    leftTextStyle: { fontSize: 14, color: ViewProps.COLOR_BODY },
    style: { borderBottomWidth: 0 },
  });
  /**
   * The state starts with nothing loaded and nothing chosen, so the first render needs no checks.
   */
  override state: HearReadManageState = { paged: NOTHING_LOADED, selected: new RowSelection<Id>() };

  /**
   * The bar title is set only when a new selection comes. An update with just paged, as after
   * loading more rows, leaves it as it is.
   */
  override reloadData(fields: Partial<HearReadManageState>): void {
    super.reloadData(fields);
    if (fields.selected) this.setNavBarRight(wholeChoiceTitle(fields.selected));
  }

  override renderChildren(): ReactNode {
    const { paged, selected } = this.state;
    return (
      <Page
        isFixed
        bottom={
          <BottomBar>
            <NButton text="确定删除" onPress={() => this.emit('onPressOk')} />
          </BottomBar>
        }
      >
        <ChoosablePoints
          paged={paged}
          selected={selected}
          onPressItem={(record) => this.emit('onPressItem', record)}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}

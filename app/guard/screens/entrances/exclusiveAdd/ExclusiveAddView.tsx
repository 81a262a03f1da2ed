/*
 * Shows the albums of each source with ticks, and a button that hands the chosen ids to the
 * controller. Two sets of ids decide how a row looks: held comes from the controller, selected
 * grows and shrinks with presses. The selection belongs to the page and not to a tab, so albums
 * from several tabs are added together.
 */
import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { CheckableAlbumItem } from '../CheckableAlbumItem';
import { entranceStatistics } from '../entranceStatistics';
import type { AlbumSource } from './ExclusiveAddController';

interface AddEvents {
  onExclusiveAdd: [uids: string[]];
}

interface AddState extends TabsState<AlbumSource, Album> {
  /** The entrance has these already. Here albums are only added: they stay ticked. */
  held: readonly string[];
  /**
   * Holds ids as text. A press stores what toggle returns, and the tabs get it as extraData so
   * that rows whose album hasn't changed show the new tick.
   */
  selected: RowSelection<string>;
}

export class ExclusiveAddView extends TabsPageView<object, AddEvents, AddState> {
  /**
   * The second text is the bar's right button, with which the controller opens the search.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('添加', '搜索');
  override state: AddState = { shown: NO_TABS, held: [], selected: new RowSelection<string>() };

  reloadSelectData(held: string[]): void {
    this.setState({ held });
  }

  override renderChildren(): ReactNode {
    // With '4103' held and '4104' selected both rows are ticked, but 4103 can't be pressed and
    // only 4104 is sent.
    const { held, selected } = this.state;
    return (
      <Page
        isFixed
        bottom={
          <BottomBar>
            <NButton text="添加" onPress={() => this.emit('onExclusiveAdd', selected.ids)} />
          </BottomBar>
        }
      >
        <PagedTabView
          averageTab
          {...this.tabs}
          extraData={selected}
          renderPage={({ list }) => (
            <PListView
              {...list}
              renderEmptyView={() => <Empty text="这里还没有专辑" />}
              renderItem={({ item }) => (
                <CheckableAlbumItem
                  album={item}
                  describe={entranceStatistics}
                  isSelect={selected.has(String(item.uid)) || held.includes(String(item.uid))}
                  isFixed={held.includes(String(item.uid))}
                  onPress={({ uid }) => this.setState({ selected: selected.toggle(String(uid)) })}
                />
              )}
            />
          )}
        />
      </Page>
    );
  }
}

import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { PListView } from '@/widgets/lists/PListView';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { CheckableAlbumItem } from '../CheckableAlbumItem';
import { entranceStatistics } from '../entranceStatistics';
import type { AlbumSource } from './ExclusiveAddController';

interface AddEvents {
  onChangeTab: [from: number, to: number];
  onLoadMore: [source: string];
  onReloadPress: [source: string];
  onExclusiveAdd: [uids: string[]];
}

interface AddState {
  shown: ShownTabs<AlbumSource, Album>;
  /** The entrance has these already. Here albums are only added: they stay ticked. */
  held: readonly string[];
  selected: RowSelection<string>;
}

export class ExclusiveAddView extends BasePageView<object, AddEvents, AddState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('添加', '搜索');
  override hasIPhoneXBottom = true;
  override state: AddState = { shown: NO_TABS, held: [], selected: new RowSelection<string>() };

  reloadData({ shown }: Pick<AddState, 'shown'>): void {
    this.setState({ shown });
  }

  reloadSelectData(held: string[]): void {
    this.setState({ held });
  }

  override renderChildren(): ReactNode {
    const { shown, held, selected } = this.state;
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
          shown={shown}
          extraData={selected}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(source) => this.emit('onLoadMore', source)}
          onPressReload={(source) => this.emit('onReloadPress', source)}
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

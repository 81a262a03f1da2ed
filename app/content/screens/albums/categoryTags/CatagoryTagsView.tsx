/*
 * Draws the first categories as tabs and, inside the chosen one, up to two rows of choices above
 * its albums. It keeps no choice itself: presses go out as events, and the controller answers with
 * new tabs, choice or paged through reloadData. The categories and the albums load separately, so
 * a failure of the albums leaves the tabs and rows usable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { type Loaded, ViewProps } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { TabView } from '@/widgets/tabs/TabView';
import type { CategoryLabel, FirstCategory, SecondCategory } from '../../../records/CategoryTag';
import type { CategoryChoice } from './CatagoryTagsController';

interface CategoryEvents {
  onChangeTab: [index: number];
  onChangeTwoChildTab: [second: SecondCategory];
  onChangeThreeChildTab: [label: CategoryLabel];
  onLoadMore: [];
  onPressItem: [album: Album];
  /**
   * Asks for the categories again, while onReloadAlbums repeats only the album list.
   */
  onReloadPress: [];
  onReloadAlbums: [];
}

interface CategoryState {
  tabs: Loaded<FirstCategory[]>;
  choice: CategoryChoice;
  paged: PagedRows<Album>;
}

/**
 * Compares ids, not objects, so the mark survives when the categories are loaded anew. With ids 5,
 * 7 and 9, a chosen 7 gives 1; an id that isn't among them gives -1.
 */
const placeOf = (chosen: CategoryLabel | undefined, among: CategoryLabel[]): number =>
  among.findIndex(({ uid }) => isSameId(uid, chosen?.uid));

export class CatagoryTagsView extends StatePageView<
  { title: string; initialPage: number },
  CategoryEvents,
  CategoryState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  /**
   * Each part needs a start value, since drawing reads all three before the controller has sent
   * anything.
   */
  override state: CategoryState = { tabs: { status: 'loading' }, choice: {}, paged: NOTHING_LOADED };

  /**
   * There is one choice and one album list for all tabs, so only the tab of the chosen category
   * may show them. Otherwise a neighbour would show albums that aren't its own during a swipe.
   */
  private renderTab(first: FirstCategory): ReactNode {
    const { choice, paged } = this.state;
    // The page beside the one shown is drawn, too; it has nothing of its own yet.
    if (first.uid !== choice.first?.uid) return <View style={styles.page} />;
    // The labels hang on the chosen second category, so the lower row changes with the upper one
    // and goes away when there are none.
    const labels = choice.second?.labels ?? [];
    return (
      <View style={styles.page}>
        {first.childTags.length > 0 && (
          <ChoiceRow
            choices={first.childTags}
            selected={placeOf(choice.second, first.childTags)}
            onChoose={(second) => this.emit('onChangeTwoChildTab', second)}
          />
        )}
        {labels.length > 0 && (
          <ChoiceRow
            choices={labels}
            selected={placeOf(choice.label, labels)}
            onChoose={(label) => this.emit('onChangeThreeChildTab', label)}
          />
        )}
        <PListView
          paged={paged}
          hideBottomView
          renderItem={({ item }: { item: Album }) => (
            <AlbumItem album={item} showBottom={false} hasArrow onPress={(album) => this.emit('onPressItem', album)} />
          )}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadAlbums')}
        />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    // An empty list of tabs covers both no value yet and no categories; the status given to Page
    // tells the two apart.
    const { value: tabs = [], status } = this.state.tabs;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {tabs.length === 0 ? (
          <Empty />
        ) : (
          <TabView
            tabs={tabs}
            initialPage={this.props.args.initialPage}
            tabNameConvert={({ name }) => name}
            onChangeTab={(_from, to) => this.emit('onChangeTab', to)}
            renderScene={({ item }) => this.renderTab(item)}
          />
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
});

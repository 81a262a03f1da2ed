/*
 * Shows the radio categories as tabs under a bar of its own, or a loading, error or empty picture
 * when there is nothing to show. Its state is set from outside through two methods, one for the
 * categories with the place to open and one for the playing track. What happens inside a category
 * page is passed up as events, with the category's uid added where the controller needs it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import type { RadioEntity } from '@/domain/albums/RadioEntity';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import { type FullTabBarRecord, TabView } from '@/widgets/tabs/TabView';
import type { RadioCategory, RadioPlace } from '../../../records/RadioCategory';
import { type GetTracksData, RadioCategoryPage } from './RadioCategoryPage';
import { BAR_HEIGHT } from './radioPlaces';

interface RadioCategoriesEvents {
  onBackPress: [];
  onReloadPress: [];
  onPressPushToDevice: [tracks: Album[]];
  onPressPlayTracks: [tracks: Album[]];
  onPressTrack: [tracks: Album[], index: number];
  onPressBindNfc: [radio: RadioEntity];
  onChangeTab: [categoryId: number];
  onCarouselChange: [categoryId: number, radioId: number];
}

/**
 * The inherited place says which category to open and which radio to begin with there. It is not
 * updated as the parent swipes.
 */
interface RadioCategoriesState extends RadioPlace {
  categories: RadioCategory[];
  status: Loaded<unknown>['status'];
  playingTrackId?: Id;
}

/**
 * Used both for the box in the bar and as the widest the tabs may grow, so they cannot push
 * against the back button.
 */
const BAR_WIDTH = 216;

export class RadioCategoriesView extends BasePageView<
  { canBindNfc: boolean; getTracksData: GetTracksData },
  RadioCategoriesEvents,
  RadioCategoriesState
> {
  override hasIPhoneXBottom = true;
  override state: RadioCategoriesState = { categories: [], status: 'loading', categoryPosition: 0, radioPosition: 0 };

  /**
   * List, status and place are set in one step, so the tabs are not built from a new list with an
   * old position.
   */
  reloadCategoriesData(categories: RadioCategory[], status: Loaded<unknown>['status'], place: RadioPlace): void {
    this.setState({ categories, status, ...place });
  }

  /**
   * Calling it with undefined takes the mark off the playing row.
   */
  onPlayChange(playingTrackId?: Id): void {
    this.setState({ playingTrackId });
  }

  /**
   * The empty box on the right is as wide as the back button and keeps the tabs in the middle.
   * Without tabs the same bar is used on the loading and error pictures, so the parent can still
   * go back.
   */
  private renderBar(tabs?: ReactNode): ReactNode {
    return (
      <View style={styles.bar}>
        <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onBackPress')}>
          <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.arrow} />
        </Button>
        <View style={styles.tabs}>{tabs}</View>
        <View style={styles.back} />
      </View>
    );
  }

  /**
   * TabView calls this to draw its tabs, which puts them inside the page's bar instead of below
   * it.
   */
  private readonly renderTabs = (record: FullTabBarRecord<RadioCategory>): ReactNode =>
    this.renderBar(<Tabbar {...record} averageTab={false} style={styles.tabbar} />);

  /**
   * The wanted radio counts for one category alone. With categoryPosition 2 and radioPosition 3,
   * the page at 2 begins with its fourth radio and the others with their first.
   */
  private readonly renderCategory = (category: RadioCategory, index: number): ReactNode => {
    const { categoryPosition, radioPosition, playingTrackId } = this.state;
    return (
      <RadioCategoryPage
        {...this.props.args}
        radioCategoryEntity={category}
        radioPosition={index === categoryPosition ? radioPosition : 0}
        playingTrackId={playingTrackId}
        onCarouselChange={(radioId) => this.emit('onCarouselChange', category.uid, radioId)}
        onPressPlayTracks={(tracks) => this.emit('onPressPlayTracks', tracks)}
        onPressTrack={(tracks, position) => this.emit('onPressTrack', tracks, position)}
        onPressPushToDevice={(tracks) => this.emit('onPressPushToDevice', tracks)}
        onPressBindNfc={(radio) => this.emit('onPressBindNfc', radio)}
      />
    );
  };

  override renderChildren(): ReactNode {
    const { categories, status, categoryPosition } = this.state;
    // The loading status hides the tabs even when categories are held, so TabView is built again
    // afterwards and its initialPage counts anew. A failed status with categories in hand keeps
    // them on screen.
    if (status !== 'loading' && categories.length > 0) {
      return (
        <Page isFixed style={styles.page}>
          <TabView
            tabs={categories}
            initialPage={categoryPosition}
            tabNameConvert={({ name }) => name}
            renderTabBar={this.renderTabs}
            onChangeTab={(_from, to) => this.emit('onChangeTab', categories[to]?.uid ?? 0)}
            renderScene={({ item, index }) => this.renderCategory(item, index)}
          />
        </Page>
      );
    }
    // Reached while loading or without categories. The three statuses exclude each other, so one
    // picture at most is drawn, and a failure offers the reload.
    return (
      <Page isFixed style={styles.page}>
        {this.renderBar()}
        <View style={styles.area}>
          {status === 'loading' && <LoadingCover />}
          {status === 'failed' && <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />}
          {status === 'ready' && <Empty text="哎，暂无数据" />}
        </View>
      </Page>
    );
  }
}

/**
 * The page has no navigation bar from outside, so it leaves room for the status bar itself. The
 * back button's style is shared with the empty box opposite, so changing its width keeps the bar
 * even.
 */
const styles = StyleSheet.create({
  page: { marginTop: 0, paddingTop: G_STATUS_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
  area: { flex: 1 },
  bar: {
    height: BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  back: { width: 50, height: BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 8, height: 16 },
  tabs: { width: BAR_WIDTH, alignItems: 'center' },
  tabbar: { maxWidth: BAR_WIDTH, borderBottomWidth: 0 },
});

/*
 * Draws a tab for each top category, a row of chips where it has children, and the paged albums of
 * the chosen one. Tabs, selected children and lists all come from the controller through the
 * state; choosing a tab or chip only emits an event. Colours given by a category take precedence
 * over the usual ones.
 */
import type { ReactNode } from 'react';
import { type TextStyle, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import { TabView } from '@/widgets/tabs/TabView';
import type { AlbumCategory } from '../../../api/catalogueCalls';
import type { AlbumEntry } from '../../../records/CourseEntry';
import { CourseRow } from '../../../widgets/CourseRow';
import type { TopCategory } from './categoryTree';

interface BestAlbumEvents {
  onReloadPress: [];
  onChangeTab: [from: number, to: number];
  onChangeChildTab: [top: TopCategory, index: number];
  onLoadMore: [code: string];
  onPressReload: [code: string];
  onPressCell: [album: AlbumEntry];
}

interface BestAlbumState {
  status: Loaded<unknown>['status'];
  tabs: TopCategory[];
  /**
   * Set together with tabs, so the tab view, which is mounted only when there are tabs, starts on
   * the right page.
   */
  initialPage: number;
  /**
   * Keyed by the category's uid as a string, the same code that the controller gives its leaves.
   */
  lists: Readonly<Partial<Record<string, PagedRows<AlbumEntry>>>>;
}

const NOT_YET = '#DAE0E5';

/**
 * A category's own colour wins even if it is disabled; without one, a disabled category is
 * '#DAE0E5' and others get the usual colour.
 */
const colorOf = ({ color, disable }: AlbumCategory, usual: string = ViewProps.COLOR_BODY_MINOR) => ({
  color: color ?? (disable ? NOT_YET : usual),
});

/**
 * The current tab is bolder and turns to the main colour, but a tab with its own or the disabled
 * colour keeps that when selected.
 */
const titleStyle = (tops: AlbumCategory[], current: number, index: number): TextStyle =>
  index === current
    ? { fontSize: 15, fontWeight: '600', ...colorOf(tops[index]!, ViewProps.COLOR_MAIN) }
    : { fontSize: 15, ...colorOf(tops[index]!) };

/**
 * Null leaves the tab view's own style. With a colour such as '#F00', the current button is filled
 * with it and has white text, while others only have their text in it.
 */
const chipStyle = (tops: AlbumCategory[], current: number, index: number) => {
  const { color } = tops[index]!;
  if (!color) return null;
  return index === current ? { backgroundColor: color, color: '#FFF' } : { color };
};

export class EdifyBestAlbumView extends StatePageView<{ title: string }, BestAlbumEvents, BestAlbumState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  /**
   * Begins as loading, since the empty tabs can't yet tell whether there are no categories.
   */
  override state: BestAlbumState = { status: 'loading', tabs: [], initialPage: 0, lists: {} };

  /**
   * The chosen child, or the category itself if it has no children; the controller's show resolves
   * it the same way, and the two must agree or the list loaded wouldn't be the one drawn. The list
   * is keyed by its code, so another child gets a fresh list instead of the state of the previous
   * one. An empty list of a disabled category says that it is still to come.
   */
  private readonly renderAlbums = (top: TopCategory): ReactNode => {
    const category = top.children[top.selectedChildIndex] ?? top;
    const code = String(category.uid);
    return (
      <View style={{ flex: 1 }}>
        {top.children.length > 0 && (
          <ChoiceRow
            choices={top.children}
            selected={top.selectedChildIndex}
            nameStyle={(category) => colorOf(category)}
            ownColor={({ color }) => color}
            onChoose={(_child, index) => this.emit('onChangeChildTab', top, index)}
          />
        )}
        <PListView
          key={code}
          paged={this.state.lists[code] ?? NOTHING_LOADED}
          onLoadMore={() => this.emit('onLoadMore', code)}
          onPressReload={() => this.emit('onPressReload', code)}
          renderEmptyView={() => <Empty text={category.disable ? '待上线' : undefined} />}
          renderItem={({ item }) => (
            <CourseRow
              name={item.name}
              info={item.info}
              cover={item.cover || item.coverUrl}
              mask={item.masks}
              onPress={() => this.emit('onPressCell', item)}
            >
              <Text style={ViewProps.TEXT_SMALL}>{`天数:${item.planDays ?? 0}  音频数:${item.tracksCnt ?? 0}`}</Text>
            </CourseRow>
          )}
        />
      </View>
    );
  };

  /**
   * Empty tabs get the empty view, so titleStyle and chipStyle are used only with indexes that
   * exist in tabs.
   */
  override renderChildren(): ReactNode {
    const { status, tabs, initialPage } = this.state;
    return (
      <Page
        isFixed
        status={status}
        onReloadPress={() => this.emit('onReloadPress')}
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
      >
        {tabs.length === 0 ? (
          <Empty />
        ) : (
          <TabView<TopCategory>
            pullModel
            averageTab={false}
            tabs={tabs}
            initialPage={initialPage}
            tabNameConvert={({ name = '' }) => name}
            textStyleConvert={titleStyle}
            pullButtonStyleCovert={chipStyle}
            onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
            renderScene={({ item }) => this.renderAlbums(item)}
          />
        )}
      </Page>
    );
  }
}

/*
 * Draws the list of cloud space changes and, on top of it, a hint that points to the help button
 * in the navigation bar. The controller pushes rows in through reloadListData and switches the
 * hint through showGuideView; both end up in the state. The hint can also go away without the
 * controller, by a tap or when its time is over.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import type { CloudSpaceChange } from '../../records/CloudSpaceChange';
import { PassingHint } from '../../widgets/PassingHint';

/**
 * The hint's switch lives beside the paged rows, so showing or hiding it leaves the list's data as
 * it is.
 */
interface CloudSpaceState extends ListState<CloudSpaceChange> {
  isGuided: boolean;
}

/**
 * Five seconds, handed to the hint as the time it may stay.
 */
const HINT_MS = 5000;

export class CloudSpaceDetailView extends ListPageView<CloudSpaceChange, object, object, CloudSpaceState> {
  override navBarOptions = {
    ...ViewProps.NAVBAR_STYLE('云盘空间变动明细', G_IMAGE('icon_about.png')),
    style: { borderBottomWidth: 0 },
  };
  /**
   * Starts with the shared value for a list that has not loaded, so the first render has rows to
   * work with.
   */
  override state: CloudSpaceState = { paged: NOTHING_LOADED, isGuided: false };

  reloadListData(paged: PagedRows<CloudSpaceChange>): void {
    this.reloadData(paged);
  }

  showGuideView(isGuided: boolean): void {
    this.setState({ isGuided });
  }

  /**
   * An arrow field keeps its this when it is passed on as a callback, here both to the timer's end
   * and to the tap.
   */
  private readonly hideGuide = (): void => this.showGuideView(false);

  /**
   * The duration is divided by 60 and rounded up: 600 becomes +10, and 61 becomes +2. Being a
   * field, this function stays the same from render to render, so the list doesn't get a new one
   * when the hint changes.
   */
  private readonly renderChange = ({ item }: { item: CloudSpaceChange }): ReactNode => (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {item.eventName}
        </Text>
        <Text numberOfLines={1} style={styles.date}>
          {formatDateString(item.createdTime, 'yyyy-mm-dd')}
        </Text>
      </View>
      <Text noFit style={styles.minutes}>{`+${Math.ceil(item.duration / 60)}分钟`}</Text>
    </View>
  );

  /**
   * The hint comes after the list and fills the whole page, and its button fills the hint. A tap
   * anywhere on the page therefore closes it first and doesn't reach the rows below.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <PListView
          {...this.list}
          renderItem={this.renderChange}
          renderEmptyView={() => <Empty text="目前没有任何记录哦" style={styles.empty} />}
        />
        {this.state.isGuided && (
          <PassingHint milliseconds={HINT_MS} style={StyleSheet.absoluteFill} onEnd={this.hideGuide}>
            <Button accessibilityLabel="点右上角看说明" pressInOpacity={1} style={styles.hint} onPress={this.hideGuide}>
              <View style={styles.bubble}>
                <View style={styles.shadow} />
                <ImageView source={G_IMAGE('subject_map_cloud_guide.png')} style={styles.hintPicture} />
              </View>
            </Button>
          </PassingHint>
        )}
      </Page>
    );
  }
}

/**
 * The shadow is a layer of its own behind the picture and begins 10 lower than the picture's top
 * edge. The bubble hangs at the right, 6 from the edge, because the help button is in that corner.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ViewProps.SPACE,
    paddingVertical: 15,
    paddingHorizontal: G_PD_WIDTH(15),
  },
  texts: { flex: 1, gap: 8 },
  name: { ...ViewProps.TEXT_TITLE, fontWeight: 'bold' },
  date: ViewProps.TEXT_SMALL,
  minutes: { ...ViewProps.TEXT_TITLE, color: ViewProps.COLOR_MAIN },
  empty: { paddingVertical: 100 },
  hint: { flex: 1 },
  bubble: { alignSelf: 'flex-end', marginRight: 6 },
  /** The bubble is as white as the page. */
  shadow: { ...StyleSheet.absoluteFill, top: 10, borderRadius: 12, boxShadow: '0 2px 12px #26323F40' },
  hintPicture: { width: 122, height: 47 },
});

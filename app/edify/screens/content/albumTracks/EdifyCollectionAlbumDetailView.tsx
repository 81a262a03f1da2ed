/*
 * Shows one album with its tracks and lets the user open, tick or confirm them. The page asks for
 * nothing itself: taps, scrolling to the end and reload buttons go out as events, and new data
 * comes back through the state. Ticks are the exception, as press and the select-all button change
 * them here. What is ticked is held as a pair, selected and isAllBut, which isMarked, isSelectAll
 * and the bottom button must read together.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCount } from '@/domain/albums/formatCount';
import { type Loaded, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Button } from '@/widgets/basic/Button';
import { CheckButton } from '@/widgets/basic/CheckButton';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { AlbumWithTracks } from '../../../api/catalogueCalls';
import type { EdifyTrackModel } from '../../../records/EdifyTrackModel';
import { EdifyTrackItem } from '../../../widgets/EdifyTrackItem';

/** These tracks; or all of the album but these, which is more than what has been loaded of it. */
export interface PickedTracks {
  /**
   * Turns the meaning of ids round. Selecting all and then tapping track 2 gives true with ids
   * [2]: the entire album except that track. With true, an empty ids therefore means everything,
   * not nothing.
   */
  isAllBut: boolean;
  ids: number[];
}

interface AlbumTracksEvents {
  onReloadPress: [];
  onReloadTracks: [];
  onLoadMore: [];
  onPressItem: [track: EdifyTrackModel];
  onPressAnnouncer: [];
  onPressJoinSchedule: [picked: PickedTracks];
}

interface AlbumTracksState {
  album?: AlbumWithTracks;
  /**
   * Belongs to the loading of the album; the tracks carry their own progress in paged.
   */
  status: Loaded<unknown>['status'];
  paged: PagedRows<EdifyTrackModel>;
  /** What is ticked; with `isAllBut` what is not. */
  selected: RowSelection;
  /**
   * Must be set together with selected, since the same ids mean the opposite once this flips.
   */
  isAllBut: boolean;
  /** The track that is going to ring. */
  ringId?: number;
}

interface AlbumTracksArgs {
  /** Without it tracks are only opened. */
  buttonText?: string;
  /**
   * Decides whether a tap also ticks the track, and whether the select-all button is there.
   */
  canSelect: boolean;
}

const TITLE = '专辑详情';
/**
 * Also the scroll distance after which the title changes, so a different cover size moves that
 * point too.
 */
const COVER_SIZE = 96;

export class EdifyCollectionAlbumDetailView extends StatePageView<
  AlbumTracksArgs,
  AlbumTracksEvents,
  AlbumTracksState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(TITLE);
  override state: AlbumTracksState = {
    status: 'loading',
    paged: NOTHING_LOADED,
    selected: new RowSelection(),
    isAllBut: false,
  };

  /** Once the album's name has scrolled away, the bar tells it. */
  private followScroll(offset: number): void {
    // An offset of 96 still gives the fixed title and 97 the album's name. While the album has no
    // name, the fixed title stays.
    const title = offset > COVER_SIZE ? (this.state.album?.name ?? TITLE) : TITLE;
    // Scrolling calls this many times over, so the bar is only touched when the title differs.
    if (title !== this.navBarOptions.title) this.setNavBarTitle(title);
  }

  /**
   * The event goes out on every tap, whether or not the track can be ticked, so a listener can
   * open or play it in both cases.
   */
  private press(track: EdifyTrackModel): void {
    this.emit('onPressItem', track);
    // Flips membership in selected without looking at isAllBut. In all-but mode the first tap on a
    // track therefore adds it to the exceptions and unticks it.
    if (this.props.args.canSelect) this.setState({ selected: this.state.selected.toggle(track.uid) });
  }

  /**
   * Decides the select-all tick and what its next press does. Pressing it while true leaves
   * nothing ticked; pressing it while false switches to all-but with no exceptions.
   */
  private get isSelectAll(): boolean {
    const { selected, isAllBut, paged } = this.state;
    // One exception is enough to lose the tick.
    if (isAllBut) return selected.count === 0;
    // Ticking each track by hand also counts as all, but only once no more pages are to come;
    // before that the unloaded tracks are still unticked.
    return !paged.hasMore && selected.hasAll(paged.rows.map(({ uid }) => uid));
  }

  private renderHeader(): ReactElement {
    // The header is also built before the album has arrived; the empty object makes the counts 0
    // and leaves out the announcer and introduction.
    const { album = {}, paged } = this.state;
    const { isSelectAll } = this;
    const { name, coverUrl, announcerName, trackCnt = 0, playCnt = 0, introduce } = album;
    return (
      <View style={styles.header}>
        <View style={styles.album}>
          <ImageView needPlaceholder source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={ViewProps.TEXT_HEADING}>
              {name}
            </Text>
            {announcerName ? (
              <Button
                accessibilityLabel={announcerName}
                style={styles.announcer}
                onPress={() => this.emit('onPressAnnouncer')}
              >
                <Text numberOfLines={1} style={ViewProps.TEXT_BODY}>
                  {announcerName}
                </Text>
                <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
              </Button>
            ) : null}
            <Text style={ViewProps.TEXT_NOTE}>{`${trackCnt}首    播放${formatCount(playCnt) || '0'}`}</Text>
          </View>
        </View>
        {introduce ? <Text style={ViewProps.TEXT_NOTE}>{introduce}</Text> : null}
        {paged.rows.length > 0 && (
          <View style={styles.tracksTitle}>
            <Text style={styles.heading}>{`全部音频（${trackCnt}）`}</Text>
            {this.props.args.canSelect && (
              <CheckButton
                isChecked={isSelectAll}
                accessibilityLabel="全选"
                style={styles.all}
                onPress={() => this.setState({ isAllBut: !isSelectAll, selected: new RowSelection() })}
              >
                <Text style={ViewProps.TEXT_BODY}>全选</Text>
                <ImageView
                  source={G_IMAGE(isSelectAll ? 'icon_group_selected.png' : 'icon_group_unselect.png')}
                  style={styles.tick}
                />
              </CheckButton>
            )}
          </View>
        )}
      </View>
    );
  }

  /**
   * Gives the mark of one row, in one of three ways: ticked or not, ringing or not, or undefined
   * where the page offers no choice.
   */
  private isMarked({ uid }: EdifyTrackModel): boolean | undefined {
    const { selected, isAllBut, ringId } = this.state;
    const { canSelect, buttonText } = this.props.args;
    // With selected holding only 2: in plain mode track 2 gives false !== true, so it is marked;
    // in all-but mode it gives true !== true, so it is not, while track 3 is.
    if (canSelect) return isAllBut !== selected.has(uid);
    // The button's text tells the ring page from one that merely opens tracks. Changing that
    // wording elsewhere would take the ring mark away.
    return buttonText === '确定' ? ringId === uid : undefined;
  }

  override renderChildren(): ReactNode {
    const { album, status, paged, selected, isAllBut, ringId } = this.state;
    const { buttonText } = this.props.args;
    // Loading and failure fill the page only while there is no album, so a later failed load
    // doesn't hide what is already shown. The list gets selected, isAllBut and ringId as extraData
    // because the marks depend on them while paged stays the same.
    return (
      <Page
        isFixed
        isLoading={!album && status !== 'failed'}
        isFailed={!album && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
        bottom={
          buttonText && (
            <BottomBar>
              <NButton
                text={buttonText}
                onPress={() => this.emit('onPressJoinSchedule', { isAllBut, ids: selected.ids })}
              />
            </BottomBar>
          )
        }
      >
        <PListView
          paged={paged}
          extraData={[selected, isAllBut, ringId]}
          ListHeaderComponent={this.renderHeader()}
          onScroll={({ nativeEvent }) => this.followScroll(nativeEvent.contentOffset.y)}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadTracks')}
          renderItem={({ item, index }) => (
            <EdifyTrackItem
              showInfo
              index={index}
              item={item}
              showSelect={this.isMarked(item)}
              onItemPress={() => this.press(item)}
            />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { gap: 12, padding: ViewProps.SPACE, paddingBottom: 0 },
  album: { flexDirection: 'row', gap: 12 },
  cover: { width: COVER_SIZE, height: COVER_SIZE, borderRadius: 12 },
  texts: { flex: 1, gap: 6, justifyContent: 'center' },
  announcer: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  arrow: { width: 8, height: 11 },
  tracksTitle: { flexDirection: 'row', alignItems: 'center', height: 44 },
  heading: { ...ViewProps.TEXT_HEADING, flex: 1 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 44 },
  tick: { width: 20, height: 20 },
});

/*
 * Shows one category: a header with its radios and below it the tracks of the radio in front. Each
 * radio gets a PagedList of its own, and a few of them are kept, so swiping back need not load
 * from the start. Everything turns on showRadio, which runs at mounting and whenever the carousel
 * comes to rest; it picks or makes the list, sets the state and then fills the tracks. Answers
 * pass through the list's show callback, which lets through only those for the radio in front. The
 * component also gives itself to PagedList as its owner.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import type { RadioEntity } from '@/domain/albums/RadioEntity';
import { ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NOTHING_LOADED, PagedList, type PagedRows, type PageRequest } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import type { RadioCategory } from '../../../records/RadioCategory';
import { RADIO_HEADER_HEIGHT, RadioHeaderView } from './RadioHeaderView';
import { RadioTrackListCell } from './RadioTrackListCell';
import { PAGE_TOP } from './radioPlaces';

/**
 * Both parts of the answer may be missing. count is the total for the radio, not the number of
 * rows in this page.
 */
export type GetTracksData = (request: {
  categoryId: number;
  uid: number;
  query: PageRequest;
}) => Promise<{ count?: number; datas?: Album[] }>;

interface RadioCategoryPageProps {
  radioCategoryEntity: RadioCategory;
  /** The radio to begin with. */
  radioPosition: number;
  playingTrackId?: Id;
  canBindNfc: boolean;
  getTracksData: GetTracksData;
  onCarouselChange: (radioId: number) => void;
  onPressPlayTracks: (tracks: Album[]) => void;
  onPressTrack: (tracks: Album[], position: number) => void;
  onPressPushToDevice: (tracks: Album[]) => void;
  onPressBindNfc: (radio: RadioEntity) => void;
}

interface RadioCategoryPageState {
  position: number;
  tracks: PagedRows<Album>;
}

const LIMIT = 100;
/** So many radios keep their tracks. */
const KEPT_RADIOS = 4;

/** The radios of one category and the tracks of the one in front. */
export class RadioCategoryPage extends Component<RadioCategoryPageProps, RadioCategoryPageState> {
  /**
   * The prop gives the starting position only. Later the state goes its own way, and a changed
   * prop does not move it.
   */
  override state: RadioCategoryPageState = { position: this.props.radioPosition, tracks: NOTHING_LOADED };

  /** Answers that come when the page has gone are dropped. */
  controllerIsActive = true;

  /** The radio shown last is the last one. */
  private readonly lists = new Map<number, PagedList<Album>>();

  /**
   * The first radio takes the same path as a swiped one, so it is reported to the controller too.
   * The flag is set again here in case the component is mounted a second time.
   */
  override componentDidMount(): void {
    this.controllerIsActive = true;
    this.showRadio(this.state.position);
  }

  override componentWillUnmount(): void {
    this.controllerIsActive = false;
  }

  /** The list itself tells that a page is missing. */
  showErrorToast(): void {}

  /**
   * Undefined when the category has no radio at this position; render then shows the empty
   * picture.
   */
  private get radio(): RadioEntity | undefined {
    return this.props.radioCategoryEntity.radios[this.state.position];
  }

  /**
   * Does nothing for a position without a radio. Otherwise the change is reported upwards first,
   * and then the list for that radio is found or made.
   */
  private readonly showRadio = (position: number): void => {
    const radio = this.props.radioCategoryEntity.radios[position];
    if (!radio) return;
    this.props.onCarouselChange(radio.uid);
    const known = this.lists.get(radio.uid);
    const list = known ?? this.createList(radio);
    // A Map keeps the order of insertion, and setting a known key would leave it in its old place.
    // Deleting it first moves it to the end.
    this.lists.delete(radio.uid);
    this.lists.set(radio.uid, list);
    // The first key is the radio shown longest ago. After radios 1, 2, 3, 4 and 1 again the order
    // is 2, 3, 4, 1, so opening 5 drops 2.
    if (this.lists.size > KEPT_RADIOS) this.lists.delete(this.lists.keys().next().value!);
    // Position and tracks change together, so the old radio's tracks are not seen under the new
    // one. The rest waits for the callback because show compares with the radio in the state.
    this.setState({ position, tracks: NOTHING_LOADED }, () => {
      if (!known) return list.reload();
      // A known list is not loaded from the start. It is updated with the rows it already holds,
      // since the state has just been emptied.
      known.update((tracks) => tracks);
      known.checkAgain();
    });
  };

  /**
   * The radio's uid is fixed in the closures, so an answer stays tied to its radio however far the
   * parent has swiped meanwhile.
   */
  private createList({ uid }: RadioEntity): PagedList<Album> {
    const { radioCategoryEntity, getTracksData } = this.props;
    const list = new PagedList<Album>(this, {
      load: async (query) => {
        const { datas = [], count } = await getTracksData({ categoryId: radioCategoryEntity.uid, uid, query });
        return { rows: datas, total: count };
      },
      // A slow answer for a radio no longer in front must not replace the tracks on screen.
      show: (tracks) => {
        // A radio that comes back after it was forgotten has a new list.
        if (this.radio?.uid === uid && this.lists.get(uid) === list) this.setState({ tracks });
      },
      limit: LIMIT,
    });
    return list;
  }

  /**
   * Passes on the rows loaded so far, not the whole radio. While there are none the press does
   * nothing, so the player and the device never get an empty list from here.
   */
  private withTracks(act: (tracks: Album[]) => void): void {
    const { rows } = this.state.tracks;
    if (rows.length > 0) act(rows);
  }

  /**
   * radioPosition tells the carousel where to start, and front follows the state. Swiping calls
   * showRadio, which closes the circle.
   */
  private renderHeader(): ReactNode {
    const { radioCategoryEntity, radioPosition, canBindNfc, onPressPlayTracks, onPressPushToDevice } = this.props;
    const { coverUrl, radios } = radioCategoryEntity;
    return (
      <View>
        <ImageView resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.ground} />
        <RadioHeaderView
          radioEntitys={radios}
          radioPosition={radioPosition}
          front={this.state.position}
          canBindNfc={canBindNfc}
          onCarouselChange={this.showRadio}
          onPressPlayTracks={() => this.withTracks(onPressPlayTracks)}
          onPressPushToDevice={() => this.withTracks(onPressPushToDevice)}
          onPressBindNfc={this.props.onPressBindNfc}
        />
      </View>
    );
  }

  override render(): ReactNode {
    const { radio } = this;
    if (!radio) return <Empty text="哎，暂无数据" />;
    // The list is looked up at the moment of the call, because lists can be dropped and made again
    // between two drawings.
    const list = () => this.lists.get(radio.uid);
    return (
      <PListView
        paged={this.state.tracks}
        paddingTop={RADIO_HEADER_HEIGHT}
        ListHeaderComponent={<>{this.renderHeader()}</>}
        onLoadMore={() => list()?.loadMore()}
        onPressReload={() => list()?.reload()}
        renderItem={({ item, index }) => (
          <RadioTrackListCell
            rowData={item}
            row={index}
            playingTrackId={this.props.playingTrackId}
            onPressTrack={(position) => this.withTracks((tracks) => this.props.onPressTrack(tracks, position))}
          />
        )}
      />
    );
  }
}

/**
 * The ground lies behind the header and takes no room in it. PAGE_TOP is taken off its height as
 * it is in the header's measures.
 */
const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    top: 0,
    width: G_WIN_WIDTH,
    height: G_PD_WIDTH(310) - PAGE_TOP,
    backgroundColor: ViewProps.COLOR_BG,
  },
});

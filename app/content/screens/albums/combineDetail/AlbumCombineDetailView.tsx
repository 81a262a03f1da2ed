/*
 * Draws a collection as one scrolling page: cover, score, article and albums form the header above
 * the comments, with a sale bar and a navigation bar beside that page. The controller delivers the
 * collection and the html of the article separately, and each arrival draws the page again. One
 * animated value links the scrolling to the navigation bar. Presses leave as events.
 */
import type { ReactElement, ReactNode } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { ALBUM_HEIGHT, AlbumItem } from '@/domain/albums/AlbumItem';
import type { SaleOption } from '@/domain/albums/SaleBar';
import { CommentedPage } from '@/domain/comments/CommentedPage';
import { ScoreAndStar } from '@/domain/comments/ScoreAndStar';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { followScroll } from '@/framework/style/animation';
import { ClockShine } from '@/widgets/basic/ClockShine';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { keyOfIndex } from '@/widgets/lists/keyOfIndex';
import type { PageMessage } from '@/widgets/media/IntroPage';
import type { AlbumCombine } from '../../../records/AlbumCombine';
import { AlbumCombineIntroView } from './AlbumCombineIntroView';
import { AlbumCombineSaleBar } from './AlbumCombineSaleBar';

interface AlbumCombineEvents {
  onAlbumItemPress: [album: Album];
  onItemPress: [option: SaleOption];
  onWebPress: [message: PageMessage];
  onPressStar: [index: number];
  onReloadPress: [];
  onBackPress: [];
}

interface AlbumCombineState {
  /**
   * Carries the load status along with the value, so CommentedPage can be drawn from the first
   * moment on.
   */
  collection: Loaded<AlbumCombine>;
  /**
   * Empty until the article has arrived; the intro section draws nothing for it until then.
   */
  html: string;
}

export class AlbumCombineDetailView extends BasePageView<{ uid: Id }, AlbumCombineEvents, AlbumCombineState> {
  override hasIPhoneXBottom = true;
  override state: AlbumCombineState = { collection: { status: 'loading' }, html: '' };

  /**
   * Shared by the scroll handler and AnimateNav. It must stay the same object for the life of the
   * view, or the bar would no longer follow the page.
   */
  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = followScroll(this.scrollY);

  /**
   * Replaces only the collection. setState merges, so an article that came earlier stays.
   */
  refreshData(collection: Loaded<AlbumCombine>): void {
    this.setState({ collection });
  }

  /**
   * May run before or after refreshData, as the article is fetched on its own; neither call
   * touches the other's part.
   */
  refreshHtml(html: string): void {
    this.setState({ html });
  }

  private readonly renderAlbum = ({ item }: { item: Album }): ReactElement => (
    <AlbumItem album={item} showBottom={false} onPress={(album) => this.emit('onAlbumItemPress', album)} />
  );

  /**
   * Runs for a known collection only, so the fields can be read without checks. The albums have a
   * fixed height, which lets the list work out places without measuring: the row with index 3
   * starts at 3 * ALBUM_HEIGHT. That holds only while each row really is ALBUM_HEIGHT high.
   */
  private renderHeader({ coverMaxUrl, name, score, albums }: AlbumCombine): ReactNode {
    return (
      <View style={styles.header}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverMaxUrl)} style={styles.cover} />
        <ClockShine />
        <View style={styles.head}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <ScoreAndStar score={score} />
        </View>
        <View style={styles.band} />
        <AlbumCombineIntroView html={this.state.html} onWebPress={(message) => this.emit('onWebPress', message)} />
        <View style={styles.albumsTitle}>
          <SectionTitle title={`听单包含${albums.length}个专辑`} />
        </View>
        <FlatList
          data={albums}
          keyExtractor={keyOfIndex}
          getItemLayout={(_, index) => ({ index, offset: index * ALBUM_HEIGHT, length: ALBUM_HEIGHT })}
          renderItem={this.renderAlbum}
        />
        <View style={styles.band} />
        <SectionTitle title="评论" />
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { collection } = this.state;
    // Undefined while nothing has been loaded. The sale bar waits for it, while the navigation bar
    // is drawn anyway, so the way back works during loading and after a failure.
    const { value } = collection;
    return (
      <View style={styles.page}>
        <CommentedPage
          loaded={collection}
          type="officiallisten"
          uid={this.props.args.uid}
          onScroll={this.handleScroll}
          renderHeader={(known) => this.renderHeader(known)}
          onPressStar={(index) => this.emit('onPressStar', index)}
          onReloadPress={() => this.emit('onReloadPress')}
        />
        {value && <AlbumCombineSaleBar collection={value} onPress={(option) => this.emit('onItemPress', option)} />}
        <AnimateNav scrollY={this.scrollY} name={value?.name} onLeftPress={() => this.emit('onBackPress')} />
      </View>
    );
  }
}

/**
 * The cover takes the full width at a ratio of 4 to 3: a window 400 wide gives a height of 300.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  /** The comments are loaded together with what they are about. */
  waiting: { display: 'none' },
  header: { backgroundColor: ViewProps.BG_COLOR_2 },
  cover: { width: G_WIN_WIDTH, height: G_WIN_WIDTH * 0.75 },
  head: { padding: ViewProps.SPACE, gap: 8 },
  name: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  albumsTitle: { paddingBottom: 8 },
  band: { height: 8, backgroundColor: ViewProps.COLOR_BG },
});

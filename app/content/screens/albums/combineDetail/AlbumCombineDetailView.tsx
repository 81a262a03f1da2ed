import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import type { SaleOption } from '@/domain/albums/SaleBar';
import { CommentListComponent } from '@/domain/comments/CommentListComponent';
import { ScoreAndStar } from '@/domain/comments/ScoreAndStar';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { LoadingCover } from '@/widgets/lists/LoadingView';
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
  collection: Loaded<AlbumCombine>;
  html: string;
}

export class AlbumCombineDetailView extends BasePageView<{ uid: Id }, AlbumCombineEvents, AlbumCombineState> {
  override hasIPhoneXBottom = true;
  override state: AlbumCombineState = { collection: { status: 'loading' }, html: '' };

  private readonly scrollY = new Animated.Value(0);
  private readonly handleScroll = Animated.event([{ nativeEvent: { contentOffset: { y: this.scrollY } } }], {
    useNativeDriver: Platform.OS !== 'web',
  });

  refreshData(collection: Loaded<AlbumCombine>): void {
    this.setState({ collection });
  }

  refreshHtml(html: string): void {
    this.setState({ html });
  }

  private renderHeader({ coverMaxUrl, name, score, albums }: AlbumCombine): ReactNode {
    return (
      <View style={styles.header}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverMaxUrl)} style={styles.cover} />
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
        {albums.map((album, index) => (
          <AlbumItem
            key={album.uid ?? index}
            album={album}
            showBottom={false}
            onPress={(pressed) => this.emit('onAlbumItemPress', pressed)}
          />
        ))}
        <View style={styles.band} />
        <SectionTitle title="评论" />
      </View>
    );
  }

  private renderPage(): ReactNode {
    const { value, status } = this.state.collection;
    if (status === 'failed') return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
    return (
      <>
        <View style={value ? styles.page : styles.waiting}>
          <CommentListComponent
            type="officiallisten"
            uid={this.props.args.uid}
            needShowLoading={false}
            onScroll={this.handleScroll}
            renderHeader={() => value && this.renderHeader(value)}
            onPressStar={(index) => this.emit('onPressStar', index)}
          />
        </View>
        {value ? (
          <AlbumCombineSaleBar collection={value} onPress={(option) => this.emit('onItemPress', option)} />
        ) : (
          <LoadingCover />
        )}
      </>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        {this.renderPage()}
        <AnimateNav
          scrollY={this.scrollY}
          name={this.state.collection.value?.name}
          onLeftPress={() => this.emit('onBackPress')}
        />
      </View>
    );
  }
}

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

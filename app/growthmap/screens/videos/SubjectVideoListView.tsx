/*
 * Draws the films as a list of wide covers with a play sign and the name on top. Rows arrive
 * through refreshDataView and are kept by the list base class, whose list props go straight into
 * PListView. A press on a cover is emitted with its film, and the controller decides what follows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { GrowthMapNodeItem } from '../../records/GrowthMapNodeInfo';

interface VideoListEvents {
  itemVideoClickListener: [video: GrowthMapNodeItem];
}

export class SubjectVideoListView extends ListPageView<GrowthMapNodeItem, object, VideoListEvents> {
  /**
   * The real title is known once the node has loaded; the controller sets it then.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('');

  refreshDataView(paged: PagedRows<GrowthMapNodeItem>): void {
    this.reloadData(paged);
  }

  /**
   * A field rather than a method: it keeps its this when the list calls it, and stays the same
   * function from render to render. A film without a cover gets a bundled picture. The veil comes
   * after the picture so that sign and name lie above it.
   */
  private readonly renderVideo = ({ item }: { item: GrowthMapNodeItem }): ReactNode => (
    <View style={styles.cell}>
      <Button
        accessibilityLabel={item.name}
        style={styles.cover}
        onPress={() => this.emit('itemVideoClickListener', item)}
      >
        <ImageView
          source={item.coverUrl ? G_URI_IMAGE(item.coverUrl) : G_IMAGE('icon_group_bg_1.png')}
          resizeMode="stretch"
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.veil}>
          <ImageView source={G_IMAGE('icon_video_play.png')} style={styles.play} />
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
        </View>
      </Button>
    </View>
  );

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView {...this.list} renderItem={this.renderVideo} />
      </Page>
    );
  }
}

/** Some pictures are as pale as the words on them. */
const EDGE = { textShadowColor: '#00000080', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 };

/**
 * Covers keep 16 to 9 whatever the screen: a width of 375 gives a height of about 211.
 */
const styles = StyleSheet.create({
  cell: { paddingBottom: 15, backgroundColor: '#fff' },
  cover: { width: G_WIN_WIDTH, height: (G_WIN_WIDTH / 16) * 9 },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#4d4d4d25' },
  play: { width: 50, height: 50 },
  name: { position: 'absolute', top: 10, left: 15, right: 10, fontSize: 15, lineHeight: 21, color: '#fff', ...EDGE },
});

/*
 * Draws one place of a map: a header, the description, and the items as a column of cards on a
 * background picture. The controller feeds it through refreshData, and presses go back as events,
 * so the view opens nothing itself. The args choose between the English and the story look, and
 * the state between content, waiting cover and error.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { inOneLine } from '../../records/GrowthMapContent';
import type { GrowthMapNodeInfo, GrowthMapNodeItem } from '../../records/GrowthMapNodeInfo';
import { itemLook } from '../../widgets/itemLook';
import { NodeHeader } from '../../widgets/NodeHeader';

interface MapNodeEvents {
  onClosePress: [];
  onItemPress: [item: GrowthMapNodeItem];
  onReloadPress: [];
}

const LOOKS = {
  english: {
    ground: '#FFF4E6',
    color: '#8D5815',
    backPicture: 'subject_node_english_back.png',
    itemsPicture: 'subject_node_english_bg.png',
  },
  story: {
    ground: '#F6EDFF',
    color: '#8E4FB2',
    backPicture: 'subject_node_story_back.png',
    itemsPicture: 'subject_node_story_bg.png',
  },
} as const;

/**
 * The height that the background reckons for one item. A card with its margin takes 130, so three
 * items fill 390 of the picture's 435 points.
 */
const ITEM_HEIGHT = 145;

export class MapNodeView extends BasePageView<
  { name: string; isEnglish: boolean },
  MapNodeEvents,
  { node: Loaded<GrowthMapNodeInfo> }
> {
  override hasIPhoneXBottom = true;
  /**
   * The state begins as loading, so the cover is there from the first drawing on, before the
   * controller has handed anything over.
   */
  override state = { node: { status: 'loading' } as Loaded<GrowthMapNodeInfo> };

  refreshData(node: Loaded<GrowthMapNodeInfo>): void {
    this.setState({ node });
  }

  private get look() {
    return this.props.args.isEnglish ? LOOKS.english : LOOKS.story;
  }

  private renderItem(item: GrowthMapNodeItem, index: number): ReactNode {
    // The look follows the place in the list and not the item itself, so an item can change its
    // colour when the order changes.
    const { color, isColoured, picture } = itemLook(index);
    return (
      <Button key={index} style={styles.item} onPress={() => this.emit('onItemPress', item)}>
        <View style={[styles.card, { backgroundColor: color }]}>
          <Text noFit style={[styles.number, !isColoured && styles.darkNumber]}>{`0${index + 1}.`}</Text>
          <Text noFit numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
        </View>
        <ImageView source={G_IMAGE(picture)} style={styles.picture} />
      </Button>
    );
  }

  /**
   * The hint is for English places that have items and are not finished. Without items only the
   * description is left, and no empty background is drawn.
   */
  private renderNode({ info, status, items }: GrowthMapNodeInfo): ReactNode {
    const { color, itemsPicture } = this.look;
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={[styles.info, { color }]}>{info}</Text>
        {items.length > 0 && this.props.args.isEnglish && status !== 'finished' && (
          <Text style={styles.hint}>通关秘籍：把【课程学习】加入课表并完成</Text>
        )}
        {items.length > 0 && (
          <View style={[styles.items, { height: ITEM_HEIGHT * items.length + 50 }]}>
            <ImageView
              source={G_IMAGE(itemsPicture)}
              resizeMode="stretch"
              style={[styles.ground, { height: ITEM_HEIGHT * items.length }]}
            />
            {items.map((item, index) => this.renderItem(item, index))}
          </View>
        )}
      </ScrollView>
    );
  }

  private renderContent(): ReactNode {
    const { value, status } = this.state.node;
    // The value is asked before the status: a state that carries one is drawn, whatever its status
    // says.
    if (value) return this.renderNode(value);
    if (status === 'loading') return <LoadingCover />;
    return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
  }

  override renderChildren(): ReactNode {
    const { ground, color, backPicture } = this.look;
    return (
      <View style={[styles.page, { backgroundColor: ground }]}>
        <NodeHeader
          title={inOneLine(this.props.args.name)}
          color={color}
          backPicture={backPicture}
          onBackPress={() => this.emit('onClosePress')}
        />
        <View style={styles.page}>{this.renderContent()}</View>
      </View>
    );
  }
}

/**
 * The picture is 72 wide and 16 from the right, 88 points in all, and the card keeps 100 free
 * there, so a long name is cut off 12 points before the picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingTop: 10, paddingHorizontal: 20, paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM },
  info: { fontSize: 15, lineHeight: 23 },
  hint: { marginTop: 12, fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: '#E5392B' },
  items: { marginTop: 20 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  item: { height: 100, marginTop: 30, marginHorizontal: 20, justifyContent: 'center' },
  card: { height: 80, justifyContent: 'center', paddingLeft: 20, paddingRight: 100, borderRadius: 15 },
  number: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '#fff' },
  darkNumber: { color: '#3F2B0A' },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '#3F2B0A' },
  picture: { position: 'absolute', right: 16, top: 10, width: 72, height: 72 },
});

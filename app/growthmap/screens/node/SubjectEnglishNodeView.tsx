/*
 * Draws an English level as a grid of two columns with a bar for the oral practice below it. The
 * controller hands in the items through refreshData, and presses go back to it as events. The bar
 * is outside the part that depends on loading, so the practice can be reached in every state. The
 * refs mark views in targets, which the controller uses to place its guides.
 */
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { BasePageView, type Loaded, Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { GuideTargets } from '@/widgets/flows/GuideTargets';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { inOneLine } from '../../records/GrowthMapContent';
import type { GrowthMapNodeInfo, GrowthMapNodeItem } from '../../records/GrowthMapNodeInfo';
import { itemLook } from '../../widgets/itemLook';
import { NodeHeader } from '../../widgets/NodeHeader';

interface EnglishNodeEvents {
  onClosePress: [];
  onItemPress: [item: GrowthMapNodeItem];
  doStartOral: [];
  onReloadPress: [];
}

const COLUMNS = 2;
const CELL_WIDTH = G_WIN_WIDTH / COLUMNS;
/**
 * Cells are a little higher than wide, 19 to 16: a window of 375 gives 187.5 by about 222.7.
 */
const CELL_HEIGHT = (CELL_WIDTH * 19) / 16;

export class SubjectEnglishNodeView extends BasePageView<
  { name: string },
  EnglishNodeEvents,
  { node: Loaded<GrowthMapNodeInfo> }
> {
  override hasIPhoneXBottom = true;
  override state = { node: { status: 'loading' } as Loaded<GrowthMapNodeInfo> };

  readonly targets = new GuideTargets();

  refreshData(node: Loaded<GrowthMapNodeInfo>): void {
    this.setState({ node });
  }

  /**
   * An arrow function kept in a field holds on to this and stays the same at each drawing, so the
   * list gets no new prop for it.
   */
  private readonly renderItem = ({ item, index }: { item: GrowthMapNodeItem; index: number }): ReactNode => {
    const { color, picture } = itemLook(index);
    // Only the card at index 2, the first of the second row, is marked for a guide.
    // collapsable={false} keeps Android from dropping a view that only does layout, which could
    // then not be measured.
    return (
      <View ref={index === 2 ? this.targets.mark('third') : undefined} collapsable={false} style={styles.cell}>
        <Button style={[styles.card, { backgroundColor: color }]} onPress={() => this.emit('onItemPress', item)}>
          <Text noFit numberOfLines={1} style={styles.name}>{`${index + 1}.${item.name}`}</Text>
          <Text noFit numberOfLines={1} style={styles.info}>
            {item.info}
          </Text>
          <ImageView source={G_IMAGE(picture)} style={styles.picture} />
        </Button>
      </View>
    );
  };

  private renderItems(): ReactNode {
    const { value, status } = this.state.node;
    // A loaded value wins over the status. An empty list of items is a loaded value too, and shows
    // Empty and not the error.
    if (value) {
      return (
        <FlatList
          data={value.items}
          numColumns={COLUMNS}
          keyExtractor={(_, index) => String(index)}
          renderItem={this.renderItem as never}
          showsVerticalScrollIndicator={false}
          ListEmptyComponent={<Empty />}
          contentContainerStyle={styles.grid}
        />
      );
    }
    if (status === 'loading') return <LoadingCover />;
    return <GroupNetErrorView onReloadPress={() => this.emit('onReloadPress')} />;
  }

  /**
   * The marked box over the first rows has nothing to see and lies above the list; pointerEvents
   * none lets presses and scrolling through to the cards.
   */
  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <NodeHeader
          title={inOneLine(this.props.args.name)}
          color="#8D5815"
          backPicture="subject_node_english_back.png"
          onBackPress={() => this.emit('onClosePress')}
        />
        <View style={styles.items}>
          {this.renderItems()}
          <View ref={this.targets.mark('items')} collapsable={false} pointerEvents="none" style={styles.firstItems} />
        </View>
        <View style={styles.bar}>
          <View ref={this.targets.mark('practice')} collapsable={false} style={styles.practice}>
            <ImageView
              accessibilityLabel="口语练习"
              source={G_IMAGE('subject_oral_node_btn.png')}
              style={styles.button}
              onPress={() => this.emit('doStartOral')}
            />
          </View>
        </View>
      </View>
    );
  }
}

/**
 * The box for the first rows is two cells high, about 445 points on a window of 375, but at most
 * as high as the area of the list. It reckons its rows with COLUMNS, so another number of columns
 * would change its height too. The practice mark of 89 leaves 4 points on each side of the button
 * of 81.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFF4E6' },
  items: { flex: 1, marginTop: 10 },
  grid: { flexGrow: 1 },
  /** The two rows that most levels have. */
  firstItems: { position: 'absolute', top: 0, left: 3, right: 3, height: CELL_HEIGHT * COLUMNS, maxHeight: '100%' },
  cell: { width: CELL_WIDTH, height: CELL_HEIGHT },
  card: { flex: 1, margin: 10, paddingTop: 14, paddingHorizontal: 12, borderRadius: 15 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '#5B3A0E' },
  info: { marginTop: 4, fontSize: 12, lineHeight: 17, color: '#5B3A0ECC' },
  picture: { position: 'absolute', right: 8, bottom: 8, width: 72, height: 72 },
  bar: { height: 121, marginBottom: G_IOS_IPHONEX_MARGIN_BOTTOM, alignItems: 'center', justifyContent: 'center' },
  practice: { width: 89, height: 89, alignItems: 'center', justifyContent: 'center' },
  button: { width: 81, height: 81 },
});

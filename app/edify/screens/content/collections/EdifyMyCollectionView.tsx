/*
 * Draws the list of collections under a heading with their number. The type argument picks the
 * wording, the state brings the rows, and taps and reloads go back to the controller as events.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { CollectionType } from './CollectionType';
import type { Collection } from './EdifyMyCollectionController';

interface MyCollectionState {
  /**
   * Undefined until something has loaded, which is different from an empty list: only the former
   * shows loading or failure.
   */
  collections?: Collection[];
  status: Loaded<unknown>['status'];
}

/**
 * By type, the title of the navigation bar and then the heading above the list.
 */
const TITLES: Record<string, [title: string, header: string]> = {
  [CollectionType.Collection]: ['我的收藏', '全部收藏夹'],
  [CollectionType.Cloud]: ['我的云盘', '云盘文件夹'],
};

export class EdifyMyCollectionView extends StatePageView<
  { type: string },
  { onReloadPress: []; onPressItem: [collection: Collection] },
  MyCollectionState
> {
  /**
   * A type without an entry gets an empty title instead of an error.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(TITLES[this.props.args.type]?.[0] ?? '');
  override state: MyCollectionState = { status: 'loading' };

  override renderChildren(): ReactNode {
    const { collections, status } = this.state;
    const header = TITLES[this.props.args.type]?.[1] ?? '';
    // Five collections give a heading that ends in (5). In each row a missing album count reads as
    // 0, and the child's name is filtered out when empty so that no blank line remains.
    return (
      <Page
        isFixed
        isLoading={!collections && status !== 'failed'}
        isFailed={!collections && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
      >
        <Text style={styles.header}>{`${header}(${collections?.length ?? 0})`}</Text>
        <PListView
          hideBottomView
          data={collections}
          renderItem={({ item }) => (
            <Row
              title={item.name}
              lines={[`${item.albumsCnt ?? 0}个专辑`, item.uniformBabyName ?? ''].filter(Boolean)}
              left={<ImageView needPlaceholder source={G_URI_IMAGE(item.coverUrl)} style={styles.cover} />}
              onPress={() => this.emit('onPressItem', item)}
            />
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  header: { ...ViewProps.TEXT_HEADING, padding: ViewProps.SPACE },
  cover: { width: 55, height: 55, borderRadius: ViewProps.CORNER_SMALL },
});

/*
 * Draws the saved spaces as rows of one height that can be dragged into another order. The rows
 * come from the page state, which the controller fills through reloadData. A drag sends the whole
 * reordered list out with onSorted, and the controller answers by showing that list, so this class
 * stores no order of its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { LongSortableList } from '@/widgets/sorting/LongSortableList';
import { BackTitle } from '../../../widgets/BackTitle';

interface OrderEvents {
  onSorted: [spaces: SavedSpace[]];
}

/**
 * Used twice: the row style takes 40 as it is, the list is told 40 plus ViewProps.SPACE for each
 * row. Both must go on starting from this number, or the places the list reckons with no longer
 * fit the rows drawn.
 */
const ROW_HEIGHT = 40;

const renderSpace = ({ name }: SavedSpace): ReactNode => (
  <View style={styles.row}>
    <ImageView source={G_IMAGE('baidu_out_link.png')} style={styles.picture} />
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    <ImageView source={G_IMAGE('guard_entrance_edit.png')} style={styles.handle} />
  </View>
);

export class BaiduSpaceManagerView extends ValuePageView<SavedSpace[], unknown, OrderEvents> {
  /**
   * A press on 完成 emits no event here; it arrives in the controller's navRightButtonPress.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    undefined,
    '完成',
    <BackTitle accessibilityLabel="返回" title="排序" />,
  );
  override hasIPhoneXBottom = true;

  /**
   * Before the first load has brought a value the list gets no rows, and this.loading tells the
   * Page how the load stands.
   */
  override renderChildren(): ReactNode {
    const { value: spaces = [] } = this.state;
    return (
      <Page isFixed {...this.loading} style={styles.page}>
        <LongSortableList
          rows={spaces}
          keyOf={({ uid }) => String(uid)}
          nameOf={({ name }) => name}
          rowHeight={ROW_HEIGHT + ViewProps.SPACE}
          renderRow={renderSpace}
          onSorted={(sorted) => this.emit('onSorted', sorted)}
        />
      </Page>
    );
  }
}

/**
 * A name may take two lines of 19, which makes 38 and still fits the row's 40. A third line or a
 * taller one would not.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: ROW_HEIGHT,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  picture: { width: 32, height: 32 },
  name: { ...ViewProps.TEXT_BODY, flex: 1, lineHeight: 19, color: ViewProps.COLOR_TITLE },
  handle: { width: 20, height: 20 },
});

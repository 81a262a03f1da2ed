/*
 * Draws each kind of content as a card: a picture as the ground, with the name and at most two
 * lines of info on top. The rows come from the base class through this.list. A press emits the
 * whole item, whose picker the controller then opens.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { SimpleModeResourceTypeItem } from '../../../records/SimpleModeResourceTypeItem';

interface ResourceTypeEvents {
  onPressItem: [type: SimpleModeResourceTypeItem];
}

export class SimpleModeResourceTypeView extends ListPageView<SimpleModeResourceTypeItem, object, ResourceTypeEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('选择类型', null, null, { style: { borderBottomWidth: 0 } });

  /**
   * The picture must come before the texts, since later siblings are drawn over earlier ones. It
   * is stretched to the size of the card, even where that changes its proportions.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          {...this.list}
          renderItem={({ item }) => (
            <Card accessibilityLabel={item.name} style={styles.card} onPress={() => this.emit('onPressItem', item)}>
              <ImageView source={G_URI_IMAGE(item.bgUrl)} resizeMode="stretch" style={styles.ground} />
              <View style={styles.texts}>
                <Text style={styles.name}>{item.name}</Text>
                <Text numberOfLines={2} style={styles.info}>
                  {item.info}
                </Text>
              </View>
            </Card>
          )}
        />
      </Page>
    );
  }
}

/**
 * The ground is absolute and takes no room, so the texts decide the height. A card is at least 100
 * high and grows with longer text, and the ground, pinned to all four edges, grows with it.
 */
const styles = StyleSheet.create({
  card: { minHeight: 100 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  texts: { flex: 1, justifyContent: 'center', padding: 20 },
  name: ViewProps.TEXT_HEADING,
  // It stands on a picture.
  info: { ...ViewProps.TEXT_NOTE, marginTop: 4, color: ViewProps.COLOR_BODY },
});

/*
 * Shows broadcasters as cards in a list that can be pulled to refresh. Rows and list state come
 * from the base class through `this.list`, while presses and refreshes leave as events. The view
 * neither loads nor navigates.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';

/**
 * Only `uid` is required, as it is what opens the broadcaster; a card has to do without any of the
 * other fields.
 */
export interface Broadcaster {
  uid: number;
  cover?: string;
  name?: string;
  introduce?: string;
}

interface KOCListEvents {
  onPressItem: [broadcaster: Broadcaster];
}

export class AccountKOCListView extends ListPageView<Broadcaster, { title?: string }, KOCListEvents> {
  /**
   * Read once, when the view is constructed, so a later change of the arguments would not reach
   * the title.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title ?? '', null, null, {
    style: { borderBottomWidth: 0 },
  });

  private renderBroadcaster(broadcaster: Broadcaster): ReactNode {
    // The whole record is emitted on a press, not just the fields drawn here, since the listener
    // needs the `uid`.
    const { cover, name, introduce } = broadcaster;
    return (
      <Card>
        <Button accessibilityLabel={name} style={styles.row} onPress={() => this.emit('onPressItem', broadcaster)}>
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(cover)} style={styles.cover} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
              {name}
            </Text>
            <Text numberOfLines={2} style={ViewProps.TEXT_NOTE}>
              {introduce}
            </Text>
          </View>
          <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
        </Button>
      </Card>
    );
  }

  /**
   * Pulling down emits the same event as a reload, so both take one path in the controller.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          {...this.list}
          hideBottomView
          contentContainerStyle={styles.list}
          renderItem={({ item }) => this.renderBroadcaster(item)}
          onRefresh={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  list: { paddingBottom: ViewProps.SPACE },
  row: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  cover: { width: 80, height: 80, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 6 },
  arrow: { width: 12, height: 12 },
});

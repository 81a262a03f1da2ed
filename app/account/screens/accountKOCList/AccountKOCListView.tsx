import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView, pagedProps } from '@/widgets/lists/PListView';

export interface Broadcaster {
  uid: number;
  cover?: string;
  name?: string;
  introduce?: string;
}

interface KOCListEvents {
  onPressItem: [broadcaster: Broadcaster];
  onReloadPress: [];
}

export class AccountKOCListView extends BasePageView<{ title?: string }, KOCListEvents, PagedRows<Broadcaster>> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title ?? '', null, null, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;
  override state: PagedRows<Broadcaster> = NOTHING_LOADED;

  reloadData(broadcasters: PagedRows<Broadcaster>): void {
    this.setState(broadcasters);
  }

  private renderBroadcaster(broadcaster: Broadcaster): ReactNode {
    const { cover, name, introduce } = broadcaster;
    return (
      <Button accessibilityLabel={name} style={styles.row} onPress={() => this.emit('onPressItem', broadcaster)}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(cover)} style={styles.cover} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={2} style={styles.introduce}>
            {introduce}
          </Text>
        </View>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <PListView
          {...pagedProps(this.state)}
          hideBottomView
          contentContainerStyle={styles.list}
          renderItem={({ item }) => this.renderBroadcaster(item)}
          onRefresh={() => this.emit('onReloadPress')}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  list: { paddingHorizontal: 15, paddingTop: 12, paddingBottom: 12 + G_IOS_IPHONEX_MARGIN_BOTTOM, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', padding: 12, borderRadius: 12, backgroundColor: '#fff' },
  cover: { width: 80, height: 80, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 6 },
  name: { fontSize: 16, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  introduce: { fontSize: 13, lineHeight: 19, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 12, height: 12 },
});

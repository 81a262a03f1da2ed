import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { ListEmptyView } from '@/widgets/group/ListEmptyView';
import { LoadingPageView } from '@/widgets/pages/LoadingPageView';
import type { HiddenBaby } from '../../api/familyCalls';

interface HiddenListEvents {
  recorverBabyies: [baby: HiddenBaby];
}

export class AccountBabyHiddenListView extends LoadingPageView<unknown, HiddenListEvents, { babies: HiddenBaby[] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('隐藏列表', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;
  override state = { babies: [] as HiddenBaby[] };

  reloadData(babies: HiddenBaby[]): void {
    this.showLoaded({ babies });
  }

  private readonly renderBaby = (baby: HiddenBaby): ReactNode => (
    <View key={baby.uniformBabyId} style={styles.card}>
      <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(baby.avatarUrl)} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {baby.name}
      </Text>
      <NButton
        isBordered
        text="恢复显示"
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={() => this.emit('recorverBabyies', baby)}
      />
    </View>
  );

  protected override renderContent(): ReactNode {
    const { babies } = this.state;
    if (babies.length === 0) return <ListEmptyView info="暂无隐藏宝宝" style={styles.empty} />;
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.list}>
        {babies.map(this.renderBaby)}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.COLOR_BG },
  list: { padding: 15, paddingBottom: 15 + G_IOS_IPHONEX_MARGIN_BOTTOM, gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 14,
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  avatar: { width: 55, height: 55, borderRadius: 27.5, overflow: 'hidden' },
  name: { flex: 1, marginHorizontal: 12, fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  button: { width: 84, height: 32 },
  buttonText: { fontSize: 13, fontWeight: 'normal' },
  empty: { flex: 1, justifyContent: 'center' },
});

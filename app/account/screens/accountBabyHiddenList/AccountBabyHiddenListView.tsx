import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type LoadState, PageContent } from '@/common/screens/PageContent';
import { BasePageView, Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { ListEmptyView } from '@/widgets/group/ListEmptyView';
import type { HiddenBaby } from '../../api/familyCalls';

interface HiddenListEvents {
  recorverBabyies: [baby: HiddenBaby];
  onReloadPress: [];
}

interface HiddenListState {
  babies: HiddenBaby[];
  loadState: LoadState;
}

export class AccountBabyHiddenListView extends BasePageView<unknown, HiddenListEvents, HiddenListState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('隐藏列表', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override hasIPhoneXBottom = true;
  override state: HiddenListState = { babies: [], loadState: 'loading' };

  reloadData(babies: HiddenBaby[]): void {
    this.setState({ babies, loadState: 'loaded' });
  }

  /** Babies that are shown already stay. */
  showFailure(): void {
    this.setState(({ loadState }) => ({ loadState: loadState === 'loading' ? 'failed' : loadState }));
  }

  private readonly reload = (): void => {
    this.setState({ loadState: 'loading' });
    this.emit('onReloadPress');
  };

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

  override renderChildren(): ReactNode {
    const { babies, loadState } = this.state;
    return (
      <PageContent loadState={loadState} onReloadPress={this.reload}>
        {babies.length === 0 ? (
          <ListEmptyView info="暂无隐藏宝宝" style={styles.empty} />
        ) : (
          <ScrollView contentContainerStyle={styles.list}>{babies.map(this.renderBaby)}</ScrollView>
        )}
      </PageContent>
    );
  }
}

const styles = StyleSheet.create({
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

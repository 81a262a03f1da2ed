import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScheduleTypeEntry } from '@/domain/weekPlan/ScheduleTypeEntry';
import { BasePageView, type Loaded, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';

interface TypeEvents {
  onPressItem: [entry: ScheduleTypeEntry];
  onReloadPress: [];
}

export class ScheduleTypeView extends BasePageView<object, TypeEvents, Loaded<ScheduleTypeEntry[]>> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('学习任务'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state: Loaded<ScheduleTypeEntry[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<ScheduleTypeEntry[]>): void {
    this.setState({ value, status });
  }

  private readonly renderEntry = (entry: ScheduleTypeEntry): ReactNode => (
    <Button accessibilityLabel={entry.name} style={styles.card} onPress={() => this.emit('onPressItem', entry)}>
      <ImageView resizeMode="cover" source={G_URI_IMAGE(entry.bgUrl)} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {entry.name}
        </Text>
        <Text numberOfLines={1} style={styles.info}>
          {entry.info}
        </Text>
      </View>
      <ImageView resizeMode="contain" source={G_URI_IMAGE(entry.iconUrl)} style={styles.icon} />
    </Button>
  );

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PListView
          hideBottomView
          data={value}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => this.renderEntry(item)}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  list: { gap: 12, paddingVertical: ViewProps.SPACE, paddingHorizontal: ViewProps.SPACE },
  card: {
    height: 116,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: ViewProps.CORNER,
    overflow: 'hidden',
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  texts: { flex: 1, gap: 6, paddingLeft: 20 },
  name: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: '#FFF' },
  info: { fontSize: 14, lineHeight: 20, color: '#FFF' },
  icon: { width: 130, height: 116 },
});

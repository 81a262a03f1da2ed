import type { ReactNode } from 'react';
import { type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { SmallBabyEntity } from '../../records/SmallBabyEntity';

interface FamilyInheritEvents {
  onPressNewDevice: [];
  onPressOldDevice: [baby: SmallBabyEntity];
  onReloadPress: [];
}

interface FamilyInheritState {
  /** What the new device can take over. */
  deviceArray: SmallBabyEntity[];
  hasFailed: boolean;
}

interface DeviceCardProps {
  picture: ImageSourcePropType;
  title: string;
  text?: string;
  onPress: () => void;
}

const DeviceCard = ({ picture, title, text, onPress }: DeviceCardProps) => (
  <Button style={styles.card} onPress={onPress}>
    <ImageView source={picture} style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {text ? (
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      ) : null}
    </View>
    <ImageView source={G_IMAGE('icon_arrow_right.png')} style={styles.arrow} />
  </Button>
);

export class AccountFamilyInheritView extends BasePageView<unknown, FamilyInheritEvents, FamilyInheritState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('选择');
  override hasIPhoneXBottom = true;
  override state: FamilyInheritState = { deviceArray: [], hasFailed: false };

  reloadData(state: Partial<FamilyInheritState>): void {
    this.setState((previous) => ({ ...previous, ...state }));
  }

  override renderChildren(): ReactNode {
    return (
      <ScrollView style={[ViewProps.CONTAINER_NORMAL_STYLE, styles.page]} contentContainerStyle={styles.content}>
        <DeviceCard
          picture={G_IMAGE('icon_device_k1.png')}
          title="绑定为新设备"
          onPress={() => this.emit('onPressNewDevice')}
        />
        <Text accessibilityRole="header" style={styles.heading}>
          继承设备数据
        </Text>
        <Text style={styles.hint}>可以将新设备继承原有设备的数据，包括熏陶，日程等</Text>
        {this.state.hasFailed && (
          <Button style={styles.reload} onPress={() => this.emit('onReloadPress')}>
            <Text style={styles.reloadText}>数据加载失败，点击重新加载</Text>
          </Button>
        )}
        {this.state.deviceArray.map((baby) => (
          <DeviceCard
            key={baby.babyId}
            picture={G_URI_IMAGE(baby.icon)}
            title={baby.name}
            text={baby.hasDevice ? `已绑定设备:${baby.deviceId}` : '暂无绑定设备'}
            onPress={() => this.emit('onPressOldDevice', baby)}
          />
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.COLOR_BG },
  content: { padding: 15, paddingBottom: 15 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 84,
    marginBottom: 12,
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  picture: { width: 52, height: 52, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 14, gap: 5 },
  title: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  text: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 7, height: 12 },
  reload: { height: 60, alignItems: 'center', justifyContent: 'center' },
  reloadText: { fontSize: 14, color: ViewProps.COLOR_MAIN },
  heading: { marginTop: 12, fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  hint: { marginTop: 6, marginBottom: 14, fontSize: 13, lineHeight: 19, color: ViewProps.COLOR_SUBTITLE },
});

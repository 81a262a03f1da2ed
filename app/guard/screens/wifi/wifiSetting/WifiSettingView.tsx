import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DeviceOffline } from '../../../widgets/DeviceOffline';
import { isInUse, type SavedNetwork } from '../SavedNetwork';

interface WifiSettingEvents {
  onPressItem: [network: SavedNetwork];
  onPressDetail: [network: SavedNetwork];
  onPressAddWifi: [];
  onReloadPress: [];
}

interface WifiSettingState {
  /** Nothing until the device has sent it. */
  list?: SavedNetwork[];
  currentWifi: string;
  isOffline: boolean;
  /** The networks come over Bluetooth. */
  isCollectBle: boolean;
  hasFailed: boolean;
}

export class WifiSettingView extends StatePageView<object, WifiSettingEvents, WifiSettingState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('网络设置');
  override hasIPhoneXBottom = true;
  override state: WifiSettingState = { currentWifi: '', isOffline: false, isCollectBle: false, hasFailed: false };

  private readonly renderNetwork = (network: SavedNetwork, index: number): ReactNode => {
    const isUsed = isInUse(network, this.state.currentWifi);
    return (
      <Card key={index}>
        <Row
          left={
            <>
              {network.connect && <ImageView source={G_IMAGE('book_select.png')} style={styles.sign} />}
              <ImageView source={G_IMAGE('baby_device_wifi.png')} style={styles.sign} />
            </>
          }
          title={network.ssid}
          right={
            <View style={styles.buttons}>
              {!network.connect && <NButton isSmall text="连接" onPress={() => this.emit('onPressItem', network)} />}
              <NButton
                isBordered
                isSmall
                text={isUsed ? '查看' : '修改'}
                onPress={() => this.emit('onPressDetail', network)}
              />
            </View>
          }
        />
      </Card>
    );
  };

  override renderChildren(): ReactNode {
    const { list, isOffline, isCollectBle, hasFailed } = this.state;
    if (isOffline && !isCollectBle) {
      return (
        <Page>
          <DeviceOffline />
        </Page>
      );
    }
    return (
      <Page
        isFailed={hasFailed}
        onReloadPress={() => this.emit('onReloadPress')}
        bottom={
          <BottomBar>
            <NButton text="新增WIFI" disabled={!list} onPress={() => this.emit('onPressAddWifi')} />
          </BottomBar>
        }
      >
        {list?.map(this.renderNetwork)}
        {list?.length === 0 && <Empty text="暂无保存WiFi" />}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  sign: { width: 22, height: 22 },
  buttons: { flexDirection: 'row', gap: 8 },
});

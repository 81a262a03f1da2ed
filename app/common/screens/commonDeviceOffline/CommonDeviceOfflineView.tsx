import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Switch } from '@/widgets/basic/Switch';
import { IntroPage } from '@/widgets/media/IntroPage';
import { LoadingPageView } from '@/widgets/pages/LoadingPageView';

interface DeviceOfflineData {
  /** The power mode is shown. */
  display: boolean;
  powerSaving: boolean;
  tips: string;
  /** The web page about the device. */
  url: string;
  /** The device has a page for its modes. */
  isF2: boolean;
}

interface DeviceOfflineEvents {
  onPressSwitch: [];
  onPressDeviceMode: [];
}

export class CommonDeviceOfflineView extends LoadingPageView<unknown, DeviceOfflineEvents, DeviceOfflineData> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Velko不在线');
  override hasIPhoneXBottom = true;
  override state = { display: false, powerSaving: false, tips: '', url: '', isF2: false };

  reloadData(data: Partial<DeviceOfflineData>): void {
    this.showLoaded(data);
  }

  private renderDeviceMode(): ReactNode {
    return (
      <Button style={[styles.card, styles.row]} onPress={() => this.emit('onPressDeviceMode')}>
        <Text style={styles.title}>设备模式</Text>
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </Button>
    );
  }

  private renderPowerSaving(): ReactNode {
    const { powerSaving, tips } = this.state;
    return (
      <View style={styles.card}>
        <View style={styles.row}>
          <Text style={styles.title}>省电模式</Text>
          {/* It stays as it is: a press tells why. */}
          <View style={styles.offLimits}>
            <Switch
              accessibilityLabel="省电模式"
              value={powerSaving}
              onValueChange={() => this.emit('onPressSwitch')}
            />
          </View>
        </View>
        <Text style={styles.tips}>{tips}</Text>
      </View>
    );
  }

  protected override renderContent(): ReactNode {
    const { display, isF2, url } = this.state;
    return (
      <ScrollView>
        {display && (isF2 ? this.renderDeviceMode() : this.renderPowerSaving())}
        {url !== '' && <IntroPage disableWhiteList source={{ uri: url }} />}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  card: { marginBottom: 10, paddingHorizontal: 15, backgroundColor: ViewProps.BG_COLOR_2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  title: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  arrow: { width: 12, height: 12 },
  offLimits: { opacity: 0.5 },
  tips: { paddingBottom: 15, fontSize: 14, lineHeight: 22, color: ViewProps.COLOR_BODY },
});

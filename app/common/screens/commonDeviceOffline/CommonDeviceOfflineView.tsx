import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { IntroPage } from '@/widgets/media/IntroPage';
import { LoadingPageView } from '@/widgets/pages/LoadingPageView';

export interface DeviceOfflineData {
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

  reloadData(data: DeviceOfflineData): void {
    this.showLoaded(data);
  }

  private renderPower(): ReactNode {
    const { isF2, powerSaving, tips } = this.state;
    if (isF2) return <Row title="设备模式" onPress={() => this.emit('onPressDeviceMode')} />;
    return (
      <>
        {/* It stays as it is: a press tells why. */}
        <View style={styles.offLimits}>
          <Row title="省电模式" isOn={powerSaving} onSwitch={() => this.emit('onPressSwitch')} />
        </View>
        <Text style={styles.tips}>{tips}</Text>
      </>
    );
  }

  protected override renderContent(): ReactNode {
    const { display, url } = this.state;
    return (
      <Page>
        {display && <Card>{this.renderPower()}</Card>}
        {url !== '' && <IntroPage disableWhiteList source={{ uri: url }} />}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  offLimits: { opacity: 0.5 },
  tips: { ...ViewProps.TEXT_BODY, paddingHorizontal: ViewProps.SPACE, paddingBottom: ViewProps.SPACE },
});

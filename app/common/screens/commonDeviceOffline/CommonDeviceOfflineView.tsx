/*
 * Shows a card about the device's power or modes and, below it, a web page about the device. The
 * data arrives as one record in the state of `ValuePageView`, and presses leave as events for the
 * controller. What the card holds depends on `isF2`: a link to the mode page, or a dimmed switch
 * with an explanation under it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { IntroPage } from '@/widgets/media/IntroPage';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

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

/**
 * The controller also binds `onReloadPress`, which isn't declared here and so comes with
 * `ValuePageView`.
 */
interface DeviceOfflineEvents {
  onPressSwitch: [];
  onPressDeviceMode: [];
}

export class CommonDeviceOfflineView extends ValuePageView<DeviceOfflineData, unknown, DeviceOfflineEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Velko不在线');
  override hasIPhoneXBottom = true;

  private renderPower({ isF2, powerSaving, tips }: DeviceOfflineData): ReactNode {
    // Returns before the switch and the tips are reached, so the empty `tips` of such a device
    // never gets on the screen.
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

  override renderChildren(): ReactNode {
    // There is no value before the first load has ended, hence the optional access below. Until
    // then `Page` has just the loading props to go by.
    const { value } = this.state;
    return (
      <Page {...this.loading}>
        {value?.display && <Card>{this.renderPower(value)}</Card>}
        {value?.url && <IntroPage disableWhiteList source={{ uri: value.url }} />}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  offLimits: { opacity: 0.5 },
  tips: { ...ViewProps.TEXT_BODY, paddingHorizontal: ViewProps.SPACE, paddingBottom: ViewProps.SPACE },
});

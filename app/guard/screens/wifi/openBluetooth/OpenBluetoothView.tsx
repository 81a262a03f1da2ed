/*
 * Shows a moving picture on how to switch Bluetooth on and a button to say that it is done. The
 * page takes no one's word for it: the press goes to the controller, which asks for the state of
 * Bluetooth before it scans.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { MovingPicture } from '@/widgets/media/MovingPicture';

/**
 * The event carries nothing, as the controller already holds the command to send.
 */
export class OpenBluetoothView extends BasePageView<object, { onPressSave: [] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('开启蓝牙');
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="我已开启蓝牙" onPress={() => this.emit('onPressSave')} />
          </BottomBar>
        }
      >
        <MovingPicture name="ble_wifi.gif" accessibilityLabel="在手机设置中开启蓝牙" style={styles.guide} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  guide: { width: G_PD_WIDTH(300), height: G_PD_WIDTH(400), alignSelf: 'center', marginTop: 30 },
});

import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { IntroPage } from '@/widgets/media/IntroPage';
import { ModeSwitch } from '../ModeSwitch';
import { type LoadState, PageContent } from '../PageContent';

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
  onReloadPress: [];
}

export class CommonDeviceOfflineView extends BasePageView<
  unknown,
  DeviceOfflineEvents,
  DeviceOfflineData & { loadState: LoadState }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Velko不在线');
  override hasIPhoneXBottom = true;
  override state = {
    display: false,
    powerSaving: false,
    tips: '',
    url: '',
    isF2: false,
    loadState: 'loading' as LoadState,
  };

  reloadData(data: Partial<DeviceOfflineData>): void {
    this.setState((state) => ({ ...state, ...data, loadState: 'loaded' }));
  }

  showFailure(): void {
    this.setState({ loadState: 'failed' });
  }

  private readonly reload = (): void => {
    this.setState({ loadState: 'loading' });
    this.emit('onReloadPress');
  };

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
          <Button
            accessibilityRole="switch"
            accessibilityLabel="省电模式"
            accessibilityState={{ checked: powerSaving }}
            style={styles.switch}
            onPress={() => this.emit('onPressSwitch')}
          >
            {/* A switch that is off limits swallows the touches that the area around it answers. */}
            <View pointerEvents="none">
              <ModeSwitch disabled value={powerSaving} />
            </View>
          </Button>
        </View>
        <Text style={styles.tips}>{tips}</Text>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    const { display, isF2, url, loadState } = this.state;
    return (
      <PageContent loadState={loadState} onReloadPress={this.reload}>
        <ScrollView>
          {display && (isF2 ? this.renderDeviceMode() : this.renderPowerSaving())}
          {url !== '' && <IntroPage disableWhiteList source={{ uri: url }} />}
        </ScrollView>
      </PageContent>
    );
  }
}

const styles = StyleSheet.create({
  card: { marginBottom: 10, paddingHorizontal: 15, backgroundColor: ViewProps.BG_COLOR_2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  title: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  arrow: { width: 12, height: 12 },
  switch: { height: 44, justifyContent: 'center' },
  tips: { paddingBottom: 15, fontSize: 14, lineHeight: 22, color: ViewProps.COLOR_BODY },
});

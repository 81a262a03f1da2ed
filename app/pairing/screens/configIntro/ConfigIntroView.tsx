import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Consts, ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { WebPage } from '@/widgets/media/WebPage';
import { ConfirmToggle } from '../../widgets/ConfirmToggle';

interface ConfigIntroArgs {
  /** Signs the user in on the page. */
  getSignIn: () => Promise<string>;
}

interface ConfigIntroEvents {
  onPressConfirm: [];
}

/** What an upgrade does, to be read before it starts. */
export class ConfigIntroView extends BasePageView<ConfigIntroArgs, ConfigIntroEvents, { isConfirm: boolean }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('固件升级', undefined, undefined, {
    style: { borderBottomWidth: 0 },
  });
  override state = { isConfirm: false };

  override renderChildren(): ReactNode {
    const { isConfirm } = this.state;
    return (
      <View style={[ViewProps.CONTAINER_NORMAL_STYLE, styles.page]}>
        <WebPage
          source={{ uri: Consts.NET_CONFIG_URL.DEVICE_UPGRADE_Y1 }}
          scrollEnabled={false}
          style={styles.web}
          loadingStyle={styles.loading}
          getSignIn={this.props.args.getSignIn}
        />
        <View style={styles.bottom}>
          <ConfirmToggle isConfirm={isConfirm} onPress={() => this.setState({ isConfirm: !isConfirm })} />
          <NButton
            text="开始升级"
            disabled={!isConfirm}
            style={styles.button}
            onPress={() => this.emit('onPressConfirm')}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  web: { flex: 1 },
  loading: { bottom: undefined, height: 50 },
  bottom: { alignItems: 'center', paddingTop: 4, paddingBottom: 20 },
  button: { width: G_DP(240), height: 44, marginTop: 4 },
});

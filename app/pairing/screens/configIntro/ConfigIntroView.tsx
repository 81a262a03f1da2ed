/*
 * Shows a web page about the upgrade above a confirmation and a start button. The tick lives in
 * this view's state; the press goes out as `onPressConfirm`, and whether the upgrade may start is
 * decided by whoever listens. `getSignIn` is handed through to the web page unchanged.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Consts, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { WebPage } from '@/widgets/media/WebPage';
import { ConfirmToggle } from '../../widgets/ConfirmToggle';
import { PairingButtonRow } from '../../widgets/PairingButtonRow';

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
  /**
   * Starts unticked, so the button is disabled until the user has confirmed, and disabled again if
   * the tick is taken back.
   */
  override state = { isConfirm: false };

  /**
   * The toggle and the button go into the page's `bottom`, apart from the web page, which fills
   * the content area with `flex: 1`.
   */
  override renderChildren(): ReactNode {
    const { isConfirm } = this.state;
    return (
      <Page
        isFixed
        style={styles.page}
        bottom={
          <View style={styles.bottom}>
            <ConfirmToggle isConfirm={isConfirm} onPress={() => this.setState({ isConfirm: !isConfirm })} />
            <PairingButtonRow
              center={{ title: '开始升级', disabled: !isConfirm, onPress: () => this.emit('onPressConfirm') }}
            />
          </View>
        }
      >
        <WebPage
          source={{ uri: Consts.NET_CONFIG_URL.DEVICE_UPGRADE_Y1 }}
          scrollEnabled={false}
          style={styles.web}
          loadingStyle={styles.loading}
          getSignIn={this.props.args.getSignIn}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  web: { flex: 1 },
  loading: { bottom: undefined, height: 50 },
  bottom: { alignItems: 'center' },
});

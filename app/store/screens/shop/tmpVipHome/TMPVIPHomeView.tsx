/*
 * Fills the screen with a web page and turns the texts it posts into two events for the
 * controller. The plain text `doGoBack` becomes `onBackPress`; any other is read as JSON and
 * becomes `onWebPress` if it has a code. The native back button sends the same `onBackPress` and
 * goes away once loading has ended.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { getJSON } from '@/framework/utils/records';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { WebPage } from '@/widgets/media/WebPage';
import { webSignIn } from '@/widgets/media/webSignIn';

/**
 * Made once for the module, so each render hands the web page the same value.
 */
const getSignIn = webSignIn('  ');

interface VipEvents {
  onBackPress: [];
  onWebPress: [jump: JumpRecord];
}

/** The web page fills the screen, and has a back button of its own. Until it is there, the screen has one. */
export class TMPVIPHomeView extends BasePageView<object, VipEvents, { isLoaded: boolean }> {
  override hasIPhoneXBottom = true;
  override state = { isLoaded: false };

  private readonly handleMessage = (text: string): void => {
    if (text === 'doGoBack') {
      this.emit('onBackPress');
      return;
    }
    // The empty object stands in when the text gives no record: `code` is then undefined and
    // nothing is sent.
    const { code, params } = getJSON<Partial<JumpRecord>>(text) ?? {};
    // Only `code` and `params` go on, other fields of the message are dropped. An empty code
    // counts as none.
    if (code) this.emit('onWebPress', { code, params });
  };

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <WebPage
          source={{ uri: WEB_PAGES.membersArea }}
          style={styles.page}
          getSignIn={getSignIn}
          onMessage={this.handleMessage}
          onLoadEnd={() => this.setState({ isLoaded: true })}
        />
        {!this.state.isLoaded && (
          <Button accessibilityLabel="返回" style={styles.back} onPress={() => this.emit('onBackPress')}>
            <ImageView source={G_IMAGE('icon_navi_back.png')} style={styles.arrow} />
          </Button>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  back: {
    position: 'absolute',
    top: G_STATUS_HEIGHT,
    left: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: { width: 8, height: 16 },
});

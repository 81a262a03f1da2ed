import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { WEB_PAGES } from '@/framework/utils/addresses';
import { getJSON } from '@/framework/utils/records';
import { WebPage } from '@/widgets/media/WebPage';
import { webSignIn } from '@/widgets/media/webSignIn';

const getSignIn = webSignIn('  ');

interface VipEvents {
  onBackPress: [];
  onWebPress: [jump: JumpRecord];
}

/** The web page fills the screen, and has a back button of its own. */
export class TMPVIPHomeView extends BasePageView<object, VipEvents> {
  override hasIPhoneXBottom = true;

  private readonly handleMessage = (text: string): void => {
    if (text === 'doGoBack') {
      this.emit('onBackPress');
      return;
    }
    const { code, params } = getJSON<Partial<JumpRecord>>(text) ?? {};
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
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } });

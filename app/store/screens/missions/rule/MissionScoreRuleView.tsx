/*
 * Shows the coin rules as a web page at the address given by the page's arguments.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { WebPage } from '@/widgets/media/WebPage';

export class MissionScoreRuleView extends BasePageView<{ url?: string }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币规则');
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // A missing or empty url becomes a null source, so WebPage is not handed an object with an
    // unusable address.
    const { url } = this.props.args;
    return (
      <Page isFixed style={styles.page}>
        <WebPage acceptsOtherCookies source={url ? { uri: url } : null} style={styles.rules} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  rules: { flex: 1 },
});

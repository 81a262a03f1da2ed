/*
 * Shows one web page under a titled bar, with its source in state so that it can be replaced after
 * mounting.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { WebPage, type WebSource } from '@/widgets/media/WebPage';

interface CommonWebHomeArgs {
  source: WebSource | null;
  title?: string;
  scrollEnabled?: boolean;
}

export class CommonWebHomeView extends BasePageView<CommonWebHomeArgs, object, { source: WebSource | null }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state = { source: this.props.args.source };

  /**
   * A null or missing source is ignored, so the page on show stays; args keep the first source
   * either way.
   */
  refreshSource(source?: WebSource | null): void {
    if (source) this.setState({ source });
  }

  override renderChildren(): ReactNode {
    // Only an explicit false stops scrolling; a scrollEnabled that is left out counts as true.
    return (
      <Page isFixed style={styles.page}>
        <WebPage
          acceptsOtherCookies
          source={this.state.source}
          scrollEnabled={this.props.args.scrollEnabled !== false}
          style={styles.web}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  web: { flex: 1 },
});

/*
 * Shows the outcome of an exchange as a picture with a heading, then an optional message and a
 * button that leads back. Everything comes from the arguments the page was opened with; the view
 * has no state of its own. The button just emits `onBackPress` and leaves the closing to the
 * controller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';

export interface ExchangeResult {
  /** "success", or any other text for a failure. Without one no outcome is shown. */
  result?: string;
  msg?: string;
}

export class CommonExchangeResultView extends BasePageView<ExchangeResult, { onBackPress: [] }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('商品兑换');

  private renderOutcome(): ReactNode {
    const { result } = this.props.args;
    // An absent or empty result leaves out the picture and the heading together, while the message
    // and the button still show.
    if (!result) return null;
    // The comparison is exact: 'success' brings the success picture and heading, while 'Success'
    // or 'ok' counts as a failure.
    const isSuccess = result === 'success';
    const picture = isSuccess ? 'icon_exchange_result_success_1.png' : 'icon_exchange_result_failed_1.png';
    return (
      <>
        <ImageView source={G_IMAGE(picture)} style={styles.picture} />
        <Text accessibilityRole="header" style={styles.outcome}>
          {isSuccess ? '兑换成功' : '兑换失败'}
        </Text>
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { msg } = this.props.args;
    return (
      <Page style={styles.page}>
        {this.renderOutcome()}
        {Boolean(msg) && <Text style={styles.message}>温馨提示:{msg}</Text>}
        <NButton text="返回" style={styles.button} onPress={() => this.emit('onBackPress')} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  picture: { alignSelf: 'center', width: 200, height: 133, marginTop: 60 },
  outcome: { marginTop: 24, fontSize: 20, fontWeight: 'bold', textAlign: 'center', color: ViewProps.COLOR_TITLE },
  message: { ...ViewProps.TEXT_BODY, marginTop: 12, marginHorizontal: 20, textAlign: 'center' },
  button: { marginTop: 60, marginHorizontal: ViewProps.SPACE },
});

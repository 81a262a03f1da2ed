/*
 * Shows how a payment has ended, from the texts and the optional picture in its arguments. It
 * decides nothing itself: the button emits onBackPress, and the controller that opened the view
 * does the leaving.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, NETWORK_FAILURE_TEXT, Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import type { PayResultParams } from './PayResultController';

const NO_NETWORK = '网络链接错误，请检查网络后重新支付';

export class PayResultView extends BasePageView<PayResultParams, { onBackPress: [] }> {
  /**
   * Field initialisers run after the base constructor, so the props can be read here.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title ?? '');
  override hasIPhoneXBottom = true;

  /**
   * An info that is empty or just the general network text gives way to NO_NETWORK, so an outcome
   * that has nothing to do with the network must bring its own info.
   */
  override renderChildren(): ReactNode {
    const { result, info, image } = this.props.args;
    return (
      <Page style={styles.page}>
        <View style={styles.result}>
          {image && <ImageView source={G_IMAGE(image)} style={styles.picture} />}
          <Text accessibilityRole="header" style={styles.title}>
            {result}
          </Text>
          <Text style={styles.info}>{!info || info === NETWORK_FAILURE_TEXT ? NO_NETWORK : info}</Text>
          <NButton text="返回" style={styles.back} onPress={() => this.emit('onBackPress')} />
        </View>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  result: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 30 },
  picture: { width: 120, height: 120 },
  title: { marginTop: 24, fontSize: 22, lineHeight: 30, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  info: { ...ViewProps.TEXT_BODY, marginTop: 12, textAlign: 'center' },
  back: { width: '100%', marginTop: 48 },
});

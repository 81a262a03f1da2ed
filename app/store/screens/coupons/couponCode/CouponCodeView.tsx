/*
 * Shows the boxes for the code and, beneath them, the coupon that the controller has found. Typing
 * and the press of the button go out as events, and the coupon comes back through `refreshCoupon`.
 * Whether there is one decides between the hint on one side and the result with its button on the
 * other.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { BasePageView, Text, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { CouponCell } from '../../../widgets/CouponCell';
import { CouponCodeInput } from './CouponCodeInput';

interface CouponCodeEvents {
  onChangeText: [code: string];
  onEnterPress: [];
}

export class CouponCodeView extends BasePageView<{ codes: string }, CouponCodeEvents, { coupon?: Coupon }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('激活码');
  override hasIPhoneXBottom = true;
  override state: { coupon?: Coupon } = {};

  /**
   * Undefined takes the coupon away again, and the button with it.
   */
  refreshCoupon(coupon: Coupon | undefined): void {
    this.setState({ coupon });
  }

  /**
   * The cell gets a copy with `isValid` set, whatever the record says; the coupon in the state
   * stays unchanged.
   */
  private renderCoupon(coupon: Coupon): ReactNode {
    return (
      <>
        <SectionTitle hasBar title="搜索结果" />
        <CouponCell coupon={{ ...coupon, isValid: true }} />
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { coupon } = this.state;
    const button = coupon && (
      <BottomBar>
        <NButton text="确定激活" onPress={() => this.emit('onEnterPress')} />
      </BottomBar>
    );
    // The hint leaves its place among the children empty when it goes, so React keeps the same
    // input, with what was typed.
    return (
      <Page bottom={button}>
        {!coupon && <Text style={styles.hint}>请输入16位激活码，字母不区分大小写</Text>}
        <CouponCodeInput code={this.props.args.codes} onChangeText={(code) => this.emit('onChangeText', code)} />
        {coupon && this.renderCoupon(coupon)}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  hint: { ...ViewProps.TEXT_NOTE, marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
});

/*
 * Draws the coupons for an order in up to two sections, below a row for taking none. Only usable
 * coupons react to a tap, and a tap merely emits an event. The mark moves when refreshSelected
 * puts a new index into the state, which the rows and the header compare with their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CouponCategory, NO_CHOICE } from '@/domain/coins/records/CommodityEntity';
import type { Coupon } from '@/domain/coins/records/CouponEntity';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { CouponCell } from '../../../widgets/CouponCell';

interface SelectCouponArgs {
  categoryCoupon?: CouponCategory;
  selectedIndex: number;
}

interface SelectCouponEvents {
  onCouponCellPress: [coupon: Coupon, index: number];
  onHeaderPress: [];
}

interface CouponSection {
  title: string;
  isUsable: boolean;
  data: Coupon[];
}

export class SelectCouponView extends BasePageView<SelectCouponArgs, SelectCouponEvents, { selectedIndex: number }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.categoryCoupon?.categoryName ?? '优惠券');
  override hasIPhoneXBottom = true;
  /**
   * Taken from the args once, when the view is created; after that only refreshSelected changes
   * it.
   */
  override state = { selectedIndex: this.props.args.selectedIndex };

  refreshSelected(selectedIndex: number): void {
    this.setState({ selectedIndex });
  }

  private get sections(): CouponSection[] {
    const { usable, unusable } = this.props.args.categoryCoupon ?? {};
    // The default covers a missing list and `??` a null one, to which a default doesn't apply. Two
    // usable coupons give the title '可用优惠券(2)', none gives '可用优惠券(0)'.
    const makeSection = (name: string, isUsable: boolean, coupons: Coupon[] | null = []): CouponSection => ({
      title: `${name}(${coupons?.length ?? 0})`,
      isUsable,
      // The sections alone tell what can be used here.
      data: (coupons ?? []).map((coupon) => ({ ...coupon, isValid: true })),
    });
    const rest = makeSection('不可用优惠券', false, unusable);
    // The usable section stays even when it is empty; the other one appears only if it has
    // coupons.
    return [makeSection('可用优惠券', true, usable), ...(rest.data.length > 0 ? [rest] : [])];
  }

  /**
   * `index` counts within a section, so the second coupon of either section has 1. Only the usable
   * branch compares it with the selected index; otherwise an unusable coupon at the same position
   * would be marked too.
   */
  private readonly renderCoupon = ({
    item,
    index,
    section,
  }: {
    item: Coupon;
    index: number;
    section: CouponSection;
  }) =>
    section.isUsable ? (
      <CouponCell
        coupon={item}
        index={index}
        isSelected={index === this.state.selectedIndex}
        onPress={({ coupon }) => this.emit('onCouponCellPress', coupon, index)}
      />
    ) : (
      <CouponCell coupon={item} nameStyle={styles.unusable} valueStyle={styles.unusable} />
    );

  private renderHeader(): ReactNode {
    return (
      <Card>
        <Row
          title="不使用优惠券"
          isChecked={this.state.selectedIndex === NO_CHOICE}
          onPress={() => this.emit('onHeaderPress')}
        />
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <VLKSectionList
          sections={this.sections}
          renderItem={this.renderCoupon}
          renderSectionHeader={({ section }) => (
            <Text accessibilityRole="header" style={styles.title}>
              {section.title}
            </Text>
          )}
          ListHeaderComponent={<View>{this.renderHeader()}</View>}
          ListFooterComponent={<NoMoreFooter text="没有更多数据啦~" />}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  title: { ...ViewProps.TEXT_NOTE, marginTop: 20, marginBottom: -4, marginHorizontal: ViewProps.SPACE },
  unusable: { color: '#ACACAC' },
});

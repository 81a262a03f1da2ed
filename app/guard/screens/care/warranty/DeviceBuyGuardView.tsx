/*
 * Shows the warranty page of one device: its activation and expiry dates, the protection plans
 * that apply to it, and the service rows. The base class supplies value and status, and the page
 * draws from them without changing them. Presses leave as events, so whoever listens decides what
 * a reload, a service request or a device reset does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { Warranty } from './Warranty';

interface WarrantyEvents {
  onService: [];
  onResetDevice: [];
}

export class DeviceBuyGuardView extends ValuePageView<Warranty, { isSupportRecoverSetting: boolean }, WarrantyEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('设备保障');
  override hasIPhoneXBottom = true;

  /**
   * Without a state the title row has no text at its right, as with the first plan, which passes
   * none.
   */
  private renderPlan(title: string, text: string, state?: string): ReactNode {
    return (
      <Card>
        <Row title={title} value={state} />
        <View style={styles.line} />
        <Text style={styles.text}>{text}</Text>
      </Card>
    );
  }

  private renderWarranty(warranty: Warranty): ReactNode {
    // An extended warranty takes precedence over the free one. With an empty expireSuperDate the
    // free date is used, and with both empty the row stays blank. A firstBound of 0 is kept from
    // the formatter, which would otherwise be handed the start of 1970. The second plan also stays
    // visible when nothing can be bought, as long as official has a text to show.
    const { firstBound, expireFreeQualityDate, expireSuperDate, isCanBuy, official } = warranty;
    const end = expireSuperDate || expireFreeQualityDate;
    return (
      <>
        <SectionTitle title="设备数据" />
        <Card>
          <Row title="设备激活日期" value={firstBound > 0 ? Utils.formatDateString(firstBound, 'yyyy-mm-dd') : ''} />
          <Row title="设备保修有效期至" value={end ? Utils.formatDateString(end, 'yyyy-mm-dd HH:MM:ss') : ''} />
        </Card>
        {isCanBuy && this.renderPlan('无忧计划', warranty.carefreeForThreeText)}
        {(isCanBuy || official !== '') && this.renderPlan('只换不修', warranty.careSwapText, official)}
      </>
    );
  }

  /**
   * The paid repair and service rows don't depend on the warranty, so they remain usable when
   * loading it has failed.
   */
  override renderChildren(): ReactNode {
    const { value, status } = this.state;
    return (
      <Page isLoading={status === 'loading'}>
        {status === 'failed' && <NotLoaded text="保障信息没有加载出来" onPress={() => this.emit('onReloadPress')} />}
        {value && this.renderWarranty(value)}
        <Card>
          <Row title="付费维修" value="可用" />
          <Row title="专享客服服务" value="联系客服" onPress={() => this.emit('onService')} />
        </Card>
        {this.props.args.isSupportRecoverSetting && (
          <>
            <SectionTitle title="其他" />
            <Card>
              <Row title="恢复出厂设置" onPress={() => this.emit('onResetDevice')} />
            </Card>
          </>
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  line: {
    height: 0,
    marginHorizontal: ViewProps.SPACE,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: ViewProps.COLOR_SPLIT,
  },
  text: { ...ViewProps.TEXT_NOTE, padding: ViewProps.SPACE },
});

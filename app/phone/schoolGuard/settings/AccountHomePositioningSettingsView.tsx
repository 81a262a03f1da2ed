/*
 * Shows the parts of the guard as four rows above one button and turns the taps into events. The
 * guard comes from the state of ValuePageView; until it is there, the rows are left out and the
 * button is disabled. The button reads differently for a guard that is on, but emits the same
 * event.
 */
import type { ReactNode } from 'react';
import { joinTimes, type SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

/**
 * The events carry no data: the controller takes the guard from its own loaded value, which may be
 * newer than the one drawn.
 */
interface PositioningEvents {
  onPressUpTiem: [];
  onPressUpFamilyAddress: [];
  onPressUpSchoolAddress: [];
  onPressUpWifi: [];
  onPressSwitch: [];
}

export class AccountHomePositioningSettingsView extends ValuePageView<SchoolGuardEntity, object, PositioningEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('上学守护');
  override hasIPhoneXBottom = true;

  private renderGuard(guard: SchoolGuardEntity): ReactNode {
    const { amSchoolStart, amSchoolEnd, pmSchoolStart, pmSchoolEnd, familyAddress, schoolAddress, wifiName } = guard;
    // Without a morning start the guard counts as having no times, and the row gets an empty list.
    // Otherwise both spans go into one text, so that an afternoon from 13:50 to 17:30 ends it with
    // 13:50-17:30.
    const times =
      amSchoolStart && [joinTimes(amSchoolStart, amSchoolEnd), joinTimes(pmSchoolStart, pmSchoolEnd)].join('    ');
    return (
      <>
        <Notice text="在网络状态下才能定位到孩子的位置；当孩子到达或离开时，将收到孩子的通知提醒，即使宝贝不在身边也不用担心啦～" />
        <Card>
          <Row title="守护时间" lines={times || []} onPress={() => this.emit('onPressUpTiem')} />
          <Row title="家庭地址" value={familyAddress} onPress={() => this.emit('onPressUpFamilyAddress')} />
          <Row title="学校地址" value={schoolAddress} onPress={() => this.emit('onPressUpSchoolAddress')} />
          <Row title="家里Wi-Fi" value={wifiName} onPress={() => this.emit('onPressUpWifi')} />
        </Card>
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { value: guard } = this.state;
    // All four parts must be set before the guard can be saved, and an empty text counts as
    // missing. The morning start stands for all the times, as it does in renderGuard.
    const isComplete = guard?.amSchoolStart && guard.familyAddress && guard.schoolAddress && guard.wifiName;
    return (
      <Page
        {...this.loading}
        bottom={
          <BottomBar>
            <NButton
              text={guard?.enable ? '保存' : '开启守护'}
              disabled={!isComplete}
              onPress={() => this.emit('onPressSwitch')}
            />
          </BottomBar>
        }
      >
        {guard && this.renderGuard(guard)}
      </Page>
    );
  }
}

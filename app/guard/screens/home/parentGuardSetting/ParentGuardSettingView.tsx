/*
 * Draws the shorter settings page: the device with its lock, the daily limit and the parents'
 * password. renderChildren shows either the notice for a missing device or the page, which has no
 * content until the rules are loaded. renderRules reads the setting for today's type of day beside
 * values that belong to the rules as a whole, such as the time left. Changes are sent out as
 * events with the values on show.
 */
import type { ReactNode } from 'react';
import { dayTypeOf, type ParentGuardConfig, useSettingOf } from '@/domain/parentRules/ParentGuardConfig';
import { type Loaded, ViewProps } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import { NoDevice } from '../../../widgets/NoDevice';
import { maskPassword } from '../../passwords/maskPassword';
import { GuardedDeviceHeader } from '../GuardedDeviceHeader';
import { describeUseTime } from './describeUseTime';

/** The devices that have this page take no other password. */
const PASSWORD_LENGTH = 6;

interface GuardSettingEvents {
  /**
   * The present state of the lock; the receiver works out the opposite.
   */
  onPressLock: [childLock: boolean];
  onSwitchTodayUseTime: [isOn: boolean, useLimitDaily: number];
  /**
   * In seconds and unrounded. A limit of 5430 is shown as 91 minutes, since 5430 / 60 = 90.5 is
   * rounded up, yet 5430 is what the event carries.
   */
  onPressModifyTodayUseTime: [useLimitDaily: number];
  onPressTemporaryModifyUseTime: [todayAppendedDuration: number];
  onPressModifyParentPassword: [];
}

interface GuardSettingState extends Loaded<ParentGuardConfig> {
  isOnline: boolean;
}

export class ParentGuardSettingView extends ValuePageView<
  ParentGuardConfig,
  { hasDevice: boolean },
  GuardSettingEvents,
  GuardSettingState
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('家长守护'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  /**
   * Taken as online until the first answer arrives.
   */
  override state: GuardSettingState = { status: 'loading', isOnline: true };

  /**
   * The rows for the daily time and for what is left appear just while the limit is on. A password
   * of six characters is shown masked; one of any other length, say four, counts as not set and
   * the row invites the parent to set one.
   */
  private renderRules(rules: ParentGuardConfig): ReactNode {
    const { childLock, unlockPwd, restUseDuration, todayAppendedDuration } = rules;
    // The type of day is read anew at each render, so the rows follow the change of day once the
    // page is drawn again.
    const { limitDeviceUse, useLimitDaily } = useSettingOf(rules, dayTypeOf(deviceTime()));
    return (
      <>
        <GuardedDeviceHeader
          picture="icon_device_vlkd2.png"
          name="Pagoro2"
          isOnline={this.state.isOnline}
          childLock={childLock}
          onPressLock={() => this.emit('onPressLock', childLock)}
        />
        <Card>
          <Row
            title="整机时长限制"
            lines="所有应用每天的可用总时长"
            isOn={limitDeviceUse}
            onSwitch={(isOn) => this.emit('onSwitchTodayUseTime', isOn, useLimitDaily)}
          />
          {limitDeviceUse && (
            <>
              <Row
                title="每日可用时长"
                value={describeUseTime(useLimitDaily)}
                onPress={() => this.emit('onPressModifyTodayUseTime', useLimitDaily)}
              />
              <Row
                title="今日剩余"
                lines={describeUseTime(restUseDuration)}
                value="临时修改时长"
                onPress={() => this.emit('onPressTemporaryModifyUseTime', todayAppendedDuration)}
              />
            </>
          )}
        </Card>
        <Card>
          <Row
            title="家长密码"
            value={unlockPwd.length === PASSWORD_LENGTH ? maskPassword(unlockPwd) : '去设置'}
            onPress={() => this.emit('onPressModifyParentPassword')}
          />
        </Card>
      </>
    );
  }

  /**
   * The check for a device comes first, so that without one no loading or failure is shown.
   */
  override renderChildren(): ReactNode {
    const { value } = this.state;
    if (!this.props.args.hasDevice) return <NoDevice />;
    return <Page {...this.loading}>{value && this.renderRules(value)}</Page>;
  }
}

import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';

interface LockScreenEvents {
  passwordItem: [];
  lockItem: [minutes: number];
}

interface LockScreenState {
  enable: boolean;
  /** The minutes after which the device locks itself. */
  delayLock: number;
}

export class DeviceLockScreenView extends BasePageView<object, LockScreenEvents, LockScreenState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('锁屏守护');
  override hasIPhoneXBottom = true;
  override state: LockScreenState = { enable: false, delayLock: 15 };

  reloadData(delayLock: number): void {
    this.setState({ delayLock });
  }

  override renderChildren(): ReactNode {
    const { enable, delayLock } = this.state;
    return (
      <Page>
        <Card>
          <Row
            title="整机时长限制"
            lines="所有应用每天的可用总时长"
            isOn={enable}
            onSwitch={(isOn) => this.setState({ enable: isOn })}
          />
        </Card>
        <Card>
          <Row title="锁屏密码" value="去设置" onPress={() => this.emit('passwordItem')} />
          <Row title="自动锁定" value={`${delayLock}分钟`} onPress={() => this.emit('lockItem', delayLock)} />
        </Card>
      </Page>
    );
  }
}

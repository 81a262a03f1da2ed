import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { maskPassword } from '../maskPassword';

interface ParentPasswordState {
  unlockPwd?: string;
  status: LoadedStatus;
}

interface ParentPasswordEvents {
  onPressParentPassword: [];
  onReloadPress: [];
}

export class DeviceParentPasswordView extends StatePageView<object, ParentPasswordEvents, ParentPasswordState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('家长密码');
  override hasIPhoneXBottom = true;
  override state: ParentPasswordState = { status: 'loading' };

  override renderChildren(): ReactNode {
    const { unlockPwd, status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <Card>
          <Row title="家长密码" lines="部分功能需家长操作时，需输入家长密码" />
          <Row
            title="家长密码"
            value={maskPassword(unlockPwd) || '设置密码'}
            onPress={() => this.emit('onPressParentPassword')}
          />
        </Card>
      </Page>
    );
  }
}

import type { ReactNode } from 'react';
import { isShortNumberWrong, ShortNumberNote, ShortNumberRow } from '@/domain/phoneBook/ShortNumberRow';
import { BasePageView, DApplication, ViewProps } from '@/framework';
import { cleanNumber } from '@/framework/utils/texts';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Card } from '@/widgets/basic/Card';
import { InputRow } from '@/widgets/basic/InputRow';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';

export interface DeviceNumbers {
  phoneNumber: string;
  shortPhoneNumber: string;
}

interface DeviceNumberArgs {
  phone: string;
  shortPhone?: string;
}

interface DeviceNumberEvents {
  onPressUpdatePhone: [numbers: DeviceNumbers];
  onPressIsModified: [];
  onPressShowTips: [];
}

interface DeviceNumberState extends DeviceNumbers {
  /** Nobody has explained the short number yet. */
  isFirstSetFamilyNumber: boolean;
}

export class AccountModifyDevicePhoneView extends BasePageView<
  DeviceNumberArgs,
  DeviceNumberEvents,
  DeviceNumberState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('电话');
  override hasIPhoneXBottom = true;
  override state: DeviceNumberState = {
    phoneNumber: this.props.args.phone,
    shortPhoneNumber: this.props.args.shortPhone ?? '',
    isFirstSetFamilyNumber: this.props.args.shortPhone === '',
  };

  updataSetFamilyNumber(isFirstSetFamilyNumber: boolean): void {
    this.setState({ isFirstSetFamilyNumber });
  }

  private write(numbers: Partial<DeviceNumbers>): void {
    this.setState(numbers as DeviceNumbers);
    this.emit('onPressIsModified');
  }

  private readonly save = (): void => {
    const { shortPhoneNumber } = this.state;
    const phoneNumber = cleanNumber(this.state.phoneNumber);
    if (!phoneNumber) DApplication.showToast('请输入手机号码哦！');
    else if (isShortNumberWrong(shortPhoneNumber)) DApplication.showToast('请输入2-6位亲情号哦！');
    else this.emit('onPressUpdatePhone', { phoneNumber, shortPhoneNumber });
  };

  override renderChildren(): ReactNode {
    const { phoneNumber, shortPhoneNumber, isFirstSetFamilyNumber } = this.state;
    return (
      <Page
        bottom={
          <BottomBar>
            <NButton text="保存" onPress={this.save} />
          </BottomBar>
        }
      >
        <Card>
          <InputRow
            title="电话号码"
            placeholder="请输入手机号"
            keyboardType="phone-pad"
            value={phoneNumber}
            onChangeText={(text) => this.write({ phoneNumber: text })}
          />
          <ShortNumberRow
            placeholder="可选填"
            value={shortPhoneNumber}
            onExplain={isFirstSetFamilyNumber ? () => this.emit('onPressShowTips') : undefined}
            onChangeText={(text) => this.write({ shortPhoneNumber: text })}
          />
        </Card>
        <ShortNumberNote />
      </Page>
    );
  }
}

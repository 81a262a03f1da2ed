import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { explainShortNumber } from '@/domain/phoneBook/explainShortNumber';
import { devicePhone } from '@/domain/phoneBook/sharedPhone';
import { BaseController, type RefreshesOpener } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountModifyDevicePhoneView, type DeviceNumbers } from './AccountModifyDevicePhoneView';

interface DeviceNumberParams extends RefreshesOpener {
  phone?: string;
  shortPhone?: string;
}

/** The number of the card in the device. */
export class AccountModifyDevicePhoneController extends BaseController<DeviceNumberParams> {
  /** The numbers in the form are those of one device. */
  override readonly whenSwitched = 'close';

  private isModified = false;

  override async controllerMount({ phone = '', shortPhone }: DeviceNumberParams): Promise<void> {
    const page = await this.initPageView(AccountModifyDevicePhoneView, { phone, shortPhone });
    page
      .on('onPressUpdatePhone', (numbers) => void this.save(numbers))
      .on('onPressIsModified', () => {
        this.isModified = true;
      })
      .on('onPressShowTips', () => explainShortNumber(this, () => page.updataSetFamilyNumber(false)));
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isModified || askToLeave(this, '确定要放弃编辑吗?', { title: '提示', leave: '确定' });
  }

  private async save(numbers: DeviceNumbers): Promise<void> {
    if (this.isModified) {
      if (!(await callOnce(this, () => PhoneApi.postUpdateDevicePhone(numbers)))) return;
      devicePhone.adjust(this, (phone) => ({ ...phone, ...numbers }));
      this.emitCallbackListener('refreshCallback', {});
    }
    this.dissmissViewController();
  }
}

import { DeviceCallLogEntity, DeviceSMSEntity } from '@/domain/devicePhone/DeviceCallLogEntity';
import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { BaseController, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { AccountPhoneCallLogView } from './AccountPhoneCallLogView';

interface CallLogParams {
  /** 1 opens the messages. */
  pageIndex?: number;
}

/** With whom the device has talked lately, and what it was written. */
export class AccountPhoneCallLogController extends BaseController<CallLogParams, AccountPhoneCallLogView> {
  private readonly calls = new LoadedValue<DeviceCallLogEntity[]>(this, {
    load: async () => DeviceCallLogEntity.entitysWithArray((await PhoneApi.getDeviceCallLog()).data),
    show: (calls) => this.viewPage?.reloadData({ calls }),
  });
  private readonly messages = new LoadedValue<DeviceSMSEntity[]>(this, {
    load: async () => DeviceSMSEntity.entitysWithArray((await PhoneApi.getDeviceSMSList()).data),
    show: (messages) => this.viewPage?.reloadData({ messages }),
  });

  override async controllerMount({ pageIndex }: CallLogParams): Promise<void> {
    const firstTab = pageIndex === 1 ? 1 : 0;
    const page = await this.initPageView(AccountPhoneCallLogView, { firstTab, isMax: await DeviceUtil.isTypeOfMax() });
    page
      .on('onChangeTab', (tab) => this.showTab(tab))
      .on('onPressAddContacts', (phoneNumber) => this.addContact(phoneNumber))
      .on('onReloadPress', (tab) => this.listOf(tab).reload());
    this.showTab(firstTab);
  }

  private listOf(tab: number) {
    return tab === 1 ? this.messages : this.calls;
  }

  /** A list that is there is not loaded again. */
  private showTab(tab: number): void {
    const list = this.listOf(tab);
    if (!list.value) list.reload();
  }

  private addContact(phoneNumber: string): void {
    const contactInfo = { uid: 0, phoneNumber };
    const params = { contactInfo, addContacts: true, refreshCallback: this.calls.refresh };
    this.openPage('MemoryContactsInformation', params);
  }
}

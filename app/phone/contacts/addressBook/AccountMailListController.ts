import { BaseController, DApplication, LoadedValue } from '@/framework';
import { getHost, isAndroidHost, type PhoneContact, VLKNativePlugin } from '@/framework/host';
import { confirm } from '@/widgets/flows/confirm';
import { untilBack } from '@/widgets/permission/untilBack';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { AccountMailListView } from './AccountMailListView';
import { numbersOf } from './numbersOf';

const REFUSED = {
  ios: '请在iPhone的"设置"——"Velko"功能中，开启通讯录才能获取联系人哦',
  android: '请在"设置"——"Velko"--"权限管理"中，开启通讯录权限才能获取联系人哦',
};

/** The parent's own address book: one number of it goes back to the page before. */
export class AccountMailListController extends BaseController<
  { refreshCallback?: (number: string) => void },
  AccountMailListView
> {
  private readonly contacts = new LoadedValue<PhoneContact[]>(this, {
    load: () => getHost().phone.addressBook.getContacts(),
    show: (loaded) => {
      this.viewPage?.renderData(loaded);
      if (loaded.status === 'failed') void this.explainRefusal();
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountMailListView);
    page.on('onPressItem', (contact) => void this.choose(contact)).on('onReloadPress', this.contacts.reload);
    this.contacts.load();
  }

  private async explainRefusal(): Promise<void> {
    const message = isAndroidHost() ? REFUSED.android : REFUSED.ios;
    if (!(await confirm(this, message, { title: '提示', cancelTitle: '知道了', enterTitle: '去设置' }))) return;
    VLKNativePlugin.gotoSetting();
    await untilBack(this);
    this.contacts.reload();
  }

  private async choose(contact: PhoneContact): Promise<void> {
    const numbers = numbersOf(contact);
    if (numbers.length === 0) {
      DApplication.showToast('没有号码哦！');
      return;
    }
    const choices = numbers.map((value) => ({ value, label: value }));
    const number =
      numbers.length === 1
        ? numbers[0]
        : await pickChoice(this, { title: '请选择手机号码', choices, value: numbers[0] });
    if (number === undefined) return;
    this.emitCallbackListener('refreshCallback', number);
    this.dissmissViewController();
  }
}

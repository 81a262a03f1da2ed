import { settingContacts } from '@/account/phone/contacts/ContactBook';
import { ContactsOrderController } from '@/account/phone/contacts/order/ContactsOrderController';

export class SettingAccountContactsOrderController extends ContactsOrderController {
  protected override readonly book = settingContacts;
}

import { PhoneBookController, type PhoneBookParams } from '@/account/phone/contacts/book/PhoneBookController';
import { type ContactList, settingContacts } from '@/account/phone/contacts/ContactBook';

export class SettingMemoryPhoneBookController extends PhoneBookController {
  protected override readonly book = settingContacts;

  protected override findList(params: PhoneBookParams): ContactList | undefined {
    return super.findList(params) ?? (params.isAddAutoPickUpContact ? settingContacts.autoPickUp : undefined);
  }
}

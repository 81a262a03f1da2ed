import { type ContactList, settingContacts } from '@/account/phone/contacts/ContactBook';
import { ChosenContactsController } from '@/account/phone/contacts/chosen/ChosenContactsController';

/** Those whose calls the device answers by itself. */
export class SettingAutoPickUpContactListController extends ChosenContactsController {
  protected override readonly book = settingContacts;

  protected override get list(): ContactList {
    return settingContacts.autoPickUp;
  }
}

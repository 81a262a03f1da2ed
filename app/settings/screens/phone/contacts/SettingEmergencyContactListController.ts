import { settingContacts } from '@/account/phone/contacts/ContactBook';
import { ChosenContactsController } from '@/account/phone/contacts/chosen/ChosenContactsController';

export class SettingEmergencyContactListController extends ChosenContactsController {
  protected override readonly book = settingContacts;
}

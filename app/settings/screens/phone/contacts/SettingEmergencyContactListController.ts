/*
 * Lets the user choose contacts from settingContacts, for the list that the base class uses by
 * default.
 */
import { ChosenContactsController } from '@/domain/phoneBook/ChosenContactsController';
import { settingContacts } from '@/domain/phoneBook/ContactBook';

export class SettingEmergencyContactListController extends ChosenContactsController {
  protected override readonly book = settingContacts;
}

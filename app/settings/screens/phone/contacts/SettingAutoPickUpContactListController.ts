/*
 * Lets the user choose contacts from settingContacts for its autoPickUp list. Only the book and
 * the list are set here; adding and deleting are inherited.
 */
import { ChosenContactsController } from '@/domain/phoneBook/ChosenContactsController';
import { type ContactList, settingContacts } from '@/domain/phoneBook/ContactBook';

/** Those whose calls the device answers by itself. */
export class SettingAutoPickUpContactListController extends ChosenContactsController {
  protected override readonly book = settingContacts;

  protected override get list(): ContactList {
    return settingContacts.autoPickUp;
  }
}

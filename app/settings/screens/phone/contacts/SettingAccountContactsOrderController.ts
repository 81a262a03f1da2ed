/*
 * Lets the contacts of settingContacts be put in order; everything but the book is inherited.
 */
import { settingContacts } from '@/domain/phoneBook/ContactBook';
import { ContactsOrderController } from '@/domain/phoneBook/ContactsOrderController';

export class SettingAccountContactsOrderController extends ContactsOrderController {
  protected override readonly book = settingContacts;
}

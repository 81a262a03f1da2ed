import { settingContacts } from '@/account/phone/contacts/ContactBook';
import { ContactEditorController } from '@/account/phone/contacts/editor/ContactEditorController';
import type { PhoneBookContact } from '@/account/phone/contacts/PhoneBookContact';

export class SettingMemoryContactsInformationController extends ContactEditorController {
  protected override readonly book = settingContacts;

  /** Also who changes a contact without one may not know what it is. */
  protected override explainsShortNumber(contact: PhoneBookContact | undefined): boolean {
    return !contact || contact.shortPhoneNumber === '';
  }
}

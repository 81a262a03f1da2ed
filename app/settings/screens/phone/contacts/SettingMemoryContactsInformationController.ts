import { settingContacts } from '@/domain/phoneBook/ContactBook';
import { ContactEditorController } from '@/domain/phoneBook/ContactEditorController';
import type { PhoneBookContact } from '@/domain/phoneBook/PhoneBookContact';

export class SettingMemoryContactsInformationController extends ContactEditorController {
  protected override readonly book = settingContacts;

  /** Also who changes a contact without one may not know what it is. */
  protected override explainsShortNumber(contact: PhoneBookContact | undefined): boolean {
    return !contact || contact.shortPhoneNumber === '';
  }
}

/*
 * Shows the phone book of settingContacts and knows one more list that contacts can be added to.
 */
import { type ContactList, settingContacts } from '@/domain/phoneBook/ContactBook';
import { PhoneBookController, type PhoneBookParams } from '@/domain/phoneBook/PhoneBookController';

export class SettingMemoryPhoneBookController extends PhoneBookController {
  protected override readonly book = settingContacts;

  protected override findList(params: PhoneBookParams): ContactList | undefined {
    // The base class's answer goes first; the autoPickUp flag counts only if it finds no list.
    return super.findList(params) ?? (params.isAddAutoPickUpContact ? settingContacts.autoPickUp : undefined);
  }
}

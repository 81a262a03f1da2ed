import { settingContacts } from '@/account/phone/contacts/ContactBook';
import { ContactEditorController } from '@/account/phone/contacts/editor/ContactEditorController';

export class SettingMemoryContactsInformationController extends ContactEditorController {
  protected override readonly book = settingContacts;
}

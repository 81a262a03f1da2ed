import { familyContacts } from '@/domain/phoneBook/ContactBook';
import { ContactEditorController } from '@/domain/phoneBook/ContactEditorController';

export class MemoryContactsInformationController extends ContactEditorController {
  protected override readonly book = familyContacts;
}

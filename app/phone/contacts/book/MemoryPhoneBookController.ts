import { familyContacts } from '@/domain/phoneBook/ContactBook';
import { PhoneBookController } from '@/domain/phoneBook/PhoneBookController';

export class MemoryPhoneBookController extends PhoneBookController {
  protected override readonly book = familyContacts;
}

import { familyContacts } from '@/domain/phoneBook/ContactBook';
import { ContactsOrderController } from '@/domain/phoneBook/ContactsOrderController';

export class AccountContactsOrderController extends ContactsOrderController {
  protected override readonly book = familyContacts;
}

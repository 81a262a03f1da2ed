/*
 * Supplies `familyContacts` as the book of the inherited `ContactsOrderController`.
 */
import { familyContacts } from '../ContactBook';
import { ContactsOrderController } from './ContactsOrderController';

export class AccountContactsOrderController extends ContactsOrderController {
  protected override readonly book = familyContacts;
}

/*
 * Binds the inherited `PhoneBookController` to `familyContacts` and changes nothing else.
 */
import { familyContacts } from '../ContactBook';
import { PhoneBookController } from './PhoneBookController';

export class MemoryPhoneBookController extends PhoneBookController {
  protected override readonly book = familyContacts;
}

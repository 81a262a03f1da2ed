/*
 * Gives the inherited `ContactEditorController` the `familyContacts` book to work on.
 */
import { familyContacts } from '../ContactBook';
import { ContactEditorController } from './ContactEditorController';

export class MemoryContactsInformationController extends ContactEditorController {
  protected override readonly book = familyContacts;
}

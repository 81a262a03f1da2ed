/*
 * Runs the inherited `ChosenContactsController` on `familyContacts`, with no logic of its own.
 */
import { familyContacts } from '../ContactBook';
import { ChosenContactsController } from './ChosenContactsController';

export class AccountEmergencyContactListController extends ChosenContactsController {
  protected override readonly book = familyContacts;
}

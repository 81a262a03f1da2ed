import { ChosenContactsController } from '@/domain/phoneBook/ChosenContactsController';
import { familyContacts } from '@/domain/phoneBook/ContactBook';

export class AccountEmergencyContactListController extends ChosenContactsController {
  protected override readonly book = familyContacts;
}

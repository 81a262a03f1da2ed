/*
 * Shows the phone book in one of two forms: all contacts to open, add and sort, or the contacts
 * that can still join a list, to be chosen. The list found on mounting decides which, for the view
 * as for the loading. Loaded contacts go down to the view; its events come back here and open
 * another page or save the choice.
 */
import { BaseController, LoadedValue } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import type { ContactBook, ContactList } from './ContactBook';
import type { PhoneBookContact } from './PhoneBookContact';
import { PhoneBookView } from './PhoneBookView';
import { contactLists } from './sharedPhone';

export interface PhoneBookParams {
  isAddEmergencyContact?: boolean;
  isAddAutoPickUpContact?: boolean;
  refreshCallback?: (chosen?: PhoneBookContact[]) => void;
}

/** The device's phone book; or those of it who can still join a list, to be chosen. */
export abstract class PhoneBookController extends BaseController<PhoneBookParams, PhoneBookView> {
  protected abstract readonly book: ContactBook;
  private list: ContactList | undefined;
  private readonly contacts = new LoadedValue<PhoneBookContact[]>(this, {
    // Reads `list` at each load, so it must be set before the first one.
    load: () => (this.list ? this.list.getOthers() : this.book.getAll()),
    show: (loaded) => this.viewPage?.reloadData(loaded),
    shared: contactLists,
  });

  /** The list that contacts are chosen for. */
  protected findList({ isAddEmergencyContact }: PhoneBookParams): ContactList | undefined {
    // Undefined means the plain phone book.
    return isAddEmergencyContact ? this.book.emergency : undefined;
  }

  override async controllerMount(params: PhoneBookParams): Promise<void> {
    this.list = this.findList(params);
    const page = await this.initPageView(PhoneBookView, { isChoosing: this.list !== undefined });
    const { editor, order } = this.book.routes;
    const { refresh: refreshCallback } = this.contacts;
    page
      .on('onPressAddPhone', () => this.openPage(editor, { refreshCallback }))
      .on('onPressItem', (contactInfo) => this.openPage(editor, { contactInfo, refreshCallback }))
      .on('onPressOrder', () => this.openPage(order, { refreshCallback }))
      .on('onPressAddEmergencyContact', (uids) => void this.saveChoice(uids))
      .on('onReloadPress', this.contacts.reload);
    // Comes last, when the list is known and the page has its handlers.
    this.contacts.load();
  }

  private async saveChoice(uids: PhoneBookContact['uid'][]): Promise<void> {
    const isSaved = await callOnce(this, async () => {
      await this.list?.add({ uids });
      // `add` has resolved by now; the true tells a finished save from a call that gave nothing.
      return true;
    });
    if (!isSaved) return;
    // Whole contacts, in the order of the loaded list and not in that of the presses.
    const chosen = this.contacts.value?.filter(({ uid }) => uids.includes(uid));
    this.emitCallbackListener('refreshCallback', chosen);
    this.dissmissViewController();
  }
}

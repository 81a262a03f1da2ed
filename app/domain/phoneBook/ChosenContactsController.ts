/*
 * Shows one list of chosen contacts and lets the parent add to it or remove from it. The loaded
 * contacts go to the view, and the view's events come back here and lead to the editor, to the
 * phone book or to a removal. Whatever changes the list passes through `change`, which adjusts the
 * loaded value and then tells the opener.
 */
import { BaseController, LoadedValue, type RefreshesOpener } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { ChosenContactsView } from './ChosenContactsView';
import type { ContactBook, ContactList } from './ContactBook';
import type { PhoneBookContact } from './PhoneBookContact';
import { contactLists } from './sharedPhone';

/** A list of contacts that the parents have chosen, such as those for emergencies. */
export abstract class ChosenContactsController extends BaseController<RefreshesOpener, ChosenContactsView> {
  protected abstract readonly book: ContactBook;
  private readonly contacts = new LoadedValue<PhoneBookContact[]>(this, {
    load: () => this.list.getMembers(),
    show: (loaded) => this.viewPage?.reloadData(loaded),
    shared: contactLists,
  });

  /**
   * Title, texts, loading, choosing and removing all follow from this getter, so a subclass shows
   * another list by overriding it alone.
   */
  protected get list(): ContactList {
    return this.book.emergency;
  }

  override async controllerMount(): Promise<void> {
    const { title, addText, nobodyChosenText } = this.list;
    const page = await this.initPageView(ChosenContactsView, { title, addText, nobodyChosenText });
    page
      .on('onPressAdd', () => void this.openChoice())
      .on('onPressDelete', (uids) => void this.remove(uids))
      .on('onPressItem', (contact) => this.openEditor(contact))
      .on('onReloadPress', this.contacts.reload);
    this.contacts.load();
  }

  override navRightButtonPress(): void {
    this.viewPage?.startDeleting();
  }

  private change(change: (contacts: PhoneBookContact[]) => PhoneBookContact[]): void {
    this.contacts.adjust(change);
    // The page before shows how many there are.
    this.emitCallbackListener('refreshCallback', {});
  }

  /** A contact that was deleted from the phone book has left the list, too. */
  private openEditor(contactInfo: PhoneBookContact): void {
    // The editor adjusts the shared lists itself; the callback leaves the contacts as they are and
    // only passes the news on to the opener.
    this.openPage(this.book.routes.editor, { contactInfo, refreshCallback: () => this.change((contacts) => contacts) });
  }

  private async openChoice(): Promise<void> {
    if (!(await this.book.checkDevice())) return;
    // Called without contacts, it appends nothing but still tells the opener.
    const refreshCallback = (chosen: PhoneBookContact[] = []) => this.change((contacts) => [...contacts, ...chosen]);
    this.openPage(this.book.routes.book, { ...this.list.chooseParams, refreshCallback });
  }

  private async remove(uids: PhoneBookContact['uid'][]): Promise<void> {
    if (!(await this.book.checkDevice())) return;
    const isRemoved = await callOnce(this, async () => {
      await this.list.remove({ uids });
      return true;
    });
    // After a failed call the page stays in its deleting mode, so the ticks are still there for
    // another try.
    if (!isRemoved) return;
    this.viewPage?.endDeleting();
    this.change((contacts) => contacts.filter(({ uid }) => !uids.includes(uid)));
  }
}

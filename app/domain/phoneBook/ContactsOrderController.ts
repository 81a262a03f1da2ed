/*
 * Lets the parent drag the phone book into an order and saves it for the device. The view reports
 * each new order, which is kept in `order` and shown in place of the loaded one until it is saved.
 * Saving is reached from the button in the bar or from the question on leaving, and it closes the
 * page itself.
 */
import { BaseController, type Loaded, LoadedValue, type RefreshesOpener } from '@/framework';
import { NO_DATA } from '@/framework/http/Failure';
import { arrangeEntries } from '@/framework/loading/entries';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { ContactBook } from './ContactBook';
import { ContactsOrderView } from './ContactsOrderView';
import type { PhoneBookContact } from './PhoneBookContact';
import { contactLists } from './sharedPhone';

const uidOf = ({ uid }: PhoneBookContact) => uid;

/** The order in which the device shows its phone book. */
export abstract class ContactsOrderController extends BaseController<RefreshesOpener, ContactsOrderView> {
  protected abstract readonly book: ContactBook;
  /** The whole phone book as it was dragged; nothing until then. */
  private order: PhoneBookContact[] | undefined;
  private readonly contacts = new LoadedValue<PhoneBookContact[]>(this, {
    load: () => this.book.getAll(),
    show: (loaded) => this.show(loaded),
    shared: contactLists,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ContactsOrderView);
    page.on('onSorted', (order) => this.sort(order)).on('onReloadPress', this.contacts.reload);
    this.contacts.load();
  }

  /**
   * Once something was dragged, a reload doesn't undo it on the screen: the dragged order stands
   * in for the loaded value. While there is no value, none is made up.
   */
  private show({ value, status }: Loaded<PhoneBookContact[]>): void {
    this.viewPage?.reloadData({ value: value && (this.order ?? value), status });
  }

  private sort(order: PhoneBookContact[]): void {
    this.order = order;
    this.show({ value: order, status: 'ready' });
  }

  /** "确定" saves, "取消" leaves the order as it was. */
  override canLeave(): boolean | Promise<boolean> {
    return !this.order || this.askToSave();
  }

  private async askToSave(): Promise<boolean> {
    const isWanted = await confirm(this, '要保存编辑吗?', { title: '提示' });
    // The page must not leave yet, as `save` closes it after the server has accepted the order; if
    // that fails, it stays open with the order kept. Only an explicit "no" lets it leave at once.
    if (isWanted) void this.save();
    return isWanted === false;
  }

  override navRightButtonPress(): void {
    void this.save();
  }

  private async save(): Promise<void> {
    if (!(await this.book.checkDevice())) return;
    const { order } = this;
    // Nothing was dragged, so there is nothing to send and the page just closes.
    if (order) {
      const sort = (contacts: PhoneBookContact[]) => arrangeEntries(contacts, order.map(uidOf), uidOf);
      const isSaved = await callOnce(this, async () => {
        // Read again so that the order is applied to the contacts the book has now, not to those
        // from when the page was opened.
        const contacts = await this.book.getAll();
        // Those that were sorted are missing: written back, nobody would be left.
        if (contacts.length === 0) throw NO_DATA;
        const uids = sort(contacts).map(uidOf);
        await this.inItsName(() => this.book.sort({ uids }));
        return true;
      });
      if (!isSaved) return;
      // The same arrangement goes to the shared lists, so other pages show the new order too.
      contactLists.adjust(this, sort);
      this.emitCallbackListener('refreshCallback', {});
    }
    this.dissmissViewController();
  }
}

/*
 * Runs the form for one contact of the phone book, from filling it in to saving or deleting. The
 * view reports the texts on saving, while a picked picture and the mark that something changed are
 * kept here. Saving checks the device and the texts, uploads the picture, writes to the server,
 * adjusts the shared lists and closes the page. Whether `contact` is set decides between changing
 * and adding throughout.
 */
import { BaseController, DApplication, DJumpManager, type Failure, type RefreshesOpener } from '@/framework';
import { FileType } from '@/framework/enums/FileType';
import { getHost, isAndroidHost, type PickedFile, VLKNativePlugin } from '@/framework/host';
import { isLost } from '@/framework/http/Failure';
import { NativeKit } from '@/framework/media/NativeKit';
import { HttpUpload } from '@/framework/transfer/HttpUpload';
import { cleanNumber } from '@/framework/utils/texts';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { untilBack } from '@/widgets/permission/untilBack';
import { UIKit } from '@/widgets/UIKit';
import type { ContactBook } from './ContactBook';
import { ContactEditorView, type ContactFields } from './ContactEditorView';
import { explainShortNumber } from './explainShortNumber';
import { findContactFault } from './findContactFault';
import type { PhoneBookContact } from './PhoneBookContact';
import { contactLists } from './sharedPhone';

interface ContactEditorParams extends RefreshesOpener {
  /** The contact to change. */
  contactInfo?: PhoneBookContact;
  /** `contactInfo` only fills in the form of a new contact. */
  addContacts?: boolean;
}

const PICTURE = { width: 200, height: 200 };

const mayReadContacts = (): Promise<boolean> => getHost().phone.permissions.check('READ_CONTACTS');

/** Adds somebody to the device's phone book, or changes or deletes a contact. */
export abstract class ContactEditorController extends BaseController<ContactEditorParams, ContactEditorView> {
  protected abstract readonly book: ContactBook;
  /** Nothing for a new contact. */
  private contact: PhoneBookContact | undefined;
  /**
   * Uploaded only on saving, so leaving without saving sends no picture.
   */
  private picture: PickedFile | undefined;
  /**
   * Decides whether leaving needs a question and whether saving an existing contact needs a call.
   */
  private isModified = false;
  /**
   * True while a press waits for the permission. Further presses then ask the host again but start
   * no second wait, which would open the address book twice.
   */
  private isAskedForContacts = false;

  override async controllerMount({ contactInfo, addContacts }: ContactEditorParams): Promise<void> {
    // With `addContacts` the given contact still fills in the form, but saving adds a new one and
    // deleting does nothing.
    this.contact = addContacts ? undefined : contactInfo;
    const page = await this.initPageView(ContactEditorView, {
      contact: contactInfo,
      isNew: !this.contact,
      explainsShortNumber: this.explainsShortNumber(this.contact),
    });
    page
      .on('onPressSave', (fields) => void this.save(fields))
      .on('onPressReplaceIcon', () => this.choosePicture())
      .on('onPressGetContacts', () => void this.openAddressBook())
      .on('onPressShowTips', () => explainShortNumber(this, () => page.updataSetFamilyNumber(false)))
      .on('onPressIsModified', this.onModified);
  }

  /** Most families have no such number. */
  protected explainsShortNumber(contact: PhoneBookContact | undefined): boolean {
    return !contact;
  }

  private readonly onModified = (): void => {
    this.isModified = true;
  };

  override canLeave(): boolean | Promise<boolean> {
    return !this.isModified || askToLeave(this, '确定要放弃编辑吗?', { title: '提示', leave: '确定' });
  }

  // ---- Picture and number ----

  private choosePicture(): void {
    const buttons = [
      { id: 1, title: '拍照' },
      { id: 2, title: '从手机相册选择图片' },
    ];
    UIKit.showActionSheet(this, buttons, ({ id }) => {
      if (id === 1) NativeKit.openCropCamera(PICTURE, this.showPicture);
      else NativeKit.openCommentPicker({ ...PICTURE, cropping: true, multiple: false }, this.showPicture);
    });
  }

  private readonly showPicture = (picture: PickedFile | null): void => {
    // Without a picture the form stays unmodified and the earlier picture remains.
    if (!picture) return;
    this.picture = picture;
    this.onModified();
    this.viewPage?.reloadImage(picture.path);
  };

  private async openAddressBook(): Promise<void> {
    if (isAndroidHost() && !(await mayReadContacts())) {
      VLKNativePlugin.readContacts();
      if (this.isAskedForContacts) return;
      this.isAskedForContacts = true;
      // The host asks the user, or leads him to the phone's settings.
      do await untilBack(this);
      while (!(await mayReadContacts()));
      this.isAskedForContacts = false;
    }
    // `reloadPhone` sets the text without reporting a change, unlike typing, so the form is marked
    // as modified here.
    const refreshCallback = (number: string): void => {
      this.onModified();
      this.viewPage?.reloadPhone(number);
    };
    await DJumpManager.doJump({ code: 'AccountMailList', params: { refreshCallback } }, this);
  }

  // ---- Saving ----

  private async save(fields: ContactFields): Promise<void> {
    // An existing contact without changes is closed without a call. A new one goes on even if
    // untouched, since a form that was filled in beforehand may be worth saving as it is.
    if (this.contact && !this.isModified) {
      this.dissmissViewController();
      return;
    }
    if (!(await this.book.checkDevice())) return;
    const fault = findContactFault(fields);
    if (fault) {
      DApplication.showToast(fault);
      return;
    }
    // The fault check sees the number as it was typed; the cleaned one is what gets sent, compared
    // and put into the lists.
    const change = { ...fields, phoneNumber: cleanNumber(fields.phoneNumber) };
    const { contact } = this;
    const write = () => (contact ? this.update(contact, change) : this.add(change));
    // Both ways of writing resolve to an object, so a falsy result means that nothing was saved
    // and the page stays open. `findSaved` serves to recognise a write whose answer got lost.
    if (!(await callOnce(this, write, { find: () => this.findSaved(change) }))) return;
    // For a new contact no uid matches and the lists stay as they are; the opener learns of it
    // through `refreshCallback`.
    contactLists.adjust(this, (list) =>
      list.map((each) => (each.uid === contact?.uid ? { ...each, ...change } : each)),
    );
    this.finish();
  }

  private async add(fields: ContactFields): Promise<object> {
    const avatar = (await this.uploadPicture()) ?? '';
    await this.inItsName(() => this.book.add({ ...fields, avatar }));
    return fields;
  }

  /** The server takes the whole contact: as it is by now, with what was changed here. */
  private async update(opened: PhoneBookContact, fields: ContactFields): Promise<object> {
    // The picture goes up before the book is read, so a slow upload doesn't age the copy that is
    // written back.
    const avatar = await this.uploadPicture();
    const now = (await this.book.getAll()).find(({ uid }) => uid === opened.uid);
    // Deleted by somebody else in the meantime: the contact leaves the shared lists, and the throw
    // keeps it from being written again.
    if (!now) {
      this.dropFromLists(opened);
      throw { msg: '该联系人已被删除' } satisfies Failure;
    }
    // Only texts that differ from the opened contact count as changed here. If it was opened as
    // "Ann" with 123, the other parent made the number 456 and this form renamed her to "Anna",
    // only the name is kept, and "Anna" with 456 is written.
    const changed = Object.entries(fields).filter(([name, text]) => text !== (opened[name] ?? ''));
    // Without a new picture `avatar` is undefined, and spreading that adds no key.
    const contact = { ...now, ...Object.fromEntries(changed), ...(avatar && { avatar }) };
    await this.inItsName(() => this.book.update(opened.uid, contact));
    return contact;
  }

  /** Whether the phone book has it already, when the answer got lost. */
  private async findSaved(fields: ContactFields): Promise<PhoneBookContact | undefined> {
    const { contact, picture } = this;
    const contacts = await this.book.getAll();
    return contacts.find((each) => {
      // A new contact has no uid to look for, so equal texts are enough. For an existing one the
      // uid must match, and if a picture was picked, its address must differ from the opened one,
      // as the new address isn't known here.
      const isIt = !contact || (each.uid === contact.uid && (!picture || each.avatarUrl !== contact.avatarUrl));
      return isIt && Object.entries(fields).every(([name, text]) => text === (each[name] ?? ''));
    });
  }

  /** The storage's key of a new picture. */
  private async uploadPicture(): Promise<string | undefined> {
    if (!this.picture) return undefined;
    const { key } = await HttpUpload.getKeyAndUpload(FileType.image, this.picture);
    // Without a key the saving fails as a whole; otherwise the contact would be saved without the
    // picture the parent picked.
    return key ?? Promise.reject({ code: 0, msg: '头像上传失败，请重试' });
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  private async delete(): Promise<void> {
    const { contact } = this;
    if (!contact || !(await this.book.checkDevice())) return;
    askAndCall(this, {
      message: '确认删除该联系人吗？',
      call: () => this.remove(contact),
      mustFollow: () => {
        this.dropFromLists(contact);
        this.finish();
      },
    });
  }

  /** Nobody minds that the other parent was faster. */
  private async remove(contact: PhoneBookContact): Promise<unknown> {
    try {
      return await this.inItsName(() => this.book.remove(contact.uid, contact));
    } catch (failure) {
      // A refused removal counts as done if the book no longer has the uid. A lost answer is
      // thrown on without this look at the book, and so is the refusal if the contact is still
      // there.
      if (isLost(failure) || (await this.book.getAll()).some(({ uid }) => uid === contact.uid)) throw failure;
      return {};
    }
  }

  private dropFromLists(contact: PhoneBookContact): void {
    contactLists.adjust(this, (list) => list.filter(({ uid }) => uid !== contact.uid));
  }

  /**
   * Saving and deleting both end here; the opener is told before the page closes.
   */
  private finish(): void {
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}

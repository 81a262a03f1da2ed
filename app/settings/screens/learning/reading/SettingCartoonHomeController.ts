/*
 * Shows the app's switch, the book being read and the app's guide, in that order. The switch and
 * guide share one AppRecord, while the book comes from its own request. Pressing the book or the
 * invitation opens the list of books for the same vendor and title.
 */
import { SettingApi } from '../../../api/SettingApi';
import { AppRecord } from '../../../blocks/AppRecord';
import { PageData } from '../../../data/PageData';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { CurrentEbook } from '../../../records/Ebook';
import type { Row } from '../../../rows/Row';
import { learningContent } from '../learningContent';

interface CartoonHomeParams {
  /** Whose books they are. */
  vendor?: string;
  entranceId?: string;
}

/** The graded-reading app, and the book that the child reads there. */
export class SettingCartoonHomeController extends BaseSettingController<CartoonHomeParams> {
  override getTitle({ title }: SettingArgs<CartoonHomeParams>): string {
    return title || '分级阅读';
  }

  override async initPage({ vendor = '', entranceId, title }: SettingArgs<CartoonHomeParams>): Promise<void> {
    const { rows } = this;
    const app = new AppRecord(this, entranceId);
    const current = new PageData(this, async () =>
      CurrentEbook.entityWithObject((await SettingApi.getSettingEbooksCate({ vendor, app: true })).data),
    );
    const choose = (): void => this.openPage('SettingCartoon', { vendor, title });
    // Turns the current book into the fields that learningContent expects, reading current.data
    // anew each time it runs.
    const makeContent = (): Row => {
      const { cateId, cateName, ebookName, coverUrl, mask, syncFields } = current.data;
      // While the server still lists eBookId among the fields to be synced, the row is marked as
      // waiting for the device.
      const waitApply = syncFields.includes('eBookId');
      const book = { name: ebookName, subName: cateName, icon: coverUrl, mask, waitApply };
      // A cateId of 0 makes the expression false, and learningContent then shows the invitation
      // instead of a book.
      return learningContent(rows, cateId > 0 && book, choose);
    };
    await rows.show(
      rows.from(app, () => [app.showSwitch()]),
      rows.from(current, () => [makeContent()]),
      rows.from(app, () => [app.guide()]),
    );
  }
}

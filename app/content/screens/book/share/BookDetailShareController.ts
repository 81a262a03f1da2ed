/*
 * Puts the poster page up at once with the book data it was given, then asks the server for the
 * share link and text, draws the link as a QR code and hands both to the page. A press on the
 * page's button opens the image share sheet, which fetches the poster's view node through the
 * page.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { BookDetailRecord } from '@/widgets/books/BookRecord';
import { drawQrCode } from '@/widgets/flows/drawQrCode';
import { showImageShareSheet } from '@/widgets/flows/shareImage';
import { BookApi } from '../../../api/BookApi';
import { BookDetailShareView } from './BookDetailShareView';

interface ShareParams {
  bookId: Id;
  bookData?: BookDetailRecord;
}

/** Makes a poster of a book, to show it to others. */
export class BookDetailShareController extends BaseController<ShareParams, BookDetailShareView> {
  bookId: Id = '';
  /** The poster can do without. */
  private readonly code = new LoadedValue<{ qrImage: string; shareText: string }>(this, {
    load: async () => {
      const { qrCodeLink, shareText = '' } = (await BookApi.getBookDetailShare(this.bookId)).data;
      return { qrImage: await drawQrCode(qrCodeLink), shareText };
    },
    show: ({ value }) => value && this.viewPage?.reloadShareData(value.qrImage, value.shareText),
  });

  override async controllerMount({ bookId, bookData = {} }: ShareParams): Promise<void> {
    this.bookId = bookId;
    const page = await this.initPageView(BookDetailShareView, { bookData });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onShowShareView', () =>
        showImageShareSheet(this, {
          // A function, so the node is looked up when the sheet asks for it and not when the
          // handler is registered.
          getImage: () => ({ view: page.getShareViewNode() }),
          onSent: (scene) => this.onSent(scene),
          onCancel: () => this.onCancelShare(),
        }),
      );
    // Runs after bookId is set, which the request reads, and after the page exists, which takes
    // the result. Nothing waits for it here.
    this.code.load();
  }

  @TrackDecorators.shareTrack()
  onSent(_scene: number): void {}

  @TrackDecorators.propertyTrack({ readbookid: 'bookId' })
  onCancelShare(): void {}
}

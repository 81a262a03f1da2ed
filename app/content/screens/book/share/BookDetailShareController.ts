import { BaseController } from '@/framework';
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
export class BookDetailShareController extends BaseController<ShareParams> {
  bookId: Id = '';

  override async controllerMount({ bookId, bookData = {} }: ShareParams): Promise<void> {
    this.bookId = bookId;
    const page = await this.initPageView(BookDetailShareView, { bookData });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onShowShareView', () =>
        showImageShareSheet(this, {
          getImage: () => ({ view: page.getShareViewNode() }),
          onSent: (scene) => this.onSent(scene),
          onCancel: () => this.onCancelShare(),
        }),
      );
    await this.loadShareData(page);
  }

  /** The poster can do without. */
  private async loadShareData(page: BookDetailShareView): Promise<void> {
    try {
      const { qrCodeLink, shareText = '' } = (await BookApi.getBookDetailShare(this.bookId)).data;
      const qrImage = await drawQrCode(qrCodeLink);
      if (this.controllerIsActive) page.reloadShareData(qrImage, shareText);
    } catch (failure) {
      Logger.info('The poster goes without a code.', failure);
    }
  }

  @TrackDecorators.shareTrack()
  onSent(_scene: number): void {}

  @TrackDecorators.propertyTrack({ readbookid: 'bookId' })
  onCancelShare(): void {}
}

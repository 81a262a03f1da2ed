/*
 * Sends a request to add a book, known by its ISBN, with a picture of its cover. On opening, it
 * looks the ISBN up and shows a cover already on record; the user can replace it with a photo. The
 * cover path decides the rest: a web address is sent as it stands and may be left without a
 * question, while a photo has to be uploaded first and leaving it is asked about. A request that
 * went through closes the page.
 */
import { BaseController, DApplication } from '@/framework';
import { FileType } from '@/framework/enums/FileType';
import { NativeKit } from '@/framework/media/NativeKit';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { HttpUpload } from '@/framework/transfer/HttpUpload';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { BookEntryApi } from '../../../api/BookEntryApi';
import { BookEntity } from '../../../records/BookEntity';
import { BookApplyInputView } from './BookApplyInputView';

const isOnWeb = (path: string): boolean => path.startsWith('http');

/** Asks for a printed book to be taken into the catalogue. */
export class BookApplyInputController extends BaseController<{ isbnCode?: string }, BookApplyInputView> {
  /** An address on the web, or a photo on the phone. */
  private mCoverPath = '';

  override async controllerMount({ isbnCode = '' }: { isbnCode?: string }): Promise<void> {
    // Kept for later: both the request and the search for an earlier one use it.
    this.mUid = isbnCode;
    const page = await this.initPageView(BookApplyInputView, { isbnCode });
    page.on('onCoverClick', () => this.onCoverClick()).on('onInputApplyPress', () => void this.onInputApplyPress());
    const known = await this.callWithWait(() => BookEntryApi.getISBNBookInfo(isbnCode));
    // A photo may have been taken while the lookup was running, and it must not be replaced by the
    // found cover.
    if (!this.mCoverPath) this.showCover(known?.book?.pic);
  }

  /** A photo that was taken would be lost. */
  override canLeave(): boolean | Promise<boolean> {
    return this.mCoverPath === '' || isOnWeb(this.mCoverPath) || askToLeave(this);
  }

  private showCover(path = ''): void {
    // Path and view change together here, so what is shown is what will be sent.
    this.mCoverPath = path;
    this.viewPage?.refreshCoverUrl(path);
  }

  @TrackDecorators.clickTrack()
  onCoverClick(): void {
    // The camera answers later: without a photo the old cover stays, and after the page is gone
    // the answer is dropped.
    NativeKit.openCropCamera((photo) => {
      if (photo && this.controllerIsActive) this.showCover(photo.path);
    });
  }

  @TrackDecorators.clickTrack()
  async onInputApplyPress(): Promise<void> {
    // Taken once, so the wait text, the upload and the request speak of the same picture even if
    // the cover changes meanwhile.
    const path = this.mCoverPath;
    if (!path) {
      DApplication.showToast('请添加绘本封面');
      return;
    }
    const isSent = await callOnce<object | undefined>(
      this,
      async () => {
        // A photo's path means nothing to the server, so the key from its upload is sent instead.
        const cover = isOnWeb(path) ? path : await this.upload(path);
        // Who leaves while the photo is on its way gives the request up.
        if (!this.controllerIsActive) return undefined;
        return this.inItsName(() => BookEntryApi.postBookInputApply({ isbn: String(this.mUid), cover }));
      },
      { waitText: isOnWeb(path) ? undefined : '提交中', find: () => this.findRequest() },
    );
    // Also ends here when the page was left during the upload, as the task then gives undefined:
    // no success message and no second closing.
    if (!isSent) return;
    DApplication.showToast('申请录入成功');
    this.dissmissViewController();
  }

  private async findRequest(): Promise<object | undefined> {
    const { data } = await BookEntryApi.getISBNBookSearch(this.mUid, { offset: 0, limit: 30 });
    // Among the first 30 results for this ISBN, a book whose access is applied shows that a
    // request exists.
    return BookEntity.entitysWithArray(data).find(({ access }) => access === 'applied');
  }

  private async upload(path: string): Promise<string> {
    const { key } = await HttpUpload.getKeyAndUpload(FileType.image, { path });
    // Returning a rejected promise from an async method makes the call itself fail, so an upload
    // without a key never leads to a request.
    return key ?? Promise.reject({ code: 0, msg: '上传图片出错，请重试' });
  }
}

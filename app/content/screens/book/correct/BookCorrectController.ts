/*
 * Runs the page on which a user describes a fault in a picture book and sends it off. The view
 * raises events for taps; the controller keeps the cause tags and the photo path and pushes
 * changes back into the view. Typed text stays in the view and is read from there when a report is
 * put together or the user wants to leave.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { NativeKit } from '@/framework/media/NativeKit';
import { type Id, readId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { BookEntryApi } from '../../../api/BookEntryApi';
import { BookCorrectView, type ErrorTag } from './BookCorrectView';

interface CorrectParams {
  bookId?: Id;
  title?: string;
  totalPages?: number;
}

/** Reports a fault in a picture book. */
export class BookCorrectController extends BaseController<CorrectParams, BookCorrectView> {
  private errorArr: ErrorTag[] = [];
  /** The report goes without them, too. */
  private readonly tags = new LoadedValue<Omit<ErrorTag, 'isSelected'>[]>(this, {
    load: async () => ((await BookEntryApi.getBookErrdataTags()).data ?? []) as ErrorTag[],
    show: ({ value = [] }) => {
      // Tags that arrive again are matched by uid, so a choice already made survives a new load.
      const isSelected = (uid: number) => this.errorArr.some((tag) => tag.uid === uid && tag.isSelected);
      this.showTags(value.map((tag) => ({ ...tag, isSelected: isSelected(tag.uid) })));
    },
  });
  private imagePath = '';

  override async controllerMount({ bookId = '', title = '' }: CorrectParams): Promise<void> {
    this.mUid = bookId;
    const page = await this.initPageView(BookCorrectView, { title });
    page
      .on('itemCauseClick', (tag) => {
        this.handleCauseItemPress(tag);
        // The tag is found by object identity, so the view has to send back the very object it was
        // given by showTags.
        this.showTags(this.errorArr.map((each) => (each === tag ? { ...tag, isSelected: !tag.isSelected } : each)));
      })
      .on('onCauseSubmit', () => this.onCauseSubmit())
      .on('onPictureClick', () => this.onPictureClick());
    this.tags.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    // A chosen tag counts as written too, because describe() includes the tag names.
    const isWritten = this.describe() !== '' || this.imagePath !== '';
    return !isWritten || askToLeave(this);
  }

  private showTags(tags: ErrorTag[]): void {
    this.errorArr = tags;
    this.viewPage?.renderRefreshData(tags);
  }

  private describe(): string {
    const causes = this.errorArr.filter(({ isSelected }) => isSelected).map(({ name }) => name);
    // Typed text comes first: "torn" with tags A and B gives "torn,A,B". Blank text is dropped,
    // and with nothing chosen either the result is ''.
    return [this.viewPage?.getTextInputValue().trim(), ...causes].filter(Boolean).join(',');
  }

  @TrackDecorators.cellTrack()
  handleCauseItemPress(_tag: ErrorTag): void {}

  @TrackDecorators.clickTrack()
  onPictureClick(): void {
    NativeKit.openCropCamera((photo) => {
      // The camera may come back with no photo, or after this page is gone.
      if (!photo || !this.controllerIsActive) return;
      this.imagePath = photo.path;
      this.viewPage?.renderRefreshCoverUrl(photo.path);
    });
  }

  @TrackDecorators.clickTrack()
  onCauseSubmit(): void {
    const { bookId } = this.getParams();
    if (!bookId) return;
    const descs = this.describe();
    // A photo alone isn't enough for a report: it needs text or a chosen tag.
    if (!descs) {
      DApplication.showToast('请描述错误问题');
      return;
    }
    const place = { bookId: readId(bookId), score: 0, type: 'manual', pageId: 0 };
    VLKNativePlugin.doTrackBookCauseEvent({ ...place, time: Date.now(), source: 'app', descs }, this.imagePath);
    DApplication.showToast('提交成功');
    this.dissmissViewController();
  }
}

/*
 * Looks up the books for a scanned code and decides what a press on one of them does. The code
 * comes from the page parameters, `books` loads the rows through `readBooks` and hands them to the
 * view, and the view's events come back to the handlers here. A press goes by the book's `access`:
 * it offers to speed up a recording, tells that this was already asked for, or opens the book.
 * After a successful request the changed book takes its old place in the list, without a reload.
 */
import { BaseController, DApplication } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import { BookEntryApi } from '../../../api/BookEntryApi';
import { openBook } from '../../../books/bookFlows';
import { BookEntity } from '../../../records/BookEntity';
import { BookrackIsbnResultView } from './BookrackIsbnResultView';

interface IsbnParams {
  isbnCode?: string;
  code?: string;
}

/**
 * What `urge` reads again when it has to find out whether a request got through.
 */
const FIRST_PAGE: PageRequest = { offset: 0, limit: 30 };
const CENTRED = { messageStyle: { textAlign: 'center' } } as const;

const countOf = (applyCnt: number): string => `已有${applyCnt}人申请录入`;

/** The books that a scanned barcode stands for. */
export class BookrackIsbnResultController extends BaseController<IsbnParams, BookrackIsbnResultView> {
  /**
   * `||` rather than `??`, so an empty `isbnCode` also gives way to `code`.
   */
  private readonly mCode = this.getParams().isbnCode || this.getParams().code || '';
  private readonly books = new PagedList<BookEntity>(this, {
    // `isOver` is set with the first answer, so the list takes it as complete and has no further
    // page to ask for.
    load: async (request) => ({ rows: await this.readBooks(request), isOver: true }),
    show: (paged) => this.viewPage?.refreshBooks(paged),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookrackIsbnResultView);
    page
      .on('onBookItemPress', (book) => void this.handleOnBookItemPress(book))
      .on('onInputApplyPress', () => this.onInputApplyPress())
      .on('toSearchBook', () => this.openPage('BookSearch'))
      .on('onReloadPress', this.books.reload);
    // Comes after the view is there and listened to; `show` skips a view that doesn't exist yet,
    // and the rows would not be drawn.
    this.books.reload();
  }

  private async readBooks(request: PageRequest): Promise<BookEntity[]> {
    return BookEntity.entitysWithArray((await BookEntryApi.getISBNBookSearch(this.mCode, request)).data);
  }

  @TrackDecorators.cellTrack()
  async handleOnBookItemPress(book: BookEntity): Promise<void> {
    const { access, applyCnt } = book;
    if (access === 'internal') {
      // With 3 requests the message ends in 已有3人申请录入 below some blank lines; with 0 both the blank
      // lines and the count are left out.
      const count = applyCnt > 0 ? `\n\n\n${countOf(applyCnt)}` : '';
      const message = `这本绘本正在录制当中，请耐心等待安排上架哈~${count}`;
      const buttons = { ...CENTRED, cancelTitle: '好的', enterTitle: '加急+1' };
      if (await confirm(this, message, buttons)) await this.urge(book);
    } else if (access === 'applied') {
      UIKit.showConfirmDialog(this, '温馨提示', `已经加急申请了哈~\n\n${countOf(applyCnt)}`, undefined, CENTRED);
    } else {
      await openBook(this, book);
    }
  }

  private async urge({ uid }: BookEntity): Promise<void> {
    const urge = async () => BookEntity.entityWithObject((await BookEntryApi.postBookInputApply({ bookId: uid })).data);
    // Having the same id isn't enough: a book that still isn't `applied` is no proof that the
    // request arrived.
    const find = async () =>
      (await this.readBooks(FIRST_PAGE)).find((book) => isSameId(book.uid, uid) && book.access === 'applied');
    const urged = await callOnce<BookEntity>(this, urge, { find });
    // No book, or one without a uid, ends here: no toast, and the list stays as it was.
    if (!urged?.uid) return;
    DApplication.showToast('加急成功');
    // The next press on this book then goes by the `access` and the count that came with the
    // answer.
    this.books.update((books) => books.map((book) => (isSameId(book.uid, urged.uid) ? urged : book)));
  }

  @TrackDecorators.clickTrack()
  onInputApplyPress(): void {
    this.openPage('BookApplyInput', { isbnCode: this.mCode });
  }
}

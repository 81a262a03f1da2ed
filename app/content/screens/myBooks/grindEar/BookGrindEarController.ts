/*
 * Loads the books that can be listened to and carries out what the view asks for: switching a
 * book's language, collecting tracks or playing them on the device. The view holds the selection
 * and sends the chosen ids; the rows are held here in `books`, so ids are matched with rows before
 * anything is done. Changes to a row go through `books`, which shows them to the view again.
 */
import { BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import { BookApi } from '../../../api/BookApi';
import { BookUtils } from '../../../books/bookFlows';
import { offerUnlock } from '../../../books/offerUnlock';
import { tracksToUse } from '../../../records/BookDetail';
import { BookGrindEarView, currentLanguage, type HeardBook } from './BookGrindEarView';

const { highTrack } = TrackDecorators;

/** The books whose sound the family can play, several at once. */
export class BookGrindEarController extends BaseController<object, BookGrindEarView> {
  private readonly books = new PagedList<HeardBook>(this, {
    load: async (request) => {
      const { data } = await BookApi.getBookGrindEarList(request);
      return { rows: data?.datas ?? [], total: data?.count };
    },
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 10,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookGrindEarView);
    page
      .on('onLoadMore', this.books.loadMore)
      .on('onReloadPress', this.books.reload)
      .on('onPressBack', () => this.onPressBack())
      .on('onPressSelectAll', () => this.onPressSelectAll())
      .on('onPressMultiSelect', () => this.onPressMultiSelect())
      .on('onItemPressSwitch', (book) => this.onItemPressSwitch(book))
      .on('onPressBottom', (uids, isCollect) => this.onPressBottom(uids, isCollect));
    // The last step, as `show` passes over a view that isn't there yet.
    this.books.reload();
  }

  @highTrack()
  onPressBack(): void {
    this.dissmissViewController();
  }

  @highTrack()
  onPressSelectAll(): void {
    // Takes the rows loaded so far, not the whole library: with 10 of 35 books loaded, 10 are
    // handed over.
    this.viewPage?.reloadSelectAllView(this.books.rows);
  }

  /**
   * Does nothing but carry the decorator; the view ends the selection by itself.
   */
  @highTrack()
  onPressMultiSelect(): void {}

  @highTrack(null, 0)
  onItemPressSwitch(book: HeardBook): void {
    const { languages = [] } = book;
    // `indexOf` compares objects, which works because `currentLanguage` returns an element of this
    // same array. If no language matches, it gives -1, and `Math.max` turns that into the first
    // entry, 0.
    const current = Math.max(0, languages.indexOf(currentLanguage(book)!));
    UIKit.showAudioLanguage(this, languages, current, (language, index) => {
      if (index === current) return;
      // A language that has to be bought goes to the unlocking flow, with `refresh` handed along,
      // and is not switched to here. One without a `lang` code can't be sent and is passed over.
      if (language.enablePurchase) void offerUnlock(this, language, this.books.refresh);
      else if (language.lang) void this.changeLanguage(book, language.lang);
    });
  }

  private async changeLanguage({ uid = 0 }: HeardBook, lang: string): Promise<void> {
    // A call without a result ends here, so the row keeps its old language and no success is
    // reported.
    if (!(await callOnce(this, () => BookApi.postBookLanguage(uid, { lang })))) return;
    // The book is copied with the new `lang`, not changed in place. Its `languages` stay the same,
    // so `currentLanguage` now picks another entry of them.
    this.books.update((books) => books.map((book) => (book.uid === uid ? { ...book, lang } : book)));
    DApplication.showToast('切换成功');
  }

  @highTrack(null, 0)
  onPressBottom(uids: unknown[], isCollect: boolean): void {
    // The result has the order of the list and not the order of choosing, and an id without a
    // loaded row drops out.
    const chosen = this.books.rows.filter(({ uid }) => uids.includes(uid));
    if (chosen.length === 0) DApplication.showToast('请选择音频');
    else if (isCollect) this.collect(chosen);
    else void this.push(chosen);
  }

  private collect(books: HeardBook[]): void {
    // Collecting uses the languages of each chosen book, whereas `push` uses just the one that is
    // set for it.
    const trackIds = books.flatMap(({ languages }) => tracksToUse(languages));
    if (trackIds.length === 0) DApplication.showToast('音频不可收藏');
    else VLKNativePlugin.collectTracksToAlbum(trackIds);
  }

  private async push(books: HeardBook[]): Promise<void> {
    // Ids 12 and 15 become "12,15". When there is nothing to play the text is empty, and the
    // request is spared.
    const ids = tracksToUse(books.map(currentLanguage)).join(',');
    if (!ids) {
      DApplication.showToast('所选绘本没有可播放的音频');
      return;
    }
    // A missing answer becomes an empty object and then an empty list, so nothing is pushed to the
    // device.
    const { tracks = [] } = (await this.callWithWait(() => BookApi.getTrackListByIds({ ids }))) ?? {};
    if (tracks.length > 0) await BookUtils.pushBookToDevice({ tracks }, this);
  }
}

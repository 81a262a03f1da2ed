/*
 * Runs the entrance page of the picture books, whose cards come from the server page by page.
 * Presses on cards and their buttons carry a jump record, and the search and scan buttons build
 * one of their own, so they all leave through the private open method. The back button is the
 * exception and closes the page. The handlers are public methods because each carries a tracking
 * decorator.
 */
import { BaseController, DJumpManager } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { CardItem, CardJump, CardRecord } from '@/widgets/cards/CardRecord';
import { PagedList } from '@/widgets/lists/PagedList';
import { BookApi } from '../../../api/BookApi';
import { BookCategoryView } from './BookCategoryView';

const { clickTrack, clickHomeTrack } = TrackDecorators;

/** The way into the picture books, as the server lays it out. */
export class BookCategoryController extends BaseController {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BookCategoryView);
    const cards = new PagedList<CardRecord>(this, {
      // An answer without cards gives an empty page of rows instead of an error.
      load: async (request) => ({ rows: (await BookApi.getBookHomeInfo(request)).cards ?? [] }),
      show: (paged) => page.reloadHomeView(paged),
      limit: 10,
    });
    page
      .on('onBackPress', () => this.handleOnBackPress())
      .on('onSearchPress', () => this.onSearchPress())
      .on('onQRPress', () => this.onQRPress())
      .on('onPressFunctionItem', (item) => this.homeBtnOnPress(item))
      .on('onPressMore', (card) => this.onPressMore(card))
      .on('onScrollEnd', cards.loadMore)
      .on('onReloadPress', cards.reload);
    // The first page is fetched by the same reload that the view's retry uses.
    cards.reload();
  }

  /**
   * The defaults accept a card without a jump: undefined becomes an empty record, the code is
   * missing, and nothing opens.
   */
  private open({ code, params = {} }: CardJump = {}): void {
    if (code) void DJumpManager.doJump({ code, params }, this);
  }

  @clickTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  @clickTrack()
  onSearchPress(): void {
    this.open({ code: 'SearchContentHome' });
  }

  @clickTrack()
  onQRPress(): void {
    this.open({ code: DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE, params: { type: 'bookrackReadBook' } });
  }

  @clickHomeTrack()
  homeBtnOnPress({ jump }: CardItem): void {
    this.open(jump);
  }

  @clickHomeTrack()
  onPressMore({ allButton }: CardRecord): void {
    // A card without an allButton passes undefined on, which open ignores.
    this.open(allButton?.jump);
  }
}

/*
 * Loads a page of cards in portions, has the host prepare them and hands them to the view. A
 * PagedList holds the rows: it gets each portion from loadCards and reports through show, which
 * turns its status into calls on the view. Presses come back as events of the view. A card that
 * changes itself goes round the paging, as changeCard fetches that card alone and puts it into the
 * same list.
 */
import { BaseController, DJumpManager, type Failure, LatestCall, reasonOf, Utils } from '@/framework';
import { type JumpRecord, VLKNativePlugin } from '@/framework/host';
import type { WechatContent } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';
import { type Page, PagedList, type PagedRows, type PageRequest } from '@/widgets/lists/PagedList';
import { UIKit } from '@/widgets/UIKit';
import { PageCardApi } from '../../api/PageCardApi';
import { DynamicCardView } from './DynamicCardView';

interface DynamicCardParams {
  /** What the server calls the page. */
  pageCode?: string;
  title?: string;
  /** The link that is shared; without one the page can't be. */
  share?: WechatContent;
}

/** What the host's cards report beside jumps. */
interface CardChange {
  cardId: Id;
  /** The next items of the card. */
  page?: number;
  tabId?: Id;
}

const PAGE_LIMIT = 20;

/** A page that the server composes of cards and the host draws. */
export class DynamicCardController extends BaseController<DynamicCardParams, DynamicCardView> {
  private readonly cards = new PagedList<object>(this, {
    load: (request) => this.loadCards(request),
    show: (paged) => this.show(paged),
    limit: PAGE_LIMIT,
  });

  /** The newest tap on each card. */
  private readonly cardCalls = new Map<CardChange['cardId'], LatestCall>();

  override async controllerMount({ title = '' }: DynamicCardParams): Promise<void> {
    const page = await this.initPageView(DynamicCardView, { title });
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onLoadMore', this.cards.loadMore)
      .on('onReloadPress', this.cards.reload)
      .on('onPressShare', () => this.share())
      .on('onPressCard', (kind, data, index) => void this.handleCardPress(kind, data, index));
    // The first load comes last, when there is a page to show its result and the listeners are in
    // place.
    this.cards.reload();
  }

  private async loadCards({ offset, limit }: PageRequest): Promise<Page<object>> {
    const { pageCode = 'homePage' } = this.getParams();
    const { data } = await PageCardApi.getPageCards(pageCode, { offset, limit });
    const cards = data?.datas ?? [];
    // Offset and end are counted from the server's cards, not from the prepared rows. With a limit
    // of 20, a full answer at offset 20 leads on to 40, while 7 cards lead to 27 and end the list.
    // A last portion of exactly 20 therefore costs one more load, which comes back empty.
    return { rows: await this.prepare(cards), nextOffset: offset + cards.length, isOver: cards.length < limit };
  }

  /** The host turns the server's cards into what its card view draws. */
  private async prepare(cards: object[]): Promise<object[]> {
    return Utils.getJSON<object[]>((await VLKNativePlugin.nativeInjectDatas(cards)) as object[] | string) ?? [];
  }

  private show({ rows, hasMore, status, failure }: PagedRows<object>): void {
    this.viewPage?.showLoading(status === 'loading');
    if (status === 'failed') this.viewPage?.showErrorView(reasonOf(failure));
    if (status === 'moreFailed') this.viewPage?.showLoadMoreFailed();
    // Rows reach the view only with 'ready'; the other statuses end here.
    if (status !== 'ready') return;
    this.viewPage?.reloadData(rows, this.getParams().title ?? '', Boolean(this.getParams().share));
    if (!hasMore) this.viewPage?.showNoMoreDataView();
  }

  private share(): void {
    const { share: content } = this.getParams();
    if (!content) return;
    UIKit.showShareView(this, [], ({ id }) =>
      VLKNativePlugin.shareWechat(id, VLKNativePlugin.SHARE_WECHAT_CONTENT_LINK, content),
    );
  }

  /**
   * Kinds other than these three are ignored.
   */
  private async handleCardPress(kind: string, data: unknown, index: number): Promise<void> {
    if (kind === 'jump') await DJumpManager.doJump(data as JumpRecord | undefined, this);
    else if (kind === 'refresh' || kind === 'switchTab') await this.changeCard(data as CardChange, index);
  }

  /**
   * The tabId picks the request, not the kind of press: with tabId 3 the tab is switched and page
   * is unused, without one the card is refreshed at page, or at 0 if that is missing too.
   */
  private async changeCard({ cardId, page = 0, tabId }: CardChange, index: number): Promise<void> {
    const call = this.cardCalls.get(cardId) ?? new LatestCall(this);
    this.cardCalls.set(cardId, call);
    try {
      const answer = await call.run(async () => {
        const { data } = await (tabId === undefined
          ? PageCardApi.getPageCardsRefresh(cardId, page)
          : PageCardApi.getPageCardsSwitchTab(cardId, tabId));
        return { card: (await this.prepare([data]))[0] };
      });
      // Without an answer or a prepared card the old one stays in place.
      const card = answer?.card;
      if (card) {
        // The card is replaced by its place in the list: index 2 swaps the third card, and the
        // others remain the same objects.
        this.cards.update((cards) => cards.map((shown, place) => (place === index ? card : shown)));
      }
    } catch (failure) {
      if (this.controllerIsActive) this.showErrorToast(failure as Failure);
    }
  }
}

/*
 * Decides what happens with a text typed into the search field: it opens the results, complains,
 * or follows an advertisement. The advertised title serves as the field's hint, and its jump is
 * what an empty search leads to. The history is read each time the page appears, and the view gets
 * it through its state.
 */
import { BaseController, DApplication, DJumpManager } from '@/framework';
import type { JumpRecord } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { SearchHistory } from '@/widgets/flows/SearchHistory';
import { SearchHomeView } from './SearchHomeView';

/** What the search offers when nothing is typed. */
interface AdvertisedSearch {
  title: string;
  jump?: JumpRecord;
}

interface SearchHomeParams {
  advSearch?: AdvertisedSearch;
  searchText?: string;
}

/**
 * Used only when the page is opened without advSearch. One that is passed without a jump leaves an
 * empty search without effect.
 */
const DEFAULT_SEARCH: AdvertisedSearch = { title: '大家都在搜：恐龙救援队', jump: { code: 'EdifyHome' } };

/** Where a parent types what to look for. */
export class SearchHomeController extends BaseController<SearchHomeParams, SearchHomeView> {
  private readonly history = new SearchHistory((historyData) => this.viewPage?.setState({ historyData }));

  override async controllerMount({ advSearch = DEFAULT_SEARCH, searchText = '' }: SearchHomeParams): Promise<void> {
    const { title, jump } = advSearch;
    const page = await this.initPageView(SearchHomeView, { hint: title, searchText });
    page
      .on('onSearchPress', (text) => this.search(text, jump))
      .on('onPressClearHistory', this.history.clear)
      .on('onBackPress', () => this.onBackPress());
  }

  @TrackDecorators.clickTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }

  /** The results page has added to the history. */
  override viewDidAppear(): void {
    void this.history.load();
  }

  private search(text: string, advertised?: JumpRecord): void {
    // Three cases: " 恐龙 " opens the results for 恐龙, blanks alone bring the toast, and an untouched
    // field follows the advertisement. The second test therefore looks at the raw text, not at the
    // trimmed one.
    const keywords = text.trim();
    if (keywords) this.openPage('SearchResult', { keywords });
    else if (text) DApplication.showToast('关键字不能为空');
    else if (advertised) void DJumpManager.doJump(advertised, this);
  }
}

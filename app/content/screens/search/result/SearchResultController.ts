/*
 * Searches for a text and spreads the results over an overview and one tab for each kind. The
 * overview comes first, and its answer names the kinds from which the tabs are opened. Overview
 * and tabs both fetch through request, which notes for each tab the text it was searched by.
 * Dropping that note is what makes a search new; while it stays, further pages and repeated loads
 * keep to the old text even if the field has changed.
 */
import { BaseController, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import type { Page } from '@/widgets/lists/PagedList';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import type { TabFrame } from '@/widgets/tabs/tabFrames';
import { type SearchAnswer, SearchApi } from '../../../api/SearchApi';
import { SearchEntity, SearchStyle, SearchUtil } from '../../../records/SearchEntity';
import { SearchResultView } from './SearchResultView';
import { searchGuideSteps } from './searchGuideSteps';
import { resultsOf, type SearchOverview, toSections } from './searchSections';

const { highTrack } = TrackDecorators;
const { STYLE_ALL, STYLE_ALBUM, STYLE_AUDIO } = SearchStyle;
const LIMIT = 100;

/** What the server finds for a text, with a tab for each kind of contents. */
export class SearchResultController extends BaseController<{ keywords?: string }, SearchResultView> {
  /** What is searched for next. */
  private searchText = (this.getParams().keywords ?? '').trim();
  /** What was searched for last. */
  private searchedText = this.searchText;
  /** What each tab's results were found by. */
  private readonly keywords = new Map<string, string>();
  private codeName = '';
  /**
   * Comes from the latest answer of any tab and goes along when a result is opened.
   */
  private mTraceId = '';
  /**
   * Kept in the order of the tabs, so that a position here is also the number of a page.
   */
  private codes: string[] = [];

  private readonly overview = new LoadedValue<SearchOverview>(this, {
    load: async () => {
      const { resources, tabs: codes = [] } = await this.request(STYLE_ALL, 0);
      return { codes, sections: toSections(SearchEntity.searchEntitysWithArray(resources)) };
    },
    show: (overview) => {
      this.viewPage?.reloadData({ overview });
      // Without a value, while loading or after a failure, the tabs stay as they are.
      if (overview.value) this.openTabs(overview.value.codes);
    },
  });
  private readonly tabs = new PagedTabs<CodedTab, SearchEntity>(this, {
    load: ({ code }, { offset }) => this.loadPage(code, offset),
    show: (shown) => this.viewPage?.reloadData({ shown }),
    limit: LIMIT,
    // The first tab is filled by the overview and not by rows, so PagedTabs must not load a list
    // for it.
    hasList: ({ code }) => code !== STYLE_ALL,
    attributesOf: () => ({ p_catId: '', searchText: this.searchText }),
  });

  override async controllerMount(): Promise<void> {
    // Awaited first, because each request sends codeName along.
    const { codeName = '' } = await DeviceUtil.getDeviceInfo();
    this.codeName = codeName;
    const page = await this.initPageView(SearchResultView, { searchText: this.searchText });
    page
      .on('onSearchPress', (text) => this.onSearchPress(text))
      .on('onChangeText', (text) => this.takeText(text))
      .on('onChangeTab', (from, to) => this.changeTab(from, to))
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', (code) => this.onPressReload(code))
      .on('onPressItem', (result) => this.onPressItem(result))
      .on('onPressItemMore', (index, code) => this.showTrackOptions(index, code))
      .on('onPressCheckAll', (code) => this.onPressCheckAll(code))
      .on('onPressInputBook', () => this.onPressInputBook())
      .on('tabOnLayout', (frames) => this.startGuide(frames))
      .on('onBackPress', () => this.handleOnBackPress());
    this.overview.load();
  }

  // ---- Searching ----

  private async request(code: string, offset: number): Promise<SearchAnswer> {
    // What is only read on, or read again, belongs to the text that it was found by, whatever is typed by now.
    if (!this.keywords.has(code)) {
      // This has to happen before anything is awaited: changeTab checks right after the change
      // whether a note was made.
      this.keywords.set(code, this.searchText);
      this.searchedText = this.searchText;
    }
    const keyword = this.keywords.get(code) ?? '';
    VLKNativePlugin.setSearchHistory(keyword);
    // The overview asks without type and offset, and so gets all kinds at once.
    const ofTab = code === STYLE_ALL ? {} : { type: code, offset };
    const { data = {} } = await SearchApi.getSearchSource({ keyword, limit: LIMIT, codeName: this.codeName, ...ofTab });
    this.mTraceId = data.traceId ?? '';
    return data;
  }

  private async loadPage(code: string, offset: number): Promise<Page<SearchEntity>> {
    const { resources, total = 0 } = await this.request(code, offset);
    // Turns plain records into entities, whose methods the cells call.
    const rows = SearchEntity.searchEntitysWithArray(resources);
    // Only the first page tells how many there are, and only an empty one is the end.
    return { rows, total: offset === 0 ? total : this.tabs.listOf(code)?.total, isOver: rows.length === 0 };
  }

  /** Another text may find other kinds. */
  private openTabs(codes: string[]): void {
    // The same kinds in the same order keep the open tabs and what they have loaded. Otherwise
    // each repeated search of the overview would open them anew.
    if (codes.join() === this.codes.join()) return;
    this.codes = codes;
    this.tabs.open(codes.map((code) => ({ code, name: SearchUtil.getNameFromType(code) })));
    this.tabs.report();
  }

  private get currentCode(): string {
    return this.tabs.current?.code ?? STYLE_ALL;
  }

  private search(code: string): void {
    // Must come before the reload, or request would find the old note and search for the old text
    // again.
    this.keywords.delete(code);
    if (code === STYLE_ALL) this.overview.reload();
    else this.tabs.reload(code);
  }

  /** While the field is empty, the other tabs show what the last search finds. */
  private takeText(text: string): void {
    // After a search for 恐龙 an emptied field still gives 恐龙, so a change of tab doesn't search for
    // nothing.
    this.searchText = text.trim() || this.searchedText;
  }

  @highTrack(null, 0)
  onSearchPress(text: string): void {
    if (!text.trim()) {
      DApplication.showToast('关键字不能为空');
      return;
    }
    // The text is taken before the search, since request reads it from searchText. Only the tab in
    // view is searched; the others follow when they are chosen.
    this.takeText(text);
    this.search(this.currentCode);
  }

  /** A tab is searched anew whenever it is chosen: the text may have changed since. */
  private changeTab(from: number, to: number): void {
    // Example: albums were found by 恐龙 and the field now says 唐诗. The note goes, tabs.change has
    // nothing to load for a tab that is already filled, so the note is still missing and the
    // search below runs with 唐诗. If the change does start a load, that load writes the note and a
    // second search is spared.
    this.keywords.delete(this.codes[to] ?? '');
    this.tabs.change(from, to);
    // One that is shown for the first time, or has failed, is being searched already.
    if (!this.keywords.has(this.currentCode)) this.search(this.currentCode);
  }

  @highTrack(null, 0)
  onPressReload(code: string): void {
    this.search(code);
  }

  @highTrack(null, 0)
  onPressCheckAll(code: string): void {
    this.viewPage?.goToPage(this.codes.indexOf(code));
  }

  @highTrack()
  handleOnBackPress(): void {
    this.dissmissViewController();
  }

  // ---- What was found ----

  @highTrack(null, 0)
  onPressItem({ jump }: SearchEntity): void {
    // The jump is copied, so the result itself stays unchanged, and traceId comes last to win over
    // one of the same name.
    if (jump) void DJumpManager.doJump({ ...jump, params: { ...jump.params, traceId: this.mTraceId } }, this);
  }

  private showTrackOptions(index: number, code: string): void {
    const section = this.overview.value?.sections.find(({ type }) => type === STYLE_AUDIO);
    // The index counts within the audio section in the overview, but within all loaded rows in a
    // tab, so code has to say which list is meant.
    const tracks = code === STYLE_ALL ? section && resultsOf(section) : this.tabs.listOf(code)?.rows;
    // Nothing opens if the list has gone or no longer reaches that far.
    if (tracks?.[index]) this.onPressTrackMore(tracks[index], index, tracks);
  }

  @highTrack(null, 0)
  onPressTrackMore(_track: SearchEntity, index: number, tracks: SearchEntity[]): void {
    // The dialog gets a position and all ids, so the ids must keep the order of the list.
    VLKNativePlugin.showTrackOptionsDialog(
      index,
      tracks.map(({ uid }) => uid),
    );
  }

  /** A parent proposes a book that the catalogue lacks. */
  @highTrack()
  onPressInputBook(): void {
    const params = { type: 'applyInputBook' };
    this.openPage(DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE, params);
  }

  // ---- Novice guide ----

  private startGuide(frames: readonly TabFrame[]): void {
    // Without an album tab indexOf gives -1, frames has nothing there, and no guide starts.
    const albums = this.codes.indexOf(STYLE_ALBUM);
    const frame = frames[albums];
    if (!frame) return;
    startNoviceGuide(this, 'SearchResult', (guide) => this.showTaskGuide(guide, frame, albums));
  }

  private showTaskGuide(guide: Guide, albumTab: TabFrame, albums: number): void {
    // Compared as a number, so an id that comes as text matches too.
    if (Number(guide.guide.uid) !== 101) return;
    const { tabs, firstRow } = searchGuideSteps(albumTab);
    // The steps run one inside the other: first the tabs are pointed out, then the album tab is
    // opened, as the first row to be shown next is there, and only after that step is the guide
    // marked as complete.
    GuideManager.showGuideView(guide, tabs, () => {
      this.viewPage?.goToPage(albums);
      GuideManager.showGuideView(guide, [firstRow], () => GuideManager.showCompleteGuideView(guide));
    });
  }
}

/*
 * Searches courses by name and shows the matches page by page. The view sends the typed text,
 * search cleans it, and KeywordSearch loads and hands each result back to the view.
 */
import { BaseController, DApplication, type RefreshesOpener } from '@/framework';
import { KeywordSearch } from '@/widgets/flows/KeywordSearch';
import { readPage } from '../../../records/readPage';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MemoryCourseSearchView } from './MemoryCourseSearchView';

/** Finds courses by their names. */
export class MemoryCourseSearchController extends BaseController<RefreshesOpener, MemoryCourseSearchView> {
  private readonly courses = new KeywordSearch<MemoryCourseEntity>(this, {
    // The request holds the paging and is passed on beside the name, so that further pages belong
    // to the same search.
    load: async (name, request) =>
      readPage(MemoryCourseEntity, await MemoryCourseApi.postSearchCourse({ name }, request)),
    limit: 50,
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MemoryCourseSearchView);
    page
      .on('onPressBack', () => this.dissmissViewController())
      .on('onSubmitEditing', (text) => this.search(text))
      .on('onLoadMore', this.courses.loadMore)
      .on('onReloadPress', this.courses.searchAgain)
      .on('onPressItem', ({ uid }) => {
        // The callback is an arrow field, so it keeps its controller when the other page calls it.
        const params = { uid, refreshCallback: this.refresh };
        this.openPage('MemoryCourseInfo', params);
      });
  }

  private search(text: string): void {
    // The names on the server have no blanks.
    const name = text.replaceAll(/\s/g, '');
    // "unit 1 a" is searched as "unit1a". Text of blanks alone becomes empty and brings the hint,
    // and the results on screen stay.
    if (name) this.courses.search(name);
    else DApplication.showToast('还没有搜索内容哦！');
  }

  /** A course was added or paused: the lists below this page show it, too. */
  private readonly refresh = (): void => {
    // Passes the news on to the opener first, then brings the results of this page up to date.
    this.emitCallbackListener('refreshCallback', {});
    this.courses.refresh();
  };
}

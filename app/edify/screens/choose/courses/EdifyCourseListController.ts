/*
 * Lists official courses in one tab per category. The categories load first, and follow turns them
 * into tabs, whose rows are then read page by page. Choosing a course opens its detail page and
 * passes on the finished course it is to replace.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import type { EdifyCategory } from '../../../api/catalogueCalls';
import { EdifyApi } from '../../../api/EdifyApi';
import type { CourseEntry } from '../../../records/CourseEntry';
import { SourceType } from '../../../records/learning';
import { EdifyCourseListView } from './EdifyCourseListView';

interface CourseListParams {
  type?: string;
  /** A finished course whose place the chosen one takes. */
  endCourseId?: Id;
}

/** The official courses by category. */
export class EdifyCourseListController extends BaseController<CourseListParams, EdifyCourseListView> {
  private readonly tabs = new PagedTabs<CodedTab, CourseEntry>(this, {
    load: async ({ code }, request) => {
      // Code '7' adds categoryId '7'; code '0' sends the request without a category.
      const query = { ...request, ...(Number(code) > 0 && { categoryId: code }) };
      const { data } = await EdifyApi.getEdifyPlanPage(query);
      return { rows: data?.datas ?? [], total: data?.count };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    limit: 20,
  });
  private readonly categories = new LoadedValue<EdifyCategory[]>(this, {
    load: async () => {
      const { type } = this.getParams();
      return (await EdifyApi.getEdifyPlanCategoriesNew(type ? { type } : {})).data?.datas ?? [];
    },
    show: ({ status }) => this.viewPage?.reloadData({ status }),
    // The tabs depend on the categories, so they are opened here and reported at once, after the
    // page may already have appeared.
    follow: (categories) => {
      // Tab codes are strings. A category without uid becomes '0', which load treats as no
      // category.
      this.tabs.open(categories.map(({ uid = 0, name }) => ({ code: String(uid), name })));
      this.tabs.report();
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(EdifyCourseListView);
    page
      .on('onReloadPress', this.categories.reload)
      .on('onChangeTab', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressCell', ({ uid }) => {
        // endCourseId is passed along unused here: the detail page hands it on to the join page.
        const params = { uid, sourceType: SourceType.EDIFY_PLAN, endCourseId: this.getParams().endCourseId };
        this.openPage('EdifyCourseDetailNew', params);
      });
    this.categories.load();
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }
}

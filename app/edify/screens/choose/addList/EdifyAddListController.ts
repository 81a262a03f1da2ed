/*
 * Lets the user pick a course or album from up to three modules, each with its own category tabs
 * and paged rows. Mounting decides which modules there are, opens the page and shows the first. A
 * module seen for the first time has its categories loaded; their arrival creates its paged tabs,
 * which then fetch rows and hand them to the view. These tabs are kept by module, so coming back
 * asks for no categories again. The current module decides where the page's list events go and
 * which detail page a pressed row opens. The first course rows to arrive also offer the novice
 * guide.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { GuideManager, VLKNativePlugin } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import type { PageRequest } from '@/widgets/lists/PagedList';
import { type CodedTab, PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EdifyApi } from '../../../api/EdifyApi';
import { explain } from '../../../flows/explain';
import { FIRST_COURSE_GUIDES } from '../../../flows/firstCourseGuides';
import type { AlbumEntry, CourseEntry } from '../../../records/CourseEntry';
import { EdifyAddListView } from './EdifyAddListView';

export type ModuleCode = 'EDIFY_ADDLIST_COURSE' | 'EDIFY_ADDLIST_ALBUM' | 'EDIFY_ADDLIST_MY';
/**
 * Rows of all three modules pass as this one type, so which fields are filled depends on the
 * module they came from.
 */
export type AddListRow = CourseEntry & AlbumEntry;

interface AddListParams {
  /** Only courses, or only albums. */
  edifyType?: string;
  /**
   * Handed on to the detail pages of courses and official albums, as '' when missing; the page of
   * an own album doesn't get it.
   */
  scheduleType?: string;
}

const COURSES: ModuleCode = 'EDIFY_ADDLIST_COURSE';
const ALBUMS: ModuleCode = 'EDIFY_ADDLIST_ALBUM';
const OWN: ModuleCode = 'EDIFY_ADDLIST_MY';

/** As far as courses, albums and collected albums have it. */
const TOLD_OF_ROWS = [
  'uid',
  'albumId',
  'babyId',
  'name',
  'cover',
  'coverUrl',
  'userName',
  'authorName',
  'announcerName',
  'index',
];

/** The course that the novice guide leads to. */
const GUIDED_COURSE = 28;

/** What an older device can listen to: courses, official albums and the family's own. */
export class EdifyAddListController extends BaseController<AddListParams, EdifyAddListView> {
  /**
   * Set this before reading tabs, which looks up its entry by it.
   */
  private module: ModuleCode = COURSES;
  /**
   * Set by the first course rows that arrive, whatever their number, so later pages and categories
   * don't start the guide again.
   */
  private isGuided = false;
  /**
   * An entry exists only once the categories of its module have arrived; a missing one is what
   * makes showModule load them.
   */
  private readonly modules = new Map<ModuleCode, PagedTabs<CodedTab, AddListRow>>();
  private readonly categories = new LoadedValue<CodedTab[], ModuleCode>(this, {
    load: (module) => this.loadCategories(module),
    show: ({ value, status }) => {
      if (value && !this.tabs) this.openTabs(this.module, value);
      this.viewPage?.reloadData({ module: this.module, status });
    },
  });

  /**
   * The codes must be known before the page is made, because the view builds its navigation bar
   * from them while it is constructed. Both sides begin with the first code.
   */
  override async controllerMount({ edifyType }: AddListParams): Promise<void> {
    const codes = await this.findModules(edifyType);
    this.module = codes[0]!;
    const page = await this.initPageView(EdifyAddListView, { codes });
    page
      .on('onPressModule', (code) => this.showModule(code))
      .on('onReloadPress', this.categories.reload)
      .on('onChangeTab', (from, to) => this.tabs?.change(from, to))
      .on('onLoadMore', (code) => this.tabs?.loadMore(code))
      .on('onPressReload', (code) => this.tabs?.reload(code))
      .on('onPressCell', (row, index) => this.open(row, index));
    // The view begins on this module without emitting onPressModule, so the first load is started
    // here, after the listeners are in place.
    this.showModule(this.module);
  }

  private async findModules(edifyType?: string): Promise<ModuleCode[]> {
    // 'EDIFY_ADDLIST_ALBUM' gives a page with albums alone. Other values, 'EDIFY_ADDLIST_MY' among
    // them, fall through to the general choice below.
    if (edifyType === COURSES || edifyType === ALBUMS) return [edifyType];
    const [userId, babyId] = await Promise.all([VLKNativePlugin.getUserId(), VLKNativePlugin.getBabyId()]);
    // Own albums need both a user and a baby; if either id is empty, only two modules are offered.
    return userId && babyId ? [COURSES, ALBUMS, OWN] : [COURSES, ALBUMS];
  }

  private get tabs(): PagedTabs<CodedTab, AddListRow> | undefined {
    return this.modules.get(this.module);
  }

  /** Its categories are asked for once; until they are there, the page waits. */
  private showModule(module: ModuleCode): void {
    this.module = module;
    if (!this.tabs) this.categories.load(module);
  }

  /**
   * The module is captured here, so rows that arrive after the user has switched still go to the
   * module they were asked for.
   */
  private openTabs(module: ModuleCode, categories: CodedTab[]): void {
    const tabs = new PagedTabs<CodedTab, AddListRow>(this, {
      load: async ({ code }, request) => ({ rows: await this.loadRows(module, code, request) }),
      show: (shown) => this.viewPage?.showModule(module, shown),
    });
    this.modules.set(module, tabs);
    tabs.open(categories);
  }

  private async loadCategories(module: ModuleCode): Promise<CodedTab[]> {
    // Own albums have no categories, but the paged tabs need one to load; the view hides the tab
    // bar for it.
    if (module === OWN) return [{ code: OWN, name: '' }];
    const { categories = [] } =
      module === COURSES
        ? await EdifyApi.getEdifyPlanCategories()
        : await EdifyApi.getEdifyAlbumCategories({ type: 'official' });
    // A category without uid gets the code '0', which loadRows treats as no filter.
    return categories.map(({ uid = 0, name }) => ({ code: String(uid), name }));
  }

  private async loadRows(module: ModuleCode, category: string, request: PageRequest): Promise<AddListRow[]> {
    // Code '12' adds categoryId '12'; '0' or a code that isn't a number adds nothing, as spreading
    // false leaves the query as it is.
    const query = { ...request, ...(Number(category) > 0 && { categoryId: category }) };
    if (module === ALBUMS) return (await EdifyApi.getEdifyAlbumList(query)).edifies ?? [];
    if (module === OWN) return (await EdifyApi.getEdifyMyListNew(request)).data?.datas ?? [];
    const rows = (await EdifyApi.getEdifyPlanList(query)).edifyPlans ?? [];
    this.offerGuide(rows.length > 0);
    return rows;
  }

  /** Only told to the usage tracker. */
  @TrackDecorators.selectTrack(TOLD_OF_ROWS)
  onPressEdifyItem(_row: AddListRow & { index: number }): void {}

  private open(row: AddListRow, index: number): void {
    const { uid, deviceEdifyId } = row;
    this.mModuleCode = this.module;
    this.onPressEdifyItem({ ...row, index });
    const { scheduleType = '' } = this.getParams();
    // Own albums take their uid as a string, while the other two pages get it as the row has it;
    // only official albums also pass deviceEdifyId.
    const jumps: Record<string, PageJump | undefined> = {
      [COURSES]: { code: 'EdifyCourseDetail', params: { uid, scheduleType } },
      [ALBUMS]: { code: 'EdifyPlanDetail', params: { uid, deviceEdifyId, scheduleType } },
      [OWN]: { code: 'AlbumDetail', params: { uid: String(uid) } },
    };
    void DJumpManager.doJump(jumps[this.module], this);
  }

  private offerGuide(hasCourses: boolean): void {
    if (this.isGuided) return;
    this.isGuided = true;
    startNoviceGuide(this, 'EdifyAddList', (guide) => void this.guide(guide, hasCourses));
  }

  /**
   * Acts only on guides listed in FIRST_COURSE_GUIDES. Without courses there is no row to point
   * at, so it explains this and interrupts the guide instead of leaving it waiting.
   */
  private async guide(guide: Guide, hasCourses: boolean): Promise<void> {
    if (!FIRST_COURSE_GUIDES.includes(Number(guide.guide.uid))) return;
    if (!hasCourses) {
      explain(this, '暂时没有熏陶课程,不能继续进行任务了', '提示');
      GuideManager.interruptGuide();
      return;
    }
    // The target 'first' is the row that the view marks at index 0.
    await this.viewPage?.targets.show(guide, [
      {
        target: 'first',
        imageName: 'guide_select_course',
        clickPosition: 'highLight',
        closePosition: 'bottom',
        imagePosition: 'bottom',
      },
    ]);
    const params = { uid: GUIDED_COURSE };
    // The page may have been left while the guide was showing. What opens is the fixed guided
    // course, not the row that was highlighted.
    if (this.controllerIsActive) this.openPage('EdifyCourseDetail', params);
  }
}

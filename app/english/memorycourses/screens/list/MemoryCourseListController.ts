/*
 * Runs a page with two modules, the catalogue of courses and the courses of the child. For the
 * catalogue the subjects are loaded first; openCatalogue then sets the tags in force for each
 * subject and opens a tab for it, and the load of a tab reads those tags. The child's courses are
 * kept by MineCourses. Pages opened from here for a search or a course get `refresh` as their
 * callback, so both modules follow what happens there.
 */
import { BaseController, LoadedValue, MODULE_CODE } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { readPage } from '../../../records/readPage';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { MineCourses, openCourseSettings } from '../../flows/MineCourses';
import { chosenIds, firstChoices, type TagChoice } from '../../flows/tagChoices';
import { MODULE_MINE_MEMORY } from '../../mineTabs';
import { CourseSubject } from '../../records/CourseTag';
import { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MemoryCourseListView } from './MemoryCourseListView';

interface MemoryCourseListParams {
  /** 0 for the catalogue, 1 for the child's courses. */
  initialPage?: number;
  /** The tab to begin with. */
  initTabIndex?: number;
}

const { highTrack } = TrackDecorators;

/** The catalogue of Memoro courses, and beside it what the child learns. */
export class MemoryCourseListController extends BaseController<MemoryCourseListParams, MemoryCourseListView> {
  /**
   * Kept here because the subjects arrive later than the wish for a tab: showModule sets it and
   * openCatalogue reads it.
   */
  private firstTab = 0;
  /** By the codes of the subjects. */
  private choices: Record<string, TagChoice[]> = {};

  private readonly catalogue = new PagedTabs<CourseSubject, MemoryCourseEntity>(this, {
    load: async ({ code, uid }, request) => {
      // The code is the uid of the subject as text, so the choices under '12' go with subjectTagId
      // 12. A subject without choices sends an empty list of tags.
      const body = { tagIds: chosenIds(this.choices[code] ?? []), subjectTagId: uid };
      return readPage(MemoryCourseEntity, await MemoryCourseApi.postMemoryCourseList(body, request));
    },
    show: (catalogue) => this.viewPage?.reloadData({ catalogue }),
  });

  /**
   * The view gets only the status from here. The subjects themselves reach it as the tabs of the
   * catalogue.
   */
  private readonly subjects = new LoadedValue<CourseSubject[]>(this, {
    load: async () => CourseSubject.entitysWithArray((await MemoryCourseApi.getCourseTags()).data),
    show: ({ status }) => this.viewPage?.reloadData({ status }),
    follow: (subjects) => this.openCatalogue(subjects),
  });

  private readonly mine = new MineCourses(this, Object.values(MODULE_MINE_MEMORY), (mine) =>
    this.viewPage?.reloadData({ mine }),
  );

  override async controllerMount({ initialPage, initTabIndex }: MemoryCourseListParams): Promise<void> {
    const { MEMORY_COURSE_LIST, MEMORY_MY_COURSE } = MODULE_CODE;
    // `refresh` is an arrow function, so it can be taken off the controller and called by another
    // page without losing `this`.
    const { refresh: refreshCallback } = this;
    const page = await this.initPageView(MemoryCourseListView, { modules: [MEMORY_COURSE_LIST, MEMORY_MY_COURSE] });
    page
      .on('onBackPress', () => this.onBackPress())
      .on('onPressModule', (code) => this.showModule(code))
      .on('onPressSearch', () => this.openPage('MemoryCourseSearch', { refreshCallback }))
      .on('onPressSetting', () => this.onPressSetting())
      .on('onReloadSubjects', this.subjects.reload)
      .on('onPressItem', ({ uid }) => this.openPage('MemoryCourseInfo', { uid, refreshCallback }))
      .on('onPressTags', (code, choices) => this.choose(code, choices))
      .on('onChangeSubject', this.catalogue.change)
      .on('onLoadMore', this.catalogue.loadMore)
      .on('onReloadCourses', this.catalogue.reload)
      .on('onChangeTab', this.mine.tabs.change)
      .on('mineLoadMore', this.mine.tabs.loadMore)
      .on('onPressReload', (code) => this.onPressReload(code))
      .on('onRefresh', (code) => this.onRefresh(code))
      .on('onPressStopReview', (uid) => this.onPressStopReview(uid))
      .on('onPressRestoreCourse', (uid) => void this.mine.recover(uid));
    // Any initialPage other than 1, also a missing one, opens the catalogue.
    this.showModule(initialPage === 1 ? MEMORY_MY_COURSE.code : MEMORY_COURSE_LIST.code, initTabIndex);
  }

  /**
   * A press on a module passes no tab, so it begins with the first one again; initTabIndex counts
   * only for the first showing.
   */
  private showModule(module: string, tab = 0): void {
    this.viewPage?.reloadData({ module });
    this.firstTab = tab;
    // Showing the catalogue reads its subjects anew, and openCatalogue then sets the tags back to
    // the first choices.
    if (module === MODULE_CODE.MEMORY_COURSE_LIST.code) this.subjects.reload();
    else {
      this.mine.open(this.firstTab);
      // Read after `open`, so that it is the code of the tab just opened.
      this.mModuleCode = this.mine.tabs.current?.code ?? '';
    }
  }

  // ---- The catalogue ----

  private openCatalogue(subjects: CourseSubject[]): void {
    // This has to come before the tabs are opened, because their load takes the tags from
    // `choices`. Opened earlier, the first list would be asked for with old tags or none.
    this.choices = Object.fromEntries(
      subjects.map(({ code, subTags, tagIds }) => [code, firstChoices(subTags, tagIds)]),
    );
    this.viewPage?.reloadData({ choices: this.choices });
    // A tab that does not exist falls back to the first: with three subjects, 5 opens 0.
    this.catalogue.open(subjects, subjects[this.firstTab] ? this.firstTab : 0);
  }

  private choose(code: string, choices: TagChoice[]): void {
    // The other subjects keep their choices, and the view gets a new object and not a changed one.
    // The new choices must be in place before the reload, which sends them.
    this.choices = { ...this.choices, [code]: choices };
    this.viewPage?.reloadData({ choices: this.choices });
    this.catalogue.reload(code);
  }

  // ---- Other pages ----

  /** What is added, paused or finished there changes the lists here. */
  private readonly refresh = (): void => {
    // A change to one course can touch the lists of several subjects, so each tab is refreshed.
    // Before the subjects have come there is nothing to go through, and only the child's courses
    // are refreshed.
    for (const { code } of this.subjects.value ?? []) this.catalogue.refresh(code);
    this.mine.refresh();
  };

  /**
   * The tracked handlers are methods and not arrow functions, so controllerMount wraps them in
   * arrows to keep `this`.
   */
  @highTrack()
  onPressSetting(): void {
    void openCourseSettings(this);
  }

  // ---- The child's courses ----

  @highTrack()
  onPressReload(code: string): void {
    this.mine.tabs.reload(code);
  }

  @highTrack()
  onRefresh(code: string): void {
    this.mine.tabs.refresh(code);
  }

  @highTrack(null, 0)
  onPressStopReview(uid: Id): void {
    this.mine.deleteRecords(uid);
  }

  @highTrack()
  onBackPress(): void {
    this.dissmissViewController();
  }
}

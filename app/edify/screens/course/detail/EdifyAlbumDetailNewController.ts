/*
 * Loads an album or a course and runs its page: intro, days, comments and tracks in tabs, joining,
 * leaving and changing times. The detail comes first; once it is ready its record opens the tabs,
 * whose lists load through target, and the tracks are counted on the side. An album's article
 * comes by its own call and may arrive before or after the detail, so both paths end in showTabs.
 * Changed times come back from their page by callback and are patched into the detail.
 */
import { scoreOfStar } from '@/domain/comments/starScore';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { BaseController, DApplication, LatestCall, LoadedValue, type RefreshesOpener } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { WebViewManager } from '@/framework/jumps/WebViewManager';
import type { Id } from '@/framework/records/Id';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { PagedTabs } from '@/widgets/tabs/PagedTabs';
import { EdifyApi } from '../../../api/EdifyApi';
import { hasRights } from '../../../flows/hasRights';
import { readAlbum } from '../../../flows/readAlbum';
import { type CourseTarget, findTarget } from '../../../records/CourseTarget';
import { ResourceType } from '../../../records/courseContents';
import { EdifyAlbumScheduleModel } from '../../../records/EdifyAlbumScheduleModel';
import { EdifyCourseSettingsModel } from '../../../records/EdifyCourseSettingsModel';
import {
  EdifyAlbumDetailModel,
  EdifyCourseDetailModel,
  type IEdifyCourseAlbumModel,
} from '../../../records/EdifyDetailModels';
import { EdifyTrackModel } from '../../../records/EdifyTrackModel';
import { SourceType } from '../../../records/learning';
import type { SlotAnswer } from '../../join/time/SlotAnswer';
import { type CourseTab, EdifyAlbumDetailNewView, ModuleCode } from './EdifyAlbumDetailNewView';

interface DetailParams extends RefreshesOpener {
  /** An album, whether it is a course or not. */
  uid?: Id;
  /** Or a course. */
  courseId?: Id;
  resourceType?: string;
  /** A finished course that the album is going to take the place of. */
  endCourseId?: Id;
}

/**
 * Settings are absent for an album that has not been joined. That absence decides which block the
 * header draws and keeps openTime from doing anything.
 */
export interface CourseDetail {
  record: IEdifyCourseAlbumModel;
  /** Only courses have them. */
  settings?: EdifyCourseSettingsModel;
}

const TRACKS_A_PAGE = 200;

/** An album as a course: what it would be, or what it is, with its times, days and tracks. */
export class EdifyAlbumDetailNewController extends BaseController<DetailParams, EdifyAlbumDetailNewView> {
  private readonly tabs = new PagedTabs<CourseTab, EdifyAlbumScheduleModel | EdifyTrackModel>(this, {
    load: async ({ code }, request) => {
      // The days come in one answer, so the list is over after its first page. Tracks come in
      // pages, and count tells how many there are in all.
      if (code === ModuleCode.Schedule) return { rows: await this.loadDays(), isOver: true };
      const { data } = await EdifyApi.getEdifyCourseContentsList(this.target, request);
      return { rows: EdifyTrackModel.entitysWithArray(data?.datas), total: data?.count };
    },
    show: (shown) => this.viewPage?.reloadData({ shown }),
    // Intro and comments bring their own contents, so no rows are asked for them.
    hasList: ({ code }) => code === ModuleCode.Schedule || code === ModuleCode.Resource,
    limit: TRACKS_A_PAGE,
  });
  private readonly countCall = new LatestCall(this);
  private readonly articleCall = new LatestCall(this);
  /** What it is about. Nothing while that is loading: the page doesn't wait for it. */
  private html: string | undefined;
  private hasIntro = false;
  private readonly detail = new LoadedValue<CourseDetail>(this, {
    load: () => this.readDetail(),
    show: ({ value, status }) => {
      this.viewPage?.reloadData({ detail: value, status, isOutSource: this.isOutSource });
      // While loading or failed, an older value may still be shown, but nothing further is asked
      // for it.
      if (!value || status !== 'ready') return;
      // On the first load there are no tabs yet, and showTabs opens them. On a later one the days
      // may have changed with the course, so they are read again.
      if (this.tabs.current) this.tabs.refresh(ModuleCode.Schedule);
      this.showTabs();
      void this.countTracks();
    },
  });

  override async controllerMount({ uid, courseId }: DetailParams): Promise<void> {
    this.mUid = uid ?? courseId ?? 0;
    const page = await this.initPageView(EdifyAlbumDetailNewView);
    page
      .on('onReloadPress', this.detail.reload)
      .on('onChangeTab', this.tabs.change)
      .on('onLoadMore', this.tabs.loadMore)
      .on('onPressReload', this.tabs.reload)
      .on('onPressJoinSchedule', () => void this.joinOrLeave())
      .on('onAddTime', () => this.openTime(-1))
      .on('onModifyTime', (index) => this.openTime(index))
      .on('onPressScheduleItem', (day) => this.openDay(day))
      .on('onPressProgressAdjust', () => this.adjustProgress())
      .on('onPressResourceItem', (tracks, index) => this.play(tracks, index))
      .on('onPressResourceMore', (tracks, index) =>
        VLKNativePlugin.showTrackOptionsDialog(
          index,
          tracks.map((track) => track.uid),
        ),
      )
      .on('onPressStar', (star, id, type) => this.openPage('MakeComment', { score: scoreOfStar(star), uid: id, type }))
      .on('onPressLevelInfo', () => this.openPage('CommonResourceLevelDetail', { albumId: this.record?.uid }))
      .on('onWebPress', (message) => void WebViewManager.act(message, this));
    this.detail.load();
    refreshAfterChange(this, this.detail.refresh);
  }

  override viewDidAppear(): void {
    this.tabs.report();
  }

  private get record(): IEdifyCourseAlbumModel | undefined {
    return this.detail.value?.record;
  }

  private get resourceType(): string {
    return this.getParams().resourceType || ResourceType.Album;
  }

  /** The phone can't play what lies on the family's net disk. */
  private get isOutSource(): boolean {
    return this.resourceType === ResourceType.BaiduPan || this.detail.value?.settings?.isOutSource === true;
  }

  /**
   * Built from the loaded record rather than the params, because the page may have been opened
   * with just one of the ids. Before the detail is there the three ids are undefined, so what
   * needs them has to wait for it.
   */
  private get target(): CourseTarget {
    const { record, resourceType } = this;
    return findTarget({
      courseId: record?.getCourseId(),
      sessionId: record?.getSessionId(),
      resourceId: record?.getAlbumId(),
      resourceType,
    });
  }

  // ---- Loading ----

  private async readDetail(): Promise<CourseDetail> {
    const { uid = 0, courseId } = this.getParams();
    // A course id wins over uid. One answer then yields both record and settings; an album needs a
    // second call for its settings, and that only if it has been joined.
    if (Number(courseId) > 0) {
      const { data } = await EdifyApi.getEdifyCourseDetail({ courseId: courseId! });
      const record = EdifyCourseDetailModel.entityWithObject(data);
      // On the first load detail has no value yet, so this stores the html and showTabs returns;
      // the tabs open when show runs.
      this.showArticle(record.info);
      return { record, settings: EdifyCourseSettingsModel.entityWithObject(data) };
    }
    const record = EdifyAlbumDetailModel.entityWithObject(await readAlbum(uid));
    // Not awaited, so a slow or failing article can't hold up or fail the detail.
    void this.loadArticle(record.articleId);
    return { record, settings: await this.readSettings(record) };
  }

  /** What can't be read can't be shown: changes would overwrite it. */
  private async readSettings(record: IEdifyCourseAlbumModel): Promise<EdifyCourseSettingsModel | undefined> {
    if (!record.isJoin()) return undefined;
    const { data } = await EdifyApi.getEdifyCourseDetail({ courseId: record.getCourseId() });
    return EdifyCourseSettingsModel.entityWithObject(data);
  }

  private async loadArticle(articleId: Id): Promise<void> {
    // An id of 0, or a text that is no number, means there is no article to ask for.
    if (!Number(articleId)) {
      this.showArticle('');
      return;
    }
    try {
      const answer = await this.articleCall.run(() => EdifyApi.getPublicHtml(articleId));
      if (answer) this.showArticle(answer.content ?? '');
    } catch (failure) {
      Logger.info('The course is shown without its article.', failure);
      // After a failure an article read earlier stays. If there was none, the page goes on as one
      // without an article and loses the intro tab.
      this.showArticle(this.html ?? '');
    }
  }

  private showArticle(html: string): void {
    this.html = html;
    this.viewPage?.reloadData({ html });
    this.showTabs();
  }

  private async countTracks(): Promise<void> {
    try {
      const answer = await this.countCall.run(() => EdifyApi.getEdifyCourseCount(this.target));
      if (answer) this.viewPage?.reloadData({ trackCount: answer.data || 0 });
    } catch (failure) {
      Logger.info('The tracks could not be counted.', failure);
    }
  }

  /** They stay, unless there turns out to be no article. */
  private showTabs(): void {
    const { record } = this;
    // Undefined, the loading state, counts as having an article, so the tab stands from the start
    // and goes only once none was found.
    const hasIntro = this.html !== '';
    // Opening the tabs anew is needed only when the intro tab comes or goes; a refresh that leaves
    // it as it was keeps the tabs that are open.
    if (!record || (this.tabs.current && hasIntro === this.hasIntro)) return;
    this.hasIntro = hasIntro;
    this.tabs.open([
      ...(hasIntro ? [{ code: ModuleCode.Intro, name: '简介' }] : []),
      { code: ModuleCode.Schedule, name: '排期' },
      ...(record.enableComment ? [{ code: ModuleCode.Comment, name: '评论' }] : []),
      { code: ModuleCode.Resource, name: '音频' },
    ]);
    this.tabs.report();
  }

  private async loadDays(): Promise<EdifyAlbumScheduleModel[]> {
    const record = this.record!;
    const { learningMode, cycleNum, repeatNum, newLearningNum, lessonMode, newLearningWeekdays } = record;
    // Read through the album's type because the shared one lacks them; the defaults cover a record
    // without them.
    const { duration = 0, weekdays = [] } = record as Partial<EdifyAlbumDetailModel>;
    const learning = { learningMode, cycleNum, repeatNum, newLearningNum, lessonMode, newLearningWeekdays };
    const body = { ...learning, speedTimes: 1, schedules: [{ weekdays, duration }] };
    // A joined course has its settings on the server, so only viewAll goes along. For an album the
    // settings must be sent, as the preview is worked out from them.
    const { data } = record.isJoin()
      ? await EdifyApi.postEdifyCourseLesson({ courseId: record.getCourseId() }, { viewAll: true })
      : await EdifyApi.postEdifyLessonsPreview(this.target, body);
    return EdifyAlbumScheduleModel.entitysWithArray(data);
  }

  // ---- Joining and leaving ----

  private async joinOrLeave(): Promise<void> {
    const { record, resourceType } = this;
    if (!record) return;
    if (record.isJoin()) {
      this.leaveCourse();
      return;
    }
    const resourceId = record.getAlbumId();
    if (!(await hasRights(this, resourceId, resourceType))) return;
    const { uid: sourceId, endCourseId } = this.getParams();
    const source = { sourceId, sourceType: SourceType.EDIFY_ALBUM, resourceType, resourceId };
    const params = { ...source, name: record.name, sessionId: record.getSessionId(), endCourseId };
    this.openPage('EdifyAdjustPlanNew', params);
  }

  private leaveCourse(): void {
    const { alarmId = 0 } = this.detail.value?.settings ?? {};
    askAndCall(this, {
      message: '确定删除日程？',
      call: () => EdifyApi.postDeleteSchedule(alarmId),
      mustFollow: () => {
        this.emitCallbackListener('refreshCallback', {});
        announcePlan();
      },
      onDone: () => void this.popToViewController('SchedulePlanList'),
    });
  }

  // ---- Times and days ----

  private openTime(index: number): void {
    const { record, settings } = this.detail.value ?? {};
    if (!record || !settings) return;
    const { schedules } = settings;
    const { lessonMode, learningMode } = record;
    // For a new time the index is -1, so schedules[-1] is undefined and this object is left out
    // below. When a single slot is left, isNotShowDelete is true for it.
    const changed = { datas: schedules[index], isModify: true, isNotShowDelete: schedules.length === 1 };
    this.openPage('EdifyAddTime', {
      planSchedule: { schedules },
      index,
      courseId: record.getCourseId(),
      lessonMode,
      learningMode,
      ...(index >= 0 && changed),
      // The answer is laid over the detail as it is when the callback comes, not as it was when
      // the page opened, so a refresh in between isn't lost. An answer without schedules keeps the
      // old ones.
      refreshCallback: ({ schedules: saved = schedules }: SlotAnswer) =>
        this.detail.patch((detail) => ({
          ...detail,
          settings: EdifyCourseSettingsModel.copy(detail.settings ?? settings, { schedules: saved }),
        })),
    });
  }

  private openDay(scheduleModel: EdifyAlbumScheduleModel): void {
    this.openPage('EdifyAlbumScheduleContent', {
      ...this.target,
      scheduleModel,
      learningMode: this.record?.learningMode,
    });
  }

  private adjustProgress(): void {
    const { record, settings } = this.detail.value ?? {};
    const courseId = record?.getCourseId();
    // The day after those learned: with 4 learned days it is 5, and without settings it is 1.
    const day = (settings?.learnDays ?? 0) + 1;
    this.openPage('EdifyProgressAdjust', { courseId, day, learningMode: record?.learningMode });
  }

  private play(tracks: EdifyTrackModel[], index: number): void {
    const track = tracks[index];
    // The source is checked first, as nothing from outside can play whatever the rights. A missing
    // track counts as one without rights and gets the standard text.
    if (this.isOutSource) DApplication.showToast('该音频为第三方资源，暂时无法播放');
    else if (!track?.hasRights()) DApplication.showToast(track?.limitMessage || '你暂无权限播放');
    else {
      const source = { sourcePageCode: this.pageName, sourceButtonCode: 'openPlay' };
      VLKNativePlugin.doOpenNativePlayerCenter({ tracks, index, isOpen: true, ...source });
    }
  }
}

/*
 * Shows an album and its tracks and, depending on the action, starts a course from them, adds them
 * to one, sets a ring or hands the album to the simple mode. Album and tracks load independently
 * and reach the view through reloadData. Ticked tracks live in the view and arrive with the button
 * press, whereas a chosen ring is kept here, as its link has to be fetched first.
 * onPressJoinSchedule then picks the path, and most paths end by leaving for the page that uses
 * the result.
 */
import { simpleModeCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { findRingPage } from '@/domain/deviceSettings/findRingPage';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { askAboutHeard } from '@/domain/weekPlan/askAboutHeard';
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { isAndroidHost, VLKNativePlugin } from '@/framework/host';
import { type Id, readId } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { PagedList } from '@/widgets/lists/PagedList';
import type { AlbumWithTracks } from '../../../api/catalogueCalls';
import { EdifyApi } from '../../../api/EdifyApi';
import { hasRights } from '../../../flows/hasRights';
import { findTarget, type TargetParams } from '../../../records/CourseTarget';
import { EdifyTrackModel } from '../../../records/EdifyTrackModel';
import { SourceType } from '../../../records/learning';
import { CollectionAction, CollectionType, isRing } from '../collections/CollectionType';
import { EdifyCollectionAlbumDetailView, type PickedTracks } from './EdifyCollectionAlbumDetailView';

interface AlbumTracksParams extends TargetParams {
  albumId?: Id;
  /** What tracks are picked for. */
  action?: string;
  /** A finished course that a new one takes the place of. */
  endCourseId?: Id;
  /** Whether the album was collected or uploaded. */
  type?: string;
}

/** Stands in the place of a resource type when the whole album goes to the simple mode. */
const SIMPLE_MODE = 'addSimpleMode';
/**
 * Serves the visible list and the step of readAllTracks alike.
 */
const TRACKS_A_PAGE = 200;

/** An album of the family's: tracks for a course, a ring, or all of it for the simple mode. */
export class EdifyCollectionAlbumDetailController extends BaseController<
  AlbumTracksParams,
  EdifyCollectionAlbumDetailView
> {
  private readonly albumId = readId(this.getParams().albumId ?? 0);
  private readonly action = this.getParams().action ?? CollectionAction.SCHEDULE;
  /**
   * Set once the link has been fetched, so a ring that is present can always be used.
   */
  private ring: { track: EdifyTrackModel; link: string } | undefined;
  private readonly album = new LoadedValue<AlbumWithTracks>(this, {
    load: async () => (await EdifyApi.getEdifyAppAlbumDetail(this.albumId)).data,
    show: ({ value: album, status }) => this.viewPage?.reloadData({ album, status }),
  });
  /**
   * Reads pages as the user scrolls, so rows may hold just part of the album; total comes from the
   * server's count.
   */
  private readonly tracks = new PagedList<EdifyTrackModel>(this, {
    load: async ({ offset, limit }) => {
      const { data } = await EdifyApi.getEdifyAlbumResourceList(this.albumId, { offset, limit });
      return { rows: EdifyTrackModel.entitysWithArray(data?.datas), total: data?.count };
    },
    show: (paged) => this.viewPage?.reloadData({ paged }),
    limit: TRACKS_A_PAGE,
  });

  private get isSimpleMode(): boolean {
    return this.getParams().resourceType === SIMPLE_MODE;
  }

  /** There is a course already, or one is being set up. */
  private get isContinueAdd(): boolean {
    // A missing id becomes NaN, which is not above 0 and so counts as none.
    const { sessionId, courseId } = this.getParams();
    return Number(sessionId) > 0 || Number(courseId) > 0;
  }

  /**
   * A ring action gives '确定'. SCHEDULE with courseId 12 gives '添加内容', without ids and outside the
   * simple mode '加入熏听'. Other actions have no text.
   */
  private get buttonText(): string | undefined {
    if (isRing(this.action)) return '确定';
    if (this.action !== CollectionAction.SCHEDULE) return undefined;
    return this.isContinueAdd || this.isSimpleMode ? '添加内容' : '加入熏听';
  }

  override async controllerMount(): Promise<void> {
    const { buttonText } = this;
    // Ticking makes no sense in the simple mode, which takes the album whole, nor for rings, where
    // a single track is chosen by pressing it.
    const canSelect = this.action === CollectionAction.SCHEDULE && !this.isSimpleMode;
    const page = await this.initPageView(EdifyCollectionAlbumDetailView, { buttonText, canSelect });
    page
      .on('onReloadPress', this.album.reload)
      .on('onReloadTracks', this.tracks.reload)
      .on('onLoadMore', this.tracks.loadMore)
      .on('onPressItem', (track) => void this.onPressItem(track))
      .on('onPressAnnouncer', () => this.openPage('BroadcasterDetail', { announcerId: this.album.value?.announcerId }))
      .on('onPressJoinSchedule', (picked) => void this.onPressJoinSchedule(picked));
    this.album.load();
    this.tracks.reload();
  }

  /** In all other cases the page ticks the tracks itself. */
  private async onPressItem(track: EdifyTrackModel): Promise<void> {
    const { uid, name: title } = track;
    if (this.action === CollectionAction.READALONG_DETAIL) {
      this.openPage('RecordNotePlayer', { action: 'ECHO', title, uid, parentId: this.albumId, type: 'TRACK' });
      return;
    }
    if (!isRing(this.action)) return;
    if (!track.hasRights()) {
      DApplication.showToast('该音频无权限');
      return;
    }
    // The list's tracks are not used for the link; it is read from the track's detail. Until it is
    // there, the previous choice stays in place.
    const answer = await callOnce(this, () => ApiUtils.getTrackDetailNew(uid));
    const link = answer?.data.linkFixd;
    if (!link) return;
    // Kept before the view marks the track, so that a marked track is one the button can use.
    this.ring = { track, link };
    this.viewPage?.reloadData({ ringId: uid });
  }

  private async onPressJoinSchedule(picked: PickedTracks): Promise<void> {
    // The name and track count used below come from the album, so a press before it is loaded does
    // nothing.
    if (!this.album.value) return;
    // Comes before the choice of tracks is looked at, since the simple mode takes the album by its
    // id.
    if (this.isSimpleMode) {
      await this.addToSimpleMode();
      return;
    }
    if (!(await hasRights(this, this.albumId, SourceType.ALBUM))) return;
    // Rings are handled ahead of the count, because their choice lies in this.ring and not in
    // picked.
    if (isRing(this.action)) await this.addRingCall();
    else if (this.countOf(picked) === 0) DApplication.showToast('请选择要添加的音频');
    else if (this.isContinueAdd) await this.addToCourse(picked);
    else await this.startCourse(picked);
  }

  private async addToSimpleMode(): Promise<void> {
    // Collected albums go as 'MY_FAV', those of another or no type as 'MY_CLOUD'.
    const sourceType =
      this.getParams().type === CollectionType.Collection ? ('MY_FAV' as const) : ('MY_CLOUD' as const);
    const resource = { sourceType, sourceId: this.albumId, name: this.album.value?.name ?? '' };
    // Without an answer the page stays open, with neither the success toast nor the event.
    if (!(await callOnce(this, () => simpleModeCalls.postAddSimpleModeResource(resource)))) return;
    DApplication.showToast('添加成功');
    DApplication.emit('onSimpleModeCustomDataChange');
    this.dissmissViewController();
  }

  private countOf({ isAllBut, ids }: PickedTracks): number {
    // With isAllBut, ids are the tracks left out. An album with trackCnt 30, a list total of 28
    // and 4 ids gives 30 - 4 = 26; without isAllBut the same ids give 4. The larger of the two
    // totals is used because either may not have arrived yet.
    return isAllBut ? Math.max(this.album.value?.trackCnt ?? 0, this.tracks.total) - ids.length : ids.length;
  }

  /** Also those that nobody has scrolled to. */
  private readonly readAllTracks = async (): Promise<EdifyTrackModel[]> => {
    // Keyed by uid, so a track that turns up on two pages counts once and keeps its first place.
    const tracks = new Map<number, EdifyTrackModel>();
    for (let offset = 0; ; offset += TRACKS_A_PAGE) {
      const { data } = await EdifyApi.getEdifyAlbumResourceList(this.albumId, { offset, limit: TRACKS_A_PAGE });
      const known = tracks.size;
      for (const track of EdifyTrackModel.entitysWithArray(data?.datas)) tracks.set(track.uid, track);
      // Ends at the first page that brings nothing new. An album of 450 tracks takes offsets 0,
      // 200 and 400, and the empty page at 600 stops the loop. A repeated page stops it as well.
      if (tracks.size === known) return [...tracks.values()];
    }
  };

  /**
   * Both the removal and the addition use this shape: the track is named by contentId, and
   * resourceId points to its album.
   */
  private readonly describeTrack = ({ uid: contentId, name, coverUrl }: EdifyTrackModel) => ({
    contentId,
    name,
    coverUrl,
    resourceId: this.albumId,
    resourceType: SourceType.ALBUM,
  });

  /** The server begins with all tracks of the album; those that were not chosen go. */
  private async startCourse({ isAllBut, ids }: PickedTracks): Promise<void> {
    const { albumId: resourceId } = this;
    const sessionId = await callOnce(this, async () => {
      // The session comes first, because the removal has to name it.
      const session = (await EdifyApi.getEdifySessionInit()).data;
      // All tracks are wanted, so there is nothing to remove and no need to read the album.
      if (isAllBut && ids.length === 0) return session;
      const tracks = await this.readAllTracks();
      // Picks the tracks to remove. Of tracks 1, 2 and 3 with ids [3], isAllBut true removes 3,
      // while false removes 1 and 2.
      const datas = tracks.filter(({ uid }) => isAllBut === ids.includes(uid)).map(this.describeTrack);
      const target = { sessionId: session, resourceId, resourceType: SourceType.ALBUM };
      const removal = { ...target, datas, forceRestart: false };
      if (datas.length > 0) await this.inItsName(() => EdifyApi.postEdifyContentsRemove(removal));
      return session;
    });
    // No answer means that the course was not prepared, and the plan page stays closed.
    if (sessionId === undefined) return;
    const { endCourseId } = this.getParams();
    const source = { sourceType: SourceType.ALBUM, sourceId: resourceId, resourceId };
    this.openPage('EdifyAdjustPlanNew', { ...source, name: this.album.value?.name, endCourseId, sessionId });
  }

  private async addToCourse(picked: PickedTracks): Promise<void> {
    if (!(await confirm(this, `是否将当前专辑下的${this.countOf(picked)}首音频添加到日程？`))) return;
    const { isAllBut, ids } = picked;
    const params = this.getParams();
    // false is a valid answer and goes on; just undefined ends the addition.
    const forceRestart = await askAboutHeard(this, params.courseId);
    if (forceRestart === undefined) return;
    // All-but choices need the full album, beyond the rows loaded so far. Ticked ids are looked up
    // in those rows, in the order of ids, and one that is not found is dropped.
    const chosen = isAllBut
      ? (await this.callWithWait(this.readAllTracks))?.filter(({ uid }) => !ids.includes(uid))
      : ids.flatMap((id) => this.tracks.rows.find(({ uid }) => uid === id) ?? []);
    // The full list could not be read, so nothing is added rather than a part of it.
    if (!chosen) return;
    const target = findTarget(params);
    const resources = [{ uid: this.albumId, name: this.album.value?.name, type: SourceType.ALBUM }];
    const body = { ...target, forceRestart, resources, datas: chosen.map(this.describeTrack) };
    // Looks up whether the addition has taken effect: an object if the course contains each chosen
    // track, undefined if even one is absent. Ids are compared as strings, so 12 and '12' match.
    const find = async () => {
      const { contents = [] } = (await EdifyApi.getEdifyCourseContents(target)).data ?? {};
      const known = new Set(contents.map(({ uid }) => String(uid)));
      return chosen.every(({ uid }) => known.has(String(uid))) ? {} : undefined;
    };
    if (!(await callOnce<object>(this, () => EdifyApi.postEdifyContentAdd(body), { find }))) return;
    DApplication.showToast('添加成功');
    // Reached after a confirmed addition, so the course page is not returned to with the work
    // undone.
    await this.leaveFor('EdifyVoiceManager', {});
  }

  private async addRingCall(): Promise<void> {
    const { ring } = this;
    // Covers a press before any choice as well as one whose link could not be fetched.
    if (!ring) {
      DApplication.showToast('请先选择要设置的音频');
      return;
    }
    const { uid, name } = ring.track;
    // An alarm takes the track's uid and name; the ring for calls takes its link, wrapped as a
    // device option in a list.
    if (this.action === CollectionAction.RING_ALARM) await this.leaveFor('SettingAlarmAdd', { uid, name });
    else {
      const chosen = { id: OptionID.SysSettingSoundRingtoneCall, value: { name, value: ring.link } };
      // SettingRing is the fallback when findRingPage names no page.
      await this.leaveFor(findRingPage() ?? 'SettingRing', [chosen]);
    }
  }

  /** The host's page of the collection lies between. */
  private async leaveFor(routeName: string, data: unknown): Promise<void> {
    // The two hosts name their page differently. It is told to finish before the jump back, so
    // that it does not remain between this page and the target.
    VLKNativePlugin.sendFinishPageEvent([isAndroidHost() ? 'AlbumSheetDetailHome' : 'FavAlbumSheetController']);
    await this.jumpBack(routeName, data);
  }
}

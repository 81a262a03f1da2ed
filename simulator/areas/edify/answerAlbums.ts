/*
 * Registers the GET answers about albums on the simulated server: categories, lists, details,
 * favourites, covers and tracks. Handlers look albums up through albumsIn, findAlbum and tracksOf,
 * cut long results with pageOf and shape list rows with albumRow. Two generations of endpoints
 * draw on the same data: those wrapped in oldAnswerTo put a bare list under a key of its own,
 * while the paged ones in answerTo hand back the page with its other fields. The course view of an
 * album also looks into the device's courses, to tell whether the album is already being learned
 * there.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { LEARNING_TYPE, LessonMode } from '@/edify/records/learning';
import { CommentType } from '@/framework/enums';
import { pageOf } from '../../server/answers';
import { answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';
import { trackOfBook } from '../books/catalogue';
import { type catalogue, findAlbum, tracksOf } from '../content/catalogue';
import { favouritesOf } from '../guard/albums';
import { albumsIn } from './categories';
import { coursesOf, isRunning } from './courses';

/**
 * A groupId holds the uid of the parent category, so 511 and 512 sit under 51. The older endpoint
 * leaves out children and disabled entries and answers 51, 52 and 53; the newer one sends the
 * whole list with its flags.
 */
const ALBUM_CATEGORIES = [
  { uid: 51, name: '学英语' },
  { uid: 511, name: '儿歌', groupId: 51 },
  { uid: 512, name: '自然拼读', groupId: 51, selected: true },
  { uid: 52, name: '听故事', color: '#E8743B' },
  { uid: 53, name: '国学' },
  { uid: 54, name: '小学同步', disable: true },
];

/**
 * The index is the place within the page, since rows are shaped after paging, so an album's filler
 * values depend on the page it lands on. Index 2 gets the long text, index 5 an empty cover, and
 * the day counts run from 14 to 33 before index 20 starts again at 14.
 */
const albumRow = (album: (typeof catalogue)[number], index: number) => ({
  ...album,
  info: index % 4 === 2 ? '声音温柔，节奏很慢，睡前听最合适，连续听一个月会有惊喜' : '每天听一点',
  cover: index % 5 === 0 ? '' : album.coverUrl,
  planDays: 14 + (index % 20),
  dayCnt: 14 + (index % 20),
  tracksCnt: album.trackCnt,
  albumId: album.uid,
  deviceEdifyId: 0,
});

/**
 * Joins an album with the course the device made from it, plus fixed learning settings to start
 * from.
 */
const courseAlbum = (world: World, uid: unknown, deviceId?: string) => {
  const album = findAlbum(uid);
  if (!album) throw new Refusal('专辑已下架', 404);
  // A course of this album that is no longer running is passed over, which leaves courseId and
  // alarmId at 0 as if it had never been joined.
  const joined = coursesOf(world, deviceId).list.find(
    (course) => course.sourceId === album.uid && isRunning(world, deviceId, course),
  );
  // The uid decides the variants. Album 9 gets SEQUENCE, articleId 9, sessionId 8009 and a level;
  // album 10 gets SUPER_EBBINGHAUS, articleId 0 and no level, because spreading the 0 left by the
  // remainder adds no fields.
  return {
    ...album,
    albumId: album.uid,
    courseId: joined?.uid ?? 0,
    alarmId: joined?.alarmId ?? 0,
    learningMode: album.uid % 3 ? LEARNING_TYPE.SUPER_EBBINGHAUS : LEARNING_TYPE.SEQUENCE,
    lessonMode: LessonMode.DURATION,
    newLearningNum: 3,
    newLearningWeekdays: [2, 3, 4, 5, 6],
    cycleNum: 2,
    repeatNum: 1,
    speedTimes: 1,
    duration: 1800,
    weekdays: [1, 2, 3, 4, 5, 6, 7],
    articleId: album.uid % 2 ? album.uid : 0,
    sessionId: 8000 + album.uid,
    enableComment: true,
    totalDays: 24,
    commentResourceId: album.uid,
    commentResourceType: CommentType.album,
    ...(album.uid % 2 && { levelInfo: { name: 'L2', color: '#FF9F43' } }),
  };
};

/** Albums that can become a course. */
export function answerAlbums(server: SimulatedServer): void {
  // In the cover answer below, flatMap turns an unknown uid into nothing, so the result can be
  // shorter than the ids asked for. In the track answer the book's track is spread last, so its
  // fields win over the made-up uid and link.
  const { world } = server;
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_CATEGORIES,
      oldAnswerTo(EdifyApi.getEdifyAlbumCategories, () => ({
        categories: ALBUM_CATEGORIES.filter(({ groupId, disable }) => !groupId && !disable),
      })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_LIST,
      oldAnswerTo(EdifyApi.getEdifyAlbumList, ({ query }) => ({
        edifies: pageOf(albumsIn(query.categoryId), query).datas.map(albumRow),
      })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_CATEGORIES_NEW,
      answerTo(EdifyApi.getEdifyAlbumCategoriesNew, () => ({ datas: ALBUM_CATEGORIES })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_PAGE,
      answerTo(EdifyApi.getEdifyAlbumPage, ({ query }) => {
        // Paging comes first, so the spread keeps the page's other fields and only the rows on
        // this page are shaped.
        const page = pageOf(albumsIn(query.categoryId), query);
        return { ...page, datas: page.datas.map(albumRow) };
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_DETAIL_NEW,
      answerTo(EdifyApi.getEdifyAlbumDetailNew, ({ params, query: { deviceId } }) =>
        courseAlbum(world, params.uid, deviceId),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_MYLIST_NEW,
      answerTo(EdifyApi.getEdifyMyListNew, ({ query }) => pageOf(favouritesOf(world), query)),
    )
    .on(
      'GET',
      edifyPaths.GET_ALBUMS_COVER,
      answerTo(EdifyApi.getAlbumsCoverUrl, ({ query: { ids = '' } }) =>
        ids.split(',').flatMap((uid) => findAlbum(uid) ?? []),
      ),
    )
    .on(
      'GET',
      edifyPaths.GROUP_ALBUM_TRACKS_NEW,
      answerTo(EdifyApi.getNewAlbumTracks, ({ params, query }) => pageOf(tracksOf(Number(params.albumId)), query)),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_APP_ALBUM_DETAIL,
      answerTo(EdifyApi.getEdifyAppAlbumDetail, ({ params }) => {
        // The lookup must be checked before the spread: spreading a missing album raises no error
        // and would answer with just an announcer and an introduction.
        const album = findAlbum(params.uid);
        if (!album) throw new Refusal('专辑已下架', 404);
        return { ...album, announcerId: 12, announcerName: '小鹿姐姐', introduce: '每一集都不长，随时可以停下来。' };
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_RESOURCE_LIST,
      answerTo(EdifyApi.getEdifyAlbumResourceList, ({ params, query }) => pageOf(tracksOf(Number(params.uid)), query)),
    )
    .on(
      'GET',
      commonPaths.GET_TRACK_DETAIL_NEW,
      answerTo(ApiUtils.getTrackDetailNew, ({ params: { trackId }, world }) => ({
        uid: trackId,
        linkFixd: `https://media.velko.example/${trackId}.mp3`,
        ...trackOfBook(world, trackId),
      })),
    );
}

/*
 * Registers the answers for the start page of the courses, for plans and for albums on the
 * simulated server. The home is put together from cards: homeCards turns plan records into course
 * items and todayCard adds what the device plays today. Older devices take a separate path
 * throughout, with a weekly timetable in place of schedules and with other page codes in their
 * jumps. Plan lists are filtered by way of albums, so plansIn builds on albumsIn and both share
 * one table of themes. Everything is worked out from the world when a request comes in, and an
 * empty world blanks the home, the portal, the newer album categories and the favourites.
 */
import dayjs from 'dayjs';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { toCellStart } from '@/domain/weekPlan/cellRules';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { LEARNING_TYPE, LessonMode } from '@/edify/records/learning';
import { CommentType } from '@/framework/enums';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { trackOfBook } from '../books/catalogue';
import { catalogue, findAlbum, SUBJECTS, type Theme, tracksOf } from '../content/catalogue';
import { GROUP_CARD } from '../groups/catalogue';
import { describeOffers } from '../groups/describeOffers';
import { ALBUMS } from '../guard/albums';
import { scheduleOfDay } from '../schedule/schedules';
import { coursesOf, isRunning } from './courses';
import { isOlder } from './firstCourses';
import { CATEGORIES, olderPlan, planRecords } from './plans';
import { timetableOf } from './timetable';

/**
 * Entries with a groupId are children of the category with that uid. The older endpoint sends
 * neither children nor disabled entries, the newer one sends everything unless the world is empty.
 * A category added here also needs its themes in THEMES_IN, or its list stays empty, as it does
 * for 54.
 */
const ALBUM_CATEGORIES = [
  { uid: 51, name: '学英语' },
  { uid: 511, name: '儿歌', groupId: 51 },
  { uid: 512, name: '自然拼读', groupId: 51, selected: true },
  { uid: 52, name: '听故事', color: '#E8743B' },
  { uid: 53, name: '国学' },
  { uid: 54, name: '小学同步', disable: true },
];

/** What the categories of albums and plans hold. The one without a number holds everything. */
const THEMES_IN: Record<string, Theme[]> = {
  41: SUBJECTS.学英语,
  42: SUBJECTS.国学,
  43: SUBJECTS.听故事,
  51: SUBJECTS.学英语,
  511: ['英文儿歌'],
  512: ['自然拼读'],
  52: SUBJECTS.听故事,
  53: SUBJECTS.国学,
};

/**
 * The text serves twice, as the label and as the subject of the sample icon, so renaming an entry
 * also changes what the icon is asked for.
 */
const entry = (text: string, code: string, params = {}) => ({
  text,
  icon: samplePicture('sign', text),
  jump: { code, params },
});

/**
 * Turns a plan record into a card item. The caller passes the page code because older and newer
 * devices open different detail pages, while the parameters stay the same for both. Both picture
 * formats go along, and a card that needs the long one swaps it in itself.
 */
const courseItem = (
  { uid, name, info, tags, cover, longCover, userName }: ReturnType<typeof planRecords>[number],
  code: string,
) => ({
  title: name,
  subtitle: info,
  image: cover,
  longImage: longCover,
  userName,
  avatar: samplePicture('person', '老师'),
  tags,
  jump: { code, params: { uid, sourceType: 'EDIFY_PLAN' } },
});

export function answerCatalogue(server: SimulatedServer): void {
  // The helpers below close over this world and read it on each call, so changes made by other
  // requests show up in the next answer.
  const { world } = server;

  /** What the device plays today, for the home. */
  const todayCard = (deviceId: string | undefined) => {
    // Both branches answer the same card type with the same title, but their entries lead to
    // different lesson pages and carry different parameters.
    const title = '今日熏陶';
    if (isOlder(world, deviceId)) {
      // The cells cover the whole week and are narrowed to today further down. The table itself is
      // kept as well, because planOf is needed for the progress of each cell's plan.
      const table = timetableOf(world, deviceId);
      const { cells, pauseAt } = table;
      // getDay counts from 0 for Sunday to 6 for Saturday. Cells are matched in this numbering,
      // and the same number is handed on in the jump.
      const day = new Date().getDay();
      // isEmpty looks at the whole week, not at today: a device with lessons on Monday alone gives
      // isEmpty false and an empty ceil on Tuesday. The pause travels as a list of one moment, or
      // as an empty list when there is none.
      return {
        type: 'cardStyle_18',
        title,
        allButton: { text: '全部课程', jump: { code: 'EdifyPlanList', params: {} } },
        isEmpty: cells.length === 0,
        pauseAt: pauseAt ? [pauseAt] : [],
        ceil: cells
          .filter((cell) => cell.day === day)
          .map(({ uid, name, start, duration }) => ({
            albumId: uid,
            name,
            start,
            duration,
            info: `已学${table.planOf(uid).progress}天`,
            jump: { code: 'EdifyLesson', params: { start, day } },
          })),
      };
    }
    // Schedules count weekdays from 1, so Sunday is 1 and Saturday is 7. The older branch above
    // counts from 0, and the two numbers must not be mixed.
    const weekday = new Date().getDay() + 1;
    // The day's schedule also holds other kinds of reminders, which do not belong on this card,
    // and lessons marked as finished are dropped too.
    const ceil = scheduleOfDay(world, deviceId, weekday)
      .filter(({ remindType, content }) => remindType === 'edify_course' && content.status !== 'FINISHED')
      .map(({ uid: alarmID, hour, minutes, content }) => {
        // Formatting through dayjs pads both parts, so hour 7 and minute 5 become 07:05.
        const time = dayjs().hour(hour).minute(minutes).format('HH:mm');
        // The schedule names its course by uid. If the device's list has no such course, the item
        // is still shown, without an albumId and with 0 days learned.
        const course = coursesOf(world, deviceId).list.find(({ uid }) => uid === content.uid);
        // toCellStart is given seconds since midnight: 7:30 becomes 7 * 3600 + 30 * 60 = 27000.
        return {
          albumId: course?.sourceId,
          name: content.name,
          start: toCellStart(hour * 3600 + minutes * 60),
          duration: 1800,
          info: `已学${course?.learnDays ?? 0}天`,
          jump: {
            code: 'EdifyLessonNew',
            params: {
              courseId: content.uid,
              alarmID,
              content,
              weekday,
              hour,
              minutes,
              time,
              remindType: 'edify_course',
            },
          },
        };
      });
    // Here isEmpty asks whether the device has courses at all. One whose courses have no lesson
    // today gives isEmpty false with an empty ceil, which tells a free day apart from a device
    // without courses.
    const allButton = { text: '全部日程', jump: { code: 'SchedulePlanList', params: {} } };
    return { type: 'cardStyle_18', title, allButton, isEmpty: coursesOf(world, deviceId).list.length === 0, ceil };
  };

  // Whether the device is older is settled once here and then steers the detail page, the
  // timetable entry and the button for more courses, so that the cards of one answer agree.
  const homeCards = (deviceId: string | undefined) => {
    const older = isOlder(world, deviceId);
    const detail = older ? 'EdifyCourseDetail' : 'EdifyCourseDetailNew';
    // The items are built once and shared: the first card shows up to three of them, the last card
    // shows the full list.
    const courses = planRecords(world, deviceId).map((plan) => courseItem(plan, detail));
    // The first card wants the long picture under the plain name. longImage is taken out of the
    // item and written back as image after the spread; were the spread last, the ordinary picture
    // would win.
    return [
      { type: 'cardStyle_1', ceil: courses.slice(0, 3).map(({ longImage: image, ...item }) => ({ ...item, image })) },
      {
        type: 'cardStyle_2',
        ceil: [
          entry('课程', 'EdifyAddList', { edifyType: 'EDIFY_ADDLIST_COURSE' }),
          entry('专辑', 'EdifyAddList', { edifyType: 'EDIFY_ADDLIST_ALBUM' }),
          older ? entry('周课表', 'EdifyTable') : entry('周课表', 'EdifyTableNew'),
          entry('历史', 'EdifyHistory'),
        ],
      },
      todayCard(deviceId),
      {
        type: 'cardStyle_20',
        title: '推荐课程',
        sourceDisplay: 'singleLine',
        allButton: older
          ? { text: '更多', jump: { code: 'EdifyPackageList', params: { uid: 7, title: '推荐课程' } } }
          : { text: '更多', jump: { code: 'EdifyCourseList', params: {} } },
        ceil: courses,
      },
    ];
  };

  // A missing, zero or non-numeric category lets the whole catalogue through. Category 511 keeps
  // the theme 英文儿歌 alone, whereas its parent 51 keeps the themes of the whole subject. A number
  // that is not in the table, such as 54, finds no themes and yields an empty list.
  const albumsIn = (categoryId = '') =>
    catalogue.filter(({ theme }) => !Number(categoryId) || THEMES_IN[categoryId]?.includes(theme));

  // Plans carry no category of their own here, so one belongs wherever at least one of its albums
  // does. A plan with albums from two categories is listed in both.
  const plansIn = ({ deviceId, categoryId }: Record<string, string>) => {
    // The set saves searching the album list again for each resource. Even without a category it
    // holds catalogue albums only, so a plan with none of those among its resources is left out.
    const albums = new Set(albumsIn(categoryId).map(({ uid }) => uid));
    return planRecords(world, deviceId).filter(({ resources }) => resources.some(({ uid }) => albums.has(uid)));
  };

  // Varies the rows by their place on the page, to show a list with uneven contents. Index 10
  // meets two cases at once, the long text and the missing cover, while index 7 has an ordinary
  // text, a cover and 21 days.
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

  // Describes an album as something to be learned: its catalogue data, the running course made
  // from it if there is one, and default settings for a new course.
  const courseAlbum = (uid: unknown, deviceId?: string) => {
    const album = findAlbum(uid);
    if (!album) throw new Refusal('专辑已下架', 404);
    // Both conditions matter. Without the check for running, an ended course would lend its ids to
    // the album and hide that it can be joined anew.
    const joined = coursesOf(world, deviceId).list.find(
      (course) => course.sourceId === album.uid && isRunning(world, deviceId, course),
    );
    // The spread album comes first, so the learning fields win where names meet. Several of them
    // follow from the uid: 12 is divisible by 3 and even, hence SEQUENCE, articleId 0 and no
    // levelInfo; 13 gives SUPER_EBBINGHAUS, articleId 13 and a level.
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

  // The home has a single page: an offset other than the text '0' gets no cards, which ends the
  // scrolling. In the portal each row of four texts becomes an entry, and the one for ai gains a
  // noticeJump; for the others the spread of false adds nothing.
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_HOMEINFO,
      oldAnswerTo(EdifyApi.getEdifyHomeInfo, ({ params: { deviceId }, query: { offset } }) => ({
        cards: offset === '0' && !world.isEmpty ? homeCards(deviceId) : [],
      })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PORTAL,
      answerTo(EdifyApi.getScheduleEdifyPortal, () =>
        world.isEmpty
          ? []
          : [
              ['course', '推荐课程', '老师排好的课程，每天自动学', 'EdifyCourseList'],
              ['album', '精选专辑', '适合熏听的专辑，自己安排时间', 'EdifyBestAlbum'],
              ['collection', '我的收藏', '收藏过的专辑也能变成课程', 'EdifyMyCollection'],
              ['ai', 'AI熏陶', '告诉小助手想学什么，它来安排', 'ChatAIEdify'],
            ].map(([type, name = '', info, code = '']) => ({
              type,
              name,
              info,
              bgUrl: samplePicture('panel', name),
              jump: { code, params: {} },
              ...(type === 'ai' && {
                noticeJump: {
                  notice: '小助手正在学习新本领，先看看推荐课程吧',
                  jump: { code: 'EdifyCourseList', params: {} },
                },
              }),
            })),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_CATEGORIES,
      oldAnswerTo(EdifyApi.getEdifyPlanCategories, () => ({ categories: CATEGORIES })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_CATEGORIES,
      oldAnswerTo(EdifyApi.getEdifyAlbumCategories, () => ({
        categories: ALBUM_CATEGORIES.filter(({ groupId, disable }) => !groupId && !disable),
      })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_LIST,
      oldAnswerTo(EdifyApi.getEdifyPlanList, ({ query }) => ({
        edifyPlans: pageOf(plansIn(query), query).datas,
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
      edifyPaths.GET_EDIFY_PLANDETAIL,
      oldAnswerTo(EdifyApi.getEdifyPlanDetail, ({ params, query: { deviceId } }) =>
        olderPlan(world, deviceId, params.edifyPlanId),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_CATEGORIES_NEW,
      answerTo(EdifyApi.getEdifyPlanCategoriesNew, () => ({ datas: CATEGORIES })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_PAGE,
      answerTo(EdifyApi.getEdifyPlanPage, ({ query }) => pageOf(plansIn(query), query)),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PLAN_DETAIL,
      answerTo(EdifyApi.getEdifyPlanDetailNew, ({ params, query: { deviceId } }) => {
        // The uid from the path is text while a plan's own may be a number, so the comparison is
        // made on text.
        const plan = planRecords(world, deviceId).find(({ uid }) => String(uid) === params.uid);
        // Without this refusal an unknown plan would be answered as a success with no data.
        if (!plan) throw new Refusal('课程已下架', 404);
        return plan;
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_CATEGORIES_NEW,
      answerTo(EdifyApi.getEdifyAlbumCategoriesNew, () => ({ datas: world.isEmpty ? [] : ALBUM_CATEGORIES })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_PAGE,
      answerTo(EdifyApi.getEdifyAlbumPage, ({ query }) => {
        // Shaping after paging keeps the row index within the page and leaves the page's remaining
        // fields as they were.
        const page = pageOf(albumsIn(query.categoryId), query);
        return { ...page, datas: page.datas.map(albumRow) };
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUM_DETAIL_NEW,
      answerTo(EdifyApi.getEdifyAlbumDetailNew, ({ params, query: { deviceId } }) => courseAlbum(params.uid, deviceId)),
    )
    .on(
      'GET',
      commonPaths.GET_CARD_MORE_NEW,
      answerTo(ApiUtils.getCardMoreNew, ({ params: { cardId }, query }) => {
        // One endpoint serves the longer lists of different cards. The card of groups gets its
        // offers, and other card ids fall back to the plans of the device.
        const rows = Number(cardId) === GROUP_CARD ? describeOffers(world) : planRecords(world, query.deviceId);
        // Offers and plans have different shapes, hence the loose row type. This endpoint calls
        // its fields lists and total, so the page's datas and count are renamed.
        const { datas: lists, count: total } = pageOf<object>(rows, query);
        return { lists, total };
      }),
    )
    .on(
      'GET',
      commonPaths.GET_CARD_MORE,
      oldAnswerTo(ApiUtils.getCardMore, ({ query }) => ({
        lists: pageOf(planRecords(world, query.deviceId), query).datas,
      })),
    )

    // ---- Albums ----
    .on(
      'GET',
      edifyPaths.GET_EDIFY_MYLIST_NEW,
      answerTo(EdifyApi.getEdifyMyListNew, ({ query }) => pageOf(world.isEmpty ? [] : ALBUMS.favorites!, query)),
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
        // Unlike the course view above, this one takes no device into account and adds the same
        // announcer and introduction to whichever album is found.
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

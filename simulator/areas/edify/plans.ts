/*
 * Offers the fixed learning plans as records for the pages, each with its albums as recommended
 * courses. Times, ways to learn and lengths aren't stored but follow from an album's place, so
 * they stay the same from call to call. What can change is looked up anew each time: whether the
 * device already runs a course of an album, and whether the paid plan is owned. For an older
 * device the same records are turned into albums, their settings and a week of cells.
 */
import { toCellStart } from '@/domain/weekPlan/cellRules';
import { LEARNING_TYPE, LessonMode, SourceType } from '@/edify/records/learning';
import { samplePicture } from '../../media/sampleMedia';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../world/World';
import { findAlbum } from '../content/catalogue';
import { ledgerOf } from '../store/CoinLedger';
import { coursesOf, isRunning } from './courses';

const PLANS: [uid: number, name: string, info: string, tags: string[], albums: number[]][] = [
  [28, '自然拼读八周课', '听儿歌，学拼读，每天二十分钟', ['3-6岁', '英语', '艾宾浩斯'], [4511, 4519]],
  [29, '古诗陪伴计划', '从春晓到长恨歌，跟着四季听古诗', ['4岁以上', '国学'], [4512, 4520, 4528]],
  [30, '睡前故事一百夜', '安静的声音，温柔的结尾，听着听着就睡着了，第二天早上还记得', ['0-6岁'], [4501]],
  [31, '小小科学家', '为什么天是蓝的？', ['5岁以上', '科学', '百科', '提问', '观察'], [4505, 4513]],
  [32, '英文磨耳朵', '早餐时间的背景音', ['0-3岁', '英语'], [4502, 4518, 4526]],
  [33, '音乐启蒙', '听懂节奏和旋律', [], [4508]],
];

/**
 * The first category keeps uid 0, because 0 && anything is 0; the others get 41, 42 and 43.
 */
export const CATEGORIES = ['精选', '英语', '国学', '故事'].map((name, index) => ({ uid: index && 40 + index, name }));

const TIMES = ['07:30', '16:00', '19:30'];
/**
 * As long as TIMES and reached with the same index, so each way to learn goes with one time of
 * day: SUPER_EBBINGHAUS with 07:30.
 */
const MODES = [LEARNING_TYPE.SUPER_EBBINGHAUS, LEARNING_TYPE.SEQUENCE, LEARNING_TYPE.RESTART_EVERYDAY];

/** A course of a plan as the plan recommends it. */
function resourceOf(world: World, deviceId: string | undefined, albumId: number, index: number) {
  const album = findAlbum(albumId);
  // Only a running course counts as joined. An ended one leaves courseId at 0, as if the album had
  // never been added.
  const joined = coursesOf(world, deviceId).list.find(
    (course) => course.sourceId === albumId && isRunning(world, deviceId, course),
  );
  return {
    uid: albumId,
    albumId,
    type: SourceType.ALBUM,
    name: album?.name ?? '',
    coverUrl: album?.coverUrl ?? '',
    startTime: TIMES[index % TIMES.length],
    duration: 1800,
    weekdays: index % 2 ? [2, 4, 6] : [1, 2, 3, 4, 5, 6, 7],
    courseId: joined?.uid ?? 0,
    learningMode: MODES[index % MODES.length],
    lessonMode: index % 2 ? LessonMode.NEW_LEARN_NUM : LessonMode.DURATION,
    lessonModeDesc: index % 2 ? '3首' : '30分钟',
    planDays: 20 + index * 9,
    sessionId: 8000 + albumId,
    cycleNum: 2,
    repeatNum: 1,
    newLearningNum: 3,
    newLearningWeekdays: [2, 3, 4, 5, 6],
    tracksCnt: album?.trackCnt ?? 0,
  };
}

/**
 * The album's place is shifted by the plan's, so that plans don't all begin alike: the second
 * album of the third plan has index 3, and so 07:30, weekdays 2, 4 and 6, and 47 days. The sale
 * fields exist only on the third plan and only until it is owned, since spreading false adds
 * nothing.
 */
export const planRecords = (world: World, deviceId: string | undefined) =>
  PLANS.map(([uid, name, info, tags, albums], index) => ({
    uid,
    name,
    info,
    tags,
    mask: index === 1 ? [{ type: 'text', text: '热门' }] : [],
    userName: '熏听教研组',
    coverUrl: samplePicture('album', name),
    cover: samplePicture('album', name),
    longCoverUrl: samplePicture('head', name),
    longCover: samplePicture('head', name),
    essayId: index === 3 ? 0 : uid,
    ...(index === 2 &&
      !ledgerOf(world).owns('albumCombine', uid) && {
        saleDetail: { normalPrice: 680, originPrice: 980 },
        saleList: [
          { title: '立即购买', jump: { code: 'CommodityPay', params: { uid, type: 'albumCombine' } } },
          { title: '开通会员', jump: { code: 'VIPContentArea', params: {} } },
        ],
      }),
    resources: albums.map((album, place) => resourceOf(world, deviceId, album, place + index)),
  }));

/** The same for an older device: albums with the cells that they take. */
export function olderPlan(world: World, deviceId: string | undefined, uid: unknown) {
  const plan = planRecords(world, deviceId).find((each) => each.uid === Number(uid));
  // An unknown id, or one that is no number, ends here, as NaN equals no uid.
  if (!plan) throw new Refusal('课程已下架', 404);
  const albums = plan.resources.map(({ uid: album, name, coverUrl, tracksCnt, planDays }) => ({
    uid: album,
    name,
    coverUrl,
    coverLongUrl: coverUrl,
    tracksCnt,
    durationDays: planDays,
  }));
  // One cell for each weekday of each album: an album heard on three weekdays takes three cells.
  const cells = plan.resources.flatMap(({ uid: albumId, name: albumName, startTime, weekdays, duration }) =>
    weekdays.map((weekday) => {
      // '07:30' becomes 7 * 3600 + 30 * 60 = 27000 seconds, which toCellStart takes.
      const [hour = 0, minutes = 0] = startTime!.split(':').map(Number);
      // Weekdays count from 1 in the records and from 0 in cells.
      return { albumId, albumName, day: weekday - 1, start: toCellStart(hour * 3600 + minutes * 60), duration };
    }),
  );
  // learnNewDays counts from 0 as well, so 1 to 5 here are the same days as 2 to 6 in
  // newLearningWeekdays.
  const albumPlans = albums.map(({ uid: album }, index) => ({
    uid: album,
    algorithm: ['SuperEbbinghaus', 'Sequence', 'Psych'][index % 3],
    learnNewCnt: 3,
    learnNewDays: [1, 2, 3, 4, 5],
    repeat: 1,
    cycle: 2,
  }));
  // The plan's own fields, resources included, stay beside the older form.
  return { ...plan, albums, albumPlans, calendar: { cells, everydayDuration: '30分钟', range: 24 } };
}

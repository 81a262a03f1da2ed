/*
 * Answers for the start page of the courses: its cards, its portal and the longer lists behind the
 * cards. homeCards turns the plan records into course items and sets todayCard between them, which
 * shows the day's lessons. Older devices read these from a weekly timetable, others from the day's
 * schedule and the stored courses, and isOlder also picks which pages the jumps open. The current
 * day is taken from the device's clock, so the card follows the device and not the machine the
 * simulator runs on.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { toCellStart } from '@/domain/weekPlan/cellRules';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answerTo, oldAnswerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { deviceTime, serverTime } from '../../world/clocks';
import type { World } from '../../world/World';
import { GROUP_CARD } from '../groups/catalogue';
import { describeOffers } from '../groups/describeOffers';
import { scheduleOfDay } from '../schedule/schedules';
import { coursesOf } from './courses';
import { isOlder } from './firstCourses';
import { planRecords } from './plans';
import { timetableOf } from './timetable';

/**
 * The jump carries a page code with its parameters, and the same text is used as the label and for
 * drawing the icon.
 */
const entry = (text: string, code: string, params = {}) => ({
  text,
  icon: samplePicture('sign', text),
  jump: { code, params },
});

/**
 * Keeps both picture formats, since the first card of the home uses the long one and the last card
 * receives the item unchanged. The page code comes from the caller, which knows the kind of
 * device.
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

/** What the device plays today, for the home. */
const todayCard = (world: World, deviceId: string | undefined) => {
  const title = '今日熏陶';
  if (isOlder(world, deviceId)) {
    // The table is kept whole because its cells give the lessons and its planOf gives the progress
    // shown with them.
    const table = timetableOf(world, deviceId);
    const { cells, pauseAt } = table;
    // Counted from 0 for Sunday, as the cells are. The number goes on into the jump, together with
    // the start that identifies the lesson within the day.
    const day = deviceTime(world, deviceId).day();
    // An empty ceil with isEmpty false means a day off in a week that does have lessons, because
    // isEmpty is judged before the cells are narrowed to today.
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
  // The schedule numbers days from 1, so Sunday's 0 becomes 1 and Saturday's 6 becomes 7.
  const weekday = deviceTime(world, deviceId).day() + 1;
  // Reminders of other kinds share the schedule and are left out, as are lessons already finished.
  const ceil = scheduleOfDay(world, deviceId, weekday)
    .filter(({ remindType, content }) => remindType === 'edify_course' && content.status !== 'FINISHED')
    .map(({ uid: alarmID, hour, minutes, duration, content }) => {
      // The clock is just a carrier for the format: hour and minute are both replaced, so 8 and 5
      // give 08:05 whatever the time is now.
      const time = serverTime().hour(hour).minute(minutes).format('HH:mm');
      // A lesson may name a course the list does not hold; the optional reads below then leave
      // albumId undefined and show 0 days.
      const course = coursesOf(world, deviceId).list.find(({ uid }) => uid === content.uid);
      // The start is handed over in seconds since midnight, so 20:15 is 20 * 3600 + 15 * 60 =
      // 72900. The jump repeats the alarm, the day and the time, so it names this one lesson and
      // not merely its course.
      return {
        albumId: course?.sourceId,
        name: content.name,
        start: toCellStart(hour * 3600 + minutes * 60),
        // Some lessons end with their tracks.
        duration: duration || 1800,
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
  const allButton = { text: '全部日程', jump: { code: 'SchedulePlanList', params: {} } };
  // isEmpty depends on the course list and not on today's lessons, so a device with courses but a
  // free day is not shown as having none.
  return { type: 'cardStyle_18', title, allButton, isEmpty: coursesOf(world, deviceId).list.length === 0, ceil };
};

/**
 * The kind of device is asked for once, so that detail pages, timetable and the button for more
 * courses fit together in one answer.
 */
const homeCards = (world: World, deviceId: string | undefined) => {
  const older = isOlder(world, deviceId);
  const detail = older ? 'EdifyCourseDetail' : 'EdifyCourseDetailNew';
  // One list feeds two cards: slice gives the first up to three items without changing the list,
  // and the last card gets it in full.
  const courses = planRecords(world, deviceId).map((plan) => courseItem(plan, detail));
  // The order of this array is the order of the cards in the answer. In the first card image is
  // written after the spread, so the long picture replaces the ordinary one.
  return [
    { type: 'cardStyle_1', ceil: courses.slice(0, 3).map(({ longImage: image, ...item }) => ({ ...item, image })) },
    {
      type: 'cardStyle_2',
      ceil: [
        // The novice guide leads through the older list.
        older || world.isNewUser
          ? entry('课程', 'EdifyAddList', { edifyType: 'EDIFY_ADDLIST_COURSE' })
          : entry('课程', 'EdifyCourseList'),
        entry('专辑', 'EdifyAddList', { edifyType: 'EDIFY_ADDLIST_ALBUM' }),
        older ? entry('周课表', 'EdifyTable') : entry('周课表', 'EdifyTableNew'),
        entry('历史', 'EdifyHistory'),
      ],
    },
    todayCard(world, deviceId),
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

/** The start page of the courses, and what its cards lead to. */
export function answerHome(server: SimulatedServer): void {
  // Cards are sent for the offset '0' alone, so a request for a further page gets an empty list.
  // In the portal the notice is attached to the ai entry on older devices; in other cases the
  // spread of false adds nothing and the entry opens its page directly.
  const { world } = server;
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_HOMEINFO,
      oldAnswerTo(EdifyApi.getEdifyHomeInfo, ({ params: { deviceId }, query: { offset } }) => ({
        cards: offset === '0' ? homeCards(world, deviceId) : [],
      })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_PORTAL,
      answerTo(EdifyApi.getScheduleEdifyPortal, ({ query: { deviceId } }) =>
        [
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
          ...(type === 'ai' &&
            isOlder(world, deviceId) && {
              noticeJump: {
                notice: '这台设备还不能听小助手安排的内容，先看看推荐课程吧',
                jump: { code: 'EdifyCourseList', params: {} },
              },
            }),
        })),
      ),
    )
    .on(
      'GET',
      commonPaths.GET_CARD_MORE_NEW,
      answerTo(ApiUtils.getCardMoreNew, ({ params: { cardId }, query }) => {
        // The card id arrives as text and is turned into a number for the comparison. Ids other
        // than the one for groups get the device's plans.
        const rows = Number(cardId) === GROUP_CARD ? describeOffers(world) : planRecords(world, query.deviceId);
        // The page's datas and count go out under the names lists and total, and the row type is
        // wide enough for both offers and plans.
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
    );
}

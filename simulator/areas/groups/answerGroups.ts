/*
 * Answers the calls about groups themselves: details, task outlines, the tasks opened so far,
 * calendars, share cards and the change to another month. Details and outlines start from the
 * catalogue and work before joining, while task progress, calendars and cards start from a
 * membership in the group book. Progress is derived from the member's list of punches on each
 * call, so nothing has to be kept in step with it. Quitting a course is the one call here that
 * asks the book for a change.
 */
import type { Sent } from '@/framework/records/Sent';
import { GroupApi } from '@/groups/api/GroupApi';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import type { CalendarEntity } from '@/groups/records/CalendarEntity';
import type { TaskEntity } from '@/groups/records/TaskEntity';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { currentBaby, type World } from '../../world/World';
import { findAlbum, tracksOf } from '../content/catalogue';
import { courseOfAge, dailyCourses, daysOf, findGroup, type StoredGroup } from './catalogue';
import { activityTasks, describeActivity, describeCourse, describeDaily, describeRow, statusOf } from './describeGroup';
import { bookOf, type Member } from './GroupBook';

const { course, daily, activity } = PunchType;

function needGroup(kind: PunchType, uid: unknown): StoredGroup {
  const group = findGroup(kind, uid);
  if (!group) throw new Refusal('课程已经下架了', 404);
  return group;
}

/** Which of the tabs a group stands in. */
function tabOf(world: World, member: Member): string {
  const status = statusOf(world, member);
  // The finished status is tested before the awards, so such a group stands under the end tab
  // whatever the book says about claims. The list of joined courses compares this result with the
  // tab that was asked for.
  if (status === 'AWARDFINISHED') return 'end';
  return bookOf(world).awardsToClaim(member).length > 0 ? 'award' : 'underway';
}

/** What the child has done of a day, or could do. */
function markDay(world: World, member: Member, task: Sent<TaskEntity>, index: number): Sent<TaskEntity> {
  // Punches and tasks are matched by position: the third punch completes the third task, whatever
  // day it was made on. Gaps between punches therefore skip no task.
  const punchedOn = member.punches[index];
  // Compared with undefined rather than tested for truth, because a day is a number and 0 would
  // read as not punched.
  const finished = punchedOn !== undefined;
  const date = finished && bookOf(world).dateOf(punchedOn).format('MM月DD日');
  return { ...task, finished, punchInfo: date ? `${date} 已打卡` : '今日未打卡' };
}

/** The days that are open: a punch opens the next one for tomorrow. */
function openDays(world: World, member: Member) {
  const days = daysOf(member.group);
  // With 3 punches and none today, 4 days are open. Today's punch makes it 4 punches plus 0, so
  // the count stays at 4 and the fifth day opens once the book's day has moved on.
  const open = member.punches.length + (bookOf(world).hasPunchedToday(member) ? 0 : 1);
  const records = days.slice(0, open).map((task, index) => markDay(world, member, task, index));
  // The newest day comes first. Marking has to happen before reversing, because it needs the index
  // in the order of the course. Of 21 days with 4 open, 17 are left.
  return { leftDays: days.length - records.length, records: records.reverse() };
}

/**
 * Returns at most one task, the one completed on the given day. No membership, or a day without a
 * punch, gives an empty list and not a refusal.
 */
function tasksOn(world: World, member: Member | undefined, finishDay: string | undefined): Sent<TaskEntity>[] {
  if (!member) return [];
  const book = bookOf(world);
  // The asked day is text, so each punch is formatted the same way before comparing. The index
  // found then also selects the task, as in markDay.
  const index = member.punches.findIndex((day) => book.dateOf(day).format('YYYY-MM-DD') === finishDay);
  return index < 0 ? [] : [markDay(world, member, daysOf(member.group)[index]!, index)];
}

function calendarOf(world: World, member: Member): Sent<CalendarEntity> {
  const book = bookOf(world);
  const { group, joinedOn, punches } = member;
  // Activities carry their name as title, the other kinds as courseName. The rest has the same
  // form for all of them.
  return {
    ...(group.kind === PunchType.activity ? { title: group.name } : { courseName: group.name }),
    joinDate: timeText(book.dateOf(joinedOn)),
    awardStartDate: timeText(book.dateOf(joinedOn)),
    awardEndDate: timeText(book.dateOf(book.lastAwardDayOf(member))),
    days: punches.length,
    totalDays: punches.length,
    dates: punches.map((day) => ({ punchDate: timeText(book.dateOf(day)) })),
  };
}

function shareCard(world: World, member: Member) {
  const { group, punches } = member;
  const baby = currentBaby(world);
  // The share of completed days is rounded to whole percent: 5 punches of 21 give 23.8, shown as
  // 24.
  return {
    shareBgUrl: samplePicture('poster', '坚持打卡'),
    headImg: baby?.avatarUrl,
    name: baby?.name,
    desc: `我在#${group.name}#坚持打卡`,
    data: [
      { label: '累计打卡', info: punches.length, unit: '天' },
      { label: '完成', info: Math.round((punches.length / group.totalDays) * 100), unit: '%' },
    ],
    qrCodeUrl: `https://www.velko.example/groups/${group.uid}`,
  };
}

/** What stands in the way of changing to another month. */
function changeStatus(world: World, courseId: unknown): number {
  // The first matching condition decides, so the order matters. Without a daily course the result
  // is 0. Awards still to claim give 1, even when the course has ended. A running course gives 2
  // if it was paid for and 3 if it was free. After the end, 4 means that the asked course is
  // already in the book and 0 that it is not.
  const book = bookOf(world);
  const member = book.members.find(({ group }) => group.kind === daily);
  if (!member) return 0;
  if (book.awardsToClaim(member).length > 0) return 1;
  if (member.isPay && !book.hasEnded(member)) return 2;
  if (!book.hasEnded(member)) return 3;
  return book.find(daily, courseId) ? 4 : 0;
}

/**
 * Groups the daily courses by full years: month 14 falls into year 1, and a course without a month
 * counts as month 0. The years appear in the order in which the catalogue first mentions them.
 */
const yearsOfCourses = () =>
  [...Map.groupBy(dailyCourses, ({ ageMonth = 0 }) => Math.floor(ageMonth / 12))].map(([year, ofYear]) => ({
    iconUrl: samplePicture('age', `${year}岁`),
    courses: ofYear.map(({ uid, ageMonth = 0, name }) => ({ courseId: uid, ageMonth, title: name })),
  }));

const answerDetails = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      groupPaths.GET_MY_GROUP_LIST,
      answerTo(GroupApi.getMyGroupList, ({ query, world }) => {
        // This list holds courses alone; daily courses and activities are filtered out before the
        // tabs are compared.
        const joined = bookOf(world).members.filter(({ group }) => group.kind === course);
        return pageOf(
          joined.filter((member) => tabOf(world, member) === query.status).map((member) => describeRow(world, member)),
          query,
        );
      }),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_COURSE_DETAILS,
      answerTo(GroupApi.getGroupCourseDetails, ({ params, query, world }) =>
        describeCourse(world, needGroup(course, params.courseId), query.scheduleId),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_DAY_DETAILS,
      answerTo(GroupApi.getGroupDayDetails, ({ query, world }) =>
        describeDaily(world, needGroup(daily, query.courseId)),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_ACTIVITY_DETAILS,
      answerTo(GroupApi.getGroupActivityDetails, ({ params, world }) =>
        describeActivity(world, needGroup(activity, params.activityId)),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_ALERT_INFO,
      answerTo(GroupApi.getAlertInfo, () => undefined),
    )
    .on(
      'POST',
      groupPaths.QUIT_COURSE,
      answer(({ query, world }) => {
        const member = bookOf(world).need(course, query.courseId, query.scheduleId);
        // Compares by identity, so another run of the same course does not match.
        bookOf(world).leave((other) => other === member);
      }),
    );

/**
 * Outlines of the tasks for those who have not joined. They read the catalogue without any
 * progress, which is why the activity tasks are built with 0 punches.
 */
const answerOutlines = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      groupPaths.GET_GROUP_COURSE_TASK,
      answerTo(GroupApi.getGroupNoJoinTasks, ({ query }) => daysOf(needGroup(course, query.courseId))),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_DAY_TASK,
      answerTo(GroupApi.getGroupDayNoJoinTasks, ({ query }) => daysOf(needGroup(daily, query.courseId))),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_YM_DAY_TASK,
      answerTo(GroupApi.getGroupDayYMTasks, ({ query }) => daysOf(needGroup(daily, query.courseId)).slice(0, 7)),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_ACTIVITY_TASK,
      answerTo(GroupApi.getGroupActivityTasks, ({ params }) =>
        activityTasks(needGroup(activity, params.activityId), 0).map(({ name }) => ({ title: name ?? '' })),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_TRACK_LIST,
      oldAnswerTo(GroupApi.getTrackList, ({ query: { ids = '' } }) => ({
        tracks: ids.split(',').flatMap((uid) => {
          // Made-up tracks bear their album's number.
          const albumId = [Math.floor(Number(uid) / 1000), Math.floor(Number(uid) / 10)].find(findAlbum);
          // Uid 12345 is looked up in album 12 first, and in album 1234 only if 12 is not found.
          // The filter then keeps just the track with exactly that uid, so an album's other tracks
          // don't slip into the answer.
          return tracksOf(albumId ?? 0).filter((track) => track.uid === Number(uid));
        }),
      })),
    );

const answerTasks = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      groupPaths.GET_GROUP_JOIN_TASK_COURSE,
      answerTo(GroupApi.getGroupJoinTasksCourse, ({ query, world }) =>
        openDays(world, bookOf(world).need(course, query.courseId, query.scheduleId)),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_JOIN_TASK_DAY,
      answerTo(GroupApi.getGroupJoinTasksDay, ({ query, world }) =>
        openDays(world, bookOf(world).need(daily, query.courseId)),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_JOIN_TASK_ACTIVITY,
      answerTo(GroupApi.getGroupJoinTasksActivity, ({ params, world }) => {
        const { group, punches } = bookOf(world).need(activity, params.activityId);
        const tasks = activityTasks(group, punches.length);
        // Activities open two tasks beyond the punches, whether or not there was one today: 3
        // punches show the first 5 tasks. Near the end the slice stops at the last task, and the
        // remaining count becomes 0.
        const open = tasks.slice(0, punches.length + 2);
        return { lastTaskCnt: tasks.length - open.length, tasks: open };
      }),
    )
    .on(
      'GET',
      groupPaths.GET_TASK_ONEDAY,
      answerTo(GroupApi.getCourseTaskWithOneDay, ({ query, world }) =>
        tasksOn(world, bookOf(world).find(course, query.courseId, query.scheduleId), query.finishDay),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_TASK_ONEDAY_DAY,
      answerTo(GroupApi.getDayTaskWithOneDay, ({ query, world }) =>
        tasksOn(world, bookOf(world).find(daily, query.courseId), query.finishDay),
      ),
    );

const answerMonths = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      groupPaths.GET_CHANGE_MONTH_STATUS,
      answerTo(GroupApi.getChangeMonthStatus, ({ query: { courseId }, world }) => {
        const book = bookOf(world);
        // One path serves two questions. With a course id it tells whether the child can change to
        // it; without one it names the joined daily course, or 0, and the course that suits the
        // child's age.
        if (courseId) return { status: changeStatus(world, courseId) };
        const joined = book.members.find(({ group }) => group.kind === daily);
        return { joinedCourseId: joined?.group.uid ?? 0, recommendCourseId: courseOfAge(book.ageMonth).uid };
      }),
    )
    .on('GET', groupPaths.GET_GROUP_DAY_CLASSIFY, answerTo(GroupApi.getGroupDayClassify, yearsOfCourses));

/** Calls that each kind of group has in its own form. */
function answerMember(server: SimulatedServer): void {
  // Calendar calls bring the course id in the query, whereas the share cards below have it in the
  // path. Activities use the path in both.
  const calendars = [
    [groupPaths.GET_GROUP_COURSE_CALENDAR, course],
    [groupPaths.GET_GROUP_DAY_CALENDAR, daily],
    [groupPaths.GET_GROUP_ACTIVITY_CALENDAR, activity],
  ] as const;
  for (const [path, kind] of calendars) {
    server.on(
      'GET',
      path,
      answerTo(GroupApi.getGroupCalendarCourse, ({ params, query, world }) =>
        calendarOf(world, bookOf(world).need(kind, params.activityId ?? query.courseId, query.scheduleId)),
      ),
    );
  }
  const cards = [
    [groupPaths.GET_GROUP_SHARE_COURSE, course],
    [groupPaths.GET_GROUP_SHARE_DAY, daily],
    [groupPaths.GET_GROUP_SHARE_ACTIVITY, activity],
  ] as const;
  for (const [path, kind] of cards) {
    server.on(
      'GET',
      path,
      answerTo(GroupApi.getShareCourse, ({ params, query, world }) =>
        shareCard(world, bookOf(world).need(kind, params.activityId ?? params.courseId, query.scheduleId)),
      ),
    );
  }
}

/** Groups, their tasks, and how far a child has come. */
export function answerGroups(server: SimulatedServer): void {
  answerDetails(server);
  answerOutlines(server);
  answerTasks(server);
  answerMonths(server);
  answerMember(server);
}

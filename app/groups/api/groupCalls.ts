/*
 * Gives pages one set of calls for a group, so that they don't branch on its kind. A page picks an
 * entry of groupCalls by PunchType and passes the group; the entry chooses the GroupApi method and
 * puts the ids in the order which that method expects. The meaning of mUid follows the kind: it
 * goes out as a course id or as an activity id. The table holds no state, and its Record type
 * makes the compiler ask for an entry when a kind is added.
 */
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import { PunchType } from '../GroupConsts';
import type { GroupDetailEntity } from '../records/GroupDetailEntity';
import type { GroupParams } from '../records/GroupParams';
import { GroupApi } from './GroupApi';

/**
 * Just these two fields are needed, so a page can pass its whole GroupParams. The entries for
 * daily courses and activities ignore scheduleId.
 */
type Group = Pick<GroupParams, 'mUid' | 'scheduleId'>;
/**
 * Takes the answer's type from the GroupApi method, so a change there shows up here. The never[]
 * parameters let functions with any arguments match.
 */
type Answer<Call extends (...args: never[]) => unknown> = ReturnType<Call>;

/** What pages ask about a group, whatever its kind. */
interface GroupCalls {
  /**
   * The three kinds answer different records, and this type is what they have in common. Data may
   * be missing; needData turns that into a failure.
   */
  getDetail: (group: Group) => Promise<{ data?: Sent<GroupDetailEntity> | null }>;
  getOutline: (group: Group) => Answer<typeof GroupApi.getGroupNoJoinTasks | typeof GroupApi.getGroupActivityTasks>;
  getCalendar: (group: Group) => Answer<typeof GroupApi.getGroupCalendarCourse>;
  /** Activities have no tasks by the day. */
  getTasksOfDay?: (group: Group, finishDay: string) => Answer<typeof GroupApi.getDayTaskWithOneDay>;

  getFreeJoinInfo: (group: Group) => Answer<typeof GroupApi.getGroupJoinFree>;
  joinFree: (group: Group) => Promise<unknown>;
  /** Where the price in punch coupons is asked for, and what for. */
  priceOf: (group: Group) => { path: string; query: Record<string, Id | undefined> };

  getAwardPlans: (group: Group) => Answer<typeof GroupApi.getAwardListCourse>;
  getAwards: (group: Group) => Answer<typeof GroupApi.getAwardDetailCourse | typeof GroupApi.getAwardDetailActivity>;
  claimAward: (group: Group, awardId: Id) => Promise<unknown>;
  /** Activities have no award for the first group that a child joins. */
  getFirstAward?: (uid: Id) => Answer<typeof GroupApi.getFirstAwardDetailCourse>;
  /**
   * Courses and daily courses have this together with getFirstAward, activities have neither.
   * Check that it is there before calling it.
   */
  claimFirstAward?: (uid: Id, awardId: Id) => Promise<unknown>;

  getRanking: (group: Group) => Answer<typeof GroupApi.getRankCourse>;
  getShareInfo: (group: Group) => Answer<typeof GroupApi.getShareCourse>;
}

/** The server has calls of its own for each kind of group. */
export const groupCalls: Record<PunchType, GroupCalls> = {
  [PunchType.course]: {
    // A missing run can be handed on, as getGroupCourseDetails puts 0 in its place.
    getDetail: ({ mUid, scheduleId }) => GroupApi.getGroupCourseDetails(mUid, scheduleId),
    getOutline: ({ mUid }) => GroupApi.getGroupNoJoinTasks(mUid),
    getCalendar: ({ mUid, scheduleId }) => GroupApi.getGroupCalendarCourse(mUid, scheduleId),
    // Renames mUid to the courseId that the query uses. No dayNo is given, so the day is found by
    // finishDay.
    getTasksOfDay: ({ mUid: courseId, scheduleId }, finishDay) =>
      GroupApi.getCourseTaskWithOneDay({ finishDay, courseId, scheduleId }),
    getFreeJoinInfo: ({ mUid }) => GroupApi.getGroupJoinFree(mUid),
    joinFree: ({ mUid, scheduleId }) => GroupApi.postGroupJoinFree(mUid, scheduleId),
    // A course is priced by its run, the other kinds by mUid. getServiceDetail appends the path to
    // its own address as it stands, so it has no leading slash.
    priceOf: ({ scheduleId }) => ({ path: 'service/detail/punchCourse', query: { scheduleId } }),
    // getAwardListCourse requires a run, so 0 is sent where the group has none: { mUid: 12 } asks
    // with course 12 and run 0.
    getAwardPlans: ({ mUid, scheduleId = 0 }) => GroupApi.getAwardListCourse(mUid, scheduleId),
    getAwards: ({ mUid, scheduleId = 0 }) => GroupApi.getAwardDetailCourse(mUid, scheduleId),
    // Claims by run, without mUid, and puts the award first.
    claimAward: ({ scheduleId = 0 }, awardId) => GroupApi.postGetAwardCourse(awardId, scheduleId),
    getFirstAward: GroupApi.getFirstAwardDetailCourse,
    claimFirstAward: (uid, awardId) => GroupApi.postGetAwardCourseFirst(awardId, uid),
    getRanking: ({ scheduleId = 0 }) => GroupApi.getRankCourse(scheduleId),
    getShareInfo: ({ mUid, scheduleId }) => GroupApi.getShareCourse(mUid, scheduleId),
  },
  [PunchType.daily]: {
    getDetail: ({ mUid }) => GroupApi.getGroupDayDetails(mUid),
    getOutline: ({ mUid }) => GroupApi.getGroupDayNoJoinTasks(mUid),
    getCalendar: ({ mUid }) => GroupApi.getGroupCalendarDay(mUid),
    getTasksOfDay: ({ mUid: courseId }, finishDay) => GroupApi.getDayTaskWithOneDay({ finishDay, courseId }),
    getFreeJoinInfo: ({ mUid }) => GroupApi.getGroupJoinFreeDay(mUid),
    joinFree: ({ mUid }) => GroupApi.postGroupJoinFreeDay(mUid),
    priceOf: ({ mUid: courseId }) => ({ path: 'service/detail/dailyCourse', query: { courseId } }),
    getAwardPlans: ({ mUid }) => GroupApi.getAwardListDay(mUid),
    getAwards: ({ mUid }) => GroupApi.getAwardDetailDay(mUid),
    claimAward: ({ mUid }, awardId) => GroupApi.postGetAwardDay(awardId, mUid),
    getFirstAward: GroupApi.getFirstAwardDetailDay,
    claimFirstAward: (uid, awardId) => GroupApi.postGetAwardDayFirst(awardId, uid),
    getRanking: ({ mUid }) => GroupApi.getRankDay(mUid),
    getShareInfo: ({ mUid }) => GroupApi.getShareDay(mUid),
  },
  [PunchType.activity]: {
    getDetail: ({ mUid }) => GroupApi.getGroupActivityDetails(mUid),
    getOutline: ({ mUid }) => GroupApi.getGroupActivityTasks(mUid),
    getCalendar: ({ mUid }) => GroupApi.getGroupCalendarActivity(mUid),
    getFreeJoinInfo: ({ mUid }) => GroupApi.getGroupJoinFreeActivity(mUid),
    joinFree: ({ mUid }) => GroupApi.postGroupActivityJoinFree(mUid),
    priceOf: ({ mUid: activityId }) => ({ path: 'service/detail/punchActivity', query: { activityId } }),
    getAwardPlans: ({ mUid }) => GroupApi.getAwardListActivity(mUid),
    getAwards: ({ mUid }) => GroupApi.getAwardDetailActivity(mUid),
    // Here the group comes before the award, the other way round than in the two entries above.
    claimAward: ({ mUid }, awardId) => GroupApi.postGetAwardActivity(mUid, awardId),
    getRanking: ({ mUid }) => GroupApi.getRankActivity(mUid),
    getShareInfo: ({ mUid }) => GroupApi.getShareActivity(mUid),
  },
};

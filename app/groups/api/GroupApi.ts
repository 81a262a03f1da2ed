/*
 * Gathers the server calls for study groups in one object. Each method has getUserApi build an
 * address from a path, values for it and, where needed, a query, and gives that to one of the
 * request functions; the answers are typed here but not turned into entities. The three kinds of
 * group mostly have separate methods, which groupCalls picks from, while the topic calls take the
 * kind as a value. Nothing is stored between calls. Claims of awards go through one helper, which
 * also tells the list of groups to refresh.
 */
import { getArticle } from '@/domain/articles/getArticle';
import { coinPaths } from '@/domain/coins/coinPaths';
import { DApplication } from '@/framework';
import { AppEventNames } from '@/framework/enums';
import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, oldGet, oldGetRecord, oldPost, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PunchType } from '../GroupConsts';
import type { AwardShowEntity } from '../records/AwardShowEntity';
import type { CalendarEntity } from '../records/CalendarEntity';
import type { CommentEntity } from '../records/CommentEntity';
import type { CourseDetailEntity } from '../records/CourseDetailEntity';
import type { DayDetailEntity } from '../records/DayDetailEntity';
import type { FirstAwardEntity } from '../records/FirstAwardEntity';
import type { GetAwardActivityEntity, GetAwardCourseEntity } from '../records/GetAwardEntity';
import type { GroupListEntity } from '../records/GroupListEntity';
import type { IdeaEntity } from '../records/IdeaEntity';
import type { OrderEntity } from '../records/OrderEntity';
import type { PromoteDetailEntity } from '../records/PromoteDetailEntity';
import type { TaskListActivityEntity } from '../records/TaskActivityEntity';
import type { TaskEntity, TaskListJoinEntity } from '../records/TaskEntity';
import type { TopicDetailEntity } from '../records/TopicDetailEntity';
import type { TopicListEntity } from '../records/TopicListEntity';
import { groupPaths } from './paths';

/**
 * Shared by the lists that are read in pieces. Rows may be missing or null, so a reader needs a
 * fallback before it loops over them.
 */
interface Page<Row> {
  datas?: Sent<Row>[] | null;
  count?: number;
}

/** What to know before joining free. */
export interface FreeJoinInfo {
  /**
   * The calls for a course, a daily course and an activity all answer this shape, so one page can
   * show any of them. Each text may be null or absent.
   */
  coverUrl?: string | null;
  title?: string | null;
  tips?: string | null;
}

/** A month of the daily course, by the child's age. */
export interface MonthCourse {
  /**
   * The id is optional, so check it before it goes to calls such as getGroupDayNoJoinTasks, which
   * require one.
   */
  courseId?: Id;
  ageMonth?: number;
  title?: string | null;
}

/**
 * One entry in the answer of getGroupDayClassify, with its months below it. The months may be null
 * even where the entry itself is there.
 */
export interface YearOfCourses {
  iconUrl?: string | null;
  courses?: MonthCourse[] | null;
}

/** With a course, `status` says what stands in the way of changing to it. */
export interface ChangeStatus {
  /**
   * Both ids may be null or absent, and so may the status; a missing status is not the same as 0
   * and needs a case of its own.
   */
  joinedCourseId?: Id | null;
  recommendCourseId?: Id | null;
  status?: number;
}

/** What a share card shows. */
export interface GroupShareInfo {
  shareBgUrl?: string | null;
  headImg?: string | null;
  name?: string | null;
  /** What stands between two "#" is bold. */
  desc?: string | null;
  /**
   * The fields of an entry are optional one by one, so a label can come without its unit or icon.
   */
  data?: { iconUrl?: string; label?: string; info?: Id; unit?: string }[] | null;
  qrCodeUrl?: string | null;
}

/**
 * The child's own line and those of the other members share this type, so both can be drawn by the
 * same code.
 */
export interface RankedMember {
  name?: string | null;
  avatarUrl?: string | null;
  info?: string | null;
  rank?: Id | null;
}

/**
 * One shape for all three kinds of group. groupCalls relies on that: it types getRanking by the
 * course call alone.
 */
export interface Ranking {
  /** The child itself. */
  selfInfo?: RankedMember | null;
  memberInfos?: RankedMember[] | null;
}

/**
 * The list of groups says which ones have an award waiting. It is told whether or not the claim succeeds, and once more
 * at the end: the parent may be back there before the server has answered.
 */
const claim = (address: Promise<string>) => {
  // The first call runs before the request is sent, the second when it has settled. Since finally
  // passes on the result or the failure of the post, the caller still learns whether the claim
  // worked.
  const tellList = () => DApplication.emit(AppEventNames.PunchListNeedRefresh);
  tellList();
  return post(address).finally(tellList);
};

/** Study groups: joining, punching in, awards and topics. */
export const GroupApi = {
  // ---- Groups ----
  getMyGroupList: ({ offset, limit, status }: { offset: number; limit: number; status: string }) =>
    getIfAny<Page<GroupListEntity>>(getUserApi(groupPaths.GET_MY_GROUP_LIST, {}, { offset, limit, status })),
  // Without a run, 0 is sent. The default replaces undefined only, so groupCalls can hand on an
  // optional scheduleId as it is, but a null would get through to the query.
  getGroupCourseDetails: (courseId: Id, scheduleId: Id = 0) =>
    get<Sent<CourseDetailEntity>>(getUserApi(groupPaths.GET_GROUP_COURSE_DETAILS, { courseId }, { scheduleId })),
  getGroupDayDetails: (courseId: Id) =>
    get<Sent<DayDetailEntity>>(getUserApi(groupPaths.GET_GROUP_DAY_DETAILS, {}, { courseId })),
  getGroupActivityDetails: (activityId: Id) =>
    get<Sent<PromoteDetailEntity>>(getUserApi(groupPaths.GET_GROUP_ACTIVITY_DETAILS, { activityId })),
  /** A picture that a daily course opens with. */
  getAlertInfo: () => getIfAny<{ image?: string; jump?: JumpRecord }>(getUserApi(groupPaths.GET_ALERT_INFO)),
  getEssayHtml: getArticle,
  // Goes straight to post and emits no event, unlike the claims; a page that shows the list of
  // groups has to be told separately.
  postQuitCourse: (courseId: Id, scheduleId: Id) =>
    post(getUserApi(groupPaths.QUIT_COURSE, {}, { courseId, scheduleId })),

  // ---- Joining ----
  getGroupJoinFree: (courseId: Id) => get<FreeJoinInfo>(getUserApi(groupPaths.GET_GROUP_JOIN_FREE_INFO, { courseId })),
  getGroupJoinFreeDay: (courseId: Id) =>
    get<FreeJoinInfo>(getUserApi(groupPaths.GET_GROUP_JOIN_FREE_INFO_DAY, { courseId })),
  getGroupJoinFreeActivity: (activityId: Id) =>
    get<FreeJoinInfo>(getUserApi(groupPaths.GET_GROUP_JOIN_FREE_INFO_ACTIVITY, { activityId })),
  // The course is part of the address values and the run goes into the query. Daily courses and
  // activities are joined by one id, which is why their methods take no run.
  postGroupJoinFree: (courseId: Id, scheduleId?: Id) =>
    post(getUserApi(groupPaths.POST_GROUP_JOIN_FREE, { courseId }, { scheduleId })),
  postGroupJoinFreeDay: (courseId: Id) => post(getUserApi(groupPaths.POST_GROUP_JOIN_FREE_DAY, { courseId })),
  postGroupActivityJoinFree: (activityId: Id) =>
    post(getUserApi(groupPaths.POST_GROUP_ACTIVITY_JOIN_FREE, { activityId })),
  /** What joining costs in punch coupons, by the path of the group's kind. */
  getServiceDetail: (path: string, query: QueryParams) =>
    oldGetRecord<Sent<OrderEntity>>(getUserApi<string>(coinPaths.GET_SERVICE_DETAIL + path, {}, query)),
  /** Paid when `status` is "success". */
  postPayOrder: (servicePkgId: Id, body: Pick<OrderEntity, 'trade' | 'signStr'>, query: QueryParams) =>
    oldPost<{ status?: string }>(getUserApi(coinPaths.POST_PAY_ORDER, { servicePkgId }, query), body),

  // ---- Tasks ----
  getGroupNoJoinTasks: (courseId: Id) =>
    getIfAny<Sent<TaskEntity[]>>(getUserApi(groupPaths.GET_GROUP_COURSE_TASK, {}, { courseId })),
  getGroupDayNoJoinTasks: (courseId: Id) =>
    getIfAny<Sent<TaskEntity[]>>(getUserApi(groupPaths.GET_GROUP_DAY_TASK, {}, { courseId })),
  // The tasks of an activity are typed as bare titles, not as TaskEntity records. That is why
  // getOutline in groupCalls answers one of two types, and why its readers can't count on more
  // than a title.
  getGroupActivityTasks: (activityId: Id) =>
    getIfAny<{ title?: string }[]>(getUserApi(groupPaths.GET_GROUP_ACTIVITY_TASK, { activityId })),
  /** The tasks of a run of a course, by the run alone. */
  getGroupDetai: (scheduleId: Id) =>
    get<Sent<TaskListJoinEntity>>(getUserApi(groupPaths.GET_GROUP_JOIN_TASKLIST, { scheduleId })),
  // Answers the same type as getGroupDetai, but from another address and with the course next to
  // the run.
  getGroupJoinTasksCourse: (courseId: Id, scheduleId: Id) =>
    get<Sent<TaskListJoinEntity>>(getUserApi(groupPaths.GET_GROUP_JOIN_TASK_COURSE, {}, { courseId, scheduleId })),
  getGroupJoinTasksDay: (courseId: Id) =>
    get<Sent<TaskListJoinEntity>>(getUserApi(groupPaths.GET_GROUP_JOIN_TASK_DAY, {}, { courseId })),
  // Activities have a task list type of their own, so code written for TaskListJoinEntity doesn't
  // fit this answer.
  getGroupJoinTasksActivity: (activityId: Id) =>
    get<Sent<TaskListActivityEntity>>(getUserApi(groupPaths.GET_GROUP_JOIN_TASK_ACTIVITY, { activityId })),
  /** Tracks to try, as the phone's player takes them. */
  getTrackList: ({ ids, traceId }: { ids: readonly Id[]; traceId: string }) =>
    oldGet<{ tracks?: { uid?: Id; name?: string }[] | null }>(
      getUserApi(groupPaths.GET_TRACK_LIST, {}, { ids: ids.join(','), traceId }),
    ),

  // ---- Punching in ----
  getGroupCalendarCourse: (courseId: Id, scheduleId?: Id) =>
    get<Sent<CalendarEntity>>(getUserApi(groupPaths.GET_GROUP_COURSE_CALENDAR, {}, { courseId, scheduleId })),
  getGroupCalendarDay: (courseId: Id) =>
    get<Sent<CalendarEntity>>(getUserApi(groupPaths.GET_GROUP_DAY_CALENDAR, {}, { courseId })),
  getGroupCalendarActivity: (activityId: Id) =>
    get<Sent<CalendarEntity>>(getUserApi(groupPaths.GET_GROUP_ACTIVITY_CALENDAR, { activityId })),
  // The parameter type accepts any key, so the compiler doesn't catch a misspelt name: the value
  // would just be undefined in the query. groupCalls asks by finishDay and leaves dayNo out.
  getCourseTaskWithOneDay: ({ dayNo, finishDay, courseId, scheduleId }: Record<string, Id | undefined>) =>
    getIfAny<Sent<TaskEntity[]>>(
      getUserApi(groupPaths.GET_TASK_ONEDAY, {}, { dayNo, finishDay, courseId, scheduleId }),
    ),
  // A daily course has no run, so the day and the course are enough. Both are required here,
  // unlike in getCourseTaskWithOneDay.
  getDayTaskWithOneDay: ({ finishDay, courseId }: { finishDay: string; courseId: Id }) =>
    getIfAny<Sent<TaskEntity[]>>(getUserApi(groupPaths.GET_TASK_ONEDAY_DAY, {}, { finishDay, courseId })),

  // ---- Daily courses ----
  getChangeMonthStatus: (query: { courseId?: Id }) =>
    get<ChangeStatus>(getUserApi(groupPaths.GET_CHANGE_MONTH_STATUS, {}, query)),
  getGroupDayClassify: () => getIfAny<YearOfCourses[]>(getUserApi(groupPaths.GET_GROUP_DAY_CLASSIFY)),
  // The same task type as getGroupDayNoJoinTasks, from a different address; the two aren't
  // interchangeable just because their signatures match.
  getGroupDayYMTasks: (courseId: Id) =>
    getIfAny<Sent<TaskEntity[]>>(getUserApi(groupPaths.GET_GROUP_YM_DAY_TASK, {}, { courseId })),

  // ---- Awards ----
  getAwardListCourse: (courseId: Id, scheduleId: Id) =>
    get<Sent<AwardShowEntity>>(getUserApi(groupPaths.GET_AWARD_LIST_COURSE, { courseId, scheduleId })),
  getAwardListDay: (courseId: Id) =>
    get<Sent<AwardShowEntity>>(getUserApi(groupPaths.GET_AWARD_LIST_DAY, { courseId })),
  getAwardListActivity: (activityId: Id) =>
    get<Sent<AwardShowEntity>>(getUserApi(groupPaths.GET_AWARD_LIST_ACTIVITY, { activityId })),
  getAwardDetailCourse: (courseId: Id, scheduleId: Id) =>
    get<Sent<GetAwardCourseEntity>>(getUserApi(groupPaths.GET_AWARD_DETAIL_COURSE, { courseId, scheduleId })),
  getAwardDetailDay: (courseId: Id) =>
    get<Sent<GetAwardCourseEntity>>(getUserApi(groupPaths.GET_AWARD_DETAIL_DAY, { courseId })),
  // An activity answers another type than the two kinds of course, so a page must tell them apart
  // before it reads fields that only one of them has.
  getAwardDetailActivity: (activityId: Id) =>
    get<Sent<GetAwardActivityEntity>>(getUserApi(groupPaths.GET_AWARD_DETAIL_ACTIVITY, { activityId })),
  getFirstAwardDetailCourse: (scheduleId: Id) =>
    get<Sent<FirstAwardEntity>>(getUserApi(groupPaths.GET_F_AWARD_DETAIL_COURSE, {}, { scheduleId })),
  getFirstAwardDetailDay: (courseId: Id) =>
    get<Sent<FirstAwardEntity>>(getUserApi(groupPaths.GET_F_AWARD_DETAIL_DAY, {}, { courseId })),
  // The award comes first, then the run. Both are of type Id, so the compiler doesn't notice when
  // they are swapped: for award 3 in run 7 the call is postGetAwardCourse(3, 7).
  postGetAwardCourse: (awardId: Id, scheduleId: Id) =>
    claim(getUserApi(groupPaths.POST_GET_AWARD_COURSE, { awardId }, { scheduleId })),
  postGetAwardCourseFirst: (awardId: Id, courseId: Id) =>
    claim(getUserApi(groupPaths.POST_GET_AWARD_COURSE_FIRST, { awardId }, { courseId })),
  // Needs the course next to the award, as a daily course has no run to claim by.
  postGetAwardDay: (awardId: Id, courseId: Id) =>
    claim(getUserApi(groupPaths.POST_GET_AWARD_DAY, { awardId }, { courseId })),
  postGetAwardDayFirst: (awardId: Id, courseId: Id) =>
    claim(getUserApi(groupPaths.POST_GET_AWARD_DAY_FIRST, { awardId }, { courseId })),
  // The order is the reverse of the other claims: the activity first, then the award. Both ids are
  // values of the address, and there is no query.
  postGetAwardActivity: (activityId: Id, awardId: Id) =>
    claim(getUserApi(groupPaths.POST_GET_AWARD_ACTIVITY, { activityId, awardId })),

  // ---- Ranking and sharing ----
  getRankCourse: (scheduleId: Id) =>
    getIfAny<Ranking>(getUserApi(groupPaths.GET_GROUP_RANK_COURSE, {}, { scheduleId })),
  getRankDay: (courseId: Id) => getIfAny<Ranking>(getUserApi(groupPaths.GET_GROUP_RANK_DAY, {}, { courseId })),
  getRankActivity: (activityId: Id) =>
    getIfAny<Ranking>(getUserApi(groupPaths.GET_GROUP_RANK_ACTIVITY, { activityId })),
  // The run is optional here, and no default replaces it: undefined goes into the query, where
  // getGroupCourseDetails would send 0.
  getShareCourse: (courseId: Id, scheduleId?: Id) =>
    get<GroupShareInfo>(getUserApi(groupPaths.GET_GROUP_SHARE_COURSE, { courseId }, { scheduleId })),
  getShareDay: (courseId: Id) => get<GroupShareInfo>(getUserApi(groupPaths.GET_GROUP_SHARE_DAY, { courseId })),
  getShareActivity: (activityId: Id) =>
    get<GroupShareInfo>(getUserApi(groupPaths.GET_GROUP_SHARE_ACTIVITY, { activityId })),

  // ---- Topics ----
  getGroupComment: (punchType: PunchType, groupId: Id, query: QueryParams) =>
    getIfAny<Page<IdeaEntity>>(getUserApi(groupPaths.GET_GROUP_COMMENT, { punchType, groupId }, query)),
  // For topics, ideas and comments the kind of group is a value of the address, so one method
  // serves all kinds. It must be a PunchType value such as "daily", not the name of a page.
  getGroupTopicsJoined: (punchType: PunchType, groupId: Id, scheduleId?: Id) =>
    getIfAny<Sent<TopicListEntity[]>>(
      getUserApi(groupPaths.GET_GROUP_TOPIC_JOINED, { punchType, groupId }, { scheduleId }),
    ),
  getTopicDetail: (punchType: PunchType, topicId: Id, relationId?: Id) =>
    get<Sent<TopicDetailEntity>>(getUserApi(groupPaths.GET_TOPIC_DETAIL, { punchType, topicId }, { relationId })),
  getIdeaList: (punchType: PunchType, topicId: Id, query: QueryParams) =>
    getIfAny<Page<IdeaEntity>>(getUserApi(groupPaths.GET_IDEA_LIST, { punchType, topicId }, query)),
  getIdeaDetail: (punchType: PunchType, ideaId: Id) =>
    get<Sent<IdeaEntity>>(getUserApi(groupPaths.GET_IDEA_DETAIL, { punchType, ideaId })),
  getCommentList: (punchType: PunchType, ideaId: Id, query: QueryParams) =>
    getIfAny<Page<CommentEntity>>(getUserApi(groupPaths.GET_IDEA_COMMENT_LIST, { punchType, ideaId }, query)),
  // Any object is accepted as the body, so the caller alone is responsible for its fields.
  postIdeaToTopic: (punchType: PunchType, topicId: Id, body: object) =>
    post(getUserApi(groupPaths.POST_ADD_IDEA, { punchType, topicId }), body),
  // The text is wrapped as the content field of the body; everything else about the message
  // travels in the query.
  postLeaveMessage: (punchType: PunchType, ideaId: Id, content: string, query: QueryParams) =>
    post(getUserApi(groupPaths.POST_LEAVE_A_MESSAGE, { punchType, ideaId }, query), { content }),
  // Sends no body. likeIdea shows the like before this call and takes it back when the promise
  // rejects, so a failure must not be swallowed here.
  postTopicLike: (punchType: PunchType, ideaId: Id, query: QueryParams) =>
    post(getUserApi(groupPaths.POST_LIKE_IDEA, { punchType, ideaId }, query)),
};

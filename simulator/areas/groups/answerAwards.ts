/*
 * Registers the award and ranking calls of the simulated server for courses, daily courses and
 * activities. A call finds the child's membership in the group book, and the describing functions
 * turn it into the shape that the app's API expects. Claims change the state kept in that book and
 * then add a prize to the account. The first award stands apart from the regular ones: its content
 * is computed here, and just its claimed id is stored with the member.
 */
import type { Sent } from '@/framework/records/Sent';
import { GroupApi } from '@/groups/api/GroupApi';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import type { AwardEntity } from '@/groups/records/AwardEntity';
import { sampleFace, samplePicture } from '../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { currentBaby, type World } from '../../world/World';
import { addPrize } from '../account/awards';
import { courseOfAge, findGroup, type StoredGroup } from './catalogue';
import { awardPlansOf, awardsOf, joinActionsOf } from './describeGroup';
import { awardDaysOf, bookOf, type Member } from './GroupBook';

const { course, daily, activity } = PunchType;
const GUIDE = 'https://m.velko.example/fh5/help/awards';

/** What a group offers to those who join. */
function describePlans(world: World, group: StoredGroup) {
  // Dates are counted from the book's current day, so they move along with it: on day 10 enrolment
  // runs from day 7 to day 19, and the award period starts on day 10.
  const book = bookOf(world);
  // A group may lack a plan of either type. The missing one stays undefined here and becomes an
  // empty award list below.
  const [free, pay] = ['FREE', 'PAY'].map((type) => awardPlansOf(group).find((plan) => plan.awardType === type));
  const dateOf = (days: number) => timeText(book.dateOf(book.today + days));
  return {
    joinAction: joinActionsOf(group),
    enrollDate: dateOf(-3),
    enrollEndDate: dateOf(9),
    awardImgUrl: samplePicture('group-head', group.picture),
    firstAward:
      group.kind === course ? { info: '第一次加入打卡课程，再送一份', awards: [firstAward(group)] } : undefined,
    taskAward: { freeAwards: free?.awards ?? [], payAwards: pay?.awards ?? [], info: '坚持打卡，奖励越来越大' },
    awardGuideUrl: GUIDE,
    awardStartDate: dateOf(0),
    awardEndDate: dateOf(awardDaysOf(group)),
  };
}

/**
 * Shared by the description, the status and the claim check, so that an award shown as ready can
 * also be claimed.
 */
const FIRST_AWARD_DAYS = 5;

/**
 * The id is derived from the group, so describing and claiming agree on it without storing the
 * award: group 12 gives 12 * 100 + 99 = 1299.
 */
const firstAward = ({ uid }: StoredGroup) => ({
  awardId: uid * 100 + 99,
  name: '新人礼包',
  info: '新人礼包',
  coverUrl: samplePicture('gift', '新人礼包'),
  describe: '贴纸一套和故事兑换券一张',
  days: FIRST_AWARD_DAYS,
});

/** How far a child is, and what it has earned. */
function describeAwards(world: World, member: Member) {
  const book = bookOf(world);
  const { group, punches, joinedOn } = member;
  // The last award day itself still counts; the awards expire on the day after it.
  const isOver = book.today > book.lastAwardDayOf(member);
  return {
    courseName: group.name,
    title: group.name,
    days: punches.length,
    totalDays: group.totalDays,
    finishCnt: punches.length,
    taskCnt: group.totalDays,
    awardStartDate: timeText(book.dateOf(joinedOn)),
    awardEndDate: timeText(book.dateOf(book.lastAwardDayOf(member))),
    isAwardExpired: isOver,
    taskFinished: group.kind === daily && book.hasEnded(member),
    nextCourseId: group.ageMonth ? courseOfAge(group.ageMonth + 1).uid : undefined,
    awardGuideUrl: GUIDE,
    awards: awardsOf(world, member),
    ...(group.kind === course && {
      firstAward: {
        imageUrl: samplePicture('banner', '首次奖励'),
        jump: { code: 'GroupFirstAward', params: { groupType: course, uid: group.uid } },
      },
    }),
  };
}

/**
 * Works out the state of the first award from two facts of the member: how many punches it has and
 * whether the claimed set holds the award's id.
 */
function describeFirstAward(world: World, member: Member) {
  const book = bookOf(world);
  const award = firstAward(member.group);
  const done = member.punches.length;
  const isClaimed = member.claimed.has(award.awardId);
  // The claimed test comes first, because a claimed award still has enough punches and would
  // otherwise show as ready again. Unclaimed, 4 punches give INPROGRESS and 5 give RECEIVING.
  const status = isClaimed ? 'RECEIVED' : done >= FIRST_AWARD_DAYS ? 'RECEIVING' : 'INPROGRESS';
  // Progress is capped at the goal, so 8 punches show as 5 of 5. The member counts of the listed
  // groups are computed from the uid and stay the same between calls: uid 300 gives 11100 % 9000 =
  // 2100, plus 120 makes 2220.
  return {
    awardStartDate: timeText(book.dateOf(member.joinedOn)),
    awardEndDate: timeText(book.dateOf(book.lastAwardDayOf(member))),
    courseName: member.group.name,
    days: Math.min(done, FIRST_AWARD_DAYS),
    totalDays: FIRST_AWARD_DAYS,
    headImageUrl: samplePicture('group-head', member.group.picture),
    bgGradient: ['#FFF2CF', '#FFF'],
    awards: [{ ...award, status, punchDays: Math.min(done, FIRST_AWARD_DAYS) }],
    courses: book.members
      .filter(({ group }) => group.kind === member.group.kind)
      .slice(0, 5)
      .map(({ group, scheduleId }) => ({
        coverUrl: samplePicture('group', group.picture),
        title: group.name,
        memberCnt: 120 + ((group.uid * 37) % 9000),
        jump: {
          code: group.kind === daily ? 'GroupDayDetail' : 'GroupCourseDetail',
          params: { uid: group.uid, ...(scheduleId > 0 && { scheduleId }) },
        },
      })),
  };
}

/**
 * The prize takes its remark from the group, so the account can show where it was earned.
 */
const sendAward = (world: World, { group }: Member, { name, coverUrl }: Sent<AwardEntity>): void =>
  addPrize(world, { awardName: name, image: coverUrl, remark: group.name });

function claimAward(world: World, member: Member, awardId: unknown): void {
  // The claim goes first: if it throws, no prize is added. The lookup below then relies on the id
  // belonging to one of the member's awards, as its result is used without a check.
  bookOf(world).claim(member, awardId);
  sendAward(world, member, awardsOf(world, member).find((award) => award.awardId === Number(awardId))!);
}

function claimFirst(world: World, member: Member, awardId: unknown): void {
  const award = firstAward(member.group);
  // The first award does not go through the book's claim, so both conditions are checked here:
  // enough punches, and not claimed before.
  const isReady = member.punches.length >= FIRST_AWARD_DAYS && !member.claimed.has(award.awardId);
  // The id is converted before comparing because path parameters arrive as text. One refusal
  // covers too few punches, a repeated claim and a foreign id.
  if (!isReady || Number(awardId) !== award.awardId) throw new Refusal('还不能领取这个奖励');
  // Marking the award as claimed is what makes a second call fail the check above, so the prize is
  // added once.
  member.claimed.add(award.awardId);
  sendAward(world, member, award);
}

const NAMES = ['豆包妈妈', '小满', '跳跳', '乐乐爸爸', '一个名字特别特别长的小朋友', '果果', '阿布'];

/**
 * Ranks the child among 40 made-up children. Their days fall by one for each pair and stop at 1:
 * with 21 days in total the first two have 21, the next two 20, and the last has 2.
 */
function describeRanking(world: World, member: Member) {
  const baby = currentBaby(world);
  const own = { name: baby?.name, avatarUrl: baby?.avatarUrl, days: member.punches.length };
  const others = Array.from({ length: 40 }, (_, index) => ({
    name: NAMES[index % NAMES.length],
    avatarUrl: sampleFace(index),
    days: Math.max(1, member.group.totalDays - Math.floor(index / 2)),
  }));
  // The sort is stable and the child is appended last, so on equal days it ranks behind the
  // others. It has to stay the same object, since its position is looked up by identity below.
  const children = [...others, own].sort((one, other) => other.days - one.days);
  const memberInfos = children.map(({ days, ...child }, index) => ({
    ...child,
    info: `已打卡${days}天`,
    rank: index + 1,
  }));
  // The positions in both arrays match, which lets the index of the child select its finished row.
  // An empty world hides the list but still gets the child's own row.
  return { selfInfo: memberInfos[children.indexOf(own)], memberInfos: world.isEmpty ? [] : memberInfos };
}

/** Award plans, awards to claim, and the ranking. */
export function answerAwards(server: SimulatedServer): void {
  // Each row holds a kind and its four paths in the order that the loop below unpacks: plans,
  // awards, claim, ranking. A new path must keep its place in the row.
  const kinds = [
    [
      course,
      groupPaths.GET_AWARD_LIST_COURSE,
      groupPaths.GET_AWARD_DETAIL_COURSE,
      groupPaths.POST_GET_AWARD_COURSE,
      groupPaths.GET_GROUP_RANK_COURSE,
    ],
    [
      daily,
      groupPaths.GET_AWARD_LIST_DAY,
      groupPaths.GET_AWARD_DETAIL_DAY,
      groupPaths.POST_GET_AWARD_DAY,
      groupPaths.GET_GROUP_RANK_DAY,
    ],
    [
      activity,
      groupPaths.GET_AWARD_LIST_ACTIVITY,
      groupPaths.GET_AWARD_DETAIL_ACTIVITY,
      groupPaths.POST_GET_AWARD_ACTIVITY,
      groupPaths.GET_GROUP_RANK_ACTIVITY,
    ],
  ] as const;
  for (const [kind, plans, awards, claim, ranking] of kinds) {
    /** Some calls name the run of a course, others the course. */
    const find = (world: World, { activityId, courseId, scheduleId }: Record<string, string | undefined>): Member =>
      bookOf(world).findBySchedule(scheduleId) ?? bookOf(world).need(kind, activityId ?? courseId, scheduleId);
    server
      .on(
        'GET',
        plans,
        answerTo(GroupApi.getAwardListCourse, ({ params, world }) => {
          // Plans are read from the catalogue rather than from a membership, so a child that has
          // not joined can see them too.
          const group = findGroup(kind, params.activityId ?? params.courseId);
          if (!group) throw new Refusal('课程已经下架了', 404);
          return describePlans(world, group);
        }),
      )
      .on(
        'GET',
        awards,
        answerTo(GroupApi.getAwardDetailCourse, ({ params, world }) => describeAwards(world, find(world, params))),
      )
      .on(
        'POST',
        claim,
        answer(({ params, query, world }) => claimAward(world, find(world, { ...query, ...params }), params.awardId)),
      )
      .on(
        'GET',
        ranking,
        answerTo(GroupApi.getRankCourse, ({ params, query, world }) =>
          describeRanking(world, find(world, { ...query, ...params })),
        ),
      );
  }
  // Activities have no row here, so no first award calls are registered for them.
  const firstAwards = [
    [course, groupPaths.GET_F_AWARD_DETAIL_COURSE, groupPaths.POST_GET_AWARD_COURSE_FIRST],
    [daily, groupPaths.GET_F_AWARD_DETAIL_DAY, groupPaths.POST_GET_AWARD_DAY_FIRST],
  ] as const;
  for (const [kind, path, claim] of firstAwards) {
    server
      .on(
        'GET',
        path,
        // The parameter is called after the run, but jumps bring the course.
        answerTo(GroupApi.getFirstAwardDetailCourse, ({ query, world }) =>
          describeFirstAward(world, bookOf(world).need(kind, query.scheduleId ?? query.courseId)),
        ),
      )
      .on(
        'POST',
        claim,
        answer(({ params, query, world }) =>
          claimFirst(world, bookOf(world).need(kind, query.courseId), params.awardId),
        ),
      );
  }
}

/*
 * Turns stored groups and the family's memberships into the records that the app gets for courses,
 * daily courses, activities and the list of joined groups. describeCourse, describeDaily and
 * describeActivity each look for the member in the world's GroupBook, spread the result of
 * describeGroup and then add the fields of their own kind. describeGroup lets describeMember add
 * or replace fields when there is a member. Days, punches and claims come from the book, bindings
 * from cardOf and scheduleOf, and the code here changes none of them.
 */
import type { Sent } from '@/framework/records/Sent';
import { PunchType } from '@/groups/GroupConsts';
import type { AwardEntity, AwardPlanEntity } from '@/groups/records/AwardEntity';
import type { CourseDetailEntity } from '@/groups/records/CourseDetailEntity';
import type { DayDetailEntity } from '@/groups/records/DayDetailEntity';
import type { GroupDetailEntity, JoinAction } from '@/groups/records/GroupDetailEntity';
import type { GroupListEntity } from '@/groups/records/GroupListEntity';
import type { PromoteDetailEntity } from '@/groups/records/PromoteDetailEntity';
import type { TaskActivityEntity } from '@/groups/records/TaskActivityEntity';
import { samplePicture } from '../../media/sampleMedia';
import { timeText } from '../../server/timeText';
import type { World } from '../../world/World';
import { findAlbum } from '../content/catalogue';
import { cardOf, scheduleOf } from './bindings';
import {
  type AwardOffer,
  courseOfAge,
  daysOf,
  ENGLISH_CAMP,
  NEXT_RUN,
  POEMS,
  SCIENCE,
  type StoredGroup,
} from './catalogue';
import { GROUP_AD_PLACE } from './describeOffers';
import { bookOf, idOfAward, type Member, offersOf } from './GroupBook';

/** Of those that can be joined, some start later. */
const STARTS_IN: Record<number, number> = { [SCIENCE]: 3 };

/**
 * Holds what is the same for everybody; awardsOf adds the member's status. The index goes into the
 * award's id, so it has to be the offer's place in its whole list: after filtering or sorting, the
 * ids would no longer match those that the book compares.
 */
const describeAward = (
  group: StoredGroup,
  isPay: boolean,
  [days, name]: AwardOffer,
  index: number,
): Sent<AwardEntity> => ({
  awardId: idOfAward(group, isPay, index),
  name,
  days,
  coverUrl: samplePicture('gift', name),
  describe: `${name}：打卡满${days}天就能领取，一周内寄到家。`,
  info: `${days}天`,
  mask: [{ type: 'text', content: `${days}天`, textColor: '#fff', bgColor: '#FF7040', position: 'left-top' }],
});

/**
 * Answers a list of one plan, or an empty one when the group has no such awards, so that
 * awardPlansOf can spread it without leaving a plan with nothing in it.
 */
const planOf = (group: StoredGroup, isPay: boolean): Sent<AwardPlanEntity>[] => {
  const offers = isPay ? group.payAwards : group.freeAwards;
  const awards = offers.map((offer, index) => describeAward(group, isPay, offer, index));
  return awards.length > 0 ? [{ awardType: isPay ? 'PAY' : 'FREE', awards }] : [];
};

/**
 * The free plan depends on canJoinFree, the paid one just on there being payAwards. SCIENCE thus
 * shows FREE and then PAY, ENGLISH_CAMP only PAY, and POEMS only FREE.
 */
export const awardPlansOf = (group: StoredGroup): Sent<AwardPlanEntity>[] => [
  ...(group.canJoinFree ? planOf(group, false) : []),
  ...planOf(group, true),
];

/** The awards that a member is after. The next one is under way, those after it are locked. */
export function awardsOf(world: World, member: Member): Sent<AwardEntity>[] {
  const book = bookOf(world);
  const toClaim = book.awardsToClaim(member);
  const done = member.punches.length;
  // Takes the first offer that needs more days than are done, which relies on offers being sorted
  // by days. It is undefined once no offer lies ahead, and then nothing is under way.
  const next = offersOf(member).find(([days]) => days > done)?.[0];
  return offersOf(member).map((offer, index) => {
    const award = describeAward(member.group, member.isPay, offer, index);
    const isClaimed = member.claimed.has(Number(award.awardId));
    // Compares days and not places, so offers for the same day share their state. With offers at
    // 3, 7, 14, 14 and 21 days and 8 punches, next is 14: both of those are under way and the one
    // for 21 is locked.
    const isAhead = offer[0] === next ? 'INPROGRESS' : 'LOCKED';
    // The order matters: a claimed award stays RECEIVED whatever the count of days says, and one
    // that waits to be claimed goes before the guess from the days.
    const status = isClaimed ? 'RECEIVED' : toClaim.includes(Number(award.awardId)) ? 'RECEIVING' : isAhead;
    // Capped at what the award needs, so 8 punches read as 3 of 3 for the first award and as 8 of
    // 14 for a later one.
    return { ...award, status, punchDays: Math.min(done, offer[0]) };
  });
}

/**
 * Free goes before paid. SCIENCE gets both, with an amount of 1; ENGLISH_CAMP gets just PAY with 2
 * coupons. A group with price 0 that can't be joined free would get an empty list.
 */
export function joinActionsOf({ price, canJoinFree }: StoredGroup): JoinAction[] {
  const free: JoinAction[] = canJoinFree ? [{ type: 'FREE', title: '免费加入' }] : [];
  return price > 0 ? [...free, { type: 'PAY', title: '付费加入', amount: price }] : free;
}

/** "TASKFINISHED" as long as something can be claimed. */
export function statusOf(world: World, member: Member): string {
  const book = bookOf(world);
  // Comes first, so awards that can be claimed during the course leave the status at PROCESSING;
  // they show in awardsOf instead.
  if (!book.hasEnded(member)) return 'PROCESSING';
  return book.awardsToClaim(member).length > 0 ? 'TASKFINISHED' : 'AWARDFINISHED';
}

function describePunches(world: World, member: Member): string {
  const book = bookOf(world);
  const days = member.punches.length;
  // Checked before today's punch, because a group that has ended shows its total even if its last
  // punch was today.
  if (book.hasEnded(member)) return `已结束，共打卡${days}天`;
  return book.hasPunchedToday(member) ? `今日已打卡，累计${days}天` : '今日未打卡';
}

/**
 * Here mUid is the group's number and scheduleId the run that the member joined; the page needs
 * both to tell two runs of one course apart.
 */
const awardsPageOf = ({ group, scheduleId }: Member) => ({
  code: 'GroupGetAward',
  params: { groupType: group.kind, mUid: group.uid, scheduleId },
});

/**
 * Spread last by describeGroup, so its startDate, the day of joining, replaces the group's own
 * start.
 */
function describeMember(world: World, member: Member): Sent<GroupDetailEntity> {
  const book = bookOf(world);
  const waiting = book.awardsToClaim(member).length;
  return {
    isJoin: true,
    isPay: member.isPay,
    status: statusOf(world, member),
    punchInfo: describePunches(world, member),
    startDate: timeText(book.dateOf(member.joinedOn)),
    nfcInfo: cardOf(world, member),
    scheduleInfo: scheduleOf(world, member),
    joinedAwardInfo: {
      awards: awardsOf(world, member),
      tips: {
        ...(waiting > 0
          ? { info: `恭喜宝宝，有${waiting}个奖励可以领取，快去看看吧`, jump: awardsPageOf(member) }
          : { info: `已打卡${member.punches.length}天` }),
        awardExpiredDate: timeText(book.dateOf(book.lastAwardDayOf(member))),
      },
    },
  };
}

/** What the records of all kinds of group have in common. */
function describeGroup(world: World, group: StoredGroup, member: Member | undefined): Sent<GroupDetailEntity> {
  const { name, tags, picture, uid, punchesWith } = group;
  // Made from the uid, so that a group shows the same number on each call. For POEMS, 5201 * 37
  // leaves 3437 after the modulo, which gives 3557; joinInfo says 3558 once the family has joined.
  const memberCnt = 120 + ((uid * 37) % 9000);
  const startsIn = STARTS_IN[uid] ?? 0;
  return {
    title: name,
    memberCnt,
    tags,
    detailHeadUrl: samplePicture('group-head', picture),
    coverVideoUrl: uid === ENGLISH_CAMP ? 'https://media.velko.example/groups/camp.mp4' : '',
    groupAwards: awardPlansOf(group),
    joinAction: joinActionsOf(group),
    articleId: uid,
    outlineKeyUrl: samplePicture('poster', '课程大纲'),
    guideArticleUrl: 'https://m.velko.example/fh5/help/punch',
    tasks: daysOf(group),
    lineAdNo: uid === ENGLISH_CAMP || uid === POEMS ? GROUP_AD_PLACE : undefined,
    needBindNfc: punchesWith === 'card',
    needBindSchedule: punchesWith === 'schedule',
    joinInfo: `${memberCnt + (member ? 1 : 0)}名宝宝已加入`,
    startDate: timeText(bookOf(world).dateOf(startsIn - bookOf(world).today)),
    ...(member && describeMember(world, member)),
  };
}

/** The album of the course, to go on with. */
function albumOf({ albumId }: StoredGroup) {
  // An album that isn't found goes on as the empty result of findAlbum, so the course is still
  // described, just without edifyAlbum.
  const album = findAlbum(albumId);
  return album && { albumId, name: album.name, coverUrl: album.coverUrl, tracksCnt: album.trackCnt };
}

/** `run` is the one that was asked for, if any. */
export function describeCourse(world: World, group: StoredGroup, run: unknown): Sent<CourseDetailEntity> {
  const { uid: courseId } = group;
  const member = bookOf(world).find(group.kind, courseId, run);
  // The member's own run wins, then the one asked for, then the one open now. Number(run) is NaN
  // or 0 when no run was given, and || lets both fall through to group.scheduleId.
  const scheduleId = member?.scheduleId ?? (Number(run) || group.scheduleId);
  // Another run is offered to members who haven't joined it yet. A member of run 8201 of POEMS
  // gets 18201 while the status is TASKFINISHED, and 0 otherwise. The test for undefined also lets
  // the compiler accept member in the call of statusOf below.
  const hasNext = member !== undefined && !bookOf(world).find(group.kind, courseId, scheduleId + NEXT_RUN);
  const startsIn = STARTS_IN[courseId] ?? 0;
  return {
    ...describeGroup(world, group, member),
    courseId,
    scheduleId,
    nextScheduleId: hasNext && statusOf(world, member) === 'TASKFINISHED' ? scheduleId + NEXT_RUN : 0,
    enrollInfo: startsIn > 0 ? `报名中，${startsIn}天后开始打卡` : '随时加入，当天就能开始打卡',
    edifyAlbum: albumOf(group),
    levelInfo: courseId === ENGLISH_CAMP ? { name: 'A1', color: '#FF4100' } : undefined,
    firstAwardAd: courseId === SCIENCE ? samplePicture('banner', '首次奖励') : '',
  };
}

export function describeDaily(world: World, group: StoredGroup): Sent<DayDetailEntity> {
  const { uid: courseId, ageMonth = 0 } = group;
  const book = bookOf(world);
  const member = book.find(group.kind, courseId);
  // The course that finishAlert leads to when a member's month has ended: from 5560, for 60
  // months, it is 5561. courseOfAge clamps the age, so there is a course to name after the oldest
  // month too.
  const next = courseOfAge(ageMonth + 1);
  return {
    ...describeGroup(world, group, member),
    courseId,
    fullAgeInfo: `适合${ageMonth}个月的宝宝。宝宝长大一个月，就换下个月的课程。`,
    fullAgeImage: samplePicture('banner', '日课说明'),
    materials: [
      { imgUrl: samplePicture('banner', '听配套专辑'), jump: { code: 'AlbumDetail', params: { uid: group.albumId } } },
      { imgUrl: samplePicture('banner', '读配套绘本'), jump: { code: 'CartoonbookDetail', params: { uid: 7101 } } },
    ],
    ...(member &&
      book.hasEnded(member) && {
        finishAlert: {
          title: '这个月的课程学完了',
          message: `宝宝打卡${member.punches.length}天，继续下个月的课程吧！`,
          buttons: [
            { text: '再看看' },
            { text: '开启下月', jump: { code: 'GroupDayDetail', params: { mUid: next.uid } } },
          ],
        },
      }),
  };
}

export function describeActivity(world: World, group: StoredGroup): Sent<PromoteDetailEntity> {
  const book = bookOf(world);
  const member = book.find(PunchType.activity, group.uid);
  // For a member the days left are counted from the book's today, which punchIn can move on;
  // others see the full length, such as 8 for READING_WEEKS. The result is held at 0 below, since
  // today can pass the last day.
  const lastDays = member ? book.lastDayOf(member) - book.today : group.totalDays;
  return { ...describeGroup(world, group, member), activityId: group.uid, lastDays: Math.max(0, lastDays) };
}

/** Each task of an activity is done on a page of the app. */
export const activityTasks = (group: StoredGroup, done: number): Sent<TaskActivityEntity>[] =>
  Array.from({ length: group.totalDays }, (_, index) => ({
    uid: group.uid * 10 + index,
    name: ['给宝宝读一本绘本', '一起听一个睡前故事', '录一段宝宝的朗读', '和宝宝聊聊今天的书'][index % 4],
    coverUrl: samplePicture('photo', ['读绘本', '听故事', '画画', '睡着了'][index % 4]!),
    status: index < done ? 'FINISH' : 'PROCESSING',
    jump: { code: index % 2 ? 'EdifyHome' : 'CartoonbookDetail', params: index % 2 ? {} : { uid: 7101 + index } },
  }));

/** A row of the family's groups. */
export function describeRow(world: World, member: Member): Sent<GroupListEntity> {
  const { group, scheduleId, punches } = member;
  const book = bookOf(world);
  // Used twice: as nfcInfo, and to clear needBindNfc once a card is bound. In describeGroup
  // needBindNfc stays true for such groups, as it tells there how the group is punched and not
  // what is still to do.
  const card = cardOf(world, member);
  return {
    uid: scheduleId,
    courseId: group.uid,
    scheduleId,
    name: group.name,
    coverUrl: samplePicture('group', group.picture),
    organization: group.organization,
    punchDays: punches.length,
    totalDays: group.totalDays,
    isPunch: book.hasPunchedToday(member),
    isEnd: book.hasEnded(member),
    needBindNfc: group.punchesWith === 'card' && !card,
    nfcInfo: card,
    needBindSchedule: group.punchesWith === 'schedule',
    scheduleInfo: scheduleOf(world, member),
  };
}

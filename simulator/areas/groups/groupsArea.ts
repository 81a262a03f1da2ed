/*
 * Registers the groups with the simulator: the handlers that answer their requests, scenarios that
 * change a world, the push for scheduled playing, and the pages with their sample parameters.
 * Scenarios work on the same GroupBook and wallet that the describing code and the handlers read,
 * so a change shows in later answers. The numbers in exampleParams follow the rules of the
 * catalogue and of createTopics and have to change with them: 52012 is the vote topic of POEMS,
 * and 52012002 its idea with index 2.
 */
import type { ScheduleContent } from '@/domain/weekPlan/ScheduleItem';
import { PunchType } from '@/groups/GroupConsts';
import { samplePicture } from '../../media/sampleMedia';
import type { World } from '../../world/World';
import { tracksOf } from '../content/catalogue';
import type { SimulatedArea } from '../SimulatedArea';
import { walletOf } from '../store/coupons';
import { answerAwards } from './answerAwards';
import { answerGroups } from './answerGroups';
import { answerJoining } from './answerJoining';
import { answerTopics } from './answerTopics';
import { CardBinding } from './CardBinding';
import { CoursesOnOffer } from './CoursesOnOffer';
import { ENGLISH_CAMP, GROUP_CARD, NEW_YEAR, POEMS, READING_WEEKS } from './catalogue';
import { bookOf } from './GroupBook';

/**
 * The run has to equal the scheduleId that makeGroup derives, uid + 3000, here 8201.
 */
const POEMS_PARAMS = { groupType: PunchType.course, mUid: POEMS, scheduleId: POEMS + 3000 };

const scenarios = {
  /** The child has earned an award in each of its groups. */
  'award-waits': (world: World) => {
    const book = bookOf(world);
    // Adds the days -3, -2 and -1, three punches for each member, because the first award of the
    // courses takes 3 days. They go straight into the list, since punch takes a member and no day.
    for (const member of book.members) for (let day = -3; day < 0; day++) member.punches.push(day);
  },
  /** Nobody can punch in any more. */
  'group-ended': (world: World) => {
    // Moves the book's day and leaves the members alone. 40 is more than the 30 days of the
    // longest groups in the catalogue.
    bookOf(world).today = 40;
  },
  'no-punch-coupons': (world: World) => {
    // Coupons stay in the wallet as used ones, and those of other categories can still be spent.
    for (const coupon of walletOf(world).coupons) if (coupon.category === 'punch') coupon.isUsed = true;
  },
};

export const groupsArea = {
  answers: [answerGroups, answerJoining, answerAwards, answerTopics],
  scenarios,
  pushes: {
    sendExecuteSchedule: ({ remindType, content = {} }: { remindType?: string; content?: ScheduleContent }, world) => {
      // Other kinds of reminder, and schedules that belong to no member, are answered with no
      // tracks.
      const member = remindType === 'punch_course' ? bookOf(world).findBySchedule(content.uid) : undefined;
      // Skips two tracks for each day punched and takes the next two. After 3 punches these are
      // the tracks at 6 and 7, the ones that daysOf lists for day 4, so the 2 here has to stay
      // equal to TRACKS_A_DAY.
      return member
        ? tracksOf(member.group.albumId)
            .slice(member.punches.length * 2)
            .slice(0, 2)
        : [];
    },
  },
  guides: { GroupCourseDetail: 105, GroupDayDetail: 159, GroupAwardShow: 159, GroupPurchase: 159 },
  exampleParams: {
    CommonImage: { url: samplePicture('poster', '课程大纲') },
    GroupCourseDetail: { uid: POEMS },
    GroupDetail: { uid: READING_WEEKS },
    GroupDayDetail: { uid: 5560 },
    GroupPromoteDetail: { uid: READING_WEEKS },
    GroupPurchase: { type: 'PAY', groupType: PunchType.course, mUid: ENGLISH_CAMP, scheduleId: ENGLISH_CAMP + 3000 },
    GroupOutline: { groupType: PunchType.course, mUid: ENGLISH_CAMP },
    GroupRecord: POEMS_PARAMS,
    GroupCommonShare: POEMS_PARAMS,
    GroupAdjustSchedule: { mUid: 5560 },
    GroupCardMore: { uid: GROUP_CARD, title: '打卡课程' },
    GroupAwardShow: { groupType: PunchType.activity, mUid: NEW_YEAR },
    GroupGetAward: POEMS_PARAMS,
    GroupFirstAward: { groupType: PunchType.course, uid: POEMS },
    GroupRankNew: POEMS_PARAMS,
    GroupTopicSuper: { ...POEMS_PARAMS, topicId: POEMS * 10 + 2 },
    GroupVoteCommentSuper: { ...POEMS_PARAMS, topicId: POEMS * 10 + 2, ideaId: (POEMS * 10 + 2) * 1000 + 2 },
    GroupVoteSuper: { title: '发表观点', groupType: PunchType.course, groupId: POEMS, topicId: POEMS * 10 + 1 },
  },
  nativePages: {
    DynamicCardHome: { title: '课程', Content: CoursesOnOffer },
    QrcodeScanHome: { title: '扫一扫', Content: CardBinding },
  },
  webPages: {
    'https://m.velko.example/fh5/help/punch': '每天在设备上刷一下NFC卡，或者让设备按日程播放，听完就算打卡。',
    'https://m.velko.example/fh5/help/awards': '打卡满天数，就能在这里领取奖励。奖励在一周内寄到家。',
  },
} satisfies SimulatedArea;

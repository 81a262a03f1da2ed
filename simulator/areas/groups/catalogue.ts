import type { Sent } from '@/framework/records/Sent';
import { PunchType } from '@/groups/GroupConsts';
import type { TaskEntity } from '@/groups/records/TaskEntity';
import { samplePicture } from '../../media/sampleMedia';
import { tracksOf } from '../content/catalogue';

/** The days that an award takes, and its name. */
export type AwardOffer = [days: number, name: string];

export interface StoredGroup {
  kind: PunchType;
  uid: number;
  /** The run of a course that can be joined now. */
  scheduleId: number;
  name: string;
  organization: string;
  tags: string[];
  /** Its name on its pictures. */
  picture: string;
  totalDays: number;
  /** In punch coupons; 0 for groups that are free. */
  price: number;
  canJoinFree: boolean;
  punchesWith: 'card' | 'schedule' | 'tasks';
  freeAwards: AwardOffer[];
  payAwards: AwardOffer[];
  /** What is heard in it. */
  albumId: number;
  /** Of a daily course: the child's age in months. */
  ageMonth?: number;
}

const TRACKS_A_DAY = 2;
/** These days can be tried before joining. */
const OPEN_DAYS = 3;
const EVERY_BOOK = 5;

/** The tasks of all its days. */
export function daysOf({ albumId, totalDays: count }: StoredGroup): Sent<TaskEntity>[] {
  const tracks = tracksOf(albumId);
  return Array.from({ length: count }, (_, index) => {
    const works = Array.from(
      { length: TRACKS_A_DAY },
      (_track, number) => tracks[(index * TRACKS_A_DAY + number) % tracks.length]!,
    );
    const isBook = index % EVERY_BOOK === EVERY_BOOK - 1;
    const bookId = 7101 + index;
    return {
      dayNo: String(index + 1),
      title: `第${index + 1}天 ${isBook ? '一起读一本' : works[0]!.name}`,
      info: `${TRACKS_A_DAY}个音频，大约${Math.ceil(works.reduce((sum, { duration }) => sum + duration, 0) / 60)}分钟`,
      taskType: isBook ? 'BOOK' : 'TRACK',
      isListeningTest: index < OPEN_DAYS,
      trackIds: isBook ? [] : works.map(({ uid }) => uid),
      works: isBook
        ? [
            {
              uid: bookId,
              name: '今天的绘本',
              coverUrl: samplePicture('photo', '读绘本'),
              info: '用设备点读，读完一遍就算完成',
              jump: { code: 'CartoonbookDetail', params: { uid: bookId } },
            },
          ]
        : works.map(({ uid, name, coverUrl, duration }) => ({ uid, name, coverUrl, duration })),
    };
  });
}

const AWARDS: AwardOffer[] = [
  [3, '星星贴纸'],
  [7, '小鹿徽章'],
  [14, '故事机挂绳'],
  [21, '绘本一册'],
];
const BIG_AWARDS: AwardOffer[] = [
  [3, '拼图一盒'],
  [7, '点读笔套'],
  [14, '绘本三册'],
  [14, '听单兑换券'],
  [21, '故事机保护套'],
];

type Fields = Pick<StoredGroup, 'uid' | 'name'> & Partial<StoredGroup>;

function makeGroup(fields: Fields): StoredGroup {
  const { uid } = fields;
  return {
    kind: PunchType.course,
    scheduleId: uid + 3000,
    organization: '小鹿姐姐',
    tags: ['21天', '每天15分钟'],
    picture: fields.name,
    totalDays: 21,
    price: 0,
    canJoinFree: true,
    punchesWith: 'card',
    freeAwards: AWARDS,
    payAwards: [],
    albumId: 4509,
    ...fields,
  };
}

export const POEMS = 5201;
/** To be joined with punch coupons, and then bound to a schedule. */
export const ENGLISH_CAMP = 5202;
/** The child has finished it, and awards wait. */
export const GOOD_NIGHT = 5203;
/** Can be joined free or paid. */
export const SCIENCE = 5205;
export const READING_WEEKS = 5401;
export const NEW_YEAR = 5402;

/** The home card with all courses. */
export const GROUP_CARD = 88;
/** A course that ends has another run: this much more is its number. */
export const NEXT_RUN = 10_000;

const ON_OFFER: [name: string, albumId: number][] = [
  ['自然拼读', 4511],
  ['成语故事', 4514],
  ['睡前十分钟', 4517],
  ['小小科学家', 4513],
  ['三字经', 4544],
  ['英文儿歌', 4518],
  ['历史小剧场', 4515],
  ['音乐启蒙', 4516],
];

const courses: StoredGroup[] = [
  makeGroup({ uid: POEMS, name: '每天一首古诗', albumId: 4512, tags: ['古诗', '21天', '每天10分钟', '4-8岁', '跟读'] }),
  makeGroup({
    uid: ENGLISH_CAMP,
    name: '21天英语启蒙打卡营',
    albumId: 4510,
    tags: ['英语', '21天', '会员可加入'],
    price: 2,
    canJoinFree: false,
    punchesWith: 'schedule',
    freeAwards: [],
    payAwards: BIG_AWARDS,
  }),
  makeGroup({ uid: GOOD_NIGHT, name: '晚安故事接力', albumId: 4501, organization: '晚安电台' }),
  makeGroup({
    uid: SCIENCE,
    name: '十万个为什么：和爸爸妈妈一起做的二十一个厨房小实验',
    picture: '十万个为什么',
    albumId: 4505,
    price: 1,
    payAwards: BIG_AWARDS,
  }),
  ...Array.from({ length: 32 }, (_, index) => {
    const [name, albumId] = ON_OFFER[index % ON_OFFER.length]!;
    return makeGroup({
      uid: 5210 + index,
      name: `${name}${Math.floor(index / ON_OFFER.length) + 1}期`,
      picture: name,
      albumId,
      organization: index % 3 ? '小鹿姐姐' : '',
      tags: index % 4 ? ['21天', '3-6岁'] : [],
    });
  }),
];

const YOUNGEST = 24;
const OLDEST = 95;

/** A course for each month of a child's age. */
const months = Array.from({ length: OLDEST - YOUNGEST + 1 }, (_, index) => {
  const ageMonth = YOUNGEST + index;
  return makeGroup({
    kind: PunchType.daily,
    uid: 5500 + ageMonth,
    scheduleId: 0,
    name: `${ageMonth}月龄日课`,
    picture: '每月日课',
    tags: ['日课', `${ageMonth}个月`],
    totalDays: 30,
    albumId: 4501 + ageMonth,
    price: 1,
    payAwards: BIG_AWARDS,
    ageMonth,
  });
});

const activities = [
  makeGroup({
    kind: PunchType.activity,
    uid: READING_WEEKS,
    scheduleId: 0,
    name: '寒假读书月',
    tags: ['全家参加'],
    totalDays: 8,
    punchesWith: 'tasks',
    freeAwards: [
      [2, '书签'],
      [5, '绘本一册'],
    ],
  }),
  makeGroup({
    kind: PunchType.activity,
    uid: NEW_YEAR,
    scheduleId: 0,
    name: '新年故事大接龙',
    totalDays: 6,
    punchesWith: 'tasks',
    price: 1,
    freeAwards: [[3, '新年贴纸']],
    payAwards: [[3, '红包挂件']],
  }),
];

/** Everything that the maker offers. */
export const groups: readonly StoredGroup[] = [...courses, ...months, ...activities];

export const coursesOnOffer: readonly StoredGroup[] = courses;
export const dailyCourses: readonly StoredGroup[] = months;

export const findGroup = (kind: PunchType, uid: unknown): StoredGroup | undefined =>
  groups.find((group) => group.kind === kind && group.uid === Number(uid));

/** The daily course for a child of this age. */
export const courseOfAge = (ageMonth: number): StoredGroup =>
  months[Math.max(0, Math.min(ageMonth - YOUNGEST, months.length - 1))]!;

import type { ImageName } from '@/resources/images';

/** The kinds of study group. The server and the pages of a group name them so. */
export const PunchType = {
  /** Runs on a schedule of its own. */
  course: 'course',
  /** For one month of a child's age; the next month has another one. */
  daily: 'daily',
  /** A promotion with a limited time. */
  activity: 'activity',
} as const;
export type PunchType = (typeof PunchType)[keyof typeof PunchType];

/** The page of a group, by its kind. */
export const DETAIL_ROUTES = {
  [PunchType.course]: 'GroupCourseDetail',
  [PunchType.daily]: 'GroupDayDetail',
  [PunchType.activity]: 'GroupPromoteDetail',
} as const;

/** The sections of a group that the child hasn't joined. */
export const GroupDetailType = {
  Header: 'Header',
  AD: 'AD',
  Award: 'Award',
  Intro: 'Intro',
  Resource: 'Resource',
  Outline: 'Outline',
  Edify: 'Edify',
  Adjust: 'Adjust',
  Topic: 'Topic',
} as const;
export type GroupDetailType = keyof typeof GroupDetailType;

/** The tabs of a group that the child has joined. */
export const MODULE_GROUP = {
  DETAIL: { code: 'Detail', name: '课程介绍' },
  LIST: { code: 'List', name: '任务列表' },
  TOPIC: { code: 'Topic', name: '互动话题' },
  RESOURCE: { code: 'Resource', name: '配套资源' },
} as const;

/** The same tabs of a daily course, which has more of them. */
export const MODULE_GROUP_DAY = {
  DETAIL: { code: MODULE_GROUP.DETAIL.code, name: '介绍' },
  LIST: { code: MODULE_GROUP.LIST.code, name: '列表' },
  TOPIC: { code: MODULE_GROUP.TOPIC.code, name: '话题' },
  RESOURCE: { code: MODULE_GROUP.RESOURCE.code, name: '熏陶' },
} as const;

export interface GroupTool {
  /** The page that it opens. */
  code: 'GroupAdjustSchedule' | 'GroupCommonShare' | 'GroupRankNew' | 'GroupRecord' | 'QrcodeScanHome';
  title: string;
  image: ImageName;
  imageSize: { width: number; height: number };
}

const tool = (code: GroupTool['code'], title: string, image: ImageName): GroupTool => ({
  code,
  title,
  image,
  imageSize: { width: 25, height: 25 },
});

export const FuctionCode = {
  PunchRecord: tool('GroupRecord', '打卡记录', 'icon_group_tool_calendar.png'),
  Rank: tool('GroupRankNew', '排行榜', 'icon_group_tool_rank.png'),
  NFC: tool('QrcodeScanHome', '绑定NFC卡', 'group_nfc.png'),
  Share: tool('GroupCommonShare', '分享', 'icon_group_tool_share.png'),
  Adjust: tool('GroupAdjustSchedule', '调整课程', 'group_adjust_icon.png'),
};

/** The tabs of the family's groups. */
export const GROUP_LIST_CODE = {
  underway: { code: 'underway', name: '学习中' },
  award: { code: 'award', name: '待领奖' },
  end: { code: 'end', name: '已结束' },
} as const;

/** How the phone's player is doing with a track. */
export enum PlayStatus {
  default,
  playing,
  paused,
  loading,
}

/** What stands at the right of one of the family's groups. */
export enum GroupListCellEnum {
  ShowNfc,
  ButtonPunch,
  ButtonBind,
  ButtonCheck,
  ButtonAward,
  ButtonBindSchedule,
  ShowScheduleInfo,
}

/** What stands at the right of an idea. */
export enum RIGHT_TYPE {
  like_text,
  comment_like_image,
  comment_text,
}

/** The award plans that a group offers. */
export enum AwardShowEnum {
  Default,
  ALL,
  FREE,
  PAY,
}

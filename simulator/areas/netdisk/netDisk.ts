/*
 * Builds the state of the simulated net disk: shares, accounts and circles as plain objects that
 * the rest of the area reads and changes. The shares are made first, because the spaces of an
 * account copy their link, keys and end from them. Circles wrap sample files in messages and tags.
 * accountOf then picks the account that goes with a device, and falls back on the family's.
 */
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { DiskSetting } from '@/settings/records/DiskSetting';
import { samplePicture } from '../../media/sampleMedia';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { type Entry, FileTree, type Sketch } from './FileTree';
import {
  ARRANGED_FILES,
  CIRCLE_FILES,
  GRANDMOTHERS_FILES,
  OTHER_FILES,
  OWN_FILES,
  SHARED_FILES,
  WEEK_FILES,
} from './sampleFiles';

const DAY = 24 * 3600;

const seconds = (): number => Math.floor(Date.now() / 1000);

/** A folder that somebody shares by a link and a code. */
export interface Share {
  /**
   * Without the 1 that linkOf puts in front of it in the link.
   */
  short_url: string;
  /** The extraction code, and the key that the net disk gives for it. */
  pwd: string;
  spwd: string;
  share_id: number;
  share_uk: number;
  /** In seconds. */
  ctime: number;
  /** In days; 0 for ever. */
  period: number;
  isCancelled?: boolean;
  tree: FileTree;
}

export interface Message {
  msg_id: string;
  uk: number;
  uname: string;
  entries: Entry[];
}

/** The root of a circle is one, too. */
export interface Tag {
  tag_id: string;
  name: string;
  tags: Tag[];
  messages: Message[];
}

export interface Circle {
  gid: string;
  name: string;
  avatar_url: string;
  root: Tag;
}

/**
 * Only uid and name are certain; code that reads another field has to cope with its absence.
 */
type StoredSpace = Partial<SavedSpace> & Pick<SavedSpace, 'uid' | 'name'>;

/** Somebody's account of the net disk, with what the maker's server keeps of it. */
export interface DiskAccount {
  token: string;
  uk: number;
  baidu_name: string;
  isMember: boolean;
  tree: FileTree;
  spaces: StoredSpace[];
  circles: Circle[];
  hidden: Record<'folders' | 'groups', (number | string)[]>;
  /** The device that it was opened for, where it isn't the family's. */
  deviceId?: number;
}

export const MOTHERS_TOKEN = 'simulated-net-disk-token';
export const MOTHERS_UK = 5501;

const linkOf = ({ short_url, pwd }: Share): string => `https://pan.baidu.com/s/1${short_url}?pwd=${pwd}`;

const createShares = (): Share[] => [
  {
    short_url: 'VelkoGushi2026abcdefgh',
    pwd: 'ab12',
    spwd: 'key-of-stories',
    share_id: 7301,
    share_uk: 66001,
    ctime: seconds() - 40 * DAY,
    period: 0,
    tree: new FileTree(SHARED_FILES, 200_001),
  },
  {
    short_url: 'VelkoJiaqi2026abcdefgh',
    pwd: 'jq77',
    spwd: 'key-of-holidays',
    share_id: 7302,
    share_uk: 66002,
    ctime: seconds() - DAY,
    period: 7,
    tree: new FileTree(WEEK_FILES, 210_001),
  },
  {
    short_url: 'VelkoGuoqi2026abcdefgh',
    pwd: 'gq30',
    spwd: 'key-of-the-past',
    share_id: 7303,
    share_uk: 66002,
    ctime: seconds() - 60 * DAY,
    period: 30,
    tree: new FileTree(WEEK_FILES, 220_001),
  },
  {
    short_url: 'VelkoKongjian2026abcde',
    pwd: 'kj88',
    spwd: 'key-of-the-space',
    share_id: 7304,
    share_uk: 66003,
    ctime: seconds() - 90 * DAY,
    period: 0,
    tree: new FileTree(ARRANGED_FILES, 230_001),
  },
];

/**
 * In seconds, like ctime. A share made 60 days ago for 30 days ended 30 days ago; one made
 * yesterday for 7 days has 6 left. Infinity keeps a share without a period from ever counting as
 * past.
 */
export const endOf = ({ ctime, period }: Share): number => (period > 0 ? ctime + period * DAY : Infinity);

/**
 * A cancelled share is over whatever its period. Otherwise the comparison is strict, so a share
 * still holds during the very second in which it ends.
 */
export const isOver = (share: Share): boolean => Boolean(share.isCancelled) || endOf(share) < seconds();

/**
 * Copies the share's values at this moment, so a share that is cancelled later leaves the space as
 * it was. The period is checked before the date is made, because toISOString throws on the
 * Infinity that endOf gives for a share without an end. What stands in "more" comes last and wins
 * over the copied values.
 */
const toSpace = (share: Share, uid: number, name: string, more: Partial<StoredSpace> = {}): StoredSpace => ({
  uid,
  name,
  coverUrl: samplePicture('sign', '提取码空间'),
  link: linkOf(share),
  shortUrl: share.short_url,
  spwd: share.spwd,
  code: share.pwd,
  shareId: share.share_id,
  shareUk: share.share_uk,
  expiredAt: share.period > 0 ? new Date(endOf(share) * 1000).toISOString() : '',
  hide: false,
  ...more,
});

/**
 * Each message has a tree of its own, numbered from its own start: message 1 from 301001, message
 * 2 from 302001. So the same sketch can be posted twice, as the songs are, with different starting
 * numbers.
 */
const post = (number: number, uname: string, sketch: Sketch): Message => ({
  msg_id: `m${number}`,
  uk: 67_000 + number,
  uname,
  entries: new FileTree(sketch, 300_001 + number * 1000).find('/')?.entries ?? [],
});

function createCircles(): Circle[] {
  const { stories, songs, english } = CIRCLE_FILES;
  const tag = (tag_id: string, name: string, messages: Message[], tags: Tag[] = []): Tag => ({
    tag_id,
    name,
    tags,
    messages,
  });
  const roots: [string, Tag][] = [
    [
      '大班家长故事会',
      tag(
        '0',
        '',
        [post(1, '豆豆妈妈', stories), post(2, '园长', songs)],
        [tag('t1', '英语磨耳朵', [post(3, 'Lily老师', english)]), tag('t2', '儿歌', [post(4, '园长', songs)])],
      ),
    ],
    ['小区绘本交换群', tag('0', '', [post(5, '果果爸爸', stories)])],
    ['还没有分享的群', tag('0', '', [])],
  ];
  // The index gives both the gid and the picture: the first circle gets 980001 and 听故事. There are
  // three picture texts for three circles, so another circle needs another text, which the "!"
  // would otherwise hide from the compiler.
  return roots.map(([name, root], index) => ({
    gid: `98000${index + 1}`,
    name,
    avatar_url: samplePicture('photo', ['听故事', '读绘本', '郊游'][index]!),
    root,
  }));
}

/** Everything that the net disk and the maker's server know of it. */
export const netDiskOf = remember(({ isEmpty }) => {
  const shares = createShares();
  // The names follow the order in createShares, and the cast hides a mismatch from the compiler: a
  // share inserted in between would move the later names to the wrong share.
  const [stories, holidays, past, arranged] = shares as [Share, Share, Share, Share];
  // In an empty world the account itself remains, but without files, spaces or circles.
  const mother: DiskAccount = {
    token: MOTHERS_TOKEN,
    uk: MOTHERS_UK,
    baidu_name: '糖糖妈妈的网盘',
    isMember: true,
    tree: new FileTree(isEmpty ? {} : OWN_FILES, 88_001),
    spaces: isEmpty
      ? []
      : [
          toSpace(stories, 12, '外教老师的故事'),
          toSpace(holidays, 13, '假期故事'),
          toSpace(past, 14, '去年的广播剧'),
          toSpace(arranged, 15, '小鹿有声馆', { customSpaceEnabled: true, spaceId: 501 }),
        ],
    circles: isEmpty ? [] : createCircles(),
    hidden: { folders: [], groups: [] },
  };
  // It has no deviceId and stands after the mother's, so accountOf doesn't choose it while that
  // order lasts. Its files are there in an empty world, too.
  const father: DiskAccount = {
    token: 'other-net-disk-token',
    uk: 5502,
    baidu_name: '糖糖爸爸的网盘',
    isMember: false,
    tree: new FileTree(OTHER_FILES, 150_001),
    spaces: [],
    circles: [],
    hidden: { folders: [], groups: [] },
  };
  // Its deviceId makes accountOf choose it for device 704. Its space leads to the same share as
  // the mother's first one.
  const grandmother: DiskAccount = {
    token: 'net-disk-token-of-another-family',
    uk: 5503,
    baidu_name: '外婆的网盘',
    isMember: true,
    tree: new FileTree(isEmpty ? {} : GRANDMOTHERS_FILES, 160_001),
    spaces: isEmpty ? [] : [toSpace(stories, 16, '乐乐的故事')],
    circles: [],
    hidden: { folders: [], groups: [] },
    deviceId: 704,
  };
  return {
    shares,
    /** The first is the one that the family uses. */
    accounts: [mother, father, grandmother],
    /** The app may use it. */
    isAuthorised: true,
    isDiskFull: false,
    isDeviceFull: false,
    nextSpaceId: 30,
    /** What the device has yet to take over, with the moment when it was changed. */
    changes: new Map<DiskSetting, number>(),
  };
});

/**
 * Compares ids as text, so 704 and '704' find the same account. A device without an account of its
 * own gets the first account that has no deviceId, which makes the order of the accounts matter.
 */
export function accountOf(world: World, deviceId: number | string = world.currentDeviceId): DiskAccount {
  const { accounts } = netDiskOf(world);
  const own = accounts.find((account) => String(account.deviceId) === String(deviceId));
  return own ?? accounts.find((account) => !account.deviceId)!;
}

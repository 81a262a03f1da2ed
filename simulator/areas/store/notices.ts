/*
 * Answers the request for a page of the family's notices. Two lists are built from the world, one
 * of system messages and one of what other people did in groups, and they are kept under the names
 * the query gives as `style`. The handler picks a list by that name and cuts the requested page
 * out of it.
 */
import type { Sent } from '@/framework/records/Sent';
import { NotificationApi } from '@/store/api/NotificationApi';
import { storePaths } from '@/store/api/paths';
import type { Notice } from '@/store/records/Notice';
import { page } from '../../server/answers';
import { oldAnswerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { familiesOf } from '../../world/families';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { bookOf } from '../groups/GroupBook';

/**
 * The hour is set after the days are taken off, so a notice falls at ten in the morning whatever
 * the time is now.
 */
const daysAgo = (days: number): string => timeText(serverTime().subtract(days, 'day').hour(10).minute(0));

const SYSTEM: Sent<Notice>[] = [
  { title: 'Vel币到账', message: '周年庆赠送的Vel币已经到账，快去看看吧', jump: { code: 'CoinHome' } },
  {
    title: '新专辑上线',
    message: '这个月上线了六十张新专辑，和宝贝一起挑一张睡前听',
    jump: { code: 'LatestCreatedAlbum' },
  },
  {
    message: '服务器将在周三凌晨2点到4点维护，期间设备可以继续播放已经下载的内容，手机上的修改要等维护结束后才能保存。',
  },
  { title: '设备更新', message: '故事机有新的固件，请在设备空闲时更新' },
];

/** More than the page shows. */
const SYSTEM_COUNT = 46;

const GROUP_KINDS = [
  'groupRecordLike',
  'groupMemberApply',
  'groupRecordComment',
  'groupMemberAgree',
  'groupRecordCommentReplier',
  'groupTaskNotify',
  'groupMemberEnter',
  'groupMemberQuit',
  'groupMemberReject',
  'groupMemberRemove',
];

/**
 * The default matters when there are no other people or no children: `index % 0` is NaN, the
 * lookup gives undefined, and without `{}` the destructuring would throw.
 */
const introduce = ({ name, avatarUrl }: { name?: string; avatarUrl?: string } = {}) => ({ name, avatarUrl });

/** What other people have done in the child's groups. */
function createInteractions(world: World): Sent<Notice>[] {
  const groups = bookOf(world).members.map(({ group }) => group);
  const people = world.people.filter(({ uid }) => uid !== world.user?.uid);
  const children = familiesOf(world).flatMap(({ uniformBabies }) => uniformBabies);
  if (groups.length === 0) return [];
  return GROUP_KINDS.map((msgId, index) => ({
    uid: 9800 - index,
    msgId,
    created: daysAgo(index * 2),
    senderType: index % 4 === 2 ? 'baby' : 'user',
    user: introduce(people[index % people.length]),
    baby: introduce(children[index % children.length]),
    group: { name: groups[index % groups.length]?.name },
    jump: msgId === 'groupMemberApply' ? { code: 'GroupList' } : undefined,
  }));
}

/**
 * The four texts repeat: entry 5 takes the second one, gets uid 9695 and is dated 15 days back.
 * The uids run down from 9700, below the interactions' 9800 to 9791, so the two lists share none.
 */
const noticesOf = remember(
  (world): Record<string, Sent<Notice>[]> => ({
    system: Array.from({ length: world.isEmpty ? 0 : SYSTEM_COUNT }, (_, index) => ({
      ...SYSTEM[index % SYSTEM.length],
      uid: 9700 - index,
      created: daysAgo(index * 3),
    })),
    interaction: createInteractions(world),
  }),
);

/**
 * A style that neither list has gets an empty page instead of an error.
 */
export function answerNotices(server: SimulatedServer): void {
  server.on(
    'GET',
    storePaths.GET_SYSTEM_NOTIFICATION,
    oldAnswerTo(NotificationApi.getSystemNotificationList, ({ query: { style = '', offset, limit } }) => ({
      messages: page(noticesOf(server.world)[style] ?? [], { offset: Number(offset), limit: Number(limit) }),
    })),
  );
}

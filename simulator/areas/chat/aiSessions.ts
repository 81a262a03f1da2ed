/*
 * Makes up the talks between a child and the AI roles: the list of sessions, and the dialogs of
 * one session page by page. No dialog is stored; each is computed from its place in the session,
 * so pages fit together in whatever order they are asked for. Times are counted back from the
 * server's clock.
 */
import type { AIRoleDialog } from '@/chat/records/AIRoleDialog';
import type { AIRoleSession } from '@/chat/records/AIRoleSession';
import type { Sent } from '@/framework/records/Sent';
import { samplePicture, sampleSound } from '../../media/sampleMedia';
import { zonedText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import type { World } from '../../world/World';

interface SampleSession {
  sessionId: number;
  name: string;
  /** What its role looks like. */
  face: string;
  /**
   * When the session began; its dialogs follow at ten-second steps.
   */
  hoursAgo: number;
  /** How much was said. */
  count: number;
}

const SESSIONS: SampleSession[] = [
  { sessionId: 9101, name: '小Vel', face: '机器人', hoursAgo: 3, count: 18 },
  { sessionId: 9102, name: '恐龙博士', face: '恐龙', hoursAgo: 26, count: 120 },
  { sessionId: 9103, name: '小Vel', face: '机器人', hoursAgo: 28, count: 6 },
  { sessionId: 9104, name: '故事阿姨', face: '老师', hoursAgo: 76, count: 0 },
];

/**
 * Question and answer of a round are picked by the same index, so both lists must keep the same
 * length and order.
 */
const QUESTIONS = ['恐龙吃什么呀？', '为什么天是蓝色的', '给我讲个故事吧', '小兔子后来怎么样了？', '你会唱歌吗'];
const ANSWERS = [
  '有的恐龙吃草，有的恐龙吃肉。霸王龙的牙齿像香蕉那么长，它可是个厉害的猎手！你想先听哪一只恐龙的故事呢？',
  '因为阳光穿过空气的时候，蓝色的光最爱到处跑，所以我们抬头看到的天空就是蓝色的啦。',
  '从前有一只小熊，它最喜欢吃蜂蜜。有一天它在森林里发现了一个大大的蜂蜜罐……',
  '小兔子回到了家，把胡萝卜分给了所有的好朋友。',
  '当然会！一闪一闪亮晶晶，满天都是小星星。',
];

/** The newest first. */
export function aiSessionsOf(world: World): Sent<AIRoleSession>[] {
  const headStart = headStartOf(world);
  const sessions = SESSIONS.map(({ sessionId, name, face, hoursAgo }) => ({
    sessionId,
    type: 'role',
    name,
    cover: samplePicture('person', face),
    created: zonedText(serverTime().subtract(hoursAgo, 'hour')),
  }));
  // Without a head start there are no sessions. Otherwise up to two of the newest are dropped, so
  // that children differ: a head start of 4 drops one and begins with 9102.
  return headStart === undefined ? [] : sessions.slice(headStart % 3);
}

/**
 * The cursor counts back from the newest, the place forward from the oldest. In session 9103 with
 * its 6 dialogs, cursor 0 is place 5: the role's third answer, sent as text, 50 seconds after the
 * start.
 */
function createDialog({ sessionId, face, hoursAgo, count }: SampleSession, cursor: number): Sent<AIRoleDialog> {
  const place = count - 1 - cursor;
  const isChild = place % 2 === 0;
  const round = Math.floor(place / 2);
  const texts = isChild ? QUESTIONS : ANSWERS;
  const duration = isChild ? 2.4 + (round % 4) : 6.5 + (round % 9);
  // Pictures and texts both fall on odd places, which belong to the role, so the child always
  // speaks by voice.
  const isPicture = place % 14 === 13;
  return {
    cursor,
    sender: isChild ? 'USER' : 'ROLE',
    messageType: isPicture ? 'IMG' : place % 10 === 5 ? 'TXT' : 'AUDIO',
    message: isPicture ? samplePicture('photo', '画画') : texts[round % texts.length],
    speechUrl: sampleSound(sessionId + place, Math.ceil(duration)),
    duration,
    avatarUrl: samplePicture('person', isChild ? '女孩' : face),
    created: zonedText(
      serverTime()
        .subtract(hoursAgo, 'hour')
        .add(place * 10, 'second'),
    ),
  };
}

/** As the server pages them: cursor 0 is the newest. */
export function aiDialogsOf(sessionId: number | string, offset: number, limit: number): Sent<AIRoleDialog>[] {
  const session = SESSIONS.find((one) => String(one.sessionId) === String(sessionId));
  // The last page is cut to what is left: 9103 holds 6, so offset 4 with limit 20 gives 2. An
  // offset past the end or an unknown session gives an empty page.
  const length = Math.max(0, Math.min(limit, (session?.count ?? 0) - offset));
  return session ? Array.from({ length }, (_, index) => createDialog(session, offset + index)) : [];
}

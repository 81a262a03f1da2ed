import type { Dayjs } from 'dayjs';
import type { ChatRecord } from '@/chat/records/ChatRecord';
import type { Id } from '@/framework/records/Id';
import { sampleSound } from '../../media/sampleMedia';
import { zonedText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { findBaby, MOTHER } from '../../world/families';
import { headStartOf } from '../../world/headStart';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';

/** Whoever speaks from the device's side. */
const CHILD = 9;

export type StoredMessage = Required<Pick<ChatRecord, 'userId' | 'mapType' | 'avatarUrl' | 'isRead'>> & ChatRecord;

export type NewMessage = Pick<ChatRecord, 'mapType' | 'text' | 'link' | 'duration' | 'qiniuKey'>;

/** The child speaks first. */
const TALKS = [
  ['我在听故事', '听完记得喝水'],
  ['妈妈你什么时候回来', '路上堵车，再等一会儿哦'],
  ['今天画了一只小熊', '真棒！等妈妈回家一起看'],
  ['我想听恐龙的故事', '吃完饭再听'],
  ['吃完饭啦', '那就去听恐龙的故事吧'],
  ['晚安', '晚安，早点睡'],
] as const;
const talkOf = (index: number) => TALKS[Math.floor(index / 2) % TALKS.length]!;

const SAMPLES = 45;
const FIRST_LONG = 35;
/** Some are said one after the other, some on other evenings. */
const IN_AN_EVENING = 4;

const idsOf = remember(() => ({ last: 0 }));

/** The server's newer ids are too long for a number: as one they would all be the same. */
const longId = (id: number): string => `100000000${String(id).padStart(10, '0')}`;

/** The phone keeps messages when the world begins anew: later ones must not take their ids. */
function nextId(world: World): string {
  const ids = idsOf(world);
  ids.last = Math.max(ids.last + 1, Math.floor(Date.now() / 1000));
  return longId(ids.last);
}

/** What parents and a child have said to each other, the oldest first. */
export class Conversation {
  readonly messages: StoredMessage[] = [];

  constructor(
    private readonly world: World,
    private readonly portrait = '',
  ) {}

  add(userId: number, message: NewMessage, time = serverTime(), uid: Id = nextId(this.world)): StoredMessage {
    const sender = this.world.people.find(({ uid: person }) => person === userId);
    const stored: StoredMessage = {
      uid,
      userId,
      avatarUrl: userId === CHILD ? this.portrait : (sender?.avatarUrl ?? ''),
      created: zonedText(time),
      isRead: false,
      isValid: true,
      mapType: 'text',
      ...message,
    };
    this.messages.push(stored);
    return stored;
  }

  answer(index: number, time?: Dayjs, uid?: Id): StoredMessage {
    const isVoice = index % 3 !== 1;
    const duration = 2 + ((index * 7) % 12);
    const said: NewMessage = isVoice
      ? { mapType: 'voice', link: sampleSound(index, duration), duration }
      : { mapType: 'text', text: talkOf(index)[0] };
    return this.add(CHILD, said, time, uid);
  }

  /** What the device hasn't played yet. */
  get unheard(): StoredMessage[] {
    return this.messages.filter(({ userId, isRead }) => userId !== CHILD && !isRead);
  }
}

function fill(conversation: Conversation, headStart: number, firstId: number): void {
  const evenings = Math.ceil(SAMPLES / IN_AN_EVENING);
  for (let index = 0; index < SAMPLES; index++) {
    const ago = evenings - Math.floor(index / IN_AN_EVENING);
    const time = serverTime()
      .subtract(ago, 'day')
      .hour(18)
      .minute(20 + ago + (index % IN_AN_EVENING) * 2);
    const said = index + headStart * 2;
    const uid = index < FIRST_LONG ? firstId + index : longId(firstId + index);
    if (index % 2 === 0) conversation.answer(said, time, uid);
    else conversation.add(MOTHER, { mapType: 'text', text: talkOf(said)[1] }, time, uid).isRead = true;
  }
}

const conversationsOf = remember(() => new Map<number, Conversation>());

/** One for each child, whichever of its devices hears it. */
export function conversationOf(world: World, babyId: number | string = world.currentBabyId): Conversation {
  const { uniformBabyId = 0, avatarUrl = '' } = findBaby(world, Number(babyId))?.bigBaby ?? {};
  const conversations = conversationsOf(world);
  const known = conversations.get(uniformBabyId);
  if (known) return known;
  const conversation = new Conversation(world, avatarUrl);
  conversations.set(uniformBabyId, conversation);
  const headStart = headStartOf(world, babyId);
  if (headStart !== undefined) fill(conversation, headStart, uniformBabyId * 100);
  return conversation;
}

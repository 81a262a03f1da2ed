import dayjs from 'dayjs';
import type { ChatRecord } from '@/chat/records/ChatRecord';
import { samplePicture, sampleSound } from '../../media/sampleMedia';
import { timeText } from '../../server/timeText';
import { findBaby, MOTHER } from '../../world/families';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';

/** Whoever speaks from the device's side. */
const CHILD = 9;
const PORTRAIT = samplePicture('person', '女孩');

export type StoredMessage = Required<Pick<ChatRecord, 'userId' | 'mapType' | 'avatarUrl' | 'isRead'>> &
  ChatRecord & { uid: number };

export type NewMessage = Pick<ChatRecord, 'mapType' | 'text' | 'link' | 'duration' | 'qiniuKey'>;

const WORDS = ['我在听故事', '妈妈你什么时候回来', '晚安', '今天画了一只小熊', '我想听恐龙的故事', '吃完饭啦'];
const ANSWERS = [
  '好的，等妈妈回家一起看',
  '路上堵车，再等一会儿哦',
  '晚安，早点睡',
  '真棒！',
  '吃完饭再听',
  '记得喝水',
];

const FIRST_ID = 4000;
const SAMPLES = 45;
/** Some are said one after the other, some hours apart. */
const HOURS_APART = 5;

/** What a family and its device have said to each other, the oldest first. */
export class Conversation {
  readonly messages: StoredMessage[] = [];
  private lastId = FIRST_ID;

  add(userId: number, message: NewMessage, time = dayjs()): StoredMessage {
    const isChild = userId === CHILD;
    const stored: StoredMessage = {
      uid: this.createId(time),
      userId,
      avatarUrl: isChild ? PORTRAIT : '',
      created: timeText(time),
      isRead: false,
      isValid: true,
      mapType: 'text',
      ...message,
    };
    this.messages.push(stored);
    return stored;
  }

  /** The phone keeps messages when the world begins anew: later ones must not take their ids. */
  private createId(time: dayjs.Dayjs): number {
    const isNew = this.lastId >= FIRST_ID + SAMPLES;
    this.lastId = Math.max(this.lastId + 1, isNew ? time.unix() : 0);
    return this.lastId;
  }

  answer(index: number, time?: dayjs.Dayjs): StoredMessage {
    const isVoice = index % 3 !== 1;
    const duration = 2 + ((index * 7) % 12);
    const said: NewMessage = isVoice
      ? { mapType: 'voice', link: sampleSound(index, duration), duration }
      : { mapType: 'text', text: WORDS[index % WORDS.length] };
    return this.add(CHILD, said, time);
  }

  /** What the device hasn't played yet. */
  get unheard(): StoredMessage[] {
    return this.messages.filter(({ userId, isRead }) => userId !== CHILD && !isRead);
  }
}

function createSamples(): Conversation {
  const conversation = new Conversation();
  for (let index = 0; index < SAMPLES; index++) {
    const time = dayjs()
      .subtract((Math.floor((SAMPLES - 1) / 4) + 1 - Math.floor(index / 4)) * HOURS_APART, 'hour')
      .add((index % 4) * 2, 'minute');
    if (index % 2 === 0) conversation.answer(index, time);
    else {
      const text = ANSWERS[index % ANSWERS.length];
      conversation.add(MOTHER, { mapType: 'text', text }, time).isRead = true;
    }
  }
  return conversation;
}

const conversationsOf = remember(() => new Map<number, Conversation>());

/** One for each family: that of the child, whichever of its devices hears it. */
export function conversationOf(world: World, babyId: number | string = world.currentBabyId): Conversation {
  const family = findBaby(world, Number(babyId))?.family.uid ?? 0;
  const conversations = conversationsOf(world);
  const isSilent = world.isEmpty || !family;
  const known = conversations.get(family) ?? (isSilent ? new Conversation() : createSamples());
  conversations.set(family, known);
  return known;
}

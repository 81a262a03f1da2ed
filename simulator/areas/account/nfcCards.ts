/*
 * Builds the list of cards and the things they stand for, and changes that list when a card is
 * taken away or given out. CONTENTS is turned into entries once remember asks for them, and an
 * empty world starts with none. unbindCard and bindCard edit the entries that nfcCardsOf returns
 * in place, so they count on getting the same list for the same world again.
 */
import type { MineNfcListContentEntity, NfcType } from '@/account/records/MineNfcListEntity';
import { samplePicture } from '../../media/sampleMedia';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { READING_WEEKS } from '../groups/catalogue';

interface NfcCard {
  uid: number;
  nfcId: number;
  icon: string;
  type: NfcType;
  content: MineNfcListContentEntity;
}

/**
 * Each content has a single key, from which createCards takes the type. The number beside it is
 * the card's nfcId, and 0 marks an entry that has no card, like the last one.
 */
const CONTENTS: [content: MineNfcListContentEntity, nfcId: number][] = [
  [{ track: { name: '月亮掉进池塘里', coverUrl: samplePicture('album', '森林里的小故事'), duration: 264 } }, 42],
  [
    { track: { name: 'Rain, Rain, Go Away', coverUrl: samplePicture('album', '英文儿歌100首'), duration: 118 } },
    1200457,
  ],
  [
    {
      album: {
        uid: 4101,
        name: '森林里的小故事',
        coverUrl: samplePicture('album', '森林里的小故事'),
        trackCnt: 48,
        likeCnt: 3206,
        playCnt: 128400,
      },
    },
    1200458,
  ],
  [
    {
      album: {
        uid: 4102,
        name: '英文儿歌100首：从摇篮曲到动作歌，跟着节奏学会第一批单词',
        coverUrl: samplePicture('album', '英文儿歌100首'),
        trackCnt: 100,
        likeCnt: 15000,
      },
    },
    1200459,
  ],
  [
    {
      group: {
        uid: READING_WEEKS,
        name: '寒假读书月',
        coverUrl: samplePicture('group', '寒假读书月'),
        managerName: '小鹿姐姐',
      },
    },
    1200460,
  ],
  [
    {
      punchCourse: {
        title: '每天一首古诗',
        info: '第12天',
        coverUrl: samplePicture('group', '每天一首古诗'),
        jump: { code: 'GroupCourseDetail', params: { uid: 5201 } },
      },
    },
    1200461,
  ],
  [{ app: { title: '录音笔记', info: '刷一下，马上开始录音', coverUrl: samplePicture('sign', '录音笔记') } }, 1200462],
  [
    {
      app: {
        title: '打电话给妈妈',
        info: '刷一下，直接拨通妈妈的手机',
        coverUrl: samplePicture('sign', '打电话给妈妈'),
      },
    },
    0,
  ],
];

const createCards = (): NfcCard[] =>
  CONTENTS.map(([content, nfcId], index) => {
    // The first key decides the type, so a second key in a content must not come before it.
    const type = Object.keys(content)[0] as NfcType;
    return { uid: 6101 + index, nfcId, icon: nfcId ? samplePicture('card', type) : '', type, content };
  });

export const nfcCardsOf = remember(({ isEmpty }) => (isEmpty ? [] : createCards()));

/** A card can stand for one thing. Functions of the device stay in the list without a card. */
export function unbindCard(world: World, nfcId: number): boolean {
  const cards = nfcCardsOf(world);
  const card = cards.find((known) => known.nfcId === nfcId);
  // Entries without a card share the number 0, so a request for 0 would otherwise hit the first of
  // them.
  if (!card || !nfcId) return false;
  card.nfcId = 0;
  if (card.type !== 'app') cards.splice(cards.indexOf(card), 1);
  return true;
}

/** Gives an entry a card from the drawer, in the place of the one that it had. */
export function bindCard(world: World, uid: number): void {
  const entry = nfcCardsOf(world).find((known) => known.uid === uid);
  if (!entry) return;
  // One above the highest number in the list keeps it unique: with 1200462 as the highest, the
  // entry gets 1200463. The list can't be empty here, as the entry was found in it.
  entry.nfcId = Math.max(...nfcCardsOf(world).map(({ nfcId }) => nfcId)) + 1;
  entry.icon = samplePicture('card', entry.type);
}

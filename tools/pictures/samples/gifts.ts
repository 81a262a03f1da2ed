/*
 * Draws the small pictures of gifts, medals and cards from lists of names. Gifts take their ground
 * from their place in the list, medals their rim from their place in a series, so the order of
 * entries is part of how they look. Files are named after things, icons and numbers, not after
 * grounds or inks.
 */
import { colour } from '../colours.ts';
import { device } from '../devices.ts';
import { motif, sign } from '../icons.ts';
import { plain } from '../scenery.ts';
import { box, circle, text } from '../shapes.ts';
import { thing } from './cover.ts';
import { drawEach, type Samples, sample } from './Sample.ts';

const SIZE = 126;
/**
 * Taken in turn: the sixth gift gets the first ground again, and a gift put in between shifts the
 * grounds of those after it.
 */
const GROUNDS = ['#FFF0CC', '#DFF2FF', '#E3F6E4', '#EFE8FD', '#FFE6EA'];

/** A thing on a table, with a smaller one before it. */
function show(ground: string, [main = '', beside = '']: string[]): string {
  // A thing of 68 at 29 stands in the middle of 126; with a second one it moves left to make room.
  // The shadow's centre, `x + 34`, moves along.
  const x = beside ? 20 : 29;
  return (
    plain(SIZE, SIZE, ground) +
    circle(SIZE / 2, SIZE / 2, 50, colour.white, 0.55) +
    `<ellipse cx="${x + 34}" cy="101" rx="38" ry="5" fill="${colour.title}" fill-opacity=".1"/>` +
    (main === 'device' ? device('k1', 'yellow', 'happy', x, 30, 70) : thing(main, x, 30, 68)) +
    (beside && thing(beside, 74, 66, 38))
  );
}

/**
 * `device` has a drawing of its own in `show`, but only as the first name. Names after the second
 * are not drawn.
 */
const THINGS = {
  故事机保护套: 'device shield',
  录音笔记云空间: 'cloud studio-microphone',
  新年贴纸: 'red-envelope sparkles',
  故事机挂绳: 'device ribbon',
  绘本书签: 'bookmark',
  小夜灯: 'light-bulb crescent-moon',
  识字卡片: ':字',
  耳机收纳盒: 'headphone package',
  音乐贴纸: 'musical-notes',
  打卡券: 'ticket',
  专辑兑换券: 'admission-tickets musical-note',
  星星贴纸: 'star sparkles',
  小鹿徽章: 'deer',
  绘本一册: 'open-book',
  绘本三册: 'books',
  拼图一盒: 'puzzle-piece',
  点读笔套: 'pen',
  听单兑换券: 'admission-tickets headphone',
  书签: 'bookmark star',
  红包挂件: 'red-envelope',
  新人礼包: 'wrapped-gift',
  手表表带: 'watch',
  水彩笔: 'crayon artist-palette',
  晚安小星星: 'closed-book star',
  恐龙拼图: 't-rex puzzle-piece',
  野餐垫: 'basket watermelon',
  星空投影灯: 'milky-way flashlight',
  积木: 'brick house',
};

/** The card that makes somebody a member, for a month or a year. */
const memberCard = (words: string, ground: string) =>
  plain(SIZE, SIZE, '#FFF6DC') +
  `<g transform="rotate(-7 63 63)">${box(13, 32, 100, 66, 10, ground)}${circle(96, 42, 26, colour.white, 0.12)}` +
  `${motif('crown', 20, 37, 26)}${text(words, 63, 84, 22, '#FFE7A6')}</g>`;

/** What is sold, won and given. */
export const gifts: Samples = {
  ...Object.fromEntries(
    Object.entries(THINGS).map(([name, things], index) => [
      name,
      sample(things, SIZE, SIZE, () => show(GROUNDS[index % GROUNDS.length]!, things.split(' '))),
    ]),
  ),
  会员年卡: sample('member year', SIZE, SIZE, () => memberCard('年卡', '#3B3550')),
  会员月卡: sample('member month', SIZE, SIZE, () => memberCard('月卡', '#C26A1B')),
};

/**
 * Painted first: the disc of the rim hides the upper ends of both tails.
 */
const ribbon = (ink: string) =>
  `<path d="M30 66L18 116L38 107L50 119L60 78ZM90 66L102 116L82 107L70 119L60 78Z" fill="${ink}" fill-opacity=".75"/>`;

/** Rims become richer with each step: round, scalloped, a star of rays. */
const rim = (step: number, ink: string) => {
  // Entries go by step. Step 0 has no petals and stays a plain disc. There are six entries here
  // and in `METALS`, so a series can't have more than six steps.
  const petals = [0, 12, 16, 10, 20, 8][step]!;
  // How far the petals go from the centre, where the disc of 41 covers their inner part. A ray at
  // step 4 reaches 47, so 6 of it show. A scallop's centre lies 8 further in: at step 3 that is
  // 35, and its radius of 13 brings it to 48.
  const reach = [0, 43, 44, 43, 47, 45][step]!;
  const petal =
    step % 2
      ? circle(60, 50 - reach + 8, 9 + (step === 3 ? 4 : 0), ink)
      : `<path d="M50 14L60 ${50 - reach}L70 14Z" fill="${ink}"/>`;
  return (
    Array.from(
      { length: petals },
      (_, index) => `<g transform="rotate(${(index * 360) / petals} 60 50)">${petal}</g>`,
    ).join('') + circle(60, 50, 41, ink)
  );
};

const METALS = ['#C98A5B', '#9FB0C0', '#F2B01E', '#F2B01E', '#8E7BF2', '#F0604A'];

/**
 * Without a number there is no badge, and the thing moves down from 20 to 26, which centres its 48
 * on the disc at 50.
 */
const medal = (ink: string, name: string, number: string, step: number) =>
  ribbon(ink) +
  rim(step, METALS[step]!) +
  circle(60, 50, 35, '#FFF9E8') +
  thing(name, 36, number ? 20 : 26, 48) +
  (number && box(29, 72, 62, 25, 12.5, ink) + text(number, 60, 91.5, 20, colour.white));

/**
 * The place in `steps` picks the rim, not the number itself: 100 is step 3 for 听故事 but step 1 for
 * 学英语.
 */
const SERIES: [name: string, ink: string, motif: string, steps: number[]][] = [
  ['听故事', '#E08A00', 'headphone', [1, 10, 50, 100, 300, 1000]],
  ['读绘本', '#2F8FD8', 'open-book', [1, 10, 30, 100]],
  ['学英语', '#3A9A58', 'parrot', [10, 100, 500]],
  ['坚持打卡', '#E0553A', 'fire', [7, 21]],
];
/**
 * Holidays start at step 1, so none gets the plain rim. They are named by their place: the first
 * is 节日1.
 */
const HOLIDAYS = ['red-paper-lantern', 'moon-cake', 'kite', 'birthday-cake'];

/** By what was done, and how often. */
export const medals: Samples = {
  ...Object.fromEntries(
    SERIES.flatMap(([name, ink, thingName, steps]) =>
      steps.map((number, step) => [
        `${name}${number}`,
        sample(`${thingName} ${number}`, 120, 120, () => medal(ink, thingName, String(number), step)),
      ]),
    ),
  ),
  ...Object.fromEntries(
    HOLIDAYS.map((name, step) => [
      `节日${step + 1}`,
      sample(name, 120, 120, () => medal('#7D62DC', name, '', step + 1)),
    ]),
  ),
};

/** Cards that the child holds to the device, by what they stand for. */
export const nfcCards: Samples = drawEach<[ground: string, icon: string]>(
  {
    track: ['#F08A4B', 'music-note-fill'],
    album: ['#5B8DEF', 'vinyl-record-fill'],
    group: ['#E9698A', 'users-three-fill'],
    punchCourse: ['#4CB58A', 'check-circle-fill'],
    dailyCourse: ['#2FB3A8', 'calendar-check-fill'],
    app: ['#8E7BF2', 'lightning-fill'],
  },
  (_name, [ground, icon]) =>
    sample(icon, 81, 52, () => {
      const waves = sign('contactless-payment-bold', 60, 4, 15, colour.white);
      return (
        plain(81, 52, ground) + circle(12, 50, 34, colour.white, 0.14) + sign(icon, 27, 6, 27, colour.white) + waves
      );
    }),
);

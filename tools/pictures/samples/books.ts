/*
 * Draws upright covers of one size: picture books through `cover`, schoolbooks and memory courses
 * through `schoolbook`. Samples are keyed by their names, but their files are named after the
 * things shown. So two books of one kind may not show the same things, even on different grounds,
 * or `listFiles` would throw.
 */
import { colour } from '../colours.ts';
import { box, circle, text } from '../shapes.ts';
import { cover, lettering, thing } from './cover.ts';
import type { GroundName } from './grounds.ts';
import { drawEach, type Samples, sample } from './Sample.ts';

/**
 * `schoolbook` also holds fixed positions, such as the label's upper edge at 44, that are made to
 * fit these measures.
 */
const [WIDTH, HEIGHT] = [105, 140];

/**
 * All titles of one call share the ground. `things` is split at its spaces, and `cover` draws only
 * the first two.
 */
const drawCovers = (ground: GroundName, list: Record<string, string>): Samples =>
  drawEach(list, (title, things) =>
    sample(things, WIDTH, HEIGHT, () => cover(WIDTH, HEIGHT, title, things.split(' '), ground)),
  );

/** Picture books, and the boxes of cards that are read like them. */
export const books: Samples = {
  ...drawCovers('night', {
    恐龙睡着了: 'sauropod zzz',
    月亮去哪儿了: 'new-moon-face',
    谁偷走了星星: 'raccoon star',
    月亮的朋友: 'full-moon-face rabbit-face',
    睡吧睡吧: 'rabbit-face zzz',
  }),
  ...drawCovers('dawn', {
    小熊的一天: 'bear sun',
    'The Little Bear': 'teddy-bear',
    小火车出发: 'locomotive',
    小火车上山: 'train mountain',
    小熊一家: 'bear teddy-bear',
  }),
  ...drawCovers('paper', { 唐诗里的春天: 'cherry-blossom', 唐诗卡: 'scroll', 唐诗绘本: 'swan lotus' }),
  ...drawCovers('forest', {
    小狐狸学拼读: 'fox :a',
    小熊过河: 'bear canoe',
    恐龙学校: 'sauropod t-rex',
    认字卡·第一盒: ':山',
  }),
  ...drawCovers('sea', { 大海的悄悄话: 'spouting-whale', 雨后的彩虹: 'rainbow', 勇敢的心: 'sailboat lion' }),
  ...drawCovers('meadow', {
    新绘本: 'closed-book sparkles',
    种子先生: 'seedling',
    雨天真好玩: 'umbrella-with-rain-drops',
    会飞的外婆: 'old-woman-light balloon',
    会飞的种子: 'kite seedling',
    蚂蚁搬家: 'ant house',
    自然的秘密: 'lady-beetle sunflower',
  }),
  ...drawCovers('party', { 'Five Little Ducks': 'duck hatching-chick' }),
  ...drawCovers('letters', { 英语自然拼读卡: ':Aa', 'Read with Me': 'open-book :R' }),
  ...drawCovers('wall', { 节日故事: 'red-paper-lantern' }),
  ...drawCovers('space', { 科学漫步: 'telescope' }),
};

/** A schoolbook: the subject large on a plain ground, the volume on a label. */
const schoolbook = (subject: string, volume: string, things: string, ground: string) => {
  // The darker strip at the left is 7 wide, so the subject, the volume and the main thing are
  // centred at 55.5 instead of 52.5. A missing second thing is an empty string and adds nothing.
  const [main = '', beside = ''] = things.split(' ');
  return (
    box(0, 0, WIDTH, HEIGHT, 0, ground) +
    box(0, 0, 7, HEIGHT, 0, 'rgba(0,0,0,.12)') +
    circle(WIDTH / 2 + 3, HEIGHT * 0.66, 34, colour.white, 0.25) +
    lettering(subject, WIDTH / 2 + 3, 10, WIDTH - 24, 27, colour.white) +
    box(22, 44, WIDTH - 38, 17, 8.5, colour.white) +
    text(volume, WIDTH / 2 + 3, 56.5, 11, ground) +
    thing(main, WIDTH / 2 - 21, HEIGHT * 0.66 - 22, 48) +
    (beside && thing(beside, WIDTH - 34, HEIGHT - 36, 26))
  );
};

/**
 * The things go by grade: the first belongs to the first of `GRADES`, so each subject needs one
 * for every grade.
 */
const SUBJECTS: [subject: string, ground: string, things: string[]][] = [
  ['语文', '#E8694A', ['paintbrush', 'scroll', 'open-book']],
  ['数学', '#2F8FD8', ['abacus', 'straight-ruler', 'triangular-ruler']],
  ['英语', '#7A66EA', [':ABC', ':Hi', 'speech-balloon']],
];
const GRADES = ['一年级', '二年级', '三年级'];
/**
 * The leaf tells a grade's two volumes apart, in the picture and in the file: 语文二年级下册 shows
 * `scroll cherry-blossom` and lies in `scroll-cherry-blossom`.
 */
const TERMS = { 上册: 'maple-leaf', 下册: 'cherry-blossom' };

/** By subject, grade and term. All publishers' books look the same. */
export const textbooks: Samples = Object.fromEntries(
  SUBJECTS.flatMap(([subject, ground, things]) =>
    GRADES.flatMap((grade, index) =>
      Object.entries(TERMS).map(([term, leaf]) => [
        `${subject}${grade}${term}`,
        sample(`${things[index]} ${leaf}`, WIDTH, HEIGHT, () =>
          schoolbook(subject, grade + term, `${things[index]} ${leaf}`, ground),
        ),
      ]),
    ),
  ),
);

/** What a course of the memory trainer is about. */
export const memoryCourses: Samples = drawEach(
  {
    单词: ['英语', 'red-apple :a', '#7A66EA'],
    短语: ['英语', 'speech-balloon', '#5A8DEE'],
    句型: ['英语', 'pencil :I', '#4AA3A0'],
    生字: ['语文', ':字', '#E8694A'],
    词语: ['语文', 'paintbrush', '#D98A1F'],
    口算: ['数学', 'abacus', '#2F8FD8'],
  },
  (kind, [subject = '', things = '', ground = '']) =>
    sample(things, WIDTH, HEIGHT, () => schoolbook(kind, subject, things, ground)),
);

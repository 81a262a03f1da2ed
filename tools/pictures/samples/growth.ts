/*
 * Draws the stops of the growth maps as SVG strings: round badges with a motif for places, and
 * signboards for the age stages between them. The book places are drawn twice, once in colour and
 * once faded on a single grey-blue ground. The helpers return functions, so nothing is drawn until
 * a sample's function is called.
 */
import { colour } from '../colours.ts';
import { box, circle, text } from '../shapes.ts';
import { thing } from './cover.ts';
import { type Samples, sample } from './Sample.ts';

/**
 * Places wrap round these by index, so the seventh place has the first colour again. The boards
 * index them without wrapping, which suffices for four stages.
 */
const INKS = ['#FF9F6B', '#5BB8F5', '#7ACB6C', '#B48AF2', '#F5C53D', '#F28AA8'];
const UNVISITED = '#8FA9C4';

/**
 * The smaller circle leaves a white ring 6 units wide. Opacity fades the motif alone, not its
 * ground.
 */
const spot =
  (ground: string, name: string, opacity = 1) =>
  () =>
    circle(45, 45, 44, colour.white) +
    circle(45, 45, 38, ground) +
    `<g opacity="${opacity}">${thing(name, 20, 20, 50)}</g>`;

const ENGLISH_PLACES = {
  家长课堂: 'open-book',
  Colours: 'rainbow',
  Animals: 'lion',
  'My family': 'house-with-garden',
  Food: 'bread',
  Weather: 'sun-behind-rain-cloud',
};

/**
 * Order matters: these follow the English places in one running index, which picks the colour.
 */
const BOOK_PLACES = {
  走进森林: 'evergreen-tree',
  森林动画: 'clapper-board',
  小熊不刷牙: 'bear',
  狐狸的灯笼: 'fox',
  松鼠过冬: 'chipmunk',
  树叶信: 'leaf-fluttering-in-wind',
  会唱歌的蘑菇: 'mushroom',
  猫头鹰先生: 'owl',
  刺猬的苹果: 'hedgehog',
  走进海洋: 'water-wave',
  海洋动画: 'film-frames',
  小海龟回家: 'turtle',
  鲸鱼的气球: 'spouting-whale',
  章鱼画家: 'octopus',
  贝壳电话: 'spiral-shell',
  灯塔的夜晚: 'night-with-stars',
  走进太空: 'ringed-planet',
  太空动画: 'movie-camera',
  月亮的味道: 'full-moon-face',
  小火箭: 'rocket',
  星星快递: 'star',
  外星朋友: 'alien',
  宇航员的早餐: 'astronaut-light',
  土星滑冰: 'ice-skate',
};

/**
 * The post comes first so that the board covers its upper end.
 */
const board = (words: string, ground: string) => () =>
  box(41, 38, 8, 50, 3, '#A9763C') +
  box(4, 14, 82, 39, 11, colour.white) +
  box(8, 18, 74, 31, 8, ground) +
  text(words, 45, 39.5, 17, colour.white);

/** The places on the growth maps, and the boards between them. */
export const places: Samples = Object.fromEntries([
  ...Object.entries({ ...ENGLISH_PLACES, ...BOOK_PLACES }).map(([name, motif], index) => [
    name,
    sample(motif, 90, 90, spot(INKS[index % INKS.length]!, motif)),
  ]),
  ...['2-3岁', '3-4岁', '4-5岁', '5-6岁'].map((stage, index) => [
    stage,
    sample(stage, 90, 90, board(stage, INKS[index]!)),
  ]),
]);

/** Books that nobody has read yet. */
export const unvisitedPlaces: Samples = Object.fromEntries(
  Object.entries(BOOK_PLACES).map(([name, motif]) => [name, sample(motif, 90, 90, spot(UNVISITED, motif, 0.8))]),
);

/*
 * Shows the device's settings, watch dials and app pages as little mock screens. Helpers such as
 * grid, player and words build SVG strings in units of 150 by 110; drawScreens hands them to
 * screen, which frames, clips and scales them to the picture's size. The contents are built when
 * the module loads, while the frame around them is made when the sample is drawn. Dials and app
 * pages have sizes of their own and skip that frame.
 */
import { colour } from '../colours.ts';
import { device, face } from '../devices.ts';
import { motif, sign } from '../icons.ts';
import { plain } from '../scenery.ts';
import { box, circle, stroke, text } from '../shapes.ts';
import { thing } from './cover.ts';
import { type GroundName, grounds } from './grounds.ts';
import { type Samples, sample } from './Sample.ts';

/** The device's screen in small, on whatever ground the page has; `content` is drawn on its 150 by 110 units. */
const screen = (width: number, height: number, content: string) => {
  // The frame is the 150 by 110 content with 6 units on each side, hence 162 by 122. The smaller
  // ratio wins, so that it fits both ways: at 345 by 184 the height decides (about 1.24), at 130
  // by 130 the width does (about 0.75).
  const scale = Math.min((height * 0.82) / 122, (width * 0.94) / 162);
  return (
    `<g transform="translate(${(width - 162 * scale) / 2} ${(height - 122 * scale) / 2}) scale(${scale})">` +
    box(0, 0, 162, 122, 20, colour.title) +
    `<svg x="6" y="6" width="150" height="110"><clipPath id="s"><rect width="150" height="110" rx="14"/></clipPath><g clip-path="url(#s)">${content}</g></svg></g>`
  );
};

/**
 * Picked by index, so the order decides which apps stand next to each other in a grid.
 */
const APPS: [icon: string, ground: string][] = [
  ['book-open-fill', colour.accent],
  ['headphones-fill', colour.violet],
  ['translate-bold', colour.blue],
  ['calculator-fill', colour.green],
  ['microphone-fill', colour.warning],
  ['star-fill', colour.teal],
  ['phone-fill', colour.green],
  ['palette-fill', colour.pink],
];

/**
 * The sign takes 60% of the tile with 20% left on each side, so it stays centred at whatever size.
 */
const app = (index: number, x: number, y: number, size: number) => {
  // Wraps after eight: the ninth app in the grid of 4 by 3 is the book again.
  const [icon, ground] = APPS[index % APPS.length]!;
  return (
    box(x, y, size, size, size * 0.3, ground) + sign(icon, x + size * 0.2, y + size * 0.2, size * 0.6, colour.white)
  );
};

/**
 * Fills row by row: the remainder of the index gives the column, the whole part the row.
 */
const grid = (columns: number, rows: number, size: number) => {
  // What the icons leave free is shared evenly between them and the edges. For 4 by 3 icons of 22
  // that is (150 - 88) / 5 = 12.4 across and (110 - 66) / 4 = 11 down. Icons too large for the
  // screen would make the gaps negative and overlap.
  const [gapX, gapY] = [(150 - columns * size) / (columns + 1), (110 - rows * size) / (rows + 1)];
  return (
    plain(150, 110, colour.white) +
    Array.from({ length: columns * rows }, (_, index) =>
      app(index, gapX + (index % columns) * (size + gapX), gapY + Math.floor(index / columns) * (size + gapY), size),
    ).join('')
  );
};

/**
 * Three rows 34 apart, with bars of 70, 56 and 42 so that they look like names of different
 * lengths.
 */
const rows =
  plain(150, 110, colour.white) +
  [0, 1, 2]
    .map((row) => app(row, 12, 8 + row * 34, 26) + box(48, 15 + row * 34, 70 - row * 14, 7, 3.5, '#C9D4DF'))
    .join('');

/** The player: a picture behind the words that are being said. */
const player = (groundName: GroundName, lines: string[], size = 13) => {
  const { draw, ink } = grounds[groundName];
  // Keeps the block of lines centred on 50, with 1.5 times the size between baselines. One line
  // stands at 50; two of size 14 stand at 39.5 and 60.5.
  const top = 50 - ((lines.length - 1) * size * 1.5) / 2;
  return (
    draw(150, 110) +
    lines.map((line, index) => text(line, 75, top + index * size * 1.5, size, ink)).join('') +
    box(20, 82, 110, 4, 2, 'rgba(255,255,255,.6)') +
    box(20, 82, 48, 4, 2, colour.yellow) +
    circle(75, 97, 8, colour.white) +
    sign('play-fill', 70.5, 92, 10, colour.title)
  );
};

/**
 * Chinese first, English second; callers pick by index. Where both are shown they spread it into a
 * new array, because player's parameter does not accept a readonly tuple.
 */
const LINE = ['一闪一闪亮晶晶', 'Twinkle, twinkle'] as const;

/**
 * The baseline sinks a little with the size, from 52 at size 20 to 53.3 at 33, so large words stay
 * near the middle. The anchor is written out here because it shares one argument with the extra
 * attributes. For the serif sample the font's name is replaced in the finished string, which works
 * only as long as text writes 'Noto Sans' into it.
 */
const words = (size: number, more = '') =>
  plain(150, 110, colour.white) +
  text('宝贝你好', 75, 50 + size * 0.1, size, colour.title, `text-anchor="middle" ${more}`) +
  box(45, 78, 60, 8, 4, '#DCE4EC');

/**
 * Four round switches above two sliders. Each slider is a white track of 126 with a yellow part of
 * the given length painted over it, then its sign. The slider rows mix strings and numbers, so
 * both values are converted to satisfy the types.
 */
const controls =
  plain(150, 110, '#EEF3F8') +
  [
    ['wifi-high-bold', colour.blue],
    ['bluetooth-bold', colour.deepBlue],
    ['flashlight-fill', colour.accent],
    ['moon-fill', colour.violet],
  ]
    .map(
      ([icon = '', ground = ''], index) =>
        circle(24 + index * 34, 28, 13, ground) + sign(icon, 16 + index * 34, 20, 16, colour.white),
    )
    .join('') +
  [
    ['sun-fill', 96],
    ['speaker-high-fill', 62],
  ]
    .map(
      ([icon, length], index) =>
        box(12, 52 + index * 26, 126, 18, 9, colour.white) +
        box(12, 52 + index * 26, Number(length), 18, 9, colour.yellow) +
        sign(String(icon), 18, 55 + index * 26, 12, colour.title),
    )
    .join('');

/**
 * The motifs are placed by hand to sit in the middle of the three cards, so moving a card means
 * moving its motif. The apps below start at index 4, which gives the second half of APPS.
 */
const subScreen =
  plain(150, 110, '#FFF6DC') +
  text('猜你喜欢', 36, 22, 12, colour.title) +
  [0, 1, 2].map((index) => box(12 + index * 44, 32, 38, 38, 8, ['#2C3B7D', '#FFD94F', '#8673F2'][index]!)).join('') +
  motif('crescent-moon', 20, 40, 22) +
  motif('duck', 63, 39, 24) +
  motif('open-book', 108, 40, 22) +
  [0, 1, 2, 3].map((index) => app(index + 4, 14 + index * 33, 80, 22)).join('');

/**
 * The name becomes the key in the samples, the file goes to sample, and the content must be drawn
 * for 150 by 110 units.
 */
type Shown = [name: string, file: string, content: string];

/**
 * Names must differ within a list, as a later entry replaces an earlier one with the same name.
 */
const drawScreens = (width: number, height: number, list: Shown[]): Samples =>
  Object.fromEntries(
    list.map(([name, file, content]) => [name, sample(file, width, height, () => screen(width, height, content))]),
  );

/** A device on its shelf, or what belongs to it. */
const shelf = (drawn: string) => () =>
  plain(345, 213, '#E3EEF8') + box(0, 172, 345, 41, 0, '#CFE0EF') + circle(172, 108, 76, colour.white, 0.6) + drawn;

/** What the choices among the settings look like on the device. */
export const screens: Samples = {
  ...drawScreens(345, 184, [
    ['图标80%', 'icons small', grid(4, 3, 22)],
    ['图标100%', 'icons', grid(4, 2, 28)],
    ['图标120%', 'icons large', grid(3, 2, 36)],
    ['字体大小标准', 'font', words(20)],
    ['字体大小大', 'font large', words(26)],
    ['字体大小特大', 'font huge', words(33)],
    ['默认字体', 'font usual', words(24)],
    ['楷体', 'font kai', words(24).replace('Noto Sans', 'Noto Serif')],
    ['圆体', 'font round', words(24, `stroke="${colour.title}" stroke-width="1.400" stroke-linejoin="round"`)],
    ['字幕小', 'subtitles small', player('night', [LINE[0]], 11)],
    ['字幕中', 'subtitles', player('night', [LINE[0]], 15)],
    ['字幕大', 'subtitles large', player('night', [LINE[0]], 19)],
    ['中文', 'subtitles chinese', player('dawn', [LINE[0]], 14)],
    ['英文', 'subtitles english', player('dawn', [LINE[1]], 14)],
    ['中英双语', 'subtitles both', player('dawn', [...LINE], 14)],
    ['控制中心', 'control centre', controls],
    ['副屏', 'second screen', subScreen],
  ]),
  ...drawScreens(130, 130, [
    ['网格', 'apps grid', grid(3, 2, 32)],
    ['列表', 'apps list', rows],
    ['平铺', 'apps tiles', grid(2, 1, 58)],
    ['学习模式', 'learning mode', grid(4, 2, 27)],
    ['极简模式', 'simple mode', subScreen],
    ['星空', 'player stars', player('night', [LINE[0]])],
    ['草地', 'player meadow', player('meadow', [LINE[0]])],
    ['海边', 'player sea', player('sea', [LINE[0]])],
    ['晚霞', 'player dawn', player('dawn', [LINE[0]])],
  ]),
  设备: sample('device', 345, 213, shelf(device('k1', 'yellow', 'happy', 117, 66, 112))),
  护耳耳机: sample('headphones', 345, 213, shelf(motif('headphone', 122, 66, 104))),
  座舱: sample(
    'pedestal',
    345,
    213,
    shelf(
      `<ellipse cx="173" cy="172" rx="78" ry="16" fill="#6CC8FF"/><ellipse cx="173" cy="164" rx="78" ry="16" fill="#A9E0FF"/>` +
        device('k1', 'yellow', 'proud', 128, 74, 90),
    ),
  ),
};

/** The dial of a watch: 170 by 207 units, as its screen is. */
const dial = (ground: string, content: string) => () => plain(170, 207, ground) + content;

/**
 * Drawn straight up from the centre at 85, 100 and then turned clockwise by that many degrees: 0
 * points to twelve, 90 to three.
 */
const hand = (turn: number, length: number, weight: number, ink: string) =>
  `<g transform="rotate(${turn} 85 100)">${stroke(`M85 100V${100 - length}`, ink, weight)}</g>`;

/**
 * Marks stand 30 degrees apart, and the remainder by 3 is zero at twelve, three, six and nine,
 * which get the longer ones. The hands at 305 and 50 degrees point just past ten and just short of
 * two. The knob in the middle comes after the hands to cover where they meet.
 */
const clock =
  Array.from(
    { length: 12 },
    (_, hour) => `<g transform="rotate(${hour * 30} 85 100)">${box(83, 36, 4, hour % 3 ? 6 : 12, 2, colour.white)}</g>`,
  ).join('') +
  hand(305, 34, 7, colour.white) +
  hand(50, 50, 5, colour.yellow) +
  circle(85, 100, 6, colour.white) +
  text('1月6日', 85, 190, 15, '#A9BCD0');

export const dials: Samples = {
  简约: sample('clock', 170, 207, dial('#26323F', clock)),
  闪学: sample(
    'word',
    170,
    207,
    dial(
      '#FFF3D0',
      text('10:08', 85, 38, 22, colour.title) +
        motif('red-apple', 42, 52, 86) +
        text('apple', 85, 170, 26, '#E07F12') +
        text('苹果', 85, 194, 15, colour.body),
    ),
  ),
  小Vel: sample('face', 170, 207, dial('#3D4F9C', text('10:08', 85, 42, 24, colour.white) + face('happy', 85, 116, 3))),
  新表盘: sample('new', 170, 207, dial('#E8F3FC', text('10:08', 85, 116, 40, colour.title))),
};

/**
 * Three motifs for each app, parted by spaces. They become numbered keys: 看图识字1 shows the panda,
 * 看图识字2 the bread. There are three grounds to match, so a fourth motif would have none.
 */
const PAGES = {
  看图识字: 'panda bread bus',
  拼音乐园: ':bā :mā :ài',
  科学小实验: 'test-tube rainbow volcano',
  汉字描红: ':日 :月 :山',
  小小画板: 'artist-palette sunflower house',
  英语听力天天练: 'headphone parrot trophy',
  恐龙百科: 'sauropod t-rex dragon',
};

/**
 * The motif is centred on the white card, and the play sign on the yellow button below it.
 */
const page = (ground: string, shown: string) => () =>
  plain(135, 200, ground) +
  box(12, 34, 111, 108, 16, colour.white) +
  thing(shown, 30, 50, 76) +
  box(12, 14, 60, 9, 4.5, 'rgba(255,255,255,.8)') +
  box(34, 158, 67, 24, 12, colour.yellow) +
  sign('play-fill', 60, 162, 16, colour.title);

/** What the apps show in the shop: three pages of each. */
export const appPages: Samples = Object.fromEntries(
  Object.entries(PAGES).flatMap(([app, shown]) =>
    shown
      .split(' ')
      .map((each, index) => [
        `${app}${index + 1}`,
        sample(each, 135, 200, page(['#FFC75A', '#7CC8F2', '#9ADBA0'][index]!, each)),
      ]),
  ),
);

/*
 * Draws wide pictures with words at the left and things at the right, and panels on which the app
 * writes its own words. The lists describe each picture in a short tuple, and `drawBanners` and
 * `drawPanels` turn them into samples. Files are named after the things and the height, so within
 * one kind two entries that share both would clash in `listFiles`.
 */
import { colour } from '../colours.ts';
import { plain } from '../scenery.ts';
import { circle, text } from '../shapes.ts';
import { breakLines, lettering, thing, widthOf } from './cover.ts';
import { type GroundName, grounds, lightGrounds } from './grounds.ts';
import { drawEach, type Samples, sample } from './Sample.ts';

/**
 * `things` are names parted by single spaces, the main one first. In the lists a missing title is
 * replaced by the entry's name, while a title of one space leaves the picture without words.
 */
export type Line = [ground: GroundName, things: string, title?: string, subtitle?: string];

/** Words at the left, and at the right what they are about. `rise` leaves room under the status bar. */
export function banner(width: number, height: number, [groundName, things, title = '', subtitle = '']: Line, rise = 0) {
  // The light counterpart is only looked up with a `rise`, and a ground without one stays: `night`
  // becomes `dusk`, `dawn` remains `dawn`. The ink changes along with the ground.
  const { draw, ink } = grounds[(rise && lightGrounds[groundName]) || groundName];
  const [main = '', ...others] = things.split(' ');
  const room = height - rise;
  // Height limits the thing on flat banners, width on tall ones: at 345 by 156 it is 115.4 rather
  // than 124.2.
  const size = Math.min(room * 0.74, width * 0.36);
  const [x, y] = [width - size - width * (rise ? 0.1 : 0.06), rise + (room - size) * 0.6];
  // Where the shape of the page is another, the sides are cut off.
  const left = width * (rise ? 0.12 : 0.07);
  // The companion reaches 0.26 of `size` to the left of the main thing, so 0.28 keeps the words
  // just clear of it.
  const free = x - left - (others.length > 0 ? size * 0.28 : 8);
  // `widthOf` counts in letter sizes, so dividing the free width by it gives the largest size that
  // fits. The subtitle is set at 0.56 of the title and may be the tighter limit: on 21天英语启蒙, 152.4
  // is free, the title of 6.2 would allow 24.6, but the subtitle of 14 allows only 19.4.
  const fitting = Math.min(
    free / Math.max(...breakLines(title).map(widthOf)),
    subtitle ? free / widthOf(subtitle) / 0.56 : free,
  );
  const letter = Math.min(room * 0.22, 27, fitting);
  const middle = rise + room * 0.5;
  // Later parts cover earlier ones: companions go behind the main thing, the first low at its
  // left, a further one level with its top.
  return (
    draw(width, height, x + size / 2) +
    others.map((other, index) => thing(other, x - size * 0.26, y + size * (index ? 0 : 0.58), size * 0.42)).join('') +
    thing(main, x, y, size) +
    lettering(title, left, middle - letter * (subtitle ? 1.1 : 0.6), free, letter, ink, 'start') +
    (subtitle &&
      text(subtitle, left, middle + letter * 0.95, letter * 0.56, ink, 'text-anchor="start" fill-opacity=".8"'))
  );
}

const drawBanners = (width: number, height: number, list: Record<string, Line>, rise = 0): Samples =>
  drawEach(list, (name, line) =>
    sample(`${line[1]} ${height}`, width, height, () =>
      banner(width, height, [line[0], line[1], line[2] ?? name, line[3]], rise),
    ),
  );

/** What the maker advertises, as wide as the cards that it stands among. */
export const banners: Samples = {
  ...drawBanners(345, 156, {
    '21天英语启蒙': ['party', 'parrot :Hi', '21天英语启蒙', '每天二十分钟，跟着故事开口说'],
    周末亲子共读: ['meadow', 'open-book teddy-bear', '周末亲子共读', '新到的绘本，和宝贝一起听'],
  }),
  ...drawBanners(345, 90, {
    暑假阅读计划: ['dawn', 'books watermelon', '暑假阅读计划', '读满三十本，领一枚勋章'],
    教材分级词汇: ['letters', 'notebook :Aa', '教材分级词汇', '跟着课本学单词'],
    带上朋友一起学: ['party', 'handshake balloon', '带上朋友一起学', '两个人一起，更容易坚持'],
    首次奖励: ['dawn', 'wrapped-gift', '第一次打卡有礼', '满五天就能领新人礼包'],
    听配套专辑: ['stage', 'headphone', '听配套专辑', '吃早饭的时候听一听'],
    读配套绘本: ['forest', 'open-book', '读配套绘本', '睡觉以前读一本'],
    阅读月报: ['night', 'bar-chart star', '阅读月报', '看看宝贝上个月读了多少'],
  }),
  ...drawBanners(345, 130, {
    流量权益: ['space', 'antenna-bars watch', '每月1GB流量', '听故事、打电话都够用'],
    日课说明: ['meadow', 'hatching-chick baby-bottle', '每月一门日课', '跟着宝宝的月龄，一天一点点'],
  }),
};

/** What fills the head of a page. The phone's own signs and the back button stand on its upper part. */
export const heads: Samples = {
  ...drawBanners(
    375,
    180,
    {
      自然拼读八周课: ['letters', ':Aa parrot'],
      古诗陪伴计划: ['paper', 'scroll swan'],
      睡前故事一百夜: ['night', 'crescent-moon teddy-bear'],
      小小科学家: ['space', 'microscope rocket'],
      英文磨耳朵: ['party', 'headphone duck'],
      音乐启蒙: ['stage', 'trumpet drum'],
      小熊一家: ['dawn', 'bear teddy-bear'],
      恐龙学校: ['forest', 'sauropod t-rex'],
      自然的秘密: ['meadow', 'lady-beetle sunflower'],
      'Read with Me': ['letters', 'open-book :R'],
      节日故事: ['wall', 'red-paper-lantern firecracker'],
      勇敢的心: ['sea', 'sailboat lion'],
      唐诗绘本: ['paper', 'cherry-blossom scroll'],
      科学漫步: ['space', 'telescope footprints'],
      睡吧睡吧: ['night', 'rabbit-face zzz'],
      入园之前: ['party', 'school backpack'],
      双语启蒙: ['letters', 'speech-balloon :Hi'],
      一年四季: ['meadow', 'deciduous-tree snowman'],
      英语启蒙: ['letters', ':ABC duck'],
      晚安故事: ['night', 'owl star'],
      古诗三百首: ['paper', 'lotus scroll'],
      海豚和朋友们: ['sea', 'dolphin tropical-fish'],
      英文儿歌: ['party', 'duck musical-notes'],
      成语故事: ['bamboo', 'panda tiger'],
    },
    40,
  ),
  ...drawBanners(375, 200, { 阅读月报: ['dawn', 'books', ' '] }),
  ...drawBanners(
    375,
    280,
    {
      睡前一百夜: ['night', 'milky-way sailboat'],
      睡前: ['night', 'crescent-moon', ' '],
      英语: ['letters', 'speech-balloon', ' '],
      百科: ['space', 'ringed-planet', ' '],
    },
    60,
  ),
};

/** The head of each film, under its white title. */
export const films: Samples = drawBanners(375, 211, {
  '第一集：出发': ['night', 'backpack fox', ' '],
  '第二集：迷路了': ['space', 'compass fox', ' '],
  '第四集：回家': ['letters', 'house fox', ' '],
});

/** Grounds for words that the app writes on them: the thing stands at the right. */
const panel = (width: number, height: number, ink: string, name: string, band = height) => {
  // With a `band` lower than the picture, the ink fills only the upper strip, and a faint tint of
  // it lies on white below; otherwise it fills everything. The pale circle and the thing share
  // their centre, 0.76 of `size` from the right edge.
  const size = Math.min(height * 0.68, width * 0.25);
  return (
    plain(width, height, band < height ? '#FFFFFF' : ink) +
    (band < height
      ? `<rect width="${width}" height="${height}" fill="${ink}" fill-opacity=".16"/><rect width="${width}" height="${band}" fill="${ink}"/>`
      : '') +
    circle(width - size * 0.76, height / 2, size * 0.78, colour.white, 0.22) +
    thing(name, width - size * 1.26, (height - size) / 2, size)
  );
};

/**
 * The entry's name isn't drawn, since the app writes the words. Without `band`, `undefined` lets
 * `panel` fall back to the full height.
 */
const drawPanels = (width: number, height: number, list: Record<string, [ink: string, thing: string]>, band?: number) =>
  drawEach(list, (_name, [ink, name]) =>
    sample(`${name} ${height}`, width, height, () => panel(width, height, ink, name, band)),
  );

/**
 * The height in the file name keeps the two panels with a headphone apart: `headphone-105` and
 * `headphone-116`.
 */
export const panels: Samples = {
  /** The heading is white, the words below it are dark. */
  ...drawPanels(
    345,
    105,
    {
      推荐课程: ['#2F8FD8', 'graduation-cap'],
      精选专辑: ['#3BA676', 'headphone'],
      我的收藏: ['#8668E8', 'star'],
      AI熏陶: ['#E8674A', 'robot'],
    },
    52,
  ),
  /** All words are white. */
  ...drawPanels(345, 116, {
    熏听课程: ['#2F80C8', 'headphone'],
    我收藏的: ['#D9820F', 'glowing-star'],
    绘本: ['#3A9A68', 'open-book'],
    复读: ['#7D62DC', 'parrot'],
    打卡课程: ['#DE5F4A', 'sports-medal'],
    Mirelo学: ['#C2568F', 'brain'],
    中文教材: ['#B8583A', 'paintbrush'],
    闹钟: ['#2C8C94', 'alarm-clock'],
    应用: ['#5B6FCB', 'video-game'],
  }),
  ...drawPanels(170, 86, { 免费专辑: ['#3BA676', 'wrapped-gift'], 精品专辑: ['#8668E8', 'gem-stone'] }),
};

/** Where the contents of a device can come from. All words are dark. */
export const sources: Samples = drawPanels(345, 100, {
  我的收藏: ['#FFE7A8', 'red-heart'],
  我的云盘: ['#CFEBFF', 'cloud'],
  百度网盘: ['#D5F2DC', 'file-folder'],
  提取码空间: ['#E5DCFB', 'key'],
  网盘收藏: ['#FFDDE3', 'bookmark'],
});

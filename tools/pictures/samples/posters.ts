/*
 * Composes the larger pictures: invitations, the course outline, the poster for punching in, and
 * small scenes that stand for photos. Each is one string of SVG pieces joined in painting order,
 * so a later piece lies over an earlier one. Tables give the words, grounds and motifs, while the
 * positions are fixed for each size.
 */
import { lockup } from '../brand.ts';
import { colour } from '../colours.ts';
import { device } from '../devices.ts';
import { plain } from '../scenery.ts';
import { box, circle, stroke, text } from '../shapes.ts';
import { lettering, thing } from './cover.ts';
import { type GroundName, grounds } from './grounds.ts';
import { drawEach, type Samples, sample } from './Sample.ts';

/** What parents send to their friends. */
const invitations = drawEach<[GroundName, string, string]>(
  {
    每天听一点: ['party', 'headphone', '二十分钟，慢慢就会了'],
    陪孩子听见世界: ['meadow', 'globe-showing-asia-australia', '故事、儿歌、古诗，都在这里'],
    一起读绘本: ['dawn', 'open-book', '翻开书，它就开始讲'],
    晚安故事: ['night', 'crescent-moon', '关了灯，也有人陪'],
    英语启蒙: ['letters', ':ABC', '先听懂，再开口'],
  },
  (title, [groundName, name, line]) =>
    sample(name, 280, 377, () => {
      // The ink comes with the ground, so title and line change colour together with it.
      const { draw, ink } = grounds[groundName];
      return (
        draw(280, 377) +
        lettering(title, 140, 34, 244, 40, ink) +
        text(line, 140, 104, 16, ink) +
        thing(name, 62, 136, 156) +
        device('k1', 'yellow', 'happy', 184, 262, 84)
      );
    }),
);

/**
 * The order of the rows gives both the number in the circle and the place on the page. The const
 * assertion keeps each row a tuple of three, so taking it apart yields plain strings.
 */
const STEPS = [
  ['headphone', '听一听', '每天两段，大约十分钟'],
  ['speech-balloon', '说一说', '跟着读，和爸爸妈妈聊一聊'],
  ['check-mark-button', '打个卡', '刷一下卡片，今天就完成了'],
  ['wrapped-gift', '领奖励', '坚持得越久，奖励越大'],
] as const;

/** How a course goes, from above to below, as long as a phone's window. */
const outline = () =>
  plain(375, 800, '#FFF3CF') +
  box(0, 0, 375, 190, 0, colour.yellow) +
  circle(330, 20, 90, colour.white, 0.25) +
  text('二十一天这样学', 187, 140, 34, '#7A4300') +
  stroke('M60 260V690', '#FFD98A', 4) +
  STEPS.map(([name, title, info], index) => {
    // Cards start at 222, 350, 478 and 606. Each is 104 high, which leaves gaps of 24, and the
    // last ends at 710, above the lockup at 744. A fifth would start at 734 and run past the
    // page's 800. The upright line is painted before them, so the numbered circles sit on top of
    // it.
    const y = 222 + index * 128;
    return (
      box(92, y, 258, 104, 18, colour.white) +
      circle(60, y + 52, 18, colour.accent) +
      text(String(index + 1), 60, y + 59, 20, colour.white) +
      thing(name, 108, y + 24, 56) +
      text(title, 182, y + 48, 21, colour.title, 'text-anchor="start"') +
      text(info, 182, y + 74, 12, colour.body, 'text-anchor="start"')
    );
  }).join('') +
  lockup(122, 744, 34, '#7A4300');

export const posters: Samples = {
  ...invitations,
  课程大纲: sample('outline', 375, 800, outline),
  /** A card with the child's days lies on its lower half. */
  坚持打卡: sample('punched', 345, 500, () => {
    const { draw, ink } = grounds.party;
    // The trophy ends at 204, above the middle at 250, so the lower half holds nothing but the
    // ground.
    return (
      draw(345, 500) +
      lettering('坚持打卡', 172, 46, 300, 50, ink) +
      thing('trophy', 126, 112, 92) +
      thing('sparkles', 226, 104, 34)
    );
  }),
};

/** Photos that parents have taken: what lies on the rug. */
export const photos: Samples = drawEach<[floor: string, rug: string, things: string]>(
  {
    读绘本: ['#F3D9B8', '#F6F0E4', 'open-book teddy-bear'],
    画画: ['#D9C2A6', '#E4F1FA', 'artist-palette crayon'],
    搭积木: ['#E5CFB4', '#FBE6EA', 'castle puzzle-piece'],
    睡着了: ['#C9B8A8', '#DDE3F6', 'sleeping-face teddy-bear'],
    听故事: ['#EBD2B0', '#E6F4E2', 'radio rabbit-face'],
    郊游: ['#A9D58E', '#F9F3D6', 'kite basket'],
  },
  (_name, [floor, rug, things]) =>
    sample(things, 120, 120, () => {
      // The first name becomes the large thing and the second the small one: 'kite basket' puts
      // the kite in the middle of the rug.
      const [main = '', beside = ''] = things.split(' ');
      // The floor's lines go under the rug. The second thing is painted last because it overlaps
      // the first by 10 units across.
      return (
        plain(120, 120, floor) +
        [0, 30, 60, 90].map((x) => stroke(`M${x} 0V120`, 'rgba(0,0,0,.05)', 1.5)).join('') +
        `<ellipse cx="62" cy="70" rx="56" ry="42" fill="${rug}"/>` +
        thing(main, 18, 26, 62) +
        thing(beside, 70, 62, 38)
      );
    }),
);

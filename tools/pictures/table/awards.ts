/*
 * Describes stars, medals, labels, stamps and praise as a table from file name to picture. Small
 * helpers cover the families: each takes what varies, such as words, a colour or a moment, and
 * gives still() a size and a function that returns SVG text. The pieces in that text are joined in
 * painting order, so later ones lie on top. The table calls the helpers while the module loads, so
 * they must be defined above it.
 */
import { coin } from '../brand.ts';
import { colour } from '../colours.ts';
import { motif, sign } from '../icons.ts';
import { type PictureTable, still } from '../picture.ts';
import { box, circle, emblem, place, stroke, text } from '../shapes.ts';

type Fill = 'empty' | 'half' | 'full';

const star = (size: number, fill: Fill) =>
  still(size, size, () => {
    // The star itself fills its picture; its drawing has an empty rim.
    const rim = size * 0.1;
    // Drawn 1.2 times as large and moved out by the rim: at size 40 the sign starts at -4 and is
    // 48 wide, so the empty rim falls outside the picture.
    const drawn = (ink: string) => sign('star-fill', -rim, -rim, size + rim * 2, ink);
    if (fill !== 'half') return drawn(fill === 'full' ? colour.accent : '#DDE4EB');
    // The grey star lies whole below. The inner svg is half as wide and cuts off what passes its
    // edge, so only the left half of the coloured star shows.
    return (
      drawn('#DDE4EB') +
      `<svg width="${size / 2}" height="${size}" viewBox="0 0 ${size / 2} ${size}">${drawn(colour.accent)}</svg>`
    );
  });

/**
 * Half the height as radius gives round ends. At height 22 the letters are 12.8 high on a baseline
 * at 15.6. The words are not measured, so the width must be chosen to suit them.
 */
const label = (words: string, width: number, height: number, ground: string, ink: string = colour.white) =>
  still(
    width,
    height,
    () =>
      box(0, 0, width, height, height / 2, ground) +
      text(words, width / 2, height * 0.5 + height * 0.21, height * 0.58, ink),
  );

/** A rubber stamp. */
const stamp = (words: string, ink: string) =>
  still(64, 64, () => {
    const rings = [29.5, 25].map(
      (radius, index) =>
        `<circle cx="32" cy="32" r="${radius}" fill="none" stroke="${ink}" stroke-width="${index === 0 ? 2.2 : 1}"/>`,
    );
    return `<g transform="rotate(-18 32 32)">${rings.join('')}${text(words, 32, 37, 14, ink)}</g>`;
  });

/**
 * There is room for one letter: the crown takes 4 to 17 and the letter is centred on 25.
 */
const vipBadge = (letter: string, ground: string) =>
  still(
    36,
    18,
    () =>
      box(0, 0, 36, 18, 9, ground) +
      sign('crown-simple-fill', 4, 2.5, 13, colour.white) +
      text(letter, 25, 14, 13, colour.white),
  );

/** A word of praise with a thick rim, as on a sticker. */
const praise = (words: string, rim: string) =>
  still(300, 96, () => {
    // Long words shrink to stay inside the 300 units: "Great!" gets the full 56, "Unbelievable!"
    // with 13 characters gets 440 / 13, about 34.
    const size = Math.min(56, 440 / words.length);
    const y = 48 + size * 0.36;
    // Here rim is a stroke width, not the colour of the outer function. The anchor is repeated
    // because extra attributes replace the default one in text().
    const lettered = (ink: string, rim = 0) =>
      text(
        words,
        150,
        y,
        size,
        ink,
        `text-anchor="middle" stroke="${ink}" stroke-width="${rim}" stroke-linejoin="round"`,
      );
    // Widest first, since each layer covers the middle of the one before. Strokes of 18 and 10
    // reach 9 and 5 units outwards, which leaves 4 units of colour around the white.
    return `<g transform="rotate(-4 150 48)">${lettered(rim, 18)}${lettered(colour.white, 10)}${lettered(rim)}</g>`;
  });

/** One of six moments of the rays that turn behind the praise. */
const praiseRays = (moment: number) =>
  still(260, 260, () => {
    const rays = Array.from({ length: 12 }, (_, ray) => {
      // Six moments of 5 degrees make 30, the step between two rays, so the turn covers one such
      // step. The confetti turns the other way.
      const turn = ray * 30 + moment * 5;
      return `<path d="M130 130L118 8H142Z" fill="${ray % 2 ? '#FFE98A' : '#FFF3C2'}" transform="rotate(${turn} 130 130)"/>`;
    });
    const confetti = Array.from({ length: 12 }, (_, index) => {
      const turn = index * 30 + 15 - moment * 5;
      const ink = [colour.warning, colour.blue, colour.green, colour.violet][index % 4] as string;
      // The distance swings between 84 and 108, clear of the disc of radius 62 and inside the edge
      // at 130. Moment / 6 * 2 gives one full swing in six moments; at moment 0 the first four
      // pieces stand at 96, 108, 96 and 84.
      const distance = 96 + 12 * Math.sin(((moment / 6) * 2 + index / 2) * Math.PI);
      // The piece is first moved up from the centre and then turned around it. Every third one is
      // a slip of paper, the others are rounds.
      return `<g transform="rotate(${turn} 130 130) translate(130 ${130 - distance})">${index % 3 ? circle(0, 0, 5, ink) : box(-4, -6, 8, 12, 2, ink)}</g>`;
    });
    return rays.join('') + circle(130, 130, 62, '#FFFBEA') + confetti.join('');
  });

/**
 * The disc in the ground colour is 3 units smaller than the white one, which leaves a white ring.
 * The thing, 32 wide from 10 and 9, shares their centre at 26 and 25.
 */
const shareBadge = (words: string, ground: string, thing: string) =>
  still(
    180,
    50,
    () =>
      box(12, 8, 168, 36, 18, ground) +
      circle(26, 25, 24, colour.white) +
      circle(26, 25, 21, ground) +
      place(thing, 10, 9, 32) +
      text(words, 112, 32, 17, colour.white),
  );

/**
 * A finished picture, not a helper: the wedge fills the upper right half and the tick stays within
 * it.
 */
const cornerTick = still(
  28,
  28,
  () =>
    `<path d="M0 0H16A12 12 0 0 1 28 12V28Z" fill="${colour.accent}"/>${stroke('M14.500 9L17.800 12.300L23.500 6.500', colour.white, 2)}`,
);

/**
 * A name that also stands in a table spread later in table.ts is replaced without notice.
 */
export const awards: PictureTable = {
  // Stars
  'comment_star.png': star(18, 'full'),
  'comment_star_half.png': star(18, 'half'),
  'comment_start_default.png': star(18, 'empty'),
  'comment_header_star.png': star(10, 'full'),
  'star-all.png': star(16, 'full'),
  'star-half.png': star(16, 'half'),
  'star_full.png': star(23, 'full'),
  'star_empty.png': star(23, 'empty'),
  'icon_oral_play_star_1.png': star(17, 'full'),
  'subject_oral_star_hl.png': star(40, 'full'),
  'subject_oral_star_half.png': star(40, 'half'),
  'subject_oral_star_nor.png': star(40, 'empty'),
  'book_month_star.png': still(32, 35, () => motif('star', 0, 1.5, 32)),
  'record_note_icon_score_meeted.png': star(24, 'full'),
  'record_note_icon_score_unmeet.png': star(24, 'empty'),

  // How good something was, from 1 to 10
  'comment_1_2.png': emblem('loudly-crying-face', 44),
  'comment_3_4.png': emblem('slightly-frowning-face', 44),
  'comment_5_6.png': emblem('neutral-face', 44),
  'comment_7_8.png': emblem('smiling-face-with-smiling-eyes', 44),
  'comment_9_10.png': emblem('star-struck', 44),
  'comment_excellent.png': still(
    55,
    55,
    () =>
      motif('rosette', 2, -1, 51) + circle(27.5, 20.5, 11.5, '#FFF5D1') + text('精选', 27.5, 24.3, 10, colour.amber),
  ),

  // Places and medals
  'icon_group_rank_1.png': emblem('1st-place-medal', 32),
  'icon_group_rank_2.png': emblem('2nd-place-medal', 32),
  'icon_group_rank_3.png': emblem('3rd-place-medal', 32),
  'medalCnt.png': emblem('sports-medal', 18),
  'icon_medal_new.png': label('NEW', 30, 18, colour.warning),
  'icon_medal_aureole.png': still(
    260,
    260,
    () =>
      Array.from(
        { length: 16 },
        (_, ray) =>
          `<path d="M130 130L${ray % 2 ? '121 22H139' : '116 2H144'}Z" fill="#FFE186" fill-opacity="${ray % 2 ? 0.5 : 0.8}" transform="rotate(${ray * 22.5} 130 130)"/>`,
      ).join('') + circle(130, 130, 82, '#FFF5D1', 0.85),
  ),

  // Labels and stamps
  'memory_new.png': label('新学', 44, 22, colour.accent),
  'memory_reStudy.png': label('复习', 44, 22, colour.blue),
  'coupon_status_used.png': stamp('已使用', colour.weak),
  'coupon_status_expired.png': stamp('已过期', colour.weak),
  'coupon_selected.png': cornerTick,
  'icon_vip_v_gray.png': vipBadge('V', colour.weak),
  'icon_vip_v_yellow.png': vipBadge('V', colour.accent),
  'icon_vip_s_gray.png': vipBadge('S', colour.weak),
  'icon_vip_s_yellow.png': vipBadge('S', colour.accent),
  'baidu_account_svip_tag.png': label('SVIP', 40, 18, colour.warning),

  // Votes
  'group_vs.png': still(
    56,
    56,
    () =>
      `<path d="M32 2L12 31H26L22 54L46 22H31L38 2Z" fill="${colour.yellow}" stroke="#fff" stroke-width="2.500" stroke-linejoin="round"/>` +
      text(
        'VS',
        28,
        37,
        24,
        colour.title,
        `text-anchor="middle" font-style="italic" stroke="#fff" stroke-width="5" stroke-linejoin="round" paint-order="stroke"`,
      ),
  ),
  'positive_icon.png': still(
    18,
    18,
    () => circle(9, 9, 9, colour.warning) + sign('check-bold', 3.5, 3.5, 11, colour.white),
  ),
  'negative_icon.png': still(
    18,
    18,
    () => circle(9, 9, 9, colour.blue) + sign('check-bold', 3.5, 3.5, 11, colour.white),
  ),

  // A mission is done
  'icon_mission_finished_coin_1.png': still(
    133,
    137,
    () =>
      `<ellipse cx="66" cy="127" rx="52" ry="9" fill="#1B6FBF" fill-opacity=".3"/>` +
      coin(66, 60, 62) +
      coin(4, 64, 58) +
      coin(27, 14, 80) +
      motif('sparkles', 96, 4, 30),
  ),
  'icon_mission_finished_tag_1.png': still(
    196,
    111,
    () =>
      `<path d="M10 58L0 98L30 92V66ZM186 58L196 98L166 92V66Z" fill="#E08A00"/><path d="M20 50Q98 30 176 50V94Q98 74 20 94Z" fill="${colour.yellow}"/>` +
      motif('star', 72, 0, 52) +
      motif('star', 40, 18, 32) +
      motif('star', 124, 18, 32) +
      text('闯关成功', 98, 78, 22, colour.title),
  ),

  // Praise for reading aloud
  'subject_oral_tip_again.png': praise('Try again!', colour.blue),
  'subject_oral_tip_good.png': praise('Good!', colour.green),
  'subject_oral_tip_great.png': praise('Great!', colour.deepBlue),
  'subject_oral_tip_excellent.png': praise('Excellent!', colour.accent),
  'subject_oral_tip_perfect.png': praise('Perfect!', colour.violet),
  'subject_oral_tip_unbelievable.png': praise('Unbelievable!', colour.warning),
  'subject_oral_gif_1.png': praiseRays(0),
  'subject_oral_gif_2.png': praiseRays(1),
  'subject_oral_gif_3.png': praiseRays(2),
  'subject_oral_gif_4.png': praiseRays(3),
  'subject_oral_gif_5.png': praiseRays(4),
  'subject_oral_gif_6.png': praiseRays(5),
  'subject_oral_share_icon_1.png': shareBadge('口语小能手', colour.green, 'clapping-hands'),
  'subject_oral_share_icon_2.png': shareBadge('口语小明星', colour.accent, 'glowing-star'),
  'subject_oral_share_icon_3.png': shareBadge('口语小天才', colour.violet, 'trophy'),
};

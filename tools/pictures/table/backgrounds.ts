/*
 * Describes avatars, page heads, cards, titles, balloons and whole-page grounds as a table from
 * file name to picture. Each entry comes down to a still() with a size and a function that returns
 * SVG text. Helpers build the families that differ only in words, colours or size; the other
 * entries are composed in place from the shared shapes and scenery. Pieces are joined in painting
 * order, so what comes later covers what came before. Some strings, such as stars and small tiles,
 * are made while the table loads, so the helpers must stand above it.
 */
import { coin, mark } from '../brand.ts';
import { colour } from '../colours.ts';
import { device } from '../devices.ts';
import { motif, sign } from '../icons.ts';
import { type PictureTable, still } from '../picture.ts';
import { stage } from '../props.ts';
import { cloud, hills, plain, road, rounds, things } from '../scenery.ts';
import { box, chevronPath, circle, stroke, text } from '../shapes.ts';

/** The head of a page, as wide as the window; white words stand on it. */
const head = (height: number, ink: string, ...placed: [name: string, x: number, y: number, size: number][]) =>
  still(375, height, () => plain(375, height, ink) + rounds(375, height) + things(...placed));

/**
 * Cuts a square drawing to a disc. The caller's draw function gets the size and works in shares of
 * it, so it may run past the edge: the clip path trims it together with the ground. For the baby
 * at size 64 that gives a motif of about 46 units, starting near 9 and 10. The id of the clip path
 * is fixed, so two avatars of different sizes should not be joined in one SVG document, where
 * url(#round) could mean only one of the two circles.
 */
const avatar = (size: number, ground: string, draw: (size: number) => string) =>
  still(
    size,
    size,
    () =>
      `<clipPath id="round"><circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}"/></clipPath><g clip-path="url(#round)">${plain(size, size, ground)}${draw(size)}</g>`,
  );

/**
 * Takes the colour first and returns the draw function that avatar expects, so one figure serves
 * several colours and sizes. At size 64 the head is a circle of radius 12.2 around 32 and 25.6,
 * which ends at about 37.8. The shoulders are an ellipse around y 62.7 with a half height of 19.8,
 * so they begin at about 42.9 and leave a gap of 5 below the head. They reach down to 82.6, past
 * the picture, and count on the clip of avatar to trim them to the round edge.
 */
const person = (ink: string) => (size: number) =>
  circle(size / 2, size * 0.4, size * 0.19, ink) +
  `<ellipse cx="${size / 2}" cy="${size * 0.98}" rx="${size * 0.36}" ry="${size * 0.31}" fill="${ink}"/>`;

/** How hard a recording is for the child: the name of the level stands in the middle. */
const levelZone = (words: string, ink: string, thing: string) =>
  still(
    355,
    216,
    () =>
      box(0, 0, 355, 216, 14, ink) +
      `<g>${circle(177.5, 100, 150, colour.white, 0.1)}${circle(177.5, 100, 104, colour.white, 0.12)}</g>` +
      box(134, 34, 87, 26, 13, 'rgba(255,255,255,.24)') +
      text(words, 177.5, 52.5, 15, colour.white) +
      motif(thing, 286, 22, 46),
  );

/** A band for a title; the app stretches it to the length of the words. */
const ribbon = (width: number, height: number) =>
  still(
    width,
    height,
    () =>
      `<path d="M0 ${height * 0.16}H${width * 0.12}V${height}L0 ${height * 0.94}L${width * 0.05} ${height * 0.56}ZM${width} ${height * 0.16}H${width * 0.88}V${height}L${width} ${height * 0.94}L${width * 0.95} ${height * 0.56}Z" fill="#E08A00"/>` +
      box(width * 0.07, 0, width * 0.86, height * 0.86, height * 0.16, colour.accent),
  );

/** A heading with sparks at both sides. */
const heading = (words: string, width: number) =>
  still(width, 56, () => {
    // Half the width of the words: a Chinese character is as wide as its font size, here 22, so
    // each one adds 11 to either side. Everything else in the heading is placed from this number.
    // Six characters give 66, and in a picture of 294 the ground then runs from 147 - 66 - 36 = 45
    // to 249. Four characters in a picture of 160 give 44, and the ground runs from 0 to 160, so
    // that width has no room for a fifth. Latin letters are narrower and would leave wider gaps.
    const half = words.length * 11;
    // A spark is 22 units high and starts at 17, so its middle is at 28, which is also the middle
    // of the ground (6 + 44 / 2) and of the picture. Only the x differs between the two sides. It
    // names the left edge of the sign and not its centre, which is why the two calls below use
    // different offsets.
    const spark = (x: number) => sign('star-four-fill', x, 17, 22, colour.accent);
    // It may stand half over a photo.
    const ground = `<rect x="${width / 2 - half - 36}" y="6" width="${2 * half + 72}" height="44" rx="22" fill="#FFF5D1" stroke="${colour.white}" stroke-width="3"/>`;
    // The ground has to come first, or it would cover the words and sparks. The left offset of 28
    // is the spark's own 22 plus a gap of 6; on the right the gap of 6 is enough, as the sign
    // grows away from the words. With six characters in 294 units the sparks take 53 to 75 and 219
    // to 241, each 8 units from its end of the ground. The baseline at 36 lies 8 below the middle,
    // which centres letters of 22 by eye.
    return (
      ground + text(words, width / 2, 36, 22, colour.title) + spark(width / 2 - half - 28) + spark(width / 2 + half + 6)
    );
  });

/**
 * One drawing of 68 by 95 units serves all sizes. The sizes don't share exactly the same
 * proportions: 53 by 78 scales by 0.78 across and 0.82 down, 80 by 114 by 1.18 and 1.2. Setting
 * preserveAspectRatio to none lets the drawing stretch to both edges instead of leaving a strip
 * free. The string comes first so that the knot hides its upper end, and the body then covers the
 * tip of the knot. The coloured ellipse is smaller than the shade and set to the upper left, so
 * the shade shows at the right and below.
 */
const balloon = (width: number, height: number, ink: string, shade: string) =>
  still(
    width,
    height,
    () =>
      `<svg width="${width}" height="${height}" viewBox="0 0 68 95" preserveAspectRatio="none">` +
      stroke('M34 79Q27 86 34 94', colour.weak, 1.8) +
      `<path d="M28 82L34 73L40 82Z" fill="${shade}"/><ellipse cx="34" cy="38" rx="33" ry="37.500" fill="${shade}"/><ellipse cx="32" cy="37" rx="31" ry="36" fill="${ink}"/>` +
      `<path d="M13 33Q15 17 28 13" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="5" stroke-linecap="round"/></svg>`,
  );

/**
 * The colour is that of the arrow, so that it can match the page; the disc stays white and the
 * rest of the picture is clear. The disc covers 14 to 50 across and 7 to 43 down. chevronPath
 * takes the upper left corner and the size of the arrow's box, so 27.5, 18, 7 and 14 give a line
 * from 34.5, 18 over the tip at 27.5, 25 to 34.5, 32. The tip is thus level with the middle of the
 * disc, and a change to the height of the arrow needs a new y to keep it there.
 */
const pageBack = (ink: string) =>
  still(60, 50, () => circle(32, 25, 18, colour.white) + stroke(chevronPath('left', 27.5, 18, 7, 14), ink, 3));

/** The growth map is a road through twelve stretches; its stops stand at fixed places. */
const stretch = (height: number, stops: [number, number][]) =>
  still(320, height, () =>
    road([[160, 0], ...stops.map(([x, y]): [number, number] => [x + 45, y + 45]), [160, height]], '#FFF1C4', '#F2C14E'),
  );

/** A home screen of the device in small, to show what a choice means. */
const homeScreen = (tiles: string) => still(375, 88, () => box(15, 0, 345, 88, 12, colour.white) + tiles);
/**
 * The sign takes the middle 0.6 of the tile, with 0.2 free on each side: a tile of 40 holds a sign
 * of 24, set in by 8. The callers do the spacing. Six tiles at 38 + index * 52 stand 12 apart and
 * end at 338, inside the white panel that runs from 15 to 360; a seventh would end at 390 and
 * stick out. Three tiles of 56 at 72 + index * 87 end at 302. Both rows are centred on y 44, half
 * the height of the panel, so a new size needs a new y.
 */
const miniTile = (name: string, ink: string, x: number, y: number, size: number) =>
  box(x, y, size, size, size * 0.3, ink) + sign(name, x + size * 0.2, y + size * 0.2, size * 0.6, colour.white);

/**
 * Scatters the stars by remainders instead of chance, so each run gives the same sky. Star 1
 * stands at 83, 137 and star 4 at 332, 8, since 4 * 137 = 548 wraps round at 540. The radius goes
 * through 1.4, 2.4 and 3.4 in turn. A larger count keeps the earlier stars and adds more. The
 * limit of 540 matters in bookWorld, where the hills are painted after the stars: with a rise of
 * 230 in 812 units their edge stays below y 548, so they cover none of them.
 */
const stars = (count: number) =>
  Array.from({ length: count }, (_, star) =>
    circle((star * 83) % 370, (star * 137) % 540, 1.4 + (star % 3), '#FFF3C4', 0.85),
  ).join('');

/** It is night there: white names float over it. */
const bookWorld = (sky: string, back: string, front: string, more: string) =>
  still(375, 812, () => plain(375, 812, sky) + more + hills(375, 812, 230, back, front));

/**
 * A few numbers here hang together. In the usage dial, a dash of 1.5 and a gap of 9.103 fit 48
 * times into the circle of radius 81, whose length is about 508.9, so the dots close without a
 * seam; a new radius needs a new gap. The 15 holes of the share header run from 18 to 327, equally
 * far from both ends of 345. Each map stretch enters and leaves at x 160, so neighbours meet when
 * placed one below the other. Its stops are moved by 45 both ways before the road is drawn through
 * them.
 */
export const backgrounds: PictureTable = {
  // People without a picture of their own
  'default_head.png': avatar(64, '#E9EEF3', person('#B8C2CC')),
  'contacts_default_avatar.png': avatar(80, '#DDF1FF', person(colour.blue)),
  'host_def.png': avatar(64, '#FFF0B8', (size) => motif('baby', size * 0.14, size * 0.16, size * 0.72)),

  // Heads of pages
  'device_home_header_bg.png': still(
    375,
    190,
    () =>
      plain(375, 190, '#FFF3C4') +
      cloud(40, 52, 66) +
      cloud(262, 38, 50) +
      cloud(150, 26, 34, colour.white, 0.7) +
      hills(375, 190, 74, '#FFE48A', '#FFD95C') +
      device('k1', 'yellow', 'happy', 150, 76, 76) +
      things(['house-with-garden', 46, 92, 58], ['evergreen-tree', 262, 92, 50], ['seedling', 316, 132, 26]),
  ),
  'baby_head.png': still(375, 190, () => plain(375, 190, colour.yellow) + rounds(375, 190, colour.white, 0.22)),
  'medal_header.png': head(200, colour.violet, ['sports-medal', 270, 74, 84], ['glowing-star', 232, 62, 30]),
  'edify_table_head.png': head(220, '#3FAFF2', ['headphone', 262, 88, 84], ['musical-notes', 226, 78, 34]),
  'schedule_table_head.png': head(200, '#3FAFF2', ['alarm-clock', 266, 74, 84], ['sun-behind-cloud', 222, 60, 40]),
  'memory_header_bg.png': still(
    375,
    158,
    () =>
      plain(375, 158, colour.yellow) +
      rounds(375, 158, colour.white, 0.22) +
      things(['light-bulb', 296, 62, 54], ['puzzle-piece', 250, 84, 34]),
  ),
  'memory_share_header.png': still(208, 112, () =>
    things(['brain', 84, 10, 78], ['books', 26, 46, 62], ['light-bulb', 154, 0, 42]),
  ),
  'group_rank_new.png': still(
    375,
    210,
    () =>
      plain(375, 210, '#7C66F5') +
      rounds(375, 210) +
      text('排行榜', 96, 126, 34, colour.white) +
      text('坚持打卡，一起进步', 96, 152, 13, '#DDD6FF') +
      things(['trophy', 236, 54, 104], ['sparkles', 208, 58, 30], ['glowing-star', 326, 70, 26]),
  ),
  'icon_mission_home_head_bg.png': still(
    375,
    207,
    () => plain(375, 207, '#FF9F1C') + rounds(375, 207) + coin(262, 82, 76) + coin(318, 66, 40) + coin(236, 132, 34),
  ),
  'coin_recharge.png': still(
    345,
    130,
    () =>
      box(0, 0, 345, 130, 14, '#FF9F1C') +
      circle(283, 62, 62, colour.white, 0.14) +
      coin(252, 52, 58) +
      coin(300, 84, 34),
  ),
  'icon_medal_detail_background_1.png': still(
    375,
    300,
    () => plain(375, 300, '#FFE9A3') + rounds(375, 300, colour.white, 0.35),
  ),
  'icon_medal_detail_background_2.png': still(
    375,
    300,
    () => plain(375, 300, '#E3E9EF') + rounds(375, 300, colour.white, 0.4),
  ),
  'icon_medal_share_background.png': still(
    375,
    350,
    () => plain(375, 350, '#FFE9A3') + rounds(375, 350, colour.white, 0.35),
  ),
  'icon_medal_share_background_1.png': still(375, 110, () => plain(375, 110, colour.violet) + rounds(375, 110)),
  'icon_sms_activate_bg.png': still(
    375,
    260,
    () =>
      plain(375, 260, colour.violet) +
      rounds(375, 224, colour.white, 0.1) +
      cloud(40, 90, 60, colour.white, 0.2) +
      cloud(286, 70, 48, colour.white, 0.2) +
      device('watch', 'yellow', 'curious', 118, 84, 140) +
      sign('cell-signal-full-fill', 262, 110, 50, colour.yellow),
  ),
  'icon_flow_activate_success_bg.png': still(
    375,
    260,
    () =>
      plain(375, 260, colour.violet) +
      rounds(375, 224, colour.white, 0.1) +
      cloud(40, 90, 60, colour.white, 0.2) +
      cloud(286, 70, 48, colour.white, 0.2) +
      device('watch', 'yellow', 'proud', 118, 84, 140) +
      things(['party-popper', 262, 112, 56], ['sparkles', 72, 112, 38]),
  ),
  'icon_group_bg_1.png': still(
    375,
    211,
    () =>
      `<svg width="375" height="211" viewBox="0 0 345 194" preserveAspectRatio="xMidYMid slice">${stage('#DDF1FF', '#B5E1FF')}${motif('clapper-board', 44, 58, 82)}</svg>`,
  ),

  // How hard a recording is
  'common_bg_res_level_safe.png': levelZone('舒适区', '#4CC38A', 'relieved-face'),
  'common_bg_res_level_learn.png': levelZone('学习区', '#3FAFF2', 'nerd-face'),
  'common_bg_res_level_scare.png': levelZone('恐慌区', '#FF7A52', 'anxious-face-with-sweat'),
  'common_bg_res_level_never.png': levelZone('未评级', '#8FA0B2', 'thinking-face'),

  // Use of the device in a day
  'icon_app_user_detail.png': still(
    180,
    180,
    () =>
      circle(90, 90, 88, colour.white, 0.55) +
      circle(90, 90, 74, colour.white) +
      `<circle cx="90" cy="90" r="81" fill="none" stroke="${colour.accent}" stroke-width="3" stroke-dasharray="1.500 9.103" stroke-linecap="round"/>` +
      `<circle cx="90" cy="90" r="70" fill="none" stroke="${colour.yellow}" stroke-width="6"/>`,
  ),
  'icon_home_screen_footer_study.png': homeScreen(
    [
      ['book-open-fill', colour.accent],
      ['headphones-fill', colour.violet],
      ['translate-bold', colour.blue],
      ['calculator-fill', colour.green],
      ['microphone-fill', colour.warning],
      ['star-fill', colour.teal],
    ]
      .map(([name, ink], index) => miniTile(name as string, ink as string, 38 + index * 52, 24, 40))
      .join(''),
  ),
  'icon_home_screen_footer_simple.png': homeScreen(
    [
      ['phone-fill', colour.green],
      ['chat-text-fill', colour.blue],
      ['music-notes-fill', colour.violet],
    ]
      .map(([name, ink], index) => miniTile(name as string, ink as string, 72 + index * 87, 16, 56))
      .join(''),
  ),

  // Cards, frames and titles
  'bg_add_content2.png': still(
    345,
    120,
    () =>
      box(0, 0, 345, 120, 14, '#FFF0E8') +
      `<g>${circle(300, 60, 46, colour.white, 0.55)}</g>` +
      things(['optical-disk', 272, 34, 52], ['red-heart', 306, 64, 26]),
  ),
  'bg_add_content3.png': still(
    345,
    120,
    () =>
      box(0, 0, 345, 120, 14, '#E6F5FF') +
      circle(300, 60, 46, colour.white, 0.55) +
      cloud(268, 36, 66, colour.blue) +
      sign('arrow-up-bold', 288, 46, 24, colour.white),
  ),
  'couponRight.png': still(
    345,
    96,
    () =>
      `<path d="M12 0H333A12 12 0 0 1 345 12V36A12 12 0 0 0 345 60V84A12 12 0 0 1 333 96H12A12 12 0 0 1 0 84V60A12 12 0 0 0 0 36V12A12 12 0 0 1 12 0Z" fill="#FFF0B8"/>${motif('admission-tickets', 268, 20, 56)}`,
  ),
  'group_pay_border.png': still(
    80,
    80,
    () =>
      `<rect x="2.500" y="2.500" width="75" height="75" rx="13" fill="#FFF5D1" stroke="${colour.accent}" stroke-width="5"/><rect x="5.700" y="5.700" width="68.600" height="68.600" rx="10.500" fill="none" stroke="#FFE98A" stroke-width="1.500"/>`,
  ),
  'group_free_header.png': heading('首次加入奖励', 294),
  'group_task.png': heading('坚持打卡奖励', 294),
  'group_task_star.png': heading('打卡奖励', 160),
  'short_title.png': ribbon(180, 48),
  'book_report_title_bg.png': ribbon(171, 48),
  'table_title.png': still(
    345,
    60,
    () => box(57, 8, 231, 44, 22, colour.accent) + text('我的熏听周课表', 172.5, 37.5, 21, colour.white),
  ),
  'table_head.png': still(120, 36, () =>
    [24, 88].map((x) => box(x, 0, 9, 34, 4.5, colour.body) + box(x + 2, 2, 2.5, 24, 1.2, colour.subtitle)).join(''),
  ),
  'table_bg.png': still(
    375,
    812,
    () => plain(375, 812, '#FFF3C4') + rounds(375, 300, colour.white, 0.5) + cloud(24, 96, 70) + cloud(286, 150, 60),
  ),
  'table_bottom.png': still(
    375,
    120,
    () => hills(375, 120, 92, '#FFE48A', '#FFD95C') + things(['teddy-bear', 36, 34, 60], ['headphone', 300, 48, 40]),
  ),
  'share_header.png': still(
    345,
    20,
    () =>
      `<path d="M0 20V12A12 12 0 0 1 12 0H333A12 12 0 0 1 345 12V20Z" fill="#fff"/>${Array.from({ length: 15 }, (_, hole) => circle(18 + hole * 22.07, 10, 3.2, colour.yellow)).join('')}`,
  ),

  // Reading reports
  'book_report_top_bg.png': still(
    375,
    193,
    () => plain(375, 193, colour.yellow) + rounds(375, 193, colour.white, 0.25),
  ),
  'book_share_top_bg.png': still(
    375,
    193,
    () =>
      cloud(26, 66, 70, colour.white, 0.5) +
      cloud(276, 40, 56, colour.white, 0.5) +
      rounds(375, 193, colour.white, 0.2),
  ),
  'book_report_head.png': still(
    364,
    100,
    () =>
      box(0, 0, 364, 100, 14, colour.yellow) +
      circle(324, 16, 34, colour.white, 0.25) +
      circle(34, 84, 14, colour.white, 0.25),
  ),
  'book_month.png': still(350, 57, () => box(0, 0, 350, 57, 12, '#FFF5D1')),
  'book_report_connect_line.png': still(
    10,
    36,
    () => box(0, 0, 10, 36, 5, '#E08A00') + box(2, 2, 3, 32, 1.5, '#FFE186'),
  ),
  'book_report_right_book.png': still(76, 76, () => motif('books', 0, 0, 76)),
  'book_share_day_book.png': still(60, 60, () => motif('open-book', 0, 0, 60)),
  'book_share_open_book.png': still(120, 70, () => motif('open-book', 25, 0, 70) + motif('sparkles', 88, 0, 28)),
  'book_share_day_a.png': still(
    39,
    53,
    () =>
      `<g transform="rotate(-10 19 26)">${box(4, 8, 31, 38, 8, colour.blue)}${text('A', 19.5, 36.5, 26, colour.white)}</g>`,
  ),
  'book_share_top_boy.png': still(
    169,
    106,
    () => motif('child', 48, 0, 74) + motif('open-book', 46, 44, 78) + motif('musical-note', 128, 12, 26),
  ),
  'book_doll.png': still(96, 90, () => motif('teddy-bear', 4, 2, 76) + motif('open-book', 46, 44, 46)),
  'book_yellow_ballute_S.png': balloon(53, 78, '#FFD84D', '#F5B800'),
  'book_yellow_ballute_M.png': balloon(68, 95, '#FFD84D', '#F5B800'),
  'book_yellow_ballute_L.png': balloon(80, 114, '#FFD84D', '#F5B800'),
  'book_blue_ballute_S.png': balloon(53, 78, '#6CC8FF', '#3BA4E8'),
  'book_blue_ballute_M.png': balloon(68, 95, '#6CC8FF', '#3BA4E8'),
  'book_blue_ballute_L.png': balloon(80, 114, '#6CC8FF', '#3BA4E8'),
  'book_red_ballute_S.png': balloon(53, 78, '#FF8E76', '#EB6247'),
  'book_red_ballute_M.png': balloon(68, 95, '#FF8E76', '#EB6247'),
  'book_red_ballute_L.png': balloon(80, 114, '#FF8E76', '#EB6247'),

  // English growth map
  'subjct_english_main_bg.png': still(
    375,
    812,
    () =>
      plain(375, 812, '#C9EFA6') +
      cloud(22, 130, 60, '#B6E38E') +
      cloud(290, 330, 66, '#B6E38E') +
      cloud(40, 560, 70, '#B6E38E') +
      cloud(270, 700, 56, '#B6E38E') +
      things(
        ['deciduous-tree', 4, 250, 56],
        ['evergreen-tree', 322, 170, 48],
        ['tulip', 330, 470, 28],
        ['sunflower', 12, 420, 34],
        ['mushroom', 318, 600, 30],
        ['deciduous-tree', 318, 730, 54],
        ['blossom', 16, 690, 28],
      ),
  ),
  'subject_bg_line_1.png': stretch(709, [
    [120, 115],
    [70, 336],
    [200, 538],
  ]),
  'subject_bg_line_2.png': stretch(962, [
    [105, 125],
    [103, 445],
    [210, 818],
  ]),
  'subject_bg_line_3.png': stretch(1168, [
    [135, 237],
    [3, 532],
    [215, 1000],
  ]),
  'subject_bg_line_4.png': stretch(1252, [
    [198, 289],
    [120, 635],
    [168, 1105],
  ]),
  'subject_bg_line_5.png': stretch(999, [
    [35, 125],
    [193, 450],
    [45, 840],
  ]),
  'subject_bg_line_6.png': stretch(1179, [
    [190, 285],
    [13, 700],
    [150, 975],
  ]),
  'subject_bg_line_7.png': stretch(1028, [
    [20, 135],
    [195, 445],
    [120, 730],
  ]),
  'subject_bg_line_8.png': stretch(1244, [
    [20, 80],
    [118, 455],
    [25, 1050],
  ]),
  'subject_bg_line_9.png': stretch(1309, [
    [110, 75],
    [200, 460],
    [25, 975],
  ]),
  'subject_bg_line_10.png': stretch(1361, [
    [20, 182],
    [115, 580],
    [170, 1190],
  ]),
  'subject_bg_line_11.png': stretch(1361, [
    [40, 205],
    [185, 610],
    [30, 1060],
  ]),
  'subject_bg_line_12.png': stretch(935, [
    [200, 113],
    [28, 560],
  ]),
  'subject_main_pos_icon.png': still(23, 13, () => `<path d="M0 0H23L13 12Q11.500 13.800 10 12Z" fill="#fff"/>`),
  'subject_map_share_banner_1.png': still(
    315,
    205,
    () =>
      plain(315, 205, '#BFE6FF') +
      cloud(30, 26, 56) +
      cloud(226, 40, 48) +
      hills(315, 205, 84, '#B6E38E', '#9BD66B') +
      device('k1', 'yellow', 'proud', 124, 74, 78) +
      things(['school', 34, 84, 64], ['deciduous-tree', 232, 82, 62]),
  ),
  'subject_map_share_bg.png': still(
    255,
    220,
    () =>
      box(0, 0, 255, 220, 16, '#FFF3C4') +
      circle(222, 26, 34, colour.white, 0.5) +
      circle(26, 120, 18, colour.white, 0.5),
  ),
  'subject_node_english_back.png': pageBack(colour.brown),
  'subject_node_story_back.png': pageBack('#8E4FB2'),
  'subject_node_english_bg.png': still(
    335,
    435,
    () =>
      box(0, 0, 335, 435, 24, '#FFE3BD') +
      circle(290, 50, 40, colour.white, 0.35) +
      circle(40, 380, 50, colour.white, 0.35),
  ),
  'subject_node_story_bg.png': still(
    335,
    435,
    () =>
      box(0, 0, 335, 435, 24, '#E6D2FA') +
      circle(290, 50, 40, colour.white, 0.35) +
      circle(40, 380, 50, colour.white, 0.35),
  ),
  'subject_node_item_1.png': still(72, 72, () => motif('headphone', 0, 0, 72)),
  'subject_node_item_2.png': still(72, 72, () => motif('open-book', 0, 0, 72)),
  'subject_node_item_3.png': still(72, 72, () => motif('clapper-board', 0, 0, 72)),
  'subject_node_item_4.png': still(72, 72, () => motif('puzzle-piece', 0, 0, 72)),

  // Reading aloud
  'subject_oral_content_bg_1.png': still(
    375,
    612,
    () => `<g transform="rotate(2.500 187 306)">${box(18, 26, 339, 560, 24, '#F3D9AE')}</g>`,
  ),
  'subject_oral_content_bg_2.png': still(375, 612, () => box(10, 14, 355, 584, 24, colour.white)),
  'subject_oral_load_top.png': still(
    295,
    319,
    () =>
      circle(147, 170, 132, '#FFE3BD') +
      cloud(10, 40, 58) +
      cloud(220, 66, 52) +
      device('k1', 'yellow', 'proud', 72, 92, 150) +
      things(['studio-microphone', 196, 176, 84], ['musical-notes', 34, 120, 50], ['sparkles', 214, 108, 36]),
  ),
  'subject_oral_load_middle.png': still(22, 21, () => mark(0.5, 0, 21)),
  'subject_oral_load_bottom.png': still(162, 36, () => text('正在准备练习内容', 81, 25, 17, colour.brown)),
  'subject_oral_share_header.png': still(
    375,
    309,
    () =>
      plain(375, 309, colour.yellow) +
      rounds(375, 309, colour.white, 0.25) +
      cloud(30, 190, 66, colour.white, 0.6) +
      cloud(274, 168, 60, colour.white, 0.6),
  ),
  'subject_oral_share_bg.png': still(375, 503, () => plain(375, 503, '#FFF4E6')),

  // Picture books: four worlds that pass by
  'subject_pic_book_bg_1.png': bookWorld(
    '#1B2A63',
    '#1F5A50',
    '#17463F',
    stars(16) +
      cloud(30, 150, 84, '#3A4C8C') +
      cloud(250, 250, 74, '#3A4C8C') +
      cloud(60, 420, 56, '#3A4C8C', 0.7) +
      things(['full-moon', 288, 104, 62], ['deciduous-tree', 26, 566, 86], ['tulip', 306, 690, 40]),
  ),
  'subject_pic_book_bg_2.png': bookWorld(
    '#0B3A66',
    '#0A2F57',
    '#082546',
    circle(60, 260, 10, colour.white, 0.25) +
      circle(310, 180, 15, colour.white, 0.25) +
      circle(280, 420, 8, colour.white, 0.25) +
      things(
        ['tropical-fish', 40, 380, 64],
        ['whale', 258, 260, 78],
        ['octopus', 36, 640, 66],
        ['spiral-shell', 300, 720, 40],
      ),
  ),
  'subject_pic_book_bg_3.png': bookWorld(
    '#2A2468',
    '#221C58',
    '#1A1547',
    stars(22) + things(['crescent-moon', 282, 120, 64], ['ringed-planet', 30, 260, 74], ['rocket', 274, 420, 70]),
  ),
  'subject_pic_book_bg_4.png': bookWorld(
    '#4A2551',
    '#6E3B34',
    '#572B2B',
    stars(16) +
      cloud(36, 170, 74, '#6B3F6E') +
      cloud(254, 290, 66, '#6B3F6E') +
      things(['balloon', 282, 120, 56], ['two-hump-camel', 40, 570, 84], ['cactus', 298, 600, 60]),
  ),
  'subject_pic_book_switch.png': still(
    130,
    110,
    () =>
      `<ellipse cx="65" cy="100" rx="44" ry="8" fill="#000" fill-opacity=".12"/>` +
      motif('open-book', 25, 0, 80) +
      box(17, 66, 96, 34, 17, colour.accent) +
      sign('arrows-clockwise-bold', 26, 74, 18, colour.white) +
      text('换一组', 78, 89, 16, colour.white),
  ),
};

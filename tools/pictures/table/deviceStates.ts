/*
 * Draws the pictures that show how a device fares: being searched for, found, upgraded, shown with
 * a guide, or cut off. The table maps a file name to a picture made by still or emblem from a size
 * and a function. That function joins strings of SVG, where later strings cover earlier ones, so
 * the ground comes first, the device next, and badges or fingers last. The helpers before the
 * table return such strings and keep no state.
 */
import { colour } from '../colours.ts';
import { device, type Mood } from '../devices.ts';
import { sign } from '../icons.ts';
import { type PictureTable, still } from '../picture.ts';
import { phone, ripples, sadStage, stage, travellingDots } from '../props.ts';
import { centred, circle, emblem, sceneBody, stroke } from '../shapes.ts';

/**
 * Fixes the model and its colour, so an entry picks just mood, place and size. In the found
 * picture x is half of what the device leaves free: (345 - 110) / 2 = 117.5, hence 118.
 */
const x3 = (mood: Mood, x: number, y: number, size: number) => device('x3', 'orange', mood, x, y, size);
/**
 * Here x and y are the middle, while sign starts at its corner, so the sign goes back by 0.32 of
 * the size, half of its side of 0.64. Change both factors together or it slips off centre. With
 * size 30 at 222, 62 the white ring has radius 18, the disc 15, and the sign starts at 212.4, 52.4
 * and is 19.2 wide.
 */
const badge = (name: string, x: number, y: number, size: number, ink: string) =>
  circle(x, y, size / 2 + 3, colour.white) +
  circle(x, y, size / 2, ink) +
  sign(name, x - size * 0.32, y - size * 0.32, size * 0.64, colour.white);

/** A finger that presses a key. */
const finger = (x: number, y: number, size: number) => sign('hand-pointing-fill', x, y, size, colour.title);

/**
 * One half of a pair on a ground 100 units wide. The earphone picture draws it again under a
 * mirror that turns x into 100 - x, so the head at 26 lands at 74. Keep the shapes left of 50, or
 * the halves overlap. The colour.yellow shapes lie a little up and left over the #F5B800 ones,
 * which leaves a rim at the right.
 */
const earbud =
  stroke('M34 36V80', '#F5B800', 13) +
  stroke('M32 36V78', colour.yellow, 12) +
  circle(27, 30, 20, '#F5B800') +
  circle(26, 28, 19, colour.yellow) +
  `<ellipse cx="17" cy="28" rx="7" ry="12" fill="${colour.title}" transform="rotate(12 17 28)"/>` +
  circle(32, 79, 2.5, colour.white);

/**
 * Some entries hold numbers that hang together. The upgrade bar covers 116 to 186 of a track from
 * 116 to 228, or 70 of 112 units. The code boxes stand 36 apart from 172, so the fourth spans 280
 * to 310 and the caret at 295 is in its middle; with another count of boxes, the index 3, the
 * asterisks and the caret must change too.
 */
export const deviceStates: PictureTable = {
  'icon_ble_device_not_found.png': still(53, 100, () =>
    phone(
      0,
      0,
      100,
      sign('bluetooth-slash-bold', -16, -26, 32, colour.warning) +
        stroke('M-8 24Q0 17 8 24', colour.warning, 3.5) +
        circle(-8, 14, 2.5, colour.warning) +
        circle(8, 14, 2.5, colour.warning),
    ),
  ),
  'x3_scan_not_found.png': still(53, 100, () => x3('sad', 0, 44, 53) + sign('question-bold', 9, 2, 36, colour.warning)),
  'x3_scaning.png': still(
    345,
    200,
    () =>
      stage() +
      phone(74, 48, 112, sign('magnifying-glass-bold', -15, -15, 30, colour.accent)) +
      travellingDots(146, 104, 48, colour.accent, 0.5, 4) +
      x3('curious', 202, 60, 96),
  ),
  'x3_scan_found.png': still(
    345,
    200,
    () =>
      stage() +
      ripples(172, 104, 56, 96, colour.accent, 0.34) +
      x3('happy', 118, 50, 110) +
      badge('check-bold', 222, 62, 30, colour.green),
  ),
  'x3_upgrading.png': still(
    345,
    200,
    () =>
      stage() +
      x3('happy', 118, 50, 110) +
      badge('arrow-up-bold', 222, 62, 30, colour.accent) +
      stroke('M116 182H228', '#FFDF8A', 7) +
      stroke('M116 182H186', colour.accent, 7),
  ),
  'x3_upgrade_success.png': still(
    345,
    200,
    () => stage() + x3('proud', 121, 76, 98) + badge('check-bold', 216, 88, 30, colour.green),
  ),
  'x3_upgrade_fail.png': still(
    345,
    200,
    () => sadStage() + x3('sad', 121, 76, 98) + badge('x-bold', 216, 88, 30, colour.warning),
  ),
  'x3_guide_upgrade_1.png': still(
    345,
    200,
    () => stage() + x3('happy', 108, 44, 124) + badge('power-bold', 214, 84, 34, colour.accent) + finger(200, 86, 52),
  ),
  'x3_guide_upgrade_2.png': still(
    345,
    200,
    () =>
      stage() +
      x3('happy', 72, 44, 124) +
      badge('bluetooth-bold', 232, 92, 44, colour.blue) +
      stroke('M138 156Q170 172 206 120', colour.accent, 3) +
      finger(220, 106, 52),
  ),
  'icon_config_found_y1.jpeg': still(
    345,
    200,
    () =>
      stage() +
      ripples(172, 106, 56, 96, colour.accent, 0.34) +
      device('y1', 'yellow', 'happy', 118, 52, 108) +
      badge('check-bold', 222, 62, 30, colour.green),
  ),
  'icon_config_code_input.png': still(
    345,
    200,
    () =>
      stage() +
      device('y1', 'yellow', 'curious', 44, 56, 108) +
      ['8', 'K', '3', 'V']
        .map(
          (_, index) =>
            `<rect x="${172 + index * 36}" y="88" width="30" height="38" rx="8" fill="#fff" stroke="${index === 3 ? colour.accent : '#FFDF8A'}" stroke-width="2"/>`,
        )
        .join('') +
      [0, 1, 2].map((index) => sign('asterisk-bold', 177 + index * 36, 97, 20, colour.title)).join('') +
      stroke('M295 99V115', colour.accent, 2),
  ),
  'icon_config_scroll_tip.png': still(
    100,
    100,
    () =>
      stroke('M36 30L50 18L64 30', '#FFDF8A', 4) +
      stroke('M36 44L50 32L64 44', colour.accent, 4) +
      sign('hand-pointing-fill', 25, 46, 50, colour.accent),
  ),
  'icon_device_offline.png': still(200, 133, () =>
    centred(
      200,
      133,
      sceneBody({
        // The scene hands in place and size, so the device has no numbers of its own here. The 200
        // and 133 given to centred repeat the size given to still and must change with it.
        main: (x, y, size) => device('k1', 'grey', 'asleep', x, y, size),
        mark: 'wifi-slash-bold',
        tone: 'grey',
      }),
    ),
  ),
  'icon_device_cabin.png': emblem(
    (x, y, size) =>
      `<g transform="translate(${x} ${y}) scale(${size / 100})"><path d="M12 86Q12 76 24 76H76Q88 76 88 86V94Q88 98 84 98H16Q12 98 12 94Z" fill="#CBD5E0"/><path d="M20 76Q50 88 80 76V80Q50 92 20 80Z" fill="#A3B1C0"/>${device('watch', 'yellow', 'asleep', 14, 6, 74)}${sign('lightning-fill', 41, 81, 17, colour.accent)}</g>`,
    100,
  ),
  'icon_device_earphone.png': emblem(
    (x, y, size) =>
      `<g transform="translate(${x} ${y}) scale(${size / 100})">${earbud}<g transform="translate(100 0) scale(-1 1)">${earbud}</g></g>`,
    100,
  ),
  'device_upgrade.png': still(160, 120, () =>
    centred(
      160,
      120,
      sceneBody({ main: (x, y, size) => device('k1', 'yellow', 'curious', x, y, size), mark: 'arrow-up-bold' }),
    ),
  ),
  'device_home_no_baby.png': still(160, 120, () =>
    centred(
      160,
      120,
      sceneBody({ main: (x, y, size) => device('k1', 'yellow', 'happy', x, y, size), mark: 'plus-bold' }),
    ),
  ),
};

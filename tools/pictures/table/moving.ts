/*
 * Draws the pictures that move in a loop. Each is a function of one moment, at, which runs from 0
 * to 1 over the loop and gives the whole SVG for that moment; moving adds size, seconds and number
 * of frames. Nothing is remembered between moments, so a motion must be worked out from at alone
 * and end where it began, or the loop jumps. The pairing pictures share one size and length, and
 * their makers take a Kind to repeat a scene for several devices.
 */
import { mark } from '../brand.ts';
import { colour } from '../colours.ts';
import { type DeviceName, device, type LookName, type Mood } from '../devices.ts';
import { motif, sign } from '../icons.ts';
import type { Moving, PictureTable } from '../picture.ts';
import { confetti, phone, ripples, sadStage, stage, travellingDots } from '../props.ts';
import { circle, stroke } from '../shapes.ts';

const turn = Math.PI * 2;
/**
 * Swings between -1 and 1 and is at 1 when at is 0.25. Keep times a whole number, so that the end
 * of the loop meets its start.
 */
const wave = (at: number, times = 1) => Math.sin(at * turn * times);
/**
 * Goes from 0 up to 1 at the half and back to 0, never below. Given at * 2 it hops twice in a
 * loop; given at + 0.5 it starts and ends at the top.
 */
const hop = (at: number) => Math.abs(Math.sin(at * Math.PI));
/**
 * Keeps two decimals, so the SVG stays short and a sine's leftover such as 1.2e-16 becomes 0.
 */
const round = (value: number) => Math.round(value * 100) / 100;

/**
 * The last argument is a moment on the same scale as at. When pairing passes on undefined, the
 * 0.25 here still applies.
 */
function moving(width: number, height: number, seconds: number, draw: (at: number) => string, stillAt = 0.25): Moving {
  // Each moment of a large picture weighs; a small one can afford to be smoother.
  const perSecond = width > 160 ? 20 : 30;
  // A pairing picture gets 1.6 * 20 = 32 frames, the hopping face 0.8 * 30 = 24. A width of
  // exactly 160 still counts as small.
  return { width, height, seconds, frames: Math.round(seconds * perSecond), draw, stillAt };
}

/** Fills the head of the pairing pages. */
const pairing = (draw: (at: number) => string, stillAt?: number) => moving(345, 200, 1.6, draw, stillAt);

/**
 * A shape and its colour, kept together so that the three pairing makers need one argument for the
 * device.
 */
interface Kind {
  name: DeviceName;
  look: LookName;
}
const k1: Kind = { name: 'k1', look: 'yellow' };
const k2: Kind = { name: 'k2', look: 'blue' };
const w: Kind = { name: 'watch', look: 'yellow' };
const y1: Kind = { name: 'y1', look: 'yellow' };

/**
 * Rounds the place, since motion gives long fractions; the size goes through as it is.
 */
const drawn = ({ name, look }: Kind, mood: Mood, x: number, y: number, size: number) =>
  device(name, look, mood, round(x), round(y), size);

/** The device rests most of the time and nods twice in a loop. */
const binding = (kind: Kind) =>
  pairing(
    (at) =>
      stage() +
      phone(72, 50, 112, sign('link-bold', -15, -15, 30, colour.accent)) +
      travellingDots(144, 106, 50, colour.accent, at) +
      drawn(kind, 'curious', 206, 60 + wave(at) * 2, 98),
    0.1,
  );

/**
 * Hops twice in a loop, from 58 up to 46, as a smaller y is higher. At 0.25 the first hop is at
 * its top, so that moment shows the device in the air.
 */
const bindingDone = (kind: Kind) =>
  pairing((at) => stage() + confetti(172, 92, 100, at) + drawn(kind, 'proud', 112, 58 - hop(at * 2) * 12, 120), 0.25);

const bindingFailed = (kind: Kind) =>
  pairing((at) => {
    // Swings three times as fast as the loop and fades out by its half: at 1/12 it is 1 * 3 * 5/6
    // = 2.5. Without the Math.max the factor would go below zero after the half and the shaking
    // would grow again. At 0, the moment given as stillAt, the device stands straight.
    const shake = wave(at, 3) * 3 * Math.max(0, 1 - at * 2);
    return (
      sadStage() +
      drawn(kind, 'sad', 112 + shake, 56, 120) +
      circle(228, 74, 18, colour.white) +
      circle(228, 74, 15, colour.warning) +
      sign('link-break-bold', 218, 64, 20, colour.white)
    );
  }, 0);

/** The app's own face hops on the spot; it shows on light pages and on the dark waiting box. */
const hoppingFace = (size: number) =>
  moving(size, size, 0.8, (at) => {
    // The numbers below belong to a square of 90, whatever size is asked for.
    const scale = size / 90;
    const height = hop(at);
    // Acts only near the ground, where height is under 0.18, and is greatest on landing: 0.18 *
    // 0.6 = 0.108.
    const squash = Math.max(0, 0.18 - height) * 0.6;
    // What the face gains in width it loses in height, about 48.8 by 39.2 on landing. The
    // translate below takes off half the width and the full height, so the middle stays at 45 and
    // the foot at 76.
    const [width, tall] = [44 * (1 + squash), 44 * (1 - squash)];
    return (
      `<g transform="scale(${scale})">` +
      `<ellipse cx="45" cy="78" rx="${round(20 - height * 8)}" ry="3.500" fill="#98A5B3" fill-opacity="${round(0.5 - height * 0.25)}"/>` +
      `<g transform="translate(${round(45 - width / 2)} ${round(76 - tall - height * 24)}) scale(${round(width / 44)} ${round(tall / 44)})">${mark(0, 0, 44)}</g></g>`
    );
  });

/**
 * Takes the ground as a function and puts its string first, so that it lies under the rest.
 */
const banner = (ground: () => string, draw: (at: number) => string) => pairing((at) => ground() + draw(at));

/**
 * Entries that don't use a maker keep to the same rule for loops: the ring turns a full 360
 * degrees, and the three waiting dots follow one wave, each 0.14 of the loop after the one before.
 */
export const movingPictures: PictureTable = {
  'loading_data.gif': hoppingFace(90),
  'header_refresh.gif': hoppingFace(70),
  'cm_loading.gif': moving(
    160,
    90,
    1.6,
    (at) =>
      phone(8, 6, 78, sign('bluetooth-bold', -16, -16, 32, colour.blue)) +
      travellingDots(58, 46, 32, colour.blue, at, 3) +
      device('k1', 'yellow', 'happy', 92, 12, 68),
  ),
  'ai_chat_loading.gif': moving(36, 16, 1, (at) =>
    [0, 1, 2]
      .map((dot) => circle(7 + dot * 11, round(10 - Math.max(0, wave(at - dot * 0.14)) * 5), 3.2, colour.accent))
      .join(''),
  ),
  'icon_activate_loading.gif': moving(
    18,
    18,
    0.8,
    (at) =>
      `<g transform="rotate(${round(at * 360)} 9 9)"><circle cx="9" cy="9" r="7" fill="none" stroke="${colour.accent}" stroke-opacity=".3" stroke-width="2.200"/>${stroke('M9 2A7 7 0 0 1 16 9', colour.accent, 2.2)}</g>`,
  ),
  'ble_wifi.gif': pairing((at) => {
    // Only the upper half of the wave counts, so the keys go in during the first half of the loop
    // and rest in the second. At 0.25 their radii shrink from 13 to 11 and from 10 to 8.
    const press = Math.max(0, wave(at));
    return (
      stage() +
      device('k1', 'yellow', 'happy', 52, 30, 150) +
      circle(127, 145.5, 13 - press * 2, colour.warning, 0.85) +
      sign('house-simple-fill', 118, 136.5, 18, colour.white) +
      circle(96, 145.5, 10 - press * 2, colour.warning, 0.85) +
      sign('minus-bold', 89, 138.5, 14, colour.white) +
      ripples(258, 98, 30, 56, colour.blue, at, 2) +
      circle(258, 98, 30, colour.blue) +
      sign('bluetooth-bold', 238, 78, 40, colour.white)
    );
  }),
  'gif_config_scaning.gif': pairing((at) => {
    // Leads the glass once round a flat oval, 12 to each side and 8 up and down, starting at the
    // right.
    const [x, y] = [round(Math.cos(at * turn) * 12), round(Math.sin(at * turn) * 8)];
    return (
      stage() +
      ripples(172, 104, 62, 92, colour.accent, at, 2) +
      phone(142, 44, 118) +
      motif('magnifying-glass-tilted-left', 146 + x, 78 + y, 46)
    );
  }),
  'gif_config_device_not_found.gif': pairing(
    (at) =>
      sadStage() +
      device('k1', 'grey', 'sad', 122, 62, 104) +
      sign('question-bold', 214, round(42 - hop(at) * 8), 40, colour.warning) +
      sign('question-bold', 90, round(66 - hop(at + 0.5) * 6), 26, '#FFB59B'),
  ),
  'gif_config_binding.gif': binding(y1),
  'gif_config_binding_k1.gif': binding(k1),
  'gif_config_binding_k2.gif': binding(k2),
  'gif_config_binding_w.gif': binding(w),
  'gif_icon_config_bind_success_y1.gif': bindingDone(y1),
  'gif_config_bind_success_k1.gif': bindingDone(k1),
  'gif_config_bind_success_k2.gif': bindingDone(k2),
  'gif_config_bind_success_w.gif': bindingDone(w),
  'gif_icon_config_bind_fail_y1.gif': bindingFailed(y1),
  'gif_config_bind_fail_k1.gif': bindingFailed(k1),
  'gif_config_bind_fail_k2.gif': bindingFailed(k2),
  'gif_config_bind_fail_w.gif': bindingFailed(w),
  // Words stand in the upper part of these three.
  'icon_config_running.gif': banner(
    stage,
    (at) =>
      phone(86, 72, 96, sign('wifi-high-bold', -15, -15, 30, colour.accent)) +
      travellingDots(148, 122, 44, colour.accent, at) +
      device('k1', 'yellow', 'curious', 202, 80, 88),
  ),
  'icon_config_success.gif': banner(
    stage,
    (at) =>
      ripples(172, 122, 34, 62, colour.green, at, 2) +
      circle(172, 122, 34, colour.green) +
      stroke('M157 123L168 134L189 111', colour.white, 7),
  ),
  'icon_config_failure.gif': banner(
    sadStage,
    (at) =>
      ripples(172, 122, 34, 62, colour.warning, at, 2) +
      circle(172, 122, 34, colour.warning) +
      stroke('M160 110L184 134M184 110L160 134', colour.white, 7),
  ),
  'icon_course_end.gif': moving(
    240,
    160,
    1.6,
    (at) =>
      circle(120, 84, 62, '#FFF5D1') +
      confetti(120, 76, 92, at) +
      motif('graduation-cap', 76, round(34 - hop(at * 2) * 8), 88),
  ),
};

/** The families of device models. */
export const DeviceClass = {
  normal: 0,
  small: 1,
  cartoon: 2,
  water: 3,
  pro: 4,
  read: 5,
  f2: 6,
  d1s: 7,
  d2: 8,
  k1: 9,
  max: 10,
  x1: 11,
  h1: 12,
  none: 13,
} as const;
/**
 * One of the numbers above; it shares the const's name, so one import brings both.
 */
export type DeviceClass = (typeof DeviceClass)[keyof typeof DeviceClass];

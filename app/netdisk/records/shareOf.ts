import type { ShareParams } from '../params';

const HANDED_ON = [
  'uid',
  'isCreated',
  'shortURL',
  'spwd',
  'pwd',
  'shareid',
  'shareUk',
  'link',
  'expiredAt',
  'spaceId',
] as const satisfies (keyof ShareParams)[];

/** The share itself, as every page of it hands it on to the next one. Which folder is shown, each page says itself. */
export const shareOf = (params: ShareParams): ShareParams =>
  Object.fromEntries(HANDED_ON.flatMap((name) => (params[name] === undefined ? [] : [[name, params[name]]])));

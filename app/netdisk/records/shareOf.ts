import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import type { Id } from '@/framework/records/Id';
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

const isMissing = (value: unknown): boolean => value === undefined || value === null;

/** The share itself, as every page of it hands it on to the next one. Which folder is shown, each page says itself. */
export const shareOf = (params: { [Name in keyof ShareParams]: ShareParams[Name] | null }): ShareParams =>
  Object.fromEntries(HANDED_ON.flatMap((name) => (isMissing(params[name]) ? [] : [[name, params[name]]])));

/** For a page that only knows which saved space it shows: what the net disk needs to open it. Nothing where it is gone. */
export async function completeShare(params: ShareParams, uk: Id): Promise<ShareParams | undefined> {
  const { data } = await BaiduApi.getShareDetail(params.uid ?? '', uk);
  if (!data) return undefined;
  const { link, shortUrl: shortURL, spwd, shareUk, shareId: shareid } = data;
  return { ...shareOf(params), ...shareOf({ link, shortURL, spwd, shareUk, shareid }) };
}

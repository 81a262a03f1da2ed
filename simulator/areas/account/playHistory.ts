import dayjs from 'dayjs';
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import { page } from '../../server/answers';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { type Play, playsOf } from '../../world/plays';

/** Albums and tracks name the days in their own ways. */
const ALBUM_DAY = 'YYYYMMDD';
const TRACK_DAY = 'YYYY-MM-DD';

const isWithin =
  (unit: 'month' | 'day', time: string) =>
  ({ start }: Play): boolean =>
    dayjs(start).isSame(dayjs(time), unit);

/** The newest day first, as the plays are. */
function groupByDay(plays: readonly Play[], format: string): [day: string, plays: Play[]][] {
  return [...Map.groupBy(plays, ({ start }) => dayjs(start).format(format))];
}

/** One record for each, with its latest play. */
function latestOf(plays: readonly Play[], idOf: (play: Play) => number): Play[][] {
  return [...Map.groupBy(plays, idOf).values()];
}

const describeAlbums = (plays: readonly Play[]) =>
  latestOf(plays, ({ track }) => track.album.albumId).map(([latest]) => {
    const { track, duration, start } = latest!;
    const { uid, name, album } = track;
    const lastPlayTrack = { uid, name, duration, trackDuration: track.duration };
    return { ...album, lastPlayTrack, createTime: timeText(start) };
  });

const describeTracks = (plays: readonly Play[]) =>
  latestOf(plays, ({ track }) => track.uid).map((repeats) => {
    const { track, duration, start } = repeats[0]!;
    const { uid, name, album } = track;
    return {
      uid,
      name,
      coverUrl: album.coverUrl,
      albumId: album.albumId,
      appName: album.appName,
      playPercent: Math.round((duration * 100) / track.duration),
      playDuration: duration,
      repeat: repeats.length,
      playable: album.playable,
      start: timeText(start),
    };
  });

/** The days on which the device has played something, as the pages of one day get them. */
export const playedDays = (plays: readonly Play[]) => ({
  album: groupByDay(plays, ALBUM_DAY).map(([day]) => day),
  track: groupByDay(plays, TRACK_DAY).map(([day]) => day),
});

/** What the device has played, by month and day. */
export function answerPlayHistory(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_ALBUM_PLAY_HISTORY_OF_MONTH,
      answerTo(AccountApi.getAlbumPlayHistoryOfMonth, ({ query: { month = '' }, world }) => {
        const plays = playsOf(world).filter(isWithin('month', `${month.slice(0, 4)}-${month.slice(4)}-01`));
        return { datas: groupByDay(plays, ALBUM_DAY).map(([date, day]) => ({ date, albums: describeAlbums(day) })) };
      }),
    )
    .on(
      'GET',
      accountPaths.GET_TRACK_PLAY_HISTORY_OF_MONTH,
      answer(({ query: { month }, world }) => {
        const plays = playsOf(world).filter(isWithin('month', `${month}-01`));
        return {
          daily: groupByDay(plays, TRACK_DAY).map(([date, day]) => ({ date, slices: describeTracks(day) })),
          month: { duration: plays.reduce((sum, { duration }) => sum + duration, 0), playCnt: plays.length },
        };
      }),
    )
    .on(
      'GET',
      accountPaths.GET_ALBUM_PLAY_HISTORY_OF_DAY,
      answerTo(AccountApi.getAlbumPlayHistoryOfDay, ({ query: { date = '', offset, limit }, world }) => {
        const albums = describeAlbums(playsOf(world).filter(isWithin('day', date)));
        return { datas: page(albums, { offset: Number(offset), limit: Number(limit) }), count: albums.length };
      }),
    )
    .on(
      'GET',
      accountPaths.GET_TRACK_PLAY_HISTORY_OF_DAY,
      answerTo(AccountApi.getTrackPlayHistoryOfDay, ({ query: { day = '' }, world }) => ({
        slices: describeTracks(playsOf(world).filter(isWithin('day', day))),
      })),
    );
}

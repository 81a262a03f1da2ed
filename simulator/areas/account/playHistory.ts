/*
 * Answers the play history of albums and tracks, for a whole month or for one day. Each handler
 * filters the world's plays by time, and the month handlers then group them by day. Within a day,
 * the plays of the same album or track are merged into one record. No handler sorts: the order of
 * days and records follows from the order of the plays, which must come newest first.
 */
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import { page } from '../../server/answers';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { type Play, playsOf } from '../../world/plays';
import { albumOf, describeAlbum, describeTrack, playsOfEach, trackOf } from './playedRecords';

/** Albums and tracks name the days in their own ways. */
const ALBUM_DAY = 'YYYYMMDD';
const TRACK_DAY = 'YYYY-MM-DD';

/**
 * Takes the unit and time first and returns the test for filter. Comparing by month also compares
 * the year, so January 2023 doesn't match January 2024.
 */
const isWithin =
  (unit: 'month' | 'day', time: string) =>
  ({ start }: Play): boolean =>
    serverTime(start).isSame(serverTime(time), unit);

/** The newest day first, as the plays are. */
function groupByDay(plays: readonly Play[], format: string): [day: string, plays: Play[]][] {
  // Map.groupBy keeps its keys in the order in which they first turn up, so the days stay in the
  // order of the plays.
  return [...Map.groupBy(plays, ({ start }) => serverTime(start).format(format))];
}

/**
 * The first play of a group is the latest one, and a group has at least one play, so the assertion
 * holds.
 */
const describeAlbums = (plays: readonly Play[]) =>
  playsOfEach(plays, albumOf).map(([latest]) => ({
    ...describeAlbum(latest!),
    createTime: timeText(serverTime(latest!.start)),
  }));

const describeTracks = (plays: readonly Play[]) =>
  playsOfEach(plays, trackOf).map((repeats) => {
    // The newest play gives the progress and start time, while repeat counts the plays in the
    // given list, which covers one day here.
    const latest = repeats[0]!;
    return {
      ...describeTrack(latest),
      uid: trackOf(latest),
      repeat: repeats.length,
      start: timeText(serverTime(latest.start)),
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
        // The album page sends the month without a dash: 202403 becomes 2024-03-01, a full date
        // that serverTime can read.
        const plays = playsOf(world).filter(isWithin('month', `${month.slice(0, 4)}-${month.slice(4)}-01`));
        return { datas: groupByDay(plays, ALBUM_DAY).map(([date, day]) => ({ date, albums: describeAlbums(day) })) };
      }),
    )
    .on(
      'GET',
      accountPaths.GET_TRACK_PLAY_HISTORY_OF_MONTH,
      answer(({ query: { month }, world }) => {
        // The month has its dash already here, so 2024-03 needs just the day.
        const plays = playsOf(world).filter(isWithin('month', `${month}-01`));
        // The totals count single plays, not merged tracks: a track played three times is one
        // slice with repeat 3, but adds 3 to playCnt.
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
        // Merging comes before paging, so that count and offset refer to albums and an album can't
        // turn up on two pages.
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

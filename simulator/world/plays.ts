import { samplePicture } from '../media/sampleMedia';
import { momentOf, serverTime } from './clocks';
import type { World } from './World';

interface SimulatedAlbum {
  albumId: number;
  name: string;
  coverUrl: string;
  /** The device's app that plays it. */
  pkgName: string;
  appName: string;
  /** The phone can play it too. */
  playable: boolean;
}

export interface SimulatedTrack {
  uid: number;
  name: string;
  /** How long it is, in seconds. */
  duration: number;
  album: SimulatedAlbum;
}

/** One time that a device has played a track. */
export interface Play {
  deviceId: number;
  track: SimulatedTrack;
  /** In milliseconds. */
  start: number;
  /** How long it was listened to, in seconds. */
  duration: number;
}

const OWN_PLAYER = { pkgName: 'com.vlk.n.album', appName: '听故事', playable: true };
const OTHER_APP = { pkgName: 'com.calmora.kids', appName: 'Calmora', playable: false };

const ALBUMS: [name: string, player: typeof OWN_PLAYER, tracks: string[]][] = [
  ['森林里的小故事', OWN_PLAYER, ['小熊的蜂蜜罐', '会唱歌的蘑菇', '刺猬先生搬家', '月亮掉进池塘里']],
  ['英文儿歌100首', OWN_PLAYER, ['Rain, Rain, Go Away', 'Five Little Ducks', 'The Wheels on the Bus']],
  ['唐诗三十首', OWN_PLAYER, ['春晓', '静夜思', '咏鹅']],
  ['自然小百科', OTHER_APP, ['为什么天空是蓝色的', '蚂蚁怎么认路']],
];

/** What there is to listen to on the family's devices. */
export const tracks: readonly SimulatedTrack[] = ALBUMS.flatMap(([name, player, trackNames], index) => {
  const album = { albumId: 4101 + index, name, coverUrl: samplePicture('album', name), ...player };
  return trackNames.map((trackName, number) => ({
    uid: album.albumId * 10 + number,
    name: trackName,
    duration: 150 + ((index * 7 + number * 5) % 9) * 20,
    album,
  }));
});

const DAYS = 75;
const DAY_MS = 24 * 3600 * 1000;
const FIRST_HOUR = 8;
const TRACK_AND_PAUSE_MS = 7 * 60 * 1000;

/** What a device has played in the last weeks, the latest first. Some days it was silent. */
export function createPlays(deviceId: number, first: number, now = Date.now()): Play[] {
  const plays: Play[] = [];
  for (let day = 0; day < DAYS; day++) {
    if (day % 6 === 4) continue;
    const count = 3 + ((day * 5 + first) % 6);
    for (let number = 0; number < count; number++) {
      const track = tracks[(first + day * 3 + number * 2) % tracks.length]!;
      const usual = serverTime(now - day * DAY_MS)
        .hour(FIRST_HOUR + number * 2)
        .minute((day * 7 + number * 13) % 60)
        .startOf('minute');
      // Also early in the morning it has played something today.
      const start = Math.min(momentOf(usual), now - (count - number) * TRACK_AND_PAUSE_MS);
      const share = [1, 0.4, 0.75, 1][(day + number) % 4]!;
      plays.push({ deviceId, track, start, duration: Math.round(track.duration * share) });
    }
  }
  return plays.sort((a, b) => b.start - a.start);
}

/** Of the current device. */
export const playsOf = ({ plays, isEmpty, currentDeviceId }: World): Play[] =>
  isEmpty ? [] : plays.filter(({ deviceId }) => deviceId === currentDeviceId);

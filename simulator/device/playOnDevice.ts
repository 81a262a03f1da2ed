import { blackListOf } from '../areas/content/blackList';
import { type SimulatedTrack, tracks } from '../world/plays';
import { currentDevice, type World } from '../world/World';
import { playerOf } from './DevicePlayer';

/** Records of many pages: each names a track in its own way. */
type LooseTrack = Record<string, unknown>;

const USUAL_DURATION = 180;

function toTrack(record: LooseTrack): SimulatedTrack {
  const uid = Number(record.uid ?? record.trackId ?? record.id);
  const known = tracks.find((track) => track.uid === uid);
  if (known) return known;
  const { name, trackName, title, coverUrl = '', duration, albumId = 0, albumName } = record;
  const trackTitle = String(name ?? trackName ?? title ?? '新的内容');
  return {
    uid,
    name: trackTitle,
    duration: Number(duration) || USUAL_DURATION,
    album: {
      albumId: Number(albumId),
      name: String(albumName ?? trackTitle),
      coverUrl: String(coverUrl),
      pkgName: 'com.vlk.n.album',
      appName: '听故事',
      playable: true,
    },
  };
}

/**
 * The current device plays these tracks at once, but none of an album on the black list. Answers false when it can't be
 * reached.
 */
export function playOnDevice(world: World, records: readonly object[], index = 0): boolean {
  if (!currentDevice(world)?.isOnline) return false;
  const tracks = records.map((record) => toTrack(record as LooseTrack));
  const isAllowed = ({ album }: SimulatedTrack) => !blackListOf(world).includes(album.albumId);
  playerOf(world).play(tracks.filter(isAllowed), tracks.slice(0, index).filter(isAllowed).length);
  return true;
}

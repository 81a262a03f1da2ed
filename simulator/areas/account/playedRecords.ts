import type { Play } from '../../world/plays';

/** What was played, each with all its plays: the newest first. */
export const playsOfEach = (plays: readonly Play[], idOf: (play: Play) => number): Play[][] => [
  ...Map.groupBy(plays, idOf).values(),
];

export const albumOf = ({ track }: Play): number => track.album.albumId;

export const trackOf = ({ track }: Play): number => track.uid;

/** Pages name the track and the time in their own ways. */
export function describeTrack({ track, duration }: Play) {
  const { name, album } = track;
  return {
    name,
    coverUrl: album.coverUrl,
    albumId: album.albumId,
    appName: album.appName,
    playPercent: Math.round((duration * 100) / track.duration),
    playDuration: duration,
    playable: album.playable,
  };
}

export function describeAlbum({ track, duration }: Play) {
  const { uid, name, album } = track;
  return { ...album, lastPlayTrack: { uid, name, duration, trackDuration: track.duration } };
}

import { Entity } from '@/framework/records/Entity';
import type { PushRecord } from './PushRecord';

/** Stands for a time played that the server doesn't know. */
const SHORTEST_PLAY = 0.1;

/** A track that the device has played. */
export class TrackPlayLogEntity extends Entity {
  uid = 0;
  /** The latest plays name the track so, the plays of a day only have the `uid`. */
  trackId = 0;
  name = '';
  coverUrl = '';
  albumId = 0;
  /** The app of the device that played it. */
  appName = '';
  playPercent = 0;
  playDuration = 0;
  repeat = 0;
  playable = true;
  start: string | number = '';

  protected override complete(): void {
    this.trackId ||= this.uid;
  }

  get pushRecord(): PushRecord {
    const { trackId: uid, playPercent, playDuration } = this;
    const duration = playPercent > 0 ? (playDuration || SHORTEST_PLAY) / (playPercent / 100) : 0;
    return { uid, lastPlayPercent: playPercent, duration };
  }
}

import { Entity } from '@/framework/records/Entity';
import type { PushRecord } from './PushRecord';

/** The device's own player. Albums of other apps have no page on the phone. */
const OWN_PLAYER = 'com.vlk.n.album';

interface LastPlayTrack {
  uid: number;
  name?: string;
  /** How much of it was played. */
  duration?: number;
  /** How long it is. */
  trackDuration?: number;
}

/** An album that the device has played. */
export class AlbumPlayLogEntity extends Entity {
  albumId = 0;
  name = '';
  coverUrl = '';
  /** The app of the device that played it. */
  pkgName = '';
  playable = true;
  lastPlayTrack: LastPlayTrack | undefined = undefined;
  createTime: string | number = '';

  get hasPage(): boolean {
    return this.pkgName === OWN_PLAYER;
  }

  get pushRecord(): PushRecord {
    const { uid = 0, duration: played = 0, trackDuration = 0 } = this.lastPlayTrack ?? {};
    const isStarted = played > 0 && trackDuration > 0;
    return {
      uid,
      lastPlayPercent: isStarted ? Math.floor((played * 100) / trackDuration) : 0,
      duration: trackDuration,
    };
  }
}

import { Entity } from '@/framework/records/Entity';

class PlayedTrack extends Entity {
  name = '';
}

/** What the device tells of its player. */
export class PlayNotice extends Entity {
  state = '';
  track = new PlayedTrack();

  protected override complete(): void {
    this.track = PlayedTrack.entityWithObject(this.track);
  }
}

/** What the device tells of its battery, old devices also of their child lock. */
export class PlayInfoNotice extends Entity {
  power = 0;
  charge: number | string = 0;
  childLock: boolean | string | undefined = undefined;
}

import { Entity } from '@/framework/records/Entity';
import { ServerRow } from './ServerRow';

/** Something that the child opens from the simple launcher. */
export class SimpleModeEntrance extends ServerRow {
  tips = '';
}

export class SimpleModeEntranceGroup extends Entity {
  code = '';
  name = '';
  entrances: SimpleModeEntrance[] = [];

  protected override complete(): void {
    this.entrances = SimpleModeEntrance.entitysWithArray(this.entrances);
  }

  /** These stand on the launcher's first screen. */
  get isOnMainScreen(): boolean {
    return this.code === 'DISPLAY_PORTAL';
  }
}

/** What the server arranges for the simple launcher. */
export class SimpleModeOptions extends Entity {
  entranceGroups: SimpleModeEntranceGroup[] = [];
  /** Explains the automatic cache. */
  cacheTips = '';

  protected override complete(): void {
    this.entranceGroups = SimpleModeEntranceGroup.entitysWithArray(this.entranceGroups);
  }
}

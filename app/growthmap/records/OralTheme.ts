import { Entity } from '@/framework/records/Entity';

/** One sentence that the child has read aloud. */
export class OralLog extends Entity {
  _id = '';
  text = '';
  overall = 0;
  /** Empty when the recording was not kept. */
  recordUrl = '';

  /** What the tracker knows it by. */
  get uid(): string {
    return this._id;
  }
}

/** A theme that the child has practised. */
export class OralTheme extends Entity {
  name = '';
  logs: OralLog[] = [];

  protected override complete(): void {
    this.logs = OralLog.entitysWithArray(this.logs);
  }
}

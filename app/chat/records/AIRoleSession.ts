import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One conversation of the child with an AI role. */
export class AIRoleSession extends Entity {
  sessionId: Id = '';
  type = '';
  /** Of the role. */
  name = '';
  cover = '';
  created = '';
}

export class AIRoleSessionDay extends Entity {
  day = '';
  records: AIRoleSession[] = [];

  protected override complete(): void {
    this.records = AIRoleSession.entitysWithArray(this.records);
  }
}

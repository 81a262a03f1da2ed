import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** What is collected of one kind, why, and how often it was. */
export class CollectionDetail extends Entity {
  description = '';
  jump: JumpRecord | undefined = undefined;
  purpose = '';
  sceneDesc = '';
  collectedCnt: number | undefined = undefined;
}

import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** A row that the server makes up: what it is called and where it leads. */
export class ServerRow extends Entity {
  code = '';
  name = '';
  iconUrl = '';
  jump: JumpRecord | undefined = undefined;
  /** How much there is to see behind it. */
  count = 0;
}

import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** A folder that the device has downloaded. */
export class DownloadedFolder extends Entity {
  uid: Id = '';
  name = '';
  path = '';
  uk: Id = '';
}

/** One file of such a folder. */
export class DownloadedFile extends Entity {
  uid: Id = '';
  name = '';
  path = '';
  status: 'EXECUTING' | 'FAILED' | 'FINISHED' | '' = '';
  isdir = 0;
}

import { Entity } from '@/framework/records/Entity';

/** A folder of the net disk, or a file in one. */
export class NetDiskEntry extends Entity {
  path = '';
  /** Its name. */
  server_filename = '';
  /** 1: a folder. */
  isdir = 0;
  /** 1: a video, 2: audio. */
  category = 0;
}

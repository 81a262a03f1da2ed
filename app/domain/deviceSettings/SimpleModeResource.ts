import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

type SourceType = 'MY_FAV' | 'OFFICIAL' | 'MY_CLOUD' | 'BAIDU_PAN' | 'BAIDU_SHARE_SPACE' | 'BAIDU_SHARE_SPACE_CUSTOM';

/** Where a folder lies in the Baidu net disk. */
interface NetDiskPlace {
  path?: string;
  uk?: string | number;
  /** The saved space that it belongs to, and the parent's own space made of it. */
  shareUid?: Id;
  spaceId?: Id;
}

/** An album or a folder that the device offers in simple mode. */
export class SimpleModeResource extends Entity {
  uid: Id = '';
  name = '';
  coverUrl = '';
  sourceType: SourceType | '' = '';
  /** The id of the album, or of the folder in the net disk. */
  sourceId: Id = '';
  attr: NetDiskPlace = {};
}

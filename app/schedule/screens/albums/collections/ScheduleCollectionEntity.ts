import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** Albums that the family has put together. */
export class ScheduleCollectionEntity extends Entity {
  uid = 0;
  realUid = 0;
  name = '';
  coverUrl = '';
  showInPortal = false;
  created = '';
  updated = '';
  canUpdate = false;
  canDelete = false;
  albumsCnt = 0;
  favoriteCnt = 0;
  uniformBabyId = 0;
  uniformBabyName = '';
  type = '';
  canShowInPortal = false;
  jump: JumpRecord | undefined = undefined;

  /** The net disk has no albums that a schedule could play. */
  get isPlayable(): boolean {
    return this.jump?.code !== 'BaiduDisk';
  }
}

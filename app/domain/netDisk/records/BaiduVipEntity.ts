import { Entity } from '@/framework/records/Entity';

const MEMBER = 1;

/** The parent's membership of the net disk for devices. A super membership of the disk alone unlocks nothing. */
export class BaiduVipEntity extends Entity {
  has_privilege = 0;
  is_iot_svip = 0;
  is_svip = 0;
  /** In seconds, as `end_time`. */
  start_time = 0;
  end_time = 0;

  isVip(): boolean {
    return this.is_iot_svip === MEMBER;
  }
}

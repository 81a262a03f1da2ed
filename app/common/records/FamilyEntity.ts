/*
 * Turns a family's membership data into what a cell shows: whether there is an icon, which one,
 * and a line about the expiry. A missing family becomes an empty object, so the getters treat it
 * as having no membership.
 */
import type { ImageSourcePropType } from 'react-native';
import type { DateValue } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';
import { daysSince, formatExpiry, isMember, VIP_TYPE_NORMAL, VIP_TYPE_SVIP, VIP_TYPE_VIP } from './membership';

interface FamilyMembership {
  vipType?: string | null;
  vipIcon?: string | null;
  vipEndDate?: DateValue | null;
}

/** The family's membership. */
export class FamilyEntity {
  static readonly VIP_TYPE_NORMAL = VIP_TYPE_NORMAL;
  static readonly VIP_TYPE_VIP = VIP_TYPE_VIP;
  static readonly VIP_TYPE_SVIP = VIP_TYPE_SVIP;

  readonly mFamily: FamilyMembership;

  constructor(family?: FamilyMembership | null) {
    this.mFamily = family ?? {};
  }

  hasVipIcon(): boolean {
    return isMember(this.mFamily.vipType);
  }

  getVipIcon(): ImageSourcePropType {
    return G_URI_IMAGE(this.mFamily.vipIcon);
  }

  getVipDescribe(): string {
    if (!this.hasVipIcon()) return '加入会员畅听专区内容';
    // A member without an end date is taken to end at the server's present time, which reads as
    // expiring today.
    const endDate = this.mFamily.vipEndDate ?? serverTime();
    const days = daysSince(endDate);
    // An end date of yesterday gives 1 and has expired; tomorrow gives -1 and shows its date.
    if (days > 0) return '会员已过期';
    return days === 0 ? '会员今日到期' : formatExpiry(endDate);
  }
}

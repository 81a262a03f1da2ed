/*
 * Wraps a user's data and answers with the name, the avatar, the membership icon and the expiry
 * line. The icon and the line share one end date, and a missing user is treated as an empty one.
 */
import type { ImageSourcePropType } from 'react-native';
import type { Id } from '@/framework/records/Id';
import type { DateValue } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';
import { daysSince, formatExpiry, isMember, VIP_TYPE_SVIP } from './membership';

export interface User {
  name?: string | null;
  nickname?: string | null;
  uid?: Id | null;
  avatarUrl?: string | null;
  vipType?: string | null;
  vipEndDate?: DateValue | null;
}

export class UserEntity {
  readonly mUser: User;

  constructor(user?: User | null) {
    this.mUser = user ?? {};
  }

  getName(): string | number | undefined {
    const { name, nickname, uid } = this.mUser;
    // Empty text is passed over like a missing value, so a user without names is shown by the id;
    // an id of 0 counts as none.
    return name || nickname || uid || undefined;
  }

  getAvatar(): ImageSourcePropType {
    return G_URI_IMAGE(this.mUser.avatarUrl);
  }

  hasVipIcon(): boolean {
    return isMember(this.mUser.vipType);
  }

  private getEndDate(): DateValue {
    // Without an end date the membership counts as ending today, so the icon stays yellow.
    return this.mUser.vipEndDate ?? serverTime();
  }

  /** Yellow as long as the membership runs, its last day included. */
  getVipIcon(): ImageSourcePropType {
    if (!this.hasVipIcon()) return G_URI_IMAGE('');
    // Whole days are compared: an end date of today gives 0 and still runs, yesterday gives 1 and
    // turns the icon gray.
    const hasEnded = daysSince(this.getEndDate()) > 0;
    if (this.mUser.vipType === VIP_TYPE_SVIP) {
      return hasEnded ? G_IMAGE('icon_vip_s_gray.png') : G_IMAGE('icon_vip_s_yellow.png');
    }
    return hasEnded ? G_IMAGE('icon_vip_v_gray.png') : G_IMAGE('icon_vip_v_yellow.png');
  }

  getVipDescribe(): string {
    // The date is given even when it has passed; only the icon tells the difference.
    return this.hasVipIcon() ? formatExpiry(this.getEndDate()) : '还没成为Velko会员';
  }
}

import dayjs from 'dayjs';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { formatDateString, nowFor, parseDate } from '@/framework/utils/dates';
import { serverTime } from '@/framework/utils/zones';

const SECOND = 1000;

/** A share link with its extraction code, which the parent has saved under a name: 提取码空间. */
export class SavedSpace extends Entity {
  uid: Id = '';
  name = '';
  coverUrl = '';
  category = 0;
  /** The parent's own account of the net disk. */
  uk: Id = '';
  link = '';
  /** Names the share to the net disk, together with the key that it gave for the extraction code. */
  shortUrl = '';
  spwd = '';
  /** The extraction code. */
  code = '';
  shareId: Id = '';
  /** Who shares it. */
  shareUk: Id = '';
  /** Missing for a share that stays. */
  expiredAt = '';
  /** The folder of the share at which the space opens. */
  dir = '';
  /** The device doesn't show it. */
  hide = false;
  /** The maker has arranged its contents in categories. */
  customSpaceEnabled = false;
  spaceId: Id = '';

  get isExpired(): boolean {
    const end = parseDate(this.expiredAt || undefined).getTime();
    return Math.floor(nowFor(this.expiredAt).getTime() / SECOND) > Math.floor(end / SECOND);
  }

  /** How long it can be used, for the parent. */
  get validity(): string {
    if (!this.expiredAt) return '永久有效';
    const end = formatDateString(this.expiredAt, 'yyyy-mm-dd HH:mm:ss');
    if (!end) return '';
    return this.isExpired ? '已失效' : `${end}到期`;
  }
}

/** When a share ends that was made at `ctime`, in seconds, for so many days. */
export const expiryOf = ({ ctime, period }: { ctime: number; period: number }): string =>
  `${dayjs(serverTime(ctime * SECOND))
    .add(period, 'day')
    .format('YYYY-MM-DDTHH:mm:ss')}+08:00`;

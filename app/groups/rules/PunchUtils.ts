import dayjs from 'dayjs';
import { VLKNativePlugin } from '@/framework/host';
import { type DateValue, nowFor, parseDate } from '@/framework/utils/dates';

const HOUR_MS = 3_600_000;

const A_DAY = /^\d{4}\D?\d{1,2}\D?\d{1,2}$/;

/** This model has no reader for NFC cards. */
const WITHOUT_NFC = 'device';

export const PunchUtils = {
  /** How long it is until then, as "2天1小时"; nothing once it has passed. A day without a time lasts until it is over. */
  getLastTime(date: DateValue | null | undefined): string | undefined {
    const end = dayjs(parseDate(date));
    const isDay = typeof date === 'string' && A_DAY.test(date);
    // In days, since summer time may begin or end where the phone is.
    const days = (isDay ? end.add(1, 'day') : end).diff(nowFor(date), 'day', true);
    const left = Math.round(days * 24 * HOUR_MS);
    if (!(left > 0)) return undefined;
    const hours = Math.floor(left / HOUR_MS);
    return `${Math.floor(hours / 24)}天${hours % 24}小时`;
  },

  /** Whether the child can punch in with its device, or else what to tell the parent. */
  async canJoinPunch(): Promise<{ canJoin: boolean; tips: string }> {
    const [deviceId, device] = await Promise.all([
      VLKNativePlugin.getCurrentDeviceId(),
      VLKNativePlugin.getCurrentDeviceInfo(),
    ]);
    if (!deviceId || !device) return { canJoin: false, tips: '需要绑定设备才能继续哦！' };
    if (device.codeName === WITHOUT_NFC) return { canJoin: false, tips: '抱歉！大Vel设备用不了 NFC 打卡呢！' };
    return { canJoin: true, tips: '' };
  },
};

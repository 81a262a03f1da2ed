import dayjs from 'dayjs';
import type { BaseController } from '@/framework';
import { deviceTime, momentOfDevice } from '@/framework/utils/zones';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { EdifyTableUtil } from '../weekPlan/EdifyTableUtil';

export const WITHOUT_END = -1;
const MOST_DAYS = 10;

const CHOICES = [
  { value: WITHOUT_END, label: '无限期' },
  ...Array.from({ length: MOST_DAYS }, (_, index) => ({ value: index + 1, label: String(index + 1) })),
];

/** A pause that is over is none. */
export const currentPause = (deadline: number): number =>
  deadline === WITHOUT_END || deadline > Date.now() / 1000 ? deadline : 0;

/**
 * Until when the device's schedules rest, in seconds since 1970; -1 is without end. Starts with what holds now, and
 * answers nothing when the user leaves.
 */
export async function pickSchedulePause(page: BaseController, deadline: number): Promise<number | undefined> {
  const value = currentPause(deadline) > 0 ? EdifyTableUtil.calRestDay(deadline) : WITHOUT_END;
  const days = await pickChoice(page, { title: '暂停天数', choices: CHOICES, value });
  if (days === undefined || days === WITHOUT_END) return days;
  return Math.floor(momentOfDevice(dayjs(deviceTime()).add(days, 'day').toDate()) / 1000);
}

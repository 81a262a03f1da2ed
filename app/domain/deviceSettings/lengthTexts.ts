import { splitSeconds } from '@/widgets/pickers/timeOfDay';

/** How long something may be used, as 1时30分. */
export function formatAllowance(seconds: number): string {
  const { hour, minute } = splitSeconds(seconds);
  return `${hour}时${minute}分`;
}

/** How much of it is left, as 1小时30分钟. */
export function formatRest(seconds: number): string {
  const { hour, minute } = splitSeconds(seconds);
  return `${hour}小时${minute}分钟`;
}

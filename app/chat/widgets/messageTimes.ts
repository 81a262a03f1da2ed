import { Utils } from '@/framework';
import { type DateValue, parseDate } from '@/framework/utils/dates';

const QUIET_MS = 5 * 60_000;

interface Dated {
  created?: DateValue;
}

/**
 * The times that stand over messages, the oldest first: over the first one, and over each that came five minutes or
 * more after the last time.
 */
export function labelTimes(messages: readonly Dated[], now?: Date): (string | null)[] {
  let last: number | undefined;
  return messages.map(({ created }) => {
    const time = parseDate(created).getTime();
    if (Number.isNaN(time) || (last !== undefined && time - last < QUIET_MS)) return null;
    last = time;
    return Utils.formatChatMomentDate(created, now);
  });
}

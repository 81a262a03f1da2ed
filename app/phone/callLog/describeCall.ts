import type { DeviceCallLogEntity } from '@/domain/devicePhone/DeviceCallLogEntity';
import { formatMinSec } from '@/framework/utils/dates';

/** Who it was, how often, and how long they talked. */
export function describeCall({ name, phoneNumber, count, state, duration, callerID }: DeviceCallLogEntity) {
  const length = state !== 'missed' && duration > 0 ? formatMinSec(duration) : '';
  return {
    title: `${name || phoneNumber}${count > 1 ? `  (${count})` : ''}`,
    detail: [callerID, length].filter(Boolean).join(' '),
  };
}

import type { DeviceCallLogEntity } from '@/domain/families/DeviceCallLogEntity';

const twoDigits = (value: number): string => String(value).padStart(2, '0');

const formatLength = (seconds: number): string =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(Math.floor(seconds % 60))}`;

/** Who it was, how often, and how long they talked. */
export function describeCall({ name, phoneNumber, count, state, duration, callerID }: DeviceCallLogEntity) {
  const length = state !== 'missed' && duration > 0 ? formatLength(duration) : '';
  return {
    title: `${name || phoneNumber}${count > 1 ? `  (${count})` : ''}`,
    detail: [callerID, length].filter(Boolean).join(' '),
  };
}

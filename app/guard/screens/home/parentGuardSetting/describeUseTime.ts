import { formatRest } from '@/domain/deviceSettings/lengthTexts';

/** To the nearest minute. */
export const describeUseTime = (seconds: number): string =>
  seconds < 0 ? '0分钟' : formatRest(Math.round(seconds / 60) * 60);

import { formatRest } from '@/settings/values/lengthTexts';

/** To the nearest minute. */
export const describeUseTime = (seconds: number): string =>
  seconds < 0 ? '0分钟' : formatRest(Math.round(seconds / 60) * 60);

import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { DayPeriod } from '@/domain/deviceSettings/OptionID';

// The device names the times of its own periods; those of its apps are pairs.
export const toUsePeriod = ({ s = 0, e = 24 * 3600 }: Partial<DayPeriod>): UsePeriod => [s, e];
export const toDayPeriod = ([s, e]: UsePeriod): DayPeriod => ({ s, e });

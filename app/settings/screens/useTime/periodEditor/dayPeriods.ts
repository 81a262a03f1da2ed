import type { DayPeriod } from '../../../options/OptionID';
import type { UsePeriod } from '../../../records/AppSettingEntity';

// The device names the times of its own periods; those of its apps are pairs.
export const toUsePeriod = ({ s, e }: DayPeriod): UsePeriod => [s, e];
export const toDayPeriod = ([s, e]: UsePeriod): DayPeriod => ({ s, e });

import { AppSettingEntity, type LimitType } from '@/domain/deviceApps/AppSettingEntity';
import type { VideoLimit } from '@/domain/deviceSettings/OptionID';
import { SOME_PERIODS } from './AppLimits';

const SOME_PERIODS_OF_VIDEOS = 2;

/** Videos are limited as apps are, but have no time a day: their kinds are numbered without it. */
const KINDS_OF_APPS: Record<number, number | undefined> = { 0: 0, 1: 1, [SOME_PERIODS_OF_VIDEOS]: SOME_PERIODS };

interface ShownVideoLimit extends Partial<VideoLimit> {
  limitTypeOptions?: LimitType[];
}

/** The limit of videos, as `AppLimits` shows it. */
export const toAppLimit = ({ type = 0, useTime, limitTypeOptions = [] }: ShownVideoLimit): AppSettingEntity =>
  AppSettingEntity.entityWithObject({
    limitType: KINDS_OF_APPS[type] ?? 0,
    useTime,
    limitTypeOptions: limitTypeOptions.flatMap(({ value, ...choice }) => {
      const kind = KINDS_OF_APPS[value];
      return kind === undefined ? [] : [{ ...choice, value: kind }];
    }),
  });

export const toVideoLimit = ({ limitType, useTime }: AppSettingEntity): VideoLimit =>
  limitType === SOME_PERIODS ? { type: SOME_PERIODS_OF_VIDEOS, useTime } : { type: limitType };

import { Entity } from '@/framework/records/Entity';

/** "workday" is Monday to Friday, "holiday" Saturday and Sunday. */
export type DayType = 'workday' | 'holiday';

/** From and to, in seconds after midnight. */
export type UseSection = [start: number, end: number];

/** The server also sends null for what was never set. */
const withoutNulls = <Part extends object>(part?: Part): Partial<Part> =>
  Object.fromEntries(Object.entries(part ?? {}).filter(([, value]) => value !== null)) as Partial<Part>;

/** When and how long the device may be used on days of one type. */
export interface UseSetting {
  limitDeviceUse: boolean;
  limitUseSection: boolean;
  /** In seconds. */
  useLimitDaily: number;
  useSections: UseSection[];
}

const SIX_HOURS = 21_600;

const withDefaults = (setting?: Partial<UseSetting>): UseSetting => ({
  limitDeviceUse: false,
  limitUseSection: false,
  useLimitDaily: SIX_HOURS,
  useSections: [],
  ...withoutNulls(setting),
});

/** How the device spares the child's eyes. Durations in seconds, times in seconds after midnight. */
export interface EyeProtectSetting {
  blueRayProtect?: boolean;
  addictedProtect?: boolean;
  flashProtect?: boolean;
  distanceProtect?: boolean;
  ditherProtect?: boolean;
  colorProtect?: boolean;
  colorMode?: string;
  colorValue?: number;
  onceUseDuration?: number;
  onceRestDuration?: number;
  sleepProtect?: boolean;
  standByProtect?: boolean;
  shutTime?: number;
  startTime?: number;
}

/** The parents' rules for one device. They are read whole and written in parts; the device follows when it is online. */
export class ParentGuardConfig extends Entity {
  /** The parents' password; empty when there is none. */
  unlockPwd = '';
  childLock = false;
  workdayUseSetting: UseSetting = withDefaults();
  holidayUseSetting: UseSetting = withDefaults();
  /** The seconds that the device may still be used today. */
  restUseDuration = 0;
  /** The seconds that the parents have added for today. */
  todayAppendedDuration = 0;
  hideRestUseDuration = true;
  eyeProtectSetting: EyeProtectSetting = {};
  earProtect = false;
  /** The parents have seen what ear protection does. */
  earProtectNotified = false;
  earProtectImg = '';
  /** The device is locked and shows `lockTipInfo`. */
  lockTip = false;
  lockTipInfo = '';
  deviceWarning = false;
  /** Schedules rest until then, in seconds since 1970; 0: they don't, -1: without end. */
  schedulePauseDeadlineStamp = 0;

  protected override complete(): void {
    this.workdayUseSetting = withDefaults(this.workdayUseSetting);
    this.holidayUseSetting = withDefaults(this.holidayUseSetting);
    this.eyeProtectSetting = withoutNulls(this.eyeProtectSetting);
    this.restUseDuration = Math.max(0, this.restUseDuration);
  }
}

/** What can be written; `tempAppendDuration` adds seconds to today's time. */
export type GuardChange = Partial<Omit<ParentGuardConfig, 'original'>> & { tempAppendDuration?: number };

export const dayTypeOf = (day: Date): DayType => ([0, 6].includes(day.getDay()) ? 'holiday' : 'workday');

export const useSettingOf = (config: ParentGuardConfig, dayType: DayType): UseSetting =>
  dayType === 'holiday' ? config.holidayUseSetting : config.workdayUseSetting;

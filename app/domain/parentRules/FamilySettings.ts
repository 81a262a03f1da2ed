import { Entity } from '@/framework/records/Entity';

/** A time of the week at which the device can't be used. */
export interface DisablePeriod {
  /** 0 is Sunday. */
  weekdays: number[];
  /** Dates of which only the local hour and minute count. */
  start: string | number;
  end: string | number;
  enable: boolean;
}

export interface OnceLock {
  enable: boolean;
  /** In minutes. */
  duration: number;
  /** The seconds until the device can be used again. */
  leftDuration?: number;
}

export interface UseTime {
  enable: boolean;
  /** Minutes of use. */
  duration?: number;
  /** Minutes of rest after them. */
  lockDuration?: number;
}

type SharedResourceType = 'favorite' | 'personListen' | 'cloud';

export interface SharedResource {
  name: string;
  enable: boolean;
  type: SharedResourceType;
}

/** What the family has set for its current device. It is read whole and written in parts. */
export class FamilySettings extends Entity {
  weeks: DisablePeriod[] = [];
  onceLock: OnceLock = { enable: false, duration: 0 };
  /** Missing until the parents have set it for the first time. */
  useTime: UseTime | undefined = undefined;
  cellularData = false;
  cellularDataDownload = false;
  childLock = false;
  /** The parents' password; empty when there is none. */
  unlockPwd = '';
  enableLocation = false;
  /** The listening plan plays by itself. */
  autoEdify = false;
  /** No reminders of tasks that were done ahead of time. */
  disableAutoAlarm = false;
  /** Schedules remind by themselves. */
  autoScheduleRemind = false;
  /** The child lock is on while the listening plan plays. */
  autoEdifyLock = false;
  /** The device says when it begins to play the listening plan. */
  enableEdifyTone = false;
  disableCall = false;
  /** The device calls only numbers of its phone book. */
  disableCallStranger = false;
  /** The device takes only calls from its phone book. */
  disableStrangeCall = false;
  emergencyContactCnt = 0;
  enableVoice = false;
  enableSearch = false;
  albumRecommend = false;
  /** The resources of the device that the family shares. */
  shareRsc: SharedResource[] = [];

  /** A period without days is switched off for good, and the server leaves out the empty list. */
  protected override complete(): void {
    this.weeks = this.weeks.map((period) => ({ ...period, weekdays: period.weekdays ?? [] }));
  }
}

type WritableFields = Omit<FamilySettings, 'original' | 'shareRsc' | 'emergencyContactCnt' | 'onceLock' | 'useTime'> & {
  onceLock: Partial<OnceLock>;
  useTime: Partial<UseTime>;
};

/** What `updateFamily` writes. Sharing is written as the list of the types that are switched off. */
export type FamilySettingsChange = Partial<WritableFields> & { shareRscTypes?: SharedResourceType[] };

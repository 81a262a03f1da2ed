import { Entity } from '@/framework/records/Entity';

/** How much the child may use an app: as much as it likes, some time a day, or not at all. */
export type LimitStatus = 'NO_LIMIT' | 'DURATION_LIMIT' | 'FORBIDDEN';

/** An app on the device, in the lists by limit. */
export class ApkSetting extends Entity {
  packName = '';
  apkName = '';
  iconUrl = '';
  /** In seconds a day. Without one nobody counts how long the app is used. */
  durationLimit = 0;
  /** How long the child has used it in the last seven days, as text. */
  info = '';
  /** The limit, as text. */
  useLimit = '';
}

export interface LimitChoice {
  status: LimitStatus;
  statusName?: string;
  /** It is the app's current limit. */
  chosen?: boolean;
  /** In seconds a day. */
  durationLimit?: number;
}

/** Something to set in the app itself: a switch, or several options with a page of their own. */
export interface ExtraSetting {
  /** "bool": a switch. */
  type: string;
  name?: string;
  info?: string;
  boolValue?: boolean;
  options?: { name?: string; chosen?: boolean }[];
}

export interface DayStatistic {
  date?: string;
  dateDuration?: string;
}

/** One app of the device: how long it was used, and what can be set. */
export class DeviceAppDetail extends Entity {
  iconUrl = '';
  apkName = '';
  /** Stands over the whole time of use. */
  countDays = '';
  /** As in "3小时20分钟". */
  useDuration = '';
  dayStatistics: DayStatistic[] = [];
  useLimitOptions: LimitChoice[] = [];
  extraSettingList: ExtraSetting[] = [];
}

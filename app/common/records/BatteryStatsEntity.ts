import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

export interface StatsRow {
  name?: string;
  value?: string | number;
  /** A line under the row. */
  showLine?: boolean;
}

interface ChargeRow extends StatsRow {
  /** "currentCap" is the charge, which the phone knows better than the server. */
  tag?: string;
}

/** A small text under a row. What stands between the marks "<nl>" and "</nl>" is a link. */
export interface StatsNote {
  desc?: string;
  jump?: JumpRecord;
}

export interface PowerModeRow {
  name?: string;
  tag?: 'deviceMode' | 'saveMode' | (string & {});
  descs?: StatsNote[];
  /** Whether the mode is on. */
  value?: boolean;
  jump?: JumpRecord;
  showLine?: boolean;
}

interface BatteryHealthRow extends StatsRow {
  descs?: StatsNote[];
  status?: 'low' | (string & {});
}

/** What the server tells of a device's battery, in the rows that the page shows. */
export class BatteryStatsEntity extends Entity {
  baseInfos: StatsRow[] = [];
  lastDayInfos: StatsRow[] = [];
  lastWeekInfos: StatsRow[] = [];
  currentInfos: ChargeRow[] = [];
  modeInfos: PowerModeRow[] = [];
  batteryInfos: BatteryHealthRow[] = [];
}

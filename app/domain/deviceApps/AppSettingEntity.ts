import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** Seconds a day, Monday to Friday and at the weekend. */
export interface UseDuration {
  workday: number;
  weekend: number;
}

/** The start and the end of a period, in seconds after midnight. */
export type UsePeriod = [start: number, end: number];

export interface LimitType {
  name: string;
  value: number;
}

/** How the child may use one app of the device. */
export class AppSettingEntity extends Entity {
  babyId = 0;
  entranceId = '';
  entrancePackName = '';
  /** The app is on the device's launcher. */
  isShow = false;
  /** 0 allowed, 1 forbidden, 2 some time a day, 3 some periods of the day. */
  limitType = 0;
  useDuration: UseDuration = { workday: 0, weekend: 0 };
  useTime: { workday?: UsePeriod[]; weekend?: UsePeriod[] } = {};
  /** Today's allowance in seconds, when it was changed for today only. */
  temporaryDuration = 0;
  limitTypeOptions: LimitType[] = [];
  supportSearch = false;
  enableSearch = false;
  /** The fields that the device hasn't applied yet. */
  syncFields: string[] | undefined = undefined;
  bottomJump: { title: string; jump: JumpRecord } | undefined = undefined;
  guideJump: JumpRecord | undefined = undefined;

  protected override complete(): void {
    const { workday, weekend }: Partial<Record<keyof UseDuration, number | null>> = this.useDuration;
    this.useDuration = { workday: workday ?? 0, weekend: weekend ?? 0 };
  }

  waitingIsShow(): boolean | undefined {
    return this.syncFields?.includes('isShow');
  }

  waitingEnableSearch(): boolean | undefined {
    return this.syncFields?.includes('enableSearch');
  }

  waitingUseDuration(): boolean | undefined {
    return this.syncFields?.includes('useDuration');
  }

  waitingUseTime(): boolean | undefined {
    return this.syncFields?.includes('useTime');
  }

  waitingLimitType(): boolean | undefined {
    return this.syncFields?.includes('limitType');
  }

  waitingTemporaryDuration(): boolean | undefined {
    return this.syncFields?.includes('temporaryDuration');
  }

  /** The device still counts by another limit. */
  waitingDuration(): boolean {
    return Boolean(this.waitingLimitType() || this.waitingUseDuration() || this.waitingTemporaryDuration());
  }

  /** The kinds of limit as rows of a picker. */
  getLimitTypeOptions() {
    return this.limitTypeOptions.map(({ name, ...others }) => ({ label: name, ...others }));
  }
}

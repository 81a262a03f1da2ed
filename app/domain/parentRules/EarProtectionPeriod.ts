import { Entity } from '@/framework/records/Entity';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';

/** What the child listens with. */
export const CLIENT_TYPE = { DEVICE: 'DEVICE', BUDS: 'BUDS', PEDESTAL: 'PEDESTAL' } as const;
export type ClientType = (typeof CLIENT_TYPE)[keyof typeof CLIENT_TYPE];

/** How earphones treat the sounds around the child. */
export const MODE = { EAR_PROTECTION: 'IN_HOUSE', OUTDOOR: 'OUT_HOUSE' } as const;
export type EarProtectionMode = (typeof MODE)[keyof typeof MODE];

export const MODE_NAMES: Record<EarProtectionMode, string> = {
  [MODE.EAR_PROTECTION]: '智能护耳',
  [MODE.OUTDOOR]: '户外模式',
};

/** How loud one client may be in one period of the day. Times are seconds after midnight; 86400 is the day's end. */
export class EarProtectionPeriod extends Entity {
  from: number | undefined = undefined;
  to: number | undefined = undefined;
  /** The level that the client is set to when the period begins, and the highest that the child can choose. */
  defaultVolume: number | undefined = undefined;
  maxVolume: number | undefined = undefined;
  mode: EarProtectionMode | undefined = undefined;
  /** The child may turn outdoor mode on. */
  outHouseSwitch = false;
  /** How loud the levels are, as the server names it. */
  defaultDecibel: string | number = 0;
  maxDecibel: string | number = 0;

  static getFormatTime = (seconds?: number): string | undefined =>
    seconds === undefined ? undefined : formatTimeOfDay(seconds);

  /** As 08:00-09:30. */
  get text(): string {
    return [this.from, this.to].map(EarProtectionPeriod.getFormatTime).join('-');
  }

  /** What the server stores. */
  toBody(): object {
    const { original: _original, ...fields } = this;
    return { ...fields };
  }
}

/** Periods don't overlap, so their times tell them apart. */
export const keyOfPeriod = ({ text }: EarProtectionPeriod): string => text;

export const sortPeriods = (periods: readonly EarProtectionPeriod[]): EarProtectionPeriod[] =>
  [...periods].sort((one, other) => (one.from ?? 0) - (other.from ?? 0));

/** Why the periods can't stand beside each other. Those that only touch can. */
export function findConflict(periods: readonly EarProtectionPeriod[]): string | false {
  let end = -1;
  const isEarly = sortPeriods(periods).some(({ from = 0, to = 0 }) => {
    const isBefore = from < end;
    end = to;
    return isBefore;
  });
  return isEarly && '当前时间段与已有的计划冲突';
}

/** Why a period can't be saved as it would stand among the others. Two parents may have changed its volumes. */
export const findPeriodFault = (
  periods: readonly EarProtectionPeriod[],
  { defaultVolume = 0, maxVolume = 0 }: EarProtectionPeriod,
): string | false => findConflict(periods) || (defaultVolume > maxVolume && '默认音量不能大于最大音量');

export interface BatteryState {
  isOnline: boolean;
  /** In percent; 0 when nobody knows. */
  power: number;
  isCharge: boolean;
  /** When an offline device last told its charge. */
  endPowerTime: string;
  /** The first model doesn't tell how much it is charged. */
  isNormalDevie: boolean;
}

/** What the header says about the battery; empty for no text. */
export function batteryText({ isOnline, power, isCharge, endPowerTime, isNormalDevie }: BatteryState): string {
  const percent = power > 0 ? `${power}%` : '';
  if (!isOnline) return endPowerTime && percent ? `最后电量：${percent}` : '暂无信息';
  if (isNormalDevie) return isCharge ? '正在充电' : '';
  if (isCharge) return percent ? `正在充电:${percent}` : '正在充电';
  return `当前电量:${percent || '暂无'}`;
}

const LOW_POWER = 30;

export function batteryLevel({
  isOnline,
  power,
}: Pick<BatteryState, 'isOnline' | 'power'>): 'good' | 'low' | 'unknown' {
  if (!isOnline || power <= 0) return 'unknown';
  return power > LOW_POWER ? 'good' : 'low';
}

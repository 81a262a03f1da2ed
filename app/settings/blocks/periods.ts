import type { JumpRecord } from '@/framework/host';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import type { Row } from '../builders/Row';
import type { SettingRows } from '../builders/SettingRows';
import { AddUseTimeOption } from '../options/AddUseTimeOption';
import type { UsePeriod } from '../records/AppSettingEntity';

/** Monday to Friday, or the weekend. */
export type DayKind = 'workday' | 'weekend';

export const DAY_KINDS: readonly DayKind[] = ['workday', 'weekend'];

export const PERIODS_TITLE: Record<DayKind, string> = {
  workday: '周一至周五时段限制',
  weekend: '周六日时段限制',
};

/** Four hours in the evening, for a parent who has not chosen any yet. */
export const FIRST_PERIODS = (): Record<DayKind, UsePeriod[]> => ({
  workday: [[64800, 79200]],
  weekend: [[64800, 79200]],
});

/** An end at midnight reads 00:00, as on the device. */
const formatPeriod = (period: UsePeriod): string => period.map((time) => formatTimeOfDay(time % 86400)).join('-');

interface PeriodList {
  periods: readonly UsePeriod[];
  waitApply?: boolean;
  /** Leads to the editor: for the period at `index`, or for a new one. */
  edit: (target: { action: 'update'; index: number } | { action: 'add' }) => JumpRecord;
  /** No more can be added. */
  isFull?: boolean;
}

/** One row for each period of the day, and one to add another. */
export const periodRows = (rows: SettingRows, { periods, waitApply, edit, isFull }: PeriodList): Row[] => [
  ...periods.map((period, index) =>
    rows.jump({
      name: `可用时段${index + 1}`,
      value: formatPeriod(period),
      waitApply,
      jump: edit({ action: 'update', index }),
    }),
  ),
  !isFull && AddUseTimeOption.create({ jump: edit({ action: 'add' }) }),
];

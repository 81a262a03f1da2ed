import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import type { PageJump } from '@/framework/jumps/AppRoutes';
import { deviceTime } from '@/framework/utils/zones';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import { AddUseTimeOption } from '../options/AddUseTimeOption';
import type { Row } from '../rows/Row';
import type { SettingRows } from '../rows/SettingRows';

/** Monday to Friday, or the weekend. */
export type DayKind = 'workday' | 'weekend';

export const DAY_KINDS: readonly DayKind[] = ['workday', 'weekend'];

export const DAY_NAMES: Record<DayKind, string> = { workday: '周一至周五', weekend: '周六日' };

export const PERIODS_TITLE: Record<DayKind, string> = {
  workday: '周一至周五时段限制',
  weekend: '周六日时段限制',
};

export const dayKindOf = (day: Date): DayKind => ([0, 6].includes(day.getDay()) ? 'weekend' : 'workday');

/** Of the device in use. */
export const dayKindToday = (): DayKind => dayKindOf(deviceTime());

/** Four hours in the evening, for a parent who has not chosen any yet. */
export const FIRST_PERIODS = (): Record<DayKind, UsePeriod[]> => ({
  workday: [[64800, 79200]],
  weekend: [[64800, 79200]],
});

/** An end at midnight reads 00:00, as on the device. */
export const formatPeriodTime = (seconds: number): string => formatTimeOfDay(seconds % 86400);

interface PeriodList {
  periods: readonly UsePeriod[];
  waitApply?: boolean;
  /** Leads to the editor: for the period at `index`, or for a new one. */
  edit: (target: { action: 'update'; index: number } | { action: 'add' }) => PageJump;
  /** No more can be added. */
  isFull?: boolean;
  /** Stands under "添加时段". */
  note?: Pick<AddUseTimeOption, 'remark' | 'remarksArray'>;
}

/** One row for each period of the day, and one to add another. */
export function periodRows(rows: SettingRows, list: PeriodList): Row[] {
  const { periods, waitApply, edit, isFull, note } = list;
  return [
    ...periods.map((period, index) =>
      rows.jump({
        name: `可用时段${index + 1}`,
        value: period.map(formatPeriodTime).join('-'),
        waitApply,
        jump: edit({ action: 'update', index }),
      }),
    ),
    !isFull && AddUseTimeOption.create({ ...note, jump: edit({ action: 'add' }) }),
  ];
}

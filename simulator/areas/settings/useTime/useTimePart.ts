import type { SimulatedArea } from '../../SimulatedArea';

const HOUR = 3600;

/** When and how long the child may use the device. */
export const useTimePart = {
  exampleParams: {
    SettingAppPeriodUseTimeEdit: {
      action: 'update',
      type: 'workday',
      index: 0,
      isApply: true,
      useTime: { workday: [[18 * HOUR, 20 * HOUR]], weekend: [] },
    },
    SettingPeriodUseTimeEditor: { action: 'add', optionId: 'sys.core.time.workday.times', periods: [] },
    SettingWholePeriodTimeEdit: { action: 'add', type: 'weekend', workTimes: [], weekendTimes: [] },
  },
} satisfies SimulatedArea;

/** What can be set for schedules; the switches bear the names of the family's settings. */
export const SettingCode = {
  AutoScheduleRemind: 'autoScheduleRemind',
  AutoEdify: 'autoEdify',
  DisableAutoAlarm: 'disableAutoAlarm',
  AutoEdifyLock: 'autoEdifyLock',
  EnableEdifyTone: 'enableEdifyTone',
  SchedulePauseDeadlineStamp: 'schedulePauseDeadlineStamp',
  EdifyHistory: 'edifyHistory',
  ClearSchedule: 'clearSchedule',
} as const;

export type SettingCode = (typeof SettingCode)[keyof typeof SettingCode];

export interface ScheduleSettingItem {
  code: SettingCode;
  /** On or off, or the end of the pause. */
  value?: boolean | number;
}

import type { SimulatedArea } from '../SimulatedArea';
import { FIRST_SETTINGS } from './firstSettings';
import { answerSettings } from './settingPages';
import { answerSettingValues } from './settingValues';

export const settingsArea = {
  answers: [answerSettingValues, answerSettings],
  firstSettings: FIRST_SETTINGS,
} satisfies SimulatedArea;

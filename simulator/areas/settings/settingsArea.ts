/*
 * Joins the parts of the setting pages into the one area that the simulator takes in. Lists such
 * as answers and commands are strung together in the order of the parts, while records are merged
 * key by key. A part may leave out any field, as phonePart does with all of them.
 */
import type { SimulatedArea } from '../SimulatedArea';
import { alarmsPart } from './alarms/alarmsPart';
import { appsPart } from './apps/appsPart';
import { deviceScenarios } from './common/deviceScenarios';
import { FIRST_SETTINGS } from './common/firstSettings';
import { answerSettings } from './common/settingPages';
import { answerSettingValues } from './common/settingValues';
import { devicePart } from './device/devicePart';
import { dialsPart } from './dials/dialsPart';
import { displayPart } from './display/displayPart';
import { homePart } from './home/homePart';
import { learningPart } from './learning/learningPart';
import { membershipPart } from './membership/membershipPart';
import { phonePart } from './phone/phonePart';
import { requestsPart } from './requests/requestsPart';
import { searchPart } from './search/searchPart';
import { simpleModePart } from './simpleMode/simpleModePart';
import { soundPart } from './sound/soundPart';
import { useTimePart } from './useTime/useTimePart';

/** One for each folder of setting pages. */
const parts: readonly SimulatedArea[] = [
  homePart,
  useTimePart,
  requestsPart,
  appsPart,
  learningPart,
  searchPart,
  dialsPart,
  soundPart,
  displayPart,
  devicePart,
  phonePart,
  alarmsPart,
  membershipPart,
  simpleModePart,
];

/**
 * Later parts win when two use the same key. Object.assign skips the undefined of a part without
 * the field, and the new object as its target keeps the parts themselves unchanged.
 */
const merge = <Field extends 'exampleParams' | 'firstSettings' | 'nativePages' | 'webPages'>(
  field: Field,
): NonNullable<SimulatedArea[Field]> => Object.assign({}, ...parts.map((part) => part[field]));

/**
 * The answers shared by all setting pages stand ahead of those of the parts. For first settings it
 * is the part that wins over the common value with the same key, because it is spread last.
 */
export const settingsArea = {
  answers: [answerSettingValues, answerSettings, ...parts.flatMap(({ answers = [] }) => answers)],
  commands: parts.flatMap(({ commands = [] }) => commands),
  firstSettings: { ...FIRST_SETTINGS, ...merge('firstSettings') },
  scenarios: deviceScenarios,
  exampleParams: merge('exampleParams'),
  exampleScenarios: { SettingAppUserDetail: 'device-max', SettingNoticeDetail: 'settings-waiting' },
  nativePages: merge('nativePages'),
  webPages: merge('webPages'),
} satisfies SimulatedArea;

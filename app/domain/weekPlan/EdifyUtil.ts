import { cellRules } from './cellRules';
import { makeDayTexts } from './dayTexts';

/** Rules of the older devices' timetable; its weekdays run from Sunday, 0, to Saturday, 6. */
export const EdifyUtil = { ...makeDayTexts([1, 2, 3, 4, 5, 6, 0], [6, 0]), ...cellRules };

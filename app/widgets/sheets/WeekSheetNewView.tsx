/*
 * Gives the shared week sheet its weekday rows, built once when the module loads.
 */
import { weekdayChoices } from './Choice';
import { WeekSheet, type WeekSheetProps } from './WeekSheet';

const weekdays = weekdayChoices([2, 3, 4, 5, 6, 7, 1]);

/** Weekdays numbered from 1, Sunday, to 7. */
export const WeekSheetNewView = (props: WeekSheetProps) => <WeekSheet weekdays={weekdays} {...props} />;

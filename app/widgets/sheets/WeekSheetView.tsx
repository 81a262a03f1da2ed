/*
 * Feeds the shared week sheet with rows that all its instances start from.
 */
import { weekdayChoices } from './Choice';
import { WeekSheet, type WeekSheetProps } from './WeekSheet';

const weekdays = weekdayChoices([1, 2, 3, 4, 5, 6, 0]);

/** Weekdays numbered from 0, Sunday, to 6. */
export const WeekSheetView = (props: WeekSheetProps) => <WeekSheet weekdays={weekdays} {...props} />;

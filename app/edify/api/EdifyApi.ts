import { catalogueCalls } from './catalogueCalls';
import { courseCalls } from './courseCalls';
import { timetableCalls } from './timetableCalls';

/** Listening plans: what there is, the courses of the device, and the timetable of the older ones. */
export const EdifyApi = { ...catalogueCalls, ...courseCalls, ...timetableCalls };

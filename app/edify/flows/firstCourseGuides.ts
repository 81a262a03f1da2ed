/** The novice guides that lead to a first course. */
export const FIRST_COURSE_GUIDE = 113;
/** It explains more on the way. */
export const DETAILED_COURSE_GUIDE = 147;

export const FIRST_COURSE_GUIDES: readonly number[] = [FIRST_COURSE_GUIDE, DETAILED_COURSE_GUIDE];

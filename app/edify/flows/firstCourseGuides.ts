/** The novice guides that lead to a first course; the second one explains more. */
export const FIRST_COURSE_GUIDES = [113, 147];

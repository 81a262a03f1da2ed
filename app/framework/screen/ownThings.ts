/**
 * These name something of the child's own: its courses, talks and groups, and the net disk of its device. Other ids name
 * what is there for everybody: an album, a picture book.
 */
const OWN_IDS = ['courseId', 'endCourseId', 'sessionId', 'scheduleId', 'access_token', 'uk'];

/** So does a list or a record: it was read for the child that was in use when the page opened. */
export const isOwnThing = ([name, value]: [string, unknown]): boolean =>
  (typeof value === 'object' ? name !== 'size' : OWN_IDS.includes(name)) && Boolean(value);

const idsOf = (subject: string) => JSON.parse(subject) as { userId?: number; babyId?: number };

/** Before the parent has signed in, or has a child at all, pages are about nobody's own things. */
export const hasChild = (subject: string): boolean => idsOf(subject).babyId !== undefined;

export const isOtherUser = (own: string, subject: string): boolean =>
  ![undefined, idsOf(subject).userId].includes(idsOf(own).userId);

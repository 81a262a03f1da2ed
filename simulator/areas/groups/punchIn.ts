import { PunchType } from '@/groups/GroupConsts';
import type { World } from '../../world/World';
import { cardOf, noteProgress, scheduleOf } from './bindings';
import { bookOf, type Member } from './GroupBook';

/** The child needs something to punch in with, except for the tasks of activities. */
const canPunch = (world: World, member: Member): boolean =>
  !bookOf(world).hasEnded(member) &&
  (member.group.kind === PunchType.activity || Boolean(cardOf(world, member) ?? scheduleOf(world, member)));

/** The device has played a course by its schedule: that counts. */
export function punchBySchedule(world: World, scheduleId: unknown): void {
  const member = bookOf(world).findBySchedule(scheduleId);
  if (!member) return;
  bookOf(world).punch(member);
  noteProgress(world, member);
}

/**
 * The child punches in for all its groups and answers their names. When it has done so today, the next day begins:
 * nobody waits three weeks for an award.
 */
export function punchIn(world: World): string[] {
  const book = bookOf(world);
  const members = book.members.filter((member) => canPunch(world, member));
  if (members.length > 0 && members.every((member) => book.hasPunchedToday(member))) book.today += 1;
  for (const member of members) {
    book.punch(member);
    noteProgress(world, member);
  }
  return members.map(({ group }) => group.name);
}

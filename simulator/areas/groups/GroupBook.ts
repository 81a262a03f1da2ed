import type { Dayjs } from 'dayjs';
import { PunchType } from '@/groups/GroupConsts';
import { Refusal } from '../../server/Refusal';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';
import { currentBaby, type World } from '../../world/World';
import {
  type AwardOffer,
  courseOfAge,
  coursesOnOffer,
  findGroup,
  GOOD_NIGHT,
  POEMS,
  READING_WEEKS,
  SCIENCE,
  type StoredGroup,
} from './catalogue';

/** Days are counted from the one on which the world has begun. */
type Day = number;

/** A child in a group. */
export interface Member {
  group: StoredGroup;
  scheduleId: number;
  isPay: boolean;
  joinedOn: Day;
  punches: Day[];
  claimed: Set<number>;
}

/** How many days longer than its tasks a group lasts. */
const SPARE_DAYS = 7;
/** And how long awards can be claimed after that. */
const CLAIM_DAYS = 30;

const daysBefore = (from: Day, count: number): Day[] => Array.from({ length: count }, (_, index) => from + index);

export const idOfAward = (group: StoredGroup, isPay: boolean, index: number): number =>
  group.uid * 100 + (isPay ? 50 : 0) + index;

/** For how long a child can earn awards and claim them. */
export const awardDaysOf = ({ totalDays }: StoredGroup): number => totalDays + SPARE_DAYS + CLAIM_DAYS;

export const offersOf = ({ group, isPay }: Pick<Member, 'group' | 'isPay'>): AwardOffer[] =>
  isPay ? group.payAwards : group.freeAwards;

/** What the server knows of the children and their groups. */
export class GroupBook {
  /** How many days the simulated phone has let pass. */
  today: Day = 0;
  private readonly byBaby = new Map<number, Member[]>();

  constructor(private readonly world: World) {
    if (!world.isEmpty) this.fill();
  }

  /** Each child has begun on a day of its own; the first one is in the most groups. */
  private fill(): void {
    const member = (group: StoredGroup, joinedOn: Day, punches: number, claimed = 0, isPay = false): Member => ({
      group,
      scheduleId: group.scheduleId,
      isPay,
      joinedOn,
      punches: daysBefore(joinedOn, punches),
      claimed: new Set(Array.from({ length: claimed }, (_, index) => idOfAward(group, isPay, index))),
    });
    this.byBaby.set(304, [
      member(findGroup(PunchType.course, SCIENCE)!, -6, 5, 1),
      member(findGroup(PunchType.course, POEMS)!, -40, 21, 4),
    ]);
    this.byBaby.set(301, [
      member(findGroup(PunchType.course, POEMS)!, -14, 12, 2),
      member(findGroup(PunchType.course, GOOD_NIGHT)!, -30, 21, 2),
      member(courseOfAge(this.ageMonth - 1), -10, 8, 1),
      member(findGroup(PunchType.activity, READING_WEEKS)!, -4, 3, 0),
      // Enough for more than a page.
      ...coursesOnOffer.slice(6, 32).map((group, index) => member(group, -60 - index * 9, 21, 4)),
    ]);
  }

  /** Of the current child. */
  get ageMonth(): number {
    return serverTime().diff(currentBaby(this.world)?.birthday, 'month') || 0;
  }

  get members(): Member[] {
    const { currentBabyId } = this.world;
    const known = this.byBaby.get(currentBabyId) ?? [];
    this.byBaby.set(currentBabyId, known);
    return known;
  }

  dateOf(day: Day): Dayjs {
    return serverTime().add(day - this.today, 'day');
  }

  /** A child can be in a later run of a course that it has finished. Without a run it is the one joined last. */
  find(kind: PunchType, uid: unknown, scheduleId?: unknown): Member | undefined {
    const run = Number(scheduleId) || undefined;
    return this.members.find(
      (member) => member.group.kind === kind && member.group.uid === Number(uid) && (!run || member.scheduleId === run),
    );
  }

  /** The member, or a refusal for those who haven't joined. */
  need(kind: PunchType, uid: unknown, scheduleId?: unknown): Member {
    const member = this.find(kind, uid, scheduleId);
    if (!member) throw new Refusal('宝宝还没有加入', 404);
    return member;
  }

  findBySchedule(scheduleId: unknown): Member | undefined {
    return this.members.find((member) => member.scheduleId !== 0 && member.scheduleId === Number(scheduleId));
  }

  join(group: StoredGroup, isPay: boolean, scheduleId = group.scheduleId): void {
    const before = this.find(group.kind, group.uid, scheduleId);
    if (before && !this.hasEnded(before)) throw new Refusal('宝宝已经加入了');
    // A child follows one daily course.
    this.leave((member) => member === before || (group.kind === PunchType.daily && member.group.kind === group.kind));
    this.members.unshift({
      group,
      scheduleId: scheduleId || group.scheduleId,
      isPay,
      joinedOn: this.today,
      punches: [],
      claimed: new Set(),
    });
  }

  leave(isLeft: (member: Member) => boolean): void {
    this.byBaby.set(
      this.world.currentBabyId,
      this.members.filter((member) => !isLeft(member)),
    );
  }

  // ---- Punching in ----

  hasPunchedToday({ punches }: Member): boolean {
    return punches.includes(this.today);
  }

  hasEnded({ group, joinedOn, punches }: Member): boolean {
    return punches.length >= group.totalDays || this.today - joinedOn >= group.totalDays + SPARE_DAYS;
  }

  lastDayOf({ group, joinedOn }: Member): Day {
    return joinedOn + group.totalDays + SPARE_DAYS;
  }

  lastAwardDayOf({ group, joinedOn }: Member): Day {
    return joinedOn + awardDaysOf(group);
  }

  punch(member: Member): void {
    if (!this.hasPunchedToday(member) && !this.hasEnded(member)) member.punches.push(this.today);
  }

  // ---- Awards ----

  awardsToClaim(member: Member): number[] {
    if (this.today > this.lastAwardDayOf(member)) return [];
    return offersOf(member).flatMap(([days], index) => {
      const awardId = idOfAward(member.group, member.isPay, index);
      return days <= member.punches.length && !member.claimed.has(awardId) ? awardId : [];
    });
  }

  claim(member: Member, awardId: unknown): void {
    if (!this.awardsToClaim(member).includes(Number(awardId))) throw new Refusal('还不能领取这个奖励');
    member.claimed.add(Number(awardId));
  }
}

export const bookOf = remember((world) => new GroupBook(world));

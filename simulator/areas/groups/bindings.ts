import { PunchType } from '@/groups/GroupConsts';
import type { BoundCard, BoundSchedule } from '@/groups/records/GroupDetailEntity';
import { samplePicture } from '../../media/sampleMedia';
import type { World } from '../../world/World';
import { bindCard, nfcCardsOf } from '../account/nfcCards';
import { planOf, todayOf } from '../schedule/schedules';
import { bookOf, type Member } from './GroupBook';

const CARD_DIGITS = 10;

const routeOf = ({ group }: Member) => (group.kind === PunchType.daily ? 'GroupDayDetail' : 'GroupCourseDetail');

const findEntry = (world: World, member: Member) =>
  nfcCardsOf(world).find(({ content }) => {
    const { jump } = content.punchCourse ?? content.dailyCourse ?? {};
    return jump?.code === routeOf(member) && Number(jump.params?.uid) === member.group.uid;
  });

/** The card that the child holds to the device. It is one of the family's NFC cards. */
export function cardOf(world: World, member: Member): BoundCard | undefined {
  const card = findEntry(world, member);
  return card?.nfcId ? { nfcId: String(card.nfcId).padStart(CARD_DIGITS, '0'), nfcIcon: card.icon } : undefined;
}

/** The time at which the device plays the course. It stands in the device's week plan. */
export function scheduleOf(world: World, { scheduleId }: Member): BoundSchedule | undefined {
  const schedule = planOf(world, world.currentDeviceId).list.find(
    ({ remindType, content }) => remindType === 'punch_course' && scheduleId > 0 && Number(content.uid) === scheduleId,
  );
  return schedule && { uid: schedule.uid, weekday: todayOf(world) };
}

/** The card tells how far the child is. */
export function noteProgress(world: World, member: Member): void {
  const { punchCourse, dailyCourse } = findEntry(world, member)?.content ?? {};
  const course = punchCourse ?? dailyCourse;
  if (course) course.info = `第${member.punches.length}天`;
}

/** Takes a card from the drawer for a course or a daily course, named as the host's page was told. */
export function bindPunchCard(world: World, type: string, uid: number): void {
  const book = bookOf(world);
  const member = type === 'dailyCourse' ? book.find(PunchType.daily, uid) : book.findBySchedule(uid);
  if (!member) return;
  const { group, scheduleId } = member;
  const cards = nfcCardsOf(world);
  const known = findEntry(world, member);
  if (!known) {
    const course = {
      title: group.name,
      info: `第${member.punches.length}天`,
      coverUrl: samplePicture('group', group.picture),
      jump: { code: routeOf(member), params: { uid: group.uid, ...(scheduleId > 0 && { scheduleId }) } },
    };
    const kind = group.kind === PunchType.daily ? 'dailyCourse' : 'punchCourse';
    const nextUid = Math.max(6100, ...cards.map((card) => card.uid)) + 1;
    cards.push({ uid: nextUid, nfcId: 0, icon: '', type: kind, content: { [kind]: course } });
  }
  bindCard(world, (known ?? cards.at(-1)!).uid);
}

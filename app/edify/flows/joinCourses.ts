import type { CourseSlot, CourseSlots } from '@/domain/weekPlan/CourseSlot';
import type { BaseController, Failure } from '@/framework';
import { isMissing } from '@/framework/http/Failure';
import { ENTRY_GONE } from '@/framework/loading/entries';
import { type Id, isSameId } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { EdifyApi } from '../api/EdifyApi';
import { keyOfSlot } from './courseSettings';

interface Joining {
  sourceId?: Id;
  sourceType: string;
  name?: string;
  resources: { name: string; schedules: CourseSlot[] }[];
}

const JOINED: Failure = { msg: '课程已经加入，请到日程表里修改' };

const keyOfTimes = (slots: readonly CourseSlot[] = []): string => slots.map(keyOfSlot).sort().join(' ');

/** None of them may come twice. */
const join = (page: BaseController, call: () => Promise<object>, isThere: () => Promise<boolean>) =>
  callOnce(page, call, { find: async () => ((await isThere()) ? {} : undefined) });

const readRunning = async () => (await EdifyApi.getEdifyCourseSchedues()).data ?? [];

const isSame = ({ title, schedules }: CourseSlots, joining: Joining['resources'][number]): boolean =>
  title === joining.name && keyOfTimes(schedules) === keyOfTimes(joining.schedules);

const areAmong = (running: CourseSlots[], { resources }: Joining): boolean =>
  resources.every((joining) => running.some((course) => isSame(course, joining)));

const sent = new WeakMap<BaseController, Joining>();

/** Whether the page has sent this course itself. Its answer was lost, or the page would have closed. */
export const isSentBy = (page: BaseController, course: CourseSlots): boolean =>
  sent.get(page)?.resources.some((joining) => isSame(course, joining)) === true;

/** New courses join the device's plan. */
export function joinCourses(page: BaseController, body: Joining): Promise<object | undefined> {
  const earlier = sent.get(page);
  const call = () => {
    sent.set(page, body);
    return EdifyApi.postEdifyCourseJoin(body);
  };
  return join(page, call, async () => {
    const running = await readRunning();
    if (areAmong(running, body)) return true;
    // With other times they would come a second time.
    if (earlier && areAmong(running, earlier)) throw JOINED;
    return false;
  });
}

/** They take the place of one that the child has finished, unless the other parent has put something there before. */
export const replaceCourse = (page: BaseController, courseId: Id, body: Joining): Promise<object | undefined> =>
  join(
    page,
    async () => {
      const { status = 'FINISHED' } = (await EdifyApi.getEdifyCourseDetail({ courseId })).data;
      if (status !== 'FINISHED') throw ENTRY_GONE;
      return page.inItsName(() => EdifyApi.postEidfyCourseRepace(courseId, body));
    },
    async () => {
      try {
        return (await EdifyApi.getEdifyCourseDetail({ courseId })).data.status !== 'FINISHED';
      } catch (failure) {
        // It may be gone with its place.
        if (!isMissing(failure)) throw failure;
        return areAmong(await readRunning(), body);
      }
    },
  );

/** A course that has ended goes on, with these settings. The other parent may have let it go on before, with others. */
export function restartCourse(page: BaseController, courseId: Id, settings: object): Promise<object | undefined> {
  const isRunning = async () => (await readRunning()).some(({ uid }) => isSameId(uid, courseId));
  const call = async () => {
    if (await isRunning()) throw JOINED;
    return page.inItsName(() => EdifyApi.postEdifyCourseRestartJoin({ courseId }, settings));
  };
  return join(page, call, isRunning);
}

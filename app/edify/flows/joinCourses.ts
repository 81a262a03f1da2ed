import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import type { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { EdifyApi } from '../api/EdifyApi';
import { keyOfSlot } from './courseSettings';

interface Joining {
  sourceId?: Id;
  sourceType: string;
  name?: string;
  resources: { name: string; schedules: CourseSlot[] }[];
}

const keyOfTimes = (slots: readonly CourseSlot[] = []): string => slots.map(keyOfSlot).sort().join(' ');

/** None of them may come twice. */
const join = (page: BaseController, call: () => Promise<object>, isThere: () => Promise<boolean>) =>
  callOnce(page, call, { find: async () => ((await isThere()) ? {} : undefined) });

const readRunning = async () => (await EdifyApi.getEdifyCourseSchedues()).data ?? [];

/** New courses join the device's plan. */
export const joinCourses = (page: BaseController, body: Joining): Promise<object | undefined> =>
  join(
    page,
    () => EdifyApi.postEdifyCourseJoin(body),
    async () => {
      const running = await readRunning();
      return body.resources.every(({ name, schedules }) =>
        running.some((course) => course.title === name && keyOfTimes(course.schedules) === keyOfTimes(schedules)),
      );
    },
  );

/** They take the place of one that the child has finished. */
export const replaceCourse = (page: BaseController, courseId: Id, body: Joining): Promise<object | undefined> =>
  join(
    page,
    () => EdifyApi.postEidfyCourseRepace(courseId, body),
    async () => (await EdifyApi.getEdifyCourseDetail({ courseId })).data?.status !== 'FINISHED',
  );

/** A course that has ended goes on, with these settings. */
export const restartCourse = (page: BaseController, courseId: Id, settings: object): Promise<object | undefined> =>
  join(
    page,
    () => EdifyApi.postEdifyCourseRestartJoin({ courseId }, settings),
    async () => (await readRunning()).some(({ uid }) => String(uid) === String(courseId)),
  );

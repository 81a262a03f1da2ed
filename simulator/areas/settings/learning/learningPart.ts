import { settingPaths } from '@/settings/api/paths';
import { answer } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';
import { DeviceRecord } from '../common/DeviceRecord';

const memoryCourse = new DeviceRecord('memoryCourse', { reviewLimit: 50, autoSkip: true, autoRead: false });

const answerMemoryCourse = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_MEMORY_COURSE_SETTING,
      answer(({ query: { deviceId }, world }) => memoryCourse.read(world, deviceId)),
    )
    .on(
      'POST',
      settingPaths.POST_MEMORY_COURSE_SETTING,
      answer(({ query: { deviceId }, body, world }) => memoryCourse.write(world, deviceId, body)),
    );

/** What the child learns with the device. */
export const learningPart = { answers: [answerMemoryCourse] } satisfies SimulatedArea;

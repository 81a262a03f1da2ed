/*
 * Brings together what a child learns with the device: the memory course, answered here, and
 * arithmetic, books and textbooks from their own modules. It also gives the pages example
 * parameters that fit the sample data: textbook 1001 is the first Chinese one, in line with
 * `isChinese`.
 */
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';
import { DeviceRecord } from '../common/DeviceRecord';
import { answerArithmetic, FIRST_ARITHMETIC } from './arithmetic';
import { answerEbooks } from './ebooks';
import { textbookAnswers } from './textbooks';

/**
 * Named without a child, unlike the records made by `childRecord`, so children who use the same
 * device share these values. They are what a device has before the first change.
 */
const memoryCourse = new DeviceRecord('memoryCourse', {
  reviewLimit: 50,
  autoSkip: true,
  autoRead: false,
  forbidSet: false,
});

/**
 * Both handlers go through the one record, so a read gives what was written before for that
 * device. The body is passed on whole, without the comparison that arithmetic makes.
 */
const answerMemoryCourse = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      deviceSettingPaths.GET_MEMORY_COURSE_SETTING,
      answerTo(SettingApi.getMemoryCourseSetting, ({ query: { deviceId }, world }) =>
        memoryCourse.read(world, deviceId),
      ),
    )
    .on(
      'POST',
      deviceSettingPaths.POST_MEMORY_COURSE_SETTING,
      answer(({ query: { deviceId }, body, world }) => memoryCourse.write(world, deviceId, body)),
    );

/** What the child learns with the device. */
export const learningPart = {
  answers: [answerMemoryCourse, answerArithmetic, answerEbooks, ...textbookAnswers],
  exampleParams: {
    SettingArithmetic: { entranceId: '418' },
    SettingArithmeticChoose: { type: 'grade', data: FIRST_ARITHMETIC },
    SettingCartoonHome: { vendor: 'VELKO', entranceId: '105', title: '分级阅读' },
    SettingCartoon: { vendor: 'VELKO' },
    SettingTextBook: { categoryId: 1, entranceId: '106', title: '同步学' },
    SettingTextBookUnit: { textbookId: 1001, isChinese: true },
    ChooseTextbook: { categoryId: 1 },
  },
} satisfies SimulatedArea;

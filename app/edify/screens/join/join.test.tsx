import { screen, userEvent } from '@testing-library/react-native';
import { coursesOf } from '~simulator/areas/edify/courses';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const course = (uid: number, name: string, startTime: string) => ({
  uid,
  name,
  startTime,
  duration: 900,
  weekdays: [2],
  learningMode: 'SEQUENCE',
  lessonMode: 'DURATION',
  newLearningNum: 3,
  sessionId: 9500,
});

test('a course that is taken out of a plan is not joined with the others', async () => {
  const data = { uid: 7, name: '晨读计划', resources: [course(4524, '故事', '07:10'), course(4505, '成语', '07:40')] };
  const { world } = await openScreen('EdifyAddSchedule', { data, sourceType: 'EDIFY_PLAN' });
  const known = coursesOf(world, world.currentDeviceId).list.length;
  await userEvent.press(screen.getAllByText('调整')[0]!);
  await settle();
  await tap('删除');
  await tap('删除该专辑');
  await tap('确定');
  await tap('确定');
  const joined = coursesOf(world, world.currentDeviceId).list.slice(known);
  expect(joined.map(({ name }) => name)).toEqual(['成语']);
});

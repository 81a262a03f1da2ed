import { screen, userEvent } from '@testing-library/react-native';
import { coursesOf } from '~simulator/areas/edify/courses';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { edifyPaths } from '../../api/paths';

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
  await tap('更多');
  await tap('删除该专辑');
  await tap('确定');
  await tap('确定');
  const joined = coursesOf(world, world.currentDeviceId).list.slice(known);
  expect(joined.map(({ name }) => name)).toEqual(['成语']);
});

test.each([
  ['EdifyAlbumDetailNew', 404],
  ['EdifyAdjustPlanNew', 404],
  ['EdifyAdjustPlanNew', 200],
])('%s shows why an album is gone (%i)', async (routeName, code) => {
  const gone = () => ({ code, message: '专辑已下架' });
  const prepare = ({ server }: Simulator) => void server.on('GET', edifyPaths.GET_EDIFY_ALBUM_DETAIL_NEW, gone);
  const params = { uid: 4505, sourceType: 'EDIFY_ALBUM', sourceId: 4505, resourceId: 4505 };
  const { phone } = await openScreen(routeName, params, { prepare });
  expect(phone.toasts).toEqual(['专辑已下架']);
});

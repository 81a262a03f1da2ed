import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen, settle } from '~simulator/testing/openScreen';

test('who goes on typing is not thrown into the books of the earlier text', async () => {
  const { world } = await openScreen('BookSearch');
  world.latency = 500;
  const field = () => screen.getByLabelText('搜索');
  await settle(() => fireEvent.changeText(field(), '小熊'));
  await settle(() => fireEvent(field(), 'submitEditing'));
  await settle(() => fireEvent.changeText(field(), '小熊出发'), 1000);
  expect(screen.getByRole('button', { name: '搜一搜小熊出发' })).toBeTruthy();
});

import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';

test('a recording begins anew when it is pressed again', async () => {
  const { host } = await openScreen('SubjectOralRecord');
  expect([screen.getByText('最新记录'), screen.getByText('历史记录')]).toHaveLength(2);
  const create = jest.spyOn(host.phone.sounds, 'createSound');
  const play = () => settle(() => fireEvent.press(screen.getAllByLabelText('播放A rabbit can jump.')[0]!));
  await play();
  await wait(500);
  await play();
  expect(create).toHaveBeenCalledTimes(2);
});

test('a child that has not practised yet has no records', async () => {
  await openScreen('SubjectOralRecord', {}, { scenario: 'empty' });
  expect(screen.getByText(/还没任何记录/)).toBeTruthy();
});

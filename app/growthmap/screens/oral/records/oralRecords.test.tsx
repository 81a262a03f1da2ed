/*
 * Runs the records screen against the simulated host and server: what it shows, how a recording is
 * replayed, how the next page is requested, and what a child without records sees.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';

testErrands([['SubjectOralRecord', [], { shows: 'The little duck swims across the pond with its mother. 未通过' }]]);

// Two presses create two sounds, but the file is read once, so the second playing does without
// another read. Reaching the end then asks for offset 20, which is the controller's page size.
test('a recording begins anew when it is pressed again', async () => {
  const { host, server } = await openScreen('SubjectOralRecord');
  expect([screen.getByText('最新记录'), screen.getByText('历史记录')]).toHaveLength(2);
  const create = jest.spyOn(host.phone.sounds, 'createSound');
  const read = jest.spyOn(server, 'readMedia');
  const play = () => settle(() => fireEvent.press(screen.getAllByLabelText('播放A rabbit can jump.')[0]!));
  await play();
  await wait(500);
  await play();
  expect(create).toHaveBeenCalledTimes(2);
  expect(read.mock.calls).toEqual([[expect.stringContaining('/0-9101-1.mp3')]]);
  await settle(() => fireEvent(screen.getByText('最新记录'), 'endReached'));
  expect(server.requests.at(-1)?.query.offset).toBe('20');
});

test('a child that has not practised yet has no records', async () => {
  await openScreen('SubjectOralRecord', {}, { scenario: 'empty' });
  expect(screen.getByText(/还没任何记录/)).toBeTruthy();
});

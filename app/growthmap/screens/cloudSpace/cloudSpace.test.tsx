/*
 * Opens the cloud space screen in the simulator and checks paging, the hint that is shown once,
 * and the text for an empty list.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { CommonModel } from '@/framework/storage/CommonModel';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

test('the help about the cloud space is shown once', async () => {
  const { phone, server } = await openScreen('CloudSpaceDetail');
  // The end of the list is reported by hand, as nothing scrolls here; the next request must skip
  // the first 20 rows.
  await settle(() => fireEvent(screen.getByText('+10分钟'), 'endReached'));
  expect(server.requests.at(-1)?.query.offset).toBe('20');
  await settle(() => DApplication.emit('dbInitializeComplete'));
  expect(screen.getByLabelText('点右上角看说明')).toBeTruthy();
  await tap('说明');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'AppActiveH5Home' });
  await settle(() => phone.close());
  // The same event comes a second time after the help was closed, and now the cleared flag must
  // keep the hint away.
  await settle(() => DApplication.emit('dbInitializeComplete'));
  expect([screen.queryByLabelText('点右上角看说明'), CommonModel.getFirstCloudSpaceDetail()]).toEqual([null, false]);
});

test('a family without any changes is told so', async () => {
  await openScreen('CloudSpaceDetail', {}, { scenario: 'empty' });
  expect(screen.getByText('目前没有任何记录哦')).toBeTruthy();
});

/*
 * Runs the two search pages against a simulated server and checks what they send. The errands
 * cover one switch and one new order; the test after them follows a hidden source from the tap to
 * the saved request.
 */
import { screen } from '@testing-library/react-native';
import { move, testErrands } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { settingPaths } from '../../api/settingPaths';

testErrands([
  ['SettingSearchSetting', ['在Velko上显示APP'], { sends: { entranceId: '377', isShow: false } }],
  [
    'SettingSearchResultSetting',
    [move('同步学 排序', 2), '保存'],
    { sends: { items: ['105', '102', '101', '106', '201', '202', '203'].map((entranceId) => ({ entranceId })) } },
  ],
]);

test('a source that is hidden moves to the end; the whole list is saved, and waits for the device', async () => {
  const { server } = await openScreen('SettingSearchSetting', { entranceId: '377' });
  await tap('搜索结果');
  expect(screen.queryByRole('button', { name: '分级阅读' })).toBeNull();
  await tap('同步学');
  await tap('保存');
  const write = server.requests.find(({ path }) =>
    path.endsWith(settingPaths.POST_APPSTORE_APP_SEARCH_SETTINGS_MODIFY),
  );
  const { items } = write!.body as { items: { entranceId: string; enableSearch: boolean }[] };
  // Six sources keep their order and stay true. The tapped one, 106, goes last with false, because
  // the hidden half is appended to the shown one.
  expect(items.map(({ entranceId, enableSearch }) => `${entranceId} ${enableSearch}`)).toEqual([
    ...['105', '102', '101', '201', '202', '203'].map((id) => `${id} true`),
    '106 false',
  ]);
  expect(screen.getByText('等待设备响应')).toBeTruthy();
});

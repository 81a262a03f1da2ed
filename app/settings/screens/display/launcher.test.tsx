/*
 * Checks the pages for launcher, app list, sub screen and fonts in the simulator. The table runs
 * short errands: open a page, tap through it, then compare the setting sent or the text shown. The
 * tests after it cover what needs more steps, such as cancelled questions, rows that come and go,
 * pending changes and the sorting sheet.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { type BaseController, DApplication } from '@/framework';
import { openSheet } from '@/widgets/facade/overlays';
import { move, sendsSetting, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { HomeScreenSortSheet } from './HomeScreenSortSheet';

const WAITING = '等待设备响应';

// Each row holds a page, the taps in order and the expected result. `move` with -1 shifts a row up
// by one, so 我的收藏 ends before its neighbour as entry-3, entry-1.
testErrands([
  ['SettingVision', [], { shows: '主屏 学习模式 应用列表 网格 副屏 开启' }],
  [
    'SettingVision',
    ['主屏', '更多设置', '看图识字', move('分级阅读 排序', -1), '保存'],
    sendsSetting(OptionID.AppLauncherViewStudy, ['105', '106']),
  ],
  ['SettingVision', ['应用列表', '调整图标大小', '120%'], sendsSetting(OptionID.SysLauncherAppViewSize, 120)],
  ['SettingVision', ['副屏', '快捷内容', '我的收藏'], sendsSetting(OptionID.SysLauncherSubviewContentType, 2)],
  ['SettingApplicationList', ['列表'], sendsSetting(OptionID.SysLauncherAppMode, 2)],
  [
    'SettingSubScreen',
    ['显示副屏'],
    { ...sendsSetting(OptionID.SysLauncherSubviewEnable, false), shows: '快捷内容 猜你喜欢' },
  ],
  [
    'SettingSubScreen',
    ['快捷入口', move('我的收藏 排序', -1), '保存'],
    sendsSetting(OptionID.AppLauncherViewSubPortal, ['entry-3', 'entry-1']),
  ],
  [
    'SettingSystemFont',
    ['系统字体', '楷体', '确定', '返回'],
    { ...sendsSetting(OptionID.SysSettingGeneralFontStyle, 1), shows: '系统字体 楷体 等待设备响应 字体大小 标准' },
  ],
  ['SettingDeviceGeneral', ['字体', '字体大小', '特大'], sendsSetting(OptionID.SysSettingGeneralFontSize, 2)],
]);

test('the other launcher is asked about first, and its own settings stand behind 更多设置', async () => {
  const { world } = await openScreen('SettingHomeScreen');
  // Reads the mode from the simulated world and not from the page, to prove that 取消 wrote nothing.
  const readMode = () => world.settingValues.get(world.currentDeviceId, OptionID.SysLauncherMainviewMode)?.value;
  await tap('极简模式');
  await tap('取消');
  expect(readMode()).toBe(0);
  expect(screen.getByRole('radio', { name: '学习模式' })).toBeChecked();

  await tap('极简模式');
  await tap('确定');
  expect(readMode()).toBe(1);
  await tap('更多设置');
  // The page opened last stands at the end of the route map.
  expect([...DApplication.getRouteMap().values()].at(-1)?.pageName).toBe('SettingSimpleModeController');
});

test('only the grid of apps has an icon size', async () => {
  await openScreen('SettingApplicationList');
  expect([screen.queryByText('调整图标大小'), screen.queryByText('100%')]).toEqual([
    expect.anything(),
    expect.anything(),
  ]);
  // The list has no icon size, so the row leaves at once, without the page being opened again.
  await tap('列表');
  expect(screen.queryByText('调整图标大小')).toBeNull();
});

test('a card of the device says that settings behind it wait', async () => {
  // This setting belongs to a page behind the 主屏 card. The mode itself is unchanged, yet the card
  // must show one waiting note, because it lists this id among those it watches.
  const prepare = ({ world }: { world: Awaited<ReturnType<typeof openScreen>>['world'] }) =>
    world.settingValues.write(world.currentDeviceId, OptionID.SysLauncherViewSimlpe, true);
  await openScreen('SettingVision', {}, { prepare });
  expect([screen.getByText('学习模式'), screen.getAllByText(WAITING)]).toEqual([
    expect.anything(),
    [expect.anything()],
  ]);
});

test('the home screen is sorted in a sheet, from which some entries can be deleted', async () => {
  await openScreen('SettingVision');
  const page = [...DApplication.getRouteMap().values()].at(-1) as BaseController;
  const items = [
    { uid: 1, name: '故事', coverUrl: '', isAllowDel: true },
    { uid: 2, name: '电话', coverUrl: '' },
  ];
  const [onSort, onDelete] = [jest.fn(), jest.fn()];
  const sheet = () => <HomeScreenSortSheet items={items} onSort={onSort} onDelete={onDelete} />;
  await settle(() => openSheet(page, sheet), 600);
  // 电话 lacks `isAllowDel`, so it gets no delete button.
  expect(screen.queryByLabelText('删除电话')).toBeNull();
  await tap('删除故事');
  const moveDown = { nativeEvent: { actionName: 'increment' } };
  await settle(() => fireEvent(screen.getByLabelText('故事 排序'), 'accessibilityAction', moveDown));
  await tap('完成');
  // Deleting only reports 故事 to `onDelete`. The items given to the sheet stay the same, so
  // `onSort` still receives both, with 电话 first.
  expect([onSort.mock.calls, onDelete.mock.calls]).toEqual([[[items.toReversed()]], [[items[0]]]]);
});

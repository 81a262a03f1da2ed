/*
 * Checks the settings pages of single apps, of the net disk and of the content that the device
 * offers. Errands cover the simple taps; the remaining tests deal with what depends on the type of
 * device, on answers that change during a visit, and on values that were never set. Where the
 * stored result matters more than the request, a test reads it from the simulated world.
 */
import { screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { answerWithoutData } from '~simulator/testing/answerWithoutData';
import { pick, sendsSetting, testErrands } from '~simulator/testing/errands';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { settingPaths } from '../../api/settingPaths';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * The method is compared as well, because a path may serve both reading and writing, and only one
 * of them is wanted.
 */
const sentTo = ({ server }: Simulator, method: string, path: string) =>
  server.requests.filter((request) => request.method === method && request.path.endsWith(path)).map(({ body }) => body);

// Durations are shown in minutes and sent in seconds, so 8 minutes go out as 480. Tapping the role
// that is forbidden takes it off the list, and as it was the only one, an empty list is sent.
testErrands([
  ['ResourceChannelSetting', ['在Velko上显示APP'], { sends: { entranceId: '201', isShow: false }, shows: '看图识字' }],
  ['ResourceChannelSetting', ['搜索功能'], { sends: { entranceId: '201', enableSearch: false } }],
  ['ResourceChannelSetting', ['查看攻略'], { opens: ['AppActiveH5Home', { title: '看图识字攻略' }] }],
  ['SettingInstalledAppList', [], { shows: '同步学 可用 看图识字 限时长使用 拼音乐园 限时段使用 科学小实验 始终禁止' }],
  ['SettingInstalledAppList', ['拼音乐园'], { opens: ['SettingAppTime', { entranceId: '202' }] }],
  ['SettingBaiduNet', ['网盘内容屏蔽'], { opens: 'BaiduFileSetting' }],
  ['SettingBaiduNet', ['网盘群屏蔽'], { opens: 'BaiduGroupSetting' }],
  ['SettingBaiduNet', ['提取码空间屏蔽'], { opens: 'BaiduSpaceSetting' }],
  ['SettingBaiduNet', ['打开网盘'], { opens: 'BaiduNetHome' }],
  ['SettingEmChat', ['按住说话'], { sends: { talkManual: true } }],
  ['SettingEmChat', ['自动挂断', '8分钟'], { sends: { autoBreakDuration: 480 }, shows: '8分钟' }],
  ['SettingNeteaseCloud', ['搜索功能'], { sends: { entranceId: '102', enableSearch: false } }],
  ['SettingPhotoAlbum', ['自动备份'], sendsSetting(OptionID.SysPhotoMainBackupEnable, false)],
  ['SettingRecordNote', ['制作跟读'], { opens: ['RecordNoteCategory', { action: 'ECHO' }] }],
  [
    'SettingResourceControl',
    [pick('推荐内容', 1)],
    { ...sendsSetting(OptionID.SysLauncherPortalRecommend, false), shows: '推荐内容 禁止' },
  ],
  [
    'SettingResourceControl',
    [pick('应用市场', -1)],
    sendsSetting(OptionID.SysLauncherPortalMarket, true),
    { scenario: 'device-max' },
  ],
  [
    'SettingResourceControl',
    [pick('AI聊天额度', 1, '每日最高使用额度')],
    { ...sendsSetting(OptionID.SysLauncherPortalAiQuota, 200), shows: '200次' },
  ],
  [
    'SettingResourceControl',
    ['AI角色', '恐龙博士'],
    { ...sendsSetting(OptionID.SysLauncherPortalAiDisableRoles, []), shows: '✓ 恐龙博士' },
  ],
]);

const NET_DISK = { entranceId: '101' };
/**
 * All the rows that this test looks for. Filtering them keeps this order, so the expected rows
 * below must be listed in it too, whatever their order on the screen.
 */
const NET_DISK_ROWS = ['使用限制', '在Velko上显示APP', '网盘内容屏蔽', '网盘群屏蔽', '提取码空间屏蔽', '搜索功能'];

// The first device has the limits and therefore no switch for showing the app. The second has
// neither, and nothing for groups and spaces; the last has the switch in place of the limits.
test.each([
  ['device-max', ['使用限制', '网盘内容屏蔽', '网盘群屏蔽', '提取码空间屏蔽', '搜索功能']],
  ['device-x1', ['网盘内容屏蔽', '搜索功能']],
  ['normal', ['在Velko上显示APP', '网盘内容屏蔽', '网盘群屏蔽', '提取码空间屏蔽', '搜索功能']],
] as const)('what can be set for the net disk: %s', async (scenario, rows) => {
  await openScreen('SettingBaiduNet', NET_DISK, { scenario });
  expect(NET_DISK_ROWS.filter((row) => screen.queryByText(row))).toEqual(rows);
});

test('the net disk tells what the device has not hidden yet, once the parent has signed in', async () => {
  // The answer is looked up at each request, so changing this variable is enough to sign the
  // parent out for the second opening.
  let token: object = { token: 'a' };
  const prepare = ({ server }: Simulator) =>
    server
      .on('GET', netDiskPaths.GET_BAIDU_TOKEN, () => ({ code: 200, data: token }))
      .on('GET', settingPaths.GET_BAIDU_SYNC_PROFILE, () => ({ code: 200, data: ['hideGroupIds'] }));
  await openScreen('SettingBaiduNet', NET_DISK, { prepare });
  // One setting is waiting, so exactly one of the three rows may say so.
  expect(screen.getAllByText('等待设备响应')).toHaveLength(1);
  // An answer with `qrUrl` means that the parent still has to sign in. The profile would still
  // name the waiting setting, but it must not be asked for or shown.
  token = { qrUrl: 'https://pan.example/login' };
  const { phone } = await openScreen('SettingBaiduNet', NET_DISK, { prepare });
  expect([screen.queryByText('等待设备响应'), phone.toasts]).toEqual([null, []]);
});

test('the net disk tells when the device has hidden it, and nothing of what fails meanwhile', async () => {
  let waiting = ['hideGroupIds'];
  const { world, phone } = await openScreen('SettingBaiduNet', NET_DISK, {
    prepare: ({ server }) =>
      server.on('GET', settingPaths.GET_BAIDU_SYNC_PROFILE, () => ({ code: 200, data: waiting })),
  });
  expect(screen.getByText('等待设备响应')).toBeOnTheScreen();
  // A reading that fails in this time must leave the mark as it was and raise no toast.
  world.isServerDown = true;
  await wait(2100);
  world.isServerDown = false;
  waiting = [];
  // The server's answer has changed already, but the page hasn't read it yet, so the mark is still
  // expected.
  expect([screen.queryByText('等待设备响应'), phone.toasts]).toEqual([expect.anything(), []]);
  // Nobody taps anything in between: the page has to read again by itself for the mark to go.
  await wait(4100);
  expect(screen.queryByText('等待设备响应')).toBeNull();
});

test('a choice on a page of its own is written by itself and comes back to its row', async () => {
  const simulator = await openScreen('SettingEmChat', { entranceId: '104' });
  await tap('自动接通');
  await tap('关闭');
  // The body holds the one changed field and none of the page's other settings. Off is sent as -1.
  expect(sentTo(simulator, 'POST', settingPaths.POST_EMCHAT_SETTING)).toEqual([{ autoConnectDuration: -1 }]);
  expect(screen.getByText('关闭')).toBeOnTheScreen();
});

// Both cases end at 15 minutes, sent as 900 seconds, but from different starts: three steps down
// from the stored value, or two steps up from the one shown when the server has none.
test.each([
  ['changed', undefined, -3],
  ['set for the first time', answerWithoutData, 2],
])('the longest recording is chosen in minutes, and %s', async (_case, prepare, steps) => {
  const simulator = await openScreen('SettingRecordNote', { entranceId: '560' }, { prepare });
  await pickRow('录音上限', steps);
  expect(sentTo(simulator, 'POST', settingPaths.POST_HANDNOTE_SETTINGS)).toEqual([{ recordingDuration: 900 }]);
  // `getByText` throws when a text is missing, so building the array is the real check and its
  // length just completes the assertion.
  expect([screen.getByText('15分钟'), screen.getByText('等待设备响应')]).toHaveLength(2);
});

test('content that was never set is forbidden, and an untouched picker leaves it so', async () => {
  const { world } = await openScreen(
    'SettingResourceControl',
    {},
    {
      prepare: (simulator) => {
        const { settingValues, currentDeviceId } = simulator.world;
        // Writing `undefined` leaves the device without a value, as if the parent had never chosen
        // one.
        settingValues.write(currentDeviceId, OptionID.SysLauncherPortalRadio, undefined);
        settingValues.write(currentDeviceId, OptionID.SysLauncherPortalAiQuota, undefined);
      },
    },
  );
  expect(screen.getByText('200次')).toBeOnTheScreen();
  // No steps are given, so the picker is confirmed where it opened. It must write `false`; opening
  // on the allowed choice would permit the content by accident.
  await pickRow('网络电台');
  const radio = world.settingValues.get(world.currentDeviceId, OptionID.SysLauncherPortalRadio);
  expect(radio?.value).toBe(false);
});

test('an AI role is forbidden beside those that are already', async () => {
  const { world } = await openScreen('SettingAiRoles');
  await tap('Lily');
  const forbidden = world.settingValues.get(world.currentDeviceId, OptionID.SysLauncherPortalAiDisableRoles);
  // The setting holds the whole list of forbidden roles. Sending the tapped one alone would allow
  // the other again.
  expect(forbidden?.value).toEqual([64, 63]);
});

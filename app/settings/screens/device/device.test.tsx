/*
 * Drives the device pages against a simulated phone, server and device world, and checks what is
 * sent, what is shown and which page is on top. A table of short errands comes first; longer tests
 * for the battery, a lost device, the device itself and its networks follow. Many tests alter the
 * world before or between taps, for instance to refuse writes, so the order of steps within a test
 * matters.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { Simulator } from '~simulator/createSimulator';
import { pick, sendsSetting, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { settingPaths } from '../../api/settingPaths';

const WAITING = '等待设备响应';

/**
 * Flattens the entries of the PATCH requests into one list in the order they were sent. One
 * request may carry several settings, so the length counts settings and not requests.
 */
const written = ({ server }: Simulator) =>
  server.requests.flatMap(({ method, body }) =>
    method === 'PATCH' ? (body as { data: { id: string; value: unknown }[] }).data : [],
  );
/**
 * An entry layer is named by its last route, any other kind of layer by its code. With no layers
 * left the result is undefined.
 */
const topPage = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.at(-1)?.routeName : layer?.code;
};
const turn = (name: string) => settle(() => fireEvent.press(screen.getByRole('switch', { name })));
/**
 * Curried so that it fits `prepare` and can also be called with a running simulator. It writes
 * straight into the world's values for the current device, without going through a page.
 */
const set =
  (id: string, value: unknown) =>
  ({ world }: Simulator) =>
    world.settingValues.write(world.currentDeviceId, id, value);

// Each errand gives a page, the taps on it and the expected outcome. Times of day are sent as
// seconds after midnight: one step back from 07:00 is 06:00, which is 6 * 3600 = 21600.
testErrands([
  ['SettingBattery', ['长续航模式'], sendsSetting(OptionID.SysCoreBatteryLongIdleEnable, true)],
  [
    'SettingBattery',
    ['睡眠方式', '睡眠待机', '睡眠方式', '睡眠关机'],
    { ...sendsSetting(OptionID.SysCoreBatterySleepMode, 1), shows: '睡眠方式 关机' },
  ],
  ['SettingBattery', ['查看攻略'], { opens: ['AppActiveH5Home', { title: '电池攻略' }] }],
  ['SettingBattery', [pick('自动关闭时间', -1)], sendsSetting(OptionID.SysCoreBatterySleepEnd, 6 * 3600)],
  ['SettingBattery', ['日程自动开机'], sendsSetting(OptionID.SysScheduleSettingBootAuto, false)],
  ['SettingBattery', ['自动关机后提醒我'], sendsSetting(OptionID.SysScheduleSettingShutdownNotify, true)],
  ['SettingNetWork', ['蜂窝下载', '蜂窝数据下载'], sendsSetting(OptionID.SysSettingNetworkNestnetDownload, true)],
  ['SettingNetWork', ['蓝牙', '蓝牙开关'], sendsSetting(OptionID.SysSettingBlueboothSettingEnable, false)],
  ['SettingPhoneMax', ['陌生电话拦截'], sendsSetting(OptionID.SysPhoneSettingCallUnknowIn, false)],
  ['SettingPhoneMax', ['禁止拨打陌生电话'], sendsSetting(OptionID.SysPhoneSettingCallUnknowOut, true)],
  ['SettingFindDevice', ['发出警告'], sendsSetting(OptionID.SysCoreSecurityLockSoundWarn, true)],
  ['SettingDeviceGeneral', [], { shows: '设备信息 糖糖的手表 保障 1 升级 字体 标准 时区 北京时间 (GMT+8)' }],
  ['SettingDeviceGeneral', ['设备信息'], { shows: '设备ID 701 固件版本 4.3.2.1 运行内存 1GB 存储空间 16GB' }],
  ['SettingDeviceGeneral', ['保障'], { opens: 'DeviceBuyGuard' }],
  ['SettingDeviceGeneral', ['升级'], { opens: 'DeviceUpgrade' }],
  [
    'SettingDeviceGeneral',
    ['时区', '东京时间 (GMT+9)'],
    sendsSetting(OptionID.SysSettingGeneralTimeZone, { uid: 'Asia/Tokyo', name: '东京时间 (GMT+9)' }),
  ],
]);

describe('the battery', () => {
  test('how the device sleeps is only asked while it does; midnight is a time like others', async () => {
    const simulator = await openScreen('SettingBattery');
    // This pick ends at midnight, whose value is 0. It must be sent and shown as 00:00 and not be
    // mistaken for a missing time.
    await pickRow('自动开启时间', 2);
    expect(written(simulator)).toEqual([{ id: OptionID.SysCoreBatterySleepStart, value: 0 }]);
    // getByText throws when a text is absent, so the array is just a way to check two texts in one
    // expectation.
    expect([screen.getByText('00:00'), screen.getByText(WAITING)]).toHaveLength(2);

    // A refused pick leaves 07:00 on the page and gives one toast. The refusal is lifted again
    // afterwards because the switch below has to be written.
    simulator.world.areWritesRefused = true;
    await pickRow('自动关闭时间', 1);
    expect([screen.getByText('07:00'), simulator.phone.toasts.length]).toEqual([expect.anything(), 1]);
    simulator.world.areWritesRefused = false;

    // Switching sleep mode off hides the rows that depend on it, and the second press brings them
    // back.
    await turn('睡眠模式');
    expect([screen.queryByText('睡眠方式'), screen.queryByText('自动开启时间')]).toEqual([null, null]);
    await turn('睡眠模式');
    expect(screen.getByText('睡眠方式')).toBeOnTheScreen();
  });

  test('the delay of the shutdown is said again below it; a device that cannot shut down only stands by', async () => {
    const simulator = await openScreen(
      'SettingBattery',
      {},
      {
        // The code name is set in `prepare` because it determines which ways of sleeping the page
        // offers; the last expectation finds standby but no shutdown.
        prepare: ({ world }) => {
          world.devices[0]!.codeName = 'vlkk1s';
        },
      },
    );
    // The sentence is derived from the chosen delay: it says 5 minutes at first and 20 after the
    // choice, which sends the single value 20.
    expect(screen.getByText('熏听结束后，将在5分钟后自动关机')).toBeOnTheScreen();
    await tap('延时关机时间');
    await tap('20分钟');
    expect(screen.getByText('熏听结束后，将在20分钟后自动关机')).toBeOnTheScreen();
    expect(written(simulator)).toEqual([{ id: OptionID.SysScheduleSettingShutdownDelay, value: 20 }]);
    await tap('睡眠方式');
    expect([screen.getByText('睡眠待机'), screen.queryByText('睡眠关机')]).toEqual([expect.anything(), null]);
  });

  test('a device that saves power switches itself off after a while', async () => {
    const simulator = await openScreen('SettingBatterySavePower');
    await pickRow('休眠时长设置', 2);
    // The value is in seconds, the label in minutes: 1500 / 60 = 25.
    expect(written(simulator)).toEqual([{ id: OptionID.SystemBatterPowerSaveSleepSec, value: 1500 }]);
    expect(screen.getByText('25分钟')).toBeOnTheScreen();
    await turn('省电模式');
    expect(screen.queryByText('休眠时长设置')).toBeNull();
  });
});

describe('a lost device', () => {
  const type = (text: string) =>
    settle(() => fireEvent.changeText(screen.getByPlaceholderText('请输入提示信息'), text));

  test('is locked, and tells who finds it what the parent has saved', async () => {
    const simulator = await openScreen('SettingFindDevice');
    await turn('设备锁机');
    // The message is untouched at this point, so saving sends nothing and shows no toast. Only the
    // lock is counted below.
    await tap('保存');
    expect([simulator.phone.toasts, written(simulator).length]).toEqual([['设备已锁机'], 1]);

    await type('请联系物业');
    // The stored message changes behind the page while another one is typed and unsaved. Answering
    // 继续 keeps the page open, and covering it with another entry and closing that must not replace
    // the typed text with the stored one.
    set(OptionID.SysCoreSecurityLockTips, '请联系妈妈')(simulator);
    await tap('返回');
    await tap('继续');
    await settle(() => simulator.phone.openEntry('guard', 'FindDevice', {}));
    await settle(() => simulator.phone.close());
    expect(screen.getByDisplayValue('请联系物业')).toBeOnTheScreen();
    await tap('保存');
    expect(written(simulator).at(-1)).toEqual({ id: OptionID.SysCoreSecurityLockTips, value: '请联系物业' });
    await turn('设备锁机');
    expect(simulator.phone.toasts).toEqual(['设备已锁机', '已保存', '设备已解除锁定']);
    // The message has been saved, so nothing counts as changed, and going back closes the page
    // without a question.
    await tap('返回');
    expect(simulator.phone.getScreen().layers).toHaveLength(0);
  });

  test('is not said to be locked, or to show the message, when the server refuses', async () => {
    const simulator = await openScreen('SettingFindDevice', {}, { scenario: 'writes-refused' });
    // The lock is tried before anything is typed, so the first refusal belongs to the lock itself.
    // With a changed message, the message would be saved first and its refusal would come instead.
    await turn('设备锁机');
    await type('请联系物业');
    await tap('保存');
    const refusal = '服务器正在维护，暂时不能修改';
    expect(simulator.phone.toasts).toEqual([refusal, refusal]);
  });

  test('what a finder shall read reaches the device before it is locked', async () => {
    const simulator = await openScreen('SettingFindDevice');
    await type('请联系物业');
    await turn('设备锁机');
    // Two entries come from one press: the controller's `lock` saves a changed message before it
    // sends the lock.
    expect(written(simulator)).toEqual([
      { id: OptionID.SysCoreSecurityLockTips, value: '请联系物业' },
      { id: OptionID.SysCoreSecurityLockEnable, value: true },
    ]);
  });

  test.each([
    ['no-lock-password', false],
    ['device-max', true],
  ] as const)('with %s it can be locked: %s', async (scenario, isLocked) => {
    // Both cases store the same lock password and differ only in the scenario. On a Max the
    // controller sets needsLock to false, so the write goes out there and is held back in the
    // other case.
    const simulator = await openScreen(
      'SettingFindDevice',
      {},
      { scenario, prepare: set(OptionID.SysCoreGuardLockPwd, '') },
    );
    await turn('设备锁机');
    expect(written(simulator).length > 0).toBe(isLocked);
  });
});

describe('the device itself', () => {
  test('another time zone holds at once on the page below', async () => {
    await openScreen('SettingDeviceGeneral');
    await tap('时区');
    expect(screen.getByRole('radio', { name: '北京时间 (GMT+8)' })).toBeChecked();
    await tap('东京时间 (GMT+9)');
    await tap('返回');
    // The page below takes over the new zone's name and marks the row as waiting for the device.
    expect([screen.getByText('东京时间 (GMT+9)'), screen.getByText(WAITING)]).toHaveLength(2);
  });

  test('is unbound after a question, and stays when the server refuses', async () => {
    const simulator = await openScreen('SettingDeviceInfo');
    simulator.world.areWritesRefused = true;
    await tap('解绑设备');
    await tap('解绑');
    // After a refusal there is one toast and the page is still on top. The second attempt
    // succeeds, and the restart leaves no layer behind.
    expect([simulator.phone.toasts.length, topPage(simulator)]).toEqual([1, 'SettingDeviceInfo']);
    simulator.world.areWritesRefused = false;
    await tap('解绑设备');
    await tap('解绑');
    expect([simulator.phone.toasts.at(-1), simulator.phone.getScreen().layers]).toEqual(['解绑设备成功', []]);
  });

  test('can be unbound though nothing else is known of it, but never in the place of another one', async () => {
    const simulator = await openScreen(
      'SettingDeviceInfo',
      {},
      {
        // The info request fails, so the controller asks its question without a device name. The
        // unbind row is still there because it does not depend on the loaded info.
        prepare: ({ server }) => server.on('GET', settingPaths.GET_BABY_DEVICE_INFO, () => ({ code: 500 })),
      },
    );
    await tap('解绑设备');
    // The current device changes between the question and its answer. The unbinding must then stop
    // with a toast and send no DELETE, or the wrong device would be removed.
    simulator.world.currentDeviceId += 1;
    await tap('解绑');
    expect(simulator.phone.toasts).toEqual(['当前设备或宝宝已切换，刚才的修改没有保存']);
    expect(simulator.server.requests.filter(({ method }) => method === 'DELETE')).toEqual([]);
  });

  test('a Max neither has fonts and time zones nor can be unbound here', async () => {
    await openScreen('SettingDeviceGeneral', {}, { scenario: 'device-max' });
    // Finding 升级 proves that the rows are drawn; without it, the absence of 字体 could merely mean
    // an empty page.
    expect([screen.getByText('升级'), screen.queryByText('字体')]).toEqual([expect.anything(), null]);
    await openScreen('SettingDeviceInfo', {}, { scenario: 'device-max' });
    expect([screen.getByText('设备ID'), screen.queryByText('解绑设备')]).toEqual([expect.anything(), null]);
  });
});

test('the networks say what waits for the device; the data plan is asked for when it is opened', async () => {
  const simulator = await openScreen(
    'SettingNetWork',
    {},
    { prepare: set(OptionID.SysSettingNetworkNestnetDownload, true) },
  );
  // Exactly one row may say it waits: the cellular one, which is tied to the download setting
  // written in `prepare`.
  expect(screen.getAllByText(WAITING)).toHaveLength(1);
  await tap('流量套餐');
  expect(topPage(simulator)).toBe('FlowManage');
});

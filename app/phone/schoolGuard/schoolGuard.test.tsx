/*
 * Walks through the guard pages in a simulator, tapping the texts that a parent would tap, and
 * checks what is shown, opened, written and told to the host. The table holds the short errands;
 * the tests after it follow a change from one page to the next, or let reads come late or fail.
 * Some checks look at the body of the last write, others at the guard that the simulated world
 * holds in the end.
 */
import { screen } from '@testing-library/react-native';
import { phonePaths } from '@/domain/devicePhone/phonePaths';
import { schoolGuardOf } from '~simulator/areas/phone/schoolGuard';
import type { Simulator } from '~simulator/createSimulator';
import { move, press, testErrands, walk } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * Looks at the latest write only, so a check has to come right after the tap that it is about.
 * With no write at all it gives undefined.
 */
const lastWrite = ({ server }: Simulator) => server.written.at(-1)?.body;

const WATCH = { scenario: 'watch' } as const;

// A row names the page, the texts to tap and what is expected; a fourth entry sets the scenario or
// prepares the simulator.
testErrands([
  [
    'AccountEnablePositionSetting',
    [],
    { shows: '放学守护 13:50-16:30 到家时间 18:30 当天最新消息 13:46 糖糖已到达学校 11:42 糖糖已离开学校' },
    { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 15, 0)) },
  ],
  ['AccountHomePositioningSettings', ['家庭地址'], { opens: ['LocationAddressSetting', { type: 'FAMILY' }] }],
  [
    'AccountHomePositioningSettings',
    ['学校地址'],
    { opens: ['OLEDLocationAddressSetting', { type: 'SCHOOL' }] },
    WATCH,
  ],
  [
    'AccountHomePositioningSettings',
    ['守护时间', press('离校时间', 2), move('下午离校时间第1列'), '确定', '返回', '继续', '保存'],
    {
      sends: { amSchoolEnd: '11:40', pmSchoolEnd: '17:30' },
      shows: '13:50-17:30 家庭地址 花园路12号3栋 学校地址 花园路小学',
    },
  ],
  [
    'AccountHomeWifi',
    ['保存'],
    { opens: 'AccountHomeWifi', toasts: ['服务器正在维护，暂时不能修改'] },
    { scenario: 'writes-refused' },
  ],
]);

test('the days and the home Wi-Fi that were chosen stand on the settings page and are switched on with them', async () => {
  const simulator = await openScreen('AccountHomePositioningSettings', {}, { scenario: 'watch' });
  await tap('守护时间');
  await tap('重复');
  await tap('周日');
  await tap('周一');
  await tap('确定');
  await tap('保存');
  // The two taps on days show in the numbers: 0 for Sunday is there, and 1 for Monday is not.
  expect(lastWrite(simulator)).toMatchObject({ weekDays: [2, 3, 4, 5, 0], familyAddress: '花园路12号3栋' });
  expect(isShown('设置守护时间')).toBe(false);
  await wait(500);
  await tap('家里Wi-Fi');
  await tap('保存');
  // An exact match, because the Wi-Fi page must send nothing but the name. Further fields could
  // overwrite what other pages have saved.
  expect(lastWrite(simulator)).toEqual({ wifiName: 'Tangtang-Home' });
  expect(simulator.phone.getScreen().toast?.text).toBe('设置成功');
  await tap('保存');
  // The days saved on the times page have to be in the guard that the settings page writes as a
  // whole.
  expect(lastWrite(simulator)).toMatchObject({ enable: true, weekDays: [2, 3, 4, 5, 0] });
});

test('a Wi-Fi that was chosen stays chosen when the device answers once more', async () => {
  const simulator = await openScreen('AccountHomeWifi', {}, { scenario: 'watch' });
  await tap('Tangtang-Home');
  // The page was opened without a wifiName, so showNames has no stored name to fall back on. The
  // save below can send this name only if the tick was kept.
  await settle(() => simulator.events.emit('NOTIFY_GET_DEVICE_ACTIVITIES_WIFI', { data: ['Cafe', 'Tangtang-Home'] }));
  await tap('保存');
  expect(lastWrite(simulator)).toEqual({ wifiName: 'Tangtang-Home' });
});

test('the device is asked for its Wi-Fi once more when it is back', async () => {
  const { life } = await openScreen('AccountHomeWifi', {}, { scenario: 'device-offline' });
  // The first request found the device offline and left an empty list, which is where the reload
  // action tapped next comes from.
  await settle(() => life.setOnline(true));
  await tap('重新加载');
  expect(isShown('Tangtang-Home')).toBe(true);
});

describe('a new home address stays', () => {
  const NEW_ADDRESS = '湖边路7号';
  /** The host's page has stored it, and the app reads it more slowly than the parent taps. */
  const openWithNewAddress = async () => {
    const simulator = await openScreen('AccountHomePositioningSettings', {}, { scenario: 'watch' });
    // Set up after the page has opened, so that the first read is not held, but before the event
    // below, whose read has to be.
    const reads = holdAnswers(simulator, phonePaths.GET_LOCATION_GUARD_INFO, 'GET');
    schoolGuardOf(simulator.world).familyAddress = NEW_ADDRESS;
    // Makes the settings page refresh its guard, as it does when a host page has stored an
    // address.
    await settle(() => simulator.events.emit('NOTIFY_LOCATION_ADDRESS_SETTING', {}));
    return { ...simulator, reads };
  };

  test.each([
    ['the guard is switched on', ['保存']],
    ['the times are saved', ['守护时间', '保存']],
    ['the home Wi-Fi is saved', ['家里Wi-Fi', '保存', '保存']],
  ])('when %s', async (_way, taps) => {
    const simulator = await openWithNewAddress();
    for (const name of taps) {
      await wait(500);
      // The tap comes before the held answer. A whole guard written from the older copy would put
      // the former address back.
      await tap(name);
      await simulator.reads.arrive();
    }
    await simulator.reads.end();
    // Looks at the stored guard, since what counts is the address left after all the writes.
    expect(schoolGuardOf(simulator.world).familyAddress).toBe(NEW_ADDRESS);
  });

  test('when it could not be read', async () => {
    const simulator = await openWithNewAddress();
    simulator.world.isServerDown = true;
    await settle(() => simulator.events.emit('NOTIFY_LOCATION_ADDRESS_SETTING', {}));
    await simulator.reads.end();
    // The server has to be back before the tap, because saving needs it as well.
    simulator.world.isServerDown = false;
    await tap('保存');
    expect(schoolGuardOf(simulator.world)).toMatchObject({ familyAddress: NEW_ADDRESS, enable: true });
  });
});

test.each([
  ['AccountEnablePositionSetting', ['关闭', '关闭守护'], false, ['已关闭守护']],
  ['AccountHomePositioningSettings', ['开启守护'], true, []],
])('%s: what becomes of the guard is told to the host, too', async (page, steps, enable, toasts) => {
  const told = jest.fn();
  const prepare = ({ native, world }: Simulator) => {
    // Starts from the opposite state, so that the steps make a real change. The settings page
    // tells the host only when the guard was off before.
    schoolGuardOf(world).enable = !enable;
    Object.assign(native.VLKNativePlugin, { notifyToNative: told });
  };
  const simulator = await walk(page, steps, { prepare });
  expect([lastWrite(simulator), simulator.phone.toasts]).toEqual([expect.objectContaining({ enable }), toasts]);
  expect(told).toHaveBeenCalledWith('NOTIFY_GUARD_ENABLE', { enable });
});

// The summary keeps a value of its own, apart from the shared guard, so it shows the new time only
// because it reads again on return.
test('the summary follows the times that were saved above it', async () => {
  await openScreen('AccountEnablePositionSetting', {}, { scenario: 'watch' });
  await tap('修改守护设置');
  await tap('守护时间');
  await pickRow('最晚到家时间', 1);
  await tap('保存');
  await tap('返回');
  expect(screen.getByText('19:30')).toBeOnTheScreen();
});

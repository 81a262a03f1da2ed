import { screen } from '@testing-library/react-native';
import type { HostPlatform } from '@/framework/host';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import type { Grant, Permission } from '~simulator/world/surroundings';

const WIFI = { ssid: 'Tangtang-Home', password: 'tangtang2021' };
const PAGES: [route: string, params: object][] = [
  ['ConfigPairing', { action: 'bleBind', wifiInfo: WIFI }],
  ['ConfigPairing', { action: 'wifiList' }],
  ['ConfigX3Upgrade', { action: 'bleBind' }],
];

const refuse =
  (permission: Permission, grant: Grant) =>
  ({ world }: Simulator) =>
    void (world.phone.permissions[permission] = grant);

/** Whatever stands over the page: it can be read without leading anywhere. */
async function closeQuestions(): Promise<void> {
  for (const name of ['不允许', '知道了', '取消']) if (screen.queryByRole('button', { name })) await tap(name);
}

describe.each(PAGES)('%s %j', (route, params) => {
  test.each<[HostPlatform, Permission, Grant, named: string, allow: string]>([
    ['ios', 'location', 'refusedForGood', '“位置”（定位）', '允许位置'],
    ['ios', 'location', 'unasked', '“位置”（定位）', '允许位置'],
    ['ios', 'bluetooth', 'refusedForGood', '“蓝牙”', '允许蓝牙'],
    ['android', 'location', 'refusedForGood', '“位置信息”', '允许位置信息'],
    ['android', 'location', 'refused', '“位置信息”', '允许位置信息'],
    ['android', 'location', 'partly', '确切位置', '允许位置信息'],
    ['android', 'bluetooth', 'refusedForGood', '“附近的设备”', '允许附近的设备'],
  ])('on %s names the %s that is %s, leads there, and goes on', async (platform, permission, grant, named, allow) => {
    const { bluetooth } = await openScreen(route, { ...params }, { platform, prepare: refuse(permission, grant) });
    await wait(1500);
    await closeQuestions();
    if (permission === 'bluetooth' && platform === 'ios') {
      // The dialog says it as well, and leads there.
      expect(screen.getByText(/“蓝牙”/)).toBeOnTheScreen();
      await tap('查看Velko的权限');
    } else {
      await tap(
        screen.getByRole('button', { name: new RegExp(`去设置.*${named}`) }).props.accessibilityLabel as string,
      );
    }
    expect(bluetooth.isScanning).toBe(false);
    await tap(allow);
    await screen.findByText(/^velko-/);
  });
});

test('refused again and again, nobody is asked by himself', async () => {
  const prepare = refuse('location', 'refusedForGood');
  const { front, host } = await openScreen('ConfigPairing', { ...PAGES[0]![1] }, { platform: 'android', prepare });
  const request = jest.spyOn(host.phone.permissions, 'request');
  for (let returns = 0; returns < 3; returns++) {
    await settle(() => front.leave());
    await wait(60_000);
    await settle(() => front.comeBack());
  }
  expect(request).not.toHaveBeenCalled();
});

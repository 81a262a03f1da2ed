/*
 * Runs pairing screens on a simulated phone that withholds location or Bluetooth, and checks that
 * the page names what is missing, leads to the settings and carries on once it is allowed. A test
 * hands its starting grant to `openScreen` as `prepare`, then plays the user with taps and waits.
 * Most flows end with a text beginning `velko-`, found only if pairing really went on. The last
 * two tests check the opposite side: coming back to the app must not raise a permission dialog.
 */
import { screen } from '@testing-library/react-native';
import type { HostPlatform } from '@/framework/host';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import type { Grant, Permission } from '~simulator/world/surroundings';

const WIFI = { ssid: 'Tangtang-Home', password: 'tangtang2021' };

/**
 * Curried so that a test can fix the permission and grant first and let `openScreen` supply the
 * simulator. It writes whatever grant it is given, `once` and `partly` included, and `void` drops
 * the value of the assignment.
 */
const refuse =
  (permission: Permission, grant: Grant) =>
  ({ world }: Simulator) =>
    void (world.phone.permissions[permission] = grant);

/** Whatever the phone asks, and what stands over the page afterwards and can be closed. */
async function decline(): Promise<void> {
  // Each name is looked up only when its turn comes, so a notice that appears after the refusal is
  // still found. Absent buttons are skipped, which lets the same helper serve grants where the
  // phone asks nothing.
  for (const name of ['不允许', '知道了', '取消']) if (screen.queryByRole('button', { name })) await tap(name);
}

/**
 * `named` is what the page must say and `allow` is the button tapped to grant it. `named` goes
 * into a RegExp unescaped: the full-width brackets in “位置”（定位） match literally, while ASCII
 * brackets would form a group.
 */
const REFUSALS: [HostPlatform, Permission, Grant, named: string, allow: string][] = [
  ['ios', 'location', 'refusedForGood', '“位置”（定位）', '允许位置'],
  ['ios', 'location', 'unasked', '“位置”（定位）', '允许位置'],
  ['ios', 'bluetooth', 'refusedForGood', '“蓝牙”', '允许蓝牙'],
  ['android', 'location', 'refusedForGood', '“位置信息”', '允许位置信息'],
  ['android', 'location', 'refused', '“位置信息”', '允许位置信息'],
  ['android', 'location', 'partly', '确切位置', '允许位置信息'],
  ['android', 'bluetooth', 'refusedForGood', '“附近的设备”', '允许附近的设备'],
];

// Three routes times the seven rows of REFUSALS give 21 tests.
describe.each<[route: string, params: Record<string, unknown>]>([
  ['ConfigPairing', { action: 'bleBind', wifiInfo: WIFI }],
  ['ConfigPairing', { action: 'wifiList' }],
  ['ConfigX3Upgrade', { action: 'bleBind' }],
])('%s %j', (route, params) => {
  test.each(REFUSALS)(
    'on %s, with the %s %s, names it, leads there and goes on',
    async (platform, name, grant, ...rest) => {
      // The title uses only the first three values of a row, so the two texts travel in `rest`.
      const [named, allow] = rest;
      const { bluetooth } = await openScreen(route, params, { platform, prepare: refuse(name, grant) });
      await wait(1500);
      await decline();
      // An iPhone's dialog for Bluetooth says it as well.
      const way =
        screen.queryByText('查看Velko的权限') ?? screen.getByRole('button', { name: new RegExp(`去设置.*${named}`) });
      expect(screen.getByText(new RegExp(named))).toBeOnTheScreen();
      // No scan may be running while the permission is still missing.
      expect(bluetooth.isScanning).toBe(false);
      // `tap` gets a name here, not an element. A button found by pattern is therefore tapped by
      // its full label, and an element without a label falls back to the fixed text.
      await tap((way.props.accessibilityLabel as string) ?? '查看Velko的权限');
      await tap(allow);
      await screen.findByText(/^velko-/);
    },
  );
});

// The filter keeps four rows: location and Bluetooth, once for each platform.
test.each(REFUSALS.filter(([, , grant]) => grant === 'refusedForGood'))(
  'on %s, with the %s %s, the transfer over Bluetooth names it, leads there and goes on at the next press',
  async (platform, name, grant, _named, allow) => {
    await openScreen('OpenBluetooth', { cmd: 'wifiList' }, { platform, prepare: refuse(name, grant) });
    await tap('我已开启蓝牙');
    await wait(1000);
    const way = screen.queryByText('查看Velko的权限') ? '查看Velko的权限' : '去设置';
    await tap(way);
    await tap(allow);
    // This detour is taken only when the page still offers 去开启 after the grant: open it, then
    // return.
    if (screen.queryByText('去开启')) for (const button of ['去开启', '返回']) await tap(button);
    // The transfer is expected after this second press, not straight after the grant.
    await tap('我已开启蓝牙');
    expect(screen.getByText('正在进行蓝牙传输')).toBeOnTheScreen();
  },
);

// `as const` keeps the two names as literals, so that they fit the `Permission` that `refuse`
// takes.
test.each(['location', 'bluetooth'] as const)('the guide goes on to the X3 when %s was allowed', async (name) => {
  const params = { action: 'wifiList', codeName: 'vlkx3' };
  await openScreen('ConfigDeviceGuide', params, { platform: 'android', prepare: refuse(name, 'refusedForGood') });
  await tap('下一条');
  await tap('已确认上述操作');
  await tap('下一步');
  await tap('去设置');
  await tap(name === 'location' ? '允许位置信息' : '允许附近的设备');
  // The request for permissions must be gone before 下一步 is tapped, otherwise the last steps would
  // prove nothing about the grant.
  expect(screen.queryByText('请打开VelkoAPP的蓝牙和定位权限')).toBeNull();
  await tap('下一步');
  await screen.findByText(/^velko-/);
});

describe('an Android phone that refuses both the location and the devices nearby', () => {
  test.each(['ConfigPairing', 'ConfigX3Upgrade'])('%s asks for the second once the first is allowed', async (route) => {
    // `refuse` sets a single permission, so both are written here at once. Starting from
    // `unasked`, the test declines one dialog for each of them.
    const prepare = ({ world }: Simulator) =>
      void Object.assign(world.phone.permissions, { location: 'unasked', bluetooth: 'unasked' });
    await openScreen(route, { action: 'bleBind', wifiInfo: WIFI }, { platform: 'android', prepare });
    await wait(1500);
    await tap('不允许');
    await tap('知道了');
    // The full label is used because it tells which permission the button is for; the later step
    // taps the one for “附近的设备”.
    await tap('去设置 请在手机设置中允许Velko使用“位置信息”（确切位置）');
    await tap('允许位置信息');
    await wait(5000);
    // This tap needs a second dialog, so it fails if allowing the location did not lead to the
    // next question.
    await tap('不允许');
    await wait(5000);
    expect(screen.getByText('请授予附近设备权限，以正常使用功能')).toBeOnTheScreen();
    await tap('知道了');
    await tap('去设置 请在手机设置中允许Velko使用“附近的设备”');
    await tap('允许附近的设备');
    await screen.findByText(/^velko-/);
  });
});

test('the phone`s Wi-Fi is read as soon as the location was allowed', async () => {
  const prepare = refuse('location', 'refusedForGood');
  await openScreen('ConfigWifiConnect', {}, { prepare });
  expect(screen.getByText(/“位置”（定位）/)).toBeOnTheScreen();
  await tap('去设置');
  await tap('允许位置');
  await wait(2000);
  // The field was never typed into, so the name can only have been filled in by the page.
  expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home');
  expect(screen.queryByText(/“位置”/)).toBeNull();
});

test.each(['ConfigPairing', 'ConfigWifiConnect'])('%s asks nobody again by itself', async (route) => {
  const prepare = refuse('location', 'refused');
  const { front, world } = await openScreen(route, { action: 'bleBind' }, { platform: 'android', prepare });
  await decline();
  // Whatever `decline` left behind is overwritten, so that the return to the app starts from a
  // known grant.
  world.phone.permissions.location = 'refused';
  await settle(() => front.leave());
  await wait(60_000);
  await settle(() => front.comeBack());
  await wait(5000);
  expect(screen.queryByText(/^允许“Velko”/)).toBeNull();
});

test('an iPhone that was allowed the location once asks for it again only where the page needs it', async () => {
  const { front, phone } = await openScreen('ConfigWifiConnect', {}, { prepare: refuse('location', 'once') });
  await settle(() => front.leave());
  await wait(60_000);
  await settle(() => front.comeBack());
  await wait(5000);
  // Looks at the phone's own dialog, not at the page, after a minute away and five seconds back.
  expect(phone.getScreen().dialog).toBeNull();
});

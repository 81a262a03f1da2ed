/*
 * Drives the Wi-Fi pages with a simulated phone and device, and checks what is shown, what the
 * device was told and which toast follows. It covers the list of networks, the editor and the ways
 * over Bluetooth. A device answers in two ways here: directly to the command, and with a message
 * named `reply` plus the command, which is what decides about a change.
 */
import { screen, userEvent } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, later, testErrands, type, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

const HOME = { id: 1, ssid: 'Home', password: 'secret-88', security: '2', connect: true };
const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;
const commands = ({ device }: Simulator) => device.commands.map(({ cmd, data }) => ({ cmd, data }));
const isShown = (text: string) => screen.queryAllByText(text).length > 0;

// The second walk gives up the first deletion, so the network must still be there for the second.
// In the third, going back with a typed password asks first, and 继续 keeps the editor open for
// saving. The fourth adds an open network and has to pass the question about the empty password.
testErrands([
  ['WifiSetting', ['查看'], { shows: 'WIFI名称 Tangtang-Home', hides: '删除' }],
  ['WifiSetting', ['修改', '删除', '放弃', '删除', '确定'], { toasts: ['删除成功'], hides: '外婆家' }],
  [
    'AddNewWifi',
    [type('密码', 'waipojia99'), '返回', '继续', '保存', '确定'],
    { tells: { cmd: 'updateWifi', data: { id: 2, password: 'waipojia99' } }, opens: CLOSED },
  ],
  [
    'AddNewWifi',
    [type('WIFI名称', 'Cafe'), '安全类型', '无', '新增WIFI', '继续', '确定'],
    { tells: { cmd: 'addWifi', data: { ssid: 'Cafe', security: '0' } } },
    { params: { isNewAdd: true, data: undefined } },
  ],
]);

test('a list counts whatever code it comes with; without one the page offers to ask again', async () => {
  let reply: { code: number; ext?: object } = { code: 200 };
  // The handler reads `reply` at each call, so setting the variable later changes what the next
  // request gets.
  await openScreen('WifiSetting', {}, { prepare: ({ device }) => device.on('getWifiList', () => reply) });
  expect([isShown('新增WIFI'), isShown('重新加载')]).toEqual([false, true]);
  reply = { code: 500, ext: [HOME] };
  await tap('重新加载');
  // `HOME` is marked as joined, so it can be looked at but not connected to.
  expect([isShown('Home'), isShown('查看'), isShown('连接')]).toEqual([true, true, false]);
});

test('the list may come as a message of its own, and says which network is in use by now', async () => {
  const OTHER = { ...HOME, id: 2, ssid: 'Cafe', connect: false };
  const { device, phone } = await openScreen(
    'WifiSetting',
    {},
    {
      prepare: ({ device: link, world }) => {
        world.storedNetworks = [HOME, OTHER];
        // Takes the command without giving a list, which leaves the page waiting for the message.
        link.on('getWifiList', () => ({ code: 0 }));
      },
    },
  );
  const report = (networks: object[]) =>
    settle(() => device.report('replygetWifiList', { code: 200, ext: JSON.stringify(networks) }));
  expect(phone.getScreen().wait).not.toBeNull();
  await report([HOME, OTHER]);
  expect([phone.getScreen().wait, screen.queryAllByText('查看').length]).toEqual([null, 1]);
  await report([
    { ...HOME, connect: false },
    { ...OTHER, connect: true },
  ]);
  // Still one of each: the mark has moved from Home to Cafe. Had the old one stayed, 查看 would
  // stand there twice.
  expect([screen.queryAllByText('查看').length, screen.queryAllByText('修改').length]).toEqual([1, 1]);
  // Gives a forgotten timeout of the request the time to show its toast; the message must have
  // ended it.
  await wait(20_000);
  expect(phone.toasts).toEqual([]);
});

test('a search that has found nothing can be begun again, and a device that comes online tells its networks', async () => {
  const scenario = 'device-offline';
  const simulator = await openScreen('WifiSetting', {}, { scenario });
  // Keeps the search from finding anything, so that it has to run out.
  simulator.world.newDevice.isInReach = false;
  await tap('蓝牙配置');
  await tap('已确认上述操作');
  await tap('下一步');
  await wait(125_000);
  await tap('重试');
  expect(isShown('当前设备不在线，是否通过蓝牙配置')).toBe(true);
  // Nothing is tapped here: coming online alone must close the question and load the list.
  await settle(() => simulator.life.setOnline(true));
  expect([isShown('当前设备不在线，是否通过蓝牙配置'), isShown('外婆家')]).toEqual([false, true]);
});

test('a network leaves the list only when the device has deleted it', async () => {
  const simulator = await openScreen('WifiSetting');
  await tap('修改');
  simulator.device.on('deleteWifi', () => {
    // The command is accepted with 200, but the message says 500. The change goes by the message,
    // so the editor stays open with the device's own text as the toast.
    simulator.device.report('replydeleteWifi', { code: 500, msg: '设备正忙' });
    return { code: 200 };
  });
  await tap('删除');
  await tap('确定');
  expect([toastOf(simulator), isShown('修改网络')]).toEqual(['设备正忙', true]);
  expect(commands(simulator)).toContainEqual({ cmd: 'deleteWifi', data: expect.objectContaining({ ssid: '外婆家' }) });
});

test('an iPhone doesn`t begin the name of a new network with a capital', async () => {
  await openScreen('AddNewWifi', { isNewAdd: true });
  expect(screen.getByLabelText('WIFI名称').props.autoCapitalize).toBe('none');
});

test('a short password is asked about before the change itself; security is only sent with a new network', async () => {
  const simulator = await openScreen('AddNewWifi', { isNewAdd: true });
  // The blank at the end must be gone from the name that is sent.
  await userEvent.type(screen.getByLabelText('WIFI名称'), 'Cafe ');
  // Seven characters, one below the length from which no question is asked.
  await userEvent.type(screen.getByLabelText('密码'), '1234567');
  await tap('新增WIFI');
  expect(isShown('一般WiFi密码不少于8位，请确认密码是否正确')).toBe(true);
  await tap('继续');
  await tap('确定');
  // Security '2' was not chosen in this test; it is what a new network starts with.
  expect(commands(simulator)).toContainEqual({
    cmd: 'addWifi',
    data: { ssid: 'Cafe', password: '1234567', security: '2' },
  });
  expect(toastOf(simulator)).toBe('添加成功');
});

test('a switch goes over Bluetooth, also while the device is online', async () => {
  const simulator = await openScreen('WifiSetting');
  await tap('连接');
  await tap('确定');
  // Fetching the list is all that went over the internet; a switch has no such command. As no
  // Bluetooth connection stands either, the guide opens and not the pairing page.
  expect(commands(simulator).map(({ cmd }) => cmd)).toEqual(['getWifiList']);
  expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({
    kind: 'entry',
    routes: [{ routeName: 'ConfigDeviceGuide' }],
  });
});

test('the device gets the data as the text that the host has opened the page with', async () => {
  const datas = JSON.stringify({ ssid: 'Cafe' });
  const { bluetooth } = await walk('OpenBluetooth', ['我已开启蓝牙', later(2000)], {
    params: { cmd: 'addWifi', datas },
  });
  // Compares with the text itself, so data that was parsed on its way would fail here.
  expect(bluetooth.sent[0]).toEqual({ cmd: 'addWifi', data: datas });
});

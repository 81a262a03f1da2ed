/*
 * Plays whole pairing runs against a simulated phone, device and server, and checks the statuses,
 * messages and packets that come out. A test gets its run from start or startAndChoose, which set
 * up the simulator before the run exists, and then moves Jest's fake clock forward, so that
 * minutes pass at once. Runs made by these helpers are collected and unmounted after the test.
 * Several tests put a second run on the simulator of the first, to see what the device and the
 * server have kept.
 */
import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { PairingRun } from '~simulator/areas/pairing/PairingRun';
import type { Simulator } from '~simulator/createSimulator';
import { finishLate } from '~simulator/testing/finishLate';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { startSimulator } from '~simulator/testing/openScreen';
import type { Scenario } from '~simulator/world/scenarios';
import { pairingSettings } from '../settings';
import type { PairingArgs } from './BaseConfigStrategy';
import { PairingStatus } from './PairingStatus';

const HOME_WIFI = { ssid: 'Tangtang-Home', password: 'tangtang2021' };

/**
 * The async variant also lets promise callbacks run between the timers. wait(0) therefore moves no
 * time but still settles what is pending.
 */
const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/**
 * What a test may change: scenario and prepare shape the simulated world, and all other keys go to
 * the run as its arguments.
 */
interface Start extends Partial<PairingArgs> {
  scenario?: Scenario;
  prepare?: (simulator: Simulator) => void;
}

const runs: PairingRun[] = [];
afterEach(() => {
  // splice(0) hands out the runs and empties the list in one go, so the next test starts with
  // none. Some tests have unmounted their run themselves, so controllerUnmount has to bear a
  // second call.
  for (const run of runs.splice(0)) run.strategy.controllerUnmount();
});

async function start({ scenario, prepare, ...args }: Start = {}): Promise<PairingRun> {
  const simulator = startSimulator({ scenario, platform: 'android', prepare });
  // The test's own arguments come last and win over the defaults. An explicit undefined wins too:
  // wifiInfo: undefined leaves the run without the home network.
  const run = new PairingRun(simulator, { action: 'bleBind', wifiInfo: HOME_WIFI, ...args });
  runs.push(run);
  // Long enough for a device in reach to be found: the run then stands at DEVICE_FOUND and choose
  // has something to pick.
  await wait(1500);
  return run;
}

async function startAndChoose(options?: Start): Promise<PairingRun> {
  const run = await start(options);
  run.choose();
  await wait(10_000);
  // Lets promise callbacks finish that the last timer has set off.
  await wait(0);
  return run;
}

/**
 * Puts raw text into the app as if the device had sent it, past the simulated device. This way a
 * packet can be damaged or come at the wrong moment.
 */
const receive = (run: PairingRun, data: string) =>
  run.simulator.events.emit('Notification_BLE_RECEIVE_EVENT', { data });

it('binds a new device, from the first sighting to the last packet', async () => {
  // Keeps the output quiet and records it for the check of the password at the end.
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  const run = await startAndChoose();

  // The full list in order: a status that is skipped, repeated or added would fail here.
  expect(run.statuses).toEqual([
    PairingStatus.DEVICE_SCANING,
    PairingStatus.DEVICE_FOUND,
    PairingStatus.DEVICE_CONNECTING,
    PairingStatus.DEVICE_PAIRING,
    PairingStatus.DEVICE_PAIRED_SUCCESS,
  ]);
  expect(run.rows.map(({ title }) => title)).toEqual(['手机连接设备成功', '设备配网成功', '设备绑定成功']);
  // Each packet carries its data as JSON text, so it is parsed before the comparison. The order
  // matters: the device confirms the sign before it gets the Wi-Fi, and hears of the binding last.
  expect(run.simulator.bluetooth.sent.map(({ cmd, data }) => [cmd, JSON.parse(data!)])).toEqual([
    ['verify', { sign: pairingSettings.verifySign }],
    ['wifiInfo', HOME_WIFI],
    ['replyBindInfo', { code: 0, msg: '已接收到绑定信息，设备请等待' }],
    ['bindDevice', { code: 0, msg: '绑定成功' }],
  ]);
  expect(run.simulator.server.requests.at(-1)?.body).toMatchObject({ isBind: true, name: '糖糖', familyId: 501 });

  run.strategy.controllerUnmount();
  expect(run.simulator.bluetooth.isLinked).toBe(false);
  // The password goes to the device in plain form but must not appear in anything written with
  // console.log.
  expect(JSON.stringify(log.mock.calls)).not.toContain(HOME_WIFI.password);
});

// Each row holds a name, the options of the run, the final status and the message that the user
// has to see.
it.each<[string, Start, number, string]>([
  [
    'a wrong Wi-Fi password',
    { scenario: 'pairing-wrong-password', wifiInfo: { ...HOME_WIFI, password: 'tangtang' } },
    PairingStatus.DEVICE_PAIRED_FAIL,
    'Wi-Fi密码错误，请检查密码后重新配网',
  ],
  [
    'a 5 GHz network',
    { wifiInfo: { ...HOME_WIFI, ssid: 'Tangtang-Home-5G' } },
    PairingStatus.DEVICE_PAIRED_FAIL,
    '设备不支持5G频段的Wi-Fi，请使用2.4G频段的Wi-Fi',
  ],
  [
    'a device that leaves in the middle',
    { scenario: 'pairing-out-of-reach' },
    PairingStatus.DEVICE_PAIRED_FAIL,
    '蓝牙连接超时或断开连接，请重试',
  ],
  [
    'a device of another family',
    { scenario: 'pairing-already-bound' },
    PairingStatus.DEVICE_PAIRED_FAIL,
    '该设备已被绑定！\n1、换绑家庭或宝宝，请在绑定账号的APP上先进行解绑后重新绑定！\n2、可申请加入该设备家庭！',
  ],
  ['no baby to bind to', { scenario: 'no-baby' }, PairingStatus.DEVICE_PAIRED_FAIL, '请先创建宝宝，再绑定设备'],
  ['a server that is down', { scenario: 'server-down' }, PairingStatus.DEVICE_PAIRED_FAIL, '网络超时，请检查网络环境'],
])('ends with the reason for %s', async (_name, options, status, reason) => {
  const run = await startAndChoose(options);
  expect(run.currentStatus).toBe(status);
  // Other messages may stand beside the reason, so the list is not compared as a whole.
  expect(run.errors).toContain(reason);
  expect(run.isRunning).toBe(false);
});

// These obstacles have statuses below zero, apart from the course of a run: -1, -2 and -3 in the
// order of the rows.
it.each<[string, Start, number, string]>([
  ['Bluetooth off', { scenario: 'pairing-bluetooth-off' }, PairingStatus.BLE_UNABLE, '蓝牙未开启哦！'],
  [
    'permissions refused',
    { scenario: 'pairing-permission-refused' },
    PairingStatus.BLE_PERMISSION_DENY,
    '未授予查找附近的设备权限哦!',
  ],
  [
    'the location service off',
    { prepare: ({ world }) => void (world.phone.isLocationOn = false) },
    PairingStatus.LOCATION_DISABLE,
    '定位服务未开启!',
  ],
])('does not search with %s', async (_name, options, status, notice) => {
  const run = await start(options);
  expect(run.currentStatus).toBe(status);
  expect(run.errors).toEqual([notice]);
  expect(run.simulator.bluetooth.isScanning).toBe(false);
});

it.each(['isBluetoothOn', 'isLocationOn'] as const)('searches as soon as the phone has %s', async (setting) => {
  const run = await start({ prepare: ({ world }) => void (world.phone[setting] = false) });
  const { front, world } = run.simulator;
  front.leave();
  front.comeBack();
  await wait(5000);
  // Coming back to the app with the setting still off must not start the search; any status below
  // zero will do, as the two settings have different ones.
  expect(run.currentStatus).toBeLessThan(0);
  // Switched on in the panel over the app, which tells nobody.
  world.phone[setting] = true;
  // No event announces the change, so the run has to notice it by asking the phone again within
  // these three seconds.
  await wait(3000);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_FOUND);
});

it('a device is bound also when only the answer was lost, and not when the server never heard of it', async () => {
  // The first server binds but its answer gets lost, which has to count as success. The second
  // answers with code 500 and has bound nothing, so the same uncertainty must end as a failure.
  const bound = await startAndChoose({ prepare: (simulator) => loseAnswers(simulator) });
  expect(bound.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_SUCCESS);
  const prepare = ({ server }: Simulator) =>
    server.on('POST', pairingPaths.POST_BABY_BIND_DEVICE_CREATE, () => ({ code: 500 }));
  expect((await startAndChoose({ prepare })).currentStatus).toBe(PairingStatus.DEVICE_PAIRED_FAIL);
});

it('searches again when Bluetooth was off while the device was being told something', async () => {
  // The latency stretches the exchange, so that switching Bluetooth off after 700 ms falls into
  // the middle of it.
  const run = await start({ action: 'wifiList', prepare: ({ world }) => void (world.latency = 120) });
  run.choose();
  await wait(700);
  run.simulator.bluetooth.switch(false);
  await wait(1000);
  // Exactly one message: the sending that was cut off must not add a failure of its own.
  expect(run.errors).toEqual(['蓝牙未开启哦！']);
  run.simulator.bluetooth.switch(true);
  await wait(4000);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_FOUND);
});

describe('a server that binds after the app has given it up', () => {
  const { DEVICE_PAIRED_SUCCESS, DEVICE_PAIRED_FAIL } = PairingStatus;

  // Starts a run whose server finishes its work only after the given time, and looks at it 45 s
  // after the choice. With 33 s the binding is done by then; with 60 s the app has already given
  // up.
  async function bindLate(after: number, args: Start = {}): Promise<PairingRun> {
    const run = await start({ ...args, prepare: (simulator) => finishLate(simulator, 'POST', after) });
    run.choose();
    await wait(45_000);
    return run;
  }

  // Makes a second run on the same simulator, so the server keeps what it did for the first. The
  // 45 s of bindLate and these 30 s make 75 s, so a binding that takes 60 s is complete before the
  // new run begins.
  async function tryAgain({ simulator, strategy }: PairingRun, args: Partial<PairingArgs> = {}): Promise<PairingRun> {
    await wait(30_000);
    strategy.controllerUnmount();
    const run = new PairingRun(simulator, { action: 'bleBind', wifiInfo: HOME_WIFI, ...args });
    runs.push(run);
    await wait(1500);
    run.choose();
    await wait(5000);
    return run;
  }

  it('is waited for a little longer', async () => {
    expect((await bindLate(33_000)).currentStatus).toBe(DEVICE_PAIRED_SUCCESS);
  });

  // Once without a chosen baby and once with one: both times the repeated try is for the same
  // child as the first.
  it.each([undefined, 301])('has paired the device when the family tries again (for %s)', async (babyId) => {
    const first = await bindLate(60_000, { babyId });
    expect(first.currentStatus).toBe(DEVICE_PAIRED_FAIL);
    const again = await tryAgain(first, { babyId });
    expect([again.currentStatus, again.errors]).toEqual([DEVICE_PAIRED_SUCCESS, []]);
    // The list of sent packets spans both runs. One bindDevice in total means that the device was
    // told of a result once.
    expect(again.simulator.bluetooth.sent.filter(({ cmd }) => cmd === 'bindDevice')).toHaveLength(1);
  });

  it('has really bound it where another child is to get it now', async () => {
    // The late binding went to baby 301. A try for 303 must not pass as its success, so the user
    // hears that the device is taken.
    const again = await tryAgain(await bindLate(60_000, { babyId: 301 }), { babyId: 303 });
    expect(again.errors.join()).toContain('该设备已被绑定');
  });
});

it('gives up after two minutes without any device, but not once one was seen', async () => {
  const run = await start({ scenario: 'pairing-no-device' });
  // With the 1.5 s from start this makes 120.5 s, just past the two minutes.
  await wait(119_000);
  // A foreign device that shows up after the search has ended must not change the result.
  run.simulator.events.emit('Notification_BLE_SCAN_EVENT', { deviceName: 'Living room speaker' });
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_NOT_FOUND);

  run.page.emit('onPressRefresh');
  run.simulator.bluetooth.carryBack();
  await wait(1100);
  expect(run.lines).toEqual(['velko-703']);
  run.simulator.bluetooth.carryAway();
  await wait(10_000);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_FOUND);
  // Far more than two minutes after the refresh. The device has dropped off the list, but since
  // one was seen the run goes on scanning instead of ending in DEVICE_NOT_FOUND.
  await wait(200_000);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_SCANING);
});

it('searches on when the device whose Wi-Fi was changed before is carried away', async () => {
  // Leaves the device connected, as a run that only changes Wi-Fi does not cut the link when it is
  // unmounted.
  const { simulator, strategy } = await startAndChoose({ action: 'wifiList' });
  strategy.controllerUnmount();
  const run = new PairingRun(simulator, { action: 'bleBind', wifiInfo: HOME_WIFI });
  await wait(1500);
  simulator.bluetooth.carryAway();
  // The new run is 7.5 s old here, below the 10 s after which a sighting expires, so a device seen
  // in it is still listed.
  await wait(6000);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_FOUND);
});

describe('packets', () => {
  it.each<[string, (frames: Uint8Array[]) => Uint8Array[]]>([
    ['doubled', (frames) => [...frames, ...frames]],
    ['mixed up', (frames) => [...frames].reverse()],
  ])('arrive although their frames are %s', async (_name, disturb) => {
    // disturb receives the frames of a packet and returns what arrives in their place. The app has
    // to put the packet together whatever the order, and take a repeated frame once.
    const run = await startAndChoose({ prepare: ({ bluetooth }) => void (bluetooth.disturb = disturb) });
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_SUCCESS);
  });

  it('that are damaged, doubled, out of order or not meant for the run change nothing', async () => {
    // The simulated device goes out of reach on wifiInfo and so does not carry on by itself: the
    // packets after that come from the test.
    const run = await start({ prepare: ({ world }) => void (world.newDevice.leavesReachOn = 'wifiInfo') });
    // JSON text inside JSON text, which DevicePacket.parse unpacks in two steps.
    const bindInfo = '{"cmd":"bindInfo","data":"{\\"code\\":\\"BIND-703\\",\\"deviceId\\":703}"}';
    // Before there is a connection.
    receive(run, '{"cmd":"replyDeviceStatus","data":"{\\"ext\\":6}"}');
    // A valid packet, but there is no connection yet, so it must not start a binding.
    receive(run, bindInfo);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_FOUND);

    run.choose();
    await wait(20);
    const lines = run.lines;
    // Some are broken outside or inside, and the text null is valid JSON that holds no record.
    // Others are well formed but say nothing new: an ext of "null" parses to NaN and so becomes
    // state 0, and the Wi-Fi answers belong to another action.
    for (const packet of [
      '{"cmd":"replyDeviceStatus","da',
      '{"cmd":"bindInfo","data":"{\\"code\\""}',
      'null',
      '{"cmd":"replyVerify"}',
      '{"cmd":"replyDeviceStatus","data":"{\\"ext\\":\\"null\\"}"}',
      '{"cmd":"replyDeviceStatus","data":"{\\"ext\\":1}"}',
      '{"cmd":"addWifi","data":"{}"}',
      '{"cmd":"wifiList","data":"-1"}',
      '{"cmd":"playInfo"}',
    ]) {
      receive(run, packet);
    }
    await wait(20);
    expect(run.lines).toEqual(lines);
    // The second replyVerify must not make the app send the Wi-Fi data again.
    expect(run.simulator.bluetooth.sent.map(({ cmd }) => cmd)).toEqual(['verify', 'wifiInfo']);

    // Two at once, a third after the first has been dealt with, then a late status: the server
    // must still be asked a single time and the success must stand.
    receive(run, bindInfo);
    receive(run, bindInfo);
    await wait(20);
    receive(run, bindInfo);
    receive(run, '{"cmd":"replyDeviceStatus","data":"{\\"ext\\":6}"}');
    await wait(20);
    expect(run.postBindDevice).toHaveBeenCalledTimes(1);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_SUCCESS);
  });

  it('still bind the device after a failure', async () => {
    const run = await startAndChoose({ scenario: 'server-down' });
    run.simulator.world.isServerDown = false;
    // The device repeats its code once the server is back. A failed result is not final: the run
    // takes the packet and ends in success.
    run.simulator.bluetooth.sendToPhone('bindInfo', { code: 'BIND-703', deviceId: 703 });
    await wait(100);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_SUCCESS);
  });

  it('tell a device that is bound already by its code', async () => {
    const run = await startAndChoose({ scenario: 'pairing-wrong-password', wifiInfo: { ssid: 'x', password: '' } });
    // Comes after the run has already failed over the password. The code moves it to the more
    // exact status, and the device's own msg is shown.
    run.simulator.bluetooth.sendToPhone('replyDeviceDetailStatus', { code: 10020, msg: '设备已绑定' });
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_FAIL_ALREAY_BOUND);
    expect(run.errors).toContain('设备已绑定');
  });
});

describe('a second thing during the first', () => {
  /** Until the test lets the user answer. */
  function askForPermission({ host }: Simulator) {
    let answer = (_isGranted: boolean) => {};
    const asked = new Promise<boolean>((resolve) => (answer = resolve));
    jest.spyOn(host.phone.permissions, 'check').mockReturnValue(asked);
    return () => answer(true);
  }

  it('a search that starts late leaves the result alone', async () => {
    let allow = () => {};
    const run = await start({
      action: 'wifiList',
      wifiInfo: undefined,
      // prepare runs before the run is created, so the very first permission check is already held
      // up.
      prepare: (it) => (allow = askForPermission(it)),
    });
    // The device of the last change connects by itself.
    run.simulator.bluetooth.module.connect({}, () => {});
    await wait(1000);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_WIFI_SETTING_SUCCESS);
    allow();
    // More than the two minutes of a search: had the late permission started one, it would by now
    // have replaced the result.
    await wait(200_000);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_WIFI_SETTING_SUCCESS);
    expect(run.simulator.bluetooth.isScanning).toBe(false);
  });

  it.each([
    ['out of reach', -6],
    ['switched off', -100],
  ])('Bluetooth %s does not decide what the server does', async (_what, error) => {
    const run = await start();
    let answer = () => {};
    // The server's answer stays open until answer is called, which leaves time for the Bluetooth
    // error to come in between.
    run.postBindDevice.mockReturnValue(new Promise((resolve) => (answer = () => resolve(null))));
    run.choose();
    await wait(1000);
    run.simulator.events.emit('Notification_BLE_ERROR_EVENT', { error, msg: '' });
    // While the server is still working, the error must not end the run as failed: the binding may
    // yet succeed, as it does below.
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_PAIRING);
    answer();
    await wait(0);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_SUCCESS);
  });

  it('who leaves before the server is asked binds nothing', async () => {
    const run = await start();
    const { module } = run.simulator.bluetooth;
    // Keeps the original together with its module, since the property is replaced next and would
    // otherwise call itself.
    const sendData = module.sendData.bind(module);
    module.sendData = (packet, callback) => {
      // Leaves at the last moment before the binding: the packet still goes out, but its
      // completion must not lead to the request.
      if (packet.cmd === 'replyBindInfo') run.strategy.controllerUnmount();
      sendData(packet, callback);
    };
    run.choose();
    await wait(10_000);
    expect(run.simulator.bluetooth.sent.at(-1)?.cmd).toBe('replyBindInfo');
    expect(run.postBindDevice).not.toHaveBeenCalled();
  });

  it('a device that has just been bound says so', async () => {
    const { simulator, strategy } = await startAndChoose();
    strategy.controllerUnmount();
    const again = new PairingRun(simulator, { action: 'bleBind', wifiInfo: HOME_WIFI });
    await wait(1500);
    again.choose();
    await wait(10_000);
    // The first run ended in success, so this is a real second binding and is refused, unlike the
    // repeated try after a late server.
    expect(again.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_FAIL);
    expect(again.errors.join()).toContain('该设备已被绑定');
  });
});

it('ends when the phone refuses to connect, and releases everything when the user leaves while it connects', async () => {
  const refused = await start({
    // Refuses straight away, inside the call to connect, which tests that the run copes with an
    // answer before connect has returned.
    prepare: ({ bluetooth }) => void (bluetooth.module.connect = (_device, callback) => callback('busy')),
  });
  refused.choose();
  await wait(0);
  expect(refused.currentStatus).toBe(PairingStatus.DEVICE_PAIRED_FAIL);
  expect(refused.simulator.phone.toasts).toEqual(['连接设备失败']);

  const left = await start();
  left.choose();
  // Unmounts in the same tick as the choice, while the connection is being made. It must not stay
  // open afterwards, and the status must not move on from DEVICE_CONNECTING.
  left.strategy.controllerUnmount();
  await wait(10_000);
  expect(left.simulator.bluetooth).toMatchObject({ isScanning: false, isLinked: false });
  expect(left.currentStatus).toBe(PairingStatus.DEVICE_CONNECTING);
});

describe('Wi-Fi networks of a device', () => {
  // The notice the opener gets for one stored network. Only its ssid is compared, whatever else
  // the record holds.
  const stored = (ssid: string) => [
    'notifyWifiChanged',
    { action: 'wifiInfo', data: expect.objectContaining({ ssid }) },
  ];
  const cleared = ['notifyWifiChanged', { action: 'clearWifiList', data: undefined }];

  // The device starts with two networks, so adding one makes three and deleting one leaves a
  // single one.
  it.each<[PairingArgs['action'], Record<string, unknown>, string[]]>([
    ['addWifi', { ssid: '书房', password: 'shufang99', security: '2' }, ['Tangtang-Home', '外婆家', '书房']],
    ['updateWifi', { id: 2, ssid: '外婆家', password: 'new-password' }, ['Tangtang-Home', '外婆家']],
    ['switchWifi', { id: 2, ssid: '外婆家' }, ['Tangtang-Home', '外婆家']],
    ['deleteWifi', { id: 2, ssid: '外婆家' }, ['Tangtang-Home']],
  ])('%s hands the opener the new list', async (action, wifiInfo, networks) => {
    const run = await startAndChoose({ action, wifiInfo });
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_WIFI_SETTING_SUCCESS);
    // The clearing comes first and then one notice per network, so the opener builds its list
    // anew.
    expect(run.notices).toEqual([cleared, ...networks.map(stored)]);
    // The new list is not worked out in the app: after the change the device is asked for it.
    expect(run.simulator.bluetooth.sent).toEqual([
      { cmd: action, data: JSON.stringify(wifiInfo) },
      { cmd: 'wifiList' },
    ]);

    // The next change finds the device connected.
    run.strategy.controllerUnmount();
    const next = new PairingRun(run.simulator, { action: 'wifiList' });
    await wait(100);
    // Without a change there is no clearing notice, and since the link still stands no scan is
    // needed either.
    expect(next.notices).toEqual(networks.map(stored));
    expect(next.statuses).not.toContain(PairingStatus.DEVICE_SCANING);
  });

  it('a device without any answers nothing', async () => {
    // Leaves one network, which the run then deletes, so that the device has none to report.
    const prepare = ({ world }: Simulator) => void world.storedNetworks.splice(1);
    const run = await startAndChoose({ action: 'deleteWifi', wifiInfo: { id: 1, ssid: 'Tangtang-Home' }, prepare });
    // Extra time for the run to stop waiting for the list. The opener then gets an empty record,
    // which tells it that nothing is stored.
    await wait(2000);
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_WIFI_SETTING_SUCCESS);
    expect(run.notices).toEqual([cleared, ['notifyWifiChanged', { action: 'wifiInfo', data: {} }]]);
  });

  it('says when the device refuses a change', async () => {
    const run = await startAndChoose({ action: 'deleteWifi', wifiInfo: { id: 9, ssid: 'unknown' } });
    expect(run.currentStatus).toBe(PairingStatus.DEVICE_WIFI_SETTING_FAIL);
    expect(run.errors).toEqual(['设备删除信息失败']);
    // Not even the clearing is sent, so the opener keeps the list it had.
    expect(run.notices).toEqual([]);
  });
});

/*
 * Plays an upgrade against a simulated phone, server and device, and checks which status, lines
 * and errors the page ends with. `start` opens a run with an offer, the simulated device or
 * `report` sends upgrade states as messages, and `wait` lets time pass in between. Silence brings
 * a warning after 160 seconds and failure after 180. `start` has already used one second, which
 * counts towards the sums in the tests.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { PairingRun } from '~simulator/areas/pairing/PairingRun';
import { wait as pass, startSimulator } from '~simulator/testing/openScreen';
import type { Scenario } from '~simulator/world/scenarios';
import { PairingStatus } from './PairingStatus';
import { X3UpgradeStrategy } from './X3UpgradeStrategy';

const OFFER = { url: 'https://files.velko.example/y1.zip', version: '4.4.0.1', md5: 'abc' };

const wait = (seconds: number) => pass(seconds * 1000);

async function start(scenario?: Scenario, ext = JSON.stringify(OFFER)): Promise<PairingRun> {
  const run = new PairingRun(startSimulator({ scenario }), { action: 'upgrade', ext });
  await wait(1);
  return run;
}

/** The device sends the record as text. */
const report = (run: PairingRun, record: unknown) =>
  run.simulator.events.emit('deviceMessage', { mqtt: JSON.stringify({ cmd: 'systemUpgradeState', data: record }) });

it('follows the device until it installs the firmware', async () => {
  const run = await start();
  expect(run.simulator.device.commands).toEqual([
    expect.objectContaining({ cmd: 'upgrade', data: { url: OFFER.url, md5: OFFER.md5, ver: OFFER.version } }),
  ]);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_SUCCESS);
  expect(run.lines).toContain('设备正在下载升级包：速度：860KB/s，进度50%');
  expect(run.isRunning).toBe(false);
});

it('warns after 160 silent seconds and fails after 180, until the device comes back', async () => {
  const run = await start('upgrade-weak-network');
  // 1 + 158 = 159 seconds, just short of the warning. Two more make 161, and another 20 make 181,
  // past the limit for failure.
  await wait(158);
  expect(run.lines.at(-1)).toBe('设备正在下载升级包：速度：860KB/s，进度35%');
  await wait(2);
  expect(run.lines.at(-1)).toBe('当前网络环境较弱，升级包下载比较慢，请耐心等待');
  await wait(20);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_FAIL);
  expect(run.errors).toContain('设备无响应，请退出重试');

  // Progress doesn't lift a failure: state 1 leaves the status as it is, and only state 3 turns it
  // into success.
  report(run, JSON.stringify({ upgradeState: 1, speed: '20KB/s', progress: 60 }));
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_FAIL);
  report(run, JSON.stringify({ upgradeState: 3 }));
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_SUCCESS);
});

it('fails when the device never answers the offer', async () => {
  const simulator = startSimulator();
  simulator.device.on('upgrade', () => ({ code: 200 }));
  const run = new PairingRun(simulator, { action: 'upgrade', ext: JSON.stringify(OFFER) });
  await wait(181);
  expect([run.currentStatus, run.errors.at(-1)]).toEqual([PairingStatus.DEVICE_UPGRADE_FAIL, '设备无响应，请退出重试']);
});

it('counts no silence while the app is in the background', async () => {
  // The spy has to be in place before the run starts, or the listener that `change` calls would
  // not be recorded.
  const watched = jest.spyOn(AppState, 'addEventListener');
  const run = await start('upgrade-weak-network');
  const change = (state: AppStateStatus) => watched.mock.lastCall?.[1](state);
  change('background');
  await wait(600);
  change('active');
  // The 600 seconds in the background don't count: 179 after the return are still too few, 181 are
  // enough.
  await wait(179);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE);
  await wait(2);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_FAIL);
});

it('shows why the device gives up, and ignores reports that it can not read', async () => {
  const run = await start('upgrade-weak-network');
  const lines = run.lines;
  // Cut-off JSON, a state without an entry in `UPGRADE_STATES`, and an object where text is
  // expected. As text, state 0 would be a failure, so the third case shows that the form alone
  // gets a report ignored.
  for (const record of ['{"upgradeState":', JSON.stringify({ upgradeState: 77 }), { upgradeState: 0 }])
    report(run, record);
  expect(run.lines).toEqual(lines);
  report(run, JSON.stringify({ upgradeState: 10, error: '存储空间不足' }));
  expect(run.errors).toEqual(['设备升级失败', '存储空间不足']);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_FAIL);
});

it('an X3 that needs no upgrade, or is still looked for, never fails', async () => {
  const watched = jest.spyOn(AppState, 'addEventListener');
  const simulator = startSimulator();
  const newest = { versionName: '1.0.0.0', url: OFFER.url, md5: OFFER.md5 };
  simulator.server.on('GET', pairingPaths.GET_SEPARATE_PACKAGE, () => ({ code: 200, data: newest }));
  const run = new PairingRun(simulator, { action: 'bleBind' }, (controller) => new X3UpgradeStrategy(controller));
  await wait(2);
  // Coming to the front must not start the count of silence while the device is still looked for:
  // 200 seconds exceed the limit of 180, yet the status stays.
  for (const [, listener] of watched.mock.calls) listener('active');
  await wait(200);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_FOUND);
  run.choose();
  await wait(2);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_IS_NEWER);
  await wait(200);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE_IS_NEWER);
});

it('sends nothing without an offer', async () => {
  const watched = jest.spyOn(AppState, 'addEventListener');
  const run = await start(undefined, '');
  expect(run.simulator.phone.toasts).toEqual(['暂无升级信息']);
  expect(run.simulator.device.commands).toEqual([]);
  // Nothing was sent, so coming to the front must start no countdown here either.
  watched.mock.lastCall?.[1]('active');
  await wait(200);
  expect(run.currentStatus).toBe(PairingStatus.DEVICE_UPGRADE);
});

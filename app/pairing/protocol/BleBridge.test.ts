import { BleBridge } from '@/domain/bluetooth/BleBridge';
import type { BaseController } from '@/framework';
import { startSimulator } from '~simulator/testing/openScreen';

const SCREEN = {} as BaseController;
const SEEN = 'Notification_BLE_SCAN_EVENT';

it('hands each event to the handler that was set last, until it is released', async () => {
  const { events } = startSimulator();
  const [first, second] = [jest.fn(), jest.fn()];
  BleBridge.setScanCallback(first);
  BleBridge.setScanCallback(second);
  events.emit(SEEN, { rssi: -60 });
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledWith({ rssi: -60 });

  await BleBridge.release();
  events.emit(SEEN, { rssi: -50 });
  expect(second).toHaveBeenCalledTimes(1);
});

it('tells what the host answers', async () => {
  const { bluetooth } = startSimulator();
  const { module } = bluetooth;
  module.sendData = (packet, callback) => callback({ code: packet.cmd === 'good' ? 0 : 5 });
  module.connect = ({ deviceName }, callback) => callback(deviceName);
  await expect(BleBridge.sendData({ cmd: 'good' })).resolves.toBe(0);
  await expect(BleBridge.sendData({ cmd: 'bad' })).rejects.toBe(5);
  await expect(BleBridge.connect({ deviceName: '' })).resolves.toBeUndefined();
  await expect(BleBridge.connect({ deviceName: 'busy' })).rejects.toBe('连接失败');
});

it('needs the location service on Android alone', async () => {
  const prepare = ({ world }: ReturnType<typeof startSimulator>) => void (world.phone.isLocationOn = false);
  startSimulator({ platform: 'android', prepare });
  await expect(BleBridge.startScan(SCREEN)).resolves.toBe('location_disabled');
  const { bluetooth } = startSimulator({ platform: 'ios', prepare });
  await expect(BleBridge.startScan(SCREEN)).resolves.toBeUndefined();
  expect(bluetooth.isScanning).toBe(true);
  BleBridge.stopScan();
});

it('fails in one way on a host without Bluetooth', async () => {
  const { native, events } = startSimulator();
  delete native.BlePlugin;
  const handler = jest.fn();
  BleBridge.setScanCallback(handler);
  expect(() => BleBridge.initBle()).toThrow("NATIVE UNFOUND METHOD 'initBle'");
  await expect(BleBridge.startScan(SCREEN)).rejects.toBe("NATIVE UNFOUND METHOD 'startScan'");
  await expect(BleBridge.release()).rejects.toBe("NATIVE UNFOUND METHOD 'releaseBle'");
  events.emit(SEEN, {});
  expect(handler).not.toHaveBeenCalled();
  await expect(BleBridge.isBleEnable()).resolves.toBe(false);
  BleBridge.isBleConnect(handler);
  expect(handler).toHaveBeenCalledWith(false);
  await expect(BleBridge.connect({})).resolves.toBeUndefined();
  await expect(BleBridge.gotoBleSetting()).resolves.toBeUndefined();
});

/*
 * Opens pages on the simulator and feeds them values of the wrong kind, to see that they don't end
 * on the '页面打开失败' screen. Two tests emit events of the host directly; the third runs through
 * `MESSAGES`, where each row names a page, its parameters and a function that builds messages from
 * one odd value. A page stays open for the whole run of values, so each one meets what those
 * before it have left behind.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, settle } from '~simulator/testing/openScreen';

/** What a faulty device, or somebody who speaks for it, may send in the place of a text, a number or a list. */
const ODD_VALUES = [{ a: 1 }, [1, { b: 2 }], 5, true, '{"a":1}', '', null];

/**
 * For what the device sends as JSON text inside a message: the odd value then sits within valid
 * JSON.
 */
const asText = (record: object) => JSON.stringify(record);

/** Messages that pages read, made of one value. */
const MESSAGES: [routeName: string, params: object, messages: (value: unknown) => [cmd: string, data: unknown][]][] = [
  [
    'AccountDeviceHome',
    {},
    (value) => [
      ['getWifiSignal', { ssid: value, slot: value, sim1: value, sim2: value }],
      ['getWifiSignal', { slot: 0, sim1: value }],
      ['getWifiSignal', value],
    ],
  ],
  [
    'WifiSetting',
    {},
    (value) => [
      ['replygetWifiList', { code: 200, ext: asText([{ ssid: value, security: value, password: value }, value]) }],
      ['replygetWifiList', { code: value, msg: value, ext: value }],
    ],
  ],
  [
    'CacheTask',
    {},
    (value) => [
      ['downloadListResult', asText({ list: [{ taskName: value, taskId: value, progressText: value }, value] })],
      ['downloadListResult', asText({ list: value })],
      ['downloadListResult', value],
    ],
  ],
  [
    'DeviceCacheManage',
    {},
    (value) => [
      ['storageSpaceResult', asText({ usedSpace: value, freeSpace: value })],
      ['downloadListResult', asText({ list: value })],
      ['storageSpaceResult', value],
    ],
  ],
  ['spaceUsed', {}, (value) => [['storageSpaceResult', asText({ myResource: value })]]],
  [
    'CacheOfficalDetail',
    { type: 'default', collectionId: 1 },
    (value) => [
      ['replyvlkAlbumListQuery', { code: 200, ext: asText({ list: [value], newList: [value, { id: value }] }) }],
      ['replyvlkAlbumListQuery', { code: 200, ext: asText({ list: value, newList: value }) }],
    ],
  ],
  ['DeviceUpgrade', {}, (value) => [['upgradeInfo', { ver: value }]]],
  [
    'ConfigPairing',
    { action: 'upgrade', ext: asText({ url: 'https://files.velko.example/a.zip', version: '5.2.0.0', md5: 'a' }) },
    (value) => [
      ['upgradeInfo', value],
      ['systemUpgradeState', asText({ upgradeState: 1, speed: value, progress: value })],
      ['systemUpgradeState', asText({ upgradeState: 10, error: value })],
    ],
  ],
];

test('the device home stands whatever the host passes on from the device', async () => {
  const { events } = await openScreen('AccountDeviceHome');
  // The cast lets the odd values past the types of the events.
  for (const value of ODD_VALUES as never[]) {
    await settle(() => {
      events.emit('handleDeivcePlayInfoChange', { state: 'play', track: { name: value } });
      events.emit('handleDeivcePlayInfoChange', { state: value, track: value });
      events.emit('changeDevicePlayInfoNotify', { power: value, charge: value, childLock: value });
    }, 0);
    expect(screen.queryByText('页面打开失败')).toBeNull();
  }
});

test('the list of networks stands whatever the device sees', async () => {
  const { events } = await openScreen('AccountHomeWifi');
  const show = (data: unknown) =>
    settle(() => events.emit('NOTIFY_GET_DEVICE_ACTIVITIES_WIFI', { data } as { data: string[] }), 0);
  for (const value of ODD_VALUES) {
    // First the odd value stands for the whole list, then for one network in it; the good name
    // beside it must still be shown.
    await show(value);
    await show([value, 'Tangtang-Home']);
    expect(screen.getByText('Tangtang-Home')).toBeTruthy();
  }
});

test.each(MESSAGES)('%s stands whatever the device sends', async (routeName, params, messagesOf) => {
  const { device } = await openScreen(routeName, { ...params });
  const broken: string[] = [];
  // Each value gives all messages of the row: 7 values and 3 messages make 21 for
  // 'AccountDeviceHome'.
  for (const message of ODD_VALUES.flatMap(messagesOf)) {
    await settle(() => device.report(...message), 0);
    if (screen.queryByText('页面打开失败')) {
      // Kept as text, so that the last check names the message that broke the page.
      broken.push(JSON.stringify(message));
      // The page has failed by now, and later messages would say nothing about it.
      break;
    }
  }
  expect(broken).toEqual([]);
});

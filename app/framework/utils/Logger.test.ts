/*
 * Checks that the log keeps the family's data out and still tells what happened. `logOf` gathers
 * what is written with `console.log` while some work runs, and the tests search that text for
 * secrets or for the parts that must stay. The last test does so with a whole screen and messages
 * from a device.
 */
import { openScreen } from '~simulator/testing/openScreen';
import { Logger } from './Logger';

/** Everything that is written while something happens. */
async function logOf(work: () => unknown): Promise<string> {
  const write = jest.spyOn(console, 'log').mockImplementation(() => {});
  await work();
  // Each value is kept in two forms: `String` shows the text of an error, which JSON would give as
  // `{}`, and JSON shows the fields of an object, which `String` hides.
  const text = JSON.stringify(write.mock.calls.map((line) => line.map(String).concat(JSON.stringify(line))));
  write.mockRestore();
  return text;
}

/**
 * Pieces are enough to match: `31\.2` also finds 31.2304, and `%E7` finds a name that is still
 * encoded for an address.
 */
const SECRETS = /糖|tangtang|31\.2|121\.4|13800001001|abc\.def|246810|%E7/i;

test.each<[string, unknown]>([
  ['where the child is', { latitude: 31.2304, longitude: 121.4737, address: '糖糖家' }],
  ['a notice', { code: 200, msg: '糖糖已离开学校', message: '糖糖已离开学校' }],
  ['a message that the device sends as text', '{"ssid":"Tangtang-Home","password":"tangtang2021"}'],
  ['a name in the place of a command', { cmd: '糖糖', type: 'Hello tangtang 2021', uid: 13800001001 }],
  ['a code that was sent by SMS', { code: '246810' }],
  ['lists', [['糖糖', 31.2304], { members: [{ phone: '13800001001' }] }]],
  ['an address', { url: '/users/13800001001/%E7%B3%96?name=%E7%B3%96&lat=31.2&token=abc.def&userId=5' }],
  ['a fault', new Error('糖糖 13800001001 https://m.velko.example/?token=abc.def')],
  [
    'JSON that is broken',
    (() => {
      // Really parsed, so that the engine's own message, which may quote the input, goes through
      // the logger.
      try {
        JSON.parse('tangtang');
      } catch (error) {
        return error;
      }
    })(),
  ],
])('%s stays out of the log', async (_, data) => {
  expect(await logOf(() => Logger.info('Something has come.', data))).not.toMatch(SECRETS);
});

test('the log tells what happened', async () => {
  const url = '/users/5/babies?userId=5&offset=20&name=%E7%B3%96';
  const answer = { code: 'HOST_ANSWER_INVALID', data: { uid: 7, swVer: '5.1.2.0', type: 'album' } };
  const text = await logOf(() =>
    Logger.info('获取到数据', { url, answer, cmd: 'getWifiList' }, new Error('No route.')),
  );
  for (const part of ['获取到数据', '/users/5/babies?userId=5&offset=20&name=***', 'HOST_ANSWER_INVALID', '5.1.2.0']) {
    expect(text).toContain(part);
  }
  // JSON writes line breaks as `\n` escapes, so `.*` can reach from the first value to the error
  // after it.
  expect(text).toMatch(/getWifiList.*No route\./);
});

test('nothing that a page loads or the device says is found in the log', async () => {
  const text = await logOf(async () => {
    const { device } = await openScreen('AccountDeviceHome');
    device.report('getWifiSignal', { ssid: 'Tangtang-Home' });
    device.report('storageSpaceResult', '{"owner":"糖糖"}');
    device.report('location', '31.2304,121.4737');
  });
  // Shows that the reports were logged at all; with an empty log the next check would prove
  // nothing.
  expect(text).toMatch(/getWifiSignal/);
  expect(text).not.toMatch(SECRETS);
});

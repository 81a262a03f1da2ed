/*
 * Checks what SettingApi really sends, by running its calls against a simulated server and looking
 * at the last request that arrived there. The first table covers method, path, query and body; the
 * second covers how the offline profile becomes a text.
 */
import { ok } from '~simulator/server/answers';
import { startSimulator } from '~simulator/testing/openScreen';
import { SettingApi } from './SettingApi';
import { settingPaths } from './settingPaths';

/**
 * The ids expected in a query when the call gives none of its own. They are strings, as a query
 * holds text: the 7 in the first row arrives as '7'.
 */
const IDS = { userId: '1001', deviceId: '701', babyId: '301' };

/** Sends one request to a server that takes all of them, and answers what it got. */
async function send(call: () => Promise<unknown>) {
  const { server } = startSimulator();
  // No answer is prepared for these requests, so a call may fail and log it; only what was sent
  // counts here.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await call().catch(() => {});
  // Without any request this is undefined, and the destructuring fails the test.
  const { method, path, query, body } = server.requests.at(-1)!;
  // The leading slash is cut off, so that paths compare in the form "dcenter-app/...".
  return { method, path: path.slice(1), query, body };
}

// A row lists just the fields it is about; toMatchObject ignores the fields of the request that a
// row leaves out.
test.each([
  ['an own id', () => SettingApi.getFamilyListNew({ userId: 7 }), { query: { ...IDS, userId: '7' } }],
  ['its fixed type', () => SettingApi.getCollectionList({ type: 'x' }), { query: { ...IDS, type: 'COLLECTION' } }],
  ['several types', () => SettingApi.getSettingImages(['A', 'B']), { query: { ...IDS, type: 'A,B' } }],
  ['no version', () => SettingApi.getAiRoles(), { query: IDS }],
  ['only the user', () => SettingApi.getCurrentBabyInfo(), { query: { userId: '1001' } }],
  [
    'the code in the query',
    () => SettingApi.postSettingRemoveEvent({ code: 'E1' }),
    { method: 'POST', query: { ...IDS, code: 'E1' }, body: null },
  ],
  [
    'the dial in the path',
    () => SettingApi.deleteClockDial(5),
    { method: 'DELETE', path: 'dcenter-app/clock-dials/5', body: null },
  ],
  ['all tags', () => SettingApi.getClockContentTagTree(3), { query: { ...IDS, activity: '1' } }],
  ['the device in the path', () => SettingApi.getSafeGuard(), { path: 'dcenter-app/devices/701/safe-guard' }],
  [
    'its body',
    () => SettingApi.postHandNoteSettings(60),
    { query: { ...IDS, client: 'app' }, body: { recordingDuration: 60 } },
  ],
])('a request with %s', async (_what, call, expected) => expect(await send(call)).toMatchObject(expected));

test.each([
  [{ offline: true, tips: '设备已离线' }, '设备已离线'],
  [{ offline: false, tips: '设备已离线' }, ''],
  [null, ''],
])('the offline text of %j is "%s"', async (profile, text) => {
  const { server } = startSimulator();
  server.on('GET', settingPaths.GET_DEVICE_OFFLINE_PROFILE, () => ok(profile));
  expect(await SettingApi.getDeviceOfflineText()).toBe(text);
  // This one call uses its path without getUserApi, so no ids are added to the query.
  expect(server.requests.at(-1)!.query).toEqual({});
});

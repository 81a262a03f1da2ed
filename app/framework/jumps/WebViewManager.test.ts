/*
 * Sends messages of web pages through WebViewManager in a simulated app and checks which take
 * effect. The tests that open a screen start on FindDevice and judge by its layers or by the calls
 * that reach the host. The last one compares the route tables with what `mayWebOpen` allows.
 */
import { entries } from '@/entries';
import { openScreen, settle } from '~simulator/testing/openScreen';
import { DApplication } from '../application/DApplication';
import type { BaseController } from '../screen/BaseController';
import { WebViewManager } from './WebViewManager';
import { mayWebOpen } from './webRequests';

const topPage = () => [...DApplication.getRouteMap().values()].at(-1) as BaseController;

// FindDevice alone is one layer, so a refused jump leaves 1 and an allowed one makes 2. The
// undefined code vanishes in JSON, so that message arrives as `{}`.
test.each([
  ['AlbumDetail', true],
  ['DynamicCardHome', true],
  ['BookCategory', true],
  ['ConfigWifiConnect', true],
  ['ConfigPairing', false],
  ['ConfigIntro', false],
  ['SystemSettings', false],
  [undefined, false],
  [{ toString: 'AlbumDetail' }, false],
])('a web page that asks for the page %j gets it: %s', async (code, isOpened) => {
  const { phone } = await openScreen('FindDevice');
  await settle(() => WebViewManager.act({ type: 'doJump', data: JSON.stringify({ code }) }, topPage()));
  expect(phone.getScreen().layers).toHaveLength(isOpened ? 2 : 1);
});

test.each([
  ['DeviceBuyGuard', 1],
  ['ConfigPairing', 0],
])('a page that goes on to %s at once is opened for a web page: %i', async (code, opened) => {
  const { phone } = await openScreen('FindDevice');
  // The last page sits two jumps deep, first in a text, then in an object. The check has to follow
  // both, and one refused page stops the whole jump.
  const nextJump = JSON.stringify({ code: 'SettingVoice', params: { nextJump: { code } } });
  const jump = { code: 'SettingVoice', params: { nextJump } };
  await settle(() => WebViewManager.act({ type: 'doJump', data: jump }, topPage()));
  expect(phone.getScreen().layers.length > 1).toBe(opened === 1);
});

test('a web page reaches the host with two calls and no other', async () => {
  const { native } = await openScreen('FindDevice');
  const webAct = jest.fn();
  Object.assign(native.VLKNative!, { webAct });
  // `toString` would be found as an inherited name if the calls were looked up in a plain object.
  const calls = ['getPlayingUid', 'execCmd', 'readContacts', 'toString'].map((type) => ({ type, data: { a: 1 } }));
  for (const call of calls) await WebViewManager.act(call, topPage());
  expect(webAct.mock.calls.map(([text]) => JSON.parse(text as string) as unknown)).toEqual(calls.slice(0, 2));
});

test('web pages may open all of every area, but nothing of pairing that acts on the device', () => {
  // A new route of an entry that web pages may not open shows up here and fails the test.
  const closed = Object.values(entries).flatMap((table) => Object.keys(table).filter((route) => !mayWebOpen(route)));
  expect(closed.sort()).toEqual(['ConfigDeviceGuide', 'ConfigIntro', 'ConfigPairing', 'ConfigX3Upgrade']);
});

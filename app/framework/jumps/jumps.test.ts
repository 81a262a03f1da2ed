/*
 * Runs jumps through DJumpManager in a simulated app and checks where they end: in the same
 * container, in a new one, in a native page or in a dialog. Further tests follow what travels with
 * a jump, parameters on the way there and answers on the way back. The page on top serves as the
 * source of a jump and, once another has opened, as the page that answers.
 */
import { openScreen, settle } from '~simulator/testing/openScreen';
import type { Scenario } from '~simulator/world/scenarios';
import { DApplication } from '../application/DApplication';
import type { JumpRecord } from '../host';
import type { BaseController } from '../screen/BaseController';
import { DJumpManager } from './DJumpManager';
import { WebViewManager } from './WebViewManager';

type Answering = BaseController<{ callback?: (data?: unknown) => void }>;

/**
 * Looked up anew at each call, since every page that opens in between changes the result.
 */
const topPage = (): Answering => [...DApplication.getRouteMap().values()].at(-1)!;

/** Any page can be opened so, as by a jump of the server. */
const openBluetooth = (callback: () => void): JumpRecord => ({ code: 'OpenBluetooth', params: { callback } });

/**
 * FindDevice is open before the jump, so it counts as the first container in the layers that come
 * back.
 */
async function jump(code: string, params?: Record<string, unknown>, isNewControl?: boolean, scenario?: Scenario) {
  const simulator = await openScreen('FindDevice', {}, { scenario });
  await settle(() => DJumpManager.doJump({ code, params, isNewControl }, topPage()));
  return simulator.phone.getScreen();
}

// Within an entry the page is pushed and the count stays at 1, unless `isNewControl` asks for a
// container of its own.
test.each([
  ['a route of the same entry', 'OpenBluetooth', undefined, 1],
  ['the same in a container of its own', 'OpenBluetooth', true, 2],
  ['a route of another entry', 'BookCategory', undefined, 2],
])('%s', async (_, code, isNewControl, containers) => {
  const { layers } = await jump(code, {}, isNewControl);
  expect(layers.filter(({ kind }) => kind === 'entry')).toHaveLength(containers);
  expect(topPage().pageName).toBe(`${code}Controller`);
});

// BookSearch needs a user and WordDetail a baby. Without a user the sign-in page opens in place of
// the wanted one; without a baby only a dialog appears and no layer is added.
test.each<[string, Scenario, string | undefined]>([
  ['BookSearch', 'signed-out', 'LoginHome'],
  ['AlbumDetail', 'normal', 'AlbumDetail'],
  ['WordDetail', 'no-baby', undefined],
])('%s while %s opens the native page %s', async (code, scenario, nativePage) => {
  const { layers, dialog } = await jump(code, {}, undefined, scenario);
  // A layer that isn't native maps to false, so a container opened by mistake fails the
  // comparison, too.
  expect(layers.slice(1).map((layer) => layer.kind === 'native' && layer.code)).toEqual(nativePage ? [nativePage] : []);
  expect(dialog !== null).toBe(code === 'WordDetail');
});

// On the way 5 becomes '5' and [1] becomes '[1]', and the opened page has to see them as before.
// '123' and the card number were texts from the start and must not turn into numbers, which would
// cost the card its leading zeros.
test('parameters reach another container as they were, functions as callbacks', async () => {
  const answers: unknown[] = [];
  await jump('BookCategory', {
    id: 5,
    isNew: false,
    list: [1],
    name: '123',
    device: null,
    card: '0000001234',
    callback: (data: unknown) => answers.push(data),
  });
  expect(topPage().getParams()).toMatchObject({ id: 5, isNew: false, list: [1], name: '123', card: '0000001234' });
  // The null leaves as the text 'null' and is undefined on arrival.
  expect(topPage().getParams()).toHaveProperty('device', undefined);
  expect(topPage().getParams()).not.toHaveProperty('callback');
  // The function stayed behind as a listener of FindDevice; the opened page reaches it by the name
  // of the parameter.
  topPage().emitCallbackListener('callback', 7);
  expect(answers).toEqual([7]);
});

test.each([
  ['who has gone back sees nothing open by itself', (page: BaseController) => page.navLeftButtonPress(), 0],
  ['a page may close and open the next one', (page: BaseController) => page.dissmissViewController(), 1],
])('%s', async (_, close, layers) => {
  const { phone } = await openScreen('FindDevice');
  // Kept from before the closing, because the jump has to come from the page that is gone.
  const page = topPage();
  await settle(() => close(page));
  await settle(() => DJumpManager.doJump({ code: 'AlbumDetail' }, page));
  expect(phone.getScreen().layers).toHaveLength(layers);
});

test('a native page gets no functions', async () => {
  const { layers } = await jump('AlbumDetail', { uid: 7, callback: () => {} });
  expect(layers.at(-1)).toMatchObject({ code: 'AlbumDetail', params: { uid: 7 } });
  expect(layers.at(-1)).not.toHaveProperty('params.callback');
});

test('a web page may jump; what else it asks for is ignored', async () => {
  const { phone } = await openScreen('FindDevice');
  await settle(() => WebViewManager.act({ type: 'doJump', data: '{"code":"AlbumDetail"}' }, topPage()));
  // Neither the broken JSON nor the unknown type may throw or add a layer: the 2 are FindDevice
  // and AlbumDetail.
  await settle(() => WebViewManager.act({ type: 'doJump', data: '{broken' }, topPage()));
  await settle(() => WebViewManager.act({ type: 'readContacts' }, topPage()));
  expect(phone.getScreen().layers).toHaveLength(2);
});

test('an answer reaches the page that opened the answering one, not another that opened the same route', async () => {
  const answers: string[] = [];
  const open = (name: string) =>
    settle(() =>
      DJumpManager.doJump(
        openBluetooth(() => answers.push(name)),
        topPage(),
      ),
    );
  await openScreen('FindDevice');
  await open('first');
  // This jump starts from the page that the first one opened, so two pages now listen to the same
  // route under the same name.
  await open('second');
  topPage().emitCallbackListener('callback');
  expect(answers).toEqual(['second']);
});

test('a page hears neither its own answer nor what its answer to something leads to', async () => {
  const heard: string[] = [];
  await openScreen('OpenBluetooth');
  const first = topPage();
  const answer = () => {
    heard.push('first');
    first.emitCallbackListener('callback');
  };
  // It has opened another page of its own kind, as a folder does.
  await settle(() => DJumpManager.doJump(openBluetooth(answer), first));
  const second = topPage();
  // The third page answers the second, which then answers the first, whose listener emits once
  // more. That last answer must wake neither the first page, its sender, nor the second, which is
  // still busy hearing; otherwise the two would call each other without end.
  await settle(() =>
    DJumpManager.doJump(
      openBluetooth(() => second.emitCallbackListener('callback')),
      second,
    ),
  );
  topPage().emitCallbackListener('callback');
  expect(heard).toEqual(['first']);
});

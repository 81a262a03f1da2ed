/*
 * Taps through questions, calls and image sharing on a simulated screen, and checks what reaches
 * the server, the native side and the user. A test usually opens a screen, starts a flow inside
 * `settle`, answers its question with `tap`, and then compares toasts, writes and the wait
 * indicator. Several tests change something halfway, such as the current device or child, the
 * connection or whether the page is open, because these flows must notice that between two steps.
 */
import { screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import type { HostPlatform } from '@/framework/host';
import { LostAnswer } from '@/framework/http/Failure';
import { GuardApi } from '@/guard/api/GuardApi';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { UIKit } from '../UIKit';
import { askAndCall } from './askAndCall';
import { askToLeave } from './askToLeave';
import { callOnce } from './callOnce';
import { SAVE_IMAGE_BUTTON, shareImage, showImageShareSheet } from './shareImage';

/**
 * Looks up the last entry of the route map at each call, so it follows when one page takes the
 * place of another.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

test('tracks are pushed to a device that can be reached, after a question', async () => {
  const { native, phone } = await openScreen('Example');
  const pushTracksToDevice = jest.fn();
  Object.assign(native.VLKNativePlugin, { pushTracksToDevice });
  await settle(() => UIKit.showPushTracksToDeviceDialog(page(), ['a', 'b'], 2));
  expect(phone.toasts).toEqual(['推送数据错误']);
  await settle(() => UIKit.showPushTracksToDeviceDialog(page(), ['a', 'b'], 1, 7));
  await tap('推送设备');
  // A single entry also proves that the first try, with 2 as its last argument, has pushed
  // nothing.
  expect(pushTracksToDevice.mock.calls).toEqual([[{ tracks: ['a', 'b'], albumId: 7 }, 1]]);
});

test('a device that is offline gets no tracks', async () => {
  const { phone } = await openScreen('Example', {}, { scenario: 'device-offline' });
  await settle(() => UIKit.showPushTracksToDeviceDialog(page(), []));
  expect(phone.toasts).toEqual(['当前设备不在线哦！']);
});

test('only a call that succeeded says so and refreshes the screen', async () => {
  const { phone } = await openScreen('Example');
  const onDone = jest.fn();
  // Returns a function, so that the question opens inside `settle`.
  const ask = (call: () => Promise<unknown>) => () =>
    askAndCall(page(), { message: '确定删除？', enterTitle: '删除', call, doneText: '删除成功', onDone });
  await settle(ask(() => Promise.reject({ msg: '已经不在了' })));
  await tap('删除');
  expect(onDone).not.toHaveBeenCalled();
  await settle(ask(async () => undefined));
  await tap('取消');
  await settle(ask(async () => undefined));
  await tap('删除');
  // Of three questions one was refused by the server, one cancelled and one carried out, so
  // `onDone` has run once.
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(phone.toasts).toEqual(['已经不在了', '删除成功']);
  expect(phone.getScreen().wait).toBeNull();
});

test('a question about one child is not answered for another', async () => {
  const { world, phone, server } = await openScreen('Example');
  const call = () => GuardApi.postParentGuardConfig({ lockTip: true });
  await settle(() => askAndCall(page(), { message: '确定删除？', enterTitle: '删除', call }));
  // The child changes while the question is open; the tap that follows must not write for the new
  // one.
  world.currentBabyId += 1;
  await tap('删除');
  expect([server.writes, phone.toasts]).toEqual([0, ['当前设备或宝宝已切换，刚才的修改没有保存']]);
});

test('a call that must not happen twice is sent once, and again after it has failed', async () => {
  await openScreen('Example');
  const join = jest.fn(() => Promise.reject({ msg: '没有成功' }));
  // The first call marks the page before it waits for anything, so the second, started right after
  // it, finds the mark and returns without calling `join`.
  await settle(() => Promise.all([callOnce(page(), join), callOnce(page(), join)]));
  expect(join).toHaveBeenCalledTimes(1);
  // The mark is removed after a failure too, or the user could not try again.
  await settle(() => callOnce(page(), join));
  expect(join).toHaveBeenCalledTimes(2);
});

test('what was prepared for one device is not written to another, nor is a later step of it', async () => {
  const { world, phone, server } = await openScreen('Example');
  const write = () => GuardApi.postParentGuardConfig({ lockTip: true });
  const opened = page();
  // `callOnce` runs the whole call in the page's name. The second write comes after an await, so
  // it enters `inItsName` again, and is refused because the device has changed by then.
  const twice = async () => {
    await write();
    world.currentDeviceId += 1;
    return opened.inItsName(write);
  };
  expect(await settle(() => callOnce(opened, twice))).toBeUndefined();
  // The first write stands; the refused one has not reached the server and explains the toast.
  expect([server.writes, phone.toasts]).toEqual([1, ['当前设备或宝宝已切换，刚才的修改没有保存']]);
  // The page has begun anew for the other one.
  await settle(() => callOnce(page(), write));
  expect([server.writes, page() === opened]).toEqual([2, false]);
});

test('what must not exist twice is looked up when its answer was lost, and before it is tried again', async () => {
  const { phone } = await openScreen('Example');
  const stored: string[] = [];
  let isOffline = false;
  // Stores the comment first and then loses the answer, as when a connection breaks after the
  // server has done its work.
  const create = jest.fn(async (): Promise<string> => {
    stored.push('评论');
    isOffline = true;
    throw new LostAnswer(408);
  });
  // While offline the lookup fails as well, so nobody knows whether the comment exists and the
  // page stays in doubt.
  const find = async () => (isOffline ? Promise.reject(new LostAnswer(408)) : stored[0]);
  const save = () => settle(() => callOnce(page(), create, { find }));
  expect(await save()).toBeUndefined();
  isOffline = false;
  // Something else has succeeded meanwhile.
  await settle(() => callOnce(page(), async () => '点赞'));
  // The call in between had no `find` and left the doubt alone. This save therefore looks first,
  // finds '评论' and does not call `create`, so `stored` keeps one entry.
  expect([await save(), stored]).toEqual(['评论', ['评论']]);
  // Then another one can be made.
  stored.splice(0);
  create.mockImplementationOnce(async () => '评论二');
  // The doubt was settled by the save before, so `create` runs and its own answer comes back. The
  // one toast is from the first save.
  expect([await save(), phone.toasts]).toEqual(['评论二', ['网络超时，请检查网络环境']]);
});

test('while the page saves nobody is asked whether to leave it', async () => {
  await openScreen('Example');
  let finish = (): void => {};
  // The call stays open until `finish` is called, which keeps the page waiting.
  await settle(() => void callOnce(page(), () => new Promise<void>((resolve) => (finish = resolve))));
  expect([await settle(() => askToLeave(page())), screen.queryByText('放弃')]).toEqual([false, null]);
  await settle(() => finish());
  // Nobody answers this question, so its promise is not awaited.
  await settle(() => void askToLeave(page()));
  expect(screen.getByText('放弃')).toBeTruthy();
});

/**
 * Opens a screen whose capture, album and WeChat calls are replaced. What would leave the app
 * lands in `shared`, in the order of the calls.
 */
async function openPoster(platform: HostPlatform, captureView: () => Promise<string>) {
  const simulator = await openScreen('Example', {}, { platform });
  const shared: unknown[] = [];
  const { host, native } = simulator;
  const photoAlbum = { requestAccess: async () => true, save: async (uri: string) => void shared.push(uri) };
  Object.assign(host.phone, { captureView, photoAlbum });
  Object.assign(native.VLKNativePlugin, {
    doSaveImageToPhoto: (shot: unknown) => shared.push(shot),
    shareWechat: (...args: unknown[]) => shared.push(args),
  });
  return { ...simulator, shared };
}

const PICTURE = 'file:///cache/poster.png';

// A saved picture arrives as a plain address on Android and as an object with `uri` on an iPhone;
// what WeChat gets is the same on both.
test.each([
  ['android', PICTURE],
  ['ios', { uri: PICTURE }],
] as const)('a share image is saved or sent to WeChat (%s)', async (platform, saved) => {
  const { shared } = await openPoster(platform, async () => PICTURE);
  const onShared = jest.fn();
  for (const title of [SAVE_IMAGE_BUTTON.title, '朋友圈']) {
    await settle(() => showImageShareSheet(page(), { getImage: () => ({ view: 'poster' }), onShared }), 350);
    await tap(title);
  }
  expect(shared).toEqual([saved, [1, 0, { path: PICTURE }]]);
  expect(onShared).toHaveBeenCalledTimes(2);
});

test('a picture that failed, or came after the screen had closed, is not shared', async () => {
  const failing = await openPoster('ios', () => Promise.reject(new Error('no luck')));
  await settle(() => shareImage(page(), SAVE_IMAGE_BUTTON.id, { view: 'poster' }));
  expect([failing.shared, failing.phone.toasts, failing.phone.getScreen().wait]).toEqual([[], ['保存失败'], null]);
  const onEnd = jest.fn();
  await settle(() => showImageShareSheet(page(), { getImage: () => ({ view: 'poster' }), onEnd }), 350);
  await tap('朋友圈');
  // `onEnd` runs although the capture was rejected, so an opener that waits for the end is not
  // left hanging.
  expect(onEnd).toHaveBeenCalledTimes(1);

  const late = await openPoster('ios', async () => {
    // Marks the page as closed during the capture, so the picture arrives when nobody wants it any
    // more.
    page().controllerIsActive = false;
    return PICTURE;
  });
  await settle(() => shareImage(page(), 0, { view: 'poster' }));
  expect([late.shared, late.phone.getScreen().wait]).toEqual([[], null]);
  // A share dropped because its page has closed is not reported as a failure.
  expect(screen.queryByText('分享失败')).toBeNull();
});

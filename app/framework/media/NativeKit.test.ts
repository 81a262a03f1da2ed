/*
 * Runs NativeKit against a simulated host, with single phone services swapped for fakes that a
 * test controls. Each test connects its own host first, since NativeKit asks getHost anew on each
 * call. Calls that answer through a callback need settle before the expectations; those that
 * return a promise are awaited directly.
 */
import { createSimulator } from '~simulator/createSimulator';
import { settle } from '~simulator/testing/openScreen';
import { testServices } from '~simulator/testing/testServices';
import { NOTHING_PICKED, type PhoneServices } from '../host';
import { connectHost } from '../host/Host';
import { NativeKit } from './NativeKit';

const PHOTO = { path: '/photos/2.jpg', size: 10 };

/**
 * Connects a host whose phone has the given services in place of the simulator's. The simulator
 * comes back, so that a test can change its world or spy on its phone.
 */
function usePhone(phone: Partial<PhoneServices> = {}) {
  const simulator = createSimulator({ services: testServices });
  connectHost({ ...simulator.host, phone: { ...simulator.host.phone, ...phone } });
  return simulator;
}

function usePicker(answer: () => Promise<typeof PHOTO>) {
  // Camera and library share one mock, so its calls stand in one list in the order in which they
  // were made.
  const open = jest.fn(answer);
  usePhone({ mediaPicker: { openCamera: open, openLibrary: open, cleanTemporaryFiles: async () => {} } });
  return open;
}

test("takes and picks pictures with each call's own defaults", async () => {
  const open = usePicker(async () => PHOTO);
  const onPicked = jest.fn();
  NativeKit.openCropCamera(onPicked);
  NativeKit.openCropPhoto({ width: 200, height: 200 }, onPicked);
  NativeKit.openCommentPicker(onPicked);
  // Options that are given replace the defaults as a whole and aren't merged with them: only the
  // media type reaches the picker, without 480 by 360 or multiple.
  NativeKit.openCommentPicker({ mediaType: 'video' }, onPicked);
  await settle();
  expect(open.mock.calls).toEqual([
    [{ width: 480, height: 360, cropping: true }],
    [{ width: 200, height: 200, cropping: true }],
    [{ width: 480, height: 360, mediaType: 'any', multiple: true }],
    [{ mediaType: 'video' }],
  ]);
  expect(onPicked.mock.calls).toEqual([[PHOTO], [PHOTO], [PHOTO], [PHOTO]]);
});

test('only a cancelled camera is reported', async () => {
  // NOTHING_PICKED shows no toast. The camera still answers null, while the library only calls
  // onNothing, which isn't passed here.
  usePicker(() => Promise.reject(NOTHING_PICKED));
  const onPhoto = jest.fn();
  const onPicked = jest.fn();
  NativeKit.openCropCamera(onPhoto);
  NativeKit.openCropPhoto(onPicked);
  NativeKit.openCommentPicker(onPicked);
  await settle();
  expect(onPhoto).toHaveBeenCalledWith(null);
  expect(onPicked).not.toHaveBeenCalled();
});

test('a camera that the user has refused leads to the permissions', async () => {
  const { phone, world } = usePhone();
  const showDialog = jest.spyOn(phone, 'showDialog');
  const onPhoto = jest.fn();
  for (const isRefused of [false, true]) {
    world.phone.permissions.camera = isRefused ? 'refusedForGood' : 'allowed';
    NativeKit.openCropCamera(onPhoto);
    await settle();
    // The count adds up over both rounds: 0 after the allowed camera, 1 after the refused one.
    expect(showDialog).toHaveBeenCalledTimes(isRefused ? 1 : 0);
  }
  expect(onPhoto.mock.calls).toEqual([[expect.objectContaining({ size: 120_000 })], [null]]);
});

test('takes pictures of views', async () => {
  const captureView = jest.fn(async () => '/cache/shot.png');
  usePhone({ captureView });
  const onShot = jest.fn();
  NativeKit.takeViewShot('poster', onShot);
  // Empty options still count as options, so the poster size of 540 by 960 isn't filled in.
  NativeKit.takeViewShot('poster', {}, onShot);
  await settle();
  expect(captureView.mock.calls).toEqual([
    ['poster', { width: 540, height: 960, format: 'png', quality: 0.8 }],
    ['poster', { format: 'png', quality: 0.8 }],
  ]);
  expect(onShot).toHaveBeenCalledWith({ uri: '/cache/shot.png' });

  const failure = new Error('no such view');
  usePhone({ captureView: () => Promise.reject(failure) });
  NativeKit.takeViewShot('poster', onShot);
  await settle();
  expect(onShot).toHaveBeenLastCalledWith(failure, null);
});

// The last row has a save that would succeed: the failure text comes from the missing address
// alone, for which save isn't called.
test.each([
  ['/cache/shot.png', async () => {}, '保存到相册成功'],
  ['/cache/shot.png', () => Promise.reject(new Error('full')), '保存失败'],
  [undefined, async () => {}, '保存失败'],
])('saving %s to the album is answered', async (uri, save, text) => {
  const { phone } = usePhone({ photoAlbum: { requestAccess: async () => true, save } });
  const showToast = jest.spyOn(phone, 'showToast');
  await NativeKit.saveToCameraRoll(uri);
  expect(showToast).toHaveBeenCalledWith(text);
});

test('without access to the album the host explains the permission', async () => {
  const { phone } = usePhone({ photoAlbum: { requestAccess: async () => false, save: async () => {} } });
  const showDialog = jest.spyOn(phone, 'showDialog');
  await NativeKit.saveToCameraRoll('/cache/shot.png');
  expect(showDialog).toHaveBeenCalled();
});

test('a signed-in account without a baby is asked to add one', async () => {
  const { phone, world } = usePhone();
  const showDialog = jest.spyOn(phone, 'showDialog');
  expect(await NativeKit.jumpToBabyAndDevice()).toBe(false);
  world.currentBabyId = 0;
  expect(await NativeKit.jumpToBabyAndDevice()).toBe(true);
  expect(showDialog).toHaveBeenCalledTimes(1);
  // There is still no baby, but without a user the answer is false before the baby counts, and the
  // dialog stays at one call.
  world.user = null;
  expect(await NativeKit.jumpToBabyAndDevice()).toBe(false);
  expect(showDialog).toHaveBeenCalledTimes(1);
});

/*
 * Runs the simulated phone, server and device together and checks what a user would notice. A test
 * either opens a page and taps through it, or starts the simulator alone and calls the server or
 * the host's plugin directly. Named scenarios put the world into a special state first. The
 * outcome is then read from the screen, the toasts, the phone's layers, the player or the world,
 * with `settle` around steps whose effects come later.
 */
import { act, screen } from '@testing-library/react-native';
import { accountPaths } from '@/account/api/accountPaths';
import { SearchApi } from '@/content/api/SearchApi';
import { SearchEntity } from '@/content/records/SearchEntity';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { familyPaths } from '@/domain/families/familyPaths';
import { familyContacts } from '@/domain/phoneBook/ContactBook';
import { commonPaths } from '@/domain/shared/commonPaths';
import { findEntry } from '@/framework/entry/knownRoutes';
import { FileType } from '@/framework/enums';
import { VLKNativePlugin } from '@/framework/host';
import { HttpUpload } from '@/framework/transfer/HttpUpload';
import { openScreen, settle, startSimulator, tap, wait } from './testing/openScreen';
import { countSounds } from './testing/testServices';

test('what is pushed plays on the device, and both the device home and the play history know it', async () => {
  const { world, phone } = await openScreen('AccountDeviceHome');
  const track = { uid: 77, name: '海边的小贝壳', albumId: 4199, albumName: '大海的故事' };
  await settle(() => VLKNativePlugin.pushTracksToDevice({ tracks: [track] }, 0));
  expect(phone.toasts.at(-1)).toBe('推送成功');
  screen.getByText('正在播放');
  screen.getByText('海边的小贝壳');
  expect(world.plays[0]).toMatchObject({ track: { name: '海边的小贝壳', album: { name: '大海的故事' } } });

  // An offline device gets no play: the first entry stays track 77, and 78 leaves nothing but the
  // toast.
  world.devices[0]!.isOnline = false;
  await settle(() => VLKNativePlugin.pushTracksToDevice({ tracks: [{ uid: 78, name: '听不到' }] }, 0));
  expect(phone.toasts.at(-1)).toBe('设备已离线');
  expect(world.plays[0]?.track.uid).toBe(77);
});

test('the server can refuse every change while it answers what is read', async () => {
  const { server } = startSimulator({ scenario: 'writes-refused' });
  const ask = (method: 'GET' | 'POST', path: string, body: object = {}) => server.request(method, `/${path}`, body);
  // A refused write carries the fields of both envelopes, so `code` and `errCode` are both 503. It
  // comes as an `answer`, not as an `error` like a lost page.
  const refusal = { answer: expect.objectContaining({ code: 503, errCode: 503 }) };
  expect(await ask('GET', familyPaths.GET_FAMILY_LIST_NEW)).toMatchObject({ answer: { code: 200 } });
  // The HTTP method doesn't decide what is refused, but the `changes` flag of the route. This POST
  // only reads and passes, while the GET for the award chip below changes something and is
  // refused.
  expect(await ask('POST', deviceSettingPaths.POST_SETTING_FETCH, { data: [] })).toMatchObject({
    answer: { code: 200 },
  });
  expect(await ask('POST', familyPaths.POST_UPDATE_FAMILY, { childLock: true })).toEqual(refusal);
  expect(await ask('GET', accountPaths.GET_ACCOUNT_AWARD_COMPOSE_CHIP)).toEqual(refusal);
});

test('a lost next page comes when it is asked for again', async () => {
  const { server } = startSimulator({ scenario: 'next-page-fails' });
  // The server remembers lost pages by their whole URL, so the offset must be part of it. Offset 0
  // is a first page and is never lost; offset 20 fails once with 500, is remembered, and is
  // answered the next time.
  const load = (offset: number) =>
    server.request('GET', `/${commonPaths.GET_GROUP_MESSAGE}?offset=${offset}&limit=20`, {});
  expect(await load(0)).toHaveProperty('answer');
  expect(await load(20)).toEqual({ error: 500 });
  expect(await load(20)).toHaveProperty('answer');
});

test('a new user is led through a page once', async () => {
  await openScreen('AccountMyAward', {}, { scenario: 'novice-guides' });
  await wait(600);
  await tap('点这里继续');
  screen.getByText('你已经学会啦！');
  expect(screen.queryByLabelText('点这里继续')).toBeNull();
});

test('the back key ends a guide, and the page below it stays', async () => {
  const { backButton, phone } = await openScreen('AccountMyAward', {}, { scenario: 'novice-guides' });
  await wait(600);
  // Presses the key without `pressBack`, which would close the container if nobody used the press.
  // The missing label therefore shows that the guide itself took it.
  await settle(() => backButton.press());
  expect([screen.queryByLabelText('点这里继续'), phone.getScreen().layers.length]).toEqual([null, 1]);
});

test('a task leads also an old user through a guide, and is done then', async () => {
  await openScreen('MissionScoreAllTask');
  await tap('邀请家人');
  await wait(600);
  await tap('点这里继续');
  screen.getByLabelText('邀请家人，和家人一起陪伴孩子，已完成');
});

test('who is signed out signs in before a device or a child is added', async () => {
  const { phone, world } = await openScreen('Example', {}, { scenario: 'signed-out' });
  for (const add of [VLKNativePlugin.doBindDevice, VLKNativePlugin.doCreateBaby]) {
    await settle(() => add());
    expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'LoginHome' });
    // Takes the login page away again, so that the second way of adding starts from the same page
    // as the first.
    await settle(() => phone.close());
  }
  await settle(() => VLKNativePlugin.doBindDevice());
  await tap('糖糖妈妈  13800001001');
  // Choosing an account signs that user in and closes the login page: one layer is left.
  expect([world.user?.uid, phone.getScreen().layers.length]).toEqual([1001, 1]);
});

test('the host refuses a period that ends when it starts', async () => {
  const { phone } = await openScreen('AccountParents');
  await act(() => phone.openNative({ code: 'DeviceSettingWeeks', params: { index: -1, weeks: [] } }));
  await settle();
  // Two steps bring the start of the new period onto its preset end, which saving then refuses.
  for (let step = 0; step < 2; step++) await tap('开始 +');
  await tap('保存');
  expect(phone.toasts.at(-1)).toBe('开始时间和结束时间不能相同');
});

test('a track that was started on its page is heard without the player’s, one at a time and to its end', async () => {
  const { player } = await openScreen('RadioCategories', { radioId: 12 });
  const heard = () => [player.track?.name, player.isPlaying, countSounds()];
  await tap('播放雨声和摇篮曲');
  // The player has its list only after the first tap, so the tracks can't be read earlier.
  const [first, second] = player.tracks;
  expect(heard()).toEqual([first!.name, true, 1]);
  await tap(second!.name!);
  // Still one sound: starting the second track has silenced the first.
  expect(heard()).toEqual([second!.name, true, 1]);
  // Ten seconds outlast the track. It stays the player's current one, but nothing plays and no
  // sound is left over.
  await wait(10_000);
  expect(heard()).toEqual([second!.name, false, 0]);
});

test('music that the phone plays ends when a video begins', async () => {
  const { player, phone } = await openScreen('RadioCategories', { radioId: 12 });
  await tap('播放雨声和摇篮曲');
  // Checked before the video opens, since the last expectation would also hold if the music had
  // never started.
  expect(player.isPlaying).toBe(true);
  const film = { videoUrl: 'https://video.velko.example/1.mp4' };
  await settle(() => phone.openEntry(findEntry('CommonVideoPlay')!, 'CommonVideoPlay', film));
  expect(player.isPlaying).toBe(false);
});

test('a picture is in the album when the phone says so', async () => {
  const { host, phone, world } = startSimulator();
  const save = jest.spyOn(host.phone.photoAlbum, 'save');
  const keep = () => settle(() => VLKNativePlugin.doSaveImageToPhoto({ uri: 'data:image/png;base64,' }));
  await keep();
  world.phone.permissions.photos = 'refusedForGood';
  await keep();
  // Two attempts, one call: without the permission the album isn't touched, and the toast points
  // to the phone's settings instead.
  expect(save.mock.calls).toEqual([['data:image/png;base64,']]);
  expect(phone.toasts).toEqual(['保存到相册成功', '请在手机设置中允许访问照片']);
});

test('a picture of the server is fetched before it is saved', async () => {
  const { host, server } = startSimulator();
  const save = jest.spyOn(host.phone.photoAlbum, 'save');
  // Uploads are found by the last part of the path without its ending, so poster.png is looked up
  // as `poster`. The album then gets the bytes as a data URL with the blob's own type.
  server.uploads.set('poster', new Blob(['poster'], { type: 'image/png' }));
  await settle(() => VLKNativePlugin.saveRemoteImage('https://media.velko.example/poster.png'));
  expect(save.mock.calls).toEqual([[`data:image/png;base64,${btoa('poster')}`]]);
});

test('a contact’s picture is there once it was saved', async () => {
  const { server } = startSimulator();
  const portrait = new Blob(['portrait']);
  // Only the first fetch, which reads the picked file, gives the portrait. Reading the contact's
  // picture later has to find it among the server's uploads, and `toBe` asks for that very blob.
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce({ blob: async () => portrait } as Response);
  const { key } = await settle(() => HttpUpload.getKeyAndUpload(FileType.image, { path: 'blob:portrait' }));
  await settle(() => familyContacts.add({ name: '舅舅', phoneNumber: '13800001009', avatar: key }));
  const contact = (await settle(() => familyContacts.getAll())).at(-1);
  expect(await settle(() => server.readMedia(contact!.avatarUrl!))).toBe(portrait);
});

test('whatever the search finds leads somewhere', async () => {
  startSimulator();
  const { data } = await settle(() => SearchApi.getSearchSource({ keyword: '' }));
  const found = SearchEntity.searchEntitysWithArray(data?.resources);
  // Compares the names of results without a `jump`, so a failure tells which ones lead nowhere.
  // The length is checked too, because an empty result would have no such names either.
  expect([found.length > 0, found.filter(({ jump }) => !jump).map(({ name }) => name)]).toEqual([true, []]);
});

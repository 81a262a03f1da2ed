import { startSimulator } from '~simulator/testing/openScreen';
import { BaiduApi } from './BaiduApi';
import { CollectedItem } from './CollectedItem';
import { readListing } from './platformAnswers';
import { MEDIA_LISTING } from './platformCalls';
import { BaiduGroupFileListEntity } from './records/groups';
import { expiryOf, SavedSpace } from './records/SavedSpace';

test.each([
  ['/故事/睡前', { path: '/故事/睡前', title: '睡前', shareId: '', customFolderId: '' }],
  ['/故事/睡前?shareId=12', { path: '/故事/睡前', title: '睡前', shareId: '12', customFolderId: '' }],
  ['/睡前?customFolderId=5&shareId=12', { path: '/睡前', title: '睡前', shareId: '12', customFolderId: '5' }],
  ['/睡前?customFolderId=&shareId=12', { path: '/睡前', title: '睡前', shareId: '12', customFolderId: '' }],
  ['/为什么?100%=答案', { path: '/为什么?100%=答案', title: '为什么?100%=答案', shareId: '' }],
  ['/为什么?100%?shareId=12', { path: '/为什么?100%', title: '为什么?100%', shareId: '12' }],
])('a collected folder is read whatever its name: %s', (text, read) => {
  const item = new CollectedItem(text);
  expect(item).toMatchObject(read);
  expect(new CollectedItem(CollectedItem.textOf(item))).toMatchObject(read);
});

test('a space says how long it can be used', () => {
  const spaceUntil = (time: number) => SavedSpace.entityWithObject({ expiredAt: new Date(time).toISOString() });
  expect(spaceUntil(Date.now() - 2000)).toMatchObject({ isExpired: true, validity: '已失效' });
  expect(spaceUntil(Date.now() + 5000).validity).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d到期$/);
  expect(new SavedSpace()).toMatchObject({ isExpired: false, validity: '永久有效' });
  // With its own offset the moment is the same wherever the phone is.
  expect(Date.parse(expiryOf({ ctime: 1_750_000_000, period: 7 }))).toBe((1_750_000_000 + 7 * 86_400) * 1000);
});

test('each file of a circle knows its own message, and what the device cannot play is left out', () => {
  const file = (server_filename: string, isdir = 0) => ({ server_filename, isdir, msg_id: 'other' });
  const { files } = BaiduGroupFileListEntity.entityWithObject({
    msg_list: [
      { msg_id: 'm1', group_id: 'g', uk: 7, file_list: [file('故事', 1), file('a.mp3'), file('b.docx')] },
      { msg_id: 'm2', group_id: 'g', uk: 8, file_list: null },
    ],
  });
  expect(files.map(({ server_filename, msg_id, uk }) => [server_filename, msg_id, uk])).toEqual([
    ['故事', 'm1', 7],
    ['a.mp3', 'm1', 7],
  ]);
});

test('a refusal of the net disk and a lost connection are failures, an empty folder is none', async () => {
  const { world } = startSimulator();
  const list = async (access_token: string, parent_path: string) =>
    readListing(await BaiduApi.getBaiduMultimedia({ ...MEDIA_LISTING, access_token, parent_path }));
  const token = 'simulated-net-disk-token';
  expect(await list(token, '/空文件夹')).toEqual({ rows: [], isOver: true });
  expect((await list(token, '/为什么?100%答案')).rows).toHaveLength(2);
  await expect(list('old', '/')).rejects.toEqual({ code: 110, msg: '授权已失效，请重新打开百度网盘' });
  world.isServerDown = true;
  await expect(list(token, '/')).rejects.toMatchObject({ msg: '网络超时，请检查网络环境' });
});

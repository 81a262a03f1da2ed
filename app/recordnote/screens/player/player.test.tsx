/*
 * Drives the player page on a simulated phone and server through the texts and labels that a user
 * meets. A table checks `findHeard` on its own, short errands check which request or page a few
 * taps lead to, and the longer tests follow whole stories, in which each step builds on the state
 * left by the one before. The lit sentences are found by their colour, so it has to stay the same
 * here as in `SentenceList`.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { libraryOf } from '~simulator/areas/memoro/KnowledgeLibrary';
import { notesOf } from '~simulator/areas/recordnote/notes';
import { testErrands, type } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { recordNotePaths } from '../../api/paths';
import { findHeard } from '../../flows/SentencePlayer';

/** From 0 to 2.5 seconds, to 5.5, to 8 and so on. */
const MOON = { action: 'ECHO', title: '月亮听故事', uid: 906, type: 'READ_ALONG' };
const RECORDING = { action: 'RECORD', title: '动物园的长颈鹿', uid: 901 };

/** The sentences that are lit. */
const heard = () =>
  screen
    .getAllByText(/./)
    .filter((text) => (StyleSheet.flatten(text.props.style as object) as { color?: string }).color === '#FFB526')
    .map((text) => text.props.children as string);

// A row holds the position, the index heard before and the index expected. 2.6 lies between two
// sentences and 9 after the last, and in both places the earlier index stays. At -1 with nothing
// heard yet, the first sentence is taken.
test.each([
  [2.5, 0, 1],
  [2.6, 0, 0],
  // The player has begun a little before the sentence that was pressed.
  [2.9, 2, 2],
  [1, 2, 0],
  [9, 1, 1],
  [-1, -1, 0],
])('at %d seconds after sentence %d, sentence %d is heard', (position, last, expected) => {
  // The second sentence begins and ends at 2.5, so only that very position falls on it; then
  // nothing is spoken until 3.
  const sentences = [
    { skipHead: 0, skipTail: 2.5 },
    { skipHead: 2.5, skipTail: 2.5 },
    { skipHead: 3, skipTail: 5 },
  ];
  expect(findHeard(sentences, position, last)).toBe(expected);
});

// Each row names a page, the taps, and what they must lead to. Rows without `params` act on file
// 906, as their paths show.
testErrands([
  [
    'RecordNotePlayer',
    ['更多', '修改名称', type('请输入新名称', '晚安'), '确定'],
    { to: 'read-alongs/906/name', sends: { name: '晚安' } },
  ],
  [
    'RecordNotePlayer',
    ['更多', '移动文件', '英语，1个文件', '确定'],
    { to: 'read-alongs/906/category', sends: { categoryId: 13 } },
  ],
  ['RecordNotePlayer', ['更多', '删除文件', '确定'], { to: 'read-alongs/906/delete' }],
  ['RecordNotePlayer', ['分享微信', '分享微信'], { opens: ['WeChatShare', { scene: 0 }] }, { params: RECORDING }],
]);

test('the sentence that is heard is lit, wherever the parent goes in the sound', async () => {
  const { phone, world } = await openScreen('RecordNotePlayer', MOON);
  const { lines } = notesOf(world).readAlongs[2]!;
  expect(heard()).toEqual([lines[0]!.text]);
  await tap(lines[2]!.text);
  expect(heard()).toEqual([lines[2]!.text]);
  // The seek bar reports a fraction of the duration, not seconds.
  await settle(() => fireEvent(screen.getByLabelText('播放进度'), 'onSlidingComplete', 0.4));
  expect(heard()).toEqual([lines[1]!.text]);
  await settle(() => fireEvent(screen.getByLabelText('播放进度'), 'onSlidingComplete', 0.1));
  expect(heard()).toEqual([lines[0]!.text]);
  await tap('播放');
  // Playing starts at a tenth of the sound, not at 0, so after the length of the first sentence
  // the second is being heard.
  await wait(lines[0]!.skipTail * 1000);
  expect(heard()).toEqual([lines[1]!.text]);
  await tap('暂停');
  // Long enough to reach another sentence if the pause had no effect.
  await wait(5000);
  expect(heard()).toEqual([lines[1]!.text]);
  // To the end, and again from the start.
  await tap('播放');
  await wait(10_000);
  // The query throws when nothing matches, so this line checks that the button offers playing
  // again at the end.
  screen.getByLabelText('播放');
  await tap('播放');
  expect([heard(), phone.toasts]).toEqual([[lines[0]!.text], []]);
});

test('a file is renamed, moved and deleted, and the lists below know it', async () => {
  const { phone, world } = await openScreen('RecordNoteCategory', { action: 'RECORD' });
  await tap('家庭日记，2个文件');
  await tap('动物园的长颈鹿');
  await tap('更多');
  await tap('修改名称');
  // The refused attempt must leave the old title on the page; its message is the first of the
  // toasts compared below.
  world.areWritesRefused = true;
  await settle(() => fireEvent.changeText(screen.getByLabelText('请输入新名称'), '长颈鹿'));
  await tap('确定');
  screen.getByText('动物园的长颈鹿');
  world.areWritesRefused = false;
  await tap('更多');
  await tap('修改名称');
  await settle(() => fireEvent.changeText(screen.getByLabelText('请输入新名称'), '长颈鹿'));
  await tap('确定');
  await tap('更多');
  await tap('移动文件');
  await tap('练琴，还没有文件');
  await tap('确定');
  // The new category has replaced the old one rather than joined it.
  expect(notesOf(world).recordings[0]).toMatchObject({ name: '长颈鹿', categoryIds: [3] });

  await tap('更多');
  await tap('删除文件');
  await tap('确定');
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改', '修改成功', '移动文件成功', '删除成功']);
  expect(screen.queryByText('长颈鹿')).toBeNull();
  screen.getByText(/^奶奶讲她小时候/);
  // Back in the list of categories, the count has dropped from 2 to 1, which shows that this list
  // was told as well.
  await tap('返回');
  screen.getByLabelText('家庭日记，1个文件');
});

test('a file that was deleted without an answer closes, too', async () => {
  const simulator = await openScreen('RecordNotePlayer', RECORDING);
  await tap('更多');
  await tap('删除文件');
  // Set only now, when the page is loaded and the question is open, so that the answer to the
  // deletion is what gets lost. The success then has to come from looking for the file in the
  // lists.
  loseAnswers(simulator);
  await tap('确定');
  expect([simulator.phone.toasts, simulator.phone.getScreen().layers]).toEqual([['删除成功'], []]);
});

test("an album's track is kept in several categories, or in none; parents' own files are not", async () => {
  const track = { action: 'ECHO', title: '第1集', uid: 4501000, parentId: 4501, type: 'TRACK' };
  const { phone, world } = await openScreen('RecordNotePlayer', track);
  expect(screen.queryByText('更多')).toBeNull();
  await tap('收藏音频');
  for (const category of ['英语，1个文件', '古诗，2个文件']) await tap(category);
  await tap('确认');
  // 英语, which is 13, was ticked first, yet the ids follow the order of the categories.
  expect(notesOf(world).readAlongs.at(-1)).toMatchObject({ uid: 4501000, categoryIds: [11, 13] });
  await tap('取消收藏');
  // Opened again, the sheet shows the new counts and has the kept categories ticked.
  expect(screen.getByLabelText('英语，2个文件').props.accessibilityState).toMatchObject({ checked: true });
  for (const category of ['英语，2个文件', '古诗，3个文件']) await tap(category);
  await tap('确认');
  expect(notesOf(world).readAlongs).toHaveLength(4);
  expect(phone.toasts).toEqual(['收藏成功', '取消收藏成功']);

  const own = await openScreen('RecordNotePlayer', MOON);
  await tap('收藏音频');
  expect(own.phone.toasts).toEqual(['自定义内容不支持收藏']);
});

test('a sentence that the child finds hard is kept in the difficulty library until it is taken out', async () => {
  const { phone, world, server } = await openScreen('RecordNotePlayer', { ...MOON, title: 'Good morning', uid: 907 });
  // Readings without a `sentenceId` don't come from a sentence and are left out.
  const hard = () => libraryOf(world, 301).readings.filter(({ sentenceId }) => sentenceId);
  world.areWritesRefused = true;
  // As this write is refused, the label must still offer adding, or the same tap further down
  // would find nothing.
  await tap('加入难点：The sun is up.');
  world.areWritesRefused = false;
  await tap('加入难点：The sun is up.');
  expect(hard()).toMatchObject([{ text: 'The sun is up.', translate: '太阳升起来了。' }]);
  // Compares the whole body, so an extra value fails, too. The times are checked only for being
  // numbers, the address only for its beginning.
  expect(
    server.requests.find(({ path }) => path.endsWith(recordNotePaths.POST_KNOWLEDGE_HEAD_READ_PUSH))?.body,
  ).toEqual({
    audioId: 90_701,
    text: 'The sun is up.',
    translate: '太阳升起来了。',
    language: 'en',
    head: expect.any(Number),
    tail: expect.any(Number),
    from: 'note',
    audioUrl: expect.stringMatching(/^https/),
  });
  // Works only if the refresh after adding has brought in the id under which the server keeps the
  // sentence.
  await tap('取消难点：The sun is up.');
  expect(hard()).toEqual([]);
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改', '已添加到难点收藏', '取消难点收藏']);
});

test('a recording goes to friends, a file to read along to the device', async () => {
  const shared: unknown[] = [];
  const { phone, host } = await openScreen('RecordNotePlayer', RECORDING, {
    // Replaces the native call before the page opens and gathers its arguments, so nothing is
    // really shared.
    prepare: ({ native }) =>
      Object.assign(native.VLKNativePlugin, { shareWechat: (...all: unknown[]) => shared.push(all) }),
  });
  await tap('分享微信');
  await tap('分享朋友圈');
  const link = 'https://share.velko.example/notes/901';
  // 分享朋友圈 goes out as 1, whereas the errand for 分享微信 expects scene 0.
  expect(shared).toEqual([[1, expect.any(Number), expect.objectContaining({ url: link, title: '动物园的长颈鹿' })]]);
  await tap('分享微信');
  await tap('复制连接');
  expect([phone.toasts, await host.phone.clipboard.getText()]).toEqual([['复制成功'], link]);

  const { world } = await openScreen('RecordNotePlayer', MOON);
  await tap('推送播放');
  await tap('推送设备');
  expect(world.plays[0]?.track.uid).toBe(906);
  const offline = await openScreen('RecordNotePlayer', MOON, { scenario: 'device-offline' });
  await tap('播放');
  await tap('推送播放');
  expect(offline.phone.toasts).toEqual(['当前设备不在线哦！']);
  // The sound was playing before the push, so this label proves that it was paused even though the
  // device is offline.
  screen.getByLabelText('播放');
});

test('what could not be loaded can be loaded again, and says what is missing', async () => {
  const { world, server, phone } = await openScreen('RecordNotePlayer', MOON, { scenario: 'server-down' });
  world.isServerDown = false;
  // The second load succeeds but brings neither link nor sentences, so the message comes from
  // pressing play and not from loading.
  server.on('GET', recordNotePaths.GET_HANDNOTE_READALONG_SENTENCE_PAGE, () => ({ code: 200, data: {} }));
  await tap('重新加载');
  await tap('播放');
  expect(phone.toasts).toEqual(['播放地址不存在']);
});

/*
 * Follows a new file to read along from the typed text, through merging and recording, to what the
 * server is sent. The tests of the pages press buttons by their labels, wait as long as a parent
 * would speak, and then look at toasts, requests and the files left on the phone. The tests at the
 * end call the cutting of sentences, the check of characters and the upload directly, without a
 * page.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { UploadType } from '@/framework/enums';
import { LocalCache } from '@/framework/storage/LocalCache';
import type { Simulator } from '~simulator/createSimulator';
import { changeAppState } from '~simulator/testing/appState';
import { testErrands, tick, type } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, startSimulator, tap, wait } from '~simulator/testing/openScreen';
import { recordNotePaths } from '../../api/paths';
import { hasNonCJK } from '../../flows/hasNonCJK';
import { SENTENCE_ENDS, type SentenceEnd, splitSentences } from '../../flows/splitSentences';
import { UploadHelper } from '../../flows/UploadHelper';

/**
 * Opens the merge or recording page with three short sentences, so that a test needn't type them
 * first.
 */
const NEW_FILE = { title: '睡前', categoryId: 14, sentences: ['甲', '乙', '丙'].map((text) => ({ text })) };
const HEARD = { color: '#FFB526' };

/**
 * Flattens the styles of a text into one object, so that its colour can be compared with `HEARD`.
 */
const lookOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style as object);

async function write(label: string, text: string): Promise<void> {
  await settle(() => fireEvent.changeText(screen.getByLabelText(label), text));
}

/** What a press of the button takes before the next one can follow. */
const TAP_SECONDS = 0.6;

/**
 * Makes a take of `seconds`. The press that starts it already takes 0.6 of them, so for 2.5 the
 * wait is 1900 ms; less than 0.6 can't be asked for. With another `button` it records over a take
 * that is there.
 */
async function record(seconds: number, button = '开始录音'): Promise<void> {
  await tap(button);
  await wait((seconds - TAP_SECONDS) * 1000);
  await tap('停止录音');
}

const created = ({ server }: Simulator) =>
  server.requests
    .filter(({ path }) => path.endsWith(recordNotePaths.POST_HANDNOTE_READALONG_CREATE))
    .map(({ body }) => body);

/**
 * The first 合并 begins the choosing and the second joins the two ticked sentences. Two of three
 * remain, hence the 1/2 on the recording page.
 */
const join = ['合并', tick('小兔子抬头看见了月亮'), tick('它问妈妈'), '合并', '保存', '生成声音'];
const joined = [{ text: '小兔子抬头看见了月亮它问妈妈' }, { text: '月亮为什么跟着我们走' }];

// In the first errand 逗号 is ticked as well, so the comma cuts too and the text gives three
// sentences instead of two.
testErrands([
  [
    'RecordNoteEchoEditor',
    [type('请输入或粘贴文件内容', '小兔子，月亮。外婆'), tick('逗号'), '生成'],
    { shows: '小兔子 月亮 外婆' },
  ],
  ['RecordNoteEchoEditor', [type('请输入或粘贴文件内容', '小兔子'), '返回'], { shows: '内容已修改，是否放弃编辑？' }],
  ['RecordNoteEchoMerge', [...join, 'AI生成'], { sends: { sentences: joined } }],
  ['RecordNoteEchoMerge', [...join, '自主录音'], { shows: '小兔子抬头看见了月亮它问妈妈 1/2' }],
]);

test('a parent types a text, reads it aloud, finds it in its category, and sees which sentence is heard', async () => {
  const simulator = await openScreen('RecordNoteCategory', { action: 'ECHO' });
  await tap('我的课文，还没有文件');
  await tap('添加自定义领读文件');
  await tap('确定');
  expect(simulator.phone.toasts).toEqual(['请输入名称']);
  await write('请输入新名称', '123');
  await tap('确定');
  // Pressed before there is a text, for the toast that is checked further down.
  await tap('生成');
  await write('请输入或粘贴文件内容', '小兔子看见了月亮。它问妈妈，月亮去哪儿！');
  await tap('生成');
  await tap('生成声音');
  await tap('自主录音');

  await record(2.5);
  // The time is shown in whole seconds, rounded down from 2.5.
  screen.getByText('00:00:02');
  await tap('下一句');
  await record(3);
  await tap('完成录音');
  await tap('完成');
  // The first toast, about the missing name, has been checked above.
  expect(simulator.phone.toasts.slice(1)).toEqual(['请先输入文件内容', '创建成功']);
  // The takes lie end to end in one sound: the second sentence starts where the first ends, at
  // 2.5, and ends at 2.5 + 3 = 5.5. The comma stays in its sentence, as it isn't among the ends
  // chosen at first.
  expect(created(simulator)).toEqual([
    {
      type: 'CUSTOM_RECORDING',
      categoryId: 14,
      name: '123',
      audioKey: expect.stringMatching(/^upload-/),
      sentences: [
        { text: '小兔子看见了月亮', duration: 2.5, skipHead: 0, skipTail: 2.5 },
        { text: '它问妈妈，月亮去哪儿', duration: 3, skipHead: 2.5, skipTail: 5.5 },
      ],
    },
  ]);

  await tap(screen.getByLabelText(/^123，/).props.accessibilityLabel as string);
  await tap('播放');
  // After this wait the sound is still within the first sentence, which ends at 2.5 seconds; the
  // next wait takes it into the second.
  await wait(1000);
  expect(lookOf('小兔子看见了月亮')).toMatchObject(HEARD);
  await wait(1500);
  expect(lookOf('小兔子看见了月亮')).not.toMatchObject(HEARD);
  expect(lookOf('它问妈妈，月亮去哪儿')).toMatchObject(HEARD);
});

/**
 * Recordings are listed before the music, so with several takes the second entry is the second
 * recording.
 */
const findTakes = async () =>
  (await Promise.all(([LocalCache.RECORDINGS, LocalCache.MUSIC] as const).map(LocalCache.listFiles))).flat();

test('a take stays until there is a better one; a call costs no more than what comes after it', async () => {
  const { phone } = await openScreen('RecordNoteEchoRecoding', NEW_FILE);
  await tap('下一句');
  // One second is too short to be kept, so the page goes back to asking for a take.
  await record(1);
  expect(phone.toasts).toEqual(['当前句子还没有录音', '录音时长过短，请重录']);
  screen.getByText('点击开始录音');
  await record(3);
  await tap('试听');
  // Too short again, but now there is a take of 3 seconds, which has to survive the failed
  // attempt.
  await record(0.9, '重新录音');
  screen.getByText('00:00:03');
  // With the MP3 to listen to.
  expect(await findTakes()).toHaveLength(2);

  await tap('重新录音');
  await wait(3800);
  // Neither going on nor listening is allowed while a take is running; both presses only bring a
  // toast.
  await tap('下一句');
  await tap('试听');
  expect(phone.toasts.slice(-2)).toEqual(['正在录音中', '正在录音中']);
  const call = async () => {
    await settle(() => changeAppState('background'));
    await settle(() => changeAppState('active'));
  };
  // The call breaks off a new take of a sentence that has one already, so the earlier 3 seconds
  // stay and the new ones are dropped.
  await call();
  screen.getByText('00:00:03');
  expect(phone.toasts.at(-1)).toBe('录音被打断，已保留之前的录音');
  await tap('下一句');
  await tap('开始录音');
  await wait(3800);
  // This sentence has no earlier take, so what was said before the call is kept: 0.6 + 3.8 = 4.4
  // seconds, shown as 4. It counts as recorded, and the page can go on to 3/3.
  await call();
  screen.getByText('00:00:04');
  await tap('下一句');
  screen.getByText('3/3');
});

/** Lets the host's recorder answer only when the test wants it. */
function holdRecorder({ native }: Simulator, name: 'checkAuthorizationStatus' | 'convertPcmToMp3') {
  const recorder = native.AudioRecordPlugin as unknown as Record<string, (...all: unknown[]) => unknown>;
  const answer = recorder[name]!;
  const held: (() => void)[] = [];
  // Each call waits in `held` with its own arguments and reaches the real function only on
  // release.
  recorder[name] = (...all) => new Promise((resolve) => held.push(() => resolve(answer(...all))));
  // `splice(0)` empties the list while releasing it, so no call is answered twice. The replacement
  // stays in place: calls made after a release are held again.
  return () => settle(() => held.splice(0).forEach((arrive) => arrive()));
}

test('a take belongs to its sentence, however long the phone asks for the microphone', async () => {
  const simulator = await openScreen('RecordNoteEchoRecoding', NEW_FILE);
  await record(2);
  await tap('下一句');
  await record(3);
  const convert = jest.spyOn(simulator.native.AudioRecordPlugin!, 'convertPcmToMp3');
  const [, second] = await findTakes();
  await tap('试听');
  // Only the take of the sentence on the page may be converted, here the second.
  expect(convert.mock.lastCall).toContainEqual([second?.path]);
  await tap('上一句');
  const allow = holdRecorder(simulator, 'checkAuthorizationStatus');
  await tap('重新录音');
  // While the phone is still asking, the page already counts as recording. If a press could move
  // it on, the take would end up with another sentence.
  for (const button of ['试听', '下一句']) await tap(button);
  await allow();
  await wait(4000);
  await tap('停止录音');
  screen.getByText('1/3');
  await tap('下一句');
  // The new take went to the first sentence, and the second still has its 3 seconds.
  screen.getByText('00:00:03');
  expect(simulator.phone.toasts).toEqual(['正在录音中', '正在录音中']);
});

test('while the takes of a file are being joined nobody is asked whether to give it up', async () => {
  const simulator = await openScreen('RecordNoteEchoMerge', { ...NEW_FILE, sentences: [{ text: '甲' }] });
  await tap('生成声音');
  await tap('自主录音');
  await record(2);
  await tap('完成录音');
  // Keeps the joining unfinished, so that the press on the back button falls into the middle of
  // it.
  const join = holdRecorder(simulator, 'convertPcmToMp3');
  await tap('完成');
  await settle(() => void simulator.backButton.press());
  expect(screen.queryByText('确定')).toBeNull();
  await join();
  await wait(1000);
  // The press has neither stopped the joining nor started a second one.
  expect(created(simulator)).toHaveLength(1);
});

test('takes outlive an upload that fails, a file that the phone has removed, and a thumb on the back button', async () => {
  const simulator = await openScreen('RecordNoteEchoRecoding', NEW_FILE);
  const { phone, world, backButton } = simulator;
  // Three takes of 2 seconds; after the last one the button finishes the recording instead of
  // going on.
  for (const button of ['下一句', '下一句', '完成录音']) {
    await record(2);
    await tap(button);
  }
  world.isServerDown = true;
  await tap('完成');
  expect(phone.toasts).toEqual(['上传失败, 请重试']);
  await settle(() => void backButton.press());
  // Declining to give up keeps the page open with its takes, so the same ones can be used once the
  // server is back.
  await tap('取消');
  world.isServerDown = false;

  const [, second] = await findTakes();
  // Removes the file without telling the page. It finds out only when the takes are to be joined,
  // names the sentence and goes back to it.
  await LocalCache.deleteFile(second!.path);
  await tap('完成录音');
  await tap('完成');
  expect(phone.toasts.at(-1)).toBe('第2句还未录音哦');
  screen.getByText('2/3');
  await record(4);
  await tap('下一句');
  await tap('完成录音');
  await tap('完成');
  // The second take is now 4 seconds long, so the sentences end at 2, 2 + 4 = 6 and 6 + 2 = 8.
  expect(created(simulator)).toMatchObject([{ sentences: [{ skipTail: 2 }, { skipTail: 6 }, { skipTail: 8 }] }]);
  await settle();
  // Only what a take needs stays on the phone, and only as long.
  expect(await findTakes()).toEqual([]);
});

test('sentences are joined in the order in which they were chosen; the server reads what it can', async () => {
  const simulator = await openScreen('RecordNoteDirectory', { title: '我的课文', uid: 14, action: 'ECHO' });
  const { phone, backButton } = simulator;
  await tap('添加自定义领读文件');
  await write('请输入新名称', '睡前');
  await tap('确定');
  await write('请输入或粘贴文件内容', '甲。乙。丙。Café');
  await tap('生成');
  await tap('合并');
  // Chosen before 甲, so the text becomes 丙甲 and stands where 丙 was, after 乙.
  await tap('丙');
  // With only one sentence chosen there is nothing to join: the press must leave the choice as it
  // is.
  await settle(() => fireEvent.press(screen.getByRole('button', { name: '合并' })));
  await tap('甲');
  await settle(() => fireEvent.press(screen.getByRole('button', { name: '合并' })));
  await tap('保存');
  // Picks the sentences out by the character they start with, which leaves the labels of the page
  // aside.
  const sentences = () => screen.getAllByText(/^[甲乙丙C]/).map((text) => text.props.children as string);
  expect(sentences()).toEqual(['乙', '丙甲', 'Café']);

  await tap('生成声音');
  await tap('AI生成');
  // The é is a letter that `hasNonCJK` objects to, so the file is turned down before a request is
  // sent.
  expect([phone.toasts, created(simulator)]).toEqual([['目前仅支持中英文内容'], []]);
  await settle(() => void backButton.press());
  await tap('确定');
  await write('请输入或粘贴文件内容', '甲。乙。');
  await tap('生成');
  await tap('生成声音');
  await tap('AI生成');
  // A file that the server reads aloud has no `audioKey` and no times; the sentences carry their
  // text alone.
  expect(created(simulator)).toEqual([
    { type: 'CUSTOM_AI', categoryId: 14, name: '睡前', sentences: [{ text: '甲' }, { text: '乙' }] },
  ]);

  // The server takes its time.
  await tap('制作中');
  expect(phone.toasts.at(-1)).toBe('字幕正在制作中，请稍后再试');
  await wait(10_000);
  // The list on the page is still the old one, so this press only reads it again; the next one
  // opens the player.
  await tap('睡前');
  expect(screen.queryByText('制作中')).toBeNull();
  await tap('睡前');
  screen.getByLabelText('播放');
});

test('a file whose answer was lost is not made twice, though another one has its name', async () => {
  const sentences = [{ text: '甲' }];
  // Category 11 already has a file named 春晓, so finding that name there doesn't prove that this
  // file was made.
  const simulator = await openScreen('RecordNoteEchoMerge', { title: '春晓', categoryId: 11, sentences });
  await tap('生成声音');
  // Nor can the page look it up at once.
  loseAnswers(simulator, 1);
  await tap('AI生成');
  await tap('生成声音');
  await tap('AI生成');
  // Two presses but one request: the first ends in a timeout although the file was made, and the
  // second reports success without making another.
  expect([created(simulator).length, simulator.phone.toasts]).toEqual([1, ['网络超时，请检查网络环境', '创建成功']]);
});

/**
 * Selects just the named kinds, in copies that leave `SENTENCE_ENDS` as it is; without a name
 * nothing cuts.
 */
const choose = (...types: string[]): readonly SentenceEnd[] =>
  SENTENCE_ENDS.map((end) => ({ ...end, selected: types.includes(end.type) }));

// In the table `undefined` stands for the ends chosen at first, through the default of `ends`.
// Several ends in a row cut once, and pieces without words are dropped. A closing quote or bracket
// stays with its sentence while the mark before it goes: “晚安！” becomes “晚安”. A line break alone
// doesn't cut. Where 省略号 is chosen a single dot cuts even within a number, so 3.14 falls apart
// into 3 and 14.
test.each<[string, readonly SentenceEnd[] | undefined, string[]]>([
  ['你好，世界。今天天气很好！', undefined, ['你好，世界', '今天天气很好']],
  ["Hello world. How are you? I'm fine!", undefined, ['Hello world', 'How are you', "I'm fine"]],
  ['真的吗？！……真的...', undefined, ['真的吗', '真的']],
  ['。。。\u3000\n', undefined, []],
  ['圆周率是3.14', choose('省略号'), ['圆周率是3', '14']],
  [' a.b-c ', choose(), ['a.b-c']],
  ['well-known — yes', choose('破折号'), ['well', 'known', 'yes']],
  ['Good  morning, [all]', choose('空格', '逗号'), ['Good', 'morning', '[all]']],
  ['“晚安！”妈妈说。“……”（他睡着了。）', undefined, ['“晚安”', '妈妈说', '（他睡着了）']],
  ['妈妈笑了。"晚安！"她说。', undefined, ['妈妈笑了', '"晚安"', '她说']],
  ["'I'm fine!' said Tom. 'Good.'", undefined, ["'I'm fine'", 'said Tom', "'Good'"]],
  ['第一行\n第二行；第三行', undefined, ['第一行\n第二行', '第三行']],
])('%j is cut into sentences', (text, ends = SENTENCE_ENDS, expected) =>
  expect(splitSentences(text, ends).map((sentence) => sentence.text)).toEqual(expected),
);

// Punctuation, full-width letters and common signs pass along with Chinese and plain Latin
// letters.
test.each(['床前明月光，疑是地上霜。', 'Hello, "world" 100% ~', 'Ａｂｃ　《书》…—℃★'])(
  'the server can read %j',
  (text) => expect(hasNonCJK(text)).toBe(false),
);
// One such character is enough to refuse a text, as the emoji after three Chinese ones shows. The
// last case is a Chinese character outside Unicode's basic plane, which takes two UTF-16 units.
test.each(['Café', 'こんにちは', '안녕', '早上好😀', 'Привет', '①', '𠀀'])('the server can not read %j', (text) =>
  expect(hasNonCJK(text)).toBe(true),
);

test('every upload is answered, with the reason when it has failed', async () => {
  const { server, files } = startSimulator();
  const upload = (path: string, type: UploadType = UploadType.UserVoices) =>
    settle(
      () => new Promise((resolve) => void UploadHelper.upload(path, type, { onResult: (...all) => resolve(all) })),
    );
  // There is no file at the path yet, so the answer is -1 and no request goes out.
  expect([await upload('/cache/a.mp3'), server.requests]).toEqual([[-1, { msg: expect.any(String) }], []]);
  files.write('/cache/a.mp3', new Blob(['voice']));
  expect(await upload('/cache/a.mp3')).toEqual([null, expect.objectContaining({ key: expect.any(String) })]);
  // The file exists by now, but no token is given for this type, which has a code of its own.
  expect(await upload('/cache/a.mp3', UploadType.Lyric)).toEqual([-2, { msg: '获取token失败' }]);

  const [onFileCallback, onComplete] = [jest.fn(), jest.fn()];
  const file = { path: '/cache/a.mp3', type: UploadType.UserVoices };
  await settle(() =>
    UploadHelper.multiUpload([file, { ...file, path: '/cache/b.mp3' }], { onFileCallback, onComplete }),
  );
  // Each call brings the file's index, how many are done and the error. The missing second file is
  // answered first, as 1 of 2, and doesn't keep the other from being uploaded.
  expect(onFileCallback.mock.calls.map(([index, done, error]) => [index, done, error])).toEqual([
    [1, 1, -1],
    [0, 2, null],
  ]);
  // Called once for the whole batch, even though one of its files has failed.
  expect(onComplete).toHaveBeenCalledTimes(1);
});

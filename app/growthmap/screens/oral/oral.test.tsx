/*
 * Plays the oral practice through in the simulator: a sentence is heard, recorded, scored and
 * followed by the next, and a report ends the round. The tests share small steps: begin brings the
 * child to the recording, finish to the score, goOn to what follows. They check the screen, the
 * results posted to the server, the calls that cancel a recording, and the event from which the
 * map learns.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { DApplication } from '@/framework';
import type { OralReport } from '@/framework/host/HostModules';
import { ENGLISH_SUBJECT } from '~simulator/areas/growthmap/answerMaps';
import { pressBack } from '~simulator/phone/pressBack';
import { readScreen } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import { interruptSounds } from '~simulator/testing/testServices';
import { growthMapPaths } from '../../api/paths';

const SENTENCES = ['I want some milk.', 'The bread is warm.', 'Carrots are good for you.'];
const LEVEL = { uid: 3103, evaluationThemeId: 9103, name: 'Food_食物' };
/**
 * The time a sentence is given to play to its end before the recording is expected.
 */
const SOUND_MS = 10_000;

/** The child has heard the sentence, and the host records. */
async function begin(button: string): Promise<void> {
  await tap(button);
  await wait(SOUND_MS);
  await screen.findByText('说完了');
}

/** The child says that it is done, and hears how well it was. */
async function finish(): Promise<void> {
  await tap('说完了');
  // The button that leads on carries a countdown, as in '下一题(5s)', and its appearance is the sign
  // that the score is there.
  await screen.findByText(/s\)$/);
}

/**
 * The button is found by its ending, since the number in the label depends on how much time has
 * passed.
 */
const goOn = () => settle(() => fireEvent.press(screen.getByText(/s\)$/)));

async function openPractice(options: Parameters<typeof openScreen>[2] = {}) {
  // The spy has to be set before the page opens, because it knows only the listeners added after
  // it. changePhone then calls them in place of the phone.
  const watched = jest.spyOn(AppState, 'addEventListener');
  const simulator = await openScreen('SubjectOral', LEVEL, options);
  const results = () =>
    simulator.server.requests
      .filter(({ method, path }) => method === 'POST' && path.endsWith('/oral/results'))
      .map(({ body }) => body as Record<string, unknown>);
  const changePhone = (state: 'active' | 'background') =>
    settle(() => watched.mock.calls.forEach(([, listen]) => listen(state)));
  return { ...simulator, results, changePhone, cancel: jest.spyOn(simulator.native.VLKNativePlugin, 'doOralCancel') };
}

test('a child opens a level, reads all sentences aloud, and the map shows its stars', async () => {
  const { phone } = await openScreen('SubjectMain', { subjectId: ENGLISH_SUBJECT });
  expect(screen.getByLabelText('0颗星')).toBeTruthy();
  await tap('Food 食物单词');
  await tap('口语练习');
  await screen.findByText('开始练习');
  await tap('开始练习');
  // Nothing is pressed to begin the second and the third sentence: going on starts them.
  for (const text of SENTENCES) {
    expect(screen.getByText(text)).toBeTruthy();
    await wait(SOUND_MS);
    await screen.findByText('说完了');
    await finish();
    await goOn();
  }
  expect(readScreen()).toContain("完成'Food 食物单词'的口语练习 通关3个单词");
  expect(screen.getByLabelText('3颗星')).toBeTruthy();
  await tap('保存到相册');
  await tap('关闭');
  expect(screen.getByText('这次练习很棒哦')).toBeTruthy();
  await tap('退出');
  await tap('返回');
  // The map was open below all the time and shows 3 stars in place of 0 without being opened
  // again.
  expect(screen.getByLabelText('3颗星')).toBeTruthy();
  expect(phone.toasts).toEqual(['保存到相册成功']);
});

test('the next sentence comes by itself, but not while the child is away', async () => {
  const { changePhone, results } = await openPractice();
  await screen.findByText('开始练习');
  await begin('开始练习');
  await finish();
  await changePhone('background');
  // Twenty seconds are far more than the 5 that are left, so a countdown that went on would have
  // led to the next sentence.
  await wait(20_000);
  expect(screen.getByText('下一题(5s)')).toBeTruthy();
  await changePhone('active');
  await screen.findByText(SENTENCES[1]!);
  // The sectionId tells the sentence: 910300 is the first of this level and 910301 the second.
  expect(results()).toEqual([expect.objectContaining({ themeId: 9103, sectionId: 910_300, overall: 86 })]);
});

// Each row goes a step further before the child is called away. While the sentence is heard there
// is no recording to cancel, so the number is 0; while it is read or scored there is one.
test.each([
  ['while it listens', async () => {}, 0],
  ['while it reads', () => wait(SOUND_MS), 1],
  [
    'while it is scored',
    async () => {
      await wait(SOUND_MS);
      await screen.findByText('说完了');
      await settle(() => fireEvent.press(screen.getByText('说完了')));
    },
    1,
  ],
])('whoever is called away %s begins with the sentence anew', async (_, goThere, cancelled) => {
  const { changePhone, cancel, results, world } = await openPractice();
  await screen.findByText('开始练习');
  world.latency = 500;
  await tap('开始练习');
  await goThere();
  await changePhone('background');
  expect(cancel).toHaveBeenCalledTimes(cancelled);
  await changePhone('active');
  // Coming back must not start anything by itself: after twenty seconds there is still no
  // recording and no result, and the child has to begin.
  await wait(20_000);
  expect([screen.queryByText('说完了'), results()]).toEqual([null, []]);
  await begin('开始练习');
});

test('leaving in the middle asks; whoever stays can read the sentence again', async () => {
  const { backButton, cancel, phone } = await openPractice();
  await screen.findByText('开始练习');
  await begin('开始练习');
  await finish();
  await goOn();
  await wait(SOUND_MS);
  await screen.findByText('说完了');
  await tap('返回');
  // The recording is already cancelled when the question appears, not only when it is answered.
  expect([screen.getByText('口语练习未完成，确定退出吗？'), cancel.mock.calls.length]).toEqual([expect.anything(), 1]);
  await tap('取消');
  await begin('继续练习');
  expect(screen.getByText(SENTENCES[1]!)).toBeTruthy();

  await settle(() => backButton.press());
  await tap('退出');
  // The second cancel belongs to the recording that began after the child had chosen to stay.
  expect([phone.getScreen().layers, cancel.mock.calls.length]).toEqual([[], 2]);
});

test('who chooses another child before the first sentence has lost nothing', async () => {
  const simulator = await openPractice();
  await switchChild(simulator, 302);
  expect(simulator.phone.toasts).toEqual([]);
});

test('the first sentence is left without a question, and its recording ends', async () => {
  const { backButton, cancel, phone } = await openPractice();
  await screen.findByText('开始练习');
  // Hearing the sentence with 播放 leads into the recording as well, so there is one to cancel on
  // leaving.
  await begin('播放');
  await settle(() => backButton.press());
  expect([phone.getScreen().layers, cancel.mock.calls.length]).toEqual([[], 1]);
});

test('a child who was not heard can try again at once, or later', async () => {
  const { results } = await openPractice({ scenario: 'no-voice' });
  await screen.findByText('开始练习');
  await begin('开始练习');
  await screen.findByText(/声音太小啦/);
  // Silence is stored too, as a result of 0 with the reason for the failure.
  expect(results()).toEqual([expect.objectContaining({ rank: 100, overall: 0, fail: 'AVD front timeout' })]);
  await tap('再试一次');
  // Trying again at once records without playing the sentence first, so the button is expected
  // right after the press.
  expect(screen.getByText('说完了')).toBeTruthy();
  await screen.findByText(/声音太小啦/);
  await tap('稍等');
  await begin('重录');
});

// Code 40092 has a text of its own; code 7 shows the host's description with the number behind it.
// Both are stored as results. An empty report shows no message and stores nothing, but the
// sentence can still be read again.
test.each<[OralReport, string | undefined, boolean]>([
  [{ oralStatus: '3', errorCode: 40092, description: 'too long' }, '录音时间太长啦', true],
  [{ oralStatus: '3', errorCode: 7, description: '评分服务忙' }, '评分服务忙7', true],
  [{}, undefined, false],
])('the host reports %j', async (report, message, isStored) => {
  const { events, results } = await openPractice();
  await screen.findByText('开始练习');
  await begin('开始练习');
  await settle(() => events.emit('oralComplete', report));
  if (message) {
    expect(screen.getByText(message)).toBeTruthy();
    await tap('稍等');
  }
  expect([screen.getByText('重录'), results().length]).toEqual([expect.anything(), isStored ? 1 : 0]);
  // What the host still has to say belongs to nothing any more.
  await settle(() => events.emit('oralComplete', { result: { overall: 99 } }));
  expect(screen.queryByText(/s\)$/)).toBeNull();
});

test('a host that loses a recording does not hold up the child', async () => {
  const { native } = await openPractice();
  await screen.findByText('开始练习');
  await begin('开始练习');
  // With this the host never reports on the recording. Within the thirty seconds below the
  // practice has to give up waiting and offer the sentence again.
  native.VLKNativePlugin.doOralStop = () => {};
  await tap('说完了');
  await wait(30_000);
  expect(screen.getByText('重录')).toBeTruthy();
});

test.each(['server-down', 'exercise-broken'] as const)('an exercise that can not be had (%s) is said', async (name) => {
  const { phone, world, server } = await openPractice({ scenario: name });
  await screen.findByText('下载资源失败');
  world.isServerDown = false;
  // The server answers again, but with an empty package, so the second attempt fails on what it
  // gets and not on the connection.
  server.on('GET', growthMapPaths.GET_ORAL_PACKAGE, () => ({}));
  await tap('再试一次');
  await screen.findByText('下载资源失败');
  await tap('退出');
  expect(phone.getScreen().layers).toEqual([]);
});

test('who goes back from the question after a failure leaves the exercise, which is not there', async () => {
  const simulator = await openPractice({ scenario: 'exercise-broken' });
  await screen.findByText('下载资源失败');
  // One step back has to close both the question and the page under it, as there is no exercise to
  // return to.
  await settle(() => pressBack(simulator));
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

test('the child hears each sentence and its praise; a sentence that can not be played is read all the same', async () => {
  const { host } = await openPractice();
  const { sounds } = host.phone;
  const createSound = sounds.createSound.bind(sounds);
  const create = jest.spyOn(sounds, 'createSound');
  // Only the first sound reports an error once it has loaded. The original function is kept
  // beforehand, since a call through the spy would be counted as one more sound.
  create.mockImplementationOnce((source, onLoaded) => createSound(source, () => onLoaded(new Error('broken'))));
  await screen.findByText('开始练习');
  await tap('开始练习');
  await screen.findByText('说完了');
  await finish();
  // Sounds of the app have no address of their own in tests.
  expect(create.mock.calls.map(([source]) => source)).toEqual(['file:///cache/oral/9103/sounds/0.mp3', 'uri']);
});

test('the child reads on when the phone has silenced the sentence', async () => {
  await openPractice();
  await screen.findByText('开始练习');
  await tap('开始练习');
  // The sound never reaches its end here, and the recording has to follow all the same.
  await settle(() => interruptSounds());
  expect(await screen.findByText('说完了')).toBeTruthy();
});

test('without a microphone the child is told so, and can begin later', async () => {
  await openPractice({ scenario: 'no-microphone' });
  await screen.findByText('开始练习');
  await tap('开始练习');
  // The microphone matters only after the sentence, when the recording should start; once the
  // message is closed the practice is back at its beginning.
  await wait(SOUND_MS);
  await screen.findByText(/麦克风权限/);
  await tap('知道了');
  expect(screen.getByText('开始练习')).toBeTruthy();
});

test('who refuses an iPhone`s question for the microphone learns why nothing is recorded', async () => {
  // The phone has not been asked yet, so its own question comes first, and the app explains only
  // after the refusal.
  await openPractice({ prepare: ({ world }) => void (world.phone.permissions.microphone = 'unasked') });
  await screen.findByText('开始练习');
  await tap('开始练习');
  await wait(SOUND_MS + 1000);
  await tap('不允许');
  expect(screen.getByText('您未开通麦克风权限，前往设置开启权限，以便正常使用功能')).toBeOnTheScreen();
  await tap('知道了');
  expect(screen.getByText('开始练习')).toBeOnTheScreen();
});

test('the map hears of the last sentence also when the child has left', async () => {
  const { world, backButton } = await openPractice();
  const heard = jest.fn();
  DApplication.addListener('SUBJECT_ORAL_FINISHED', heard);
  await screen.findByText('开始练习');
  await begin('开始练习');
  // The first sentence has begun already, so two rounds lead to the recording of the third and
  // leave it open.
  for (const _ of SENTENCES.slice(1)) {
    await finish();
    await goOn();
    await wait(SOUND_MS);
    await screen.findByText('说完了');
  }
  await finish();
  expect(heard).toHaveBeenCalledTimes(1);
  // The server now takes two seconds, so the child is gone before the result is stored; the three
  // seconds at the end let the answer arrive.
  world.latency = 2000;
  await tap('重录');
  await wait(SOUND_MS);
  await screen.findByText('说完了');
  await tap('说完了');
  await screen.findByText(/s\)$/);
  await settle(() => backButton.press());
  await tap('退出');
  await wait(3000);
  expect(heard).toHaveBeenCalledTimes(2);
});

/** The child reads all sentences from the first on. */
async function readAll(): Promise<void> {
  await screen.findByText('开始练习');
  await tap('开始练习');
  for (const _ of SENTENCES) {
    await wait(SOUND_MS);
    await screen.findByText('说完了');
    await finish();
    await goOn();
  }
}

test('a level counts with all its sentences, also when the server could not store them at once', async () => {
  const { world, phone } = await openScreen('SubjectMain', { subjectId: ENGLISH_SUBJECT });
  await tap('口语练习');
  world.areWritesRefused = true;
  await readAll();
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
  await tap('关闭');
  // Writing is allowed again only after all sentences have been read, so the stars depend on the
  // refused results being sent once more.
  world.areWritesRefused = false;
  await tap('退出');
  expect(screen.getByLabelText('3颗星')).toBeTruthy();
});

test('the map hears of a finished level also when the server takes until the child practises again', async () => {
  const simulator = await openPractice();
  const heard = jest.fn();
  DApplication.addListener('SUBJECT_ORAL_FINISHED', heard);
  // The answers to the results are held back past the end of the round and the start of a new one.
  // The event has to wait for them, and must not get lost when the practice starts over.
  const stored = holdAnswers(simulator, growthMapPaths.POST_ORAL_RESULT);
  await readAll();
  await tap('关闭');
  await tap('再练一次');
  expect(heard).not.toHaveBeenCalled();
  await stored.end();
  expect(heard).toHaveBeenCalled();
});

test('a practice is kept under one id, however late it comes', async () => {
  const simulator = await openPractice();
  const ids = holdAnswers(simulator, growthMapPaths.GET_ORAL_UUID);
  await readAll();
  await tap('关闭');
  await tap('再练一次');
  await begin('开始练习');
  await finish();
  await goOn();
  await wait(SOUND_MS);
  // The ids arrive between the first and the second sentence of the new round, and both have to be
  // stored under the same uuid.
  await ids.arrive();
  await screen.findByText('说完了');
  await finish();
  // The first three results belong to the round before.
  const [first, second] = simulator.results().slice(SENTENCES.length);
  expect([first?.sectionId, second?.sectionId, second?.uuid]).toEqual([910_300, 910_301, first?.uuid]);
});

test('whoever opens another exercise while one is on its way reads the right sentences', async () => {
  const { world, backButton } = await openScreen('SubjectMain', { subjectId: ENGLISH_SUBJECT });
  await tap('Food 食物单词');
  world.latency = 2500;
  await tap('口语练习');
  await wait(5000);
  world.latency = 0;
  // Food is left while its exercise may still be on its way. If it were taken for that of the next
  // level, its sentences would appear in place of the one about the cat.
  await settle(() => void backButton.press());
  await settle(() => void backButton.press());
  await tap('Animals 动物单词 已完成');
  world.latency = 1500;
  await tap('口语练习');
  await wait(20_000);
  await screen.findByText('开始练习');
  expect(screen.getByText('The cat is sleeping.')).toBeTruthy();
});

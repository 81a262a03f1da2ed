/*
 * Plays the parent's talk with the assistant against a simulated server and phone. A question is
 * made by touching the button as a finger would, and the assistant's answers are either left to
 * the simulator or emitted by hand as host events. The tests then read the page's own state as
 * pairs of sender and type, which shows order and number of the entries at once. A table in
 * between checks, without any screen, how words for weekdays become numbers.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { readScreen } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { AIEdifyProposal } from '../../records/AIEdifyProposal';
import type { ChatAIEdifyView } from './ChatAIEdifyView';

/**
 * The page opened last stands at the end of the route map. Once another page is pushed, this
 * returns that page's view.
 */
const view = () => [...DApplication.getRouteMap().values()].at(-1)!.viewPage as ChatAIEdifyView;
const kinds = () => view().state.chatItems.map(({ sender, messageType }) => `${sender} ${messageType}`);

/**
 * The button's label changes while it is held, so both wordings are accepted. A touch without a
 * height happens at 700.
 */
const touch = (event: string, pageY = 700) =>
  settle(() => fireEvent(screen.getByLabelText(/按住说话|松开结束/), event, { nativeEvent: { pageY } }));

/** Holds the button for two seconds, and lets go there. */
async function say(releasedAt?: number): Promise<void> {
  // The hold starts at 700. A release at 500 has moved 200 up and takes the question back; one at
  // 690 has moved 10 and still sends it.
  await touch('responderGrant');
  await wait(2000);
  if (releasedAt) await touch('responderMove', releasedAt);
  await touch('responderRelease', releasedAt);
}

/**
 * The card counts the tracks, so the five empty ones appear as 播放数：5. The fsId comes back as the
 * resourceId of the course.
 */
const PLAN = {
  name: '英语启蒙',
  startTime: '20:00',
  weekdays: '周一至周五',
  tracks: [{}, {}, {}, {}, {}],
  newLearningNum: 1,
  fsId: 7,
};

async function openChat() {
  const simulator = await openScreen('ChatAIEdify');
  const reply = (type: string, edify?: string) =>
    settle(() => {
      // The file is written before the event names it, so whoever handles the event finds
      // something at that path.
      simulator.files.write(`/cache/${type}.wav`, new Blob());
      simulator.events.emit('notifyPlayAiAudio', { type, path: `/cache/${type}.wav`, edify });
    });
  return { ...simulator, reply };
}

test('what the parent wishes becomes a plan, and the plan a course', async () => {
  const { server, reply } = await openChat();
  expect([screen.getByText('AI小Velko'), kinds()]).toEqual([expect.anything(), ['ROLE AUDIO']]);
  await say();
  expect(kinds()).toEqual(['ROLE AUDIO', 'USER AUDIO', 'ROLE EDIFY']);

  // A plan that is no JSON must not break the chat: the proper one sent after it still has to
  // appear.
  await reply('EDIFY', 'no record');
  await reply('EDIFY', JSON.stringify(PLAN));
  for (const text of ['英语启蒙', '20:00 周一至周五', '新学数：1', '播放数：5']) screen.getByText(text);
  await tap('确定');
  const added = server.requests.find(({ path }) => path.includes('contents'))?.body;
  expect(added).toMatchObject({
    resourceType: 'BAIDU_PAN_SHARE',
    resourceId: 7,
    resources: [{ uid: 7, name: '英语启蒙', shareInfo: { uk: expect.any(Number) } }],
    datas: expect.arrayContaining([expect.objectContaining({ name: 'Five Ducks.v2', resourceId: 7 })]),
  });
  expect([...DApplication.getRouteMap().values()].at(-1)!.pageName).toBe('EdifyAdjustPlanNewController');
  // The next page knows when, and how many.
  expect(readScreen()).toMatch(/ ✓ 1 2 3 .* 20:00 /);
});

// Sunday is 1 and Saturday 7, so 周五到周日 runs over the end of the week and gives 6, 7, 1. Words that
// exclude days, name an hour or count how often yield no days at all instead of a wrong guess.
test.each([
  ['周一至周五', [2, 3, 4, 5, 6]],
  ['周五到周日', [6, 7, 1]],
  ['周一、周三', [2, 4]],
  ['周一～周五', [2, 3, 4, 5, 6]],
  ['周一 至 周五', [2, 3, 4, 5, 6]],
  ['每周一、三、五晚上', [2, 4, 6]],
  ['周六日', [7, 1]],
  ['每天早晨', [1, 2, 3, 4, 5, 6, 7]],
  ['周一/周三/周五', [2, 4, 6]],
  ['周三和周末', [4, 7, 1]],
  ['每天', [1, 2, 3, 4, 5, 6, 7]],
  ['每天（周日除外）', []],
  ['周一至周五，周末休息', []],
  ['周三下午五点', []],
  ['每周五次', []],
  ['一周三天', []],
  ['', []],
])('a plan for "%s" plays on the days %j', (weekdays, days) => {
  // Without days there is no slot, so both values fall back. With days the hour is filled up to
  // two digits: 7:05 becomes 07:05.
  const [slot] = AIEdifyProposal.entityWithObject({ startTime: '7:05', weekdays }).schedules;
  expect([slot?.startTime, slot?.weekdays ?? []]).toEqual([days.length > 0 ? '07:05' : undefined, days]);
});

test('a plan still comes after another question was taken back, also with a spoken answer', async () => {
  const { reply, world } = await openChat();
  // With 100 seconds of latency the server's own answers stay out of the way, and the replies
  // emitted below decide what happens.
  world.latency = 100_000;
  await say();
  await reply('SPEAKING');
  await say(500);
  await reply('SPEAKING', JSON.stringify(PLAN));
  expect(view().state.chatItems.at(-1)?.edify).toBeUndefined();
  await reply('AUDIO', JSON.stringify(PLAN));
  world.latency = 0;
  // The list begins with the newest entry, so the first voice found is the one that came last,
  // with the plan.
  await settle(() => fireEvent.press(screen.getAllByLabelText(/^语音，/)[0]!));
  expect([...DApplication.getRouteMap().values()].at(-1)!.pageName).toBe('EdifyAdjustPlanNewController');
});

test('what the parent has taken back is neither shown nor answered', async () => {
  const { reply } = await openChat();
  // The finger leaves the button at 500, so the question is dropped, and the reply that comes for
  // it below must leave no entry either.
  await say(500);
  expect(kinds()).toEqual(['ROLE AUDIO']);
  await reply('SPEAKING');
  expect(kinds()).toEqual(['ROLE AUDIO']);
  // Up and back again is no change of mind.
  await touch('responderGrant');
  await wait(2000);
  await touch('responderMove', 500);
  // At 500 the overlay offers to cancel. Back at 690 the question counts again, which makes three
  // entries: greeting, question and answer.
  expect(screen.getByText('松开手指，取消发送')).toBeOnTheScreen();
  await touch('responderMove', 690);
  await touch('responderRelease', 690);
  expect(kinds()).toHaveLength(3);
});

test('on a slow network it takes a while until the assistant has understood', async () => {
  const { native, phone, world } = await openChat();
  world.latency = 100_000;
  const stop = native.VLKNativePlugin.stopByteDanceSpeechEngine!;
  // The real stop still runs, but its answer is told nine seconds later. It was put aside first,
  // since the replacement would otherwise call itself.
  native.VLKNativePlugin.stopByteDanceSpeechEngine = (tell) => stop((...said) => setTimeout(() => tell(...said), 9000));
  await say();
  await wait(9000);
  expect([kinds(), phone.toasts]).toEqual([['ROLE AUDIO', 'USER AUDIO', 'ROLE LOADING'], []]);
});

test('the assistant speaks neither into the next question nor under another page', async () => {
  const { reply, world } = await openChat();
  // Taken now, because after the push below view() would return the other page, while the sound of
  // this one is still to be asked.
  const { sound } = view().props.args;
  const isSpeaking = () => sound.statusOf('0 /cache/SPEAKING.wav') === 'playing';
  // It takes its time: both questions wait for it.
  world.latency = 100_000;
  await say();
  // The second hold begins before the first answer is there. That answer must be listed but stay
  // silent, or it would be heard in the recording.
  await touch('responderGrant');
  await wait(2000);
  await reply('SPEAKING');
  expect(isSpeaking()).toBe(false);
  await touch('responderRelease');
  // The first answer took the place of its own loading entry, and the second question has one of
  // its own.
  expect(kinds()).toEqual(['ROLE AUDIO', 'USER AUDIO', 'ROLE SPEAKING', 'USER AUDIO', 'ROLE LOADING']);
  await reply('SPEAKING');
  expect(isSpeaking()).toBe(true);

  await settle(() => [...DApplication.getRouteMap().values()].at(-1)!.pushViewController('ChatAIRoleHistory'));
  await reply('SPEAKING');
  expect(isSpeaking()).toBe(false);
});

test('after a plan was declined the next reply stands behind what the parent has said', async () => {
  const { reply } = await openChat();
  await say();
  await reply('EDIFY', JSON.stringify(PLAN));
  await tap('取消');
  await reply('SPEAKING');
  // Declining removed the plan, so the question is the last entry again and the reply goes behind
  // it, not in place of the greeting.
  expect(kinds()).toEqual(['ROLE AUDIO', 'USER AUDIO', 'ROLE SPEAKING']);
});

test('a plan that could not be taken over is said, and can be taken again', async () => {
  const { world, phone, reply } = await openChat();
  await reply('EDIFY', JSON.stringify(PLAN));
  world.isServerDown = true;
  await tap('确定');
  // Nothing was asked here, so the plan has replaced the greeting as the one entry. After the
  // failure it is still there and no wait is left over, so the parent can confirm or decline
  // again.
  expect([phone.toasts, phone.getScreen().wait, kinds()]).toEqual([['网络超时，请检查网络环境'], null, ['ROLE EDIFY']]);
  await tap('取消');
  expect(kinds()).toEqual([]);
});

/*
 * Plays the chat page against a simulated host and server. openChat mounts the page and replaces
 * the microphone; say, write and resend do what a parent does; the tests then compare the statuses
 * on the screen with the messages the server holds for the chosen child. The world is shared and
 * changeable: a test sets flags such as isServerDown before the step that should feel them. What
 * the phone has stored outlives closing the page, so reopening shows what was kept, and the tables
 * are cleared after each test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import type { AccessibilityActionEvent, ViewProps } from 'react-native';
import { DApplication } from '@/framework';
import { accountTables } from '@/framework/storage/accountTables';
import { CommonModel } from '@/framework/storage/CommonModel';
import { LocalCache } from '@/framework/storage/LocalCache';
import { conversationOf } from '~simulator/areas/chat/conversation';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import { travelTo } from '~simulator/testing/travelTo';
import { bindDevice, chooseBaby, findBaby } from '~simulator/world/families';
import { currentDevice } from '~simulator/world/World';
import { chatPaths } from '../../api/paths';
import { findPartner } from '../../conversation/ChatPartner';
import { tableOf } from '../../conversation/Outbox';
import type { ChitChatMessageView } from './ChitChatMessageView';

/**
 * Taken from React Native's own mocks so that the test of the bubble menu can answer with a frame.
 */
const { measureInWindow } = jest.requireActual<{ default: Record<'measureInWindow', jest.Mock> }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;

/**
 * A Map keeps the order of insertion, so its last value is the page opened last. At least one page
 * has to be open.
 */
const topPage = () => [...DApplication.getRouteMap().values()].at(-1)!;

/** A screen reader's double tap begins and ends what a finger does by resting on the button. */
const touchTalk = () =>
  (screen.getByLabelText(/^(按住说话|松开结束)$/).props as ViewProps).onAccessibilityAction?.({
    nativeEvent: { actionName: 'activate' },
  } as AccessibilityActionEvent);

/**
 * The first press begins a recording and the second ends it, because touchTalk finds the button by
 * either of its labels. touchTalk itself doesn't settle, so that a test can put two touches into
 * one step.
 */
const pressTalk = () => settle(() => touchTalk());

/** A microphone that has recorded for as long as the test says. */
function takeMicrophone({ native, files, events }: Simulator) {
  // Handed back to the test, which can change seconds before the recording stops. The path stays
  // empty until a recording has really started.
  const recorder = { seconds: 3, path: '' };
  Object.assign(native.AudioRecordSpeexPlugin!, {
    startRecordingWithPath(path: string) {
      recorder.path = path;
    },
    stopAllRecord() {
      // The file has to exist before the event is emitted, since the listeners may read it at
      // once.
      files.write(recorder.path, new Blob(['voice']));
      events.emit('speexRecordFinished', { path: recorder.path, length: recorder.seconds });
    },
  });
  return recorder;
}

/**
 * Without options the conversation is empty. Passing {} replaces that default as a whole, so the
 * scenario that openScreen itself chooses applies, with messages in it.
 */
async function openChat(options: Parameters<typeof openScreen>[2] = { scenario: 'empty' }) {
  const simulator = await openScreen('ChitChatMessage', {}, options);
  // Asks the world anew at each call, so after chooseBaby it counts the messages of the child
  // chosen then.
  const said = () => conversationOf(simulator.world).messages.filter(({ userId }) => userId === 1001);
  const reopen = () => settle(() => simulator.phone.openEntry('chat', 'ChitChatMessage'));
  return { ...simulator, recorder: takeMicrophone(simulator), said, reopen };
}

const say = async () => {
  await pressTalk();
  await pressTalk();
};

async function write(text: string): Promise<void> {
  // The field is there already if an earlier message was written, and then the mode must not be
  // switched again.
  if (!screen.queryByLabelText('要发给宝宝的话')) await tap('改用文字');
  const input = screen.getByLabelText('要发给宝宝的话');
  await settle(() => fireEvent.changeText(input, text));
  await settle(() => fireEvent(input, 'submitEditing'));
}

/** The newest of the failed messages. */
async function resend(): Promise<void> {
  // The first press is on the button beside the message; the tap after it confirms in the dialog,
  // which has a button of the same name.
  await settle(() => fireEvent.press(screen.getAllByLabelText('重新发送')[0]!));
  await tap('重新发送');
}

/** What stands beside the parent's messages, the newest first. */
const statuses = () => screen.queryAllByText(/^(已发送|失败|已播放)$/).map((text) => String(text.props.children));

// Clearing and then creating again gives the next test empty tables, though they share one
// database.
afterEach(async () => {
  await CommonModel.clearAllDataBaseTable();
  await CommonModel.initCommonDataBaseTable();
});

// The first errand needs the phone offline, because the way to the network settings is the mask
// that the page draws only then.
testErrands([
  [
    'ChitChatMessage',
    ['设置'],
    { shows: 'Velko 的权限' },
    { prepare: ({ world }) => void (world.isPhoneOnline = false) },
  ],
  ['ChitChatMessage', ['说明', '按住说话，发给宝宝的设备'], { sends: null }],
]);

test('a parent says something, sees that the device has played it, and hears the answer', async () => {
  const { said, world } = await openChat();
  await say();
  // Sending is done after say; the news that the device has played the message needs one more
  // turn.
  await settle();
  expect([statuses(), said().length]).toEqual([['已播放'], 1]);
  await tap('宝贝的语音，2秒');
  expect(screen.queryByLabelText('未播放')).toBeNull();
  // One message is the parent's, the other the answer that the simulated child gave to it.
  expect(conversationOf(world).messages).toHaveLength(2);
});

test('the same when the parent leaves the page at once', async () => {
  const simulator = await openChat();
  // The server carries out the commit, but its answer is held back until commits.end().
  const commits = holdAnswers(simulator, chatPaths.POST_CHAT_MSG_COMMIT);
  await pressTalk();
  // Lifting the finger and closing the page happen in one step, so sending can't have finished
  // while the page was still open.
  await settle(() => {
    void fireEvent(screen.getByLabelText('松开结束'), 'accessibilityAction', {
      nativeEvent: { actionName: 'activate' },
    });
    topPage().dissmissViewController();
  });
  await simulator.reopen();
  // Neither failed nor twice, though the server has it already and nobody has told the phone.
  expect([simulator.said().length, statuses()]).toEqual([1, ['已播放']]);
  // The late answer arrives after the reopened page has already found the message on the server.
  // It must not add a second one.
  await commits.end();
  expect([simulator.said().length, statuses()]).toEqual([1, ['已播放']]);
  expect(screen.getAllByLabelText(/宝贝的语音/)).toHaveLength(1);
});

test('a message stays with the child that it was said to', async () => {
  const simulator = await openChat();
  const { world, said } = simulator;
  // The recording begins with child 301 and ends while the host shows 304. The message has to go
  // to the child that was shown at the start.
  await pressTalk();
  // The host shows another family's child before the finger is lifted.
  chooseBaby(world, 304);
  await pressTalk();
  await settle();
  // Asked for child 304 here and for 301 two lines on: nothing for the one, one message for the
  // other.
  expect(said()).toEqual([]);
  chooseBaby(world, 301);
  expect(said()).toHaveLength(1);

  chooseBaby(world, 304);
  // The server is not enough: the message mustn't lie in the phone's own table for the other child
  // either.
  const others = await tableOf(await findPartner()).getListCount();
  expect(others).toEqual([]);
  // Opening and closing a native page over the chat is what lets it notice the other child.
  await settle(() => simulator.phone.openNative({ code: 'LoginHome' }));
  await settle(() => simulator.phone.close());
  expect([screen.getByText('乐乐'), statuses()]).toEqual([expect.anything(), []]);
});

test('half a sentence goes with the child that it was for, and the parent hears it', async () => {
  const simulator = await openChat();
  await tap('改用文字');
  await settle(() => fireEvent.changeText(screen.getByLabelText('要发给宝宝的话'), '晚安，'));
  // The draft is dropped rather than carried over to the other child, and a toast tells the parent
  // so.
  await switchChild(simulator, 304);
  expect([screen.queryByDisplayValue('晚安，'), simulator.phone.toasts]).toEqual([
    null,
    ['当前设备或宝宝已切换，刚才的修改没有保存'],
  ]);
});

test('the page shows whom the app shows, and what is said goes to them', async () => {
  const simulator = await openChat();
  const { world, events, server } = simulator;
  const lists = holdAnswers(simulator, chatPaths.GET_CHAT_MESSAGE_LIST);
  conversationOf(world).add(1001, { mapType: 'text', text: '只给糖糖' });
  // This starts a request for the first child's list, whose answer is held until the page shows
  // another child.
  await settle(() => events.emit('handleChatUpdateNotify', {}));
  // The host changes the child without another page.
  chooseBaby(world, 304);
  // A network change makes the page look again at whom the app shows.
  await settle(() => events.emit('netInfoChange', { type: 'wifi' }));
  // Now the old list arrives. Its text must not appear in the conversation of the child shown by
  // now.
  await lists.end();
  expect([screen.getByText('乐乐'), screen.queryByText('只给糖糖')]).toEqual([expect.anything(), null]);
  await write('乐乐晚安');
  // The last commit tells where the words went, whatever name the title shows.
  const sentTo = server.requests.findLast(({ path }) => path.endsWith('/commit'))?.query;
  expect(sentTo).toMatchObject({ deviceId: '704', babyId: '304' });
});

test('children of one family have conversations of their own, also with the same words', async () => {
  const { world, phone } = await openChat();
  // The child changes while a native page covers the chat, and closing that page brings the chat
  // up to date.
  const choose = async (babyId: number) => {
    await settle(() => phone.openNative({ code: 'LoginHome' }));
    chooseBaby(world, babyId);
    await settle(() => phone.close());
  };
  // The server is down for just this message, so that a failed '晚安' stays with child 301.
  world.isServerDown = true;
  await write('晚安');
  world.isServerDown = false;
  await choose(302);
  expect([screen.getByText('豆豆'), statuses()]).toEqual([expect.anything(), []]);

  // Without a device nobody can receive it.
  await write('晚安');
  expect(screen.getByText('当前暂无设备，设备无法收到消息哦～')).toBeOnTheScreen();
  await tap('知道了');
  expect([statuses(), conversationOf(world).messages]).toEqual([['失败'], []]);
  // Child 302 gets a device, and is chosen again so that the page learns of it. Only then can the
  // failed message be delivered.
  bindDevice(world, findBaby(world, 302)!.baby, 702);
  await choose(302);
  await resend();
  await settle();
  expect(statuses()).toEqual(['已播放']);
  // Resending the same words for 302 has left the failed message of 301 as it was.
  await choose(301);
  expect(statuses()).toEqual(['失败']);
});

test("a child's conversation is there on each of its devices, also without a network", async () => {
  const simulator = await openChat({});
  // Counts the lengths that stand beside the voices, such as 2''.
  const shown = screen.getAllByText(/^\d+''$/).length;
  await switchChild(simulator, 303);
  // The server goes down before the way back, so the voices counted at the end must come from what
  // the phone has stored.
  simulator.world.isServerDown = true;
  await switchChild(simulator, 301);
  expect(screen.getAllByText(/^\d+''$/)).toHaveLength(shown);
});

test('a phone that is full still shows older messages, and which voices were heard', async () => {
  const { events, phone } = await openChat({});
  // SQLite triggers abort each insert and update on this conversation's table, as a full disk
  // would, while reading still works.
  for (const change of ['INSERT', 'UPDATE']) {
    const fail = `BEFORE ${change} ON chatMessage_1001_501 BEGIN SELECT RAISE(ABORT, 'disk is full'); END`;
    await settle(() => LocalCache.queryDB(`CREATE TRIGGER no_${change} ${fail}`));
  }
  const view = topPage().viewPage as ChitChatMessageView;
  const countMessages = () => view.state.paged.rows.length;
  const [before, unheard] = [countMessages(), screen.getAllByLabelText('未播放').length];
  // The rows stand newest first, so the last label belongs to the oldest voice shown.
  await settle(() => fireEvent.press(screen.getAllByLabelText(/^宝贝的语音/).at(-1)!));
  await settle(() => events.emit('handleChatUpdateNotify', {}));
  // The dot is gone though the update couldn't be stored, and it doesn't return when the list is
  // fetched again.
  expect(screen.getAllByLabelText('未播放')).toHaveLength(unheard - 1);
  await settle(() => view.emit('onFlatListRefresh'));
  // Another 20 rows are shown though none could be inserted, and the parent isn't troubled with a
  // toast.
  expect([countMessages(), phone.toasts]).toEqual([before + 20, []]);
});

describe('a message whose answer got lost', () => {
  const HOUR = 60 * 60 * 1000;

  async function loseAnswers() {
    const simulator = await openChat({});
    const { server, said, world } = simulator;
    // Nobody hears it, so nothing tells that it has arrived.
    currentDevice(world)!.isOnline = false;
    // Bound before server.request is replaced, so each call of lose wraps the real server and
    // takes the place of the loss before it.
    const request = server.request.bind(server);
    const before = said().length;
    const lose = (ending: string) => {
      server.request = async (method, url, body) => {
        // The real request runs first: the server has the message, and the phone gets error 409
        // instead of the answer.
        const answer = await request(method, url, body);
        return new URL(url, 'https://server.simulated').pathname.endsWith(ending) ? { error: 409 } : answer;
      };
    };
    lose('/commit');
    // The two newest statuses on the screen, and how many messages the server has gained.
    const count = () => [statuses().slice(0, 2), said().length - before];
    return { ...simulator, lose, loseNothing: () => lose('nothing'), count };
  }

  test('is not sent twice', async () => {
    const { loseNothing, count } = await loseAnswers();
    await say();
    await write('记得喝水');
    // Both look failed on the phone while the server holds both. Sending them again blindly would
    // make four.
    expect(count()).toEqual([['失败', '失败'], 2]);
    loseNothing();
    // Asking again for one message is enough: the phone then finds both on the server, and the
    // count stays at 2.
    await resend();
    await settle();
    expect(count()).toEqual([['已发送', '已发送'], 2]);
  });

  test("is not sent twice when the phone's clock is wrong", async () => {
    const { loseNothing, count, said } = await loseAnswers();
    await write('记得喝水');
    // The server's time for the message is set three hours back, so a close match of the two
    // clocks can't be what recognises it.
    said().at(-1)!.created = dayjs(Date.now() - 3 * HOUR).format('YYYY-MM-DD HH:mm:ss');
    loseNothing();
    await resend();
    expect(count()).toEqual([['已发送', '已播放'], 1]);
  });

  test('waits while nobody can tell whether it has arrived', async () => {
    const { lose, loseNothing, count, phone } = await loseAnswers();
    await write('记得喝水');
    // From here commits are answered again, but the list that would show whether the message has
    // arrived is lost. The message has to stay failed, for sending it now might double it.
    lose('/chats');
    await resend();
    expect([count(), phone.toasts]).toEqual([[['失败', '已播放'], 1], ['网络超时，请检查网络环境']]);
    loseNothing();
    await resend();
    expect(count()).toEqual([['已发送', '已播放'], 1]);
  });
});

test('what a new phone could not send stays, though the child was told the same on another day', async () => {
  // The server is down from the beginning, so the phone holds nothing of the older conversation
  // yet.
  const { world, events, said } = await openChat({ prepare: ({ world }) => void (world.isServerDown = true) });
  // Uses the very words of an older message, which the phone later finds in the list and must not
  // mistake for this one.
  await write(said().findLast(({ mapType }) => mapType === 'text')!.text!);
  world.isServerDown = false;
  await settle(() => events.emit('handleChatUpdateNotify', {}));
  expect(statuses().slice(0, 2)).toEqual(['失败', '已播放']);
});

test('all that was said while the chat was closed is there', async () => {
  const { world, reopen } = await openChat({});
  const conversation = conversationOf(world);
  await settle(() => topPage().dissmissViewController());
  // More answers than the 20 messages the page opens with, so there is a gap between the newest
  // and what the phone had stored.
  for (let index = 0; index < 70; index++) conversation.answer(index);
  await reopen();
  const { rows } = (topPage().viewPage as ChitChatMessageView).state.paged;
  // The rows are newest first and the server's messages oldest first, hence the reverse. Equal
  // uids in a row prove that no message between is missing.
  const newest = conversation.messages.slice(-rows.length).map(({ uid }) => uid);
  expect(rows.map(({ message }) => message.uid).reverse()).toEqual(newest);
  expect(rows.length).toBeGreaterThan(70);
});

test('after a flight to the west the newest still stands last, also below what an older version has stored', async () => {
  const { world, reopen } = await openChat();
  await settle(() => topPage().dissmissViewController());
  // It is 22:00 at UTC+8, which in Los Angeles is 06:00 of the same date.
  jest.setSystemTime(Date.parse('2027-01-09T22:00:00+08:00'));
  const stored = { uid: '7', userId: 9, isValid: true, mapType: 'text', text: '早饭的话' } as const;
  await tableOf(await findPartner()).insert({ ...stored, created: '2027-01-09T07:30:01+08:00' });
  accountTables.forget();
  conversationOf(world).answer(1, dayjs('2027-01-09 10:00:00'));
  await reopen();
  await settle(() => topPage().dissmissViewController());
  // In January the clock there is 16 hours behind UTC+8. Comparing local times as plain text would
  // put new messages before those stored earlier.
  travelTo('America/Los_Angeles');
  conversationOf(world).add(9, { mapType: 'text', text: '孩子的话' });
  await reopen();
  await write('妈妈的话');
  // The newest stands first, upside down.
  const texts = screen
    .getAllByText(/^(..的话|我在听故事|\d+:\d+|昨天.*|刚刚)$/)
    .map(({ props }) => String(props.children));
  // Each label follows its message, because the list is upside down: the answer of 10:00 reads
  // 18:00, and the one of 07:30 reads 15:30. The parent's own words come right after the child's
  // and get no label.
  expect(texts).toEqual(['妈妈的话', '刚刚', '孩子的话', '18:00', '我在听故事', '15:30', '早饭的话']);
});

test('what was not sent still stands last when the chat is opened again', async () => {
  const { world, reopen } = await openChat({});
  world.isPhoneOnline = false;
  await write('晚安');
  await settle(() => topPage().dissmissViewController());
  world.isPhoneOnline = true;
  await reopen();
  const { rows } = (topPage().viewPage as ChitChatMessageView).state.paged;
  // Row 0 is the newest, so the first failed message has to be found there, before those that came
  // from the server.
  expect(rows.map(({ message }) => message.status === 'failed').indexOf(true)).toBe(0);
});

test('what was being sent when the app ended has failed, and can be sent again', async () => {
  const { said, reopen } = await openChat();
  await settle(() => topPage().dissmissViewController());
  const table = tableOf(await findPartner());
  // Stands for what an app leaves behind when it ends in the middle of sending. No sending goes on
  // any more, so the page must not show it as under way.
  await table.insert({
    uid: 'a-b',
    userId: 1001,
    mapType: 'text',
    text: '晚安',
    status: 'sending',
    created: '2026-01-01 20:00:00',
  });
  await reopen();
  expect(statuses()).toEqual(['失败']);
  await tap('重新发送');
  // Cancelling in the dialog sends nothing, and the message can still be sent afterwards.
  await tap('取消');
  expect(said()).toEqual([]);
  await resend();
  await settle();
  expect([statuses(), said().length]).toEqual([['已播放'], 1]);
});

test('a voice that was not sent is still there after an update of the app has moved the files', async () => {
  const { world, files, recorder, said, reopen } = await openChat();
  world.isServerDown = true;
  await say();
  world.isServerDown = false;
  await settle(() => topPage().dissmissViewController());
  // The file moves to another folder and documentDirectory changes with it, so an absolute path
  // kept from before would lead nowhere.
  const moved = recorder.path.replace('/documents', '/moved');
  files.write(moved, files.read(recorder.path)!);
  await LocalCache.deleteFile(recorder.path);
  Object.assign(files, { documentDirectory: 'file:///moved' });
  await reopen();
  await resend();
  // Where it is needed no more, it is gone.
  expect([said().length, files.read(moved)]).toEqual([1, undefined]);
});

test('a voice can be stopped that was sent while it played', async () => {
  const simulator = await openChat();
  const commits = holdAnswers(simulator, chatPaths.POST_CHAT_MSG_COMMIT);
  await say();
  // Playing starts while the message still has the uid that the phone gave it.
  await tap('我的语音，3秒');
  const { sound } = (topPage().viewPage as ChitChatMessageView).props.args;
  await commits.end();
  // Asks by the uid from the server, under which the playing sound must be known once the commit
  // is answered. Otherwise the second tap would start it again instead of stopping it.
  const isPlaying = () => sound.statusOf(String(simulator.said()[0]!.uid)) === 'playing';
  expect(isPlaying()).toBe(true);
  await tap('我的语音，3秒');
  expect(isPlaying()).toBe(false);
});

test('a message of yesterday that is sent again stands at its new time', async () => {
  const { world } = await openChat();
  world.isServerDown = true;
  await write('昨天的话');
  world.isServerDown = false;
  // A day passes between the failed message and the next one.
  jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await write('今天的话');
  await wait(2000);
  // One message has failed, so this sends yesterday's. It moves to the newest place instead of
  // keeping its old one.
  await resend();
  // The newest stands first, upside down.
  expect(screen.getAllByText(/天的话/).map(({ props }) => props.children as string)).toEqual(['昨天的话', '今天的话']);
});

test('the button to talk is at rest when a recording has ended by itself', async () => {
  const { native, said } = await openChat();
  await pressTalk();
  // The recording ends from the native side, without a touch on the button.
  await settle(() => native.AudioRecordSpeexPlugin!.stopAllRecord!());
  expect([screen.queryByText('按住说话') !== null, screen.queryByText('松开结束')]).toEqual([true, null]);
  await say();
  // Both were sent: the recording that ended by itself and the one after it.
  expect(said()).toHaveLength(2);
});

test('who changes to another way of talking comes back to the newest message', async () => {
  await openChat({});
  // The spy works because the page calls this.scrollToEnd() at each change and doesn't hand over
  // the method itself. Three taps make three changes.
  const scroll = jest.spyOn(topPage().viewPage as ChitChatMessageView, 'scrollToEnd');
  await tap('改用文字');
  await tap('常用语');
  await tap('常用语');
  expect(scroll).toHaveBeenCalledTimes(3);
});

test('who lets go at once has said nothing, and can speak again', async () => {
  const { said, recorder } = await openChat();
  // Both touches come in one step, so the finger is lifted before the recording could start. The
  // empty path shows that the microphone was never asked.
  await settle(() => {
    touchTalk();
    touchTalk();
  });
  expect([recorder.path, said(), statuses()]).toEqual(['', [], []]);
  await say();
  expect(said()).toHaveLength(1);
});

test.each([
  ['too short', { seconds: 0.6 }, () => pressTalk()],
  ['cancelled', {}, () => settle(() => fireEvent(screen.getByLabelText('松开结束'), 'responderTerminate'))],
])('nothing is left of a recording that was %s', async (_name, recorder, end) => {
  const simulator = await openChat();
  Object.assign(simulator.recorder, recorder);
  await pressTalk();
  expect(screen.getByText('手指上滑，取消发送')).toBeOnTheScreen();
  await end();
  expect(screen.queryByText('手指上滑，取消发送')).toBeNull();
  expect(screen.queryByLabelText(/我的语音/)).toBeNull();
  const { said, files, phone } = simulator;
  // Nothing reached the server, the file is deleted, and no toast appears.
  expect([said(), files.read(simulator.recorder.path), phone.toasts]).toEqual([[], undefined, []]);
});

test.each([
  ['。。！', '非法内容，聊天内容不能全部为标点符号。'],
  ['สวัสดี', '非法内容，聊天内容不能被识别'],
])('the device could make nothing of %s', async (text, reason) => {
  // Punctuation alone and a script that can't be recognised are refused with a reason each, before
  // anything is sent.
  const { said, phone } = await openChat();
  await write(text);
  expect([said(), phone.toasts]).toEqual([[], [reason]]);
});

test('what was said can be copied, and what the parent has said be said once more', async () => {
  const { said, host } = await openChat({});
  const copy = jest.spyOn(host.phone.clipboard, 'setText');
  const before = said().length;
  // The mock answers at once with a frame, which a long press needs to open the menu beside the
  // bubble.
  measureInWindow.mockImplementation((callback) => callback(0, 180, 90, 90));
  const openMenu = (text: string) => settle(() => fireEvent(screen.getAllByLabelText(text)[0]!, 'longPress'));
  await openMenu('晚安');
  // The first '晚安' is the child's, so it can be copied but not sent once more.
  expect(screen.queryByText('再次发送')).toBeNull();
  await tap('复制');
  expect(copy).toHaveBeenCalledWith('晚安');
  await openMenu('吃完饭再听');
  await tap('再次发送');
  expect([said().length - before, said().at(-1)?.text]).toEqual([1, '吃完饭再听']);
});

test('a device that sleeps is woken when the parent wants it', async () => {
  const wake = jest.fn();
  const { events } = await openChat({ prepare: ({ native }) => void (native.VLKNativePlugin.doDevicePower = wake) });
  // This notice sets the state to DeviceStatus.DeviceBound, for which the tip offers to wake the
  // device.
  await settle(() => events.emit('handleDeivcePlayInfoChange', { state: 'stop', deviceStatus: 'shutdown' }));
  await write('你好');
  // Writing alone doesn't wake the device; the parent has to choose it in the dialog.
  expect(wake).not.toHaveBeenCalled();
  await tap('唤醒');
  expect(wake).toHaveBeenCalledTimes(1);
});

test('phrases are sent one at a time', async () => {
  const { said, phone } = await openChat({});
  const before = said().length;
  const sendPhrase = async (phrase: string) => {
    await tap('常用语');
    await tap(phrase);
  };
  await sendPhrase('妈妈马上就到家');
  // Follows the first phrase at once and is refused with a toast, so the server has gained one
  // message.
  await sendPhrase('爸爸妈妈爱你');
  expect(said().at(-1)?.text).toBe('妈妈马上就到家');
  expect([said().length - before, phone.toasts]).toEqual([1, ['发送太快了，小宝贝听不过来啦。']]);
});

test('without a network a message fails at once, and is sent when the parent asks for it', async () => {
  const { world, phone, events, said } = await openChat();
  const connect = (isOnline: boolean) =>
    settle(() => {
      // Both lines are needed: the flag decides whether requests get through, and the event tells
      // the page.
      world.isPhoneOnline = isOnline;
      events.emit('netInfoChange', { type: isOnline ? 'wifi' : 'none' });
    });
  await connect(false);
  await say();
  expect(screen.getByText('网络无法使用')).toBeOnTheScreen();
  expect([statuses(), phone.toasts]).toEqual([['失败'], ['网络无连接，发送失败']]);
  await connect(true);
  expect(screen.queryByText('网络无法使用')).toBeNull();
  await resend();
  await settle();
  expect([statuses(), said().length]).toEqual([['已播放'], 1]);
});

test('a refused upload token is exchanged for a new one', async () => {
  const { host, phone, server, said } = await openChat();
  // Only the first upload is refused with 401. After that the spy lets uploads through to the
  // simulated phone.
  const upload = jest.spyOn(host.phone.transfer, 'upload').mockResolvedValueOnce({ status: 401, text: '{}' });
  const countTokens = () => server.requests.filter(({ path }) => path.endsWith('/chat-upload-token')).length;
  const before = countTokens();
  await say();
  // The refused message isn't repeated by itself: one new token is fetched, the message fails, and
  // the toast asks the parent to send it again.
  expect([statuses(), phone.toasts, countTokens() - before]).toEqual([
    ['失败'],
    ['提交录音凭证获取成功，请重新发送'],
    1,
  ]);
  await resend();
  expect([upload.mock.calls.length, said().length]).toEqual([2, 1]);
});

test('unheard voices follow each other, and keep no dot', async () => {
  const simulator = await openChat();
  const conversation = conversationOf(simulator.world);
  const ends: (() => void)[] = [];
  const { sounds } = simulator.host.phone;
  const create = sounds.createSound.bind(sounds);
  const heard = jest.spyOn(sounds, 'createSound').mockImplementation((...args) => {
    const sound = create(...args);
    // Playing doesn't end by itself here. The test keeps each end and calls it when it wants the
    // next voice to start.
    sound.play = (onEnd) => void ends.push(() => onEnd(true));
    return sound;
  });
  await settle(() => {
    for (const index of [0, 3, 6]) conversation.answer(index);
    simulator.events.emit('handleChatUpdateNotify', {});
  });
  expect(screen.getAllByLabelText('未播放')).toHaveLength(3);
  // Starts with the oldest voice, which stands last in the inverted list.
  await settle(() => fireEvent.press(screen.getAllByLabelText(/宝贝的语音/).at(-1)!));
  for (let heard = 1; heard <= 3; heard++) {
    // In the first round one voice has started and two dots are left; in the third all three have
    // started and none is left.
    expect([ends.length, screen.queryAllByLabelText('未播放').length]).toEqual([heard, 3 - heard]);
    await settle(() => ends.at(-1)?.());
  }
  expect(ends).toHaveLength(3);
  // Three different sources: no voice was played twice.
  expect(new Set(heard.mock.calls.map(([source]) => source)).size).toBe(3);
  await simulator.reopen();
  expect(screen.queryByLabelText('未播放')).toBeNull();
});

test('older messages come as the parent goes back, also without a network', async () => {
  const { world, phone, reopen } = await openChat({});
  const view = () => topPage().viewPage as ChitChatMessageView;
  const count = () => view().state.paged.rows.length;
  const goBack = () => settle(() => view().emit('onFlatListRefresh'));
  expect(count()).toBe(20);
  await goBack();
  await goBack();
  // 20 rows at first, 20 more, and then the last 5.
  expect(count()).toBe(45);
  await settle(() => topPage().dissmissViewController());
  world.isPhoneOnline = false;
  await reopen();
  expect([count(), screen.queryByText('网络无法使用')]).toEqual([20, expect.anything()]);
  await goBack();
  // What was loaded before comes from the phone's store: 20 rows and another 20 without a network,
  // and no toast.
  expect([count(), phone.toasts]).toEqual([40, []]);
});

// Each case is a notice, the line in the title, and the tip after a message. For 'plan' the state
// becomes 5, and the tip is the child's name followed by the text for courses.
test.each([
  [{ state: 'play', channel: 'plan' }, '正在熏陶', '糖糖正在熏陶课程哦，课程结束后即可收到消息哈'],
  [{ state: 'play', channel: 'nfc' }, '正在播放NFC卡内容', '糖糖正在播放NFC内容，NFC内容结束后即可收到消息哈'],
  [{ state: 'stop', deviceStatus: 'shutdown' }, '待机', '小Vel正在睡觉，要不要叫醒他?'],
])('after %j the parent learns once that the device hears later', async (notice, line, tip) => {
  const { events } = await openChat();
  await settle(() => events.emit('handleDeivcePlayInfoChange', notice));
  expect(screen.getByText(line)).toBeOnTheScreen();
  // It goes on with that while its battery, say, has changed.
  if (notice.state === 'play') await settle(() => events.emit('handleDeviceStatusChange', { state: 'battery' }));
  await write('你好');
  expect(screen.getByText(tip)).toBeOnTheScreen();
  await tap(tip.endsWith('?') ? '不再提醒' : '知道了');
  // The same notice comes again, yet the tip was answered and must stay away for the second
  // message.
  await settle(() => events.emit('handleDeivcePlayInfoChange', notice));
  await write('你好呀');
  expect(screen.queryByText(tip)).toBeNull();
});

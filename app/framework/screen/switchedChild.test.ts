/*
 * Opens screens in the simulator, changes the child or the signed-in user underneath them, and
 * checks what becomes of the open page. A test takes the controller from `page()` before the
 * change and compares it with the one afterwards: another object means that the page started anew,
 * while empty `layers` mean that it closed. The toasts show whether the parent heard of lost
 * changes.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccountApi } from '@/account/api/AccountApi';
import { DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { confirm } from '@/widgets/flows/confirm';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import { FATHER, MOTHER, signIn } from '~simulator/world/families';

/**
 * Must differ from the child in use when a screen opens, or the switch would change nothing.
 */
const OTHER = 304;
/**
 * The whole list of toasts, so comparing with it also proves that the message came only once.
 */
const TOLD = ['当前设备或宝宝已切换，刚才的修改没有保存'];

/**
 * A Map keeps the order of insertion, so this is the controller added last, or undefined without
 * any.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1);

test('an open picker goes with its page, and the new one is about the other child', async () => {
  const simulator = await openScreen('DisableTime');
  const opened = page();
  await tap('立即禁用');
  // Throws unless the picker is open; without it, the `null` after the switch would prove nothing.
  screen.getByText('确定');
  await switchChild(simulator, OTHER);
  expect([screen.queryByText('确定'), page() === opened, simulator.phone.toasts]).toEqual([null, false, []]);
  expect(simulator.server.requests.at(-1)?.query.babyId).toBe(String(OTHER));
});

test('what a question was about has not happened, and the parent is told', async () => {
  const simulator = await openScreen('AccountParents');
  // `void` drops the promise of `confirm`, so `settle` isn't handed an answer to wait for: the
  // question must still be open at the switch.
  await settle(() => void confirm(page(), '确定要推送内容到设备吗？'));
  await switchChild(simulator, OTHER);
  expect([screen.queryByText('确定'), simulator.phone.toasts]).toEqual([null, TOLD]);
});

test('nothing is said, and nothing starts anew, when the same child is still in use or nothing was begun', async () => {
  const simulator = await openScreen('DisableTime');
  const opened = page();
  // Has to come before the switch to the other child, which replaces `opened`.
  await switchChild(simulator, simulator.world.currentBabyId);
  expect(page()).toBe(opened);
  await switchChild(simulator, OTHER);
  expect([page() === opened, simulator.phone.toasts]).toEqual([false, []]);
});

test('a covered page that something is refused starts anew when it is seen again', async () => {
  const { phone, server } = await openScreen('DisableTime');
  const opened = page()!;
  await settle(() => opened.openPage('ScheduleType'));
  // Set at the host directly, not through `switchChild`, so the update below is sent by a page
  // that was opened for the previous child.
  await settle(() => VLKNativePlugin.setBabyId(OTHER));
  await settle(() => opened.callWithWait(() => AccountApi.updateFamily({ childLock: true })));
  expect([server.writes, phone.toasts, page()?.pageName]).toEqual([0, TOLD, 'ScheduleTypeController']);
  await settle(() => phone.close());
  // Closing the upper page brings a new controller, but no second toast.
  expect([page() === opened, phone.toasts]).toEqual([false, TOLD]);
});

test('an editor of the old child closes, and the page below it starts anew', async () => {
  const simulator = await openScreen('BookCorrect', { bookId: 7101, title: '小熊的一天', data: { uid: 1 } });
  // The pattern fits any placeholder that isn't empty. The typed text is what the switch loses,
  // hence the toast.
  await settle(() => fireEvent.changeText(screen.getAllByPlaceholderText(/./)[0]!, '封面不对'));
  await switchChild(simulator, OTHER);
  expect([simulator.phone.getScreen().layers, simulator.phone.toasts]).toEqual([[], TOLD]);
});

test('pages about the family stay, whoever is in use', async () => {
  const simulator = await openScreen('AccountMineFamily');
  const opened = page();
  await switchChild(simulator, OTHER);
  expect([page() === opened, simulator.phone.toasts]).toEqual([true, []]);
});

test.each([
  ['SettingChildLockApply', { id: '9002' }],
  ['SettingWholeDurationApply', { id: '9003' }],
  ['SettingTextBookUnit', { textbookId: 1001, isChinese: true }],
  ['EdifyAlbumDetailNew', { courseId: 61 }],
  ['EdifyType', { courseId: 61 }],
  ['ScheduleAlbumList', { uid: 71 }],
  ['GroupGetAward', { groupType: 'course', mUid: 5201, scheduleId: 8201 }],
  ['GroupRecord', { groupType: 'activity', mUid: 5402 }],
  ['BaiduFileDetailList', { access_token: 'token', uk: 5501, parent_path: '/儿歌' }],
  ['ConfigIntro', { action: 'upgrade', ext: '{"url":"https://files.velko.example/y1.zip"}' }],
  ['ConfigPairing', { action: 'upgrade', ext: '{"url":"https://files.velko.example/y1.zip"}' }],
])('%s of the old child closes: the other one never sees %j', async (routeName, params) => {
  const simulator = await openScreen(routeName, params);
  await switchChild(simulator, OTHER);
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

// The third column names the parameter that must go; the others stay. For `GroupCourseDetail`,
// `uid` remains 5201 and `scheduleId` becomes undefined.
test.each([
  ['GroupCourseDetail', { uid: 5201, scheduleId: 8201 }, 'scheduleId'],
  ['BaiduNetHome', { access_token: 'token', initialPage: 1 }, 'access_token'],
  ['SchedulePlanList', { uid: 71, weekday: 3 }, 'uid'],
])('%s starts anew without what was found out for the old child: %j', async (routeName, params, name) => {
  const simulator = await openScreen(routeName, params, { platform: 'android' });
  const opened = page();
  await switchChild(simulator, OTHER);
  expect(page()?.pageName).toBe(`${routeName}Controller`);
  expect([page() === opened, page()?.getParams()]).toEqual([
    false,
    expect.objectContaining({ ...params, [name]: undefined }),
  ]);
});

// The flag tells whether the next user sees their own number there; the previous one must vanish
// either way.
test.each([
  ['AccountCancellation', true],
  ['AccountVerify', false],
])('%s is not left as it was to who signs in next', async (routeName, isForThem) => {
  const { world, events } = await openScreen(routeName);
  screen.getByText(/138\*{4}1001/);
  await settle(() => {
    // The user changes before the event goes out, so whoever reacts to it finds the new one.
    signIn(world, FATHER);
    events.emit('NOTIFY_REFRESH_BIGBABY', {});
  });
  expect([screen.queryByText(/138\*{4}1001/), Boolean(screen.queryByText(/138\*{4}1002/))]).toEqual([null, isForThem]);
});

test('who signs in on the way goes on where they were', async () => {
  const params = { bookId: 7101, title: '小熊的一天', data: { uid: 1 } };
  const { phone, world, events } = await openScreen('BookCorrect', params, { scenario: 'signed-out' });
  const opened = page();
  await settle(() => {
    signIn(world, MOTHER);
    events.emit('NOTIFY_REFRESH_BIGBABY', {});
  });
  // One layer with a new controller: the editor was replaced, whereas a switch of child closes the
  // same route.
  expect([phone.getScreen().layers.length, page() === opened]).toEqual([1, false]);
});

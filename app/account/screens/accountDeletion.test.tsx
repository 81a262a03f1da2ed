/*
 * Tests the way from the cancellation notice to a deleted account: the reading time, the masked
 * number, asking for another code and checking the typed one. The cases open a screen on the
 * simulator, move Jest's fake clock inside act where time matters, and then look at the texts,
 * toasts, requests or the simulated user. Setting `isServerDown` on the simulated world makes
 * calls fail in the middle of a case.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { SMS_CODE } from '~simulator/areas/account/cancellation';
import { CLOSED, later, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const NO_ANSWER = '网络超时，请检查网络环境';
const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
// The keyboard may still be open under a question.
const typeCode = (code: string) =>
  settle(() => fireEvent.changeText(screen.getByLabelText('验证码', { includeHiddenElements: true }), code));

// 31 seconds is one more than the notice asks for, so the button is drawn by the time it is
// tapped.
testErrands([['AccountCancellation', [later(31_000), '我再想想'], { sends: null, opens: CLOSED }]]);

test('the notice has to be read for thirty seconds, with the app in front', async () => {
  // The spy has to be in place before the screen opens, since the view subscribes while it is
  // constructed. `change` then calls the recorded listeners by hand.
  const watched = jest.spyOn(AppState, 'addEventListener');
  await openScreen('AccountCancellation');
  const change = (state: AppStateStatus) => act(async () => watched.mock.calls.forEach(([, listen]) => listen(state)));
  expect(screen.getByText('138****1001')).toBeOnTheScreen();
  await wait(18);
  expect(screen.getByText('请仔细阅读（12）')).toBeOnTheScreen();
  await change('background');
  // These sixty seconds must not count: 30 - 18 leaves 12, and the 11 after the return leave 1.
  await wait(60);
  await change('active');
  await wait(11);
  expect(screen.getByText('请仔细阅读（1）')).toBeOnTheScreen();
  expect(screen.queryByText('申请注销')).toBeNull();
  await wait(1);
  await tap('申请注销');
  expect(screen.getByText('请输入验证码')).toBeOnTheScreen();
});

// Four digits are enough for the mask, even though its head and tail then overlap: 1234 becomes
// 123****1234. A shorter or missing number is shown as 0.
test.each([
  ['1234567', '123****4567'],
  ['1234', '123****1234'],
  ['123', '0'],
  [undefined, '0'],
])('the number %s is shown as %s', async (phoneNumber, text) => {
  await openScreen(
    'AccountCancellation',
    {},
    { prepare: ({ world }) => void Object.assign(world.user!, { phoneNumber }) },
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('another code can be asked for after a minute, or at once when none was sent', async () => {
  const { world, phone, server } = await openScreen('AccountVerify');
  const resend = () => screen.getByRole('button', { name: '重新发送' });
  await wait(19);
  // In the background the clock goes on, but no timer runs.
  jest.setSystemTime(Date.now() + 39_000);
  // By the clock 19 + 39 + 1 = 59 seconds have passed, though the timers ran for only 20, so one
  // second must be left.
  await wait(1);
  expect(screen.getByText(/1秒后/)).toBeOnTheScreen();
  expect(resend()).toBeDisabled();
  await wait(1);
  expect(screen.queryByText(/秒后/)).toBeNull();
  world.isServerDown = true;
  // The request fails, so no new minute may begin and the button stays enabled.
  await tap('重新发送');
  expect(resend()).toBeEnabled();
  world.isServerDown = false;
  await tap('重新发送');
  expect(resend()).toBeDisabled();
  expect(screen.getByText(/60秒后/)).toBeOnTheScreen();
  // The first request is the one for a code, sent by opening the page. With the failed and the
  // repeated one that makes three; the failed one is counted too.
  const codes = server.requests.filter(({ path }) => path === server.requests[0]?.path);
  expect([phone.toasts, codes.length]).toEqual([['验证码已发送！', NO_ANSWER, '验证码已发送！'], 3]);
});

test('the account is deleted with the right code only, and the code is in no log line', async () => {
  const log = jest.spyOn(console, 'log');
  const { world, phone, reports } = await openScreen('AccountVerify');
  // Five digits are not a whole code, so the question must not open yet.
  await typeCode('12345');
  expect(screen.queryByText('继续注销')).toBeNull();
  await typeCode('987654');
  await tap('继续注销');
  expect(phone.toasts.at(-1)).toMatch(/^验证码错误/);
  expect(world.user).not.toBeNull();
  world.isServerDown = true;
  await typeCode('987653');
  await tap('继续注销');
  expect(phone.toasts.at(-1)).toBe(NO_ANSWER);
  world.isServerDown = false;
  await typeCode(SMS_CODE);
  await tap('继续注销');
  expect([phone.toasts.at(-1), world.user, phone.getScreen().wait]).toEqual(['注销成功!', null, null]);
  // Both wrong codes begin with 98765, so one pattern finds either of them.
  expect(JSON.stringify([log.mock.calls, reports])).not.toMatch(/98765/);
});

test('a digit that was corrected during the question counts', async () => {
  const { world, backButton } = await openScreen('AccountVerify');
  await typeCode('987653');
  // The back button closes the question and must leave the user in place.
  await settle(() => backButton.press());
  expect([world.user?.uid, screen.queryByText('继续注销')]).toEqual([1001, null]);
  await typeCode('987653');
  // Typed while the question for the wrong code is still open; the deletion has to use this code
  // and not the one that opened the question.
  await typeCode(SMS_CODE);
  await tap('继续注销');
  expect(world.user).toBeNull();
});

test('who thinks again leaves without deleting anything', async () => {
  const { phone, server } = await openScreen('AccountVerify');
  await typeCode(SMS_CODE);
  await tap('再想想');
  expect(phone.getScreen().layers).toEqual([]);
  // The single request is the one that opening the page sends; typing the right code alone must
  // send nothing.
  expect(server.requests).toHaveLength(1);
});

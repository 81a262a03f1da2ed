/*
 * Follows notices from unread to read, over closing and opening the page, and checks what the host
 * is told at the end. Rows and tabs are found by the value that is read out for them, since a dot
 * has no text. The last tests follow the links of notices and check the sentences that Notice
 * makes from the server's fields.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Notice } from '@/store/records/Notice';
import type { Simulator } from '~simulator/createSimulator';
import { readScreen, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

testErrands([
  [
    'Notification',
    ['互动消息'],
    { shows: '外婆申请加入打卡活动《晚安故事接力》，快去通过哈 2027-01-04' },
    { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) },
  ],
]);

const unreadRows = () => screen.queryAllByRole('button', { value: { text: /^未读/ } });
const unreadTabs = () => screen.queryAllByRole('tab', { value: { text: '有未读消息' } });

/** What the host hears when the page closes. */
function listen({ native }: Pick<Simulator, 'native'>): boolean[] {
  // The array is handed out empty and filled later, each time the host's function is called. It
  // has to be in place before the page opens, so the tests call listen in prepare.
  const told: boolean[] = [];
  native.VLKNativePlugin.refreshUnReadMessageState = (hasUnread: boolean) => void told.push(hasUnread);
  return told;
}

/** The newest of those that say this. */
const openNotice = (text: string) => settle(() => fireEvent.press(screen.getAllByText(text)[0]!));

const leave = ({ backButton }: Simulator) => settle(() => backButton.press());

test('notices stay read on this phone, and the host knows when none is left', async () => {
  let told: boolean[] = [];
  const simulator = await openScreen('Notification', {}, { prepare: (prepared) => void (told = listen(prepared)) });
  // Counted rather than written down, so that the test holds for any number of unread notices to
  // begin with.
  const count = unreadRows().length;
  expect(unreadTabs()).toHaveLength(2);
  await openNotice('故事机有新的固件，请在设备空闲时更新');
  expect(readScreen()).toContain('设备更新 故事机有新的固件，请在设备空闲时更新');
  await tap('好的');
  expect(unreadRows()).toHaveLength(count - 1);
  await leave(simulator);
  // Others are still unread, so the host hears true.
  expect(told).toEqual([true]);

  // A new page must find the same notice read, which shows that it was stored.
  await settle(() => simulator.phone.openEntry('notification', 'Notification', {}));
  expect(unreadRows()).toHaveLength(count - 1);
  await tap('标为已读');
  // Cancelling the question leaves the count as it was; only the second round, with 确定, marks
  // them.
  await tap('取消');
  expect(unreadRows()).toHaveLength(count - 1);
  await tap('标为已读');
  await tap('确定');
  expect([unreadRows().length, unreadTabs().length]).toEqual([0, 0]);
  await leave(simulator);
  expect(told).toEqual([true, false]);
});

test('a list that could not be read is neither read nor without news', async () => {
  let told: boolean[] = [];
  const simulator = await openScreen(
    'Notification',
    {},
    {
      prepare: (prepared) => {
        told = listen(prepared);
        const { server } = prepared;
        // Bound before it is replaced, because the new function passes the other requests on to
        // it.
        const request = server.request.bind(server);
        server.request = async (method, url, body) =>
          url.includes('style=interaction') ? { error: 500 } : request(method, url, body);
      },
    },
  );
  await tap('标为已读');
  await tap('确定');
  expect(unreadRows()).toHaveLength(0);
  await tap('互动消息');
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
  await leave(simulator);
  // The list that failed may hold unread notices, so the host hears neither true nor false.
  expect(told).toEqual([]);
});

test('a notice leads on to what it is about', async () => {
  await openScreen('Notification');
  await openNotice('周年庆赠送的Vel币已经到账，快去看看吧');
  // The notice is read by now but can still be opened, and then leads on.
  await tap('取消');
  await openNotice('周年庆赠送的Vel币已经到账，快去看看吧');
  await tap('去查看');
  expect(screen.getByText('每日任务')).toBeOnTheScreen();
});

test.each([
  ['groupRecordLike', 'user', '外婆点赞了你的打卡内容', true],
  ['groupMemberApply', 'baby', '乐乐申请加入打卡活动《读书月》，快去通过哈', true],
  ['groupMemberRemove', 'user', '《读书月》小组管理员将你已强制退出该小组', true],
  ['groupMemberReject', 'user', '抱歉，你被拒绝加入打卡活动《读书月》', false],
  ['groupOrganizeAgree', 'user', '服务器说的', false],
  ['unknown', 'baby', '服务器说的', false],
])('%s of a %s', (msgId, senderType, text, isLink) => {
  // Both names are sent each time, so a sentence with the wrong sender would show. The message of
  // the server is the text for ids without a sentence here, such as unknown.
  const sent = { user: { name: '外婆' }, baby: { name: '乐乐' }, group: { name: '读书月' }, message: '服务器说的' };
  expect(Notice.entityWithObject({ ...sent, msgId, senderType })).toMatchObject({ text, isLink });
});

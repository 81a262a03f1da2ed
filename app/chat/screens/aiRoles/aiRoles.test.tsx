/*
 * Checks the list of the child's talks with AI roles and the page of a single talk. Two tests open
 * their screen while the server is down and bring it back with an answer of their own, so that the
 * first successful load already gets the prepared data. From there they follow the requests, the
 * cursors in the page's state and the status of the sounds.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { ok } from '~simulator/server/answers';
import { press, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { chatPaths } from '../../api/paths';
import type { ChatAIRoleDetailView, Direction } from './session/ChatAIRoleDetailView';

const view = () => [...DApplication.getRouteMap().values()].at(-1)!.viewPage as ChatAIRoleDetailView;

testErrands([
  ['ChatAIRoleDetail', [press('图片')], { opens: 'CommonPhotoView' }],
  // The child's words stand behind their button, those of the role before it.
  ['ChatAIRoleDetail', [], { shows: '展开 给我讲个故事吧 从前有一只小熊' }],
]);

test("the child's conversations stand under their days, and open", async () => {
  // Starting with a failed load leaves the reload button on the page. The answer is registered
  // before that button is tapped.
  const { world, server } = await openScreen('ChatAIRoleHistory', {}, { scenario: 'server-down' });
  world.isServerDown = false;
  const session = { sessionId: 9102, type: 'role', name: '恐龙博士', created: '2026-01-02 08:00:00' };
  // One day has two sessions, one has none and one has null instead of a list. The last two must
  // neither break the page nor leave a header behind.
  server.on('GET', chatPaths.GET_AI_ROLE_DAILY_SESSIONS, () =>
    ok([
      { day: '1月2日', records: [{ ...session, sessionId: 9101, name: '小Vel' }, session] },
      { day: '1月1日', records: [] },
      { day: '12月31日', records: null },
    ]),
  );
  await tap('重新加载');
  expect(screen.getByText('1月2日')).toBeOnTheScreen();
  expect([screen.queryByText('1月1日'), screen.queryByText('12月31日')]).toEqual([null, null]);
  expect(screen.getByText('没有更多了')).toBeOnTheScreen();
  await tap('恐龙博士 2026年01月02日 08:00');
  expect(screen.getByText('恐龙博士')).toBeOnTheScreen();
  // The session's number and type have travelled from the list to the request. The same values
  // stand in the query as texts and in the body with their own types.
  expect(server.requests.at(-1)).toMatchObject({
    query: { sessionId: '9102', interactionType: 'role', offset: '0', limit: '50', isInitialQuery: 'true' },
    body: { sessionId: 9102, interactionType: 'role', offset: 0, limit: 50, isInitialQuery: true },
  });
});

test('a conversation goes on in both directions, and every dialog stands there once', async () => {
  const { world, server, phone, events } = await openScreen(
    'ChatAIRoleDetail',
    { sessionId: 9102 },
    { scenario: 'server-down' },
  );
  world.isServerDown = false;
  server.on<{ offset: number; limit: number; isInitialQuery: boolean }>(
    'POST',
    chatPaths.POST_AI_ROLE_DIALOGS,
    ({ body: { offset, limit, isInitialQuery } }) => {
      // The talk has 140 dialogs with cursors 0 to 139, and the first page starts in the middle,
      // at 70. It therefore ends at 119, and there is something left to load on either side.
      const first = isInitialQuery ? 70 : offset;
      const count = Math.max(0, Math.min(limit, 140 - first));
      return ok({
        datas: Array.from({ length: count }, (_, index) => ({ cursor: first + index, messageType: 'TXT' })),
      });
    },
    { changes: false },
  );
  // The first load failed, so word of a network is enough to make the page try again without a
  // tap.
  await settle(() => events.emit('netInfoChange', { type: 'wifi' }));
  const cursors = () => view().state.chatItems.map(({ cursor }) => cursor);
  const go = (...directions: Direction[]) =>
    settle(() => directions.forEach((direction) => view().emit('onFlatListRefresh', direction)));
  expect([cursors()[0], cursors().at(-1)]).toEqual([119, 70]);

  // The second FORWARD comes while the first is running and must be ignored. FORWARD brings 120 to
  // 139 and BACKWARD 20 to 69; the next BACKWARD brings the remaining 0 to 19.
  await go('FORWARD', 'FORWARD', 'BACKWARD');
  await go('BACKWARD');
  expect(cursors()).toEqual(Array.from({ length: 140 }, (_, index) => 139 - index));
  expect(view().state.hasMoreData).toBe(false);
  // An offset of 140 leaves a count of 0. The empty page changes no dialog and is told in a toast.
  await go('FORWARD');
  expect([cursors().length, phone.toasts]).toEqual([140, ['没有更多数据啦']]);
});

test('long texts of voices unfold, and one voice plays at a time', async () => {
  await openScreen('ChatAIRoleDetail', { sessionId: 9101, title: '小Vel' });
  expect(screen.getByText('小Vel')).toBeOnTheScreen();
  const answer = () => screen.getAllByText(/霸王龙/)[0]!;
  expect(answer().props.numberOfLines).toBe(1);
  // The second of these buttons belongs to the answer. Unfolding takes the limit of one line away
  // altogether.
  await settle(() => fireEvent.press(screen.getAllByText('展开')[1]!));
  expect(answer().props.numberOfLines).toBeUndefined();

  const { sound } = view().props.args;
  // A voice is known to the sound by its cursor and address together, so the keys are built here
  // in the same way.
  const statuses = () =>
    view()
      .state.chatItems.slice(0, 2)
      .map(({ cursor, speechUrl }) => sound.statusOf(`${cursor} ${speechUrl}`));
  const [first, second] = screen.getAllByLabelText(/^语音/);
  await settle(() => fireEvent.press(first!));
  expect(statuses()).toEqual(['playing', 'idle']);
  await settle(() => fireEvent.press(second!));
  expect(statuses()).toEqual(['idle', 'playing']);
  await wait(500);
  // Pressing the voice that is playing stops it and starts no other.
  await settle(() => fireEvent.press(second!));
  expect(statuses()).toEqual(['idle', 'idle']);
});

/*
 * Checks the three pages on which a parent chooses what the device shows. Files and circles write
 * their whole list of hidden ids, whereas a space is written by itself. The tests read the rows'
 * labels for the state on the page, and the simulated account for what the server has kept.
 */
import { screen } from '@testing-library/react-native';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { accountOf } from '~simulator/areas/netdisk/netDisk';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';

const { BAIDU_HIDDEN_FOLDERS: FOLDERS, BAIDU_HIDDEN_GROUPS: GROUPS } = netDiskPaths;

const isShown = (text: string) => screen.queryAllByText(text).length > 0;
/** What the parent has changed on the maker's server. */
const writesOf = ({ server }: Simulator) =>
  server.requests.filter(({ method, path }) => method === 'POST' && path.includes('/hid')).map(({ body }) => body);

/**
 * The row is found by its whole label, so this also checks its state: hiding 儿歌 as 可见 fails if it
 * is hidden already.
 */
async function set(name: string, state: '可见' | '不可见', choice: '隐藏' | '显示'): Promise<void> {
  await tap(`${name}，设备${state}`);
  await tap(choice);
}

test.each([
  ['BaiduFileSetting', '儿歌', '晚安曲.mp3', 'folderIds', [88_001, 90_429]],
  ['BaiduGroupSetting', '大班家长故事会', '小区绘本交换群', 'groupIds', ['980001', '980002']],
])('%s: the whole list of what is hidden is written, and only when it changes', async (...row) => {
  const [route, first, second, field, [one, two]] = row;
  const simulator = await openScreen(route);
  // Five choices make three writes. Showing what is visible and hiding what is hidden send
  // nothing; the others send [one], then [one, two] and, once the first is shown again, [two].
  await set(first, '可见', '显示');
  await set(first, '可见', '隐藏');
  await set(first, '不可见', '隐藏');
  await set(second, '可见', '隐藏');
  await set(first, '不可见', '显示');
  expect(writesOf(simulator)).toEqual([[one], [one, two], [two]].map((ids) => ({ [field]: ids })));
  const { hidden } = accountOf(simulator.world);
  // The route decides which of the two lists has changed, so either may match.
  expect([hidden.folders, hidden.groups]).toContainEqual([two]);
});

test.each([
  ['BaiduFileSetting', '儿歌', FOLDERS],
  ['BaiduGroupSetting', '大班家长故事会', GROUPS],
])('%s: nothing is written over a list that was never read', async (route, name, path) => {
  // If a failed read counted as an empty list, hiding one row would overwrite the ids that were
  // hidden before.
  const simulator = await openScreen(
    route,
    {},
    { prepare: ({ server }) => server.on('GET', path, () => ({ code: 500, msg: '服务器忙' })) },
  );
  await tap(name);
  await tap('隐藏');
  expect([simulator.phone.toasts, writesOf(simulator)]).toEqual([['服务器忙'], []]);
});

test('a saved space is hidden, also one that has ended; a refusal is told and changes nothing', async () => {
  const simulator = await openScreen('BaiduSpaceSetting', { uk: 5501 });
  // The page is given uk, so the list of spaces is the only request on opening.
  expect(simulator.server.requests.map(({ path }) => path)).toEqual([`/${netDiskPaths.GET_SHARE_LINK_LIST}`]);
  await set('去年的广播剧，已失效', '可见', '隐藏');
  expect(accountOf(simulator.world).spaces.find(({ uid }) => uid === 14)?.hide).toBe(true);
  simulator.server.on('POST', netDiskPaths.POST_BAIDU_HIDDEN_SPACE, () => ({ code: 500, msg: '服务器忙' }));
  await set('去年的广播剧，已失效', '不可见', '显示');
  expect(simulator.phone.toasts).toEqual(['服务器忙']);
  expect(screen.getByLabelText('去年的广播剧，已失效，设备不可见')).toBeOnTheScreen();
});

test.each(['BaiduFileSetting', 'BaiduGroupSetting', 'BaiduSpaceSetting'])(
  '%s opens again for a parent who has just let the app into the disk',
  async (route) => {
    const { phone } = await openScreen(route, {}, { scenario: 'disk-not-authorised' });
    await wait(600);
    await tap('授权并继续');
    // Exactly one layer may be left, so nothing of the authorising still lies over the page.
    expect(phone.getScreen().layers).toMatchObject([{ kind: 'entry', props: { routeName: route } }]);
    expect(isShown('服务器异常,请稍后再试')).toBe(false);
    expect(screen.getAllByLabelText(/设备可见$/).length).toBeGreaterThan(2);
  },
);

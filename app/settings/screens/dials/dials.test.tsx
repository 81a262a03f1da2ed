/*
 * Plays whole errands on the dial pages against a simulated phone and server, then checks toasts,
 * open layers and what was sent. `press` taps buttons by their names, and `saved` picks the bodies
 * of the saving requests out of the server's log. Most of the tests start from
 * `SettingDialEditor`, either with a dial type for a new dial or with `FLASH_DIAL` for one that
 * exists. An empty list of layers is the sign that the page has closed itself.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { dialsOf } from '~simulator/areas/settings/dials/dials';
import { testErrands } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';
import { settingPaths } from '../../api/settingPaths';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

interface DialBody {
  name: string;
  type?: string;
  settings: {
    dialId: number;
    isOpen: boolean;
    count: number;
    tags: { name: string }[];
    favoritePushIds: number[] | null;
  }[];
}

/**
 * Counts creating and updating alike, in the order they were sent. Selecting or deleting a dial
 * doesn't match the pattern.
 */
const saved = ({ server }: Simulator): DialBody[] =>
  server.requests
    .filter(({ method, path }) => method === 'POST' && /clock-dials\/(create|.*update)$/.test(path))
    .map(({ body }) => body as DialBody);

/** The same button again at once would count as a double press. */
const press = async (...names: string[]) => {
  // Waits before the first name, because the call before may have ended with the same button, and
  // before any name that came earlier in this list. In '下一步', '下一步' the second is found at a lower
  // index and so waits; different names follow at once.
  for (const [index, name] of names.entries()) {
    if (index === 0 || names.indexOf(name) < index) await wait(410);
    await tap(name);
  }
};

const FLASH_DIAL = { babyDialId: 802, dialType: 'knowledge' };

// Each entry has a page, the buttons to press and what is to be seen or toasted afterwards. In the
// third, 收藏2 is the collection with id 502, which is chosen from the start: the press takes it
// out, nothing is left, and 下一步 refuses.
testErrands([
  ['SettingDialEditor', ['右上角'], { shows: '✓ 步数' }],
  ['SettingDialContentEditor', ['内容主题'], { shows: '✓ 生活常识' }],
  [
    'SettingDialCollectionSelector',
    ['收藏2', '下一步'],
    { toasts: ['当前没有选择哦'] },
    { params: { content: { dialId: -1, favoritePushIds: [502] } } },
  ],
  ['SettingDialContentEditor', ['每天数量'], { shows: '✓ 每天3个' }],
  ['SettingDialContentEditor', ['每天数量', '每天7个', '下一步'], { shows: '内容级别 启蒙 每天数量 7' }],
  ['SettingDialCollectionSelector', ['收藏2', '下一步', '每天4个', '下一步'], { shows: '内容选择 指定 每天数量 4' }],
]);

// The four toasts follow the order of the presses: saving without a name, confirming an empty
// name, saving without contents, and going on without a collection. The collections start out all
// chosen, so pressing each of the four once leaves none, and pressing 收藏2 and 收藏4 afterwards
// chooses just these.
test('a new dial is saved with its name, its functions and what the child learns', async () => {
  const simulator = await openScreen('SettingDialEditor', { dialType: 'knowledge' });
  // The dial has no id yet, so there is nothing the device could be switched to.
  expect(screen.queryByText('设为当前表盘')).toBeNull();
  await press('保存', '名称', '确定');
  await userEvent.type(screen.getByLabelText('请输入名称,不包含特殊字符'), '乐学');
  await press('确定', '保存', '添加内容', '我的收藏');
  await press('收藏1', '收藏2', '收藏3', '收藏4', '下一步');
  expect(simulator.phone.toasts).toEqual(['请先输入名称', '请输入名称', '请先添加内容', '当前没有选择哦']);
  await press('收藏2', '收藏4', '下一步', '每天2个', '下一步', '添加', '保存');
  expect(saved(simulator)).toEqual([
    expect.objectContaining({
      name: '乐学',
      type: 'knowledge',
      settings: [expect.objectContaining({ dialId: -1, isOpen: true, count: 2, favoritePushIds: [502, 504] })],
    }),
  ]);
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
});

// The second save has to find the dial that the first one created and update it, although the
// function was changed in between.
test('a new dial whose answer was lost is there once, as the parent has left it', async () => {
  const simulator = await openScreen('SettingDialEditor', { dialType: 'clock' });
  await press('名称');
  await userEvent.type(screen.getByLabelText('请输入名称,不包含特殊字符'), '乐学');
  await press('确定');
  loseAnswers(simulator, 1);
  await press('保存', '右上角', '聊天', '保存');
  const { list } = dialsOf(simulator.world, simulator.world.currentDeviceId);
  // The slice skips the three dials that were there before. The array has to match in length too,
  // so a second copy of the new dial would fail here.
  expect(list.slice(3)).toMatchObject([
    { name: '乐学', positions: [{ funcName: '天气' }, { funcName: '聊天' }, { funcName: '电量' }] },
  ]);
});

// Goes through changing, removing and adding in one visit, and only the last 保存 sends the dial.
// The refused 识字 leaves the sheet open, so 英语单词 can be pressed right after it.
test('contents are changed on pages of their own, and the dial saves them', async () => {
  const simulator = await openScreen('SettingDialEditor', FLASH_DIAL);
  await press('识字', '内容主题', '动物朋友', '下一步', '下一步');
  // The level of the old theme doesn't belong to the new one.
  expect(simulator.phone.toasts).toEqual(['当前没有选中哦']);
  // With the new theme the level has to be chosen afresh before the count is asked for.
  await press('进阶', '下一步', '每天5个', '下一步');
  expect([screen.getByText('动物朋友'), screen.getByText('进阶')]).toHaveLength(2);
  await press('返回', '继续', '保存', '英语单词', '删除', '确定');
  expect(screen.queryByText('英语单词')).toBeNull();
  await press('添加内容', '识字');
  expect(simulator.phone.toasts.at(-1)).toBe('该内容已添加');
  // One was removed, but it can still be added again.
  await press('英语单词', '返回', '保存');
  // The removed content is still in the saved list, with `isOpen` false and its old count and
  // tags. Choosing it again and then going back without finishing doesn't reopen it.
  const [dial] = saved(simulator);
  expect(
    dial?.settings.map(({ dialId, isOpen, count, tags }) => [dialId, isOpen, count, tags.map(({ name }) => name)]),
  ).toEqual([
    [31, true, 5, ['动物朋友', '进阶']],
    [32, false, 3, ['食物', '启蒙']],
  ]);
});

// 返回 asks because the function was changed, and 继续 stays on the page with the change kept.
test('a dial that was changed asks before it is left; the device gets it as the parent sees it', async () => {
  const simulator = await openScreen('SettingDialEditor', FLASH_DIAL);
  await press('右上角', '聊天', '返回', '继续', '设为当前表盘', '确定');
  expect(saved(simulator)).toMatchObject([
    { positions: [{ funcName: '天气' }, { func: 'FUNC_6', funcName: '聊天' }, { funcName: '电量' }] },
  ]);
  // Selecting comes last: the changed dial has to be saved before the device is told to show it.
  expect(simulator.server.requests.at(-1)?.path).toMatch(/802\/select$/);
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

// The prepared tree has a theme without `items`, so the page asks for the count directly, and the
// level 启蒙 has to vanish from the tags. Its min 1 and max 5 make 每天4个 a choice.
test('a theme without levels drops the old one, and all collections are told to the server as such', async () => {
  const simulator = await openScreen('SettingDialEditor', FLASH_DIAL, {
    prepare: ({ server }) =>
      server.on('GET', settingPaths.GET_CLOCK_CONTENT_TAGS_TREE, () => ({
        code: 200,
        data: { tags: [{ uid: 311, name: '动物朋友' }], min: 1, max: 5 },
      })),
  });
  await press('识字', '内容主题', '动物朋友', '下一步', '每天4个', '下一步', '保存');
  // 收藏1 takes one collection out and 全选 brings it back. All of them together are sent as null, not
  // as a list of their ids.
  await press('添加内容', '我的收藏', '收藏1', '全选', '下一步', '每天2个', '下一步', '添加', '保存');
  const [dial] = saved(simulator);
  expect(dial?.settings.map(({ tags, favoritePushIds }) => [tags.map(({ name }) => name), favoritePushIds])).toEqual([
    [['动物朋友'], null],
    [['食物', '启蒙'], null],
    [[], null],
  ]);
});

// Both signs of a large device are checked: the group of functions is missing, and the button
// speaks of 闪学 instead of 表盘.
test('large devices have no places for functions', async () => {
  await openScreen('SettingDialEditor', FLASH_DIAL, { scenario: 'device-max' });
  expect([screen.queryByText('功能'), screen.getByText('设为当前闪学')]).toEqual([null, expect.anything()]);
});

test('a new dial needs no look at the others; a deleted one is left also when its answer was lost', async () => {
  // The list is needed only to look for a dial after a failed creation, so a plain creation has to
  // work while the list fails.
  const listFails = ({ server }: Simulator) =>
    server.on('GET', settingPaths.GET_CLOCK_DIAL_LIST, () => ({ code: 500, desc: '服务器错误' }));
  const creating = await openScreen('SettingDialEditor', { dialType: 'clock' }, { prepare: listFails });
  await press('名称');
  await userEvent.type(screen.getByLabelText('请输入名称,不包含特殊字符'), '乐学');
  await press('确定', '保存');
  expect(saved(creating)).toHaveLength(1);
  const deleting = await openScreen('SettingDialEditor', { babyDialId: 803, dialType: 'clock', isAllowDel: true });
  // The deletion reaches the server but its answer doesn't; the page finds the dial gone from the
  // list and reports success.
  loseAnswers(deleting);
  await press('删除', '确定');
  expect([deleting.phone.toasts, deleting.phone.getScreen().layers]).toEqual([['删除成功'], []]);
});

// The two groups belong together: a dial that is really gone closes the page, while a server that
// merely fails must not look like that.
describe('a dial that the other parent has deleted', () => {
  test.each([
    ['删除成功', '删除', '确定'],
    ['没有找到该表盘', '设为当前表盘', '确定'],
    ['该内容已被修改或删除', '名称', '确定', '保存'],
  ])('is gone here, too, which reads %s after %s', async (text, ...buttons) => {
    const { world, phone } = await openScreen('SettingDialEditor', { ...FLASH_DIAL, isAllowDel: true });
    const dials = dialsOf(world, world.currentDeviceId);
    // Removed only after the page has opened, so the dial was read normally and just the later
    // calls miss it.
    dials.list = dials.list.filter(({ babyDialId }) => babyDialId !== FLASH_DIAL.babyDialId);
    await press(...buttons);
    expect([phone.getScreen().layers, phone.toasts]).toEqual([[], [text]]);
  });

  test.each([
    { code: 500, message: '服务器繁忙' },
    { code: 1503, message: '系统维护中' },
  ])('is not what a server in trouble says: %j', async (reply) => {
    // The replies are replaced after opening, for the same reason: the first reading of the dial
    // has to succeed.
    const { server, phone } = await openScreen('SettingDialEditor', { ...FLASH_DIAL, isAllowDel: true });
    const refuse = () => ({ code: 403, message: '设备正忙' });
    server
      .on('POST', settingPaths.POST_CLOCK_DIAL_SELECT, refuse)
      .on('DELETE', settingPaths.DELETE_CLOCK_DIAL, refuse)
      .on('GET', settingPaths.GET_CLOCK_DIAL_SETTINGS, () => reply);
    await press('设为当前表盘', '确定');
    // The list is what 删除 looks at to learn whether the dial is gone, so it is made to fail before
    // that press.
    server.on('GET', settingPaths.GET_CLOCK_DIAL_LIST, () => reply);
    await press('删除', '确定');
    // One layer left means the page is still open, and each press shows the server's refusal
    // instead of a word about a missing dial.
    expect([phone.getScreen().layers.length, phone.toasts]).toEqual([1, ['设备正忙', '设备正忙']]);
  });
});

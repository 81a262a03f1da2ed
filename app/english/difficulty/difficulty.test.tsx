/*
 * Drives the pages for difficult knowledge points in a simulator and checks what the screen shows,
 * which requests went out and which toasts appeared. A table of errands covers the short paths;
 * the longer tests open a page themselves, tap through it by its visible texts and change the
 * simulated world or server midway. The tests at the end call the pure helpers for days, filters
 * and stars directly. The clock is set before each test, because texts and periods on screen
 * depend on the day.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { getKnowledgePointAddress } from '@/framework/utils/addresses';
import { libraryOf } from '~simulator/areas/memoro/KnowledgeLibrary';
import { memoroArea } from '~simulator/areas/memoro/memoroArea';
import type { Simulator } from '~simulator/createSimulator';
import { answer } from '~simulator/server/Refusal';
import { CLOSED, press, readScreen, search as searchFor, testErrands, tick, type } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { chooseBaby } from '~simulator/world/families';
import { difficultyPaths as paths } from './api/paths';
import { describePeriod, groupByDay } from './records/days';
import { toFilter } from './records/KnowledgeTagGroup';
import { starsOf } from './widgets/report/KnowledgeRecordCell';

/**
 * Compares only the end of the path. The order of the server's list is kept, so `at(-1)` gives the
 * latest request.
 */
const sent = ({ server }: Simulator, template: string) =>
  server.requests.filter(({ path }) => path.endsWith(template)).map(({ query, body }) => ({ query, body }));
const library = ({ world }: Simulator) => libraryOf(world, world.currentBabyId);
/**
 * `getByRole` throws unless exactly one checkbox has this name, so the lookup alone already checks
 * that the row is there.
 */
const point = (name: string) => screen.getByRole('checkbox', { name });
const choose = (name: string) => settle(() => fireEvent.press(point(name)));
/**
 * The field is cleared first, because typing appends to what an earlier search left in it.
 */
const search = async (text: string) => {
  await userEvent.clear(screen.getByLabelText('搜索'));
  await userEvent.type(screen.getByLabelText('搜索'), text, { submitEditing: true });
  await settle();
};

// Lists and reports name days.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

/**
 * 确定添加 stands in the navigation bar and opens the question; 确认添加 is the button of that dialog.
 * They differ in one character.
 */
const ownWords = [type('原文', 'Once upon a time'), type('翻译', '从前'), '确定添加', '确认添加'];

// An entry holds the route, the steps and what must come of them, with options as a fourth part
// where needed. With writes refused, the page for own words has to stay open, since its `add`
// returns before it closes anything.
testErrands([
  [
    'KnowledgeList',
    ['单词卡', '未加入'],
    { shows: 'name 来源:单词卡 2027年01月06日 已听写 2027-01-05 run 来源:单词卡' },
  ],
  [
    'KnowledgeList',
    ['管理', '移出Mirelo', tick('lemon'), tick('star'), '移出Mirelo库', '确定移出'],
    { to: 'mirelo/remove', sends: { uids: [9002, 9010] } },
  ],
  [
    'KnowledgeAddToLib',
    [searchFor('搜索', 'ea'), '添加pear'],
    { sends: { knowledgeId: 5105 }, shows: 'pear 梨 已添加 sea 大海 tea' },
  ],
  ['KnowledgeList', ['管理', '移出Mirelo'], { shows: 'lemon', hides: 'run' }],
  ['KnowledgeAddToLib', [searchFor('搜索', 'xyz'), '点击自定义添加'], { opens: 'KnowledgeCustomMade' }],
  ['KnowledgeCustomMade', ['翻译说明'], { shows: '这里请填写原文的翻译内容' }],
  ['KnowledgeCustomMade', [type('原文', 'Once upon a time'), '返回'], { shows: '当前操作未保存，是否放弃？' }],
  [
    'KnowledgeCustomMade',
    ownWords,
    { sends: { text: 'Once upon a time', translate: '从前' }, opens: 'KnowledgeCustomMade' },
    { scenario: 'writes-refused' },
  ],
  [
    'KnowledgeDetail',
    [],
    {
      shows:
        '报告周期:12月23日-01月05日 累计练习 14 次 正确 12 次 错误 2 次 看图填空 j acket 2026年12月23日 19:30 正确',
    },
  ],
  ['KnowledgeDetail', [press('分享')], { shows: 'jacket 报告周期:12月23日-01月05日 累计练习 14 次 看图填空 j acket' }],
  ['KnowledgeHearReadList', ['单词卡', 'room'], { opens: ['KnowledgeHearReadDetail', { uid: 9516 }] }],
  [
    'KnowledgeHearReadDetail',
    [],
    { shows: '累计练习 12 次 2027-01-05 I can read the word bus. 我会读“公共汽车”这个词。' },
  ],
  ['KnowledgeMemoryShare', ['分享', '取消', '返回'], { opens: CLOSED }],
  [
    'KnowledgeHearReadList',
    ['管理', '全选', '确定删除', '确定'],
    { sends: { uids: { length: 50 } }, shows: '近30天 2026-12-25 I can read the word cow.' },
  ],
]);

test('a difficult word is added and moved into the Mirelo library; the lists below follow', async () => {
  const simulator = await openScreen('KnowledgeHome');
  await tap('知识难点');
  await tap('管理');
  await tap('新增内容');
  await search('happy');
  await tap('添加happy');
  expect(screen.getByText('已添加')).toBeTruthy();
  await tap('返回');
  expect(screen.getByText('happy')).toBeTruthy();

  await tap('管理');
  await tap('加入Mirelo库');
  await choose('happy');
  // The refused attempt must leave `happy` chosen, so that the parent can try again without
  // choosing anew.
  simulator.world.areWritesRefused = true;
  await tap('加入Mirelo库');
  await tap('确定加入');
  expect(point('happy')).toBeChecked();
  simulator.world.areWritesRefused = false;
  await tap('加入Mirelo库');
  await tap('确定加入');
  // Status 1 is what `isInMirelo` tests for. The refused and the repeated attempt together may
  // give just one toast.
  const [happy] = library(simulator).points;
  expect([happy?.name, happy?.status, simulator.phone.toasts.length]).toEqual(['happy', 1, 1]);
  await tap('已加入');
  expect(screen.getByText('happy')).toBeTruthy();
  await tap('返回');
  // The library starts with 96 points, as another test deletes two and has 94 left. The added one
  // makes 97, and moving it doesn't change the count.
  expect(screen.getByText('97')).toBeTruthy();
});

test('a list stays as the parent has narrowed it, also when something was taken out of the library', async () => {
  const simulator = await openScreen('KnowledgeList', { name: '知识难点' });
  await tap('绘本生词');
  // Nothing really scrolls in a test, so the event is fired on a row; it climbs to the nearest
  // ancestor that handles it.
  await settle(() => fireEvent(screen.getByText('moon'), 'endReached'));
  // The next page starts behind 40 rows and still carries the tag, which `toFilter` has wrapped in
  // a list.
  expect(sent(simulator, paths.POST_KNOWLEDGE_MEMORY_LIST).at(-1)).toMatchObject({
    query: { offset: '40' },
    body: { source: ['0'] },
  });
  await tap('管理');
  await tap('多选删除');
  await choose('jacket');
  await tap('删除知识点');
  await tap('确定删除');
  // `lemon` doesn't have the chosen tag. Its absence shows that the list was loaded again as
  // narrowed, and not with its first tags.
  expect(screen.getByText('moon')).toBeTruthy();
  expect(['jacket', 'lemon'].map((name) => screen.queryByText(name))).toEqual([null, null]);
});

test('a point in own words needs both texts; both pages close with it', async () => {
  const simulator = await openScreen('KnowledgeList', { name: '知识难点' });
  await tap('管理');
  await tap('新增内容');
  await tap('自定义添加');
  const write = (field: string, text: string) => settle(() => fireEvent.changeText(screen.getByLabelText(field), text));
  await tap('确定添加');
  // A single blank counts as text, so the next press asks for the translation.
  await write('原文', ' ');
  await tap('确定添加');
  await write('原文', 'Once upon a time');
  await write('翻译', '从前');
  await tap('确定添加');
  await tap('确认添加');
  expect(simulator.phone.toasts).toEqual(['您还没输入原文哦！', '您还没输入翻译哦！']);
  // The lookups are the check: the title of the list can be seen once both pages above it have
  // closed.
  expect([screen.getByText('Once upon a time'), screen.getByText('知识难点')]).toHaveLength(2);
});

test('the lists below have a point that was still being added when the parent went back', async () => {
  const simulator = await openScreen('KnowledgeHome');
  for (const step of ['知识难点', '管理', '新增内容']) await tap(step);
  await search('happy');
  const { server } = simulator;
  // Bound before the method is replaced, so that the wrapper below can still call the real one.
  const request = server.request.bind(server);
  let reachServer = () => {};
  // The executor runs at once, so `reachServer` holds the resolver before any request is made.
  const isThere = new Promise<void>((resolve) => (reachServer = resolve));
  server.request = async (method, url, body) => {
    // Only the request that adds a point is held back; the pages can load meanwhile. The question
    // mark keeps longer paths with the same beginning from matching.
    if (method === 'POST' && url.includes(`${paths.POST_ADD_KNOWLEDGE}?`)) await isThere;
    return request(method, url, body);
  };
  await tap('添加happy');
  // Closing the page refreshes the list while the write still waits, so `happy` can't be there
  // yet.
  await tap('返回');
  expect(screen.queryByText('happy')).toBeNull();
  // Now the write gets through. `add` finds its page closed and asks for a second refresh.
  await settle(reachServer);
  expect(screen.getByText('happy')).toBeTruthy();
  await tap('返回');
  expect(screen.getByText('97')).toBeTruthy();
});

test('a hear-read report is opened and saved as a picture', async () => {
  const { phone } = await openScreen('KnowledgeHome');
  await tap('听写跟读');
  await tap('I can read the word bus.');
  await tap('分享');
  // It asks by itself where to.
  await tap('保存到相册');
  expect(readScreen()).toContain('I can read the word bus. 报告周期:12月31日-01月05日 累计练习 12 次');
  const stars = screen.getAllByLabelText(/颗星$/).map(({ props }) => props.accessibilityLabel as string);
  expect([phone.toasts, stars]).toEqual([['保存到相册成功'], [2, 5, 4, 3, 2, 5, 4].map((count) => `${count}颗星`)]);
});

test('chosen points stay so behind another search; while all are chosen the tags stay', async () => {
  const simulator = await openScreen('KnowledgeDifficultiesManage', { type: 'delete' });
  await tap('删除知识点');
  await choose('jacket');
  // Keyword and tag hide the row of `jacket`, but must not drop it from the choice: the request
  // below still names it.
  await search('e');
  await tap('单词卡');
  // `jacket` has another tag, and `star` has no e.
  expect(['jacket', 'star'].filter((name) => screen.queryByRole('checkbox', { name }))).toEqual([]);
  await choose('lemon');
  await tap('删除知识点');
  await tap('确定删除');
  // 9001 is `jacket`, chosen before the search, and 9002 is `lemon`, chosen after it.
  expect(
    sent(simulator, paths.DELETE_KNOWLEDGE_LIB)
      .map(({ body }) => body)
      .at(-1),
  ).toEqual({ uids: [9001, 9002] });
  expect(library(simulator).points).toHaveLength(94);

  const { phone } = await openScreen('KnowledgeDifficultiesManage', { type: 'delete' });
  // While all are chosen at once, another tag is refused with a toast. Once the choice is undone,
  // the same tag works and the toasts stay at one.
  await tap('全选');
  await tap('近7天');
  expect([phone.toasts, screen.getByText('取消已选')]).toEqual([['要先取消全选才能切换哦！'], expect.anything()]);
  await tap('取消已选');
  await tap('近7天');
  expect([phone.toasts.length, screen.getByText('全选')]).toEqual([1, expect.anything()]);
});

test('pages on which nothing fits are passed over, and the end is the end', async () => {
  const simulator = await openScreen('Example');
  const inMirelo = { status: 1 };
  // Three pages of 50: points 1 to 100 have status 1 and don't fit here. Spreading `false` adds
  // nothing, so 101 to 150 have no status. This must be in place before the page opens.
  simulator.server.on(
    'GET',
    paths.GET_KNOWLEDGE_LIST,
    answer(({ query: { offset } }) => ({
      datas: Array.from({ length: 50 }, (_, index) => ({
        uid: Number(offset) + index + 1,
        name: `word${Number(offset) + index + 1}`,
        ...(Number(offset) < 100 && inMirelo),
      })),
      count: 150,
    })),
  );
  await settle(() => simulator.phone.openEntry('difficultyLib', 'KnowledgeDifficultiesManage'));
  expect(point('word101')).toBeTruthy();
  // One opening asks three times without any scrolling. There is no fourth request, since 100 + 50
  // reaches the count of 150.
  expect(sent(simulator, paths.GET_KNOWLEDGE_LIST).map(({ query }) => query.offset)).toEqual(['0', '50', '100']);
});

test('hear-read records are deleted under the names that the list has', async () => {
  const simulator = await openScreen('KnowledgeHearReadList', { name: '听写跟读' });
  await tap('管理');
  // Nothing is chosen yet, so this press gives the toast that is expected below.
  await tap('确定删除');
  await choose('I can read the word bus.');
  await tap('确定删除');
  await tap('确定');
  expect(simulator.phone.toasts).toEqual(['还未选中任何知识点哦！']);
  expect([screen.queryByText('I can read the word bus.'), screen.getByText('class')]).toEqual([
    null,
    expect.anything(),
  ]);
});

test.each([
  ['KnowledgeHome', '知识难点'],
  ['KnowledgeList', 'jacket'],
  ['KnowledgeHearReadList', 'class'],
  ['KnowledgeDetail', 'jacket'],
] as const)('%s can be loaded again after a failure', async (routeName, text) => {
  const { world } = await openScreen(routeName, { uid: 9001 }, { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getAllByText(text).length).toBeGreaterThan(0);
});

test.each([
  [301, 'lemon'],
  [304, 'noodles'],
])('a point of child %s opens its own page on the web', async (babyId, name) => {
  const { phone, world } = await openScreen('KnowledgeList', {}, { prepare: (own) => chooseBaby(own.world, babyId) });
  await tap(name);
  // Both children have a point 9002, named `lemon` for one and `noodles` for the other. The
  // address is the same; the world decides which name the page contains.
  const linkUrl = getKnowledgePointAddress(9002, false);
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'AppActiveH5Home', params: { linkUrl } });
  expect(memoroArea.writeWebPage(linkUrl, world)).toContain(name);
});

test('records of a day belong together where that day first occurs', () => {
  const at = (day: string) => ({ created: `2027-03-${day} 10:00:00` });
  // The two records of the 6th aren't neighbours, yet share a section. It comes first because a
  // `Map` keeps the order of insertion.
  expect(groupByDay([at('06'), at('05'), at('06')]).map(({ day, data }) => [day, data.length])).toEqual([
    ['2027-03-06', 2],
    ['2027-03-05', 1],
  ]);
  const undated = { created: '' };
  expect(groupByDay([undated, at('05')]).map(({ day }) => day)).toEqual(['', '2027-03-05']);
  // The undated record is left out before the ends are taken, so the 5th is both first and last.
  expect(describePeriod([undated, at('05')])).toBe('报告周期:03月05日-03月05日');
  expect([[], [at('05')], [at('05'), at('06')]].map(describePeriod)).toEqual([
    '暂无测评记录',
    '报告周期:03月05日-03月05日',
    '报告周期:03月05日-03月06日',
  ]);
});

test('conditions without a value are none; stars begin at sixty points', () => {
  // Only the empty text drops out; 0 is a real value and stays.
  expect(toFilter({ source: '', status: 0, days: '7' })).toEqual({ status: [0], days: ['7'] });
  // Read in pairs: 59 gives none, 60 one star, 70 two, 89 three, 95 four, 96 and 100 five. 101
  // lies above the range and gives none.
  expect([59, 60, 69, 70, 89, 95, 96, 100, 101].map(starsOf)).toEqual([0, 1, 1, 2, 3, 4, 5, 5, 0]);
});

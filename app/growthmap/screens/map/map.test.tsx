/*
 * Runs the English map and its share card in the simulator, and checks the layout functions beside
 * them with plain numbers. The page tests open a screen, act through taps or events, and let
 * settle or wait carry timers and answers along before they read the screen. Scenarios and the
 * simulated world decide how the server and the phone behave, so a test changes those and not the
 * page.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { DApplication } from '@/framework';
import { tellPages } from '@/framework/loading/pageNews';
import { ENGLISH_SUBJECT } from '~simulator/areas/growthmap/answerMaps';
import { childOf } from '~simulator/areas/growthmap/childrenOnMap';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { growthMapPaths } from '../../api/paths';
import { GrowthMapContent } from '../../records/GrowthMapContent';
import { findPositionOffset, sliceArr } from './mapSegments';
import { layOutMapCard } from './share/mapCardLayout';

type Measure = (callback: (...frame: number[]) => void) => void;

const { measureInWindow } = jest.requireActual<{ default: { measureInWindow: jest.Mock<void, Parameters<Measure>> } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;

const contents = (count: number) =>
  GrowthMapContent.entitysWithArray(Array.from({ length: count }, (_, index) => ({ uid: index + 1 })));

// One round of the path takes 35 contents: eleven stretches of three places and one of two. With
// 40 the first stretch comes again for three, and the next one holds the two that are left.
test.each([
  [0, []],
  [7, [3, 3, 1]],
  [35, [3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 2]],
  [40, [3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 2, 3, 2]],
])('%i contents all have a place on the path', (count, places) => {
  const segments = sliceArr(contents(count));
  expect(segments.map(({ positions }) => positions.length)).toEqual(places);
  expect(segments.flatMap(({ positions }) => positions).length).toBe(count);
});

test('the map is scrolled to the child', () => {
  const segments = sliceArr(contents(9));
  // Nine contents fill three segments that begin at 0, 709 and 1671. Position 0 counts as no
  // place; the first place lies at 115, less than the 200 kept above it, so it gives 0 as well;
  // the string '2' finds uid 2 at 336 - 200 = 136. The unknown 99 goes to the beginning of the
  // last segment.
  const offsets = [0, 1, '2', 7, 99].map((positionId) => findPositionOffset(segments, positionId));
  expect(offsets).toEqual([0, 0, 136, 709 + 962 + 237 - 200, 709 + 962]);
});

testErrands([
  ['SubjectMain', [], { shows: '完成关卡：2/6 Animals 动物单词' }],
  ['SubjectMain', ['学习报告'], { shows: '122 分钟 熏陶总分钟数 86 单词数 41 句子数 23 音频数' }],
  ['SubjectMain', ['关闭'], { opens: ['', {}] }],
  ['MapShare', ['微信'], { opens: ['WeChatShare', { scene: 0 }] }],
]);

const openMap = (options: Parameters<typeof openScreen>[2] = {}) =>
  openScreen('SubjectMain', { subjectId: ENGLISH_SUBJECT }, options);

const countLoads = ({ server }: Simulator) => server.requests.filter(({ path }) => path.endsWith('/nodes')).length;

test('the map opens where the child is; what is locked stays shut, and reading an article opens what follows', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const simulator = await openMap();
  await wait(1000);
  // The child stands at the fourth place, the first of the second segment: 709 + 125 - 200 = 634.
  expect(scroll).toHaveBeenLastCalledWith({ offset: 709 + 125 - 200, animated: false });
  await tap('Colours 颜色单词 未解锁');
  expect(simulator.phone.toasts).toEqual(['要通关所学关卡才能解锁新单元哦！']);

  childOf(simulator.world, '301').finished.add(3103);
  await settle(() => simulator.events.emit('handleEdifyStatusChangeNotify', {}));
  await tap('家长课堂');
  await settle(() => simulator.phone.close());
  expect(screen.getByLabelText('家长课堂 已完成')).toBeTruthy();
  expect(screen.getByLabelText('Colours 颜色单词')).toBeTruthy();

  // What is read again and is the same leaves the parent where they have scrolled.
  await wait(1000);
  // The calls from opening are dropped, so a scroll seen below can only come from reading again.
  scroll.mockClear();
  await settle(() => tellPages('doubt'));
  await wait(1000);
  expect(scroll).not.toHaveBeenCalled();
});

test('the child moves to the level that it opens', async () => {
  await openMap();
  expect(screen.getByLabelText('口语练习')).toBeTruthy();
  await tap('Animals 动物单词 已完成');
  await tap('返回');
  expect(screen.getByLabelText('4.5颗星')).toBeTruthy();
});

test('a report that is due opens once, and never over another page', async () => {
  const simulator = await openMap({ scenario: 'study-report' });
  expect(screen.getByText(/^122/)).toBeTruthy();
  // The event makes the map load a second time while the report is open. The count of two shows
  // that it did load, and still the report does not come back once it is closed.
  await settle(() => DApplication.emit('SUBJECT_ORAL_FINISHED'));
  await tap('关闭');
  await wait(1000);
  expect([screen.queryByText(/^122/), countLoads(simulator)]).toEqual([null, 2]);
});

test('a map that could not be loaded is loaded again; without a device nobody practises', async () => {
  const simulator = await openMap({ scenario: 'server-down' });
  simulator.world.isServerDown = false;
  simulator.world.currentDeviceId = 0;
  await tap('重新加载');
  await tap('口语练习');
  expect(simulator.phone.toasts).toEqual(['需要绑定Velko才能练习哦']);
});

test('a new user is led from the map into the practice', async () => {
  // A guide highlights what it has measured, so the test hands it a frame of 90 by 90 points, 180
  // from the top.
  measureInWindow.mockImplementation((callback) => callback(0, 180, 90, 90));
  await openMap({ scenario: 'novice-guides' });
  await screen.findByLabelText('点这里继续');
  await tap('点这里继续');
  expect(screen.getByText('1.课程学习')).toBeTruthy();
  await screen.findByLabelText('点这里继续');
  await tap('点这里继续');
  await screen.findByText('开始练习');
});

test('a guide that needs a level says when there is none', async () => {
  await openMap({
    scenario: 'novice-guides',
    prepare: ({ server }) => void server.on('GET', growthMapPaths.GET_GAME_ALL_NODE, () => ({ contents: [] })),
  });
  await wait(1000);
  expect(screen.getByText('暂时没有关卡，不能继续任务啦')).toBeTruthy();
});

// On the small phone half the card is 218.5, so the panel takes its least height of 220 and begins
// at 437 - 220 - 70 = 147. On the large one 632 - 316 - 70 = 246 lies below the banner's end at
// 230.1, so the panel begins 10 points above that end.
test.each([
  [375, 667, 0, { card: 437, banner: 204.75, panel: 220, panelTop: 147 }],
  [414, 896, 34, { card: 632, banner: 230.1, panel: 316, panelTop: 220.1 }],
])('the report on a phone of %i by %i', (width, height, inset, layout) => {
  const found = Object.entries(layOutMapCard(width, height, inset)).map(([name, value]) => [name, +value.toFixed(2)]);
  expect(Object.fromEntries(found)).toEqual(layout);
});

test('a card is shared in its own shape', async () => {
  // The card shows 61 seconds as 2 minutes, because a minute that has begun counts.
  const { phone, host } = await openScreen('MapShare', { studyReport: { duration: 61 }, userInfo: { name: '糖糖' } });
  expect(screen.getByText(/^2/)).toBeTruthy();
  const capture = jest.spyOn(host.phone, 'captureView');
  await settle(() => fireEvent.press(screen.getByText('朋友圈')));
  expect(capture.mock.calls[0]?.[1]).not.toHaveProperty('width');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'WeChatShare', params: { scene: 1 } });
});

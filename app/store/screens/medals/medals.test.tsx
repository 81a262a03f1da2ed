/*
 * Runs the medal screens against the simulated phone and server and checks what a parent would
 * see. Covered are the marking of new medals for each child, the folding of categories, recovery
 * after a failed load, the detail page and the sharing of the wall. Most tests open a screen, tap
 * labels and look at texts; some change the simulated world in between, and there the order of
 * steps is what is tested.
 */
import { screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { wholePercent } from '@/store/records/wholePercent';
import { medalsOf } from '~simulator/areas/store/medals';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

// Months count from 0, so this is 6 January 2027, in local time.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

// Each entry gives a screen, the labels to tap in that order, and what must be opened or shown
// afterwards.
testErrands([
  ['MedalMain', ['特殊勋章', '展开节日'], { shows: '节日（2/4） 1个节日 2个节日 3个节日 4个节日' }],
  ['MedalMain', ['我的勋章墙'], { opens: 'MedalWall', shows: '/19枚' }],
  ['MedalWall', [], { shows: '2026 06月20日 1个故事 听故事，完成1个故事' }],
  ['MedalWall', [], { shows: '2026 08月21日 2个节日 节日，完成2个节日' }],
  ['MedalDetail', ['分享', '朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }],
]);

/**
 * The query gives an empty list when nothing matches, so a test can also expect that there are no
 * new medals.
 */
const newMedals = () => screen.queryAllByRole('button', { value: { text: /^新勋章/ } });

const goBack = ({ backButton }: Simulator) => settle(() => backButton.press());

/** As the maker does now and then. */
function addMedal({ world }: Simulator): void {
  const medals = medalsOf(world);
  // A copy of the first medal stays in that one's category; it gets an id of its own, and nothing
  // done, which is the 0% seen later.
  medals.push({ ...medals[0]!, uid: 8999, name: '第一次讲给爸爸听', done: 0 });
}

test('a medal that comes later is new until it is opened, for each child on its own', async () => {
  // This first visit records all present medals as seen. The new one must be added after it, or it
  // would be recorded along with them.
  const simulator = await openScreen('MedalMain');
  expect(newMedals()).toHaveLength(0);
  await goBack(simulator);

  addMedal(simulator);
  await settle(() => simulator.phone.openEntry('medal', 'MedalMain', {}));
  // The new medal is the last of its category, so it is out of sight until the category is
  // unfolded.
  await tap('展开听故事');
  expect(newMedals()).toHaveLength(1);
  await tap('第一次讲给爸爸听');
  expect(screen.getByText('0%')).toBeOnTheScreen();
  await goBack(simulator);
  expect(newMedals()).toHaveLength(0);

  // The other child sees the page for the first time.
  await settle(() => simulator.phone.openNative({ code: 'LoginHome' }));
  // The child is changed while a native screen covers the page; closing that screen brings the
  // page back for the other child.
  simulator.world.currentBabyId = 302;
  await settle(() => simulator.phone.close());
  expect(screen.getByText('豆豆')).toBeOnTheScreen();
  expect(newMedals()).toHaveLength(0);
  // For this child the medal was there on the first visit, so it went straight into the list of
  // seen ones, which is kept under a key with the child's id.
  expect(await DApplication.getStorageValue<number[]>('medalStorageKey302')).toContain(8999);
});

test('a category shows one row until it is unfolded, and one with no more than that can not be', async () => {
  await openScreen('MedalMain');
  expect(screen.queryByText('100个故事')).toBeNull();
  await tap('展开听故事');
  expect(screen.getByText('100个故事')).toBeOnTheScreen();
  await tap('收起听故事');
  expect(screen.queryByText('100个故事')).toBeNull();
  // This category fits in one row, so it gets no button to unfold it.
  expect(screen.queryByLabelText('展开学英语')).toBeNull();
});

test.each(['MedalMain', 'MedalWall', 'MedalDetail'])(
  '%s can be left and loaded again when it has failed',
  async (route) => {
    const { world, phone } = await openScreen(route, { uid: 8002, isMain: true }, { scenario: 'server-down' });
    // The first load has failed by now; the server has to be up again before the reload is tapped.
    world.isServerDown = false;
    await tap('重新加载');
    expect(screen.queryByText('数据加载失败')).toBeNull();
    await tap('返回');
    expect(phone.getScreen().layers).toHaveLength(0);
  },
);

test.each([
  [8002, true, ['奖励10Vel币', '2026年11月29日获得', '已有12000人获得']],
  [8005, false, ['奖励15Vel币', '43%', '已有400人获得']],
])('medal %p: obtained %p', async (uid, isObtained, texts) => {
  await openScreen('MedalDetail', { uid });
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
  // Sharing and progress exclude each other: an obtained medal has the share button and no
  // percentage, any other has a percentage and no button.
  expect(screen.queryByLabelText('分享') !== null).toBe(isObtained);
  expect(screen.queryByText(/%$/) === null).toBe(isObtained);
});

test('progress is told in whole percent', () => {
  // The fraction is cut off, not rounded: 0.456 gives 45, and 0.9999 stays at 99, so 100 means
  // done. 0.29 is here because 0.29 * 100 is slightly below 29 in floating point, and plain
  // cutting would give 28.
  expect([0, 0.29, 0.456, 0.9999, 1].map(wholePercent)).toEqual([0, 29, 45, 99, 100]);
});

describe('the shared wall', () => {
  /** The band below the medals holds the code that leads to the app. */
  const hasBand = () =>
    screen.container.queryAll(({ props }) => JSON.stringify(props.source ?? '').includes('qr_img')).length > 0;

  test.each([
    ['is saved', false, '保存到相册成功'],
    ['could not be drawn', true, '保存失败'],
  ])('%s, and is a page again', async (_title, isBroken, toast) => {
    const { phone } = await openScreen(
      'MedalWall',
      {},
      {
        platform: 'android',
        prepare: ({ host }) => {
          // Makes the capture fail, so the second case shows that the band goes away after an
          // error too.
          if (isBroken) host.phone.captureView = () => Promise.reject(new Error('no memory'));
        },
      },
    );
    // The band is looked for before, during and after sharing, once ended by cancelling and once
    // by saving.
    expect(hasBand()).toBe(false);
    await tap('分享勋章墙');
    expect(hasBand()).toBe(true);
    await tap('取消');
    expect(hasBand()).toBe(false);
    await tap('分享勋章墙');
    await tap('保存到相册');
    expect(phone.toasts).toEqual([toast]);
    expect(hasBand()).toBe(false);
  });

  test('has nothing to share without medals', async () => {
    await openScreen('MedalWall', {}, { scenario: 'empty' });
    expect(screen.getByText('还没获得任何勋章哦~！')).toBeOnTheScreen();
    expect(screen.queryByText('分享勋章墙')).toBeNull();
  });
});

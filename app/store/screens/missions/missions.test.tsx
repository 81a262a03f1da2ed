import { fireEvent, screen } from '@testing-library/react-native';
import { commonPaths } from '@/domain/shared/commonPaths';
import { DApplication } from '@/framework';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { storePaths } from '@/store/api/paths';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import { MALL } from '~simulator/areas/store/goods';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { watchScrolling } from '~simulator/testing/watchScrolling';

testErrands([
  [
    'MissionScoreProductExchange',
    [],
    { shows: 'Velko会员年卡 1980Vel币 2680Vel币 兑换说明' },
    { params: { productId: 6101 } },
  ],
  [
    'MissionScoreProductReport',
    [],
    { shows: '推荐好友 2027-01-05 +6Vel币' },
    { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) },
  ],
]);

/**
 * The last web view in the tree is taken. If there is none, the result is undefined in spite of
 * the assertion, and firing an event on it fails the test.
 */
const webView = () => screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1)!;

/** What a web view tells when a page is there; one of somebody else, which needs no sign-in. */
const finishLoading = () =>
  settle(() => fireEvent(webView(), 'loadingFinish', { nativeEvent: { url: 'https://baike.example/' } }));

const goBack = ({ backButton }: Simulator) => settle(() => backButton.press());

test('reading for coins: the button comes with time, and every page knows what was earned', async () => {
  const missionSection = { type: 'growth', name: '成长任务' };
  const simulator = await openScreen('MissionScoreAllTask', { isMain: true, missionSection });
  expect(screen.getByText('成长任务')).toBeOnTheScreen();
  // Read before the task is done, so the sum below checks the gain and not a fixed total.
  const { balance } = ledgerOf(simulator.world);
  await tap('连续陪伴第2周，每周至少五天，+21');
  await finishLoading();
  // Eight seconds are not enough, and the next eight follow a second page load. The button then
  // works and a duration above 15 is sent, so the time runs on across pages of the article and
  // doesn't start again.
  await wait(8000);
  expect(screen.getByText('阅读完成后才可领取奖励哦')).toBeOnTheScreen();
  // Another page behind a link of the article.
  await finishLoading();
  await wait(8000);
  await tap('立即领取');
  expect(screen.getByRole('button', { name: '任务已完成' })).toBeDisabled();
  expect(ledgerOf(simulator.world).balance).toBe(balance + 21);
  // The latest POST is the one that handed in the task; it must carry the kind of task, its id and
  // that of the article.
  const { body } = simulator.server.requests.findLast(({ method }) => method === 'POST')!;
  expect(body).toMatchObject({ taskType: 'growth', taskId: 42, publicizeId: 4111 });
  expect((body as { publicizeDuration: number }).publicizeDuration).toBeGreaterThan(15);
  await goBack(simulator);
  // The list behind was not opened anew. Its row is now labelled as finished in place of the +21.
  expect(screen.getByLabelText('连续陪伴第2周，每周至少五天，已完成')).toBeOnTheScreen();
});

// With 0 only the answer to the hand-in is lost, and one tap is enough to end up finished. With 1
// the answer after it is lost too, and it takes a second tap.
test.each([0, 1])('what was earned is seen also when the answer got lost, and %p more', async (following) => {
  const simulator = await openScreen('MissionScoreAllTask', { isMain: true });
  await tap('了解熏听，为什么每天听一点就有用，+8');
  await finishLoading();
  await wait(16_000);
  // Set after the article has loaded and the time has passed, so that the answers lost are those
  // that follow the tap.
  loseAnswers(simulator, following);
  await tap('立即领取');
  if (following > 0) await tap('立即领取');
  expect(screen.getByRole('button', { name: '任务已完成' })).toBeDisabled();
  await goBack(simulator);
  expect(screen.getByLabelText('了解熏听，为什么每天听一点就有用，已完成')).toBeOnTheScreen();
});

// The list drops the jump of a task that has an article. The button therefore finishes the task
// here instead of opening another page.
test('an article is all there is to read here, also where the coin home would lead on', async () => {
  const simulator = await openScreen('MissionScoreAllTask');
  await tap('制定第一个熏听计划，选一门课程，排进一周，+15');
  await finishLoading();
  await wait(16_000);
  await tap('去完成任务');
  expect(screen.getByRole('button', { name: '任务已完成' })).toBeDisabled();
  await goBack(simulator);
  expect(screen.getByLabelText('制定第一个熏听计划，选一门课程，排进一周，已完成')).toBeOnTheScreen();
});

test('the list moves to the task that it was opened for', async () => {
  const scrolls = watchScrolling();
  await openScreen('MissionScoreAllTask', { missionSection: { type: 'growth' }, uid: 48 });
  // The list waits 1000 ms after its tasks have come before it scrolls, so 1500 is enough to see
  // it. Exactly one call is expected, because a scroll is due once for each opening.
  await wait(1500);
  expect(scrolls.calls).toHaveLength(1);
});

test('a task that leads nowhere says so', async () => {
  // An article id of 0 counts as none, and there is no jump either, so nothing can be opened and
  // the toast is what remains.
  const allTasks = [
    { categoryName: '第一次', tasks: [{ uid: 8, name: '晒太阳', info: '', points: 5, publicizeId: 0 }] },
  ];
  const { phone } = await openScreen(
    'MissionScoreAllTask',
    {},
    {
      // The answer is put in place before the screen opens, as the list is asked for on mounting.
      prepare: ({ server }) =>
        server.on('GET', storePaths.GET_MISSION_ALL_TASK_BY_TYPE, () => ({ errCode: 0, allTasks })),
    },
  );
  await settle(() => fireEvent.press(screen.getByText('晒太阳')));
  expect(phone.toasts).toEqual(['没有文章的需求，根据eventCode前往做进行其他的任务']);
});

describe('the bottom of an article', () => {
  // Opens the article page straight away with a task worth 23 coins. A test overrides single
  // fields of the task, or whole parameters through the second argument. Only 300 ms pass, so a
  // task that asks for reading time has not had it yet.
  const open = async (task: object, params: object = {}) => {
    const missionDetail = { uid: 44, publicizeId: 4113, points: 23, ...task };
    const simulator = await openScreen('MissionScorePublicizeTask', { missionDetail, taskType: 'growth', ...params });
    await finishLoading();
    await wait(300);
    return simulator;
  };

  // Without a reading time the task can be done at once; with 5 it can't after so short a wait. A
  // finished task says so even if it has a reading time, and a locked one shows none of the four
  // texts.
  test.each([
    [{}, '去完成任务'],
    [{ publicizeDuration: 5 }, '阅读完成后才可以执行任务哦'],
    [{ publicizedId: 3 }, '立即领取'],
    [{ status: 'finished', publicizeDuration: 5 }, '任务已完成'],
    [{ status: 'locked' }, undefined],
  ])('of %j', async (task, text) => {
    await open(task);
    const texts = ['去完成任务', '阅读完成后才可以执行任务哦', '立即领取', '任务已完成'];
    // Filters all known texts, so the check also fails if a second one is shown beside the
    // expected one.
    expect(texts.filter((known) => screen.queryByText(known))).toEqual(text ? [text] : []);
  });

  test('leads on when the task goes on elsewhere, which nobody calls finished yet', async () => {
    const onFinish = jest.fn();
    const simulator = await open({ uid: 25 }, { jump: { code: 'MainHome' } });
    // Listening starts before the tap, or an event sent by it would be missed and the last check
    // would prove nothing.
    DApplication.addListener('updateMissionFinishTask', onFinish);
    await tap('去完成任务');
    expect(simulator.phone.toasts).toEqual(['提交完成']);
    expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({ code: 'MainHome' });
    expect(onFinish).not.toHaveBeenCalled();
  });

  // Each answer has errCode 0, so it is the data that decides: a repeated hand-in counts as failed
  // though the request went well. Signing in has its own words for both outcomes. In all three
  // cases the button stays as it was.
  test.each([
    ['growth', 'repeated', '任务失败，请重试'],
    ['signIn', 'repeated', '签到失败'],
    ['signIn', 'done', '签到成功'],
  ])('says what came of the task: %s, %s', async (taskType, data, text) => {
    const { server, phone } = await open({}, { taskType });
    server.on('POST', commonPaths.POST_MISSION_COMMIT_TASK, () => ({ errCode: 0, data }));
    await tap('去完成任务');
    expect(phone.toasts).toEqual([text]);
    expect(screen.getByRole('button', { name: '去完成任务' })).toBeEnabled();
  });

  test('opens the next tasks after the last of a row, and stays when it was done before', async () => {
    const simulator = await open({ isLast: true });
    await tap('去完成任务');
    // The 23 are the points that open gives the task by default.
    expect(screen.getByText(/获取23Vel币/)).toBeOnTheScreen();
    await tap('继续任务');
    expect(simulator.phone.getScreen().layers).toEqual([]);

    const { phone } = await open({});
    // The result arrives as an event and not through a tap. Its id is the text '44' while the task
    // has the number 44, and it still counts as the same task; no toast is shown for it.
    await settle(() => DApplication.emit('handleMissionScoreTaskCompleteResult', { data: { taskId: '44' } }));
    expect(screen.getByText('任务已完成')).toBeOnTheScreen();
    expect(phone.toasts).toEqual([]);
  });
});

describe('an exchange', () => {
  // Exchanges can leave something in storage, and the next test must not find it.
  afterEach(() => KeyValueStore.getInstance().cleanAll());

  // The price is read from the simulated goods, so the sums below follow it when it changes.
  const CASE = MALL.find(({ uid }) => uid === 6104)!;
  // A complete exchange takes two taps, the button and the confirmation. Tests that tap only the
  // first one check what happens before or without the confirmation.
  const exchange = async () => {
    await tap('立即兑换');
    await tap('确定兑换');
  };

  test('takes its coins once for each time that was confirmed, until there are no more', async () => {
    const simulator = await openScreen('MissionScoreProductExchange', { uid: CASE.uid });
    const { balance } = ledgerOf(simulator.world);
    await tap('立即兑换');
    await tap('再想想');
    // Declining the question must not have sent anything that changes the server.
    expect(simulator.server.writes).toBe(0);
    for (const count of [1, 2]) {
      await exchange();
      expect(screen.getByText('兑换成功')).toBeOnTheScreen();
      // The balance is compared with the one at the start, so the second round expects two prices
      // gone, not one.
      expect(ledgerOf(simulator.world).balance).toBe(balance - count * CASE.price);
      await goBack(simulator);
    }
    expect(screen.getByRole('button', { name: '立即兑换' })).toBeDisabled();
  });

  test('is not asked for at a price that nobody has seen', async () => {
    const { phone, server } = await openScreen('MissionScoreProductExchange', { uid: CASE.uid });
    const product = { errCode: 0, productId: CASE.uid, price: CASE.price + 1 };
    // Replaced after the page has loaded, so the page still shows the old price when the button is
    // tapped. That tap must fetch the new price and show it without asking for confirmation; only
    // the next one asks.
    server.on('GET', storePaths.GET_MISSION_EXCHANGE_PRODUCT_DETAIL, () => product);
    await tap('立即兑换');
    expect(phone.toasts).toContain('价格有变化，请重新确认');
    expect(screen.getByText(`${CASE.price + 1}Vel币`)).toBeOnTheScreen();
    await tap('立即兑换');
    expect(screen.getByText('确定兑换该商品吗？')).toBeOnTheScreen();
  });

  test('is not paid again when its answer got lost, nor when it could not be looked up at once', async () => {
    const simulator = await openScreen('MissionScoreProductExchange', { productId: CASE.uid });
    const { balance } = ledgerOf(simulator.world);
    // Loses the answer to the order and the one after it, so the page can neither know nor find
    // out at once whether it was paid. It must not speak of a failure.
    loseAnswers(simulator, 1);
    await exchange();
    expect(screen.queryByText('兑换失败')).toBeNull();
    await goBack(simulator);
    // One tap without a confirmation is enough: the earlier exchange is found to have gone
    // through, and the balance is down by a single price.
    await tap('立即兑换');
    expect(screen.getByText('兑换成功')).toBeOnTheScreen();
    expect(ledgerOf(simulator.world).balance).toBe(balance - CASE.price);
    await goBack(simulator);
    // This time only one answer is lost, so the outcome can be looked up at once and success is
    // shown straight away. It is a new exchange, which makes two prices in all.
    loseAnswers(simulator);
    await exchange();
    expect(screen.getByText('兑换成功')).toBeOnTheScreen();
    expect(ledgerOf(simulator.world).balance).toBe(balance - 2 * CASE.price);
  });

  test('that is charged after its answer was given up is asked about first', async () => {
    const simulator = await openScreen('MissionScoreProductExchange', { uid: CASE.uid }, { scenario: 'late-payment' });
    await exchange();
    // The outcome is open here, so the page warns against paying again and claims neither success
    // nor failure.
    expect(screen.getByText('未收到支付结果，如已付款请勿重复支付')).toBeOnTheScreen();
    await goBack(simulator);
    await tap('立即兑换');
    // While it is still in doubt, the button brings up a question first, and cancelling it orders
    // nothing. After three more seconds the charge has arrived, and the next tap finds it. The
    // single purchase at the end proves that no second order was made.
    await tap('取消');
    await wait(3000);
    await tap('立即兑换');
    expect(screen.getByText('兑换成功')).toBeOnTheScreen();
    expect(ledgerOf(simulator.world).purchases).toHaveLength(1);
  });

  // A refusal is a clear answer, unlike a lost one: the page says that the exchange failed and
  // gives the reason.
  test.each([
    ['few-coins', '温馨提示:Vel币余额不足'],
    // The other parent spends as much at that moment.
    ['refused-payment', '温馨提示:商品已经下架了'],
  ] as const)('that the server refuses says why: %s', async (scenario, reason) => {
    await openScreen('MissionScoreProductExchange', { productId: CASE.uid }, { scenario });
    await exchange();
    expect(screen.getByText('兑换失败')).toBeOnTheScreen();
    expect(screen.getByText(reason)).toBeOnTheScreen();
  });

  test('of the partner goes on in its store, where it is paid: a lost answer raises no doubt', async () => {
    const simulator = await openScreen('MissionScoreProductExchange', { productId: 6110 });
    const { phone } = simulator;
    loseAnswers(simulator);
    await exchange();
    await goBack(simulator);
    // The full two taps work again after the lost answer, so no doubt was kept from the first try,
    // and the partner's store then opens on top.
    await exchange();
    expect(phone.getScreen().layers.at(-1)).toMatchObject({
      code: 'YouzanStoreHome',
      params: { linkUrl: 'https://shop.example/products/6110' },
    });
  });

  test('of the partner opens nothing over the page to which the parent has gone meanwhile', async () => {
    const simulator = await openScreen('CoinHome');
    await settle(() => simulator.phone.openEntry('coin', 'MissionScoreProductExchange', { productId: 6110 }));
    // Holds the answer to the order back until end is called, which leaves time to go away from
    // the page first.
    const orders = holdAnswers(simulator, storePaths.POST_MISSION_STORE_BUY_PRODUCT);
    await exchange();
    await goBack(simulator);
    await orders.end();
    // The one layer left is the coin home; the late answer has opened no store above it.
    expect(simulator.phone.getScreen().layers).toHaveLength(1);
  });
});

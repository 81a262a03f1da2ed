/*
 * Plays payments from choosing coins to their end, on the recharge pages and on CommonPay. The
 * host is simulated: a test ends a payment by pressing a button of its dialog or by emitting
 * handleRechargeNotify. The checks look at the screen, at the host's toasts and dialog, and at the
 * ledger, since a message and the coins can come apart. Many tests let the host stay silent for
 * ten seconds, after which the app stops waiting, and then bring the result late, to another page
 * or after a new start.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { coinPaths } from '@/domain/coins/coinPaths';
import { DApplication } from '@/framework';
import { findEntry } from '@/framework/entry/knownRoutes';
import { type HostPlatform, RechargePlugin } from '@/framework/host';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import { moneyOrdersOf } from '~simulator/areas/store/recharge';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { forgetRun, killApp } from '~simulator/testing/killApp';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

// Many tests leave a payment without a result, and the app asks about such a payment even after a
// new start. Without this cleaning, the next test would meet that question instead of the host's
// dialog.
afterEach(() => {
  KeyValueStore.getInstance().cleanAll();
  forgetRun();
});

/** Presses a button of the host's payment page. */
const answerHost = ({ phone }: Simulator, title: string) =>
  settle(() => {
    // Found before the dialog is closed, because the screen no longer has its buttons afterwards.
    // A title that isn't there presses nothing, and the test fails at its next expectation.
    const button = phone.getScreen().dialog?.buttons.find((known) => known.title === title);
    phone.change({ dialog: null });
    button?.onPress?.();
  });

/**
 * Takes the first button of this name, as there may be several.
 */
const leaveResult = () => settle(() => fireEvent.press(screen.getAllByRole('button', { name: '返回' })[0]!));

/** What the family has got today, as yuan and coins. */
const bought = ({ world }: Simulator) =>
  ledgerOf(world)
    .recharges.slice(0, -3)
    .map(({ money, points }) => `${money}元 ${points}`);

const openRecharge = (platform: HostPlatform) => openScreen('RechargeHome', {}, { platform });

/** How the first repair of an unfinished order ends. */
const firstRepair = (errCode: number) => ({
  scenario: 'unfinished-order' as const,
  prepare: ({ native, events }: Simulator) => {
    // The real repair is kept before it is replaced, because later tries go to it.
    const repair = native.RechargePlugin!.doIAPRechargeRemainOrder!;
    let tries = 0;
    // On the first call tries++ gives 0, so the error is emitted; from the second call on it gives
    // 1 or more and the real repair runs. The microtask lets the call return before its answer
    // comes, so the app has to cope with an answer from outside the call.
    native.RechargePlugin!.doIAPRechargeRemainOrder = (...order) =>
      tries++ ? repair(...order) : queueMicrotask(() => events.emit('handleRechargeNotify', { errCode, msg: '' }));
  },
});
/**
 * Since only the first repair fails, 重新尝试 reaches the real one and ends with 修复订单成功.
 */
const UNKNOWN_ORDER = firstRepair(RechargePlugin.PayIAPRemainFailed);

testErrands([
  ['RechargeHome', ['充值记录'], { opens: 'RechargeRecord', shows: '328元' }],
  ['RechargeHome', ['4、查阅《App Store 绑定支付宝/微信支付教程》'], { opens: 'AppActiveH5Home' }],
  ['RechargeHome', ['好的', '联系客服'], { opens: 'QiYuService' }, UNKNOWN_ORDER],
  ['RechargeHome', ['好的', '重新尝试'], { shows: '修复订单成功' }, UNKNOWN_ORDER],
  ['RechargeHome', ['好的'], { shows: '当前订单已经修复过了' }, firstRepair(RechargePlugin.PayIAPRemainAlready)],
]);

/**
 * Pays for the offer of 6 yuan that is chosen when the page opens. The notes must be confirmed
 * before the store's dialog appears, and their button counts down, so it is called 我已确认 (0) only
 * after three seconds. The outcome is the title of a button in that dialog.
 */
async function payInStore(simulator: Simulator, outcome: string): Promise<void> {
  await tap('确认支付  ￥6');
  await wait(3000);
  await tap('我已确认 (0)');
  await answerHost(simulator, outcome);
}

test('the app store takes the payment after its notes were read, and the balance follows', async () => {
  const simulator = await openRecharge('ios');
  // Read before paying, as the later check expects this number plus 300.
  const { balance } = ledgerOf(simulator.world);
  await tap('300Vel币，30元');
  await tap('确认支付  ￥30');
  expect(screen.getByText('1、Vel币充值成功后无法退款、提现或转增他人')).toBeOnTheScreen();
  // While the notes are open, the host must not have been asked for a payment yet.
  expect(simulator.phone.getScreen().dialog).toBeNull();
  await wait(3000);
  await tap('我已确认 (0)');
  await answerHost(simulator, '支付');
  expect(screen.getByText('充值30元,请到充值记录查看详情')).toBeOnTheScreen();
  await leaveResult();
  expect(screen.getByText(String(balance + 300))).toBeOnTheScreen();
  // bought leaves out the last three entries of the ledger, which were there before the test. One
  // recharge of 30 yuan therefore gives a list with exactly one entry.
  expect(bought(simulator)).toEqual(['30元 300']);
});

test('coins that were chosen stay chosen when the server has a new offer', async () => {
  const { server } = await openRecharge('android');
  await tap('300Vel币，30元');
  const answer = await server.request('GET', '/stores/recharge/services', undefined);
  const { services = [], ...balance } = answer.answer as { services?: object[] };
  // The new offer goes in front, so every other one moves by a place. A choice remembered by its
  // position would now be another amount.
  const offers = [{ uid: 6009, name: '10Vel币', price: 100 }, ...services];
  server.on('GET', coinPaths.GET_RECHARGE_OPTIONS, () => ({ ...balance, services: offers }));
  // Makes the page read the offers again.
  await settle(() => DApplication.emit('updateMissionScorePoints'));
  expect(screen.getByText('10Vel币')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: '确认支付  ￥30' })).toBeOnTheScreen();
});

// The second row shows why both sides are checked: the page can't tell how the payment ended,
// while the ledger already has the 60 coins.
test.each([
  ['取消', '支付已取消', []],
  ['结果不明', '支付结果确认中(7)', ['6元 60']],
])('a payment that ended with %s', async (outcome, text, coins) => {
  const simulator = await openRecharge('ios');
  await payInStore(simulator, outcome);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(bought(simulator)).toEqual(coins);
});

// 取消 here declines to look at the result, not the payment: the check runs all the same and the
// coins come.
test.each([
  ['点击查看', '充值成功'],
  ['取消', 'Vel币充值'],
])('a payment that the app store is not sure of is checked, also with %s', async (answer, title) => {
  const simulator = await openRecharge('ios');
  await payInStore(simulator, '需要核查');
  await tap(answer);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(bought(simulator)).toEqual(['6元 60']);
});

test('a check that the host says nothing about holds nobody up, and a late answer still counts', async () => {
  const simulator = await openRecharge('ios');
  const check = jest.fn();
  // Takes the call but doesn't answer, so the page has to stop waiting by itself.
  simulator.native.RechargePlugin!.doCheckIAPRechargeUnusual = check;
  await payInStore(simulator, '需要核查');
  await tap('点击查看');
  await wait(10_000);
  const { phone } = simulator;
  expect([phone.getScreen().wait, phone.toasts]).toEqual([null, ['未收到支付结果，如已付款请勿重复支付']]);
  // The third argument is the callback for the result. Calling it with 0 after the time is up must
  // still lead to success.
  await settle(() => (check.mock.calls[0] as ((code: number) => void)[])[2]!(0));
  expect(screen.getByText('充值成功')).toBeOnTheScreen();
});

test('coins that were paid for and never came are brought once', async () => {
  const simulator = await openScreen('RechargeHome', {}, { scenario: 'unfinished-order' });
  await tap('好的');
  expect(screen.getByText('感谢您的等候，充值Vel币已到账，可在Vel币明细中查看')).toBeOnTheScreen();
  // The same order is repaired a second time, and the ledger must still have a single recharge.
  await settle(() => simulator.native.RechargePlugin!.doIAPRechargeRemainOrder!('coins', 'receipt-2027'));
  expect(bought(simulator)).toEqual(['30元 300']);
});

test('a repair that the host says nothing about holds nobody up', async () => {
  const simulator = await openScreen('RechargeHome', {}, { scenario: 'unfinished-order' });
  // Replaced when the page is already open, just before the repair starts.
  simulator.native.RechargePlugin!.doIAPRechargeRemainOrder = () => {};
  await tap('好的');
  await wait(10_000);
  expect(simulator.phone.getScreen().wait).toBeNull();
});

/** The host's payment page, which stays open after the app has stopped waiting for it. */
async function outlastPayment({ phone }: Simulator): Promise<(title: string) => Promise<void>> {
  // The buttons are kept before the dialog goes, so the returned function can still press one
  // after the wait. This is how a late result is made.
  const { buttons = [] } = phone.getScreen().dialog ?? {};
  phone.change({ dialog: null });
  await wait(10_000);
  return (title) => settle(() => buttons.find((button) => button.title === title)?.onPress?.());
}

describe('a payment whose result comes late', () => {
  test.each([
    ['支付', '充值成功'],
    ['需要核查', '充值成功'],
    ['取消', '支付已取消'],
  ])('%s: is told as %s when the page has closed', async (outcome, text) => {
    const simulator = await openRecharge('ios');
    await tap('确认支付  ￥6');
    await wait(3000);
    await tap('我已确认 (0)');
    const end = await outlastPayment(simulator);
    // The page is closed before the result comes, so it can only be told by a toast.
    await settle(() => simulator.backButton.press());
    await end(outcome);
    expect(simulator.phone.toasts.at(-1)).toBe(text);
    // A payment that needs checking also brings its coins, and a cancelled one brings none.
    expect(bought(simulator)).toEqual(outcome === '取消' ? [] : ['6元 60']);
  });

  test.each([
    ['when its page has closed', async ({ backButton }: Simulator) => settle(() => backButton.press())],
    ['under another page', async () => tap('充值记录')],
  ])('is never called a failure while nobody knows, also %s', async (_, leave) => {
    const simulator = await openRecharge('ios');
    await tap('确认支付  ￥6');
    await wait(3000);
    await tap('我已确认 (0)');
    await outlastPayment(simulator);
    await leave(simulator);
    // Code 7 leaves the end open, so the toast speaks of something unusual and sends the parent to
    // the service, without calling it failed.
    await settle(() => simulator.events.emit('handleRechargeNotify', { errCode: 7, msg: '' }));
    expect(simulator.phone.toasts.at(-1)).toBe('充值异常,请联系客服咨询问题');
  });

  test('changes the balance where the coins are wanted, so that nobody recharges again', async () => {
    const month = { uid: 6102, type: 'service' };
    const simulator = await openScreen('CommodityPay', month, { scenario: 'few-coins', platform: 'android' });
    await tap('余额不足，请充值');
    await tap('300Vel币，30元');
    await tap('确认支付  ￥30');
    await tap('确认支付  30元');
    const end = await outlastPayment(simulator);
    // Twice, for the page with the ways to pay and the one with the offers, back to where the
    // coins were too few.
    await settle(() => simulator.backButton.press());
    await settle(() => simulator.backButton.press());
    // Checked before the result comes, so that the change afterwards is surely due to it.
    expect(screen.getByText('余额不足，请充值')).toBeOnTheScreen();
    await end('支付');
    expect(screen.queryByText('余额不足，请充值')).toBeNull();
    expect(screen.getByRole('button', { name: '确认支付  200Vel币' })).toBeEnabled();
  });

  test.each([
    ['ios', '确认支付  ￥6', 'RechargeHome'],
    ['android', '确认支付  6元', 'RechargePay'],
  ] as const)('keeps the next one from starting, on %s', async (platform, button, page) => {
    const simulator = await openScreen(page, { uid: 6001 }, { platform });
    await tap(button);
    if (platform === 'ios') {
      await wait(3000);
      await tap('我已确认 (0)');
    }
    const end = await outlastPayment(simulator);
    // Holds back the answer to the new order, so the old result arrives between the tap and the
    // new payment.
    const orders = holdAnswers(simulator, `${coinPaths.GET_SERVICE_DETAIL}service/detail/6001`);
    await tap(button);
    await tap('继续支付');
    expect(orders.count).toBe(1);
    await end('支付');
    // Now the new order gets its answer. By then the old payment has ended well, so no dialog may
    // open for a second one.
    await orders.end();
    expect(screen.getByText('充值成功')).toBeOnTheScreen();
    expect(simulator.phone.getScreen().dialog).toBeNull();
    await settle(() => simulator.backButton.press());
    // The notes must not be left behind either.
    expect(screen.queryByText(/^我已确认/)).toBeNull();
  });

  test('turns no other page into one that was paid, which hears its own result', async () => {
    const simulator = await openScreen('RechargePay', { uid: 6004 }, { platform: 'android' });
    await tap('确认支付  119.9元');
    const end = await outlastPayment(simulator);
    await settle(() => simulator.backButton.press());
    await settle(() => simulator.phone.openEntry('vlk', 'CommonPay', { productId: 7, price: 100 }));
    await tap('确认支付 ￥1.00');
    // The first payment ends while the second waits. It is told by a toast, and the open page must
    // not say 已支付 until its own dialog is answered.
    await end('支付');
    expect(simulator.phone.toasts.at(-1)).toBe('充值成功');
    expect(screen.queryByText('已支付')).toBeNull();
    await answerHost(simulator, '支付');
    expect(screen.getByText('已支付')).toBeOnTheScreen();
  });

  test('and never, is told before something else is paid, which hears its own result', async () => {
    const options = { platform: 'android', scenario: 'silent-payment' } as const;
    const simulator = await openScreen('RechargePay', { uid: 6004 }, options);
    await tap('确认支付  119.9元');
    await answerHost(simulator, '支付');
    // From here on the first payment can be found. After the new start, tapping on another product
    // tells of it first and then opens the dialog for the new one.
    moneyOrdersOf(simulator.world).areSilent = false;
    await killApp(simulator);
    await settle(() => simulator.phone.openEntry('vlk', 'CommonPay', { productId: 7, price: 100 }));
    await tap('确认支付 ￥1.00');
    expect(simulator.phone.toasts.at(-1)).toBe('充值成功');
    await answerHost(simulator, '支付');
    expect(screen.getByText('已支付')).toBeOnTheScreen();
  });

  test('is nobody’s while the server can’t tell whose it is: each is asked about', async () => {
    const product = { productId: 7, price: 100 };
    const simulator = await openScreen('CommonPay', product, { platform: 'android' });
    await tap('确认支付 ￥1.00');
    await outlastPayment(simulator);
    await settle(() => simulator.backButton.press());
    await settle(() => simulator.phone.openEntry('coin', 'RechargePay', { uid: 6004 }), 3000);
    await tap('确认支付  119.9元');
    // Set after the order was made and before the host answers. With two payments open and no
    // server to ask, the answer can't be given to either, so no success may be told and both stay
    // open.
    simulator.world.isServerDown = true;
    await answerHost(simulator, '支付');
    expect(simulator.phone.toasts).not.toContain('支付成功');
    simulator.world.isServerDown = false;
    await settle(() => simulator.phone.openEntry('vlk', 'CommonPay', product), 3000);
    await tap('确认支付 ￥1.00');
    expect(screen.getByText(/^上次的购买可能已经支付成功/)).toBeOnTheScreen();
  });

  test('says nothing about the payment of another user who has signed in since', async () => {
    const simulator = await openScreen('RechargePay', { uid: 6004 }, { platform: 'android' });
    const { phone, world } = simulator;
    const mother = world.user!;
    // The app is started anew for each user, so what the first one left unfinished has to come
    // from storage.
    const pay = async (user: typeof mother) => {
      await killApp(simulator);
      world.user = user;
      await settle(() => phone.openEntry('coin', 'RechargePay', { uid: 6004 }), 3000);
      await tap('确认支付  119.9元');
    };
    const father = { ...mother, uid: 1002 };
    await pay(father);
    await outlastPayment(simulator);
    await pay(mother);
    const end = await outlastPayment(simulator);
    // The user changes while the mother's payment is still open. Its cancelling must not settle
    // the father's, so he is still asked about his own when he pays again.
    world.user = father;
    await end('取消');
    await pay(father);
    expect(screen.getByText(/^上次的购买可能已经支付成功/)).toBeOnTheScreen();
  });

  test('is not taken for that of another page', async () => {
    const simulator = await openScreen('CommonPay', { productId: 7, price: 100 });
    await tap('确认支付 ￥1.00');
    const end = await outlastPayment(simulator);
    await settle(() => simulator.backButton.press());
    await settle(() => simulator.phone.openEntry('coin', 'RechargeHome', {}));
    // The result belongs to CommonPay, whose page is closed. The open RechargeHome must not show
    // it as its own; the toast has the words for a product, 支付成功, not those for coins.
    await end('支付');
    expect(screen.queryByText('充值成功')).toBeNull();
    expect(simulator.phone.toasts.at(-1)).toBe('支付成功');
  });
});

test('after an unclear payment another one has its own end, also when the first one’s coins come meanwhile', async () => {
  const simulator = await openScreen('RechargePay', { uid: 6004 }, { platform: 'android' });
  const { events, phone, world } = simulator;
  // Emits the code itself instead of pressing a button, so a test can choose it freely: 7 for
  // unclear, -2 for cancelled and 0 for paid.
  const endPayment = (errCode: number) => {
    phone.change({ dialog: null });
    return settle(() => events.emit('handleRechargeNotify', { errCode, msg: '' }));
  };
  await tap('确认支付  119.9元');
  await endPayment(7);
  await settle(() => phone.openEntry('vlk', 'CommonPay', { productId: 7, price: 100 }));
  await tap('确认支付 ￥1.00');
  await endPayment(-2);
  // What was cancelled is over: nobody asks about it.
  await tap('确认支付 ￥1.00');
  expect(phone.getScreen().dialog?.title).toBe('微信支付');
  // The coins of the first payment arrive while the third is open. The 0 that follows must still
  // count for the page that is waiting.
  ledgerOf(world).recharge(1280, 119.9);
  await endPayment(0);
  expect(screen.getByText('已支付')).toBeOnTheScreen();
});

describe('after a payment without a result, the next one is only begun when the parent has been asked', () => {
  // Page, parameters, platform and the exact name of the button. A price of 100 is shown as ￥1.00.
  const PAGES = [
    ['CommonPay', { productId: 7, price: 100 }, 'android', '确认支付 ￥1.00'],
    ['RechargePay', { uid: 6004 }, 'android', '确认支付  119.9元'],
    ['RechargeHome', {}, 'ios', '确认支付  ￥6'],
  ] as const;

  test.each(PAGES)('%s, also when the app was started anew', async (page, params, platform, button) => {
    const simulator = await openScreen(page, params, { platform });
    const confirmNotes = async () => {
      // The notes are confirmed only on iOS in these cases; Android goes straight to the host.
      if (platform === 'android') return;
      await wait(3000);
      await tap('我已确认 (0)');
    };
    const { phone } = simulator;
    await tap(button);
    await confirmNotes();
    await outlastPayment(simulator);
    await tap(button);
    expect(screen.getByText(/^上次的购买可能已经支付成功/)).toBeOnTheScreen();
    // The question is still open at this point. It was neither answered nor may it be forgotten
    // with the run, so the new start has to ask again.
    await killApp(simulator);
    await settle(() => phone.openEntry(findEntry(page)!, page, params));
    await tap(button);
    await tap('取消');
    // 取消 begins no payment and doesn't settle the old one either: the next tap asks once more.
    expect(phone.getScreen().dialog).toBeNull();
    await tap(button);
    await tap('继续支付');
    await confirmNotes();
    expect(phone.getScreen().dialog).not.toBeNull();
    await answerHost(simulator, '取消');
  });

  test('nor after one that the app store is not sure of', async () => {
    const simulator = await openRecharge('ios');
    // The check answers 1 instead of the 0 that means success, so the payment stays unsettled and
    // the next tap must ask.
    simulator.native.RechargePlugin!.doCheckIAPRechargeUnusual = (_prepayId, _productId, tell) => tell(1);
    await payInStore(simulator, '需要核查');
    await tap('取消');
    await tap('确认支付  ￥6');
    expect(screen.getByText(/^上次的购买可能已经支付成功/)).toBeOnTheScreen();
  });

  test('unless the coins have come: then that is told, and nothing is paid', async () => {
    const options = { platform: 'android', scenario: 'silent-payment' } as const;
    const simulator = await openScreen('RechargePay', { uid: 6004 }, options);
    await tap('确认支付  119.9元');
    await answerHost(simulator, '支付');
    await wait(10_000);
    // Any other recharge would be too much, too.
    await settle(() => simulator.phone.openEntry('coin', 'RechargePay', { uid: 6001 }));
    // Tapped for 6 yuan, but the page tells of the 119.9 that have come. The ledger has that one
    // recharge, and no dialog opens.
    await tap('确认支付  6元');
    expect(screen.getByText('充值119.9元,请到充值记录查看详情')).toBeOnTheScreen();
    expect([bought(simulator), simulator.phone.getScreen().dialog]).toEqual([['119.9元 1280'], null]);
  });
});

test('a way to pay with a price of its own shows it and can be used', async () => {
  const simulator = await openScreen('RechargePay', { uid: 6005 }, { platform: 'android' });
  expect(screen.getByRole('button', { name: '确认支付  298元' })).toBeEnabled();
  await tap('支付宝');
  // This way to pay costs 295 instead of 298. The button, the result and the ledger must all
  // follow it, while the coins stay 3280.
  await tap('确认支付  295元');
  await answerHost(simulator, '支付');
  expect(screen.getByText('充值295元,请到充值记录查看详情')).toBeOnTheScreen();
  expect(bought(simulator)).toEqual(['295元 3280']);
});

test('on Android the parent chooses how to pay, and each order is paid once', async () => {
  const simulator = await openRecharge('android');
  await tap('1280Vel币，119.9元');
  await tap('确认支付  ￥119.9');
  await tap('支付宝');
  await tap('确认支付  119.9元');
  expect(simulator.phone.getScreen().dialog?.title).toBe('支付宝');
  await answerHost(simulator, '取消');
  await leaveResult();
  // After the cancelled payment the page can be used again, and the ledger must end up with one
  // recharge for both tries.
  await tap('确认支付  119.9元');
  await answerHost(simulator, '支付');
  expect(screen.getByText('充值119.9元,请到充值记录查看详情')).toBeOnTheScreen();
  // The phone's own button closes the page that has paid, too.
  await settle(() => simulator.backButton.press());
  expect(screen.getByText('Vel币余额')).toBeOnTheScreen();
  expect(bought(simulator)).toEqual(['119.9元 1280']);
});

test.each(['ios', 'android'] as const)('nothing is paid at a price that has changed, on %s', async (platform) => {
  const simulator = await openRecharge(platform);
  // On Android the page with the ways to pay opens first, still with the old price; the change
  // comes after that.
  if (platform === 'android') await tap('确认支付  ￥6');
  const answer = simulator.server.request.bind(simulator.server);
  simulator.server.request = async (method, url, body) => {
    const reply = await answer(method, url, body);
    const { trade } = (typeof reply.answer === 'object' ? (reply.answer ?? {}) : {}) as { trade?: { price: number } };
    // Only the answer for the order is changed, from 6 yuan to 700, which is 7. The page still
    // shows 6, so it has to stop and let the parent confirm again.
    if (url.includes(coinPaths.GET_SERVICE_DETAIL) && trade) trade.price = 700;
    return reply;
  };
  await tap(platform === 'android' ? '确认支付  6元' : '确认支付  ￥6');
  expect(simulator.phone.toasts).toEqual(['价格有变化，请重新确认']);
  expect(simulator.phone.getScreen().dialog).toBeNull();
});

test('without a device nothing is paid', async () => {
  const simulator = await openScreen('RechargeHome', {}, { scenario: 'no-baby' });
  // Set when the page is already open, so the device has to be looked up at the tap.
  simulator.world.currentDeviceId = 0;
  await tap('确认支付  ￥6');
  expect(simulator.phone.toasts).toEqual(['请绑定设备后充值']);
});

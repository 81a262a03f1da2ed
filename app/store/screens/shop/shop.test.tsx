/*
 * Runs the shop on the simulated phone from the mall over the description and the payment to the
 * result, and compares what the screen says with what the simulator's ledger has charged. Most
 * payments go through order, which taps the price, waits out the agreement, reports its end and
 * confirms. Trouble is made by holding or losing answers, by scenarios of the simulator or by
 * replacing server.request, which has to happen before the step it is meant for. The store is
 * emptied after each test, because payments in doubt are followed across restarts of the app.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { coinPaths } from '@/domain/coins/coinPaths';
import { familyPaths } from '@/domain/families/familyPaths';
import { DApplication } from '@/framework';
import { tellPages } from '@/framework/loading/pageNews';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import { walletOf } from '~simulator/areas/store/coupons';
import { preview } from '~simulator/areas/store/orders';
import { SOLD_ALBUM } from '~simulator/areas/store/storeArea';
import type { Simulator } from '~simulator/createSimulator';
import { changeAppState } from '~simulator/testing/appState';
import { testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { killApp } from '~simulator/testing/killApp';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';

afterEach(() => KeyValueStore.getInstance().cleanAll());

/**
 * Costs 250 coins. The coupon chosen at the start takes off 60, which gives the 190 that most
 * tests pay; with the one of 30 it is 220, with the one of 20 it is 230.
 */
const ALBUM = { uid: SOLD_ALBUM, type: 'album' };

// Each errand names a page, the buttons tapped there in turn, and what is shown or opened in the
// end. The fourth element overrides the parameters: that service starts at 1880, and the right
// that takes off 50 makes it 1830.
testErrands([
  ['CommodityDetail', [], { shows: 'Velko会员年卡 1980Vel币 2680Vel币' }],
  ['CommodityDetail', ['立即兑换'], { opens: ['CommodityPay', { uid: 6101 }] }],
  ['CommodityPay', [], { shows: '190Vel币 支付方式 Vel币余额：13076' }],
  ['CommodityPay', ['查看全部', '20Vel币内容券'], { shows: '✓ 20Vel币内容券 查看全部 实际支付 230Vel币' }],
  ['CommodityPay', ['内容券', '不使用优惠券'], { shows: '查看全部 实际支付 250Vel币' }],
  [
    'CommodityPay',
    ['再减50Vel币，并赠故事机贴纸'],
    { shows: '实际支付 1830Vel币' },
    { params: { uid: 6101, type: 'service' } },
  ],
  ['TMPVIPHome', ['返回'], { opens: ['', {}] }],
]);

/**
 * Speaks for the web page of the agreement, which tells the app by message how far it has been
 * scrolled. The last web view is taken, and there has to be one.
 */
const postOfAgreement = (data: string) => {
  const page = screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1)!;
  return settle(() =>
    fireEvent(page, 'message', { nativeEvent: { data, url: 'https://m.velko.example/fh5/article/20867' } }),
  );
};
const count = (seconds: number) => wait(seconds * 1000);

/**
 * The order matters: the button stays disabled until the nine seconds are over and the end of the
 * text has been reported.
 */
async function agree(): Promise<void> {
  await count(9);
  await postOfAgreement('bottom');
  await tap('确认支付');
}

/**
 * The name of the button contains the price, after two spaces, so an order also needs the page to
 * show exactly this price.
 */
const order = async (price: number) => {
  await tap(`确认支付  ${price}Vel币`);
  await agree();
};

/** The bar has a button of the same name. */
const leaveResult = () => settle(() => fireEvent.press(screen.getAllByRole('button', { name: '返回' }).at(0)!));

/**
 * Asked before a new order while the end of an earlier one is unknown. 继续支付 goes on to the
 * agreement, 取消 orders nothing.
 */
const DOUBT = '上次的购买可能已经支付成功，请先查看Vel币明细，以免重复支付';

/** What was paid, in coins. */
const paid = ({ world }: Simulator) => ledgerOf(world).purchases.map(({ totalFee }) => totalFee);

test('what costs something never costs nothing because an answer came without its fields', async () => {
  const { server } = await openScreen('CommodityPay', ALBUM);
  // The character before the 0 must not be a digit, so 0Vel币 is found but 250Vel币 is not.
  const countFree = () => screen.queryAllByText(/(^|\D)0Vel币/).length;
  const before = countFree();
  const request = server.request.bind(server);
  // Each answer keeps its success code and loses everything else, prices included. This has to be
  // in place before the pages are told to doubt what they show.
  server.request = async (...sent) => ({ ...(await request(...sent)), answer: { errCode: 0 } });
  await settle(() => tellPages('doubt'));
  expect([before, countFree()]).toEqual([0, 0]);
});

test('a coupon takes something off: what is shown is paid, the coupon is used up and the album is there', async () => {
  const onPaid = jest.fn();
  const simulator = await openScreen('CommodityPay', ALBUM);
  DApplication.addListener('CoinPay', onPaid);
  const { balance } = ledgerOf(simulator.world);
  expect(screen.getByText('60Vel币')).toBeOnTheScreen();
  await tap('内容券');
  expect(screen.getByText('可用优惠券(3)')).toBeOnTheScreen();
  await tap('30Vel币内容券');
  await order(220);
  expect(screen.getByText('已成功支付220Vel币,请到Vel币明细查询记录')).toBeOnTheScreen();
  const ledger = ledgerOf(simulator.world);
  // The amount on the button, the purchase in the ledger and the drop of the balance must all be
  // 220, which is 250 less the coupon of 30.
  expect([paid(simulator), balance - ledger.balance, ledger.owns('album', SOLD_ALBUM)]).toEqual([[220], 220, true]);
  expect(walletOf(simulator.world).coupons.find(({ name }) => name === '30Vel币内容券')?.isUsed).toBe(true);
  expect(onPaid).toHaveBeenCalledTimes(1);
  await leaveResult();
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

test('the newest choice counts, and nothing can be paid before its price is there', async () => {
  const simulator = await openScreen('CommodityPay', { uid: 6102, type: 'service' });
  // Holds the prices of both choices back, so that the second choice is made while the first is
  // still on its way.
  const reads = holdAnswers(simulator, `${coinPaths.GET_SERVICE_DETAIL}service/detail/6102`);
  await tap('不使用优惠券');
  await tap('50Vel币会员券');
  // 200 is still the price from before, 250 less 50. Being disabled is what shows that the page is
  // waiting.
  expect(screen.getByRole('button', { name: '确认支付  200Vel币' })).toBeDisabled();
  await reads.arrive();
  // Without a coupon it would be 250, so an enabled 200 shows that the first choice did not win.
  expect(screen.getByRole('button', { name: '确认支付  200Vel币' })).toBeEnabled();
  expect(screen.getByRole('radio', { name: '50Vel币会员券' })).toBeChecked();
});

test('a choice whose price can not be had is as if it had not been made', async () => {
  const simulator = await openScreen('CommodityPay', ALBUM);
  simulator.world.isServerDown = true;
  await tap('不使用优惠券');
  // Paying without a coupon would cost 250. As that price never came, the page keeps 190 but can't
  // be used to pay until it has loaded again.
  expect(screen.getByRole('button', { name: '确认支付  190Vel币' })).toBeDisabled();
  simulator.world.isServerDown = false;
  await tap('重新加载');
  await order(190);
  expect(paid(simulator)).toEqual([190]);
});

test('coupons that the opener has switched off stay so when the first price could not be had', async () => {
  const simulator = await openScreen('CommodityPay', { ...ALBUM, disableCoupon: true }, { scenario: 'server-down' });
  simulator.world.isServerDown = false;
  await tap('重新加载');
  // 250 is the price without a coupon. Had the reload forgotten disableCoupon, the usual 60 would
  // be off and the button would say 190.
  expect(screen.getByRole('button', { name: '确认支付  250Vel币' })).toBeEnabled();
});

describe('nobody pays twice', () => {
  const MONTH = { uid: 6102, type: 'service' };

  test('by tapping twice, or with the back button on the result', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    await tap('确认支付  200Vel币');
    await count(9);
    await postOfAgreement('bottom');
    const confirm = screen.getByRole('button', { name: '确认支付' });
    // Both presses and the back button share one settle, so that they come before the app has
    // dealt with the first press.
    await settle(async () => {
      await fireEvent.press(confirm);
      await fireEvent.press(confirm);
      simulator.backButton.press();
    });
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
    // Leaving the result with the back button must close the page that paid as well, or it could
    // be paid there again.
    await settle(() => simulator.backButton.press());
    expect([paid(simulator), simulator.phone.getScreen().layers]).toEqual([[200], []]);
  });

  test('while the server is slow: the page stays until it knows', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    const orders = holdAnswers(simulator, coinPaths.POST_PAY_ORDER);
    await order(200);
    // While the order is on its way neither the back button nor another tap may have an effect:
    // the page stays and no second agreement opens.
    await settle(() => simulator.backButton.press());
    await settle(() => fireEvent.press(screen.getByRole('button', { name: '确认支付  200Vel币' })));
    expect(screen.queryByText('会员服务协议')).toBeNull();
    await orders.end();
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
    expect(paid(simulator)).toEqual([200]);
  });

  test('after an answer that was lost', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    // The order reaches the server and is charged, just its answer is lost. The success on the
    // screen must therefore come from asking again, and a single 200 in the ledger shows that
    // asking again was not ordering again.
    loseAnswers(simulator);
    await order(200);
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
    expect(paid(simulator)).toEqual([200]);
  });

  test('after an answer that was lost with all that came next, and a new start', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    // With three answers lost the app can't find out by asking either. It must then speak neither
    // of failure nor of success.
    loseAnswers(simulator, 3);
    await order(200);
    expect(screen.queryByText('支付失败')).toBeNull();
    expect(screen.getByText('未收到支付结果，如已付款请勿重复支付')).toBeOnTheScreen();
    // Neither page knows more.
    await settle(() => simulator.backButton.press());
    // Going back doesn't end the doubt, so the page offers no payment until it has learned more.
    expect(screen.getByRole('button', { name: '确认支付  200Vel币' })).toBeDisabled();
    await killApp(simulator);
    ledgerOf(simulator.world).signIn();
    await settle(() => simulator.phone.openEntry('coin', 'CommodityPay', MONTH));
    // The new start must still know of the order from before and tell its success without a tap.
    expect(screen.getByText('已成功支付200Vel币,请到Vel币明细查询记录')).toBeOnTheScreen();
    expect(paid(simulator)).toEqual([200]);
  });

  test('while the families are told of a payment that was found late', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    loseAnswers(simulator, 3);
    await order(200);
    await settle(() => simulator.backButton.press());
    // Held before the reload, because finding the payment leads to this request. Until it is
    // answered the payment is known but the page is still open, and its button must stay disabled.
    const families = holdAnswers(simulator, familyPaths.GET_FAMILY_CIRCLE_LIST);
    await tap('重新加载');
    expect(families.count).toBe(1);
    expect(screen.getByRole('button', { name: /^确认支付/ })).toBeDisabled();
    await families.end();
    expect(paid(simulator)).toEqual([200]);
  });

  test('after an order without an answer, which is charged later', async () => {
    const simulator = await openScreen('CommodityPay', MONTH, { scenario: 'late-payment' });
    await order(200);
    await settle(() => simulator.backButton.press());
    await tap('确认支付  200Vel币');
    // The first order has not been charged yet, so the app can't tell and has to ask.
    expect(screen.getByText(DOUBT)).toBeOnTheScreen();
    // While the parent reads the agreement it is charged after all.
    await tap('继续支付');
    await agree();
    // The confirmation finds the first order paid and tells that, in place of sending a second
    // one.
    expect(screen.getByText('已成功支付200Vel币,请到Vel币明细查询记录')).toBeOnTheScreen();
    // Leaves time for a second charge to show up, if one had been sent.
    await wait(5000);
    expect(paid(simulator)).toEqual([200]);
  });

  test('and an order that is charged while its missing answer is told shows as paid right after', async () => {
    await openScreen('CommodityPay', MONTH, { scenario: 'late-payment' });
    await order(200);
    await wait(3000);
    await leaveResult();
    expect(screen.getByText('支付成功')).toBeOnTheScreen();
  });

  test('without learning of it: an order that is charged after the next one is told, too', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    const { server, backButton, phone, world } = simulator;
    const request = server.request.bind(server);
    // Here the order never reaches the server, unlike a lost answer, so nothing is charged for it
    // at first.
    server.request = async (...call) => (call[0] === 'POST' ? { error: 408 } : request(...call));
    await order(200);
    // Put back before the second order, which is to arrive and be paid.
    server.request = request;
    await settle(() => backButton.press());
    await tap('确认支付  200Vel币');
    await tap('继续支付');
    await agree();
    await killApp(simulator);
    // Plays the late charge of the first order. Its 250 differs from the 200 of the second, so the
    // text below shows which of the two is told.
    ledgerOf(world).buy({ type: 'service', uid: 6102, name: 'Velko会员月卡', icon: '', totalFee: 250 });
    await settle(() => phone.openEntry('coin', 'CommodityPay', MONTH));
    expect(screen.getByText('已成功支付250Vel币,请到Vel币明细查询记录')).toBeOnTheScreen();
  });

  test('without having been asked, after an order that the server has taken and not charged yet', async () => {
    const simulator = await openScreen('CommodityPay', MONTH);
    // The server accepts the order without an error but charges nothing, which is neither a
    // success nor a refusal. The doubt has to outlast the restart below.
    simulator.server.on('POST', coinPaths.POST_PAY_ORDER, () => ({ errCode: 0, status: 'processing' }));
    await order(200);
    await killApp(simulator);
    await settle(() => simulator.phone.openEntry('coin', 'CommodityPay', MONTH));
    await tap('确认支付  200Vel币');
    await tap('取消');
    expect(screen.queryByText('会员服务协议')).toBeNull();
    // Cancelling is no consent, so the next tap must ask the same question again.
    await tap('确认支付  200Vel币');
    expect(screen.getByText(DOUBT)).toBeOnTheScreen();
    expect(paid(simulator)).toEqual([]);
  });

  test('or at another price than the one agreed to', async () => {
    const simulator = await openScreen('CommodityPay', ALBUM);
    const { server, world } = simulator;
    const request = server.request.bind(server);
    // The other phone's look at the album comes between the tap and the arrival of the order, and
    // the order agreed to is no longer valid on the server.
    server.request = (method, url, body) => {
      // On another phone somebody looks at the same album, just before the order arrives.
      if (method === 'POST') preview(world, 'album', SOLD_ALBUM, {});
      return request(method, url, body);
    };
    await order(190);
    server.request = request;
    expect(screen.getByText('订单已经失效，请重新确认价格')).toBeOnTheScreen();
    await leaveResult();
    expect(paid(simulator)).toEqual([]);
    // After the refusal the page must have a fresh price, so the same amount can be ordered at
    // once without a question.
    await order(190);
    expect(paid(simulator)).toEqual([190]);
  });
});

test.each([
  ['the same price', 200, '支付成功'],
  ['another price', 210, undefined],
])('who was away while reading the agreement comes back to %s', async (_what, price, result) => {
  const simulator = await openScreen('CommodityPay', { uid: 6102, type: 'service' });
  const { phone, server } = simulator;
  await tap('确认支付  200Vel币');
  await count(9);
  await postOfAgreement('bottom');
  changeAppState('background');
  // Three minutes away from the app, in which a price can grow old.
  await wait(180_000);
  await settle(() => changeAppState('active'));
  // Replaced after the return, so it is the confirmation that meets the new price. With 200 the
  // replies pass unchanged.
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    const reply = await request(method, url, body);
    const answer = reply.answer as { trade?: object };
    const isPrice = price !== 200 && url.includes('service/detail/6102');
    return isPrice ? { answer: { ...answer, trade: { ...answer.trade, totalPrice: price } } } : reply;
  };
  await tap('确认支付');
  // With a new price there must be no result at all, neither success nor failure, because nothing
  // was ordered.
  expect(screen.queryByText(/^支付(成功|失败)$/)?.props.children).toBe(result);
  // The same price is paid without a word. Another one ends in a toast, an empty ledger and a
  // button with the new amount, which needs a new agreement.
  expect([paid(simulator), phone.toasts]).toEqual(result ? [[200], []] : [[], ['价格有变化，请重新确认']]);
  if (!result) expect(screen.getByRole('button', { name: `确认支付  ${price}Vel币` })).toBeEnabled();
});

test('the tips of a price are told once, and never over the reason why nothing was paid', async () => {
  const tips = '优惠券今天到期';
  const simulator = await openScreen('CommodityPay', ALBUM, {
    prepare: ({ server, world }) =>
      server.on('GET', `${coinPaths.GET_SERVICE_DETAIL}service/detail/album`, ({ query }) => ({
        ...preview(world, 'album', SOLD_ALBUM, query),
        tips,
      })),
  });
  await tap('不使用优惠券');
  await tap('确认支付  250Vel币');
  await count(9);
  await postOfAgreement('bottom');
  simulator.world.isServerDown = true;
  await tap('确认支付');
  // The tips come once for the price at the start and once for the price without a coupon. After
  // the failed confirmation the reason must be the last thing told.
  expect(simulator.phone.toasts).toEqual([tips, tips, '网络超时，请检查网络环境']);
});

test('another child chosen meanwhile: a sent order is told as paid, an agreement being read closes', async () => {
  const simulator = await openScreen('CommodityPay', ALBUM);
  const { phone } = simulator;
  await tap('确认支付  190Vel币');
  // Nothing has been sent yet, so the agreement can simply close with the change of the child.
  await switchChild(simulator, 302);
  expect(screen.queryByText('会员服务协议')).toBeNull();
  const orders = holdAnswers(simulator, coinPaths.POST_PAY_ORDER);
  await order(190);
  // This time the order is already out. Its result still has to reach the parent, as a toast and
  // not as a warning that something was not saved.
  await switchChild(simulator, 301);
  await orders.end();
  expect([phone.toasts.at(-1), paid(simulator)]).toEqual(['已成功支付190Vel币,请到Vel币明细查询记录', [190]]);
  expect(phone.toasts).not.toContain('当前设备或宝宝已切换，刚才的修改没有保存');
});

test('a refusal ends the matter, also when the other parent spends as much meanwhile', async () => {
  const cord = { uid: 6107, type: 'service' };
  const simulator = await openScreen('CommodityPay', cord, { scenario: 'refused-payment' });
  const { balance } = ledgerOf(simulator.world);
  await order(10);
  for (const text of ['支付失败', '商品已经下架了']) expect(screen.getByText(text)).toBeOnTheScreen();
  // The balance has fallen by 10, exactly the price, though this parent has bought nothing. A
  // check of the balance alone would take the refused order for a paid one.
  expect([balance - ledgerOf(simulator.world).balance, paid(simulator)]).toEqual([10, []]);
  await leaveResult();
  await tap('确认支付  10Vel币');
  // A clear refusal leaves no doubt behind, so the agreement opens at once and nobody is asked
  // about an earlier payment.
  expect(screen.getByText('会员服务协议')).toBeOnTheScreen();
});

test('an order that nobody knows the end of is told as that', async () => {
  const simulator = await openScreen('CommodityPay', ALBUM, { scenario: 'unclear-payment' });
  await order(190);
  expect(screen.getByText('支付异常,请联系客服咨询问题')).toBeOnTheScreen();
  await leaveResult();
  // Leaving an unclear result closes the page that paid, too, so it can't be used to order again.
  expect(simulator.phone.getScreen().layers).toEqual([]);
  // Whoever wants it again hears first that the coins are gone.
  await settle(() => simulator.phone.openEntry('coin', 'CommodityPay', ALBUM));
  expect(screen.getByText('支付成功')).toBeOnTheScreen();
  expect(paid(simulator)).toEqual([190]);
});

test('a right on offer has to be chosen, and what can not be paid can not be ordered', async () => {
  const simulator = await openScreen('CommodityPay', { uid: 6101, type: 'service' });
  // Without a right the tap only leads to a toast. Choosing one takes 100 off 1880, and 1780 is
  // what can be ordered.
  await tap('确认支付  1880Vel币');
  expect(simulator.phone.toasts).toEqual(['请选择权益']);
  await tap('再减100Vel币');
  await order(1780);
  expect(paid(simulator)).toEqual([1780]);
});

test('the agreement is read to its end, also when it needs no scrolling, before anything is ordered', async () => {
  await openScreen('CommodityPay', ALBUM);
  await tap('确认支付  190Vel币');
  expect(screen.getByRole('button', { name: '请仔细阅读（9）' })).toBeDisabled();
  // The time and the scrolling are separate conditions: when the nine seconds are over the button
  // asks for the rest of the text.
  await count(9);
  expect(screen.getByRole('button', { name: '请滑动阅读全部内容' })).toBeDisabled();
  await postOfAgreement('bottom');
  // Scrolling up again doesn't take back that the end was reached.
  await postOfAgreement('not_bottom');
  expect(screen.getByRole('button', { name: '确认支付' })).toBeEnabled();
});

describe('the coin mall', () => {
  // The offsets with which the list was asked for, in order and as text, since they come from the
  // query.
  const offsets = ({ server }: Simulator) =>
    server.requests.filter(({ path }) => path.endsWith(coinPaths.GET_MALL_OPTIONS)).map(({ query }) => query.offset);

  test('comes by pages, and again from the first one after a purchase', async () => {
    const simulator = await openScreen('MallHome');
    await settle(() => fireEvent(screen.getByText('Velko会员月卡'), 'endReached'));
    // A page holds 40 entries, so reaching the end asks for the next from offset 40.
    expect(offsets(simulator)).toEqual(['0', '40']);
    await tap('Velko会员月卡，250Vel币');
    await order(200);
    await leaveResult();
    // The purchase makes the list start over at 0. The card said 250, but 200 was paid because of
    // the coupon.
    expect(offsets(simulator)).toEqual(['0', '40', '0']);
  });

  test.each([
    ['Velko会员年卡，1980Vel币', '兑换说明'],
    ['睡前一百夜听单，680Vel币', '听单简介'],
  ])('%s leads to %s', async (name, text) => {
    await openScreen('MallHome');
    await tap(name);
    expect(screen.getByText(text)).toBeOnTheScreen();
  });

  test('what is sold out can be looked at', async () => {
    await openScreen('MallHome');
    // The card's label ends in 售罄 but still opens the description, where the button is what stops
    // the purchase.
    await tap('录音笔记云空间10GB，120Vel币，售罄');
    expect(screen.getByRole('button', { name: '商品已售罄' })).toBeDisabled();
  });

  test('a description comes with what is loaded again, and stays when another child is chosen', async () => {
    // The opener hands over which description belongs to the service. It has to survive the first
    // failed load, or the reload would have nothing to show.
    const service = { attr: { publicizeId: 4201 } };
    const simulator = await openScreen('CommodityDetail', { uid: 6102, service }, { scenario: 'server-down' });
    simulator.world.isServerDown = false;
    await tap('重新加载');
    expect(screen.getByText('兑换说明')).toBeOnTheScreen();
    await switchChild(simulator, 302);
    expect(screen.getByText('兑换说明')).toBeOnTheScreen();
  });

  test('a description that can not be had leaves the way to the payment', async () => {
    const simulator = await openScreen('CommodityDetail', { uid: 6102 }, { scenario: 'server-down' });
    simulator.world.isServerDown = false;
    // Tapped without a reload: the description is still lacking, and the payment page loads its
    // price by itself.
    await tap('立即兑换');
    expect(screen.getByText('确认支付  200Vel币')).toBeOnTheScreen();
  });
});

test("the members' area opens pages of the app, and closes itself", async () => {
  const simulator = await openScreen('TMPVIPHome');
  // Speaks for the web page of the members' area, whose messages are plain text or JSON.
  const post = (data: string) => {
    const page = screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1)!;
    const nativeEvent = { data, url: 'https://m.velko.example/forum/vip/area' };
    return settle(() => fireEvent(page, 'message', { nativeEvent }), 500);
  };
  // A message that can't be parsed must do no harm: the next one still opens its page.
  await post('not JSON');
  await post('{"code":"CoinRecord"}');
  expect(screen.getByText('Vel币记录')).toBeOnTheScreen();
  await settle(() => simulator.backButton.press());
  // A bare word and not JSON, yet it has a meaning: it closes the area.
  await post('doGoBack');
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

/*
 * Plays random but repeatable series of taps, lost answers, restarts and late charges against the
 * simulated phone, and checks after each step that no second payment went out without the parent's
 * consent. The first test covers orders paid in coins, the second one payments through the host's
 * plugin. Both wrap the way out of the app before the first action, so that their counters see
 * what is sent, and compare what the app tells with the simulator's records. The seed fixes the
 * course of a run, so one that fails can be played again.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import { ordersOf } from '~simulator/areas/store/orders';
import { moneyOrdersOf } from '~simulator/areas/store/recharge';
import type { Simulator } from '~simulator/createSimulator';
import { forgetRun, killApp } from '~simulator/testing/killApp';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';

/** Can be bought again and again, so that nothing but the app keeps a parent from paying twice. */
const MEMBERSHIP = { uid: 6102, type: 'service' };
const STEPS = 40;
/** The other parent. */
const FATHER = 1002;

/** The same throws for the same seed. */
function createDice(seed: number): (sides: number) => number {
  // The product stays below 2^53, so the arithmetic is exact. With seed 2 the first state is
  // 33614, and dice(4) gives 2. A seed of 0 would give 0 for ever.
  let state = seed;
  return (sides) => {
    state = (state * 16_807) % 2_147_483_647;
    return state % sides;
  };
}

/**
 * Watches what leaves the app: an order may only follow one without a clear end when that was told since, or the parent has
 * been asked. The next answers can get lost.
 */
function watchOrders({ server }: Simulator) {
  const request = server.request.bind(server);
  // Here open counts orders that got neither a success nor an error code, answered those confirmed
  // by their own answer, and told the times a success appeared on the screen. So told - answered
  // is how many successes were found out later.
  const orders = { answered: 0, open: 0, unasked: 0, told: 0, isAgreed: false, lost: 0 };
  server.request = async (method, url, body) => {
    const isOrder = method === 'POST' && url.includes('/orders');
    // After one lost order open is 1 and told - answered is 0, so another order without consent
    // counts as unasked. Once the app has told of the first, 1 > 1 is false and a new order is
    // fine.
    if (isOrder && orders.open > orders.told - orders.answered && !orders.isAgreed) orders.unasked++;
    // One consent covers one order.
    if (isOrder) orders.isAgreed = false;
    const answer = await request(method, url, body);
    // The server has done its work by now, just the answer is dropped. The counter falls with
    // whatever request comes by, not with orders alone.
    const isLost = orders.lost-- > 0;
    const { errCode, status } = ((!isLost && answer.answer) || {}) as { errCode?: number; status?: string };
    if (isOrder && status === 'success') orders.answered++;
    else if (isOrder && !errCode) orders.open++;
    return isLost ? { error: 408 } : answer;
  };
  return orders;
}

async function press(name: string | RegExp): Promise<void> {
  // Without such a button the step does nothing, which is what allows actions to be drawn at
  // random.
  const button = screen.queryAllByRole('button', { name }).at(-1);
  if (button) await fireEvent.press(button);
}

async function readAgreement(): Promise<void> {
  const page = screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1);
  const nativeEvent = { data: 'bottom', url: 'https://m.velko.example/fh5/article/20867' };
  if (page) await fireEvent(page, 'message', { nativeEvent });
}

async function order(): Promise<void> {
  // The first button has a price after the space, the last one is the agreement's and has the bare
  // name. Ten seconds are enough for the countdown of the agreement to run out.
  for (const act of [() => press(/^确认支付\s/), readAgreement, () => press('确认支付')]) {
    await settle(act);
    await wait(10_000);
  }
}

const FATES = ['paid', 'unclear', 'late', 'refused'] as const;

test.each([2, 3, 14, 17, 27])(
  'whatever is tapped, lost, refused or charged late, nothing is paid twice unasked (%i)',
  async (seed) => {
    KeyValueStore.getInstance().cleanAll();
    const dice = createDice(seed);
    const simulator = await openScreen('CommodityPay', MEMBERSHIP);
    const { phone, world, backButton } = simulator;
    const ledger = ledgerOf(world);
    const orders = watchOrders(simulator);
    const agree = async () => {
      // Read before the press, as the question is gone afterwards. Consent counts only if it was
      // asked for.
      orders.isAgreed = screen.queryByText('继续支付') !== null;
      await settle(() => press('继续支付'));
      await order();
    };
    // Ordering is listed twice to be drawn more often, 2 times in 12.
    const actions = [
      order,
      order,
      agree,
      () => settle(() => press(/^确认支付\s/)),
      () => settle(() => press('返回')),
      () => settle(() => press('重新加载')),
      () => settle(() => backButton.press()),
      () => killApp(simulator),
      async () => {
        orders.lost = 1 + dice(4);
      },
      async () => {
        ordersOf(world).fate = FATES[dice(FATES.length)]!;
      },
      // The balance alone doesn't tell any more whether an order was paid.
      async () => ledger.earn(400, '分享'),
      // The other parent buys the same, for as much.
      async () =>
        ledger.buy({ type: 'service', uid: 6102, name: 'Velko会员月卡', icon: '', totalFee: 200, buyer: FATHER }),
    ];
    const countPaid = () => ledger.purchases.filter(({ buyer }) => buyer !== FATHER).length;
    let isTelling = false;
    for (let step = 0; step < STEPS; step++) {
      if (phone.getScreen().layers.length > 0) await actions[dice(actions.length)]!();
      else await settle(() => phone.openEntry('coin', 'CommodityPay', MEMBERSHIP));
      await wait(600);
      const tells = screen.queryByText('支付成功') !== null;
      // A result that stays on the screen over several steps counts once, when it appears.
      if (tells && !isTelling) orders.told++;
      isTelling = tells;
      expect(orders.told).toBeLessThanOrEqual(countPaid());
      expect(orders.unasked).toBe(0);
    }
    // Whatever has happened, in the end it can be bought, or was.
    orders.lost = 0;
    ordersOf(world).fate = 'paid';
    await killApp(simulator);
    await settle(() => phone.openEntry('coin', 'CommodityPay', MEMBERSHIP));
    // A plain order is enough when nothing is in doubt. Otherwise it brings up the question that
    // agree then answers.
    await order();
    await agree();
    expect([countPaid() > 0, orders.unasked]).toEqual([true, 0]);
  },
);

const PAGES = [
  ['coin', 'RechargePay', { uid: 6001 }],
  ['coin', 'RechargePay', { uid: 6004 }],
  ['vlk', 'CommonPay', { productId: 7, price: 100 }],
] as const;

interface Payment {
  isRecharge: boolean;
  isPaid: boolean;
  /** Its end has reached the app. */
  isOver: boolean;
  /**
   * Turns false when the app is killed after the payment was started.
   */
  isHeard: boolean;
  buttons: { title: string; onPress?: () => void }[];
}

/** Watches what the host is asked to pay, as above. Its page stays until somebody presses one of its buttons. */
function watchPayments({ native, phone }: Simulator) {
  const { pay } = native.RechargePlugin!;
  const payments = { started: [] as Payment[], unasked: 0, isAgreed: false };
  native.RechargePlugin!.pay = (...order: Parameters<NonNullable<typeof pay>>) => {
    const isRecharge = typeof order[0] === 'object';
    // Recharges and other payments are judged apart: an open one of one kind doesn't forbid one of
    // the other.
    const isOpen = payments.started.some((known) => known.isRecharge === isRecharge && !known.isOver);
    if (isOpen && !payments.isAgreed) payments.unasked++;
    payments.isAgreed = false;
    pay!(...order);
    // The buttons have to be taken before the dialog is put away. Without the dialog the app can
    // be used while the payment is pending, and endPayment presses a kept button later.
    const { buttons } = phone.getScreen().dialog!;
    payments.started.push({ isRecharge, isPaid: false, isOver: false, isHeard: true, buttons });
    phone.change({ dialog: null });
  };
  return payments;
}

test.each([21, 26, 85, 99, 128])(
  'nor is any money, whenever the host tells how a payment has ended (%i)',
  async (seed) => {
    KeyValueStore.getInstance().cleanAll();
    forgetRun();
    const dice = createDice(seed);
    const simulator = await openScreen('RechargePay', PAGES[0][2], { platform: 'android' });
    const { phone, world, backButton } = simulator;
    const payments = watchPayments(simulator);
    const before = ledgerOf(world).recharges.length;
    const endPayment = async () => {
      const waiting = payments.started.filter(({ buttons }) => buttons.length > 0);
      // An index of 0 or 1 picks one of the two oldest payments. With a single one waiting, a 1
      // falls back to that one.
      const payment = waiting[dice(2)] ?? waiting.at(-1);
      // One that the app can't hear of any more can only be paid in silence.
      const isHeard = payment?.isHeard === true && dice(3) > 0;
      const button = isHeard ? payment.buttons[dice(payment.buttons.length)] : payment?.buttons.at(-1);
      if (!payment || !button) return;
      moneyOrdersOf(world).areSilent = !isHeard;
      // A payment that ends as 结果不明 is paid but not over, so the next one of its kind needs
      // consent until a success is told.
      payment.isPaid = ['支付', '结果不明'].includes(button.title);
      payment.isOver = isHeard && ['支付', '取消'].includes(button.title);
      // Emptied so that the same payment is not ended a second time.
      payment.buttons = [];
      await settle(() => button.onPress?.());
    };
    const actions = [
      () => settle(() => press(/^确认支付\s/)),
      () => settle(() => press(/^确认支付\s/)),
      async () => {
        payments.isAgreed = screen.queryByText('继续支付') !== null;
        await settle(() => press('继续支付'));
      },
      endPayment,
      endPayment,
      () => wait(10_000),
      () => settle(() => press('取消')),
      () => settle(() => press('返回')),
      () => settle(() => backButton.press()),
      async () => {
        await killApp(simulator);
        // What ends from now on it never hears.
        for (const payment of payments.started) payment.isHeard = false;
      },
    ];
    let [told, toasted, isTelling] = [0, 0, false];
    for (let step = 0; step < 2 * STEPS; step++) {
      if (phone.getScreen().layers.length > 0) await actions[dice(actions.length)]!();
      else {
        const [entry, page, params] = PAGES[dice(PAGES.length)]!;
        await settle(() => phone.openEntry(entry, page, params));
      }
      await wait(600);
      const tells = screen.queryByText(/^充值.*请到充值记录查看详情$/) !== null;
      const toasts = phone.toasts.filter((text) => text === '充值成功').length;
      // Both kinds of news can come in one step: with the toasts up from 1 to 2 and the text just
      // appeared, news is 2.
      const news = toasts - toasted + Number(tells && !isTelling);
      [isTelling, toasted, told] = [tells, toasts, told + news];
      // The news doesn't say which payment it means, so the oldest paid recharges that are still
      // open are taken as over, as many as there were news.
      for (const payment of payments.started
        .filter((one) => one.isRecharge && one.isPaid && !one.isOver)
        .slice(0, news)) {
        payment.isOver = true;
      }
      expect(told).toBeLessThanOrEqual(ledgerOf(world).recharges.length - before);
      if (screen.queryByText('已支付'))
        expect(payments.started.some((one) => !one.isRecharge && one.isPaid)).toBe(true);
      expect(payments.unasked).toBe(0);
    }
    // Keeps a run from passing just because no payment was ever started.
    expect(payments.started.length).toBeGreaterThan(0);
  },
);

import { fireEvent, screen } from '@testing-library/react-native';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, wait } from '~simulator/testing/openScreen';

/** Can be bought again and again, so that nothing but the app keeps a parent from paying twice. */
const MEMBERSHIP = { uid: 6102, type: 'service' };
const STEPS = 40;

/** The same throws for the same seed. */
function createDice(seed: number): (sides: number) => number {
  let state = seed;
  return (sides) => {
    state = (state * 16_807) % 2_147_483_647;
    return state % sides;
  };
}

/** The server does what it is asked for, but its next answers get lost. */
function makeLosing({ server }: Simulator): (answers: number) => void {
  const request = server.request.bind(server);
  let left = 0;
  server.request = async (method, url, body) => {
    const answer = await request(method, url, body);
    return left-- > 0 ? { error: 408 } : answer;
  };
  return (answers) => {
    left = answers;
  };
}

async function press(name: string | RegExp): Promise<void> {
  const button = screen.queryAllByRole('button', { name }).at(-1);
  if (button) await fireEvent.press(button);
}

async function readAgreement(): Promise<void> {
  const page = screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1);
  const nativeEvent = { data: 'bottom', url: 'https://m.velko.example/fh5/article/20867' };
  if (page) await fireEvent(page, 'message', { nativeEvent });
}

async function order(): Promise<void> {
  for (const act of [() => press(/^确认支付\s/), readAgreement, () => press('确认支付')]) {
    await settle(act);
    await wait(10_000);
  }
}

test.each([1, 8, 9, 10, 13])('whatever is tapped and lost, each payment is told before the next (%i)', async (seed) => {
  KeyValueStore.getInstance().cleanAll();
  const dice = createDice(seed);
  const simulator = await openScreen('CommodityPay', MEMBERSHIP);
  const { phone, world, backButton } = simulator;
  const loseAnswers = makeLosing(simulator);
  const actions = [
    order,
    order,
    () => settle(() => press(/^确认支付\s/)),
    () => settle(() => press('返回')),
    () => settle(() => press('重新加载')),
    () => settle(() => backButton.press()),
    async () => loseAnswers(1 + dice(4)),
    // The balance alone doesn't tell any more whether an order was paid.
    async () => ledgerOf(world).earn(5, '分享'),
  ];
  const countPaid = () => ledgerOf(world).purchases.length;
  let told = 0;
  let isTelling = false;
  for (let step = 0; step < STEPS; step++) {
    const paid = countPaid();
    if (phone.getScreen().layers.length > 0) await actions[dice(actions.length)]!();
    else await settle(() => phone.openEntry('coin', 'CommodityPay', MEMBERSHIP));
    await wait(600);
    if (countPaid() > paid) expect(paid).toBe(told);
    const tells = screen.queryByText('支付成功') !== null;
    if (tells && !isTelling) told++;
    isTelling = tells;
  }
  expect(countPaid()).toBeGreaterThan(0);
  expect(told).toBeLessThanOrEqual(countPaid());
});

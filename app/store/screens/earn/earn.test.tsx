/*
 * Runs the coin pages against a simulated server, phone and host. The tests press what a user can
 * see or hear by its label, then check texts, toasts, opened pages and requests. A table covers
 * short errands that start on one screen; longer stories are tests of their own: buying an album,
 * the daily sign-in, single tasks, and pages whose data is missing or refused. A scenario or
 * `prepare` sets up the simulator for the opening, and some tests change its world or the clock
 * afterwards to see how the page reacts.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { coinPaths } from '@/domain/coins/coinPaths';
import { commonPaths } from '@/domain/shared/commonPaths';
import { DApplication } from '@/framework';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import { SOLD_ALBUM } from '~simulator/areas/store/storeArea';
import type { Simulator } from '~simulator/createSimulator';
import { oldRefuse } from '~simulator/server/answers';
import { later, press, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { openTask } from '../../flows/openTask';

/** Nobody has allowed the app's notices. */
const FORBIDDEN = {
  prepare: ({ world }: Simulator) => void (world.phone.permissions.notifications = 'refusedForGood'),
};

/** The host may ask again for a share. */
const INVITED = {
  // `askNothing` below gives the opposite answer to the same question.
  prepare: ({ native }: Simulator) =>
    void (native.VLKNativePlugin.isDateExpireOfShowOpenNotificationAlert = () => Promise.resolve(true)),
};

/**
 * The numbers fit together: 30 bought and 20 given coins make 50. The gift has no `name`, so the
 * page must derive its origin from the expiry date: 2029 less two years gives the 2027 that the
 * errand looks for.
 */
const countCoins = ({ server }: Simulator) =>
  server.on('GET', coinPaths.GET_COIN_RECORD, () => ({
    errCode: 0,
    records: [],
    allPoints: 50,
    purchasePoints: 30,
    willExpirePoints: 20,
    willExpirePointsDetail: [{ expireDate: '2029-12-31 23:59:59', points: 20 }],
  }));

// Each errand names the screen, the presses in order, what must be seen afterwards and, where
// needed, how the simulator is set up. A regular expression is used where the label also holds
// parts that the errand doesn't fix, such as the date of a day cell.
testErrands([
  ['CoinHome', [], { shows: '您有 120 Vel币将于' }],
  ['CoinHome', ['充值Vel币'], { opens: 'RechargeHome' }],
  ['CoinHome', [press(/可以签到/)], { shows: '已连续签到 4 天', toasts: ['签到成功'] }],
  [
    'CoinHome',
    ['签到领Vel币'],
    { toasts: ['签到失败'] },
    {
      // An `errCode` of 0 isn't enough for a success: with `repeated` as its data, the sign-in has
      // to be reported as failed.
      prepare: ({ server }) =>
        server.on('POST', commonPaths.POST_MISSION_COMMIT_TASK, () => ({ errCode: 0, data: 'repeated' })),
    },
  ],
  ['CoinHome', ['开启提醒'], { shows: 'Velko 的通知' }, FORBIDDEN],
  ['CoinHome', [later(1500), '去开通'], { shows: 'Velko 的通知' }, FORBIDDEN],
  ['CoinHome', [later(1500), '去赚Vel币'], { opens: 'CommonFriendRecommend' }, INVITED],
  ['CoinHome', [], { shows: '读一篇育儿文章 ( 0 / 3 )' }],
  ['CoinHome', ['Vel币商城 全部商品'], { opens: 'MallHome' }],
  ['CoinHome', ['Velko会员月卡，250Vel币'], { opens: ['CommodityPay', { uid: 6102 }], shows: '开通后不能退款。' }],
  ['CoinHome', ['读一篇育儿文章，0/3，+2'], { opens: 'MissionScorePublicizeTask', shows: '读一篇育儿文章' }],
  ['CoinHome', ['成长任务 全部任务'], { opens: 'MissionScoreAllTask', shows: '连续陪伴第12周' }],
  [
    'CoinRecord',
    [],
    { shows: '我的Vel币 50 购买30Vel币 永久有效 获赠20Vel币 查看有效期 2027年获赠20Vel币' },
    { prepare: countCoins },
  ],
  ['CoinRecord', ['说明'], { opens: ['AppActiveH5Home', { title: 'Vel币明细' }] }],
  ['CoinRecord', [press(/查看有效期$/)], { shows: '查看有效期 Vel币记录' }],
]);

/**
 * Several web views may be mounted, so the last one in the tree is taken. If there is none, this
 * gives `undefined` in spite of the `!`.
 */
const webView = () => screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1)!;

test('the rules are those of the coins', async () => {
  await openScreen('CoinHome');
  await tap('规则');
  expect(webView().props.newSource.uri).toContain('/help/coins');
});

/**
 * Plays the part of the web page in the payment: it lets nine seconds pass, posts the message
 * `bottom` to the web view and then confirms. The web view must already be there when this is
 * called, because it is looked up before the waiting.
 */
async function agree(): Promise<void> {
  const page = webView();
  const url = 'https://m.velko.example/fh5/article/20867';
  await wait(9000);
  await settle(() => fireEvent(page, 'message', { nativeEvent: { data: 'bottom', url } }));
  await tap('确认支付');
}

const goBack = ({ backButton }: Simulator) => settle(() => backButton.press());

// The balance can be followed through the whole story: 45, and 5 for the sign-in make 50; a
// recharge of 300 makes 350; the album for 190 leaves 160. A change to the scenario's balance or
// to a price shifts all the later numbers.
test('from the sign-in to an album: too few coins, a recharge, a coupon, and every page knows', async () => {
  const simulator = await openScreen('CoinHome', {}, { scenario: 'few-coins', platform: 'android' });
  const { phone, world } = simulator;
  expect(screen.getByText('45')).toBeOnTheScreen();
  await tap('签到领Vel币');
  expect(screen.getByText('50')).toBeOnTheScreen();

  // The host's page of the album leads on.
  await settle(() => phone.openEntry('coin', 'CommodityPay', { uid: SOLD_ALBUM, type: 'album' }));
  // 50 coins don't cover the price of 190, so paying is barred until the recharge.
  expect(screen.getByRole('button', { name: '确认支付  190Vel币' })).toBeDisabled();
  await tap('余额不足，请充值');
  await tap('300Vel币，30元');
  await tap('确认支付  ￥30');
  await tap('确认支付  30元');
  await tap('支付');
  await goBack(simulator);
  // The coin home under the payment has heard of it, too.
  expect(screen.getAllByText('350')).toHaveLength(2);
  await goBack(simulator);

  expect(screen.getByText('Vel币余额：350')).toBeOnTheScreen();
  await tap('确认支付  190Vel币');
  await agree();
  await goBack(simulator);
  expect(screen.getByText('160')).toBeOnTheScreen();
  expect(ledgerOf(world).owns('album', SOLD_ALBUM)).toBe(true);
  await tap('明细');
  // The list must hold a line for the purchase, the recharge and the sign-in. A text may occur
  // more than once, so the first match is enough.
  for (const text of ['-190Vel币', '充值300Vel币', '每日签到']) expect(screen.getAllByText(text)[0]).toBeOnTheScreen();
  // `fireEvent` climbs from the row to the nearest ancestor that handles `onEndReached`, which is
  // the list. The next request must start at 20, the page size set in `CoinRecordController`; it
  // is a string because it is read from the query.
  await settle(() => fireEvent(screen.getByText('-190Vel币'), 'endReached'));
  expect(simulator.server.requests.at(-1)?.query.offset).toBe('20');
});

/** The page may not ask whether it shall remind. */
const askNothing = ({ native }: Pick<Simulator, 'native'>) => {
  native.VLKNativePlugin.isDateExpireOfShowOpenNotificationAlert = async () => false;
};

describe('the daily sign-in', () => {
  test('is done by itself when the page is opened for it, and once', async () => {
    const simulator = await openScreen('CoinHome', { isAlert: true });
    expect(simulator.phone.toasts).toEqual(['签到成功']);
    expect(screen.queryByText('签到领Vel币')).toBeNull();
    // The event makes the page refresh while `isAlert` is still set. An unchanged list of toasts
    // shows that this didn't sign in a second time.
    await settle(() => DApplication.emit('updateMissionScorePoints'));
    expect(simulator.phone.toasts).toEqual(['签到成功']);
    await tap('收起');
    expect(screen.getByText(/明日签到得/)).toBeOnTheScreen();
  });

  test('begins folded when it was done before', async () => {
    const simulator = await openScreen('CoinHome', { isAlert: true }, { scenario: 'signed-in' });
    // `isAlert` asks for a sign-in here too, but as today's is done, nothing may be written to the
    // server.
    expect(simulator.server.writes).toBe(0);
    await tap('明日签到得5Vel币，展开');
    expect(screen.getByText('收起')).toBeOnTheScreen();
  });

  test('that failed can be tried again', async () => {
    const simulator = await openScreen('CoinHome', {}, { scenario: 'writes-refused', prepare: askNothing });
    await tap('签到领Vel币');
    expect(simulator.phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
    // Lifting the refusal in the running world lets the second press succeed without the page
    // being opened anew.
    simulator.world.areWritesRefused = false;
    await tap('签到领Vel币');
    expect(simulator.phone.toasts.at(-1)).toBe('签到成功');
  });

  test('is known to be done when only its answer was lost, and open again the next day', async () => {
    // The spy has to be in place before the screen opens, or it would miss the listeners that are
    // added while mounting.
    const watched = jest.spyOn(AppState, 'addEventListener');
    const simulator = await openScreen('CoinHome', {}, { prepare: askNothing });
    loseAnswers(simulator);
    await tap('签到领Vel币');
    // The button is gone although no answer arrived, so the page must have found out in another
    // way that the sign-in counted.
    expect(screen.queryByText('签到领Vel币')).toBeNull();
    jest.setSystemTime(Date.now() + 24 * 3_600_000);
    // Nothing brings the app to the foreground here, so the recorded listeners are called by hand
    // with `active`. That makes the page notice the clock, which was just moved on by 24 hours.
    await settle(() => watched.mock.calls.forEach(([, listen]) => listen('active')));
    await tap('签到领Vel币');
    expect(simulator.phone.toasts.at(-1)).toBe('签到成功');
  });

  test('is offered for the server’s day, which can begin before the phone’s, and not twice until it is counted', async () => {
    const days = [
      { uid: 6, day: '2027-01-06', status: 'finished' },
      { uid: 7, day: '2027-01-07', status: 'normal' },
    ];
    // This same answer is given again after the sign-in, with the 7th still `normal`. That the
    // button vanishes nevertheless shows that the page remembers what it has signed.
    const answer = { errCode: 0, points: 5, signInTask: { tasks: days } };
    const prepare = (simulator: Simulator) => {
      askNothing(simulator);
      simulator.server.on('GET', coinPaths.GET_MY_TASK, () => answer);
    };
    await openScreen('CoinHome', {}, { prepare });
    await tap('签到领Vel币');
    expect(screen.queryByText('签到领Vel币')).toBeNull();
  });

  test('of a day that has ended by its answer leaves the new day open', async () => {
    // Months count from 0, so this is 6 January, two seconds before midnight. The sign-in is sent
    // on the 6th and answered at three seconds past midnight on the 7th; it must not count for the
    // 7th.
    jest.setSystemTime(new Date(2027, 0, 6, 23, 59, 58));
    const simulator = await openScreen('CoinHome', {}, { prepare: askNothing });
    // The answers must be held before the press, or the sign-in would be answered while it is
    // still the 6th.
    const answers = holdAnswers(simulator, commonPaths.POST_MISSION_COMMIT_TASK);
    await tap('签到领Vel币');
    jest.setSystemTime(new Date(2027, 0, 7, 0, 0, 3));
    await answers.end();
    expect(screen.getByText('签到领Vel币')).toBeOnTheScreen();
  });
});

describe('a task', () => {
  // The recharge records merely serve as a page to start from. `openTask` is called directly with
  // the newest route's page, and `task` is spread last so that a case can replace the default
  // `uid` or `status`.
  const open = async (task: object, scenario?: 'novice-guides') => {
    const simulator = await openScreen('RechargeRecord', {}, { scenario });
    const page = [...DApplication.getRouteMap().values()].at(-1)!;
    await settle(() => void openTask(page, { uid: 5, status: 'normal', ...task }, 'newbie'));
    return simulator;
  };
  const topPage = ({ phone }: Simulator) => phone.getScreen().layers.at(-1);

  // An expected `undefined` means that the top layer has no code, so no page was opened.
  test.each([
    ['without an article opens its page', { jump: { code: 'MainHome' } }, 'MainHome'],
    ['with a guide that can not run does nothing', { guideId: 7, guideJump: { code: 'MainHome' } }, undefined],
    ['without anything to open does nothing', { publicizeId: 0 }, undefined],
  ])('%s', async (_title, task, code) => {
    const top = topPage(await open(task));
    expect(top && 'code' in top ? top.code : undefined).toBe(code);
  });

  // A task that is already `finished` must ask first. The guide starts once that is confirmed, and
  // it starts on the main page with `isGuide` set.
  test('leads through its guide, again only when the parent wants it', async () => {
    const simulator = await open(
      { guideId: 119, status: 'finished', guideJump: { code: 'QiYuService' } },
      'novice-guides',
    );
    expect(screen.getByText('该任务已完成, 是否需要重新引导')).toBeOnTheScreen();
    await tap('确定');
    expect(topPage(simulator)).toMatchObject({ code: 'MainHome', params: { isGuide: true } });
  });
});

// `allPoints` is missing and there are no records, yet the header with the bought coins has to
// stand together with the text for an empty list.
test('without a balance the bought coins are told all the same', async () => {
  const answer = { errCode: 0, records: [], total: 0, purchasePoints: 30 };
  const prepare = ({ server }: Simulator) => server.on('GET', coinPaths.GET_COIN_RECORD, () => answer);
  await openScreen('CoinRecord', {}, { prepare });
  for (const text of ['购买30Vel币', '呀，木有Vel币记录～']) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a mall whose goods can’t be read says why', async () => {
  // The refusal's own message, not a general one, must reach the user as a toast.
  const prepare = ({ server }: Simulator) =>
    server.on('GET', coinPaths.GET_MALL_OPTIONS, () => oldRefuse(5003, '商城正在维护'));
  const { phone } = await openScreen('CoinHome', {}, { prepare });
  expect(phone.toasts).toEqual(['商城正在维护']);
});

test('a closed mall leaves the page without it, and a page that failed can be loaded again', async () => {
  const simulator = await openScreen(
    'CoinHome',
    {},
    {
      // The features are answered successfully but with empty data, which has to count as a closed
      // mall.
      prepare: ({ server }) => server.on('GET', coinPaths.GET_APP_FEATURE, () => ({ errCode: 0, data: {} })),
    },
  );
  expect(screen.getByText('每日任务')).toBeOnTheScreen();
  expect(screen.queryByText('Vel币商城')).toBeNull();
  // The server goes down after the first load, so the refresh that follows fails. The tasks loaded
  // before must stay on the page.
  simulator.world.isServerDown = true;
  await settle(() => DApplication.emit('updateMissionScorePoints'));
  expect(screen.getByText('每日任务')).toBeOnTheScreen();
});

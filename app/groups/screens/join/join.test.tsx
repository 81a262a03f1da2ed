/*
 * Follows families through joining a group, free or with punch coupons, and through the pages
 * around it, the outline and the picture to share. A table of short errands comes first, then
 * stories about choosing coupons, prices that change, and payments whose answer is late, lost or
 * refused. Those replace single answers of the simulated server and then compare what the parent
 * is told with what the wallet and the book of the world really hold.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { coinPaths } from '@/domain/coins/coinPaths';
import { tellPages } from '@/framework/loading/pageNews';
import { KeyValueStore } from '@/framework/storage/KeyValueStore';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import { ENGLISH_CAMP, findGroup, NEW_YEAR, SCIENCE } from '~simulator/areas/groups/catalogue';
import { bookOf } from '~simulator/areas/groups/GroupBook';
import { punchIn } from '~simulator/areas/groups/punchIn';
import { createPunchCoupon, walletOf } from '~simulator/areas/store/coupons';
import type { Simulator } from '~simulator/createSimulator';
import { changeAppState } from '~simulator/testing/appState';
import { later, readScreen, testErrands, topPage } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { killApp } from '~simulator/testing/killApp';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import type { World } from '~simulator/world/World';

// What is stored outlives the page and even the app, so without this a test could start with what
// another one left behind.
afterEach(() => KeyValueStore.getInstance().cleanAll());

const CAMP = { type: 'PAY', groupType: PunchType.course, mUid: ENGLISH_CAMP, scheduleId: ENGLISH_CAMP + 3000 };
/**
 * A piece of the path, used to recognise requests for the price and to build the full path of a
 * handler.
 */
const PRICE = 'service/detail/punchCourse';

/**
 * Counts over the whole wallet, so a group that costs two coupons and was paid twice would show up
 * as 4.
 */
const usedCoupons = (world: World) =>
  walletOf(world).coupons.filter(({ category, isUsed }) => category === 'punch' && isUsed).length;

/**
 * The button for the notes has its countdown in its name and can be found under this one only when
 * it has reached 0.
 */
const JOIN_FREE = ['免费加入', later(4000), '我已确认 (0)'];

// The toast of the Android row is not the 保存成功 of the controller, which keeps silent there; it
// comes from the host.
testErrands([
  ['GroupOutline', ['第2天 英文儿歌：动物歌 第3集'], { shows: '播放 英文儿歌：动物歌 第3集' }],
  ['GroupOutline', [], { shows: '大约10分钟 试听 第4天' }],
  ['CommonImage', ['保存到相册'], { toasts: ['保存到相册成功'] }, { platform: 'android' }],
  [
    'CommonImage',
    ['保存到相册'],
    { toasts: ['请在手机设置中允许访问照片'] },
    { prepare: ({ world }) => void (world.phone.permissions.photos = 'refusedForGood') },
  ],
  ['CommonImage', ['返回'], { opens: ['', {}] }],
  ['CommonImage', ['分享', '朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }],
  ['GroupPurchase', [], { shows: '报名费用:2张打卡券' }],
  ['GroupPurchase', ['购买打卡券'], { opens: 'CommodityPay', shows: '打卡券一张' }],
  [
    'GroupPurchase',
    JOIN_FREE,
    { to: 'daily-courses/5560/free-join' },
    { params: { type: 'FREE', groupType: 'daily', mUid: 5560 } },
  ],
  [
    'GroupPurchase',
    JOIN_FREE,
    { to: `activities/${NEW_YEAR}/free-join` },
    { params: { type: 'FREE', groupType: 'activity', mUid: NEW_YEAR } },
  ],
]);

/** The places of the coupons that are chosen. */
const chosen = (): number[] => {
  const checked = screen.queryAllByRole('checkbox', { checked: true });
  // flatMap drops the empty lists, so only the places of ticked rows remain: with the second and
  // fourth of five ticked the result is [1, 3]. The order is that of the rows, not that of the
  // presses.
  return screen.getAllByRole('checkbox').flatMap((row, index) => (checked.includes(row) ? index : []));
};

const choose = (index: number) => settle(() => fireEvent.press(screen.getAllByRole('checkbox')[index]!));

/**
 * Pays the full price of two coupons and waits until the notes can be confirmed. The name of the
 * first button contains the price, so this fails if the page asks for another one.
 */
async function confirmPayment(): Promise<void> {
  await tap('确认支付2张打卡券');
  await wait(4000);
  await tap('我已确认 (0)');
}

test('a parent joins a course with punch coupons and binds it to a schedule, and the child punches in', async () => {
  const simulator = await openScreen('GroupCourseDetail', { uid: ENGLISH_CAMP });
  const { world, phone } = simulator;
  await tap('付费加入');
  await confirmPayment();
  expect(phone.toasts).toContain('购买成功!');
  // Two coupons are the price of the group, and no more than these may be gone.
  expect(usedCoupons(world)).toBe(2);

  await tap('去绑定');
  await tap('添加时间段');
  await tap('开始时间');
  await tap('确定');
  await tap('确定');
  await tap('完成');
  expect(screen.getByText(/21天英语启蒙打卡营/)).toBeOnTheScreen();

  // Joining and binding are proved by use: the punch has to reach this very course, and the page
  // opened afresh has to count the day.
  expect(punchIn(world)).toContain('21天英语启蒙打卡营');
  await settle(() => phone.openEntry('group', 'GroupCourseDetail', { uid: ENGLISH_CAMP }));
  expect(screen.getByText('今日已打卡，累计1天')).toBeOnTheScreen();
  await tap('已设置日程');
  expect(topPage(simulator)[0]).toBe('SchedulePlanList');
  await settle(() => phone.openEntry('group', 'GroupList'));
  await tap('查看日程');
  expect(topPage(simulator)[0]).toBe('SchedulePlanList');
});

test('coupons are chosen one by one, never more than it takes; without enough nobody can pay', async () => {
  const { phone, server } = await openScreen('GroupPurchase', CAMP);
  expect(readScreen()).toContain('付费加入的打卡券不退还 确认支付2张打卡券');
  // The page opens with enough coupons ticked to pay the price.
  expect(chosen()).toEqual([0, 1]);
  // A third coupon is refused and not swapped for one of the others; the parent has to untick one
  // first.
  await choose(2);
  expect(phone.toasts).toEqual(['已选择足够的打卡券']);
  await choose(0);
  await choose(1);
  // An empty choice is told to the server by a flag of its own, with no ids beside it, and is not
  // filled up again: nothing is ticked afterwards.
  expect(server.requests.at(-1)?.query).toMatchObject({ disableCoupon: 'true' });
  expect(server.requests.at(-1)?.query.selectedCouponIds).toBeUndefined();
  expect(chosen()).toEqual([]);
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeDisabled();
  await choose(4);
  await choose(3);
  // Ticked as 4 and then 3, but read from the top of the list.
  expect(chosen()).toEqual([3, 4]);
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeEnabled();
});

test('a price that could not be read is read again', async () => {
  const { world } = await openScreen('GroupPurchase', CAMP, { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeEnabled();
});

test('nobody pays for a choice that has no price yet, and a price that can’t be had takes the choice back', async () => {
  const simulator = await openScreen('GroupPurchase', CAMP);
  // Holds back the price, so that the page can be looked at between a new choice and its answer.
  const prices = holdAnswers(simulator, PRICE);
  await choose(0);
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeDisabled();
  simulator.world.isServerDown = true;
  await choose(2);
  await prices.end();
  // The choice goes back to the last one that had a price. The states in between, first [1] and
  // then [1, 2], must not stay.
  expect(chosen()).toEqual([0, 1]);
});

test('nobody pays another price than the one they were asked about', async () => {
  const { phone, server } = await openScreen('GroupPurchase', CAMP);
  // Opens the notes while the price is still 2, which is the price the parent agrees to.
  await tap('确认支付2张打卡券');
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    const reply = await request(method, url, body);
    const answer = reply.answer as { trade?: object };
    // Only the price is changed, to 3, and only in answers about the price; the rest of the trade
    // stays as it was.
    return url.includes(PRICE) ? { answer: { ...answer, trade: { ...answer.trade, price: 3 } } } : reply;
  };
  // Makes the page read the price again while the notes lie open.
  await settle(() => tellPages('doubt'));
  await wait(4000);
  await tap('我已确认 (0)');
  // No writes at all: the order is held back before it reaches the server, not cancelled
  // afterwards.
  expect([phone.toasts, server.writes]).toEqual([['价格有变化，请重新确认'], 0]);
  expect(screen.getByRole('button', { name: '确认支付3张打卡券' })).toBeEnabled();
});

test('who comes back to the open notes can confirm them before the price has been read again', async () => {
  const simulator = await openScreen('GroupPurchase', CAMP);
  await tap('确认支付2张打卡券');
  // The countdown is over before the app goes to the background, so the button can be pressed as
  // soon as the parent is back.
  await wait(4000);
  changeAppState('background');
  // Three minutes away, after which the page reads the price again on its return. That answer is
  // then held, so the confirmation comes first.
  await wait(180_000);
  const prices = holdAnswers(simulator, PRICE);
  await settle(() => changeAppState('active'));
  await tap('我已确认 (0)');
  await prices.end();
  // The confirmation is not lost while the price is being read: once the answer is there and the
  // price is still the same, the payment goes through.
  expect([simulator.phone.toasts, usedCoupons(simulator.world)]).toEqual([['购买成功!'], 2]);
});

test('a payment whose answer was lost has taken the child in all the same, and isn’t paid twice', async () => {
  const { world, server, phone } = await openScreen('GroupPurchase', CAMP);
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    // The order is carried out before its answer is replaced by a timeout, so the coupons are
    // spent although the page hears of a failure.
    const answer = await request(method, url, body);
    return method === 'POST' && url.includes('/orders') ? { error: 408 } : answer;
  };
  await confirmPayment();
  // No timeout is shown, only the success, because the page finds out that the child is in.
  expect(phone.toasts).toEqual(['购买成功!']);
  expect(usedCoupons(world)).toBe(2);
});

test.each([
  ['tries again', () => tap('确认支付2张打卡券')],
  ['goes back', () => tap('返回')],
])(
  'the network is gone while a family pays: a parent who %s finds the child in, and nothing is paid twice',
  async (_what, act) => {
    const { world, server, phone } = await openScreen('GroupCourseDetail', { uid: ENGLISH_CAMP });
    await tap('付费加入');
    const request = server.request.bind(server);
    server.request = async (method, url, body) => {
      if (method === 'POST' && url.includes('/orders')) {
        // The order goes through first, and only then is the network cut. This request and those
        // after it end in 408, so the page can't find out that the child is in.
        await request(method, url, body);
        world.isServerDown = true;
      }
      return world.isServerDown ? { error: 408 } : request(method, url, body);
    };
    await confirmPayment();
    // The same message may come more than once, so only the kinds of toasts are compared. A
    // success among them would be a claim the page has no proof for.
    expect(new Set(phone.toasts)).toEqual(new Set(['网络超时，请检查网络环境']));
    world.isServerDown = false;
    // Trying again and going back both have to notice the finished payment, now that the server
    // answers.
    await act();
    expect(screen.getByText('去绑定')).toBeOnTheScreen();
    expect(usedCoupons(world)).toBe(2);
  },
);

test('a payment without an answer that is charged later is asked about, and not paid twice', async () => {
  const simulator = await openScreen('GroupPurchase', CAMP, { scenario: 'late-payment' });
  await confirmPayment();
  // The app ends and starts anew, so the open question about the payment has to be remembered
  // beyond the memory of the page.
  await killApp(simulator);
  await settle(() => simulator.phone.openEntry('group', 'GroupPurchase', CAMP));
  await tap('确认支付2张打卡券');
  expect(screen.getByText('上次的购买可能已经支付成功，请先查看我的打卡，以免重复支付')).toBeOnTheScreen();
  // Declining leaves the payment open, which gives the late charge time to arrive during the wait
  // below.
  await tap('取消');
  await wait(3000);
  await tap('确认支付2张打卡券');
  // This press finds the first payment charged and reports it. A second order would have brought
  // the count to 4.
  expect([simulator.phone.toasts.at(-1), usedCoupons(simulator.world)]).toEqual(['购买成功!', 2]);
});

test('a payment without an answer is not taken for that of another child who is in already', async () => {
  const prepare = ({ world }: Simulator) => {
    // The other child joins the same course under the same schedule, so only the child tells the
    // two cases apart. The one who pays is made current again before the page opens.
    world.currentBabyId = 304;
    bookOf(world).join(findGroup(PunchType.course, ENGLISH_CAMP)!, true, CAMP.scheduleId);
    world.currentBabyId = 301;
  };
  const simulator = await openScreen('GroupPurchase', CAMP, { scenario: 'late-payment', prepare });
  await confirmPayment();
  await switchChild(simulator, 304);
  // The child who is in already must not settle the open payment of the first one.
  expect(simulator.phone.toasts).not.toContain('购买成功!');
  await switchChild(simulator, 301);
  await settle(() => simulator.phone.openEntry('group', 'GroupPurchase', CAMP));
  await tap('确认支付2张打卡券');
  // After switching back, the payment is still open for the child it was made for, so the parent
  // is asked before paying again.
  expect(screen.getByText(/^上次的购买可能已经支付成功/)).toBeOnTheScreen();
});

test.each([
  ['closed', '支付失败!'],
  // It may be paid a moment later.
  ['processing', '未收到支付结果，如已付款请勿重复支付'],
])('a payment that is %s says so and can be tried again', async (status, text) => {
  const { server, phone, world } = await openScreen('GroupPurchase', CAMP);
  // The errCode is 0 in both cases, so the page has to go by the status and may not take an answer
  // without an error for a payment.
  server.on('POST', coinPaths.POST_PAY_ORDER, () => ({ errCode: 0, status }));
  await confirmPayment();
  expect(phone.toasts).toEqual([text]);
  expect(usedCoupons(world)).toBe(0);
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeEnabled();
});

test('why nothing was paid stays to be read, also when the group is gone by now', async () => {
  const { server, phone } = await openScreen('GroupPurchase', CAMP);
  server.on('POST', coinPaths.POST_PAY_ORDER, () => {
    // The price disappears in the same moment as the order is refused, so reading the page again
    // fails too.
    server.on('GET', coinPaths.GET_SERVICE_DETAIL + PRICE, () => ({ errCode: 404, msg: '内容不存在' }));
    return { errCode: 404, msg: '小组已经停止报名' };
  });
  await confirmPayment();
  // Just one toast, the reason for the refusal. The 内容不存在 of the later read must not be put on top
  // of it.
  expect(phone.toasts).toEqual(['小组已经停止报名']);
});

test('a family that buys the coupons it lacks one after the other can pay with them', async () => {
  const { world, backButton } = await openScreen('GroupPurchase', CAMP, { scenario: 'no-punch-coupons' });
  // The coupons that must be ticked after each purchase: one after the first, both after the
  // second.
  for (const ticked of [[0], [0, 1]]) {
    await tap('购买打卡券');
    // Puts the coupon straight into the wallet instead of paying for it; what counts here is that
    // the page notices it when the parent comes back.
    walletOf(world).coupons.push(createPunchCoupon());
    await settle(() => backButton.press());
    expect(chosen()).toEqual(ticked);
  }
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeEnabled();
});

test('a family without punch coupons can buy one', async () => {
  await openScreen('GroupPurchase', CAMP, { scenario: 'no-punch-coupons' });
  expect(screen.getByRole('button', { name: '确认支付2张打卡券' })).toBeDisabled();
  await tap('购买打卡券');
  expect(screen.getByText('打卡券一张')).toBeOnTheScreen();
});

test('a free join asks first; a refusal is said, and the next try works', async () => {
  const params = { type: 'FREE', groupType: PunchType.course, mUid: SCIENCE, scheduleId: SCIENCE + 3000 };
  const { world, phone } = await openScreen('GroupPurchase', params, { scenario: 'writes-refused' });
  // Used for both tries: after a refusal the parent goes through the notes and their countdown
  // once more.
  const join = async () => {
    await tap('免费加入');
    await wait(4000);
    await tap('我已确认 (0)');
  };
  await join();
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
  world.areWritesRefused = false;
  await join();
  // The book is checked because a toast would not tell whether the child was entered as unpaid and
  // with the schedule that was asked for.
  expect(bookOf(world).find(PunchType.course, SCIENCE)).toMatchObject({ isPay: false, scheduleId: SCIENCE + 3000 });
});

test.each([
  ['no device', (world: World) => (world.currentDeviceId = 0), '需要绑定设备才能继续哦！'],
  ['one without NFC', (world: World) => (world.devices[0]!.codeName = 'device'), '抱歉！大Vel设备用不了 NFC 打卡呢！'],
])('with %s a child can’t join', async (_device, change, message) => {
  // The device is changed before the page opens, so the press on 付费加入 already meets the unsuitable
  // one.
  await openScreen('GroupCourseDetail', { uid: ENGLISH_CAMP }, { prepare: ({ world }) => void change(world) });
  await tap('付费加入');
  expect(screen.getByText(message)).toBeOnTheScreen();
});

test('open days of the outline can be tried; a player without tracks never opens', async () => {
  const { server, phone } = await openScreen('GroupOutline', CAMP);
  // Takes the first and the fourth day and skips the two between; the fourth is locked.
  const [first, , , locked] = screen.getAllByRole('button', { name: /^第\d+天/ });
  await settle(() => fireEvent.press(locked!));
  // Still only the outline: the press on a locked day opens nothing.
  expect(phone.getScreen().layers).toHaveLength(1);
  // The replacement comes before the press on an open day, so its list of tracks is refused and
  // the reason has to be shown in place of an empty player.
  server.on('GET', groupPaths.GET_TRACK_LIST, () => ({ errCode: 7, msg: '音频已下架' }));
  await settle(() => fireEvent.press(first!));
  expect(phone.toasts).toEqual(['音频已下架']);
  expect(phone.getScreen().layers).toHaveLength(1);
});

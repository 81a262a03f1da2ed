/*
 * Tests the common screens from the outside: a page is opened in a simulator, pressed like a user
 * would, and judged by its texts, toasts, layers and the requests it sent. A table of short
 * errands comes first, followed by groups of longer cases about the battery, offline devices,
 * payments, recommending, messages, English levels and cards. Where a case needs another world,
 * its prepare function changes the server, the phone or the native plugins for that simulator. Two
 * small functions, splitNote's and matchTagsToArray's kind, are also called directly, without a
 * page.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { commonPaths } from '@/domain/shared/commonPaths';
import { DApplication } from '@/framework';
import type { Simulator } from '~simulator/createSimulator';
import { ok } from '~simulator/server/answers';
import { CLOSED, press, readScreen, testErrands, turn } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import { splitNote } from './batteryStatsInfomationHome/StatsNotes';
import { getLevelNameSize } from './commonResourceLevelDetail/levelLooks';
import { matchTagsToArray } from './commonResourceLevelDetail/matchTagsToArray';

/**
 * Compares the end of the path, so /messages does not count a request whose path goes on after
 * that word. The requests keep the order in which they were recorded.
 */
const sent = ({ server }: Simulator, ending: string) => server.requests.filter(({ path }) => path.endsWith(ending));
/**
 * Undefined when no layer is open.
 */
const topLayer = ({ phone }: Simulator) => phone.getScreen().layers.at(-1);
/**
 * Changes the first device of the world. The void drops the result of Object.assign, so prepare
 * returns nothing.
 */
const withModel = (codeName: string) => ({
  prepare: ({ world }: Simulator) => void Object.assign(world.devices[0]!, { codeName }),
});

// A row names a screen, what is pressed on it in turn, and what must come of it: something sent,
// shown or opened. An empty list of presses checks the page as it opens.
testErrands([
  [
    'BatteryStatsInfomationHome',
    ['过去7天', turn('省电模式')],
    { sends: { field: 'saveMode', status: false }, shows: '✓ 过去7天 使用时长 18小时5分钟' },
  ],
  ['BatteryStatsInfomationHome', ['设备模式'], { opens: 'DeviceModeHome' }],
  ['BatteryStatsInfomationHome', ['了解省电模式'], { opens: ['AppActiveH5Home', { title: '省电模式' }] }],
  ['CommonExchangeResult', [press('返回')], { opens: CLOSED }],
  ['CommonFriendRecommend', ['记录'], { shows: '10 Vel币 被阅读了 5 次' }],
  ['CommonFriendRecommendReport', ['帮助'], { opens: ['AppActiveH5Home', { title: '记录规则' }] }],
  ['CommonMessageList', [press(/^外婆 回复了你/)], { opens: ['GroupCourseDetail', { uid: 5203 }] }],
  ['CommonResourceLevelDetail', [], { shows: '宝宝等级： A1 音频难度： A2' }],
  ['CommonResourceLevelDetail', ['名词复数'], { shows: '示例 1 one duck, two ducks' }],
  ['CommonTip', [], { shows: '这里还没有内容' }],
  ['CommonVideoPlay', [press('返回')], { opens: CLOSED }],
  ['DynamicCard', ['恐龙睡着了'], { shows: '恐龙睡着了 作者' }],
  ['DynamicCard', ['分享', '朋友圈'], { opens: ['WeChatShare', { scene: 1, content: { title: '精选内容' } }] }],
]);

describe('battery', () => {
  // The last row is about two traps. In a replacement string $& would stand for the matched text,
  // yet here it has to come out unchanged, and only the first tag becomes the link while the
  // second stays in the text.
  test.each([
    ['没有链接', '没有链接', ''],
    ['开启后更省电<nl>了解更多</nl>。', '开启后更省电。', '了解更多'],
    ['<nl>$&</nl>和<nl>第二个</nl>', '和<nl>第二个</nl>', '$&'],
  ])('the link of %s', (desc, text, link) => expect(splitNote(desc)).toEqual({ text, link }));

  test('a power mode that could not be changed goes back to where it was', async () => {
    const { world, phone, server } = await openScreen('BatteryStatsInfomationHome');
    expect(readScreen()).toContain('当前电量 82% 预计可用 9小时');
    // A function rather than a value, so that each check looks at the switch as it is then.
    const modeSwitch = () => screen.getByRole('switch', { name: '省电模式' });
    const flip = () => settle(() => fireEvent.press(modeSwitch()), 500);
    expect(modeSwitch()).toBeChecked();
    await flip();
    expect(modeSwitch()).not.toBeChecked();
    expect(phone.toasts).toEqual(['修改成功']);
    // The switch is off by now. A change that fails must leave it off, where it was before the
    // press.
    world.isServerDown = true;
    await flip();
    expect(modeSwitch()).not.toBeChecked();
    // The first toast belongs to the change that worked, so it is sliced off. A null wait means
    // that no waiting message has been left on the screen.
    expect([phone.toasts.slice(1), phone.getScreen().wait]).toEqual([['网络超时，请检查网络环境'], null]);

    // The server works again, so a refusal can now come only from the changed device. The equal
    // count of writes shows that the change was not sent at all.
    Object.assign(world, { isServerDown: false, currentDeviceId: world.currentDeviceId + 1 });
    const before = server.writes;
    await flip();
    expect([server.writes, phone.toasts.at(-1)]).toEqual([before, '当前设备或宝宝已切换，刚才的修改没有保存']);
  });

  test('a device that is not bound has no charge', async () => {
    const prepare = ({ native }: Simulator) => {
      native.VLKNativePlugin.getDeviceStatus = (callback) => callback({ status: 2, desc: '' });
    };
    await openScreen('BatteryStatsInfomationHome', {}, { prepare });
    expect(screen.getByText('待连接')).toBeOnTheScreen();
  });
});

describe('a device that is offline', () => {
  // Reads the address from the props of the native web view. With no web view on the page the
  // result is undefined.
  const shownPage = () => screen.container.queryAll(({ type }) => type === 'RNCWebView')[0]?.props.newSource?.uri;

  // The patterns are tied to the end of the address, so k1o cannot pass for k1. The last name is a
  // property that plain objects inherit: a careless lookup by model would find it, but no page may
  // be shown.
  test.each([
    ['vlkk2ultra', /k2max$/],
    ['vlkk1op', /k1o$/],
    ['vlkk1wifi', /k1$/],
    ['constructor', undefined],
  ])('the page about %s', async (codeName, address) => {
    await openScreen('CommonDeviceOffline', {}, withModel(codeName));
    if (address) expect(shownPage()).toMatch(address);
    else expect(shownPage()).toBeUndefined();
  });

  test('its power mode can be seen but not changed', async () => {
    const { phone } = await openScreen('CommonDeviceOffline');
    expect(screen.getByText(/^目前糖糖已开启省电模式/)).toBeOnTheScreen();
    await settle(() => fireEvent.press(screen.getByRole('switch', { name: '省电模式' })));
    expect(phone.toasts).toEqual(['Velko不在线，不能关闭省电模式']);
  });

  // The page stays open during the switch, so it has to follow the new device and not keep to the
  // one it was opened with.
  test('after the user has switched, it is about the other device', async () => {
    await switchChild(await openScreen('CommonDeviceOffline'), 304);
    expect(screen.getByText(/^目前乐乐/)).toBeOnTheScreen();
  });

  test('one model has a page for its modes instead', async () => {
    const simulator = await openScreen('CommonDeviceOffline', {}, withModel('vlkf2'));
    await tap('设备模式');
    // Both halves count: this model is never asked for its power mode, and the tap leads to the
    // other page.
    expect([sent(simulator, '/power'), topLayer(simulator)]).toEqual([
      [],
      expect.objectContaining({ code: 'DeviceModeHome' }),
    ]);
  });
});

describe('paying', () => {
  // The price may be text, as parameters of a jump can be. The first case passes '1' and still
  // expects the plugin to be called with the number 1, and the product id 7 as '7'.
  const openPay = async (price: number | string) => {
    const simulator = await openScreen('CommonPay', { productId: 7, price });
    // The spy only watches. The simulated plugin still runs behind it and opens the dialog that
    // answer presses.
    const pay = jest.spyOn(simulator.native.RechargePlugin!, 'pay');
    // Without a dialog or a button of that title this does nothing, so the checks after it have to
    // show that it worked.
    const answer = (title: string) =>
      settle(() =>
        simulator.phone
          .getScreen()
          .dialog?.buttons.find((button) => button.title === title)
          ?.onPress?.(),
      );
    return { ...simulator, pay, answer };
  };

  test('a second tap does not pay twice, and a payment that failed can be repeated', async () => {
    const { phone, pay, answer } = await openPay('1');
    await tap('确认支付 ￥0.01');
    await tap('确认支付 ￥0.01');
    // Two taps, one call. The waiting message is up because the dialog has not been answered yet.
    expect([pay.mock.calls, phone.getScreen().wait]).toEqual([[[1, '7']], '支付中...']);

    await answer('取消');
    expect([phone.toasts, phone.getScreen().wait]).toEqual([['支付已取消'], null]);
    await wait(420);
    await tap('确认支付 ￥0.01');
    await answer('支付');
    expect(screen.getByRole('button', { name: '已支付' })).toBeDisabled();
    await tap('已支付');
    // One call for the cancelled try and one for the paid one. The tap on the disabled button adds
    // none.
    expect(pay).toHaveBeenCalledTimes(2);
  });

  test('a payment that nobody knows the end of is not called a failure, and may still succeed', async () => {
    const { phone, events } = await openPay(100);
    await tap('确认支付 ￥1.00');
    // The result comes straight from the host as an event, without an answer in the dialog. A code
    // that says neither paid nor cancelled gets a toast that does not speak of failure.
    await settle(() => events.emit('handleRechargeNotify', { errCode: 7, msg: '' }));
    expect(phone.toasts).toEqual(['支付异常,请联系客服咨询问题']);
    // The second event shows that the page still listens after the unclear one, and that success
    // has the last word.
    await settle(() => events.emit('handleRechargeNotify', { errCode: 0, msg: '' }));
    expect(phone.toasts.at(-1)).toBe('支付成功');
    expect(screen.getByRole('button', { name: '已支付' })).toBeDisabled();
  });

  test('a payment without a result holds nobody up, and a late one still counts', async () => {
    const { phone, answer } = await openPay(100);
    await fireEvent.press(screen.getByRole('button', { name: '确认支付 ￥1.00' }));
    // The two waits enclose the limit: at 9000 the page is still waiting, and at 9000 + 1000 =
    // 10000 it has given up.
    await wait(9000);
    expect(phone.getScreen().wait).toBe('支付中...');
    await wait(1000);
    expect([phone.getScreen().wait, phone.toasts]).toEqual([null, ['未收到支付结果，如已付款请勿重复支付']]);
    // The dialog is still open after the page stopped waiting, so the payment can yet go through
    // and must be counted.
    await answer('支付');
    expect(screen.getByRole('button', { name: '已支付' })).toBeDisabled();
  });

  test.each([
    [0, []],
    [-1, ['支付失败']],
  ])('a result %d without a text', async (errCode, toasts) => {
    const { phone, events } = await openPay(100);
    // Nobody has tapped the button in this case. A success is then not announced, while -1 gets a
    // toast although msg is empty.
    await settle(() => events.emit('handleRechargeNotify', { errCode, msg: '' }));
    expect(phone.toasts).toEqual(toasts);
  });

  test('a host that takes no payments leaves nobody waiting', async () => {
    const { phone } = await openScreen(
      'CommonPay',
      { productId: 7, price: 10000 },
      {
        prepare: ({ native }) => void delete native.RechargePlugin,
      },
    );
    await tap('确认支付 ￥100.00');
    // The wording of the toast is left open. What counts is that there is exactly one and that the
    // waiting message is gone.
    expect([phone.getScreen().wait, phone.toasts.length]).toEqual([null, 1]);
  });

  test.each([
    [{ result: 'success', msg: '' }, ['兑换成功', '返回']],
    [{ result: 'failed', msg: '积分不足' }, ['兑换失败', '温馨提示:积分不足', '返回']],
    [{}, ['返回']],
  ])('the exchange %j', async (params, texts) => {
    await openScreen('CommonExchangeResult', params);
    // Collects every text that is not empty, in the order of the tree, where the title of the page
    // comes last. The children of a text can be a list of pieces, so they are flattened and joined
    // before comparing.
    expect(screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''))).toEqual([
      ...texts,
      '商品兑换',
    ]);
  });
});

describe('recommending the app', () => {
  const posters = 'recommendations/posters';

  test('a poster that was shared finishes the task', async () => {
    const simulator = await openScreen('CommonFriendRecommend', { codeId: '-1', uid: '1' });
    // The codeId of the page goes out as the id of the request. The next case opens the page
    // without one, and '0' is sent.
    expect(sent(simulator, posters)[0]?.query).toMatchObject({ id: '-1' });
    const events: unknown[] = [];
    DApplication.addListener('updateMissionScorePoints', () => events.push('points'));
    DApplication.addListener('updateMissionFinishTask', (task) => events.push(task));
    // The QR code arrives after the page has opened, so sharing waits for it.
    await screen.findByLabelText('二维码');
    await tap('分享海报，赚Vel币');
    await tap('朋友圈');
    expect(topLayer(simulator)).toMatchObject({ params: { scene: 1, content: { path: '/cache/view.png' } } });
    expect(sent(simulator, '/missions/tasks')[0]?.body).toEqual({ taskType: 'daily', taskId: 1, publicizeId: 0 });
    // The order is part of the check: the points are announced before the finished task.
    expect(events).toEqual(['points', { taskType: 'daily', taskId: 1 }]);
  });

  test('a picture that failed earns nothing', async () => {
    const simulator = await openScreen(
      'CommonFriendRecommend',
      {},
      {
        // Taking the picture is made to fail. Sharing then has nothing to send, and no task may be
        // reported as done.
        prepare: ({ host }) => void Object.assign(host.phone, { captureView: () => Promise.reject(new Error('full')) }),
      },
    );
    expect(sent(simulator, posters)[0]?.query).toMatchObject({ id: '0' });
    await screen.findByLabelText('二维码');
    await tap('分享海报，赚Vel币');
    await tap('微信好友');
    expect([simulator.phone.toasts, sent(simulator, '/missions/tasks')]).toEqual([['分享失败'], []]);
  });

  test('the poster has its own QR code, however late another one comes', async () => {
    // Holds one function for each code that was asked for, so the test decides which of them is
    // answered first.
    const answers: (() => void)[] = [];
    await openScreen(
      'CommonFriendRecommend',
      {},
      {
        prepare: ({ native }) => {
          // The end of the text stands in for the image, which lets the codes of different posters
          // be told apart.
          native.VLKNativePlugin.url2QrcodeImageBase64 = (text) =>
            new Promise((resolve) => answers.push(() => resolve(text.slice(-50))));
        },
      },
    );
    await settle(answers[0]);
    await tap('海报2');
    await tap('海报3');
    await tap('海报3');
    // One request for the poster shown at first and one each for the second and third. Tapping the
    // third again asks for nothing new.
    expect(answers).toHaveLength(3);
    // The third answer is given before the second. When the second arrives at last, its poster is
    // no longer chosen, so the code on the screen has to stay the same.
    await settle(answers[2]);
    expect(screen.getByRole('button', { name: '海报3' })).toBeSelected();
    const code = screen.getByLabelText('二维码').props.source;
    await settle(answers[1]);
    expect(screen.getByLabelText('二维码').props.source).toEqual(code);
  });
});

describe('messages', () => {
  // The offsets come from the query of the request and are therefore text.
  const offsets = (simulator: Simulator) => sent(simulator, '/messages').map(({ query }) => query.offset);

  test('come by pages and count as read', async () => {
    const simulator = await openScreen('CommonMessageList');
    const onRead = jest.fn();
    DApplication.addListener('CommonMessageListController_callback', onRead);
    const reachEnd = () => settle(() => fireEvent(screen.getByTestId('messages'), 'endReached'));
    // The messages are reported as read in one request as soon as the page opens, without a tap.
    expect(sent(simulator, '/read').map(({ body }) => body)).toEqual([{ uids: [5000, 4999, 4998, 4997] }]);
    // The end is reached three times, but the offsets show just two further pages, 20 and 40. The
    // third time the list has ended and nothing is asked for.
    for (const _ of [1, 2, 3]) await reachEnd();
    expect(offsets(simulator)).toEqual(['0', '20', '40']);
    expect(onRead).toHaveBeenCalled();

    // The marks remain although the messages were reported as read. They go away with the next
    // refresh.
    expect(screen.getAllByLabelText('未读')).toHaveLength(4);
    await settle(() => fireEvent(screen.getByTestId('messages'), 'refresh'));
    expect(screen.queryByLabelText('未读')).toBeNull();
  });

  test('go on after a refresh where it has ended', async () => {
    const simulator = await openScreen('CommonMessageList');
    const list = () => screen.getByTestId('messages');
    for (const event of ['endReached', 'refresh', 'endReached']) await settle(() => fireEvent(list(), event));
    // The first two offsets come before the refresh. After it they begin at 0 again and rise by
    // 20, with no page skipped.
    expect(offsets(simulator)).toEqual(['0', '20', '0', '20', '40']);
  });

  // A failed load and an empty list must look different. The same page is first opened with the
  // server down and then reloaded from a world that has no messages.
  test('that could not be loaded are not "no messages"', async () => {
    const { world } = await openScreen('CommonMessageList', {}, { scenario: 'server-down' });
    expect(screen.queryByText('哎， 暂时还没有消息~')).toBeNull();
    Object.assign(world, { isServerDown: false, isEmpty: true });
    await tap('重新加载');
    expect(screen.getByText('哎， 暂时还没有消息~')).toBeOnTheScreen();
  });
});

describe('English levels', () => {
  // The names have 2, 5, 6 and 7 characters, one for each size that the function can give.
  test.each([
    ['A1', 36],
    ['Pre A', 29],
    ['Pre A1', 24],
    ['Pre A1+', 21],
  ])('the size of %s', (name, size) => expect(getLevelNameSize(name)).toBe(size));

  test('a suggestion is cut at its tags', () => {
    const plain = (s: string) => ({ tagName: '', tagProps: [], s });
    // One text holds the difficult cases: a < that opens no tag, a tag without properties right
    // after plain text, and a tag that is never closed and so stays text.
    expect(matchTagsToArray(`听<color value="#FF7040">20分钟</color>，a < b<b>重点</b><color>没关`)).toEqual([
      plain('听'),
      { tagName: 'color', tagProps: [{ name: 'value', value: '#FF7040' }], s: '20分钟' },
      plain('，a < b'),
      { tagName: 'b', tagProps: [], s: '重点' },
      plain('<color>没关'),
    ]);
  });

  test('without a level of the baby there is the way to find it out', async () => {
    // The page is opened without showController, which is why the button for collecting must be
    // missing too.
    const simulator = await openScreen('CommonResourceLevelDetail', { punchId: 3 });
    expect(screen.queryByText('宝宝等级：')).toBeNull();
    expect(screen.queryByText('收藏音频')).toBeNull();
    await tap('立即评级');
    expect(topLayer(simulator)).toMatchObject({ code: 'EvaluationHome' });
  });

  test('a remark that cannot be read leaves the rest of the page', async () => {
    await openScreen(
      'CommonResourceLevelDetail',
      { albumId: 2 },
      {
        // The remarks are sent as broken JSON. They come with the profile, while the grammar has
        // an answer of its own and must still be shown.
        prepare: ({ server }) =>
          server.on('GET', 'level-app/albums/{uid}/profile', () => ({ code: 200, data: { levelRemark: '[{' } })),
      },
    );
    expect(screen.queryByText('资源等级评语')).toBeNull();
    expect(screen.getByText('核心语法')).toBeOnTheScreen();
  });

  test('a point of grammar is explained, each card with examples of its own', async () => {
    const simulator = await openScreen('CommonResourceLevelDetail', { trackId: 1, showController: true });
    const onNext = jest.fn();
    // The page passes a press on the bar to listeners under the name of its controller, an
    // underscore and the event.
    DApplication.addListener('CommonResourceLevelDetailController_onPressPlayNext', onNext);
    await tap('下一首');
    expect(onNext).toHaveBeenCalledTimes(1);
    await settle(() => fireEvent.press(screen.getByRole('button', { name: '一般现在时' })));
    const titles = await screen.findAllByText(/^示例/);
    // The numbers start again at the second card: two examples on the first and three on the
    // second. The label and the number are separate children, hence the join.
    expect(titles.map(({ props }) => props.children.join(''))).toEqual(['示例1', '示例2', '示例1', '示例2', '示例3']);
    expect(sent(simulator, '/knowledge/grammar')[0]?.body).toEqual({ grammarId: 61 });
  });
});

/** A host that draws the cards itself, and says how high each is. */
const drawsCards = ({ native }: Simulator): void => {
  // Gives the cards back in their order with a height added, in place of measuring them.
  const nativeInjectDatas = async (cards: object[]) => cards.map((card) => ({ ...card, height: 200 }));
  Object.assign(native.VLKNativePlugin, { nativeInjectDatas });
};

/**
 * Looks the native views up anew on each call, so a check after a press sees the current props.
 */
const cards = () => screen.container.queryAll(({ type }) => type === 'CardNativeView');

test('a page of cards follows their jumps, and can be shared when there is a link', async () => {
  const share = '{"url":"https://velko.example"}';
  const simulator = await openScreen('DynamicCard', { title: '精选', share }, { prepare: drawsCards });
  const nativeEvent = { type: 'jump', data: { code: 'AlbumDetail' } };
  await settle(() => fireEvent(cards()[0]!, 'clickEvent', { nativeEvent }));
  expect(topLayer(simulator)).toMatchObject({ code: 'AlbumDetail' });
  expect(screen.getByRole('button', { name: '分享' })).toBeOnTheScreen();
  // Opens the page a second time, now without share, to see that the button depends on it.
  const { phone } = await openScreen('DynamicCard', { title: '精选' });
  // Throws if the title is not there, so it is a check even without an expect.
  screen.getByText('精选');
  expect(screen.queryByRole('button', { name: '分享' })).toBeNull();
  await tap('返回');
  expect(phone.getScreen().layers).toEqual([]);
});

test('a card goes on to its next items, the others stay as they are', async () => {
  const { server } = await openScreen('DynamicCard', {}, { prepare: drawsCards });
  server.on('GET', commonPaths.GET_PAGECARD_REFRESH, ({ query }) => ok({ title: `第${query.page}批` }));
  const titles = () => cards().map(({ props }) => props.data.title);
  // The empty place in the pattern skips the second title, the one that is about to change.
  const [first, , ...others] = titles();
  const nativeEvent = { type: 'refresh', data: { cardId: 5, page: 2 } };
  await settle(() => fireEvent(cards()[1]!, 'clickEvent', { nativeEvent }));
  // The new title carries the page number from the query, which shows that page 2 was asked for.
  // The titles around it have to be the same as before.
  expect(titles()).toEqual([first, '第2批', ...others]);
});

test('of two tabs of a card the one that was tapped last is shown, whichever answer comes last', async () => {
  const { server } = await openScreen('DynamicCard', { title: '精选' }, { prepare: drawsCards });
  server.on('GET', commonPaths.GET_PAGECARD_SWITCHTAB, async ({ query }) => {
    // Holds back the answer for the first tab by 150 ms, so that it comes after the one for the
    // second.
    if (query.tabId === '1') await new Promise((resolve) => setTimeout(resolve, 150));
    return ok({ title: `第${query.tabId}页` });
  });
  for (const tabId of [1, 2]) {
    // Both presses are sent before the delayed answer is due, so two requests are under way at the
    // same time.
    await fireEvent(cards()[0]!, 'clickEvent', { nativeEvent: { type: 'switchTab', data: { cardId: 5, tabId } } });
  }
  // Longer than the delay of 150, so the late answer for tab 1 has arrived and had its chance to
  // replace tab 2.
  await wait(250);
  expect(JSON.stringify(cards()[0]!.props)).toContain('第2页');
});

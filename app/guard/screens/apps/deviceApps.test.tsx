/*
 * Runs the app store, app limit and complaint pages against a simulated phone, server and device.
 * The table of errands covers short paths: open a page, press things by name, then compare what is
 * shown, sent, toasted or opened. The separate tests below handle what needs more control, such as
 * failing reads, events from the device, quick presses and a device that changes midway. Most of
 * them look at both the screen and the recorded requests.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { installedVersionsOf } from '~simulator/areas/settings/apps/deviceApps';
import type { Simulator } from '~simulator/createSimulator';
import { ok } from '~simulator/server/answers';
import { pick, press, testErrands, tick, turn, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

const SECOND_TAP_MS = 420;

/**
 * Bodies of the POST requests, in the order sent. Paths with "fetch" are left out, so an empty
 * result means that no change was sent.
 */
const writesOf = ({ server }: Simulator) =>
  server.requests.filter(({ method, path }) => method === 'POST' && !path.includes('fetch')).map(({ body }) => body);
const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;
const isShown = (text: string) => screen.queryAllByText(text).length > 0;
/**
 * The spy still calls the real method, so installs go on while they are counted.
 */
const countInstalls = ({ native }: Simulator) => jest.spyOn(native.VLKNativePlugin as never, 'sendAppUpgradeToDevice');

/**
 * Fixes the clock, so that dates such as 01月06日 don't depend on the day of the run. Months count
 * from zero: 0 is January.
 */
const ON_WEDNESDAY = { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) };
const MUSIC = { params: { data: { packName: 'com.velko.music' } } };

// Each row names the page, the presses in order and what must come of them; an optional last entry
// sets parameters, a scenario or a preparation.
testErrands([
  [
    'ApplicationCenter',
    [press('安装', 2)],
    { shows: '汉字描红 一笔一画写好字 安装 小小画板 画画涂色，保存孩子的作品 查看' },
  ],
  ['ApplicationCenter', ['拼音乐园'], { shows: '拼音乐园 版本：1.9.0 52.25MB 应用截图 功能介绍 声母' }],
  ['ApplicationDetail', ['截图2'], { opens: ['CommonPhotoView', { index: 1 }] }],
  [
    'ApplicationDetail',
    ['《隐私政策》'],
    { opens: ['AppActiveH5Home', { linkUrl: 'https://m.velko.example/fh5/apps/privacy' }] },
  ],
  [
    'ApplicationDetail',
    ['立即更新', '《用户协议》'],
    { opens: ['AppActiveH5Home', { linkUrl: 'https://m.velko.example/fh5/apps/agreement' }] },
  ],
  [
    'ApplicationDetail',
    ['卸载'],
    { toasts: ['正在卸载，请稍后', '准备卸载应用...', '应用卸载完成'], shows: 'WIFI下载安装' },
  ],
  [
    'ApplicationDetail',
    ['投诉该应用', tick('侵权'), '添加图片', '从手机相册选择图片', '返回', '继续', '提交'],
    { to: 'apps/202/complaint', sends: { types: ['TORT'], images: ['file-1'] }, opens: 'ApplicationDetail' },
  ],
  [
    'ApplicationComplaint',
    [tick('侵权'), '提交'],
    { opens: 'ApplicationComplaint', toasts: ['服务器正在维护，暂时不能修改'] },
    { scenario: 'writes-refused' },
  ],

  [
    'DeviceAppManage',
    ['禁止使用', '多选', '科学小实验', '设置允许', '确认设置'],
    { sends: { useLimit: 'NO_LIMIT' }, shows: '暂无禁止使用应用' },
  ],
  [
    'DeviceAppManage',
    ['分级阅读', '守护设置', pick('限时使用', 1, '每日使用时长')],
    { sends: { packName: 'com.velko.reading', durationLimit: 7200 } },
  ],
  ['DeviceAppManage', ['限时使用'], { shows: '看图识字 近七天累计使用1小时25分钟 每天30分钟' }, ON_WEDNESDAY],
  ['DeviceAppDetails', [], { shows: '近七天累计使用 1 小时 40 分钟 01月06日 0分钟 01月05日 18分钟' }, ON_WEDNESDAY],
  ['DeviceAppDetails', ['进入应用'], { opens: 'BaiduNetHome' }],
  [
    'DeviceAppDetails',
    ['守护设置', '自由使用', turn('自动播放下一集')],
    { shows: '✓ 自由使用 限时使用 禁止使用 应用设置 ✓ 仅在Wi-Fi下播放 避免消耗流量 ✓ 自动播放下一集' },
  ],
  ['DeviceAppDetails', ['推荐屏蔽', turn('直播')], { sends: { packName: 'com.velko.music' }, shows: '✓ 直播' }, MUSIC],
]);

test('an app from the store arrives on the device, is limited there and stands among those with a limit', async () => {
  const simulator = await openScreen('ApplicationDetail', { uid: 204 });
  await tap('WIFI下载安装');
  await tap('阅读并同意');
  // The first tap only led to the terms, so the install button is pressed again after they are
  // accepted.
  await settle(() => tap('WIFI下载安装'), 200);
  expect(screen.getByText('已是最新版本')).toBeTruthy();
  expect(installedVersionsOf(simulator.world, 701).get('204')).toBe('1.2.0');

  // Opens the management page afresh, so the new app must come from the lists and not from a page
  // left open.
  simulator.phone.close();
  await settle(() => simulator.phone.openEntry('guard', 'DeviceAppManage', {}));
  for (const name of ['限时使用', '允许使用', '汉字描红']) await tap(name);
  await tap('守护设置');
  await tap('限时使用');
  await tap('确定');
  await tap('返回');
  // The tab of allowed apps is still open here; the app must have left it before it's looked for
  // under the limited ones.
  expect(isShown('汉字描红')).toBe(false);
  await tap('限时使用');
  expect(isShown('汉字描红')).toBe(true);
});

test('an app is limited once the server has taken it, also when the page can not read it again', async () => {
  const simulator = await openScreen('DeviceAppDetails', { data: { packName: 'com.velko.netdisk' } });
  // Set after the page has opened: the first read succeeds and only later ones fail, while the
  // write still goes through.
  simulator.server.on('GET', guardPaths.GET_APK_SETTING_DETAIL, () => ({ code: 500, message: '稍后再试' }));
  await tap('禁止使用');
  // The chosen limit must come from the taken write, as no read can deliver it.
  expect(screen.getByRole('radio', { name: '禁止使用' })).toBeChecked();
  expect(screen.getByRole('radio', { name: '自由使用' })).not.toBeChecked();
});

describe('installing from the store', () => {
  test.each([
    ['the device is away', '设备不在线，请联网后再试', ({ world }: Simulator) => (world.devices[0]!.isOnline = false)],
    ['it has no Wi-Fi', '设备未接入WIFI，请接入WIFI后再试', ({ world }: Simulator) => (world.storedNetworks = [])],
  ])('sends nothing when %s', async (_name, text, prepare) => {
    const simulator = await openScreen('ApplicationCenter', {}, { prepare });
    const installs = countInstalls(simulator);
    await tap('更新');
    // Toast and calls are compared together, so a failure shows both at once.
    expect([toastOf(simulator), installs.mock.calls]).toEqual([text, []]);
  });

  test('what other apps do is not told as this one, and a refused removal says why', async () => {
    const simulator = await openScreen('ApplicationDetail', { uid: 201 });
    const { events } = simulator;
    // Sends a removal event for any package, to try the same report with a foreign name and with
    // the page's own.
    const report = (type: number, packageName: string, desc = '') =>
      settle(() => events.emit('Notification_UNINSTALL_DEVICE_APP_EVENT', { data: { type, packageName, desc } }));
    // Names uid 202 while the page shows 201, so no download may appear here.
    await settle(() =>
      events.emit('Notification_UPDATE_DEVICE_APP_EVENT', { data: { status: 'download', extra: { uid: 202 } } }),
    );
    await report(3, 'com.velko.pinyin', '不能卸载');
    // Neither foreign event may leave a trace: no progress text and no toast.
    expect([isShown('正在下载'), toastOf(simulator)]).toEqual([false, undefined]);
    // The same type with this app's package name does reach the page, and its reason becomes the
    // toast.
    await report(3, 'com.velko.words', '孩子正在使用');
    expect(toastOf(simulator)).toBe('孩子正在使用');
    expect(screen.getByRole('button', { name: '卸载' })).toBeDisabled();
  });
});

test.each(['DeviceAppManage', 'DeviceAppManageSetting'])('%s goes on where the first apps end', async (page) => {
  // Twenty rows fill exactly one page of the list, and the count of 30 says that more exist.
  const datas = Array.from({ length: 20 }, (_, index) => ({ packName: `app${index}`, apkName: `应用${index}` }));
  const prepare = ({ server }: Simulator) =>
    void server.on('GET', guardPaths.GET_APK_SETTING_LIST, () => ok({ datas, count: 30 }));
  const { server } = await walk(page, [], { prepare });
  // Finds the list by its handler, since it has no text or role to look for.
  const [list] = screen.container.queryAll(({ props }) => props.onEndReached !== undefined);
  await settle(() => fireEvent(list!, 'endReached'));
  // The next request must start after the 20 rows already there; query values are strings.
  expect(server.requests.at(-1)?.query).toMatchObject({ offset: '20' });
});

describe('several apps at once', () => {
  // Chooses two apps and presses the button twice, first cancelling the question and then
  // confirming it.
  const choose = async () => {
    await tap('多选');
    for (const name of ['分级阅读', '同步学']) await fireEvent.press(screen.getByRole('radio', { name }));
    for (const answer of ['取消', '确认设置']) {
      await tap('设置禁用');
      await tap(answer);
    }
  };

  test('are forbidden after a question, and leave the list', async () => {
    const simulator = await openScreen('DeviceAppManage');
    await choose();
    // One body after two presses proves that the cancelled question sent nothing and that both
    // apps share one request.
    expect(writesOf(simulator)).toEqual([
      { packNames: ['com.velko.reading', 'com.velko.textbook'], useLimit: 'FORBIDDEN' },
    ]);
    // The list behind is refreshed as well: the two apps are gone and its heading counts one.
    expect([isShown('分级阅读'), isShown('应用（1）')]).toEqual([false, true]);
  });

  test('are not forbidden on another device that is current by now', async () => {
    const simulator = await openScreen('DeviceAppManage');
    await tap('多选');
    await fireEvent.press(screen.getByRole('radio', { name: '分级阅读' }));
    // Moves the current device on after the app was chosen, so the choice belongs to a device that
    // is no longer current.
    simulator.world.currentDeviceId += 1;
    await tap('设置禁用');
    await tap('确认设置');
    // The change is dropped with a toast and not sent to the new device.
    expect([writesOf(simulator), toastOf(simulator)]).toEqual([[], '当前设备或宝宝已切换，刚才的修改没有保存']);
    expect(isShown('确认设置')).toBe(false);
  });

  test('stay chosen when the server refuses', async () => {
    const simulator = await openScreen('DeviceAppManage', {}, { scenario: 'writes-refused' });
    await choose();
    expect(toastOf(simulator)).toBe('服务器正在维护，暂时不能修改');
    // The refusal leaves the page open with its ticks, so the parent can try again without
    // choosing anew.
    expect(screen.getByRole('radio', { name: '分级阅读' })).toBeChecked();
  });
});

describe('the options of an app', () => {
  // Knows two options and no state for them, fewer than the server has.
  const params = {
    packName: 'com.velko.music',
    extraSettingList: { type: 'multi', name: '推荐屏蔽', options: [{ name: '直播' }, { name: '短视频' }] },
  };

  test('both count when two are switched quickly, whatever the page before knew of the others', async () => {
    const simulator = await openScreen('DeviceAppRecommendShield', params);
    // There is no settling between the presses, so the second comes while the first may still be
    // under way.
    for (const name of ['直播', '短视频']) await fireEvent.press(screen.getByRole('switch', { name }));
    await settle();
    // The last write is the one that counts, and it must hold both changes.
    const { options } = (writesOf(simulator).at(-1) as { extraSetting: typeof params.extraSettingList }).extraSetting;
    // 流行歌曲 and 评论 aren't in the opener's copy; they can only come from the server's.
    expect(options).toEqual([
      { name: '流行歌曲', chosen: false },
      { name: '直播', chosen: true },
      { name: '短视频', chosen: false },
      { name: '评论', chosen: true },
    ]);
  });

  test('need a password, but rules that could not be read do not say that there is none', async () => {
    // The rules are read with GET on the path whose constant is named after the POST, so this
    // answer makes the reading fail.
    const unread = await openScreen('DeviceAppRecommendShield', params, {
      prepare: ({ server }) =>
        server.on('GET', guardPaths.POST_MODIFY_PARENT_GUARD, () => ({ code: 500, message: '稍后再试' })),
    });
    await tap('直播');
    // An unread rule stops the change with the server's message instead of passing as "no
    // password".
    expect([toastOf(unread), writesOf(unread)]).toEqual(['稍后再试', []]);

    const without = await openScreen('DeviceAppRecommendShield', params, { scenario: 'no-parent-password' });
    await tap('直播');
    // Here the rules were read and hold no password, so the parent is led to draw one and nothing
    // is sent yet.
    expect([isShown('绘制新的手势密码'), writesOf(without)]).toEqual([true, []]);
  });
});

test('a complaint needs a type; it carries the types and the text', async () => {
  const simulator = await openScreen('ApplicationComplaint', { uid: 202 });
  await tap('提交');
  expect([toastOf(simulator), writesOf(simulator)]).toEqual(['请选择举报类型', []]);
  // 侵权 is pressed twice and so ends unticked; only 反动 and 其他 remain, sent as REACTIONARY and
  // OTHER.
  for (const name of ['侵权', '反动', '其他', '侵权']) await fireEvent.press(screen.getByRole('checkbox', { name }));
  await fireEvent.changeText(screen.getByLabelText('详细描述'), '声音太大');
  // The text 声音太大 has four characters.
  expect(screen.getByText('4 / 400')).toBeTruthy();
  await wait(SECOND_TAP_MS);
  await tap('提交');
  expect([toastOf(simulator), writesOf(simulator)]).toEqual([
    '提交成功',
    [{ types: ['REACTIONARY', 'OTHER'], content: '声音太大', images: [] }],
  ]);
});

test('a complaint carries the pictures that the parent has left, also one that first failed', async () => {
  const { host, server } = await openScreen('ApplicationComplaint', { uid: 202 });
  const { mediaPicker, transfer } = host.phone;
  const pictures = [1, 2, 3].map((number) => ({ path: `/photos/${number}.jpg`, size: 1000 }));
  jest.spyOn(mediaPicker, 'openLibrary').mockResolvedValue(pictures);
  // Each upload takes the next key. The second gets undefined, which JSON.stringify leaves out, so
  // that upload counts as failed; its retry takes 'second'.
  const keys = ['first', undefined, 'third', 'second'];
  jest
    .spyOn(transfer, 'upload')
    .mockImplementation(async () => ({ status: 200, text: JSON.stringify({ key: keys.shift() }) }));
  for (const button of ['添加图片', '从手机相册选择图片', '重新上传', '删除3.jpg', '侵权', '提交']) await tap(button);
  // The third picture was deleted after its upload and must be missing; the retried one keeps its
  // place after the first.
  expect(server.written.at(-1)?.body).toMatchObject({ images: ['first', 'second'] });
});

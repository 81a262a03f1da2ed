/*
 * Runs the family pages against a simulated server and phone. Most tests open a screen in a
 * prepared world, tap texts as a user would and then compare three things: what is shown, what the
 * world has stored, and what the phone reports as toasts, layers or a waiting message. An empty
 * list of layers is the sign that the app started anew. Several tests change the world behind the
 * page's back, or lose or delay answers, to check that the page doesn't trust what it read
 * earlier.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { familyPaths } from '@/domain/families/familyPaths';
import { DApplication, ViewProps } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { tellPages } from '@/framework/loading/pageNews';
import { describeFamily } from '~simulator/areas/account/families';
import type { Simulator } from '~simulator/createSimulator';
import { press, testErrands, type } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { chooseBaby, createMember, FATHER, type Family, signIn } from '~simulator/world/families';
import { accountPaths } from '../api/accountPaths';
import type { AccountFamilyCircleView } from './accountFamilyCircle/AccountFamilyCircleView';

type Measure = (tell: (x: number, y: number, width: number, height: number) => void) => void;
/**
 * The mock that React Native's own Jest preset uses for measuring. With it a test decides which
 * rectangle a component reports, or leaves the callback uncalled.
 */
const { measureInWindow } = jest.requireActual<{ default: { measureInWindow: jest.Mock<void, Parameters<Measure>> } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;

/**
 * Waited between two taps that are both meant to count. Where a test presses twice without it, one
 * request is expected.
 */
const SECOND_TAP_MS = 420;
/**
 * The controller opened last. It is looked up at each call, so it follows the navigation, and it
 * needs at least one open page.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;
const isShown = (text: string) => screen.queryAllByText(text).length > 0;
const top = ({ phone }: Simulator) => phone.getScreen().layers.at(-1);
/**
 * An entry layer holds a stack of routes, of which the last is on top; other layers are known by
 * their code. The result is undefined when no layer is left.
 */
const topRoute = (simulator: Simulator) => {
  const layer = top(simulator);
  return layer?.kind === 'entry' ? layer.routes.at(-1)?.routeName : layer?.code;
};
const own = ({ world }: Simulator): Family => world.families[0]!;
/**
 * The index counts from zero among all elements with the same text, in the order of the screen, so
 * it depends on the babies and devices in the world.
 */
const pressNth = (text: string, index: number) => settle(() => fireEvent.press(screen.getAllByText(text)[index]!));

// Each row gives a route, the steps on it, the expected outcome and, where needed, a scenario. A
// plain string is a tap on that text, and type fills in the field with the given label.
testErrands([
  ['AccountMineFamily', [press('邀请家人加入', 2), '微信'], { shows: '外婆家庭邀请函' }],
  [
    'AccountMineFamily',
    ['拒绝'],
    { sends: { isAgree: false }, shows: '外婆 ( 管理员 ) 糖糖妈妈 ( 我 ) 爸爸', hides: '拒绝' },
    { scenario: 'join-request' },
  ],
  ['AccountMineFamily', ['新建宝宝账号'], { shows: '创建新宝宝' }, { scenario: 'no-baby' }],

  ['AccountFamilyMemberList', ['外婆'], { shows: '用户昵称 外婆 手机号码 138****1003' }],
  ['AccountFamilyMemberList', ['邀请家人加入', '微信'], { shows: '糖糖家庭邀请函' }],
  ['AccountFamilyMemberList', ['更多', '修改家庭名称', type('填写家庭名称', '甜甜'), '完成'], { shows: '甜甜的家庭' }],
  ['AccountFamilyMemberList', ['更多', '解除家庭绑定', '确定'], { to: 'families/501', toasts: ['解除成功'] }],

  [
    'AccountFamilyCircle',
    [press('新建宝宝账号', 2), '继续新建', '创建新宝宝'],
    { shows: '家庭宝宝已满(上限 3 个) 查看' },
  ],
  ['AccountFamilyCircle', [press('添加设备', 3), '继续添加'], { sends: { familyId: 502, uniformBabyId: 203 } }],
  ['AccountFamilyCircle', ['糖糖的故事机', '切换到糖糖'], { shows: '糖糖的手表 切换 糖糖 糖糖的故事机 豆豆' }],
  ['AccountFamilyCircle', ['新建宝宝账号'], { shows: '创建新宝宝' }, { scenario: 'no-baby' }],
  ['AccountFamilyCircle', ['查看被隐藏的宝宝'], { shows: '小满 恢复显示' }],
]);

test.each(['AccountMineFamily', 'AccountFamilyCircle', 'AccountFamilyInherit'])(
  '%s is read as soon as the phone has its network again',
  async (routeName) => {
    const { world } = await openScreen(routeName, {}, { scenario: 'server-down' });
    // The server's return alone doesn't reach the page; the news on the next line makes it read
    // again. The pattern accepts any text that starts with 糖糖, since the three pages show
    // different ones.
    world.isServerDown = false;
    await settle(() => tellPages('online'));
    expect([isShown('重新加载'), screen.queryAllByText(/^糖糖/).length > 0]).toEqual([false, true]);
  },
);

describe('all families of the user', () => {
  test('only the admin of a family can change it', async () => {
    const simulator = await openScreen('AccountMineFamily');
    await tap('外婆的家庭');
    // The user is an ordinary member of this family and the admin of the next, so the same page is
    // checked for both roles.
    expect(isShown('修改家庭名称')).toBe(false);
    await tap('糖糖的家庭');
    await tap('修改家庭名称');
    await settle(() => fireEvent.changeText(screen.getByLabelText('填写家庭名称'), '甜甜'));
    await tap('完成');
    expect([isShown('甜甜的家庭'), own(simulator).name]).toEqual([true, '甜甜']);
    expect(simulator.phone.toasts).toEqual(['修改成功']);
  });

  test('dissolving the family in use asks, happens once and starts anew with another baby', async () => {
    const simulator = await openScreen('AccountMineFamily');
    const before = simulator.server.requests.length;
    await tap('糖糖的家庭');
    await tap('解除家庭绑定');
    // The button is kept in a variable so that the second press hits the same element even if the
    // dialog is already closing. Nothing settles between the presses, and still one request may go
    // out.
    const enter = screen.getByRole('button', { name: '确定' });
    await fireEvent.press(enter);
    await fireEvent.press(enter);
    await settle();
    expect(simulator.server.requests.length - before).toBe(1);
    // One family is left and its baby 304 has become the current one.
    expect([simulator.world.families.length, simulator.world.currentBabyId]).toEqual([1, 304]);
    expect(simulator.phone.getScreen().layers).toEqual([]);
  });

  test('a request to join is agreed to by the admin only', async () => {
    const simulator = await openScreen('AccountMineFamily', {}, { scenario: 'join-request' });
    // The account changes after the page was read, so 同意 is still on the screen and the refusal
    // must come with the tap. The request then stays open until the admin answers it.
    await settle(() => signIn(simulator.world, 1003));
    await tap('同意');
    expect([simulator.phone.toasts, isShown('同意')]).toEqual([['只有家庭管理员可以这样操作'], true]);
    signIn(simulator.world, 1001);
    await tap('同意');
    expect([isShown('同意'), isShown('爸爸')]).toEqual([false, true]);
    expect(own(simulator).members.at(-1)).toMatchObject({ userId: FATHER, status: 'normal' });
  });

  test('a full family invites nobody, and those who wait count', async () => {
    await openScreen(
      'AccountMineFamily',
      {},
      {
        prepare: ({ world }) => {
          // Two members and three applicants make five, the upper limit. The other family is
          // removed so that its own invitation can't appear on the page.
          const applicants = [7, 8, 9].map((userId) => createMember(userId, { status: 'apply' }));
          world.families = [{ ...world.families[0]!, members: [...world.families[0]!.members, ...applicants] }];
        },
      },
    );
    expect([isShown('家庭人数已满(上限5人)'), isShown('邀请家人加入')]).toEqual([true, false]);
  });

  test('leaving a family that is not in use takes it from the list', async () => {
    const simulator = await openScreen('AccountMineFamily');
    await tap('糖糖妈妈');
    await tap('离开家庭');
    // Counted after the question is open, so the single request is the one for leaving. The family
    // must vanish from the list without another read.
    const before = simulator.server.requests.length;
    await tap('确定');
    expect([isShown('外婆的家庭'), isShown('糖糖的家庭')]).toEqual([false, true]);
    expect(simulator.server.requests.length - before).toBe(1);
  });
});

test.each(['AccountMineFamily', 'AccountFamilyCircle'])(
  '%s: who was removed from the only family on another phone has none',
  async (routeName) => {
    const simulator = await openScreen(routeName, {}, { prepare: ({ world }) => void world.families.splice(1) });
    // Takes the user out of the family without telling the page, as a change on another phone
    // would. The news on the next line makes the page look again.
    own(simulator).members.shift();
    await settle(() => tellPages('doubt'));
    expect([isShown('糖糖的家庭'), isShown('新建宝宝账号')]).toEqual([false, true]);
  },
);

test.each(['AccountMineFamily', 'AccountFamilyCircle'])('%s: a failed load is not "no family"', async (routeName) => {
  const { world } = await openScreen(routeName, {}, { scenario: 'server-down' });
  // A first load that failed must not offer to create a baby, as that would claim there is no
  // family.
  expect(isShown('新建宝宝账号')).toBe(false);
  world.isServerDown = false;
  await tap('重新加载');
  expect(isShown('糖糖的家庭')).toBe(true);
  world.isServerDown = true;
  // Appearing again starts a read that fails. The families loaded before must stay on the screen.
  await settle(() => page().viewDidAppear());
  expect(isShown('糖糖的家庭')).toBe(true);
});

describe('one family', () => {
  test.each([
    ['the admin', undefined, ['修改家庭名称', '邀请加入糖糖的家庭', '解除家庭绑定']],
    ['another member', 'ordinary-member', ['邀请加入糖糖的家庭']],
  ] as const)('%s finds in the menu what they may do', async (_title, scenario, titles) => {
    const prepare = (simulator: Simulator) => {
      // The family can be described only once the world exists, which is inside prepare.
      // openScreen holds the same params object, so the page still receives it. The constant is
      // declared below, which works because prepare runs later.
      params.family = describeFamily(simulator.world, own(simulator));
    };
    const params: { family?: object } = {};
    await openScreen('AccountFamilyMemberList', params, { scenario, prepare });
    await tap('更多');
    // Filtering the full list of titles reveals a missing entry as well as one that should not be
    // offered.
    expect(['修改家庭名称', '邀请加入糖糖的家庭', '解除家庭绑定'].filter(isShown)).toEqual(titles);
  });

  test('one that came into use meanwhile starts the app anew when the user leaves it', async () => {
    const simulator = await openScreen('AccountFamilyCircle');
    await tap('外婆的家庭');
    // Baby 304 belongs to the family whose page is already open, so that page must notice at the
    // time of leaving that its family is now the one in use.
    await settle(() => VLKNativePlugin.setBabyId(304));
    await tap('糖糖妈妈');
    await tap('离开家庭');
    await tap('确定');
    expect([simulator.world.families[1]!.members.length, simulator.phone.getScreen().layers]).toEqual([2, []]);
  });

  test('the page that opened it hears of every change', async () => {
    const simulator = await openScreen('AccountFamilyCircle', {}, { scenario: 'join-request' });
    await tap('糖糖的家庭');
    await tap('拒绝');
    // Closes the inner page and gives the one below time to update.
    await settle(() => page().dissmissViewController(), 500);
    expect(own(simulator).members).toHaveLength(2);
    // Both families counted three people at first. After the refusal one of them counts two, so
    // this text must appear exactly once.
    expect(screen.getAllByText('查看所有家人(2个)')).toHaveLength(1);
  });
});

test('of two answers to requests to join the second stays, whichever re-read comes last', async () => {
  const params: { family?: object } = {};
  const simulator = await openScreen('AccountFamilyMemberList', params, {
    prepare: ({ world }) => {
      const [family] = world.families;
      family!.members.push(...[1002, 1004].map((userId) => createMember(userId, { status: 'apply' })));
      params.family = describeFamily(world, family!);
    },
  });
  const { world, server } = simulator;
  let reads = 0;
  server.on('GET', familyPaths.GET_FAMILY_LIST_NEW, async () => {
    // The data is taken before the delay, so the first answer arrives late and still lists the
    // second applicant as waiting.
    const data = world.families.map((family) => describeFamily(world, family));
    if (reads++ === 0) await new Promise((resolve) => setTimeout(resolve, 700));
    return { code: 200, data };
  });
  await fireEvent.press(screen.getAllByText('同意')[0]!);
  await wait(SECOND_TAP_MS);
  await fireEvent.press(screen.getAllByText('同意')[1]!);
  // The first read answers after about 700 ms. The second tap comes at 420 and its read answers at
  // once; by 920 the old answer has arrived too and must not bring a button back.
  await wait(500);
  expect([reads, screen.queryAllByText('同意').length]).toEqual([2, 0]);
});

describe('babies and devices', () => {
  test('another baby of the family is current at once, one of another family after a wait', async () => {
    const simulator = await openScreen('AccountFamilyCircle');
    const { world, phone } = simulator;
    await pressNth('切换', 0);
    // Baby 303 is in the same family, so the change is immediate and no waiting message is shown.
    expect([world.currentBabyId, phone.getScreen().wait]).toEqual([303, null]);
    await wait(SECOND_TAP_MS);
    await pressNth('切换', 2);
    // While the message is shown the old baby is still current. Baby 304 and family 502 take over
    // together after the wait.
    expect([world.currentBabyId, phone.getScreen().wait]).toEqual([303, '切换中...\n积分与家庭消息都会不一样哦！']);
    await wait(3100);
    expect([world.currentBabyId, world.family?.uid, phone.getScreen().wait]).toEqual([304, 502, null]);
  });

  test('the families stay while another child is chosen, and the mark moves also when they can’t be read', async () => {
    const { world } = await openScreen('AccountFamilyCircle');
    const switches = () => screen.getAllByText('切换').length;
    const before = switches();
    const chosen = () => screen.getAllByLabelText('当前使用').length;
    world.isServerDown = true;
    await pressNth('切换', 0);
    // One row gains the mark and another loses it, so there is still one mark and the number of 切换
    // buttons is unchanged, although the server can't be reached.
    expect([world.currentBabyId, isShown('重新加载'), chosen(), switches()]).toEqual([303, false, 1, before]);
    await wait(SECOND_TAP_MS);
    // The first button now belongs to the child that was current before, so this tap leads back to
    // 301.
    await pressNth('切换', 0);
    expect([world.currentBabyId, isShown('糖糖的家庭')]).toEqual([301, true]);
  });

  test.each([
    ['where it stands', { x: 15, y: 430, width: 360, height: 56 }, { y: 430, height: 56 }],
    ['at the top of a long page, if the phone doesn’t tell', undefined, { y: ViewProps.NAV_HEIGHT, height: 60 }],
  ])('a new user is shown the way to a new child %s', async (_where, place, frame) => {
    // Without a place the callback is never called, as on a phone that doesn't report positions.
    // The page must then fall back to a frame below the navigation bar with a height of 60.
    measureInWindow.mockImplementation((tell) => place && tell(place.x, place.y, place.width, place.height));
    const { phone } = await openScreen('AccountFamilyCircle', {}, { scenario: 'novice-guides' });
    // The guide appears some time after the page, so it can be looked for only after this wait.
    await wait(1500);
    expect(phone.getScreen().guide?.steps).toMatchObject([{ frame }]);
    await tap('点这里继续');
    expect(isShown('创建新宝宝')).toBe(true);
  });

  // The page is left after 300 or 700 ms, before a guide would normally be seen. Whatever was
  // started for it must end with the page, whether the user goes back or forward.
  test.each([
    ['back at once', 300, () => page().handleBackButton()],
    ['back', 700, () => page().handleBackButton()],
    ['on to the family at once', 300, () => fireEvent.press(screen.getByText('糖糖的家庭'))],
    ['on to the family', 700, () => fireEvent.press(screen.getByText('糖糖的家庭'))],
  ])('a new user who goes %s is shown nothing of it there', async (_way, after, leave) => {
    measureInWindow.mockImplementation((tell) => tell(15, 430, 360, 56));
    const simulator = await openScreen('AccountFamilyCircle', {}, { scenario: 'novice-guides' });
    await wait(after);
    await settle(() => void leave());
    // The place reached by leaving. It is compared again after two more seconds, so that neither a
    // late guide nor a late change of page goes unnoticed.
    const left = topRoute(simulator);
    expect(left).not.toBe('AccountFamilyCircle');
    await wait(2000);
    expect([simulator.phone.getScreen().guide, topRoute(simulator)]).toEqual([null, left]);
  });

  test('the way to a new child is scrolled to past the children that are shown', async () => {
    const prepare = ({ world }: Simulator) => chooseBaby(world, 304);
    await openScreen('AccountFamilyCircle', {}, { scenario: 'novice-guides', prepare });
    // The spy is set after opening but before the wait, because the scrolling happens during it.
    // The cast is needed to reach the method of this particular view.
    const scrollTo = jest.spyOn(page().viewPage as AccountFamilyCircleView, 'scrollToOffset');
    await wait(1500);
    // One call with the offset 221, so the list must not be scrolled a second time.
    expect(scrollTo.mock.calls).toEqual([[68 + 70 + 83]]);
  });

  test('who doesn’t wait for the other family has its child all the same', async () => {
    const { world, phone, backButton } = await openScreen('AccountFamilyCircle');
    await pressNth('切换', 2);
    // Going back ends the waiting early: baby 304 is current within 500 ms, where the full wait
    // takes about three seconds.
    await settle(() => backButton.press(), 500);
    expect([world.currentBabyId, phone.getScreen().wait]).toEqual([304, null]);
  });

  test.each([
    ['another baby', '糖糖的故事机', 303, true],
    ['the current baby', '糖糖的手表', 301, false],
  ])('unbinding the device of %s', async (_title, device, babyId, staysOpen) => {
    const simulator = await openScreen('AccountFamilyCircle');
    await tap(device);
    await tap('解除绑定');
    // The question must name the device and say that its data will be cleared. The device name
    // comes from the row, so the pattern is built for each case.
    expect(screen.getByText(new RegExp(`“${device}”吗.*清除数据`))).toBeOnTheScreen();
    await tap('确定');
    const baby = own(simulator).uniformBabies[0]?.babies.find((known) => known.babyId === babyId);
    // A deviceId of 0 stands for no device. The baby itself stays in the family.
    expect([baby?.deviceId, simulator.phone.toasts]).toEqual([0, ['解绑设备成功']]);
    // Losing the device of the current baby starts the app anew, while for another baby the page
    // stays.
    expect(simulator.phone.getScreen().layers.length > 0).toBe(staysOpen);
  });

  test.each([
    [
      'the network is gone after it was unbound',
      '解绑设备成功',
      ({ world }: Simulator) => (world.doReadsFailAfterWrites = true),
    ],
    [
      'the other parent has unbound it before',
      '该设备已经解除绑定',
      (simulator: Simulator) => (own(simulator).uniformBabies[0]!.babies[1]!.deviceId = 0),
    ],
  ])('a device is not shown any longer when %s', async (_case, toast, happen) => {
    const simulator = await openScreen('AccountFamilyCircle');
    await tap('糖糖的故事机');
    await tap('解除绑定');
    // The change comes between the question and the confirmation, so the page acts on what it knew
    // before. In one case the write succeeds and the reads after it fail; in the other there is
    // nothing left to unbind.
    happen(simulator);
    await tap('确定');
    expect([simulator.phone.toasts, isShown('糖糖的故事机')]).toEqual([[toast], false]);
  });

  test('only the admin is offered to unbind, and only data that no device has is deleted', async () => {
    const simulator = await openScreen(
      'AccountFamilyCircle',
      {},
      {
        // Adds an entry without a device beside baby 302, so there is data that may be deleted.
        prepare: ({ world }) => world.families[0]!.uniformBabies[1]!.babies.push({ babyId: 309 }),
      },
    );
    await tap('乐乐的读书机');
    // In a family where the user isn't the admin, the device can be switched to but not unbound.
    expect([isShown('切换到乐乐'), isShown('解除绑定')]).toEqual([true, false]);
    await tap('取消');
    await pressNth('还没有绑定设备', 1);
    await tap('删除数据');
    await tap('确定');
    expect(simulator.phone.toasts).toEqual(['删除成功']);
    // The entry 309 is gone and 302, which shares the same child, is untouched.
    expect(own(simulator).uniformBabies[1]?.babies).toEqual([{ babyId: 302 }]);
  });

  test('a new device finds its baby, and replaces an old one only after a question', async () => {
    // The route carries the deviceId as text; the request must send it as the number 703.
    const params = { isBindDeviceAction: true, deviceId: '703', signature: 'abc' };
    const simulator = await openScreen('AccountFamilyCircle', params);
    await tap('绑定');
    expect(simulator.server.requests.find(({ path }) => path.endsWith('bind-device'))?.body).toEqual({
      deviceId: 703,
      signature: 'abc',
    });
    expect([simulator.world.currentBabyId, simulator.world.currentDeviceId]).toEqual([302, 703]);
    await wait(SECOND_TAP_MS);
    await pressNth('替换', 0);
    // Replacing a device first shows a question whose button can't be pressed yet. The name is
    // matched by its beginning.
    expect(screen.getByRole('button', { name: /^确定/ })).toBeDisabled();
  });

  test('what the server refuses is told, and nothing changes', async () => {
    const { server, phone } = await openScreen('AccountFamilyCircle');
    // A code other than 200 with a message stands for a refusal. The message must reach the user
    // and the waiting display must end.
    server.on('POST', accountPaths.POST_CREATE_SMALL_BABY, () => ({ code: 1, message: '设备数已达上限' }));
    await pressNth('添加设备', 1);
    await tap('继续添加');
    expect([phone.toasts, phone.getScreen().wait]).toEqual([['设备数已达上限'], null]);
  });

  test('a new baby comes once when its answer is lost, and never takes the place of a child chosen since', async () => {
    const simulator = await openScreen('AccountFamilyCircle');
    // The server carries out the write but its answer is lost. The page must find the baby that
    // was created and not create another: one entry plus one makes two.
    loseAnswers(simulator);
    await pressNth('添加设备', 1);
    await tap('继续添加');
    expect([simulator.phone.toasts, own(simulator).uniformBabies[1]?.babies.length]).toEqual([['添加成功'], 2]);
    // A later choice of child wins. The wait gives anything still running for the new baby the
    // time to interfere.
    await settle(() => VLKNativePlugin.setBabyId(304));
    await wait(3000);
    expect(simulator.world.currentBabyId).toBe(304);
  });

  test('who asks to join is counted, as the list of the family shows him', async () => {
    await openScreen('AccountFamilyCircle', {}, { scenario: 'join-request' });
    // Both families count three people, the applicant included, so the text appears twice.
    expect(screen.getAllByText('查看所有家人(3个)')).toHaveLength(2);
  });

  test('limits close the ways to add more', async () => {
    await openScreen(
      'AccountFamilyCircle',
      {},
      {
        prepare: ({ world }) => {
          const [family] = world.families;
          // A third entry fills the first child's devices. A third child fills the family although
          // it is hidden, so it counts towards the limit without being shown.
          const [first, second] = family!.uniformBabies;
          first!.babies.push({ babyId: 310 });
          family!.uniformBabies.push({ ...second!, uniformBabyId: 299, name: '藏藏', hidden: true, babies: [] });
          world.families = [family!];
        },
      },
    );
    expect([isShown('设备数已达上限'), isShown('家庭宝宝已满(上限3个)'), isShown('藏藏')]).toEqual([true, true, false]);
  });
});

describe('a new device takes over from an old one', () => {
  const listen = () => {
    const refreshCallback = jest.fn();
    // The name joins the controller and its event. The listener must be registered before the tap
    // that sends it.
    DApplication.addListener('AccountFamilyInheritController_refreshCallback', refreshCallback);
    return refreshCallback;
  };

  test('the page that typed the code gets the baby, or none', async () => {
    const simulator = await openScreen('AccountFamilyInherit', { action: 'codeBind' });
    const refreshCallback = listen();
    const before = simulator.server.requests.length;
    await tap('绑定为新设备');
    // A null babyId tells the page that typed the code to bind a new device. Nothing is sent to
    // the server here, and the page closes itself.
    expect(refreshCallback.mock.calls).toEqual([[{ babyId: null }]]);
    expect([simulator.server.requests.length - before, top(simulator)]).toEqual([0, undefined]);
  });

  test('over Bluetooth the old device stays until the new one is there, once the warning was read', async () => {
    const simulator = await openScreen('AccountFamilyInherit', { action: 'bleBind', codeName: 'vlky1' });
    await tap('已绑定设备:702');
    // Looked up anew at each call, because the button changes from disabled to enabled while the
    // warning is shown.
    const enter = () => screen.getByRole('button', { name: '确定' });
    await waitFor(() => expect(enter()).toBeEnabled());
    await tap('确定');
    // Baby 303 keeps device 702 for now. The next page receives the baby and the codeName and
    // takes over from there.
    expect(own(simulator).uniformBabies[0]?.babies[1]?.deviceId).toBe(702);
    expect(topRoute(simulator)).toBe('ConfigWifiConnect');
    expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({
      props: { routeParams: { babyId: '303', codeName: 'vlky1' } },
    });
  });

  test.each([
    ['AccountFamilyInherit', {}, '已绑定设备:701'],
    ['AccountFamilyCircle', { isBindDeviceAction: true }, '替换'],
  ])('%s: one that is refused costs nothing, and the app starts anew with one that is taken', async (...given) => {
    const [route, params, choice] = given;
    const simulator = await openScreen(route, { ...params, deviceId: '703' });
    const { world, server, phone } = simulator;
    // Used for the refused and the accepted attempt alike. The six seconds let the warning pass,
    // since the button can't be pressed before.
    const replace = async () => {
      await pressNth(choice, 0);
      await wait(6000);
      await tap('确定');
    };
    server.on('POST', familyPaths.POST_BIND_BABY_DEVICE, () => ({ err: 1, msg: '该设备已被绑定' }));
    await replace();
    // One of the two pages tells the refusal in a dialog and the other in a toast, so either is
    // accepted. The old device 701 must still be current.
    const isTold = isShown('该设备已被绑定') || phone.toasts.includes('该设备已被绑定');
    expect([isTold, world.currentDeviceId]).toEqual([true, 701]);
    if (isShown('知道了')) await tap('知道了');
    // This answer takes the place of the refusal above. It also changes the world, because the
    // page reads the device back from there.
    server.on('POST', familyPaths.POST_BIND_BABY_DEVICE, ({ body }) => {
      own(simulator).uniformBabies[0]!.babies[0]!.deviceId = (body as { deviceId: number }).deviceId;
      return { err: 0 };
    });
    await replace();
    if (isShown('绑定成功，去使用吧')) await tap('确定');
    expect([phone.getScreen().layers, world.currentDeviceId]).toEqual([[], 703]);
  });

  test('one that may have been taken without an answer is looked for again', async () => {
    const simulator = await openScreen('AccountFamilyInherit', { deviceId: '703' });
    // Neither to the binding nor to the first look.
    loseAnswers(simulator, 1);
    await tap('已绑定设备:701');
    await wait(6000);
    await tap('确定');
    // After this message the page reads again and finds that the binding did arrive: 703 stands
    // where 701 was.
    await tap('知道了');
    expect([isShown('已绑定设备:701'), isShown('已绑定设备:703')]).toEqual([false, true]);
  });

  test('a device that is at hand is bound here', async () => {
    const simulator = await openScreen('AccountFamilyInherit', { deviceId: '703' });
    await tap('绑定为新设备');
    // The new device is added as a further entry at the end, and the existing ones keep theirs.
    expect(own(simulator).uniformBabies[0]?.babies.at(-1)?.deviceId).toBe(703);
    await tap('确定');
    expect(simulator.phone.getScreen().layers).toEqual([]);
  });

  test('without a baby one is created first', async () => {
    // The deviceId is a number here and text in the other tests, so the page has to accept both.
    const simulator = await openScreen('AccountFamilyInherit', { deviceId: 703 }, { scenario: 'no-baby' });
    await tap('绑定为新设备');
    await tap('去创建');
    expect(topRoute(simulator)).toBe('CreateBabyHome');
  });
});

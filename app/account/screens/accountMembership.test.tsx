/*
 * Plays through family membership on a simulated phone and server: a member's page, invitations,
 * requests to join and hidden babies. Many tests change the simulated world after a page has
 * opened, so that the page holds outdated knowledge when the user acts. Results are read from the
 * toasts, the requests the server received, the page on top and the world itself.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { DApplication } from '@/framework';
import { tellPages } from '@/framework/loading/pageNews';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, readScreen, testErrands } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { createMember, FATHER, signIn } from '~simulator/world/families';

const MOTHER = 1001;
const GRANDMOTHER = 1003;
/**
 * The phone number ends in 1003 for any `userId`, so the masked number expected on the page is the
 * same in each case.
 */
const member = (userId: number, fields: object = {}) => ({
  userId,
  name: '外婆',
  phoneNumber: '13800001003',
  isWho: '外婆',
  ...fields,
});

/**
 * The last entry of the route map is the page on top, so the result changes with each push or
 * dismissal and must be asked for anew.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;
/**
 * Matches any part of the path, and keeps the requests in the order in which the server received
 * them.
 */
const sent = ({ server }: Simulator, part: string) => server.requests.filter(({ path }) => path.includes(part));
const typeInto = (label: string, text: string) =>
  settle(() => fireEvent.changeText(screen.getByLabelText(label), text));

// A row holds the screen, the buttons to tap in turn, the expected outcome and, where needed,
// options for opening the screen.
testErrands([
  ['AccountFamilyApply', ['联系客服'], { opens: 'QiYuService' }],
  ['AccountFamilyApply', ['跳过'], { opens: CLOSED }],
  ['AccountFamilyInvite', [], { shows: '糖糖 一台Velko可以由全家人控制' }],
  ['AccountFamilyInvite', ['关闭'], { opens: CLOSED }],
  ['AccountFamilyMemberInfo', ['返回'], { opens: CLOSED }],
  ['AccountFamilyJoin', ['奶奶', '申请加入'], { sends: { isWho: '奶奶' } }, { scenario: 'second-parent' }],
]);

/** Opens the member's page, as a page with other members below it would. */
async function openMember(
  shown: object,
  adminId: number,
  prepare?: (simulator: Simulator) => void,
): Promise<Simulator & { changes: unknown[] }> {
  // Another page is opened first, so that there is one to receive the member's changes and to
  // return to when the member's page closes.
  const simulator = await openScreen('AccountMyAward', {}, { prepare });
  const changes: unknown[] = [];
  const memberCallback = (change: unknown) => changes.push(change);
  const params = { familyId: 501, member: shown, familyAdmin: { userId: adminId } };
  // The listener has to be added before the push: here `page()` is still the page below,
  // afterwards it is the member's page.
  page().addCallbackListener('AccountFamilyMemberInfoController', 'memberCallback', memberCallback);
  await settle(() => page().pushViewController('AccountFamilyMemberInfo', params), 400);
  return { ...simulator, changes };
}

describe('a member', () => {
  // The signed-in user is the mother, so each case varies whose record is shown and who is the
  // admin. Actions must be listed in the order of `buttons` below, because filtering keeps that
  // order.
  test.each([
    ['the admin sees another member', member(GRANDMOTHER), MOTHER, ['称呼', '移出家庭', '转让管理员']],
    ['the admin sees their own record', member(MOTHER), MOTHER, ['称呼']],
    ['a member sees their own record', member(MOTHER), GRANDMOTHER, ['称呼', '离开家庭']],
    ['a member sees another one', member(FATHER), GRANDMOTHER, []],
    ['a family without an admin', member(FATHER), 0, []],
    ['somebody who asks to join', member(FATHER, { status: 'apply' }), MOTHER, []],
  ])('%s', async (_title, shown, adminId, actions) => {
    // An admin id of 0 stands for no admin at all and is passed on as undefined.
    await openScreen('AccountFamilyMemberInfo', {
      familyId: 501,
      member: shown,
      familyAdmin: adminId ? { userId: adminId } : undefined,
    });
    const buttons = ['称呼', '离开家庭', '移出家庭', '转让管理员'];
    expect(buttons.filter((name) => screen.queryByRole('button', { name }))).toEqual(actions);
    expect(screen.getByText('138****1003')).toBeOnTheScreen();
  });

  test('gets another name, which no page below takes for its own', async () => {
    // The page below listens for the same editor callback. If the rename were delivered by route
    // name alone, that page would take the new member name for its own.
    const simulator = await openMember(member(GRANDMOTHER), MOTHER);
    const renamedFamily = jest.fn();
    const below = [...DApplication.getRouteMap().values()][0]!;
    // As a jump of that page to the same route would have done.
    below.addCallbackListener('AccountEditContentController', 'callback', renamedFamily);
    await tap('称呼');
    expect(readScreen()).toContain('外婆 取消 修改称呼');
    await typeInto('填写称呼', '');
    await tap('完成');
    expect(simulator.phone.toasts).toEqual(['内容不能为空']);
    await typeInto('填写称呼', ' ');
    await wait(420);
    await tap('完成');
    // The first request already carries the single space, which proves that the empty name was
    // stopped before it reached the server. A space counts as content and is sent untrimmed.
    expect(sent(simulator, '/members/')[0]?.body).toEqual({ name: ' ' });
    expect(simulator.changes).toEqual(['updateInfo']);
    expect(renamedFamily).not.toHaveBeenCalled();
  });

  test('has the new name also when nothing can be read afterwards, and no failure is told', async () => {
    const { phone } = await openScreen('AccountFamilyCircle', {}, { scenario: 'reads-fail-after-writes' });
    // Walks from the family circle through the family and the member to the name editor, so the
    // pages below are open and have the old name to replace.
    for (const name of ['糖糖的家庭', '外婆', '称呼']) await tap(name);
    await typeInto('填写称呼', '姥姥');
    await tap('完成');
    await wait(2000);
    // The toast list must be entirely empty: the failed reads after the successful write may not
    // be reported as a failure of the rename.
    expect([screen.queryByText('姥姥') !== null, phone.toasts]).toEqual([true, []]);
  });

  test.each([
    ['移出家庭', 'deleteMember', member(GRANDMOTHER), MOTHER],
    ['转让管理员', 'transferPrivilege', member(GRANDMOTHER), MOTHER],
    ['离开家庭', 'exitFamily', member(FATHER), MOTHER],
  ])('%s happens once, after a question, and closes the page', async (button, change, shown, adminId) => {
    // The father is added so that the family has one more member. For leaving he is also signed
    // in, because that button belongs to the user's own record, and he is not the admin.
    const simulator = await openMember(shown, adminId, ({ world }) => {
      world.families[0]!.members.push(createMember(FATHER));
      if (button === '离开家庭') signIn(world, FATHER);
    });
    await tap(button);
    // The cancelled question must write nothing; the single write counted below therefore belongs
    // to the confirmed one.
    await tap('取消');
    await tap(button);
    const enter = screen.getByRole('button', { name: '确定' });
    // The button is looked up once and pressed twice without settling in between, like a hasty
    // double tap. Only one write may result.
    for (let tapped = 0; tapped < 2; tapped++) await fireEvent.press(enter);
    await wait(500);
    expect(simulator.server.writes).toBe(1);
    expect(simulator.changes).toEqual([change]);
    expect(page().pageName).toBe('AccountMyAwardController');
  });

  test('who is no longer the admin is not offered it any longer once the server has refused', async () => {
    const simulator = await openMember(member(GRANDMOTHER), MOTHER);
    // The admin changes on the server only. The page was opened with the mother as admin and still
    // offers the removal until the refusal corrects it.
    for (const each of simulator.world.families[0]!.members) each.isAdmin = each.userId === GRANDMOTHER;
    await tap('移出家庭');
    await tap('确定');
    expect([simulator.phone.toasts, screen.queryByText('移出家庭')]).toEqual([['只有家庭管理员可以这样操作'], null]);
    // Drops the first member, the signed-in mother. The page learns of it only through the news
    // that follows, and then closes.
    simulator.world.families[0]!.members.shift();
    await settle(() => tellPages('doubt'));
    expect(page().pageName).toBe('AccountMyAwardController');
  });

  test('is left by a parent who was removed from the family, and reads why', async () => {
    const simulator = await openMember(member(GRANDMOTHER), MOTHER);
    // The page is already open when the user is removed, so the refused rename is the first sign
    // of it. The single toast gives the server's reason, and the page closes after it.
    simulator.world.families[0]!.members.shift();
    await tap('称呼');
    await typeInto('填写称呼', '姥姥');
    await tap('完成');
    expect([simulator.phone.toasts, page().pageName]).toEqual([['你不在这个家庭中'], 'AccountMyAwardController']);
  });

  test('is left with a reason also when the phone hears only long after the refusal that it is gone', async () => {
    const simulator = await openMember(member(GRANDMOTHER), MOTHER);
    const { phone, server, world } = simulator;
    world.families[0]!.members.shift();
    const request = server.request.bind(server);
    // The network goes with the refusal.
    server.request = async (method, url, body) => {
      // The real request runs first and its answer is still returned, so the refusal arrives. Only
      // then does the phone go offline, which keeps any later read from confirming that the member
      // is gone. Reads alone leave the network up.
      const answer = await request(method, url, body);
      if (method !== 'GET') world.isPhoneOnline = false;
      return answer;
    };
    await tap('移出家庭');
    await tap('确定');
    // Without that confirmation the page stays open with the refusal told. It closes, with a
    // second toast, once the phone is online again.
    expect([phone.toasts, page().pageName]).toEqual([['你不在这个家庭中'], 'AccountFamilyMemberInfoController']);
    world.isPhoneOnline = true;
    await settle(() => tellPages('online'));
    expect([phone.toasts.at(-1), page().pageName]).toEqual(['该内容已被修改或删除', 'AccountMyAwardController']);
  });

  test('stays when the server refuses', async () => {
    // The page is told that the grandmother is the admin, so it offers leaving, while the server
    // still holds the mother as admin and refuses.
    const simulator = await openMember(member(MOTHER), GRANDMOTHER);
    await tap('离开家庭');
    await tap('确定');
    expect(simulator.phone.toasts).toEqual(['请先转让管理员，再离开家庭']);
    // No change is reported to the page below, as nothing was changed.
    expect([simulator.changes, page().pageName]).toEqual([[], 'AccountFamilyMemberInfoController']);
  });
});

describe('an invitation', () => {
  // Sharing opens a native layer, so the parameters of those layers are what was handed over to be
  // shared.
  const shared = ({ phone }: Simulator) =>
    phone
      .getScreen()
      .layers.filter((layer) => layer.kind === 'native')
      .map(({ params }) => params);

  test('is a new card for each tap', async () => {
    const simulator = await openScreen('AccountFamilyInvite', { family: { uid: 501, name: '糖糖' } });
    await tap('微信');
    await tap('微信');
    const card = {
      title: '糖糖家庭邀请函',
      desc: '邀请你加入糖糖家庭，陪我一起成长吧！点击查看详情。',
      url: expect.stringContaining('code=TANGTANG'),
      image: expect.stringMatching(/^https:/),
    };
    // Two equal entries show that the second tap opens a card of its own instead of being
    // swallowed as a repetition.
    expect(shared(simulator)).toEqual([
      { scene: 0, kind: 1, content: card },
      { scene: 0, kind: 1, content: card },
    ]);
  });

  test('needs a family and an answer', async () => {
    // Family 999 is not one of the user's, so the server refuses the link and no card opens.
    const refused = await openScreen('AccountFamilyInvite', { family: { uid: 999, name: '别人' } });
    await tap('微信');
    expect([refused.phone.toasts, shared(refused)]).toEqual([['你不在这个家庭中'], []]);
    const withoutFamily = await openScreen('AccountFamilyInvite', {}, { scenario: 'no-baby' });
    await tap('微信');
    // Without a family the tap must not even ask for a link.
    expect(sent(withoutFamily, 'invite-link')).toEqual([]);
  });

  test('is followed by a request, which says what the baby calls the user', async () => {
    const simulator = await openScreen('AccountFamilyApply', { inviteCode: 'TANGTANG' }, { scenario: 'second-parent' });
    expect(screen.getByText(/糖糖妈妈邀请你加入糖糖的家庭/)).toBeOnTheScreen();
    // The device id belongs to requests made by a device, and this one comes from an invitation
    // code.
    expect(screen.queryByText(/设备ID/)).toBeNull();
    await tap('申请加入');
    await tap('爸爸');
    // Focusing the free text field drops the choice of 爸爸, so the next tap finds no name and only
    // produces the first toast.
    await settle(() => fireEvent(screen.getByLabelText('其他称呼'), 'focus'));
    await tap('申请加入');
    await typeInto('其他称呼', '老 爸');
    await wait(420);
    await tap('申请加入');
    expect(simulator.phone.toasts).toEqual(['请填写称呼！', '申请成功']);
    // Exactly one request is sent, and the space inside the name is kept.
    expect(sent(simulator, '/join').map(({ body }) => body)).toEqual([
      { code: 'TANGTANG', isWho: '老 爸', isNotNeedBabyId: true },
    ]);
    // Closing the page on top uncovers the application page, which must already know that the
    // request is waiting.
    await settle(() => page().dissmissViewController(), 500);
    expect(screen.getByRole('button', { name: '等待管理员同意' })).toBeDisabled();
  });
});

describe('asking to join', () => {
  // Gives members the ids 0 to count - 1, all of them accepted.
  const people = (count: number) => Array.from({ length: count }, (_, uid) => ({ uid, status: 'normal' }));
  const TWO_FAMILIES = '你加入的家庭已满2个，无法加入更多家庭';

  // Four members leave room and five do not when the family names no limit; with `memberCnt` 3,
  // three are already too many. An empty button text means that the usual button is shown but
  // disabled.
  test.each([
    ['possible', { uid: 7, members: people(4) }, 'second-parent', '申请加入', null],
    [
      'full without a limit of its own',
      { uid: 7, members: people(5), limit: {} },
      'second-parent',
      '',
      '家庭成员已满，无法添加',
    ],
    ['full', { uid: 7, members: people(3), limit: { memberCnt: 3 } }, 'second-parent', '', '家庭成员已满，无法添加'],
    ['one family too many', { uid: 7 }, 'normal', '', TWO_FAMILIES],
    [
      'a member already',
      { uid: 7, members: [{ uid: FATHER, status: 'normal' }] },
      'second-parent',
      '你已经在家庭中',
      null,
    ],
    ['asked already', { uid: 7, members: [{ uid: FATHER, status: 'apply' }] }, 'second-parent', '等待管理员同意', null],
  ] as const)('%s', async (_title, family, scenario, button, limit) => {
    await openScreen(
      'AccountFamilyApply',
      { deviceId: '701' },
      {
        scenario,
        // Replaces the server's answer for the device's family before the screen opens, so the
        // very first load already reads this case.
        prepare: ({ server }) => server.on('GET', pairingPaths.GET_DEVICE_BIND_BABY_FAMILY, () => family),
      },
    );
    const text = button || '申请加入';
    // For example, 等待管理员同意 must be found and disabled, an empty text looks for a disabled 申请加入,
    // and only 申请加入 itself is expected to be enabled.
    expect(screen.getByRole('button', { name: text }).props.accessibilityState.disabled).toBe(button !== '申请加入');
    // A missing text becomes null, so cases without a limit also prove that no such message is
    // shown.
    expect(screen.queryByText(/已满/)?.props.children ?? null).toBe(limit);
  });

  test('an invitation that could not be loaded is loaded again when the user applies', async () => {
    const { world, phone } = await openScreen(
      'AccountFamilyApply',
      { inviteCode: 'TANGTANG' },
      { scenario: 'second-parent', prepare: (simulator) => void (simulator.world.isServerDown = true) },
    );
    // The failed load is told once. The later tap then fetches the invitation, whose text appears.
    expect(phone.toasts).toHaveLength(1);
    world.isServerDown = false;
    await tap('申请加入');
    expect(screen.getByText(/糖糖妈妈邀请你加入糖糖的家庭/)).toBeOnTheScreen();
  });

  test('by the device is done at once, and can be tried again after a failure', async () => {
    const simulator = await openScreen('AccountFamilyApply', { deviceId: 701 }, { scenario: 'second-parent' });
    simulator.world.isServerDown = true;
    // This attempt fails. It must leave the button usable, or the second tap could not succeed.
    await tap('申请加入');
    simulator.world.isServerDown = false;
    await tap('申请加入');
    expect(simulator.phone.toasts.at(-1)).toBe('申请成功');
    expect(screen.getByRole('button', { name: '等待管理员同意' })).toBeDisabled();
    // The world is checked as well: the father is stored as an applicant, not yet as a member.
    expect(simulator.world.families[0]?.members.at(-1)).toMatchObject({ userId: FATHER, status: 'apply' });
  });

  // An invitation takes three taps because it asks for a name in between, while a device needs
  // one.
  test.each([
    ['by the device', { deviceId: 701 }, ['申请加入']],
    ['by an invitation', { inviteCode: 'TANGTANG' }, ['申请加入', '爸爸', '申请加入']],
  ])('%s has arrived also when its answer is lost', async (_title, params, buttons) => {
    const simulator = await openScreen('AccountFamilyApply', params, { scenario: 'second-parent' });
    loseAnswers(simulator);
    for (const button of buttons) await tap(button);
    // Success must be the only toast, so a lost answer may not be told as a failure first.
    expect(simulator.phone.toasts).toEqual(['申请成功']);
  });
});

test('hidden babies come back one by one', async () => {
  const simulator = await openScreen('AccountBabyHiddenList');
  const refreshed = jest.fn();
  // Listens on the application, where the refresh is announced to whoever shows babies.
  DApplication.addListener('AccountBabyHiddenListController_refreshCallback', refreshed);
  await tap('恢复显示');
  await tap('取消');
  expect(sent(simulator, '/recover')).toEqual([]);
  await tap('恢复显示');
  await tap('确定');
  expect(screen.getByText('暂无隐藏宝宝')).toBeOnTheScreen();
  // One call with one empty object: the cancelled question announced nothing.
  expect(refreshed.mock.calls).toEqual([[{}]]);
});

test('hidden babies that could not be loaded are not "none"', async () => {
  const { world } = await openScreen('AccountBabyHiddenList', {}, { scenario: 'server-down' });
  // A failed load also has no rows, so the empty text must depend on a successful answer and not
  // on the missing rows.
  expect(screen.queryByText('暂无隐藏宝宝')).toBeNull();
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('小满')).toBeOnTheScreen();
});

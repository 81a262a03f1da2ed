import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { phonePaths } from '@/domain/devicePhone/phonePaths';
import { phoneBookPaths } from '@/domain/phoneBook/phoneBookPaths';
import { contactsOf } from '~simulator/areas/phone/contacts';
import type { Simulator } from '~simulator/createSimulator';
import { ok } from '~simulator/server/answers';
import { CLOSED, move, pick, readScreen, testErrands, turn, type, walk } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';

const typeInto = async (label: string, text: string): Promise<void> => {
  await userEvent.type(screen.getByLabelText(label), text);
  await settle();
};

const ON_WEDNESDAY = { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) };
/** Most families have no calling plan. */
const withoutShortNumber = ({ server }: Simulator) =>
  void server.on('GET', phoneBookPaths.GET_DEVICE_PHONE_INFO, () => ok({ phoneNumber: '19900007010' }));

testErrands([
  ['AccountBabyPhone', ['一键拨打'], { shows: '电话 660' }],
  ['AccountBabyPhone', ['一键拨打'], { shows: '电话 19900007010' }, { prepare: withoutShortNumber }],
  [
    'AccountBabyPhone',
    [turn('接听陌生号码来电'), turn('拨打陌生号码')],
    { shows: '✓ 接听陌生号码来电', sends: { disableCallStranger: true } },
  ],
  [
    'AccountBabyPhone',
    [turn('电话功能')],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '✓ 电话功能' },
    { scenario: 'writes-refused' },
  ],
  [
    'GuardBabyPhone',
    [turn('拨打陌生号码')],
    { sends: null, toasts: ['请在设备联网后再试试吧！'] },
    { scenario: 'device-offline' },
  ],
  ['GuardBabyPhone', ['通讯录', '外婆', '删除', '取消', '删除', '确定'], { to: 'phone-book/3/delete', hides: '外婆' }],
  [
    'AccountModifyDevicePhone',
    [type('亲情号', '668'), '保存'],
    { opens: 'AccountModifyDevicePhone', toasts: ['服务器正在维护，暂时不能修改'] },
    { scenario: 'writes-refused' },
  ],
  [
    'AccountModifyDevicePhone',
    [type('亲情号', '6'), '保存', '返回'],
    { sends: null, toasts: ['请输入2-6位亲情号哦！'], shows: '确定要放弃编辑吗' },
  ],
  ['AccountPhoneCallLog', [], { shows: '妈妈 (3) 01:05 2小时前 02155667788 上海 推销电话 5小时前' }, ON_WEDNESDAY],
  ['AccountPhoneCallLog', ['短信记录'], { shows: '妈妈 昨天 04:30 放学在校门口等妈妈，今天下雨。' }, ON_WEDNESDAY],

  [
    'MemoryContactsInformation',
    ['从通讯录选择', pick('爸爸', 1, '请选择手机号码')],
    { shows: '手机号码 010-6655 0102' },
  ],
  [
    'MemoryContactsInformation',
    [
      type('名称', '爷爷'),
      type('手机号码', '13800001009'),
      '填写亲情号',
      '好的',
      type('亲情号', '669'),
      '点击更换头像',
      '从手机相册选择图片',
      '保存',
    ],
    { sends: { name: '爷爷', shortPhoneNumber: '669', avatar: 'file-1' }, opens: CLOSED },
  ],
  ['AccountContactsOrder', [move('外婆 排序', -2), '返回', '确定'], { sends: { uids: [3, 1, 2, 4] } }],
  ['AccountContactsOrder', [move('外婆 排序', -2), '返回', '取消'], { sends: null }],
  [
    'AccountEmergencyContactList',
    ['添加名单', '爸爸', '外婆', '保存', '删除', '爸爸', '删除', '外婆'],
    { sends: { uids: [2] }, shows: '名称 外婆 手机号码 13800001003' },
  ],
]);

test('a caller becomes a contact, then an emergency contact, and the phone page knows', async () => {
  const { phone, backButton } = await openScreen('GuardBabyPhone');
  const goBack = () => settle(() => backButton.press());
  await tap('通讯记录');
  await tap('添加13700003005');
  expect(screen.getByDisplayValue('13700003005')).toBeOnTheScreen();
  await typeInto('名称', '小雨妈妈');
  await tap('保存');
  expect(screen.getByText('小雨妈妈')).toBeTruthy();
  await goBack();
  await tap('拨打紧急电话');
  await tap('添加名单');
  await tap('小雨妈妈');
  await tap('保存');
  expect(screen.getByText('小雨妈妈')).toBeTruthy();
  await tap('删除');
  await tap('全选');
  await tap('删除');
  await goBack();
  expect(screen.getByText('未设置')).toBeTruthy();
  expect(phone.getScreen().wait).toBeNull();
});

test('a contact that the server refuses stays as it was typed', async () => {
  const { phone } = await openScreen('MemoryContactsInformation');
  await tap('保存');
  expect(phone.getScreen().toast?.text).toBe('您还没输入名称哦~');
  await typeInto('名称', '爸爸的工作号');
  await typeInto('手机号码', '138 0000 1002');
  // Quicker than that, a second tap doesn't count.
  await wait(400);
  await tap('保存');
  expect(phone.getScreen().toast?.text).toBe('该号码已存在：爸爸');
  expect(screen.getByDisplayValue('138 0000 1002')).toBeTruthy();
  await tap('返回');
  expect(screen.getByText('确定要放弃编辑吗?')).toBeTruthy();
  // The button at the left keeps what was typed, as in other questions.
  expect(screen.getAllByText(/^(取消|确定)$/).map(({ children }) => children[0])).toEqual(['取消', '确定']);
  await tap('取消');
  expect(screen.getByDisplayValue('138 0000 1002')).toBeTruthy();
});

const NEW_NUMBER = '13700009999';
/** As an iPhone copies it from its contacts. */
const COPIED_NUMBER = '\u202D137\u00A00000\u00A09999\u202C';

test.each([
  ['the device', 'AccountBabyPhone', '修改', '电话号码', '亲情号', phoneBookPaths.GET_DEVICE_PHONE_INFO],
  ['a contact', 'MemoryPhoneBook', '爸爸', '手机号码', '名称', phoneBookPaths.GET_FUNCTION_PHONE_BOOK],
])('a corrected number of %s stays when something else is edited', async (_name, route, row, number, other, path) => {
  const simulator = await openScreen(route);
  const reads = holdAnswers(simulator, path, 'GET');
  const edit = async (label: string, text: string) => {
    await wait(400);
    await tap(row);
    await fireEvent.changeText(screen.getByLabelText(label), text);
    await tap('保存');
    // The editor's own reading.
    await reads.arrive();
  };
  await edit(number, COPIED_NUMBER);
  await edit(other, '666');
  await reads.end();
  const writes = simulator.server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
  expect(writes.slice(-2)).toMatchObject([{ phoneNumber: NEW_NUMBER }, { phoneNumber: NEW_NUMBER }]);
  expect(Object.values(writes.at(-1) as object)).toContain('666');
});

test.each([
  ['number', 'AccountBabyPhone', '修改', '电话号码'],
  ['home Wi-Fi', 'AccountHomePositioningSettings', '家里Wi-Fi', '已设为家里的Wi-Fi'],
])("the %s of one child's device is not offered for another's", async (_what, page, row, title) => {
  const simulator = await openScreen(page, {}, { scenario: 'watch' });
  await tap(row);
  expect(screen.getByText(title)).toBeOnTheScreen();
  await switchChild(simulator, 304);
  expect([screen.queryByText(title), simulator.phone.getScreen().layers.length]).toEqual([null, 1]);
});

test('a contact keeps what the other parent has changed in it, and a new one comes once', async () => {
  const simulator = await openScreen('MemoryPhoneBook');
  const list = contactsOf(simulator.world, simulator.world.currentDeviceId);
  await tap('爸爸');
  list.find(({ name }) => name === '爸爸')!.phoneNumber = NEW_NUMBER;
  await fireEvent.changeText(screen.getByLabelText('名称'), '老爸');
  await tap('保存');
  expect(list.find(({ phoneNumber }) => phoneNumber === NEW_NUMBER)).toMatchObject({ name: '老爸' });

  await tap('添加');
  await typeInto('名称', '爷爷');
  await typeInto('手机号码', '13700008888');
  loseAnswers(simulator, 1);
  await tap('保存');
  await tap('保存');
  expect([list.filter(({ name }) => name === '爷爷').length, screen.queryByText('爷爷')]).toEqual([
    1,
    expect.anything(),
  ]);
});

test.each(['保存', '删除'])('%s: a contact that the other parent has deleted leaves the list', async (button) => {
  const simulator = await openScreen('MemoryPhoneBook');
  const list = contactsOf(simulator.world, simulator.world.currentDeviceId);
  await tap('爸爸');
  list.splice(
    list.findIndex(({ name }) => name === '爸爸'),
    1,
  );
  await fireEvent.changeText(screen.getByLabelText('名称'), '老爸');
  await tap(button);
  if (button === '删除') await tap('确定');
  else {
    await tap('返回');
    await tap('确定');
  }
  await wait(500);
  expect([screen.queryByText('爸爸'), screen.queryByText('添加')]).toEqual([null, expect.anything()]);
});

test('a new order stands on the page below before the phone book is read again', async () => {
  const simulator = await openScreen('MemoryPhoneBook');
  const names = () => screen.getAllByText(/^(妈妈|爸爸|外婆)$/).map(({ props }) => props.children as string);
  await tap('排序');
  const sort = { nativeEvent: { actionName: 'increment' } };
  await settle(() => fireEvent(screen.getByLabelText('妈妈 排序'), 'accessibilityAction', sort));
  const reads = holdAnswers(simulator, phoneBookPaths.GET_FUNCTION_PHONE_BOOK, 'GET');
  await tap('完成');
  // The order is made of the phone book as it is by then.
  await reads.arrive();
  expect(names()).toEqual(['爸爸', '妈妈', '外婆']);
  await reads.end();
  expect(names()).toEqual(['爸爸', '妈妈', '外婆']);
});

test('a phone book that is missing when its order is saved is not written over', async () => {
  const { phone, server } = await openScreen('AccountContactsOrder');
  const sort = { nativeEvent: { actionName: 'increment' } };
  await settle(() => fireEvent(screen.getByLabelText('妈妈 排序'), 'accessibilityAction', sort));
  server.on('GET', phoneBookPaths.GET_FUNCTION_PHONE_BOOK, () => ({ code: 200 }));
  await tap('完成');
  expect([phone.toasts, server.writes]).toEqual([['数据加载失败'], 0]);
});

test('who joins the emergency contacts stands among them, also when they can not be read again', async () => {
  const { server } = await openScreen('AccountEmergencyContactList');
  await tap('添加名单');
  await tap('爸爸');
  server.on('GET', phoneBookPaths.GET_FUNCTION_PHONE_BOOK, () => ({ code: 500 }));
  await tap('保存');
  expect([screen.getByText('妈妈'), screen.getByText('爸爸'), screen.queryByText('外婆')]).toEqual([
    expect.anything(),
    expect.anything(),
    null,
  ]);
});

test('while calls are off, only that switch can be changed', async () => {
  const { server, phone } = await openScreen('AccountBabyPhone');
  await tap('电话功能');
  await tap('拨打陌生号码');
  expect(phone.getScreen().toast?.text).toBe('电话功能已关闭，请先开启电话功能开关再操作');
  const writes = server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
  expect(writes).toEqual([{ disableCall: true }]);
});

test('the guard of the way to school is only on when the server has taken it', async () => {
  const { server, phone } = await openScreen('AccountHomePositioningSettings', {}, { scenario: 'watch' });
  server.on('POST', phonePaths.POST_BABY_GUARD_CONFIG, () => ({ code: 500, message: '服务器繁忙' }));
  await tap('保存');
  expect(phone.getScreen().toast?.text).toBe('服务器繁忙');
  expect(server.requests.at(-1)).toMatchObject({ query: { v: '1' }, body: { enable: true, amSchoolStart: '08:00' } });
  expect(screen.getByText('家里Wi-Fi')).toBeTruthy();
});

test('without access to the address book the parent learns where to grant it', async () => {
  await openScreen('AccountMailList', {}, { scenario: 'contacts-refused' });
  expect(screen.getByText(/开启通讯录才能获取联系人/)).toBeTruthy();
});

test.each([
  ['AccountMailList', 'refusedForGood', ['去设置', '允许通讯录']],
  ['MemoryContactsInformation', 'refusedForGood', ['从通讯录选择', '去设置', '允许通讯录']],
  ['MemoryContactsInformation', 'unasked', ['从通讯录选择', '允许']],
] as const)('%s: the address book opens as soon as it was allowed (%s)', async (route, grant, way) => {
  const prepare = ({ world }: Simulator) => void (world.phone.permissions.contacts = grant);
  await openScreen(route, {}, { platform: 'android', prepare });
  for (const step of way) await tap(step);
  expect(screen.getByText('刘小雨妈妈')).toBeOnTheScreen();
});

test.each([
  ['AccountBabyPhone'],
  ['MemoryPhoneBook'],
  ['AccountContactsOrder'],
  ['AccountEmergencyContactList'],
  ['AccountPhoneCallLog', '短信记录'],
  ['AccountEnablePositionSetting'],
  ['AccountHomePositioningSettings'],
  ['AuthenticationProcess'],
])('%s is loaded again when the network is back', async (page, ...tabs) => {
  const { world } = await walk(page, tabs, { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(readScreen()).not.toContain('重新加载');
});

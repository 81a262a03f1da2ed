/*
 * Runs the pairing screens against a simulated phone, server and device, from the Wi-Fi form over
 * the guide to the bound or upgraded device. Each test opens a screen by name, acts through labels
 * and button texts as a user would, and then checks what is shown or what the simulated world
 * holds. Many of them change that world between two steps, since the order of events is what they
 * are about: a network joined before, during or after a visit to the settings, or an answer lost
 * after the request. The waits follow from the timers of the screens, above all the two seconds
 * between two looks at the phone's Wi-Fi.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { pairingPaths } from '@/domain/bluetooth/pairingPaths';
import { DApplication } from '@/framework';
import type { Simulator } from '~simulator/createSimulator';
import { later, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';

/**
 * An entry layer holds a stack of routes, whose last one is on top; any other layer is known by
 * its code. With no layer left the result is undefined, which some tests expect after the way
 * back.
 */
const topPage = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.at(-1)?.routeName : layer?.code;
};

/**
 * Replaces the whole text of the field, it doesn't append: typing an empty string clears it.
 */
const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);

/** The phone sees a device about once a second. */
const findDevice = () => screen.findByText(/^velko-/);

const pageOf = (name: string): [string, object] => [
  'AppActiveH5Home',
  { linkUrl: `https://m.velko.example/fh5/pairing/${name}` },
];

// The 125 seconds let the search run out, after which the page offers help and another try.
testErrands([
  ['ConfigPairing', [later(2000), '选择 velko-703', later(5000), '查看使用攻略'], { opens: pageOf('guide') }],
  ['ConfigPairing', [later(125_000)], { shows: '查看帮助 重新配网' }, { scenario: 'pairing-no-device' }],
  [
    'ConfigPairing',
    [later(125_000), '查看帮助'],
    { opens: pageOf('device-unfound') },
    { scenario: 'pairing-no-device' },
  ],
]);

it('leads from the home Wi-Fi to the bound device', async () => {
  const simulator = await openScreen('ConfigWifiConnect', { codeName: 'vlky1', babyId: '' });
  expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home');
  await type('Wi-Fi密码', 'tangtang2021');
  await tap('下一步');

  expect(topPage(simulator)).toBe('ConfigDeviceGuide');
  await tap('已确认上述操作');
  await tap('下一步');

  expect(topPage(simulator)).toBe('ConfigPairing');
  await findDevice();
  await tap('选择 velko-703');
  await screen.findByText('设备绑定成功');
  // Once the device is bound, the password must not be left in what any layer of the phone holds.
  expect(JSON.stringify(simulator.phone.getScreen())).not.toContain('tangtang2021');

  await tap('开始使用');
  expect(simulator.phone.getScreen().layers).toEqual([]);
  expect(simulator.world.currentDeviceId).toBe(703);
});

it.each([
  ['', () => {}],
  [', also when the answer is lost', loseAnswers],
])('binds the device to the child for whom the pairing began%s', async (_when, disturb) => {
  const simulator = await openScreen('AccountFamilyInherit', { action: 'bleBind', codeName: 'vlky1' });
  const children = simulator.world.families.flatMap(({ uniformBabies }) => uniformBabies);
  // A function, because the owner has to be looked up after the binding, when device 703 has
  // appeared with one of the children.
  const findOwner = () => children.find(({ babies }) => babies.some(({ deviceId }) => deviceId === 703))?.name;
  await tap('绑定为新设备');
  await type('Wi-Fi密码', 'tangtang2021');
  await tap('下一步');
  await tap('已确认上述操作');
  await tap('下一步');
  await findDevice();
  // The child is switched after the Wi-Fi page has been passed. That page took the current child
  // when it was created, so the switch must not change whom the device goes to.
  await switchChild(simulator, 302);
  // Comes right before the choice of the device, so that the earlier requests are still answered
  // and only what follows can lose its answer.
  disturb(simulator);
  await tap('选择 velko-703');
  await screen.findByText('设备绑定成功');
  expect(findOwner()).toBe('糖糖');
});

it('lets the user go back and correct a wrong password', async () => {
  const simulator = await openScreen(
    'ConfigWifiConnect',
    { codeName: 'vlky1' },
    { scenario: 'pairing-wrong-password' },
  );
  // Used for both tries, which start from the same Wi-Fi page: the second one has to walk through
  // the guide and the search again.
  const pair = async () => {
    await tap('下一步');
    await tap('已确认上述操作');
    await tap('下一步');
    await findDevice();
    await tap('选择 velko-703');
  };
  await type('Wi-Fi密码', 'tangtang1999');
  await pair();
  await screen.findByText('Wi-Fi密码错误，请检查密码后重新配网');

  await tap('重新配网');
  expect(topPage(simulator)).toBe('ConfigWifiConnect');
  // The failed try has to let go of the scan and the link before the next one searches for the
  // same device.
  expect(simulator.bluetooth).toMatchObject({ isScanning: false, isLinked: false });
  // The wrong password stays in the field, to be corrected and not typed anew.
  expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe('tangtang1999');
  await type('Wi-Fi密码', 'tangtang2021');
  await pair();
  await screen.findByText('设备绑定成功');

  // Going back leads to the new device as well.
  await settle(() => simulator.backButton.press());
  expect(simulator.phone.getScreen().layers).toEqual([]);
  expect(simulator.world.currentDeviceId).toBe(703);
});

describe('the Wi-Fi page', () => {
  const NO_PASSWORD = '还没有输入密码哦！如果当前WiFi无设置密码，请点击继续';
  const SHORT_PASSWORD = '一般WiFi密码不少于8位，请确认密码是否正确';
  const WRONG_BAND = '当前设备不支持5G Wi-Fi，请选择其他Wi-Fi';

  // Seven blanks are trimmed to nothing and count as no password, seven digits are one short of
  // eight. "5 G" with a blank doesn't match the pattern for the band, "5g" and "5G" do.
  it.each<[ssid: string, password: string, doubts: string[]]>([
    ['Home', '', [NO_PASSWORD]],
    ['Home', '       ', [NO_PASSWORD]],
    ['Home', '1234567', [SHORT_PASSWORD]],
    ['Home', '12345678', []],
    ['Home-5 G', '12345678', []],
    ['home5g', '12345678', [WRONG_BAND]],
    ['Home-5G', '', [NO_PASSWORD, WRONG_BAND]],
  ])('%s with the password "%s" raises its doubts', async (ssid, password, doubts) => {
    const simulator = await openScreen('ConfigWifiConnect');
    await type('Wi-Fi名称', ssid);
    // Without a password the field isn't touched at all, so the stored one is still missing and
    // not an empty string.
    if (password) await type('Wi-Fi密码', password);
    await tap('下一步');
    // The order matters: the doubt about the password comes first, and the one about the band only
    // after the user has gone on.
    for (const doubt of doubts) {
      expect(screen.getByText(doubt)).toBeTruthy();
      await tap('继续');
    }
    expect(topPage(simulator)).toBe('ConfigDeviceGuide');
  });

  // 5180 lies between 5000 and 6000, so the band shows in the frequency although the name says
  // nothing of it.
  it('warns of the phone`s own 5 GHz network, not of another that was typed', async () => {
    const simulator = await openScreen(
      'ConfigWifiConnect',
      {},
      { prepare: ({ world }) => Object.assign(world, { networks: [{ ssid: 'Tangtang-Home', frequency: 5180 }] }) },
    );
    await type('Wi-Fi密码', '12345678');
    await tap('下一步');
    expect(screen.getByText(WRONG_BAND)).toBeTruthy();
    await tap('取消');
    // A typed name sets the frequency to 0, and this one has no "5g" in it, so neither half of the
    // test for the band holds any more.
    await type('Wi-Fi名称', 'Living room 2');
    // A second tap right after the first would count as a double tap.
    await wait(400);
    await tap('下一步');
    expect(topPage(simulator)).toBe('ConfigDeviceGuide');
  });

  it('keeps what was typed when the user comes back, also on a phone that has joined the 5 GHz network', async () => {
    const simulator = await openScreen(
      'ConfigWifiConnect',
      { codeName: 'vlky1' },
      { prepare: ({ world }) => void (world.phone.ssid = 'Tangtang-Home-5G') },
    );
    await type('Wi-Fi名称', 'Tangtang-Home');
    await type('Wi-Fi密码', 'tangtang2021');
    await tap('下一步');
    // Coming back marks the page as revisited, but the phone is still on the network it had when
    // the page was last seen. That is no move, so the typed name stands.
    await settle(() => simulator.backButton.press());
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home');
    expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe('tangtang2021');
  });

  // The three names are the phone's own, a different one and none. What was typed must not matter
  // once the user has gone to choose another network.
  it.each(['Tangtang-Home', 'Living room', ''])(
    'takes the network joined since for the name "%s", without the password',
    async (ssid) => {
      await openScreen('ConfigWifiConnect');
      await type('Wi-Fi名称', ssid);
      await type('Wi-Fi密码', 'tangtang2021');
      await tap('选择其他Wi-Fi');
      await tap('连接 Tangtang-Home-5G');
      await wait(2000);
      expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home-5G');
      // The password was the same as on leaving for the settings, so it belongs to the old network
      // and is dropped.
      expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe('');
    },
  );

  it('warns of 5 GHz only as long as the phone has joined that band, where both bear one name', async () => {
    const join = ({ world }: Simulator, frequency: number) => void (world.networks[0]!.frequency = frequency);
    const simulator = await openScreen('ConfigWifiConnect', {}, { prepare: (phone) => join(phone, 5180) });
    await type('Wi-Fi密码', 'tangtang2021');
    await tap('下一步');
    await tap('取消');
    await tap('选择其他Wi-Fi');
    // Only the frequency changes, to 2437, while the name stays. The name isn't taken over anew
    // then, but the frequency still has to follow the phone.
    join(simulator, 2437);
    await tap('返回');
    await wait(2000);
    await tap('下一步');
    expect(topPage(simulator)).toBe('ConfigDeviceGuide');
  });

  it('keeps a password with its name when the phone joins another network, until the user chooses that one', async () => {
    const { world } = await openScreen('ConfigWifiConnect');
    await type('Wi-Fi密码', 'tangtang2021');
    // The phone changes by itself here, without a visit to the settings. A typed password ties the
    // name to it, so the next look leaves both alone.
    world.phone.ssid = 'Tangtang-Home-5G';
    await wait(2000);
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home');
    // Now the user asks for another network, and the one that the phone has already joined counts
    // as his choice, even if he does nothing in the settings.
    await tap('选择其他Wi-Fi');
    await tap('返回');
    await wait(2000);
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home-5G');
    expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe('');
  });

  it('leaves the name alone while its password is corrected, also when the phone has joined another network', async () => {
    const { world } = await openScreen('ConfigWifiConnect');
    await type('Wi-Fi密码', 'tangtang1999');
    world.phone.ssid = 'Tangtang-Home-5G';
    await wait(2000);
    // A cleared password is an empty string, not a missing one. The name therefore still counts as
    // touched and doesn't follow the phone.
    await type('Wi-Fi密码', '');
    await wait(2000);
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home');
  });

  it('keeps the password when the phone joins the network whose name was typed', async () => {
    const prepare = ({ world }: Simulator) => void (world.phone.ssid = 'Tangtang-Home-5G');
    const { world } = await openScreen('ConfigWifiConnect', {}, { prepare });
    await type('Wi-Fi名称', 'Tangtang-Home');
    await type('Wi-Fi密码', 'tangtang2021');
    await tap('选择其他Wi-Fi');
    // The joined network bears the name that was typed, so the password is for this one, though it
    // is the same as on leaving for the settings.
    world.phone.ssid = 'Tangtang-Home';
    await tap('返回');
    await wait(2000);
    expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe('tangtang2021');
  });

  it('complains of no Wi-Fi only until there is one, and leaves alone what it asks then', async () => {
    const prepare = ({ world }: Simulator) => void (world.phone.isWifiOn = false);
    const { world } = await openScreen('ConfigWifiConnect', {}, { prepare });
    expect(screen.getByText('当前手机Wi-Fi未开启，请前往设置开启吧')).toBeTruthy();
    // Switched on in the panel over the app.
    world.phone.isWifiOn = true;
    await wait(2000);
    expect(screen.queryByText('当前手机Wi-Fi未开启，请前往设置开启吧')).toBeNull();
    await tap('下一步');
    // Five more looks find a connected phone. They may close only the notice about the missing
    // Wi-Fi, not this question, which is still the user's to answer.
    await wait(10_000);
    expect(screen.getByText(NO_PASSWORD)).toBeTruthy();
  });

  it('stays when the user comes back from the phone`s settings with the back key', async () => {
    const { phone, backButton } = await openScreen('ConfigWifiConnect');
    await tap('选择其他Wi-Fi');
    await settle(() => backButton.press());
    // No dialog has opened and the one layer is still there: the back key closed the settings and
    // not the page.
    expect([phone.getScreen().dialog, phone.getScreen().layers.length]).toEqual([null, 1]);
  });

  it('asks once where nothing was changed there, also when the host tells of the return', async () => {
    const prepare = ({ world }: Simulator) => void (world.phone.isWifiOn = false);
    const { events } = await openScreen('ConfigWifiConnect', {}, { prepare });
    await tap('去设置');
    await tap('返回');
    // The host's event comes on top of the return itself. The two together may raise the notice
    // only once, so a single cancel has to be enough.
    await settle(() => events.emit('MainControllerViewDisappear', { bundleName: 'config' }));
    await wait(10_000);
    await tap('取消');
    await wait(10_000);
    expect(screen.queryByText('当前手机Wi-Fi未开启，请前往设置开启吧')).toBeNull();
  });

  // The network changes while the app is in the background, where the page doesn't look. It learns
  // of the change only after the return.
  const inTheSettings = async ({ front }: Simulator, join: () => void) => {
    await settle(() => front.leave());
    join();
    await settle(() => front.comeBack());
  };
  // The same with another page on top: a covered page doesn't look either, so the change again
  // falls between two looks.
  const onTheNextPage = async ({ backButton }: Simulator, join: () => void) => {
    await tap('下一步');
    join();
    await settle(() => backButton.press());
  };
  const HOME = 'Tangtang-Home';
  const OTHER = 'Tangtang-Guest';

  // Each row gives the phone's network before leaving and during the absence, then what is typed
  // after the return, then the name and password expected. In every row the phone ends on the
  // guest network. It is taken over only if the phone moved while the user was away, or had no
  // network on his return and he typed nothing since.
  it.each<[phone: string, where: typeof inTheSettings, networks: string[], typed: string, found: string[]]>([
    ['has joined another network since', inTheSettings, [HOME, OTHER], '', [OTHER, '']],
    ['has joined another network since', onTheNextPage, [HOME, OTHER], '', [OTHER, '']],
    ['still joins another network', inTheSettings, [HOME, ''], '', [OTHER, '']],
    ['joins one while he types', inTheSettings, [HOME, ''], '87654321', [HOME, '87654321']],
    ['had left his network before', inTheSettings, [OTHER, OTHER], '', [HOME, '12345678']],
    ['has moved to the 5 GHz band', onTheNextPage, [HOME, 'Tangtang-Home-5G'], '', [HOME, '12345678']],
  ])('who comes back on a phone that %s (%p) finds a name and the password for it', async (_phone, where, ...row) => {
    const [[before = '', meanwhile = ''], typed, found] = row;
    const simulator = await openScreen('ConfigWifiConnect');
    // The guest network must exist in the world before the phone can join it. 2412 lies outside
    // the 5 GHz range, so it isn't ruled out by its band.
    simulator.world.networks.push({ ssid: OTHER, frequency: 2412 });
    const join = (ssid: string) => void (simulator.world.phone.ssid = ssid);
    await type('Wi-Fi密码', '12345678');
    join(before);
    // Lets the page see the first network before the user leaves. In the fifth row the phone has
    // then left home before the absence, which is no move during it.
    await wait(2000);
    await where(simulator, () => join(meanwhile));
    await wait(2000);
    if (typed) await type('Wi-Fi密码', typed);
    // The late join tells a page that is still waiting from one that has settled: in the last row
    // the move to 5 GHz has used up the return, so this network is ignored.
    join(OTHER);
    await wait(2000);
    expect(['Wi-Fi名称', 'Wi-Fi密码'].map((field) => screen.getByLabelText(field).props.value)).toEqual(found);
  });

  it.each([
    ['stays with the old one meanwhile', 'Tangtang-Home'],
    ['has none meanwhile', ''],
  ])('takes over the chosen network of a phone that %s', async (_what, meanwhile) => {
    const { world } = await openScreen('ConfigWifiConnect');
    await type('Wi-Fi密码', 'tangtang2021');
    await tap('选择其他Wi-Fi');
    world.phone.ssid = meanwhile;
    await tap('返回');
    // Several looks pass without a new network. The wait for the chosen one has no time limit, and
    // neither the old name nor an empty one may end it.
    await wait(15_000);
    world.phone.ssid = 'Tangtang-Home-5G';
    await wait(2000);
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home-5G');
    expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe('');
  });

  // The rows differ in what the typing ends. A new password is kept for the network still to come,
  // while a typed name calls off the takeover.
  it.each([
    ['Wi-Fi密码', 'Tangtang-Home-5G', '12345678'],
    ['Wi-Fi名称', '12345678', 'tangtang2021'],
  ])('leaves the %s alone that was typed while the phone joined the network', async (field, name, password) => {
    const { world } = await openScreen('ConfigWifiConnect');
    await type('Wi-Fi密码', 'tangtang2021');
    await tap('选择其他Wi-Fi');
    await tap('返回');
    await type(field, '');
    await wait(3000);
    // The looks made in these three seconds must not put the old text back into a field that the
    // user has just emptied.
    expect(screen.getByLabelText(field).props.value).toBe('');
    await type(field, '12345678');
    world.phone.ssid = 'Tangtang-Home-5G';
    await wait(10_000);
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe(name);
    expect(screen.getByLabelText('Wi-Fi密码').props.value).toBe(password);
  });

  it('sends the user to the phone`s settings and takes over the network joined there', async () => {
    await openScreen('ConfigWifiConnect', {}, { prepare: ({ world }) => void (world.phone.isWifiOn = false) });
    expect(screen.getByText('当前手机Wi-Fi未开启，请前往设置开启吧')).toBeTruthy();
    await tap('去设置');
    await tap('连接 Tangtang-Home-5G');
    await wait(2000);
    expect(screen.getByLabelText('Wi-Fi名称').props.value).toBe('Tangtang-Home-5G');
    // This text stands on the left button only while the phone is connected, so it shows that the
    // connection has reached the page too.
    expect(screen.getByText('选择其他Wi-Fi')).toBeTruthy();
  });
});

describe('the guide', () => {
  it('turns by drags and opens the X3`s own page', async () => {
    const simulator = await openScreen('ConfigDeviceGuide', { action: 'bleBind', codeName: 'vlkx3' });
    // The button to go on is missing until the last step of the guide has been turned to.
    expect(screen.queryByText('下一步')).toBeNull();
    await tap('下一条');
    await tap('已确认上述操作');
    await tap('下一步');
    expect(topPage(simulator)).toBe('ConfigX3Upgrade');
    await findDevice();
    await tap('选择 velko-703');
    await screen.findByText('好的');
    expect(screen.getByText(/预计升级过程需要5-10分钟/)).toBeTruthy();
    await tap('好的');
    // Leaving the upgrade page uncovers the guide, which stayed open beneath it.
    expect(topPage(simulator)).toBe('ConfigDeviceGuide');
  });

  // With the server down the guide has no steps to show, and must not hold the user up for that.
  it('lets the user go on without steps, and hands a code binding to the scanner', async () => {
    const simulator = await openScreen(
      'ConfigDeviceGuide',
      { action: 'codeBind', codeName: 'vlkk1' },
      { scenario: 'server-down' },
    );
    await tap('已确认上述操作');
    await tap('下一步');
    expect(topPage(simulator)).toBe('QrcodeScanHome');
  });
});

it('keeps the screen on while phone and device are at work', async () => {
  const times: string[] = [];
  // Stands in for the phone's wake lock: it notes the start and returns the function that notes
  // the end, so the list shows whether each start has its end.
  const stayOn = () => {
    times.push('on');
    return () => void times.push('off');
  };
  const wifiInfo = { ssid: 'Tangtang-Home', password: 'tangtang2021' };
  const prepare = ({ host }: Simulator) => void Object.assign(host.phone.screen, { stayOn });
  await openScreen('ConfigPairing', { action: 'bleBind', wifiInfo }, { prepare });
  await findDevice();
  // The search is over once a device is found. While the user makes up his mind nothing is at
  // work, and the screen may go dark.
  expect(times).toEqual(['on', 'off']);
  await tap('选择 velko-703');
  await screen.findByText('设备绑定成功');
  expect(times).toEqual(['on', 'off', 'on', 'off']);
});

it('binds by a typed code', async () => {
  const simulator = await openScreen('ConfigPairing', { action: 'codeBind' });
  const field = screen.getByLabelText('配对码');
  const enterCode = async (code: string, babyId: number | null) => {
    await fireEvent.changeText(field, code);
    await tap('确认');
    // The page that asks which baby the device is for answers like this.
    await act(async () => {
      DApplication.emit('AccountFamilyInheritController_refreshCallback', { babyId });
    });
    await settle();
  };
  // Hyphen and blank are dropped and the letters raised, which leaves "ABC": three of four
  // characters, so the button stays disabled.
  await fireEvent.changeText(field, 'a-b c');
  expect(field.props.value).toBe('ABC');
  expect(screen.getByRole('button', { name: '确认' })).toBeDisabled();
  await enterCode('a-b c9', 301);
  // The server gets the cleaned code, not the text as typed, together with the child that was
  // chosen.
  expect(simulator.server.written.at(-1)?.body).toEqual({ code: 'ABC9', babyId: 301 });
  expect(screen.getByText('设备绑定成功')).toBeTruthy();
});

it('a new device that the server refuses leaves the old one with its child', async () => {
  const { world, server } = await openScreen('ConfigPairing', { action: 'codeBind' });
  await fireEvent.changeText(screen.getByLabelText('配对码'), '0000');
  await tap('确认');
  await fireEvent.press(screen.getByText('已绑定设备:701'));
  await wait(6000);
  await tap('确定');
  expect(screen.getByText('配对码错误或已过期，请重新获取')).toBeTruthy();
  // One write in all: the refused binding itself. Device 701 may be released only after the new
  // one is accepted, or the child would be left with none.
  expect([server.writes, world.families[0]?.uniformBabies[0]?.babies[0]?.deviceId]).toEqual([1, 701]);
});

describe('the second try with a code, after one without an answer,', () => {
  // The disturbance is set up between the code and the choices, so that the page has already
  // opened and taken the code normally.
  async function bind(code: string, choices: string[], prepare: () => void): Promise<void> {
    await fireEvent.changeText(screen.getByLabelText('配对码'), code);
    await tap('确认');
    prepare();
    for (const choice of choices) {
      await tap(choice);
      await wait(6000);
    }
  }

  it('takes no device that the child had before for the new one', async () => {
    const simulator = await openScreen('ConfigPairing', { action: 'codeBind' });
    // The code is a wrong one, but with the answer lost the page can't know. Device 701, which the
    // child had all along, must not pass for the new one.
    await bind('0000', ['已绑定设备:701', '确定'], () => loseAnswers(simulator));
    await tap('重新绑定');
    await settle(() => simulator.phone.openEntry('config', 'ConfigPairing', { action: 'codeBind' }));
    await bind('0000', ['绑定为新设备'], () => {});
    expect(screen.getByText('配对码错误或已过期，请重新获取')).toBeTruthy();
  });

  // Success after a lost answer is told by comparing the child's devices with the earlier ones.
  // Here the first try fails before it has any to compare with, so the second must get them
  // itself.
  it('finds the new device also where the first one could not even ask for the old ones', async () => {
    const simulator = await openScreen('ConfigPairing', { action: 'codeBind' });
    const { world } = simulator;
    await bind('ABC8', ['绑定为新设备'], () => void (world.isServerDown = true));
    world.isServerDown = false;
    await tap('重新绑定');
    await settle(() => simulator.phone.openEntry('config', 'ConfigPairing', { action: 'codeBind' }));
    await bind('ABC8', ['绑定为新设备'], () => loseAnswers(simulator));
    expect(screen.getByText('设备绑定成功')).toBeTruthy();
  });
});

describe('while the server binds', () => {
  // Takes the controller that was registered last, which is the page on top.
  const openPage = () => [...DApplication.getRouteMap().values()].at(-1);

  async function startBinding(prepare?: (simulator: Simulator) => void) {
    const simulator = await openScreen('ConfigPairing', { action: 'codeBind' });
    await fireEvent.changeText(screen.getByLabelText('配对码'), 'ABC9');
    await tap('确认');
    prepare?.(simulator);
    // Set only now, so that opening the page costs no time. The 200 ms leave a gap in which the
    // test can act before the binding is answered.
    simulator.world.latency = 200;
    // What the page does that asks which baby the device is for.
    await act(async () => {
      DApplication.emit('AccountFamilyInheritController_refreshCallback', {});
      // Closes the page that asks for the child, so that the pairing page is on top again while
      // its request is still under way.
      openPage()?.dissmissViewController();
    });
    return simulator;
  }

  it('going back waits for the answer', async () => {
    const simulator = await startBinding();
    // Uses act and not settle, as the press has to come while the answer is still out.
    await act(async () => simulator.backButton.press());
    expect([simulator.phone.toasts, topPage(simulator)]).toEqual([['正在绑定设备，请稍候'], 'ConfigPairing']);
    await screen.findByText('设备绑定成功');
  });

  it('nobody waits for ever', async () => {
    const simulator = await startBinding((started) => {
      holdAnswers(started, pairingPaths.POST_BABY_BIND_DEVICE_CREATE);
    });
    // With the answer held back for good, a minute is enough for the page to give up waiting, and
    // the back key works again.
    await wait(60_000);
    await settle(() => simulator.backButton.press());
    expect(topPage(simulator)).toBeUndefined();
  });

  it('a lost answer doesn’t count as a failure', async () => {
    await startBinding(loseAnswers);
    await screen.findByText('设备绑定成功');
  });

  it('a page that closes all the same leads to the new device', async () => {
    const simulator = await startBinding();
    // Closes the page directly, past the back key and its check. The binding still runs on, and
    // its result has to be dealt with without the page.
    await act(async () => openPage()?.dissmissViewController());
    simulator.phone.openEntry('config', 'ConfigWifiConnect');
    await wait(500);
    // The app has started anew.
    expect(simulator.phone.getScreen().layers).toEqual([]);
    expect(simulator.world.currentDeviceId).toBe(703);
  });
});

it('who goes back from a Wi-Fi change that has succeeded finds the device`s networks', async () => {
  const simulator = await openScreen('WifiSetting', {}, { scenario: 'device-offline' });
  await tap('蓝牙配置');
  await tap('已确认上述操作');
  await tap('下一步');
  await findDevice();
  await tap('选择 velko-701');
  await screen.findByText('完成');
  await tap('完成');
  await tap('新增WIFI');
  await type('WIFI名称', 'Cafe');
  await type('密码', '12345678');
  await tap('新增WIFI');
  await tap('确定');
  await screen.findByText('完成');
  await settle(() => simulator.backButton.press(), 500);
  // The new network is in the list, so the page beneath has read the device's networks again and
  // doesn't show what it had before the change.
  expect([topPage(simulator), screen.queryByText('Cafe')]).toEqual(['WifiSetting', expect.anything()]);
});

describe('a firmware upgrade', () => {
  const ext = JSON.stringify({ url: 'https://files.velko.example/y1.zip', version: '4.4.0.1', md5: 'abc' });

  // Either refusal keeps the user on the introduction, with one toast that says why.
  it.each([
    ['device-offline', '设备不在线，请联网后再试'],
    ['upgrade-low-battery', '设备电量不足，请保持电量30%后再试'],
  ] as const)('does not start with %s', async (scenario, toast) => {
    const simulator = await openScreen('ConfigIntro', { action: 'upgrade', ext }, { scenario });
    await tap('已确认上述操作');
    await tap('开始升级');
    expect(simulator.phone.toasts).toEqual([toast]);
    expect(topPage(simulator)).toBe('ConfigIntro');
  });

  it('needs a device on Wi-Fi and is followed to its end', async () => {
    const simulator = await openScreen('ConfigIntro', { action: 'upgrade', ext });
    const [connected] = simulator.world.storedNetworks;
    // The device itself stays online and only loses its Wi-Fi, which has a toast of its own. The
    // page has to ask for the current state at each press, as the same object is switched back
    // below.
    connected!.connect = false;
    expect(screen.getByRole('button', { name: '开始升级' })).toBeDisabled();
    await tap('已确认上述操作');
    await tap('开始升级');
    expect(simulator.phone.toasts).toEqual(['设备未接入WIFI，请接入WIFI后再试']);

    connected!.connect = true;
    await tap('开始升级');
    // The offer's "version" reaches the device as "ver".
    expect(simulator.device.commands.at(-1)).toMatchObject({
      cmd: 'upgrade',
      data: { url: 'https://files.velko.example/y1.zip', ver: '4.4.0.1', md5: 'abc' },
    });
    await screen.findByText('好的');
    expect(screen.getByText('升级成功')).toBeTruthy();
    await tap('好的');
    expect(simulator.phone.getScreen().layers).toEqual([]);
  });

  it('is for the parent to allow while the phone does not know the battery', async () => {
    // A power of 0 stands for not known here. It leads to a question that the parent may confirm,
    // not to the toast for a low battery.
    const prepare = ({ native }: Simulator) => void (native.VLKNativePlugin.getDevicePower = async () => 0);
    const simulator = await openScreen('ConfigIntro', { action: 'upgrade', ext }, { prepare });
    await tap('已确认上述操作');
    await tap('开始升级');
    expect(simulator.phone.toasts).toEqual([]);
    await tap('确定');
    expect(topPage(simulator)).toBe('ConfigPairing');
  });

  it('is not offered again to who leaves while it runs', async () => {
    // The weak network keeps the upgrade from finishing at once, so the way back is taken while it
    // still runs.
    const simulator = await openScreen('ConfigIntro', { action: 'upgrade', ext }, { scenario: 'upgrade-weak-network' });
    await tap('已确认上述操作');
    await tap('开始升级');
    expect(topPage(simulator)).toBe('ConfigPairing');
    await settle(() => simulator.backButton.press());
    // The introduction is gone along with the progress page, so its start button can't be pressed
    // a second time.
    expect(simulator.phone.getScreen().layers).toEqual([]);
  });
});

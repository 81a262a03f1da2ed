/*
 * Checks how a lock password is drawn or typed, confirmed and stored. The tests open the password
 * page in a simulated world, move a finger over the dots or fill in digits, save, and compare the
 * stored password and its type with the toasts. Refused attempts must leave the stored pair as it
 * was. The last test follows the older way, in which the password belongs to the family settings
 * and is asked for by another page.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';

/**
 * A software version for which the page offers a choice of password type. Without it the first
 * test expects no such choice.
 */
const KNOWS_NUMBERS = '5.0.19.4';
const SECOND_TAP_MS = 420;
const isShown = (text: string) => screen.queryAllByText(text).length > 0;
/**
 * Reads the password and its type for the device that is current at the time of the call: 'pt'
 * goes with a pattern and 'ps' with digits.
 */
const storedIn = ({ world }: Simulator) =>
  [OptionID.SysCoreGuardLockPwd, OptionID.SysCoreGuardLockPwdType].map(
    (id) => world.settingValues.get(world.currentDeviceId, id)?.value,
  );

/** Moves a finger over the dots 1 to 9. */
async function draw(...nodes: number[]): Promise<void> {
  const lock = screen.getByLabelText('手势密码');
  const { width } = lock.props.style as { width: number };
  const touch = (node: number) => {
    // The middle of a dot in a grid of three by three. Dot 6 lies in column 2 and row 1, counted
    // from zero, so x is 2.5 and y is 1.5 thirds of the width.
    const place = { x: (((node - 1) % 3) + 0.5) * (width / 3), y: (Math.floor((node - 1) / 3) + 0.5) * (width / 3) };
    // The page position is shifted against the local one, as for a lock that doesn't begin in the
    // corner of the window.
    return { nativeEvent: { pageX: place.x + 45, pageY: place.y + 200, locationX: place.x, locationY: place.y } };
  };
  await fireEvent(lock, 'responderGrant', touch(nodes[0]!));
  for (const node of nodes.slice(1)) await fireEvent(lock, 'responderMove', touch(node));
  await fireEvent(lock, 'responderRelease', touch(nodes.at(-1)!));
}

async function chooseNumbers(): Promise<void> {
  await tap('密码类型');
  await tap('数字密码');
}

const withSoftware = (swVer: string) => ({
  prepare: ({ world }: Simulator) => void Object.assign(world.devices[0]!, { swVer }),
});

test('a new pattern is drawn twice, has four dots and replaces the old one', async () => {
  const simulator = await openScreen('MemoryPassword');
  expect([isShown('当前密码'), isShown('密码类型')]).toEqual([true, false]);
  await tap('重置密码');
  await draw(1, 2);
  expect(isShown('至少连接4个点，请重新绘制')).toBe(true);
  // The finger passes over 2 and 6 on its way, so this pattern is stored as 12369 and has five
  // dots.
  await draw(1, 3, 9);
  await draw(1, 2, 5, 8);
  expect(isShown('和第一次绘制的不一样，请再画一次')).toBe(true);
  // The differing second drawing didn't discard the first, so repeating the first one is enough.
  await draw(1, 3, 9);
  simulator.world.isServerDown = true;
  await tap('保存');
  expect([storedIn(simulator), simulator.phone.toasts]).toEqual([['14789', 'pt'], ['网络超时，请检查网络环境']]);
  simulator.world.isServerDown = false;
  // The failed save kept the new pattern, so it can be sent again without drawing.
  await tap('保存');
  expect([storedIn(simulator), simulator.phone.toasts.at(-1)]).toEqual([['12369', 'pt'], '修改成功']);
});

test('a new family, of whose settings the server knows none yet, gets its first password', async () => {
  const written: unknown[] = [];
  const simulator = await openScreen(
    'MemoryPassword',
    {},
    {
      prepare: ({ server }) => {
        // An answer without data stands for settings that don't exist yet. The page then begins
        // with drawing and needs no tap on 重置密码.
        server.on('POST', deviceSettingPaths.POST_SETTING_FETCH, () => ({ code: 200 }), { changes: false });
        server.on('PATCH', deviceSettingPaths.PATCH_SETTING_ITEMS, ({ body }) => {
          written.push(body);
          return { code: 200 };
        });
      },
    },
  );
  await draw(1, 3, 9);
  await draw(1, 3, 9);
  await tap('保存');
  // The body is compared as text, so the test doesn't depend on where in it the pattern stands.
  expect([JSON.stringify(written), simulator.phone.toasts.at(-1)]).toEqual([
    expect.stringContaining('12369'),
    '修改成功',
  ]);
});

test('a pattern is written to the device that it was drawn for', async () => {
  const simulator = await openScreen('MemoryPassword');
  const drawTwice = async () => {
    await tap('重置密码');
    await draw(1, 3, 9);
    await draw(1, 3, 9);
  };
  await drawTwice();
  // The change of child drops the finished drawing and says so. A pattern drawn afterwards goes to
  // the device of baby 303.
  await switchChild(simulator, 303);
  expect(simulator.phone.toasts).toEqual(['当前设备或宝宝已切换，刚才的修改没有保存']);
  expect(isShown('保存')).toBe(false);
  await drawTwice();
  await tap('保存');
  expect(storedIn(simulator)).toEqual(['12369', 'pt']);
});

test('a new password that was not saved is not left unasked', async () => {
  const simulator = await openScreen('MemoryPassword');
  await tap('重置密码');
  await draw(1, 3, 9);
  await draw(1, 3, 9);
  await settle(() => simulator.backButton.press());
  await tap('继续');
  // Staying keeps the drawing. Giving it up closes the page and leaves the old password stored.
  expect(isShown('新的手势密码')).toBe(true);
  await settle(() => simulator.backButton.press());
  await tap('放弃');
  expect([simulator.phone.getScreen().layers, storedIn(simulator)]).toEqual([[], ['14789', 'pt']]);
});

test('a password of digits has at least four', async () => {
  const simulator = await openScreen('MemoryPassword', {}, withSoftware(KNOWS_NUMBERS));
  await chooseNumbers();
  const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('新的数字密码'), text);
  // Four characters but only three digits, so it is refused as too short.
  await enter('12a3');
  await tap('保存');
  expect([storedIn(simulator), simulator.phone.toasts]).toEqual([['14789', 'pt'], ['数字密码不能少于4位']]);
  await enter('2580');
  await wait(SECOND_TAP_MS);
  await tap('保存');
  expect(storedIn(simulator)).toEqual(['2580', 'ps']);
});

test('a device that is away keeps its password', async () => {
  const simulator = await openScreen(
    'MemoryPassword',
    {},
    { scenario: 'device-offline', ...withSoftware(KNOWS_NUMBERS) },
  );
  await chooseNumbers();
  await fireEvent.changeText(screen.getByLabelText('新的数字密码'), '2580');
  await tap('保存');
  // The device must be online to take a password, so the user is told and nothing is stored.
  expect([storedIn(simulator), simulator.phone.toasts]).toEqual([['14789', 'pt'], ['请在设备联网后再试试吧！']]);
});

test('an older device only gets the password, and the page that asked for it goes on', async () => {
  const simulator = await openScreen(
    'AccountParents',
    {},
    {
      prepare: ({ world }) => {
        Object.assign(world.devices[0]!, { codeName: 'vlkk1', swVer: '4.1.0.2' });
        familySettingsOf(world, world.currentDeviceId).unlockPwd = '';
      },
    },
  );
  await fireEvent.press(screen.getByRole('switch', { name: '童锁功能' }));
  await settle();
  await draw(7, 4, 1, 2);
  await draw(7, 4, 1, 2);
  await tap('保存');
  // The one POST carries the password alone; the tap on the switch has not turned on the child
  // lock yet.
  expect(simulator.server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body)).toEqual([
    { unlockPwd: '7412' },
  ]);
  await settle(() => simulator.backButton.press());
  // With a password set, the same switch now takes effect at once.
  await fireEvent.press(screen.getByRole('switch', { name: '童锁功能' }));
  await settle();
  expect(familySettingsOf(simulator.world, simulator.world.currentDeviceId).childLock).toBe(true);
});

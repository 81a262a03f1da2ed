/*
 * Checks that what a change brings about still happens when its page has closed or its answer is
 * lost. `open` records the calls to three host functions in `told`, and `confirmAndLeave` presses
 * back while the server's answer is still on its way. The tests then compare `told`, the toasts,
 * the simulated world and the page below. The later tests use `loseAnswers` instead, and the last
 * one covers the opposite case: a page that must not open once the parent has left.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import type { Simulator } from '~simulator/createSimulator';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

const PAGE_MOVES_MS = 400;

/** Opens a screen and notes what the host is told of the account. */
async function open(routeName: string, params: Record<string, unknown> = {}, scenario?: 'join-request') {
  // Holds one entry per call, the name first and then its arguments, such as ['setBabyId', 0], in
  // the order in which they came.
  const told: unknown[] = [];
  const simulator = await openScreen(routeName, params, {
    scenario,
    prepare: ({ native: { VLKNativePlugin: host } }) => {
      for (const name of ['restartApp', 'setBabyId', 'updateBigBabyData'] as const) {
        // The host's own function is kept and still called after the note, so the simulated host
        // behaves as it does without the recording.
        const call = host[name] as (...args: unknown[]) => void;
        Object.assign(host, {
          [name]: (...args: unknown[]) => {
            told.push([name, ...args]);
            call(...args);
          },
        });
      }
    },
  });
  return { simulator, told };
}

/** Confirms, and leaves the page before the server has answered. */
async function confirmAndLeave({ world, backButton }: Simulator, button = '确定', pages = 1): Promise<void> {
  // The answer must take longer than pressing back and less than the 400 ms of the next wait: at
  // 150 ms it arrives when the page has already been left.
  world.latency = 150;
  await fireEvent.press(screen.getByRole('button', { name: button }));
  // Each press closes one page, and the 0 keeps the presses from using up the time before the
  // answer.
  for (let left = 0; left < pages; left++) await settle(() => backButton.press(), 0);
  await wait(PAGE_MOVES_MS);
  world.latency = 0;
  // The second wait leaves time for what the answer sets off, such as loading the page below
  // again.
  await wait(PAGE_MOVES_MS);
}

describe('what follows a change also follows when the parent has gone back meanwhile', () => {
  test('the family in use is dissolved', async () => {
    const { simulator, told } = await open('AccountMineFamily');
    await tap('糖糖的家庭');
    await tap('解除家庭绑定');
    await confirmAndLeave(simulator);
    // One family is left, and the order of the host calls counts: the baby is reset to 0 before
    // the app restarts.
    expect([simulator.world.families.length, told]).toEqual([
      1,
      [
        ['setBabyId', 0],
        ['restartApp', false],
      ],
    ]);
    expect(simulator.phone.toasts).toEqual(['解除成功']);
  });

  test('the current device is unbound', async () => {
    const { simulator, told } = await open('AccountFamilyCircle');
    await tap('糖糖的手表');
    await tap('解除绑定');
    await confirmAndLeave(simulator);
    // Unlike dissolving the family, this restarts with true and leaves the baby's id alone.
    expect([told, simulator.phone.toasts]).toEqual([[['restartApp', true]], ['解绑设备成功']]);
  });

  test('a device is bound to another baby', async () => {
    const { simulator, told } = await open('AccountFamilyCircle', { isBindDeviceAction: true, deviceId: '703' });
    await confirmAndLeave(simulator, '绑定');
    // Only the first call is compared, so the host must hear of baby 302 before anything else;
    // what follows is left open.
    expect(told[0]).toEqual(['setBabyId', 302]);
  });

  test('a hidden baby comes back', async () => {
    const { simulator, told } = await open('AccountBabyHiddenList');
    await tap('恢复显示');
    await confirmAndLeave(simulator);
    expect(told).toEqual([['updateBigBabyData']]);
  });

  test.each([
    ['the page below shows it', 1],
    ['the host is told where no page is left', 2],
  ])('a family is left: %s', async (_title, pages) => {
    const { simulator, told } = await open('AccountMineFamily');
    await tap('糖糖妈妈');
    await wait(PAGE_MOVES_MS);
    await tap('离开家庭');
    await confirmAndLeave(simulator, '确定', pages);
    // If the second family were gone altogether, this would be undefined and not false, so the
    // test also proves that the family itself remains.
    expect(simulator.world.families[1]?.members.some(({ userId }) => userId === 1001)).toBe(false);
    expect(screen.queryByText('外婆的家庭')).toBeNull();
    // With one page closed, the page below shows the change and the host hears nothing; with two
    // closed, the host has to be told.
    expect(told).toEqual(pages === 1 ? [] : [['updateBigBabyData']]);
  });

  test('a request to join is answered, and the family circle below counts the members', async () => {
    const { simulator } = await open('AccountFamilyCircle', {}, 'join-request');
    await tap('糖糖的家庭');
    await wait(PAGE_MOVES_MS);
    await confirmAndLeave(simulator, '拒绝');
    // Refusing the request must leave the count at 2, shown exactly once.
    expect(screen.getAllByText('查看所有家人(2个)')).toHaveLength(1);
  });

  test('a refusal of the server is said', async () => {
    const { simulator, told } = await open('AccountMineFamily');
    await tap('糖糖的家庭');
    await tap('解除家庭绑定');
    // The server goes down only now, after the pages have loaded, so that the change alone meets
    // the failure.
    simulator.world.isServerDown = true;
    await confirmAndLeave(simulator);
    // Nothing may reach the host after a refusal, and one toast must appear although the page has
    // gone.
    expect([told, simulator.phone.toasts.length]).toEqual([[], 1]);
  });
});

test.each([
  [
    '糖糖的家庭',
    '解除家庭绑定',
    '糖糖的家庭',
    [
      ['setBabyId', 0],
      ['restartApp', false],
    ],
  ],
  ['糖糖妈妈', '离开家庭', '外婆的家庭', []],
  ['外婆', '移出家庭', '138****1003', []],
])('%s > %s follows also when the answer is lost', async (row, button, gone, expected) => {
  const { simulator, told } = await open('AccountMineFamily');
  // A name can stand on the page more than once; the first match is the one to press.
  await fireEvent.press(screen.getAllByText(row)[0]!);
  await wait(PAGE_MOVES_MS);
  await tap(button);
  // Answers are lost only from here on, because the page needs them to load before the
  // confirmation.
  loseAnswers(simulator);
  await tap('确定');
  // One write means that the change was sent once and not repeated for want of an answer.
  expect([told, screen.queryByText(gone), simulator.server.writes]).toEqual([expected, null, 1]);
  expect(simulator.phone.toasts).not.toContain('网络超时，请检查网络环境');
});

test('the host shows a baby that has come back without an answer', async () => {
  const { simulator, told } = await open('AccountBabyHiddenList');
  await tap('恢复显示');
  loseAnswers(simulator);
  await tap('确定');
  expect([told, simulator.phone.toasts]).toEqual([[['updateBigBabyData']], []]);
});

test('the page of the location doesn’t open by itself once the parent has left', async () => {
  const { simulator } = await open('AccountParents');
  // The setting is changed behind the page's back, so the event on the next line is needed before
  // the switch can be turned on again.
  familySettingsOf(simulator.world, simulator.world.currentDeviceId).enableLocation = false;
  await settle(() => simulator.events.emit('NOTIFY_DEVICE_SETTING_WEEKS', {}));
  simulator.world.latency = 150;
  await fireEvent.press(screen.getByRole('switch', { name: '定位功能' }));
  await settle(() => simulator.backButton.press(), PAGE_MOVES_MS);
  // The change itself must still be saved; only the page that would open after it stays away.
  expect(familySettingsOf(simulator.world, simulator.world.currentDeviceId).enableLocation).toBe(true);
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

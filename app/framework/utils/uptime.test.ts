/*
 * Puts the clock back an hour between taps and checks that the next tap still counts: two lock
 * taps make two writes, and a page opens and closes twice.
 */
import { openScreen, tap } from '~simulator/testing/openScreen';

const HOUR_MS = 3_600_000;

test('after the clock was put back, switches, buttons and pages go on', async () => {
  const putBack = () => jest.setSystemTime(Date.now() - HOUR_MS);
  const { server } = await openScreen('FindDevice');
  await tap('设备锁机');
  putBack();
  await tap('设备锁机');
  expect(server.writes).toBe(2);

  const { phone } = await openScreen('AccountBabyPhone');
  for (const expected of [2, 1, 2, 1]) {
    await tap(expected === 2 ? '修改' : '返回');
    const [layer] = phone.getScreen().layers;
    expect(layer?.kind === 'entry' && layer.routes.length).toBe(expected);
    putBack();
  }
});

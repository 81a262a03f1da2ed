/*
 * Checks the table of entries by itself and then one screen opened through it, down to the closing
 * of its container.
 */
import { screen } from '@testing-library/react-native';
import { entries } from '@/entries';
import { openScreen, tap } from '~simulator/testing/openScreen';

test('every screen of the app has one route', () => {
  const routeNames = Object.values(entries).flatMap((routeTable) => Object.keys(routeTable));
  // A set drops repeats, so a name used by two entries makes it smaller.
  expect(new Set(routeNames).size).toBe(routeNames.length);
});

test('the host opens a screen by entry and route, and closing its first page closes the container', async () => {
  const { phone } = await openScreen('FindDevice', { id: 7 });
  expect(screen.getByText('设备锁机')).toBeOnTheScreen();
  await tap('返回');
  expect(phone.getScreen().layers).toHaveLength(0);
});

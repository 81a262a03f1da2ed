/*
 * Opens a page for child 301, switches to child 304, and expects the page to have asked for its
 * content exactly once for each, in that order.
 */
import { openScreen } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';

test.each([
  ['AccountMineNfc', 'nfc-cards/track'],
  ['DevicePlayHistory', 'track/play/history/month'],
])('%s shows what belongs to the child that the user has switched to', async (route, path) => {
  const simulator = await openScreen(route);
  await switchChild(simulator, 304);
  const asked = simulator.server.requests.filter((request) => request.path.endsWith(path));
  expect(asked.map(({ query }) => query.babyId)).toEqual(['301', '304']);
});

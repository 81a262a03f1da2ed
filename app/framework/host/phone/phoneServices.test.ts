/*
 * Checks that `openUrl` tells a phone that can't call from a user who said no by time alone, as
 * both refusals are the same error. At 0 ms, below `ANSWER_MS`, it is passed on; at 2000 ms it is
 * swallowed.
 */
import { Linking } from 'react-native';
import { phoneServices } from './phoneServices';

test.each([
  ['can not call says so', 0, 'no phone'],
  ['has asked its user, who says no, has done what it should', 2000, undefined],
])('a phone that %s', async (_, afterMs, expected) => {
  const refuse = (_url: string) =>
    new Promise<void>((_resolve, reject) => setTimeout(() => reject(new Error('no phone')), afterMs));
  jest.spyOn(Linking, 'openURL').mockImplementation(refuse);
  const failure = phoneServices.openUrl('tel:10086').catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(afterMs);
  expect(await failure).toBe(expected);
});

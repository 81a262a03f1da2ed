/*
 * Checks that a change made in one place makes other open pages read again. The first tests go
 * through real screens, with the second page opened by the host; the others call `tellOthers`
 * directly and count requests.
 */
import { screen } from '@testing-library/react-native';
import { describeFamily } from '~simulator/areas/account/families';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { LostAnswer } from '../http/Failure';
import { tellOthers } from './pageNews';

test.each([
  ['CoinRecord', 'CoinHome', '签到领Vel币', '13076', '13081'],
  ['AccountFamilyCircle', 'AccountFamilyMemberList', '拒绝', '查看所有家人(3个)', '查看所有家人(2个)'],
])('%s shows what was changed on %s, which the host has opened over it', async (below, above, button, old, changed) => {
  let family = {};
  const prepare = ({ world }: Simulator) => {
    // The upper page needs the family as a parameter, which can only be built from the prepared
    // world.
    family = describeFamily(world, world.families[0]!);
  };
  const { phone } = await openScreen(below, {}, { scenario: 'join-request', prepare });
  expect([screen.getAllByText(old)[0], screen.queryByText(changed)]).toEqual([expect.anything(), null]);
  await settle(() => phone.openEntry('account', above, { family }));
  await tap(button);
  await settle(() => phone.close());
  expect(screen.getByText(changed)).toBeOnTheScreen();
});

test.each([
  ['was lost, since it may have arrived', new LostAnswer(408), 2],
  ['was refused, not', { code: 403 }, 1],
])('other pages read again after a change whose answer %s', async (_end, failure, expected) => {
  const { server } = await openScreen('CoinRecord');
  const { length } = server.requests;
  // This writer isn't among the open pages, and having `belongsTo` makes it count as a page, so
  // the visible page is told too.
  await settle(() => tellOthers({ belongsTo: '' }, Promise.reject(failure)));
  // Opening the page took `length` requests. A full second read doubles them, giving 2; no read
  // leaves 1.
  expect(server.requests.length / length).toBe(expected);
});

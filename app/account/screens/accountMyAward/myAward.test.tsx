/*
 * Drives the award page against a simulated phone and server: its two tabs, composing chips, the
 * ways to the address and the parcel, the empty lists and the guide. Most checks look at what is
 * on screen, the others at the requests the server received or the layer on top of the phone.
 * Server state is changed in the middle of a test to show what the page does on failure or after a
 * return.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, press, testErrands } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { accountPaths } from '../../api/accountPaths';

/**
 * Reduces the award requests to type and offset in the order they were sent, such as "goods 20",
 * so one comparison covers both paging and needless reloading.
 */
const asked = ({ server }: Simulator) =>
  server.requests
    .filter(({ path }) => path.includes('awards/mine'))
    .map(({ query }) => `${query.type} ${query.offset}`);
const topLayer = ({ phone }: Simulator) => phone.getScreen().layers.at(-1);
/**
 * The list doesn't scroll by itself in a test, so the event is fired by hand and the load it
 * starts is left to finish.
 */
async function reachEnd(): Promise<void> {
  await fireEvent(screen.getByTestId('prizes'), 'endReached');
  await settle();
}

// A row holds the screen, the buttons to press and what should be open afterwards.
testErrands([
  ['AccountMyAward', ['返回'], { opens: CLOSED }],
  ['AccountMyAward', ['修改地址'], { opens: ['AppActiveH5Home', { title: '收货地址' }] }],
  [
    'AccountMyAward',
    [press('查看物流', 2)],
    { opens: ['AppActiveH5Home', { linkUrl: 'https://m.velko.example/fh5/awards/parcels/SF104527304' }] },
  ],
]);

test('prizes come by pages of twenty, and lead to the address and the parcel', async () => {
  const simulator = await openScreen('AccountMyAward');
  await tap('填写地址');
  expect(topLayer(simulator)).toMatchObject({ params: { title: '收货地址' } });
  // Closing the address page makes the prizes load afresh, which is the second "goods 0" expected
  // below.
  await settle(() => simulator.phone.close());
  await wait(420);
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '查看物流' })[0]!));
  expect(topLayer(simulator)).toMatchObject({ params: { title: '物流信息' } });
  expect(screen.getByRole('button', { name: '等待发货' })).toBeDisabled();
  // The end is reached three times but brings two more requests, at offsets 20 and 40: after the
  // third page nothing is left to ask for.
  for (const _ of [1, 2, 3]) await reachEnd();
  expect(asked(simulator)).toEqual(['goods 0', 'goods 0', 'goods 20', 'goods 40']);
});

test('enough chips become a prize', async () => {
  const simulator = await openScreen('AccountMyAward');
  // Going back and forth between the tabs must not load a list again, so one request for each type
  // is expected.
  for (const tab of ['碎片', '奖品', '碎片']) {
    await tap(tab);
  }
  expect(asked(simulator)).toEqual(['goods 0', 'chip 0']);
  const [complete, incomplete] = screen.getAllByRole('button', { name: '合成' });
  expect([screen.getByText('数量：3/3'), screen.getByText('数量：2/5')]).toHaveLength(2);
  expect(incomplete).toBeDisabled();
  // The first attempt fails on purpose. The chips must survive it, because the same button is
  // pressed again once the server is back.
  simulator.world.isServerDown = true;
  await settle(() => fireEvent.press(complete!));
  expect(simulator.phone.toasts).toEqual(['请求失败']);
  simulator.world.isServerDown = false;
  await wait(420);
  await settle(() => fireEvent.press(complete!));
  expect(screen.getByText('合成成功，获得物品：星空投影灯')).toBeOnTheScreen();
  await tap('关闭');
  // Composing took the three chips needed, so 3/3 has become 0/3, and the new prize is in the
  // other tab.
  expect(screen.getByText('数量：0/3')).toBeOnTheScreen();
  await tap('奖品');
  expect(screen.getByText('星空投影灯')).toBeOnTheScreen();
});

test('an address can be written after a look at the missing chips, and its prize waits for its parcel', async () => {
  let hasAddress = false;
  // Built anew for each goods request, so changing hasAddress is enough to make the next answer
  // report another status.
  const describe = () => ({ uid: 1, awardName: '拼图', status: hasAddress ? 'WaitDelivery' : 'LackAddress' });
  const { phone } = await openScreen(
    'AccountMyAward',
    {},
    {
      prepare: ({ server }) =>
        server.on('GET', accountPaths.GET_ACCOUNT_MY_AWARDS, ({ query }) => {
          // The chips answer carries no data at all. The page has to cope with that and still let
          // the user go back and fill in the address.
          if (query.type === 'chip') return { code: 200 };
          const data = { datas: [describe()], count: 1, addressJump: { code: 'AppActiveH5Home', params: {} } };
          return { code: 200, data };
        }),
    },
  );
  for (const button of ['碎片', '奖品', '填写地址']) await tap(button);
  // Must be set before the page above closes, since the return triggers the request that reads it.
  hasAddress = true;
  await settle(() => phone.close());
  expect(screen.getByRole('button', { name: '等待发货' })).toBeDisabled();
});

test('nothing won yet', async () => {
  await openScreen('AccountMyAward', {}, { scenario: 'empty' });
  expect(screen.getByText(/暂无奖品哦/)).toBeOnTheScreen();
  await tap('碎片');
  expect(screen.getByText(/暂无碎片哦/)).toBeOnTheScreen();
});

// Pairs of a guide's uid and how often it should be shown: 156 once, 7 not at all.
test.each([
  [156, 1],
  [7, 0],
])('the guide %d is shown %d times', async (uid, times) => {
  const showGuideView = jest.fn();
  await openScreen(
    'AccountMyAward',
    {},
    {
      prepare: ({ native, server }) => {
        server.on('GET', accountPaths.GET_ACCOUNT_MY_AWARDS, () => ({ code: 200, data: null }));
        // Stands in for the native guide manager and answers at once with the guide under test, so
        // the page alone decides whether to show it.
        native.GuideManager = {
          executeNoviceGuide: (_code, _options, onGuide) => onGuide({ guide: { uid } }),
          showGuideView,
        };
      },
    },
  );
  await wait(550);
  expect(showGuideView).toHaveBeenCalledTimes(times);
});

// The page can't learn the result from the reply here, yet it must not go on offering chips that
// are already used.
test('chips that have become a prize without an answer are spent', async () => {
  const simulator = await openScreen('AccountMyAward');
  await tap('碎片');
  loseAnswers(simulator);
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '合成' })[0]!));
  expect(screen.getByText('数量：0/3')).toBeOnTheScreen();
});

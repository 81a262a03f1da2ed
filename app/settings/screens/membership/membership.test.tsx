/*
 * Opens the coin and membership screens against a simulated server and checks what they show and
 * where their rows lead. The table holds the cases that need one path of taps and one expectation.
 * The two tests below it need more: a balance that changes while the page is open, and a count of
 * requests between two taps.
 */
import { screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { settingPaths } from '../../api/settingPaths';

/**
 * Several rows open the same web page route, so the title is what tells them apart.
 */
const webPage = (title: string) => ({ opens: ['AppActiveH5Home', { title }] as [string, object] });

// A fixed clock keeps results from depending on the day of the run. Months count from 0, so this
// is January.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

testErrands([
  ['SettingCoinHome', ['我的Vel币'], { opens: 'CoinHome' }],
  ['SettingCoinHome', ['Vel币商城'], { opens: 'YouzanStoreHome' }],
  ['SettingCoinHome', ['我的购买'], { opens: 'PayRecord' }],
  ['SettingCoinHome', ['我的奖品'], { opens: 'AccountMyAward' }],
  ['SettingVipHome', [], { shows: '畅听会员 2027-07-25 超级会员 去开通' }],
  ['SettingVipHome', ['畅听会员'], webPage('畅听会员')],
  ['SettingVipHome', ['超级会员'], { opens: ['AppActiveH5Home', { linkUrl: expect.stringMatching(/=svip$/) }] }],
  ['SettingVipHome', ['我的优惠券'], { opens: 'CouponHome' }],
  ['SettingVipHome', ['联合会员', '网易云音乐会员'], webPage('开通联合会员')],
]);

test('coins follow what is earned elsewhere, and never look like more than there are', async () => {
  // The handler copies this object at each request, so changing points changes the next answer
  // without a new handler.
  const balance = { points: 0 };
  await openScreen(
    'SettingCoinHome',
    {},
    {
      prepare: ({ server }) =>
        server.on('GET', settingPaths.GET_ACCOUNT_POINTS_PROFILE, () => ({ code: 200, data: { ...balance } })),
    },
  );
  // Values around the limit: 10000 is still written in full, 10001 is the first to be shortened,
  // and 12990 shows that the text is cut, not rounded.
  for (const [points, text] of [
    [9999, '9999'],
    [10_000, '10000'],
    [10_001, '1.0万'],
    [12_990, '1.2万'],
  ] as const) {
    balance.points = points;
    // The event makes the open screen read the balance again; the new text can be expected only
    // once that has settled.
    await settle(() => DApplication.emit('updateMissionScorePoints'));
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});

test('a membership of another platform opens its own page, or the one that the server names', async () => {
  const { server, phone } = await openScreen('SettingUnionVip');
  // Counts in the request log at each call, so it can be compared before and after a tap.
  const asked = () => server.requests.filter(({ path }) => path.endsWith(settingPaths.GET_NO_VIP_JUMP)).length;
  await tap('百度网盘会员');
  expect(asked()).toBe(0);
  await settle(() => phone.close());
  await tap('网易云音乐会员');
  expect(asked()).toBe(1);
});

import { screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { settingPaths } from '../../api/settingPaths';

test('coins follow what is earned elsewhere, and never look like more than there are', async () => {
  const balance = { points: 0 };
  await openScreen(
    'SettingCoinHome',
    {},
    {
      prepare: ({ server }) =>
        server.on('GET', settingPaths.GET_ACCOUNT_POINTS_PROFILE, () => ({ code: 200, data: { ...balance } })),
    },
  );
  for (const [points, text] of [
    [9999, '9999'],
    [10_000, '10000'],
    [10_001, '1.0万'],
    [12_990, '1.2万'],
  ] as const) {
    balance.points = points;
    await settle(() => DApplication.emit('updateMissionScorePoints'));
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});

test('a membership of another platform opens its own page, or the one that the server names', async () => {
  const { server, phone } = await openScreen('SettingUnionVip');
  const asked = () => server.requests.filter(({ path }) => path.endsWith(settingPaths.GET_NO_VIP_JUMP)).length;
  await tap('百度网盘会员');
  expect(asked()).toBe(0);
  await settle(() => phone.close());
  await tap('网易云音乐会员');
  expect(asked()).toBe(1);
});

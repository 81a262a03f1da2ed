import { screen } from '@testing-library/react-native';
import { CONFLICT_TEXT, EarProtectionPeriod, hasConflict } from '@/domain/parentRules/EarProtectionPeriod';
import { earProtectionPaths } from '@/domain/parentRules/earProtectionPaths';
import { openScreen, tap } from '~simulator/testing/openScreen';

const HOUR = 3600;

const period = (from: number, to: number) =>
  EarProtectionPeriod.entityWithObject({ from: from * HOUR, to: to * HOUR, defaultVolume: 3, maxVolume: 5 });

test.each([
  [[], false],
  [[period(8, 9), period(9, 10)], false],
  [[period(20, 22), period(8, 9), period(21, 23)], true],
  [[period(8, 12), period(9, 10)], true],
])('periods of a day %#', (periods, expected) => expect(hasConflict(periods)).toBe(expected));

test('a period that overlaps another is refused, and is saved when it no longer does', async () => {
  const save = async (datas: EarProtectionPeriod[]) => {
    const { server } = await openScreen('SettingProtectEarAdd', { clientType: 'DEVICE', datas, index: 1 });
    await tap('保存');
    return server.requests.find(({ path }) => path.endsWith(earProtectionPaths.POST_EARPROTECT_SETTING))?.body;
  };
  expect(await save([period(20, 22), period(21, 23)])).toBeUndefined();
  screen.getByText(CONFLICT_TEXT);
  expect(await save([period(20, 22), period(8, 9)])).toMatchObject({
    clientType: 'DEVICE',
    settings: [{ from: 20 * HOUR }, { from: 8 * HOUR }],
  });
});

test('a period that was changed asks before it is left', async () => {
  const datas = [EarProtectionPeriod.copy(period(8, 9), { maxVolume: 9 })];
  await openScreen('SettingProtectEarAdd', { clientType: 'DEVICE', datas, index: 0 });
  await tap('默认音量');
  await tap('2级音量(46分贝)');
  await tap('返回');
  expect(screen.getByText('当前操作未保存，是否放弃？')).toBeTruthy();
});

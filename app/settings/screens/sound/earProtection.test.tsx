/*
 * Runs the ear protection pages against a simulated server and checks what they send, show and
 * open. A table of short errands covers the plain paths. The tests after it prepare the server's
 * answers, hold them back or alter the stored plan midway, to reach overlaps, a page that is still
 * reading and a plan that somebody else has filled meanwhile.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { EarProtectionPeriod, findConflict } from '@/domain/parentRules/EarProtectionPeriod';
import { earProtectionOf, recommendedPlan } from '~simulator/areas/settings/sound/earProtection';
import { ok } from '~simulator/server/answers';
import { pick, press, testErrands, turn } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { settingPaths } from '../../api/settingPaths';

// In the errand with two levels for 默认音量, level 6 is refused and level 5 accepted: the default may
// equal the maximum but not exceed it.
testErrands([
  ['SettingProtectEar', [turn('智能护耳')], { sends: { data: [{ value: false }] } }],
  ['SettingProtectEar', [press(/立即设置$/, 2)], { opens: ['SettingProtectEarAdd', { clientType: 'PEDESTAL' }] }],
  ['SettingProtectEar', [press(/立即购买$/, 2)], { opens: ['AppActiveH5Home', { title: '座舱' }] }],
  [
    'SettingProtectEar',
    ['20:00-22:00', '默认音量', '6级音量(58分贝)', '5级音量(55分贝)'],
    { toasts: ['默认音量不能大于最大音量'], opens: 'SettingProtectEarAdd', shows: '默认音量 5级音量(55分贝)' },
  ],
  [
    'SettingProtectEar',
    ['20:00-22:00', pick('开始时间', 1), '最大音量', '4级音量(52分贝)', '保存'],
    { sends: { clientType: 'DEVICE' }, shows: '21:00-22:00 默认音量：3级(49分贝) 最大音量：4级(52分贝)' },
    {
      prepare: ({ world }) => {
        earProtectionOf(world, world.currentDeviceId).DEVICE = recommendedPlan().DEVICE!;
      },
    },
  ],
  ['SettingProtectEarAdd', [pick('默认模式', 1)], { shows: '默认模式 户外模式 时间段内' }],
  ['SettingProtectEarAdd', [pick('户外模式', -1)], { shows: '户外模式 允许开启' }],
]);

const HOUR = 3600;
/**
 * Compared with what findConflict returns and looked up on the screen, so it has to match that
 * message word for word.
 */
const CONFLICT = '当前时间段与已有的计划冲突';

/**
 * Hours become the seconds that a period is kept in: period(8, 9) runs from 28800 to 32400.
 */
const period = (from: number, to: number) =>
  EarProtectionPeriod.entityWithObject({ from: from * HOUR, to: to * HOUR, defaultVolume: 3, maxVolume: 5 });

// Periods that merely touch, as 8-9 and 9-10, don't conflict. In the third case the overlapping
// ones stand first and last, so comparing neighbours in the given order would miss them; in the
// fourth one period lies inside the other.
test.each([
  [[], false],
  [[period(8, 9), period(9, 10)], false],
  [[period(20, 22), period(8, 9), period(21, 23)], CONFLICT],
  [[period(8, 12), period(9, 10)], CONFLICT],
])('periods of a day %#', (periods, expected) => expect(findConflict(periods)).toBe(expected));

test('a period stays among those that the server has by now, unless it overlaps one of them', async () => {
  // The editor gets the edited period alone while the server holds two. The result is the body of
  // the first POST, or undefined if nothing was sent.
  const save = async (edited: EarProtectionPeriod, stored: EarProtectionPeriod[]) => {
    const { server } = await openScreen(
      'SettingProtectEarAdd',
      { clientType: 'DEVICE', datas: [edited], index: 0 },
      {
        prepare: (simulator) =>
          simulator.server.on('GET', settingPaths.GET_EARPROTECT_SETTING, () => ok({ DEVICE: stored })),
      },
    );
    await tap('保存');
    return server.requests.find(({ method }) => method === 'POST')?.body;
  };
  expect(await save(period(21, 23), [period(20, 22), period(21, 23)])).toBeUndefined();
  screen.getByText(CONFLICT);
  // The client's whole list goes out in the server's order, not sorted by time: 20 stays before 8.
  expect(await save(period(8, 9), [period(20, 22), period(8, 9)])).toMatchObject({
    clientType: 'DEVICE',
    settings: [{ from: 20 * HOUR }, { from: 8 * HOUR }],
  });
});

test('a new period joins those of its client, also when the server names no clients', async () => {
  const { world } = await openScreen(
    'SettingProtectEarAdd',
    { clientType: 'DEVICE' },
    { prepare: ({ server }) => server.on('GET', settingPaths.GET_EARPROTECT_OPTIONS, () => ok()) },
  );
  await pickRow('开始时间', 8);
  await pickRow('结束时间', 9);
  await tap('默认音量');
  // Both volumes get level 2, since equal ones are allowed.
  await tap('2级音量(46分贝)');
  await tap('最大音量');
  await tap('2级音量(46分贝)');
  await tap('保存');
  expect(earProtectionOf(world, world.currentDeviceId).DEVICE).toHaveLength(2);
});

test('the page of all clients shows at once what the editor has done', async () => {
  const simulator = await openScreen('SettingProtectEar');
  // From here on readings of the periods wait, so what the page below shows can't come from a
  // fresh answer.
  const reads = holdAnswers(simulator, settingPaths.GET_EARPROTECT_SETTING, 'GET');
  await tap('20:00-22:00');
  await tap('删除');
  await tap('确定');
  // The editor's own reading; that of the page below is still under way.
  await reads.arrive();
  expect([screen.getAllByText('添加').length, screen.queryByText('20:00-22:00')]).toEqual([3, null]);
  await reads.end();
});

test.each([
  ['where there are none', [], 6],
  ['but not over those of the other parent', recommendedPlan().DEVICE!.slice(1), 1],
])('recommended periods come %s', async (_where, theirs, count) => {
  const { world } = await openScreen('SettingProtectEar', {}, { scenario: 'empty' });
  const turn = () => settle(() => fireEvent.press(screen.getByRole('switch')));
  await turn();
  // The question comes when the switch goes on. If the first press turned it off, the second one
  // brings the question up.
  if (!screen.queryByText('推荐设置')) await turn();
  // Put in while the question is open, after the page has seen an empty plan. The answer must then
  // leave this one period alone.
  const plan = Object.assign(earProtectionOf(world, world.currentDeviceId), { DEVICE: theirs });
  await tap('推荐设置');
  expect(Object.values(plan).flat()).toHaveLength(count);
});

test('a period that was changed asks before it is left', async () => {
  const datas = [EarProtectionPeriod.copy(period(8, 9), { maxVolume: 9 })];
  await openScreen('SettingProtectEarAdd', { clientType: 'DEVICE', datas, index: 0 });
  await tap('默认音量');
  await tap('2级音量(46分贝)');
  await tap('返回');
  // The default went from level 3 to 2, which is enough to count as a change.
  expect(screen.getByText('当前操作未保存，是否放弃？')).toBeTruthy();
});

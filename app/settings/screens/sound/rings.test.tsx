/*
 * Checks the pages for rings, volumes and the player against a simulated server. The table of
 * errands covers what a few taps set or open. The tests after it follow longer paths: a ring
 * stored under two ids, a recording used as a ring, listening without choosing, and a set of ticks
 * saved as a whole. Most of them compare the exact settings sent, so an extra write fails as well
 * as a missing one.
 */
import { screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { findEntry } from '@/framework/entry/knownRoutes';
import { SpeexPlayerPlugin } from '@/framework/host';
import { changeAppState, followAppState } from '~simulator/testing/appState';
import { CLOSED, sendsSetting, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

// Each errand names the page to open, the taps in their order and the expected outcome. The
// official ring for calls expects two entries of data because it is written under two ids; the
// empty object leaves the second one open.
testErrands([
  ['SettingVoice', ['智能护耳'], { opens: 'SettingProtectEar' }],
  ['SettingVoice', ['铃声与音量'], { shows: '通话模式 响铃 音量设置 铃声设置 提醒时长 30秒' }],
  ['SettingRingVolume', ['通话模式', '静音'], sendsSetting(OptionID.SysSettingSoundCallMode, 3)],
  ['SettingRingVolume', ['音量设置', '触摸提示音'], sendsSetting(OptionID.SysSettingSoundVolumeHaptic, true)],
  ['SettingRingVolume', ['音量设置', '评测音效'], sendsSetting(OptionID.SysSettingSoundVolumeEval, false)],
  [
    'SettingRingVolume',
    ['提醒时长', '60秒'],
    { ...sendsSetting(OptionID.SysSettingSoundRingtoneRemain, 60), shows: '20秒 30秒 40秒 50秒 ✓ 60秒' },
  ],
  [
    'SettingRingVolume',
    ['铃声设置', '消息通知铃声', '叮咚'],
    { ...sendsSetting(OptionID.SysSettingSoundRingtoneMessage, { name: '叮咚' }), shows: '消息通知铃声 叮咚' },
  ],
  [
    'SettingRing',
    ['提醒铃声', '风铃'],
    { ...sendsSetting(OptionID.SysSettingSoundRingtoneAlert, { name: '风铃' }), shows: '提醒铃声 风铃' },
  ],
  ['SettingRingCall', ['我的云盘'], { shows: '云盘文件夹' }],
  ['SettingRingCall', ['官方铃声', '小喇叭'], { sends: { data: [{ value: { name: '小喇叭' } }, {}] }, opens: CLOSED }],

  ['SettingPlayer', ['播放背景', '海边'], sendsSetting(OptionID.SysPlayerMainViewStyle, 2)],
  ['SettingPlayer', ['字幕显示'], sendsSetting(OptionID.SysPlayerMainSubtitleEnable, false)],
  ['SettingPlayer', ['字体设置', '大'], sendsSetting(OptionID.SysPlayerMainFontSize, 2)],
  ['SettingPlayer', ['字幕语言', '英文'], sendsSetting(OptionID.SysPlayerMainSubtitleLanguage, 1)],
  ['SettingPlayer', ['跳过片头片尾'], { opens: 'SettingSkipHead' }],
  ['SettingPlayer', ['音效', '人声增强'], sendsSetting(OptionID.SysPlayerMainVolumeEffect, 1)],
  ['SettingPlayer', ['音量均衡'], sendsSetting(OptionID.SysPlayerMainSoundBalance, true)],
]);

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Gives one element for each PATCH request, so nested lists in an expectation tell how many
 * requests there were and which settings each carried.
 */
const writes = ({ server }: Simulator) =>
  server.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => (body as { data: unknown }).data);

test('a ring for calls is chosen from the list, under both of its names', async () => {
  const simulator = await openScreen('SettingRing');
  await tap('电话铃声');
  // The stored ring has to be ticked before another is chosen.
  expect(screen.getByRole('radio', { name: '星星电话' })).toBeChecked();
  await tap('小喇叭');
  const value = { name: '小喇叭', value: '小喇叭-3' };
  // One request carries both ids with the same value, so the two names of the setting change
  // together.
  expect(writes(simulator)).toEqual([
    [
      { id: OptionID.SysSettingRingtoneCall, value },
      { id: OptionID.SysSettingSoundRingtoneCall, value },
    ],
  ]);
  expect(screen.getByText('小喇叭')).toBeOnTheScreen();
});

test('the parent can record a ring for calls', async () => {
  const simulator = await openScreen('SettingRingCall', { action: 'RING_CALL' });
  // The taps are awaited one by one, because each brings up what the next one looks for.
  for (const name of ['我的录音', '糖糖讲故事', '糖糖讲故事 第2集', '确定']) await tap(name);
  // The value of a recording isn't fixed here; the pattern merely demands that it isn't empty.
  const value = { name: '糖糖讲故事 第2集', value: expect.stringMatching(/./) as string };
  const ids = [OptionID.SysSettingRingtoneCall, OptionID.SysSettingSoundRingtoneCall];
  expect(writes(simulator)).toEqual([ids.map((id) => ({ id, value }))]);
  // No layer is left, so the page has closed itself after the choice.
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
});

test('a ring can be heard before it is chosen', async () => {
  followAppState();
  const optionID = OptionID.SysSettingSoundRingtoneAlert;
  const simulator = await openScreen('SettingRingMessage', { type: 'ALARM', optionID });
  expect(screen.getByRole('radio', { name: '木鱼' })).toBeChecked();
  const heard: string[] = [];
  // Collects each status in order. The handler sits on the plugin and not on the page, so it
  // outlives the page and is taken off at the end.
  SpeexPlayerPlugin.onPlayerStatus = ({ status }) => void heard.push(status);
  const readMedia = jest.spyOn(simulator.server, 'readMedia');
  await tap('试听风铃');
  // Listening has started the sound and sent no setting.
  expect([heard, writes(simulator)]).toEqual([['started'], []]);
  // The name is compared in its encoded form, as it stands in the address of the sound.
  expect(readMedia).toHaveBeenCalledWith(expect.stringContaining(encodeURIComponent('风铃')));
  // The sound ends when something covers its page, and with it.
  await settle(() => simulator.phone.openEntry(findEntry('CommonEmpty')!, 'CommonEmpty'));
  // The cover is closed before the statuses are compared, so the list also shows that the sound
  // doesn't start again by itself.
  await settle(() => simulator.phone.close());
  expect(heard).toEqual(['started', 'stoped']);
  // So it does when a call comes in.
  await tap('试听风铃');
  await settle(() => changeAppState('inactive'));
  expect(heard).toEqual(['started', 'stoped', 'started', 'stoped']);
  // Back to the active state first, so that the next sound is ended by leaving the page and not by
  // the app's state.
  await settle(() => changeAppState('active'));
  await tap('试听风铃');
  await tap('返回');
  // The first four statuses belong to the two sounds before, so the comparison starts after them.
  expect(heard.slice(4)).toEqual(['started', 'stoped']);
  SpeexPlayerPlugin.onPlayerStatus = null;
});

test('what the player skips is saved as a whole, also when nothing is left of it', async () => {
  const simulator = await openScreen('SettingSkipHead');
  expect(screen.getByRole('checkbox', { name: '片头' })).toBeChecked();
  await tap('片头');
  await tap('保存');
  // A single request means that the tick itself sent nothing and 保存 did. The empty list is sent as
  // a value and not left out.
  expect(writes(simulator)).toEqual([[{ id: OptionID.SysPlayerMainSkipType, value: [] }]]);
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
});

import { screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { findEntry } from '@/framework/entry/knownRoutes';
import { SpeexPlayerPlugin } from '@/framework/host';
import { changeAppState, followAppState } from '~simulator/testing/appState';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

const writes = ({ server }: Simulator) =>
  server.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => (body as { data: unknown }).data);

test('a ring for calls is chosen from the list, under both of its names', async () => {
  const simulator = await openScreen('SettingRing');
  await tap('电话铃声');
  expect(screen.getByRole('radio', { name: '星星电话' })).toBeChecked();
  await tap('小喇叭');
  const value = { name: '小喇叭', value: '小喇叭-3' };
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
  for (const name of ['我的录音', '糖糖讲故事', '糖糖讲故事 第2集', '确定']) await tap(name);
  const value = { name: '糖糖讲故事 第2集', value: expect.stringMatching(/./) as string };
  const ids = [OptionID.SysSettingRingtoneCall, OptionID.SysSettingSoundRingtoneCall];
  expect(writes(simulator)).toEqual([ids.map((id) => ({ id, value }))]);
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
});

test('a ring can be heard before it is chosen', async () => {
  followAppState();
  const optionID = OptionID.SysSettingSoundRingtoneAlert;
  const simulator = await openScreen('SettingRingMessage', { type: 'ALARM', optionID });
  expect(screen.getByRole('radio', { name: '木鱼' })).toBeChecked();
  const heard: string[] = [];
  SpeexPlayerPlugin.onPlayerStatus = ({ status }) => void heard.push(status);
  await tap('试听风铃');
  expect([heard, writes(simulator)]).toEqual([['started'], []]);
  // The sound ends when something covers its page, and with it.
  await settle(() => simulator.phone.openEntry(findEntry('CommonEmpty')!, 'CommonEmpty'));
  await settle(() => simulator.phone.close());
  expect(heard).toEqual(['started', 'stoped']);
  // So it does when a call comes in.
  await tap('试听风铃');
  await settle(() => changeAppState('inactive'));
  expect(heard).toEqual(['started', 'stoped', 'started', 'stoped']);
  await settle(() => changeAppState('active'));
  await tap('试听风铃');
  await tap('返回');
  expect(heard.slice(4)).toEqual(['started', 'stoped']);
  SpeexPlayerPlugin.onPlayerStatus = null;
});

test('what the player skips is saved as a whole, also when nothing is left of it', async () => {
  const simulator = await openScreen('SettingSkipHead');
  expect(screen.getByRole('checkbox', { name: '片头' })).toBeChecked();
  await tap('片头');
  await tap('保存');
  expect(writes(simulator)).toEqual([[{ id: OptionID.SysPlayerMainSkipType, value: [] }]]);
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
});

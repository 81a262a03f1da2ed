/*
 * Opens the broadcaster list in the simulator and checks the jump to the native detail page, then
 * the texts for an empty and a failed load.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, tap } from '~simulator/testing/openScreen';

test('a followed broadcaster opens in the host', async () => {
  const { phone } = await openScreen('AccountKOCList', { title: '关注' });
  expect(screen.getByText('英文儿歌与自然拼读')).toBeOnTheScreen();
  await tap('老虎爷爷');
  const params = { uid: 7002, isChannel: true };
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'BroadcasterDetail', params });
});

test.each([
  ['empty', '呀，木有找到内容～'],
  ['server-down', '数据加载失败'],
] as const)('%s', async (scenario, text) => {
  await openScreen('AccountKOCList', {}, { scenario });
  // `getByText` throws when the text is missing, so it is the assertion.
  screen.getByText(text);
});

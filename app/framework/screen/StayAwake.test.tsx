/*
 * Opens each screen with its example parameters, checks after every press whether anything holds
 * the phone awake, and finally that closing the phone leaves no hold.
 */
import { screen } from '@testing-library/react-native';
import { loadExampleParams } from '~simulator/phone/loadExampleParams';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { countAwake } from '~simulator/testing/testServices';

test.each([
  ['a story plays', 'RecordNotePlayer', ['播放', '暂停', '播放']],
  ['a parent reads aloud', 'RecordNoteEchoRecoding', ['开始录音', '停止录音', '开始录音']],
  ['a child reads aloud', 'SubjectOral', ['开始练习']],
])('the phone stays awake while %s, and no longer', async (_what, routeName, buttons) => {
  const { phone } = await openScreen(routeName, (await loadExampleParams())[routeName]);
  const isAwake = [];
  for (const button of buttons) {
    await screen.findByRole('button', { name: button });
    await tap(button);
    isAwake.push(countAwake() > 0);
  }
  // Presses start and stop in turn, so a screen with one button is compared with [true] alone.
  expect(isAwake).toEqual([true, false, true].slice(0, buttons.length));
  await settle(() => phone.close());
  expect(countAwake()).toBe(0);
});

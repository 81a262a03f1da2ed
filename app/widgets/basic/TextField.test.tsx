/*
 * Renders the text and code fields and compares what they show with what they report to the
 * screen; the trimming rule is also tried alone, as a plain function. The typing tests share a
 * helper that mounts a field and hands back the list of reported texts, which goes on filling as
 * the test types. One query finds the field by its label, so each render has to carry that same
 * label.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet, Text, TextInput } from 'react-native';
import { writeWord } from '~simulator/testing/writeWord';
import { CodeField } from './CodeField';
import { TextField, type TextFieldProps } from './TextField';
import { fitText } from './textLimit';

/**
 * A function, so that props read after a change are those of the latest drawing.
 */
const field = () => screen.getByLabelText('名称');

/**
 * The props are spread last: an `onChangeText` among them would replace the recorder and leave the
 * list empty.
 */
async function showField(props: TextFieldProps) {
  const heard: string[] = [];
  await render(<TextField accessibilityLabel="名称" onChangeText={(text) => heard.push(text)} {...props} />);
  return heard;
}

test('a word counts when it has been written, and what the screen hears is never too long', async () => {
  const heard = await showField({ maxLength: 4 });
  await writeWord(field, 'shuxue', '数学');
  await writeWord(field, 'lianxi', '练习');
  expect(field().props.value).toBe('数学练习');
  await writeWord(field, 'ben', '本');
  expect(field().props.value).toBe('数学练习');
  expect(heard.filter((text) => text.length > 4)).toEqual([]);
});

test('letters that stay letters are cut to the limit when the writing ends', async () => {
  const heard = await showField({ maxLength: 5, defaultValue: '' });
  await fireEvent.changeText(field(), 'grandma');
  // Until here the field holds all seven letters, since they might still become a word, while the
  // screen has already heard the five that fit. Losing the focus puts those five into the field.
  await fireEvent(field(), 'blur');
  expect([field().props.value, heard.at(-1)]).toEqual(['grand', 'grand']);
});

test('a number that was copied with blanks and signs that nobody sees comes in whole', async () => {
  const heard = await showField({ keyboardType: 'phone-pad', maxLength: 11 });
  expect(field().props.maxLength).toBeUndefined();
  for (const pasted of ['\u202D138 0000 1002\u202C', '13800001002\u200B', '138000010021']) {
    await fireEvent.changeText(field(), pasted);
  }
  // A set, because the same number is reported twice: the second paste equals it once cleaned. The
  // third has a digit too many, which is cut, so nothing changed and nothing is reported.
  expect(new Set(heard)).toEqual(new Set(['13800001002']));
});

// In the first row 和奶奶 is the change and two characters are too many, so 奶奶 goes and 家 stays. In
// the second the cut would halve the emoji, so its other half goes too. In the third only a
// deletion took place: the text is still over the limit, but nothing new can give way, and it
// stays whole.
test.each([
  ['爷爷家', '爷爷和奶奶家', 4, '爷爷和家'],
  ['外公', '外公😀', 3, '外公'],
  ['比原来允许的长', '比原来允许长', 4, '比原来允许长'],
])('of %s, changed to %s, %i characters are %s', (before, text, most, fitting) => {
  expect(fitText(before, text, most)).toBe(fitting);
});

test('a press on the boxes of a code brings the keyboard back after Android has closed it', async () => {
  const { isFocused, focus, blur } = (TextInput as unknown as { prototype: Record<string, jest.Mock> }).prototype;
  // The field claims the focus while no keyboard is up, which is the state that makes `focus()`
  // blur first.
  isFocused?.mockReturnValue(true);
  await render(
    <CodeField accessibilityLabel="名称">
      <Text>1</Text>
    </CodeField>,
  );
  await userEvent.press(screen.getByText('1'));
  expect([blur, focus].map((call) => call?.mock.calls.length)).toEqual([1, 1]);
});

test('the field of a code may take the keyboard, and what lies over it takes its touches', async () => {
  await render(<CodeField accessibilityLabel="名称">{null}</CodeField>);
  // Climbs to the root, as one ancestor with `pointerEvents` of `none` is enough to keep touches
  // from all that it holds.
  const takesTouches = (element: typeof screen.container | null): boolean =>
    !element || (StyleSheet.flatten(element.props.style)?.pointerEvents !== 'none' && takesTouches(element.parent));
  // The last child is drawn on top of its siblings, so it is the one that a finger meets first.
  const cover = field().parent?.children.at(-1) as typeof screen.container;
  expect([takesTouches(field()), takesTouches(cover), cover.props.collapsable]).toEqual([true, true, false]);
  expect(StyleSheet.flatten(cover.props.style)).toEqual(StyleSheet.absoluteFill);
});

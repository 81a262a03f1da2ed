/*
 * Renders texts as a server writes them and checks what reaches the screen and the owner. Rich
 * text is judged by the links it reports, notes by the flattened styles of the texts found.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { HtmlText } from './HtmlText';
import { RichText } from './RichText';

test('a link reports its address to the owner, and a script shows nothing', async () => {
  const onLinkPress = jest.fn();
  const html =
    '<p>先看<a href="https://m.velko.example/pay">支付说明</a>和<a href="javascript:alert(1)">其他</a></p><script>secret()</script>';
  await render(<RichText html={html} onLinkPress={onLinkPress} />);
  await fireEvent.press(screen.getByText('支付说明'));
  await fireEvent.press(screen.getByText('其他'));
  // Both links were pressed, so a single call shows that the javascript one is dropped.
  expect(onLinkPress.mock.calls).toEqual([['https://m.velko.example/pay']]);
  expect(screen.queryByText(/secret/)).toBeNull();
});

test('notes take their style from the attributes and leave out unknown tags', async () => {
  const notes =
    '开头<Text Size="15" color="#FF7040" lineHeight="22" weight="600">价格<Text weight="bold">99</Text></Text><p>旧内容</p><View><text size="big">&lt;说明&gt;</text></View>';
  await render(<HtmlText htmlText={notes} />);
  const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  // Size and lineHeight are written with capitals here, yet they count.
  expect(styleOf('价格99')).toMatchObject({ fontSize: 15, color: '#FF7040', lineHeight: 22, fontWeight: 600 });
  // The exact match shows that the inner text repeats nothing it inherits.
  expect(styleOf('99')).toEqual({ fontWeight: 'bold' });
  // "big" is no number, so the size falls back to 14.
  expect(styleOf('<说明>')).toMatchObject({ fontSize: 14 });
  expect(screen.getByText('开头')).toBeTruthy();
  expect(screen.queryByText('旧内容')).toBeNull();
});

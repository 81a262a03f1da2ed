/*
 * Renders cards with mock callbacks, taps what a user would see, and checks exactly what was
 * reported. Most tests go through `renderCard`, which feeds CardView; the last one goes through
 * NCardView and covers both of its branches, with and without a height.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { CardItem, CardRecord } from './CardRecord';
import { CardView } from './CardView';
import { NCardView } from './NCardView';

/**
 * The styles show different fields of an item (`text` under an icon, `name` on a category tile,
 * `title` elsewhere), so each item carries the same word in all three and one `getByText` fits
 * every style.
 */
const items: CardItem[] = ['甲', '乙', '丙'].map((title) => ({ title, name: title, text: title }));

/**
 * One mock stands behind all four callbacks, with the callback's kind as its first argument.
 * Comparing the whole of `mock.calls` thus also proves that no other callback fired.
 */
async function renderCard(card: CardRecord) {
  const report = jest.fn();
  await render(
    <CardView
      card={card}
      onPressItem={(item) => report('item', item)}
      onPressMore={(pressed) => report('more', pressed)}
      onCreateEdify={(pressed) => report('create', pressed)}
      onPressEdifyLesson={(item, index) => report('lesson', item, index)}
    />,
  );
  return report;
}

// The row for cardStyle_6 taps the first item, as that card draws no other.
test.each([
  ['cardStyle_2', undefined, '乙'],
  ['cardStyle_5', undefined, '乙'],
  ['cardStyle_5', 'singleLine', '乙'],
  ['cardStyle_6', undefined, '甲'],
  ['cardStyle_17', undefined, '乙'],
  ['cardStyle_17', '3MultiLines', '乙'],
  ['cardStyle_20', undefined, '乙'],
  ['cardStyle_20', '2MultiLines', '乙'],
  ['cardStyle_21', undefined, '乙'],
  ['cardStyle_22', undefined, '乙'],
])('%s (%s) reports the item that was tapped', async (type, sourceDisplay, title) => {
  const report = await renderCard({ type, sourceDisplay, ceil: items });
  await fireEvent.press(screen.getByText(title));
  expect(report.mock.calls).toEqual([['item', items.find((item) => item.title === title)]]);
});

// Categories need exactly three items: `slice(1)` leaves two, and the added empty object makes
// four.
test.each<[string, CardRecord]>([
  ['an unknown style', { type: 'cardStyle_4', ceil: items }],
  ['no style', { ceil: items }],
  ['a picture without items', { type: 'cardStyle_3' }],
  ['a feature without items', { type: 'cardStyle_6', title: '推荐' }],
  ['two categories', { type: 'cardStyle_21', ceil: items.slice(1) }],
  ['four categories', { type: 'cardStyle_21', ceil: [...items, {}] }],
])('%s draws nothing', async (_, card) => {
  await renderCard(card);
  expect(screen.toJSON()).toBeNull();
});

test('the more button shows only with a label, and reports the whole card', async () => {
  const card: CardRecord = { type: 'cardStyle_22', title: '推荐', allButton: { text: '更多' }, ceil: items };
  const report = await renderCard(card);
  await fireEvent.press(screen.getByText('更多'));
  expect(report.mock.calls).toEqual([['more', card]]);

  // An empty label counts as none, even with a jump beside it. With `ceil` empty there are no item
  // buttons either, so any button found here would be the "more" one.
  await renderCard({ ...card, ceil: [], allButton: { text: '', jump: { code: 'AlbumList' } } });
  expect(screen.queryByRole('button')).toBeNull();
});

describe("today's lessons", () => {
  const lessons: CardItem[] = [
    { name: '儿歌', start: '2024-05-01 08:00:00' },
    { name: '故事', start: '2024-05-01 20:00:00' },
  ];

  // Both taps hit the second lesson: the row reports the item alone, the button adds its index, 1.
  test('each row reports its lesson, its button the place too', async () => {
    const report = await renderCard({ type: 'cardStyle_18', ceil: lessons });
    await fireEvent.press(screen.getByText('故事'));
    await fireEvent.press(screen.getByRole('button', { name: '熏陶本节，故事' }));
    expect(report.mock.calls).toEqual([
      ['item', lessons[1]],
      ['lesson', lessons[1], 1],
    ]);
  });

  // In the first case there are lessons, yet the pause hides them, hence the check that 儿歌 is
  // absent.
  test.each<[string, CardRecord]>([
    ['熏陶课表已暂停', { ceil: lessons, pauseAt: ['2024-05-01'] }],
    ['今天没有熏陶课程', { ceil: [] }],
    ['还没有熏陶课表', { ceil: null, pauseAt: null, isEmpty: true }],
  ])('%s: a tap asks for lessons', async (notice, fields) => {
    const card = { type: 'cardStyle_18', ...fields };
    const report = await renderCard(card);
    expect(screen.queryByText('儿歌')).toBeNull();
    await fireEvent.press(screen.getByText(notice));
    expect(report.mock.calls).toEqual([['create', card]]);
  });
});

test("the host's card reports its clicks as they are", async () => {
  const onPress = jest.fn();
  await render(<NCardView testID="card" data={{ type: 'cardStyle_6', height: 200 }} onPress={onPress} />);
  // `fireEvent` turns the name `clickEvent` into a call of the `onClickEvent` prop, which is how a
  // native event is imitated.
  await fireEvent(screen.getByTestId('card'), 'clickEvent', { nativeEvent: { type: 'collect', data: { id: 7 } } });
  expect(onPress).toHaveBeenCalledWith('collect', { id: 7 });

  // One that nobody knows the height of would be none high.
  const jump = { code: 'AlbumDetail' };
  // Without a height DrawnCard takes over, and the item's own `jump` arrives as the data. The mock
  // has already been called above, so only its last call is compared.
  await render(<NCardView data={{ type: 'cardStyle_6', ceil: [{ title: '新书', jump }] }} onPress={onPress} />);
  await fireEvent.press(screen.getByText('新书'));
  expect(onPress).toHaveBeenLastCalledWith('jump', jump);
});

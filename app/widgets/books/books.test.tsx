/*
 * Tests the book widgets by rendering them and looking at what a user would see or a screen would
 * be told. Tags and labels are checked with tables of input and expected result, while selection,
 * grids and the language sheet go through a series of taps, new props or ref calls. Calls through
 * a ref that set state are wrapped in `act`, so that the new render is done before the next check.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { AudioLanguageSelect } from './AudioLanguageSelect';
import { BookImage } from './BookImage';
import { BookItem } from './BookItem';
import type { BookRecord } from './BookRecord';
import { BookRelatedView } from './BookRelatedView';
import { BookWaterfall } from './BookWaterfall';
import { BookWrapView } from './BookWrapView';
import { Mask } from './Mask';

/**
 * Merges an element's list of styles into one object in which later entries have already won, so
 * that tests see the values in effect.
 */
const styleOf = (element: { props: { style?: object } } | null) => StyleSheet.flatten(element?.props.style);

// All rows get the same props, so each also shows which of them its position ignores. Only the top
// left corner is given a radius, 3; the other outer corners fall back to 5. The wide padding of 12
// may appear at the bottom left alone, and -6 is half the default font size of 12.
test.each([
  ['left-top', { left: 1, top: 2, borderTopLeftRadius: 3, borderBottomRightRadius: 10, paddingHorizontal: 8 }],
  ['right-top', { right: 4, top: 2, borderTopRightRadius: 5, borderBottomLeftRadius: 10, paddingHorizontal: 8 }],
  ['left-bottom', { left: 1, bottom: 6, borderBottomLeftRadius: 5, borderTopRightRadius: 10, paddingHorizontal: 12 }],
  ['right-bottom', { right: 4, bottom: 6, borderBottomRightRadius: 5, borderTopLeftRadius: 10, paddingHorizontal: 8 }],
  ['center', { left: 1, right: 4, top: '50%', marginTop: -6 }],
])('a tag at %s', async (position, expected) => {
  const mask = { type: 'text', content: '会员', bgColor: '#80FF7040', position };
  await render(
    <Mask mask={mask} left={1} top={2} right={4} bottom={6} borderTopLeftRadius={3} lbPaddingHorizontal={12} />,
  );
  // The text's parent is the box that carries the tag's style. The colour goes in with its alpha
  // in front, `80`, and must come out with it at the end.
  expect(styleOf(screen.getByText('会员').parent)).toMatchObject({ ...expected, backgroundColor: '#FF704080' });
});

test('a tag of an unknown type draws nothing', async () => {
  await render(<Mask mask={{ type: 'video', content: '会员', position: 'left-top' }} />);
  expect(screen.toJSON()).toBeNull();
});

// A count above 0 wins over the progress, and a count of 0 or an empty one lets the progress
// through. The last row differs from the second just by having no count at all, and then even a
// progress of 35 has no label.
test.each<[BookRecord, string | null]>([
  [{ repeatCnt: 3, lastProgress: 35 }, '第3遍'],
  [{ repeatCnt: 0, lastProgress: 35 }, '35%'],
  [{ repeatCnt: '', lastProgress: 35 }, '35%'],
  [{ repeatCnt: 0, lastProgress: '' }, null],
  [{ repeatCnt: 0, lastProgress: 0 }, null],
  [{ lastProgress: 35 }, null],
])('the label of %j is %s', async (book, label) => {
  await render(<BookItem data={{ ...book, title: '', name: '系列' }} />);
  // Fails if the name isn't drawn in place of the empty title.
  screen.getByText('系列');
  // The pattern fits both kinds of label, and the query throws if it finds two, so a count and a
  // percentage can't show together unnoticed.
  expect(screen.queryByText(/遍|%/)?.props.children ?? null).toBe(label);
});

test('in selection mode taps tick and untick; leaving it forgets the ticks', async () => {
  const reports: boolean[] = [];
  const cover = (isEdit: boolean) => (
    <BookImage
      imageWidth={100}
      imageHeight={134}
      accessibilityLabel="书"
      isEdit={isEdit}
      onPress={() => {}}
      onSelectItem={(isSelected) => reports.push(isSelected)}
    />
  );
  const { rerender } = await render(cover(true));
  const isTicked = () => screen.queryByRole('button', { selected: true }) !== null;
  await userEvent.press(screen.getByRole('button'));
  await userEvent.press(screen.getByRole('button'));
  await userEvent.press(screen.getByRole('button'));
  expect(reports).toEqual([true, false, true]);
  expect(isTicked()).toBe(true);

  // The same component is kept through both renders, so the tick must be cleared by the change of
  // mode and not by a new mount.
  await rerender(cover(false));
  await rerender(cover(true));
  expect(isTicked()).toBe(false);
});

test('a ticked book is still ticked after the list was filled again', async () => {
  const list = createRef<BookWaterfall>();
  const show = (uids: number[]) =>
    act(async () => list.current?.reloadData(uids.map((uid) => ({ uid, title: `书${uid}` }))));
  await render(<BookWaterfall ref={list} isEdit />);
  await show([1, 2]);
  await userEvent.press(screen.getByRole('button', { name: '书1' }));
  // Book 1 comes back as a new object and in second place, so its tick can be kept neither by
  // identity nor by index.
  await show([3, 1, 2]);
  // This query throws if more than one button is selected, so it also shows that book 3 didn't
  // take over the tick of the first place.
  expect(screen.getByRole('button', { selected: true }).props.accessibilityLabel).toBe('书1');
});

test('a grid says that it is empty only once it was given books', async () => {
  const grid = createRef<BookWrapView>();
  await render(<BookWrapView ref={grid} initialData={[]} />);
  expect(screen.toJSON()).toBeNull();
  // The same empty array that drew nothing as `initialData` now counts as an answer.
  await act(async () => grid.current?.reloadData([]));
  screen.getByText('没有数据');
});

test('related books show as soon as there are some', async () => {
  const row = createRef<BookRelatedView>();
  await render(<BookRelatedView ref={row} />);
  // A title without books must not leave a lone heading behind.
  await act(async () => row.current?.reloadData({ title: '相似绘本', books: [] }));
  expect(screen.toJSON()).toBeNull();
  await act(async () => row.current?.reloadData({ title: '相似绘本', books: [{ title: '晚安，月亮' }] }));
  screen.getByText('晚安，月亮');
});

test('the language sheet reports the ticked language when it is confirmed', async () => {
  const onPress = jest.fn();
  const buttons = [{ name: '中文' }, { name: '英文' }, { name: '双语' }];
  await render(<AudioLanguageSelect buttons={buttons} index={1} bottomTitle="立即播放" onPress={onPress} />);
  expect(screen.getByRole('radio', { checked: true, name: '英文' })).toBeTruthy();
  await fireEvent.press(screen.getByText('双语'));
  // A tap on a language only moves the tick; the report waits for the button at the bottom and
  // carries both the entry and its index.
  expect(onPress).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('立即播放'));
  expect(onPress).toHaveBeenCalledWith({ name: '双语' }, 2);
});

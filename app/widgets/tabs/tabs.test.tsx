import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { startSimulator, tap } from '~simulator/testing/openScreen';
import type { CollapsibleTabView } from './CollapsibleTabView';
import { HFlatList } from './HFlatList';
import { PageScroll } from './PageScroll';
import { TabView } from './TabView';
import { scrollPlace, underlineAt } from './tabFrames';

const frame = (left: number, width: number) => ({ left, right: left + width, width, height: 40 });
const frames = [frame(0, 60), frame(60, 100), frame(160, 80), frame(240, 60)];

test.each([
  [0, { left: 0, width: 60 }],
  [1.5, { left: 110, width: 90 }],
  [3, { left: 240, width: 60 }],
  [-0.1, undefined],
  [3.2, undefined],
])('the underline at page position %p', (position, place) => {
  expect(underlineAt(frames, position)).toEqual(place);
});

test.each<[string, number, number, ReturnType<typeof scrollPlace>]>([
  ['the first tab goes to the start', 0, 50, 0],
  ['the last one to the end', 3, 0, 'end'],
  ['a hidden neighbour on the left is shown', 2, 80, 60],
  ['a hidden neighbour on the right is shown', 1, 0, 40],
  ['what is in sight stays', 1, 0, undefined],
])('%s', (name, active, scrolled, place) => {
  expect(scrollPlace(frames, active, scrolled, name.startsWith('what') ? 300 : 200)).toBe(place);
});

test('pages take the place that the common header is in', () => {
  const scroll = new PageScroll(() => 150);
  scroll.scrolled(0, 100, true);
  expect(scroll.placeOf(1)).toBe(100);
  scroll.scrolled(1, 100, false);
  scroll.scrolled(0, 900, true);
  expect(scroll.placeOf(1)).toBe(150);
  scroll.scrolled(1, 600, false);
  expect(scroll.placeOf(1)).toBeUndefined();
  scroll.scrolled(0, 20, true);
  expect(scroll.placeOf(1)).toBe(20);
});

test('a tab view builds the pages that were visited and reports the change', async () => {
  startSimulator();
  const onChangeTab = jest.fn();
  const ref = createRef<CollapsibleTabView<string>>();
  await render(
    <TabView
      ref={ref}
      tabs={['书架', '报告', '心愿', '分类']}
      pullModel
      initialPage={1}
      onChangeTab={onChangeTab}
      renderScene={({ item }) => <Text>{item}页</Text>}
    />,
  );
  expect(screen.queryAllByText(/页$/, { includeHiddenElements: true })).toHaveLength(1);
  await fireEvent.press(screen.getByRole('tab', { name: '心愿' }));
  expect(onChangeTab).toHaveBeenLastCalledWith(1, 2);
  expect(screen.getByText('心愿页')).toBeTruthy();
  expect(screen.queryByText('书架页', { includeHiddenElements: true })).toBeNull();

  await tap('全部分类');
  expect(screen.getByText('请选择分类')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: '分类' }));
  expect(onChangeTab).toHaveBeenLastCalledWith(2, 3);
  expect(screen.queryByText('请选择分类')).toBeNull();
});

test('HFlatList draws lines and knows the last one', async () => {
  startSimulator();
  const ref = createRef<HFlatList<number>>();
  await render(
    <HFlatList<number> ref={ref} renderItem={(line, index, isLast) => <Text>{[index, line, isLast].join()}</Text>} />,
  );
  await fireEvent(screen.root!, 'layout', { nativeEvent: { layout: { height: 600 } } });
  await act(async () => ref.current?.reloadData([1, 2, 3, 4, 5, 6, 7]));
  expect(await screen.findByText('2,7,true')).toBeTruthy();
  expect(screen.getByText('0,1,2,3,false')).toBeTruthy();
});

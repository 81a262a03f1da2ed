/*
 * Drives the list widgets the way a screen and a user would, and checks the texts shown and the
 * calls made. Events such as reaching the end or seeing a row are fired by hand at the list found
 * by its test id, since nothing scrolls here. Most tests turn on one rule: a list asks for one
 * page per answer. The later ones cover what the trackers report and the reload button in the
 * gallery's samples.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { RefreshControl, type RefreshControlProps, Text } from 'react-native';
import { CoveredEnd } from '@/widgets/basic/Page';
import { openScreen, settle, startSimulator, tap, wait } from '~simulator/testing/openScreen';
import { LargeListView } from './LargeListView';
import { ListView, type ListViewProps } from './ListView';
import type { PagedStatus } from './PagedList';
import { PListView } from './PListView';
import { ListItemTracker } from './tracking/ListItemTracker';
import { SectionItemTracker } from './tracking/SectionItemTracker';
import { VLKSectionList } from './VLKSectionList';

const END = '已经到底啦～';
const row = (text: string) => <Text>{text}</Text>;
/**
 * Works only for lists drawn with the test id "list".
 */
const reachEnd = () => fireEvent(screen.getByTestId('list'), 'endReached', { distanceFromEnd: 0 });

describe('ListView', () => {
  // Mounts a list and returns a function that runs a change on it through its ref. The change runs
  // inside act, so whatever it sets has been drawn by the time the caller goes on.
  async function openList(props: Partial<ListViewProps<string>> = {}) {
    startSimulator();
    const list = createRef<ListView<string>>();
    await render(
      <ListView<string>
        ref={list}
        testID="list"
        renderItem={row}
        renderEmptyComponent={() => row('没有内容')}
        renderErrorComponent={() => row('加载失败')}
        {...props}
      />,
    );
    return (change: (list: ListView<string>) => void) => act(async () => change(list.current as ListView<string>));
  }

  // Each case lists the whole text of the screen in order. The array in the last case only serves
  // to make two calls in one expression.
  test.each<[string, (list: ListView<string>) => void, string[]]>([
    ['nothing yet', () => {}, []],
    ['rows', (list) => list.reloadData(['a', 'b']), ['a', 'b']],
    ['the end', (list) => list.reloadDataAndNoMore(['a']), ['a', END]],
    ['an empty list', (list) => list.reloadDataAndNoMore([]), ['没有内容']],
    ['a failure', (list) => list.showErrorView(), ['加载失败']],
    ['a missing page', (list) => [list.reloadData(['a']), list.showLoadMoreFailed()], ['a', '加载失败，点击重试']],
  ])('shows %s', async (_name, change, texts) => {
    const changeList = await openList();
    await changeList(change);
    // Matches any text that isn't empty, so a leftover message fails the test as surely as an
    // absent one.
    expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
  });

  test('asks for one page at a time, and for none after the end', async () => {
    const onLoadMore = jest.fn();
    const changeList = await openList({ onLoadMore });
    // Before the first rows have come, reaching the end must not ask for more.
    await reachEnd();
    expect(onLoadMore).not.toHaveBeenCalled();
    await changeList((list) => list.reloadData(['a']));
    await reachEnd();
    // The second arrival falls into the time in which the answer is still awaited, and is ignored.
    await reachEnd();
    expect(onLoadMore).toHaveBeenCalledTimes(1);
    await changeList((list) => list.reloadDataAndNoMore(['a', 'b']));
    // The new rows would allow another request, but they were handed over as the last ones.
    await reachEnd();
    expect(onLoadMore).toHaveBeenCalledTimes(1);
  });

  test('a failure is no empty list while the first page is loaded again', async () => {
    const onRefresh = jest.fn();
    const changeList = await openList({ onRefresh });
    await changeList((list) => list.showErrorView());
    // Takes the refresh control from the list's props and calls it as a pull would.
    const { refreshControl } = screen.getByTestId('list').props as { refreshControl: { props: { onRefresh(): void } } };
    await act(async () => refreshControl.props.onRefresh());
    expect(onRefresh).toHaveBeenCalledTimes(1);
    // The failure stays while the answer is awaited. Only an answer without rows, given next, may
    // bring up the empty view.
    expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(['加载失败']);
    await changeList((list) => list.reloadData([]));
    expect(screen.getByText('没有内容')).toBeTruthy();
  });

  test('draws rows again when they are handed over, not when the list changes its state', async () => {
    const renderItem = jest.fn(row);
    const changeList = await openList({ renderItem, onLoadMore: () => {} });
    const rows = ['a', 'b'];
    await changeList((list) => list.reloadData(rows));
    // Forgets the drawings that the first rows needed, so that only those caused by a change of
    // state would count.
    renderItem.mockClear();
    await reachEnd();
    await changeList((list) => list.showNoMoreDataView());
    expect(renderItem).not.toHaveBeenCalled();
    // Changes the same array in place. The list can't tell this by comparing arrays, so the
    // handing over itself has to count as a change.
    rows[0] = 'c';
    await changeList((list) => list.reloadData(rows));
    expect(screen.getByText('c')).toBeTruthy();
  });
});

test.each<[PagedStatus, string[]]>([
  ['loadingMore', ['b']],
  ['moreFailed', ['b', '加载失败，点击重试']],
])('ListView shows a row that has changed while the next page is %s', async (status, texts) => {
  startSimulator();
  const list = (name: string, shown: PagedStatus) => (
    <ListView<string> paged={{ rows: [name], total: 9, hasMore: true, status: shown }} renderItem={row} />
  );
  const { rerender } = await render(list('a', 'ready'));
  // Row and status change in one step. A list that took the new status for a change of its footer
  // alone would go on showing "a".
  await rerender(list('b', status));
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});

test('PListView shows its empty view after an answer only, and asks once for each answer', async () => {
  startSimulator();
  const onLoadMore = jest.fn();
  const list = (data: string[], isLoading = false) => (
    <PListView
      testID="list"
      data={data}
      showLoadingView={isLoading}
      hasMoreData
      onLoadMore={onLoadMore}
      renderItem={({ item }) => row(item)}
    />
  );
  // One array for three drawings, so nothing but the loading flag changes between them.
  const none: string[] = [];
  const isEmptyShown = () => screen.queryByText('呀，木有找到内容～') !== null;
  const { rerender } = await render(list(none));
  expect(isEmptyShown()).toBe(false);
  await rerender(list(none, true));
  expect(isEmptyShown()).toBe(false);
  await rerender(list(none));
  // The flag has gone up and come down again, which counts as an answer; before that, an empty
  // array means only that nothing has been asked yet.
  expect(isEmptyShown()).toBe(true);
  const rows = ['a'];
  await rerender(list(rows));
  await reachEnd();
  await reachEnd();
  expect(onLoadMore).toHaveBeenCalledTimes(1);
  // A new array with one more row is a new answer and allows one more request.
  await rerender(list([...rows, 'b']));
  await reachEnd();
  expect(onLoadMore).toHaveBeenCalledTimes(2);
});

test('a list whose last row can be seen asks on by itself, once for each answer', async () => {
  startSimulator();
  const onLoadMore = jest.fn();
  const list = (count: number, status: PagedStatus) => (
    <PListView
      testID="list"
      paged={{ rows: ['a', 'b', 'c', 'd'].slice(0, count), total: 9, hasMore: true, status }}
      onLoadMore={onLoadMore}
      renderItem={({ item }) => row(item)}
    />
  );
  // Tells the list which row is in view, as the platform's list would.
  const see = (index: number) =>
    fireEvent(screen.getByTestId('list'), 'viewableItemsChanged', { changed: [], viewableItems: [{ index }] });
  const { rerender } = await render(list(2, 'loading'));
  // Draws the given states one after the other and returns the number of requests made since the
  // test began, not just during this call.
  const show = async (count: number, ...states: PagedStatus[]) => {
    for (const status of states) await rerender(list(count, status));
    return onLoadMore.mock.calls.length;
  };
  await see(1);
  // Row 1 is the last of two and was seen while they loaded, so the first ready state asks. The
  // failure that follows must not ask again by itself.
  expect(await show(2, 'ready', 'loadingMore', 'moreFailed')).toBe(1);
  // A refresh that ends is a new answer, even with the same number of rows.
  expect(await show(2, 'refreshing', 'ready', 'loadingMore')).toBe(2);
  // With four rows, row 1 is no longer the last, so nothing is asked until row 3 has been seen.
  expect(await show(4, 'ready')).toBe(2);
  await see(3);
  expect(await show(4, 'loadingMore')).toBe(3);
  // The platform's list doesn't tell again that the same places are seen.
  await show(0, 'loading');
  // The list was emptied and filled again without a new event, so it has to remember that row 3
  // was in view.
  expect(await show(4, 'ready')).toBe(4);
});

test('a list only shows that it refreshes when it was pulled: the control of an iPhone would move the rows', async () => {
  startSimulator();
  const onRefresh = jest.fn();
  const list = (refreshing: boolean) => (
    <PListView data={['a']} refreshing={refreshing} onRefresh={onRefresh} renderItem={({ item }) => row(item)} />
  );
  // The component's test double keeps its latest instance in latestRef, which the types don't
  // know, hence the cast.
  const control = () => (RefreshControl as unknown as { latestRef: { props: RefreshControlProps } }).latestRef.props;
  const { rerender } = await render(list(true));
  // The screen says it refreshes, but nobody has pulled, so the control stays still.
  expect(control().refreshing).toBe(false);
  await rerender(list(false));
  await act(async () => void control().onRefresh?.());
  await rerender(list(true));
  // After a pull the same prop does reach the control.
  expect([onRefresh.mock.calls.length, control().refreshing]).toEqual([1, true]);
});

test('VLKSectionList asks again after rows were pushed into its own sections', async () => {
  startSimulator();
  const onLoadMore = jest.fn();
  // The same array goes into every drawing and is changed in place, so its identity never shows
  // that rows were added.
  const sections = [{ title: '本周', data: ['a'] }];
  const list = () => (
    <VLKSectionList<string>
      testID="list"
      sections={sections}
      renderItem={({ item }) => row(item)}
      onEndReached={onLoadMore}
    />
  );
  const { rerender } = await render(list());
  await reachEnd();
  await reachEnd();
  expect(onLoadMore).toHaveBeenCalledTimes(1);
  // Without this push a further arrival at the end would stay unanswered, as the second one did.
  sections[0]?.data.push('b');
  await rerender(list());
  await reachEnd();
  expect(onLoadMore).toHaveBeenCalledTimes(2);
});

test('LargeListView keeps its header over the empty view and pages again after a refresh', async () => {
  startSimulator();
  const onLoadMore = jest.fn();
  const ref = createRef<LargeListView<string>>();
  // Runs a call on the mounted list and waits until its effect is drawn.
  const change = (run: (list: LargeListView<string>) => void) =>
    act(async () => run(ref.current as LargeListView<string>));
  await render(
    <LargeListView<string>
      ref={ref}
      testID="list"
      renderHeader={() => row('书架')}
      renderIndexPath={({ rowData }) => row(rowData)}
      heightForIndexPath={() => 50}
      onLoadMore={onLoadMore}
    />,
  );
  // The header waits for the first answer; an empty one is enough, and the header then stands
  // above the empty view.
  expect(screen.queryByText('书架')).toBeNull();
  await change((list) => list.reloadData([]));
  expect(screen.getByText('书架')).toBeTruthy();
  expect(screen.getByText(/哎，暂无数据/)).toBeTruthy();
  await change((list) => list.reloadData(['a'], true));
  // This text ends in a different tilde from the one in END, so the constant can't be used here.
  expect(screen.getByText('已经到底啦~')).toBeTruthy();
  await reachEnd();
  expect(onLoadMore).not.toHaveBeenCalled();
  // Lifts the end set by the true above, without new rows, after which one request goes out for
  // two arrivals.
  await change((list) => list.hasMoreData(true));
  await reachEnd();
  await reachEnd();
  expect(onLoadMore).toHaveBeenCalledTimes(1);
  expect(ref.current?.getData()).toEqual(['a']);
});

test('a footer of the screen`s own stands above the phone`s own bar', async () => {
  startSimulator();
  await render(
    <CoveredEnd value={48}>
      <VLKSectionList<string>
        sections={[{ data: ['a'] }]}
        renderItem={({ item }) => row(item)}
        ListFooterComponent={row('没有更多了')}
      />
    </CoveredEnd>,
  );
  // The footer's parent carries the padding, as high as the covered 48, so the screen's own
  // element stays as it was given.
  expect(screen.getByText('没有更多了').parent).toHaveStyle({ paddingBottom: 48 });
});

describe('row tracking', () => {
  // Has the shape in which a platform list reports a row that came into view or left it.
  const seen = { item: { name: '月亮', cardCode: 'card' }, index: 2, isViewable: true, key: '2' };

  test('reports a row under its own code, and how long it was seen', async () => {
    const { reports } = await openScreen('Example');
    // Both settings clash with the row: its own cardCode wins over the moduleCode, but the index 7
    // given here wins over the row's 2.
    const tracker = new ListItemTracker({ moduleCode: 'list', extendTrackData: { index: 7 } });
    await settle();
    tracker.toTrackCell([seen]);
    tracker.toTrackCell([{ ...seen, isViewable: false }]);
    // The row is shown first and hidden right after, so the reports come in that order.
    const [shown, hidden] = reports.filter(({ name }) => name.startsWith('trackItem'));
    expect(shown?.args).toEqual([
      'ExampleController',
      'ExampleController',
      'card',
      { name: '月亮', cardCode: 'card', index: 7, showTime: expect.any(Number), deviceId: expect.any(Number) },
    ]);
    const { showTime_duration: duration, slideTime } = (hidden as { args: unknown[] }).args[3] as {
      showTime_duration: number;
      slideTime: string;
    };
    // The exact time can't be known; both calls come one after the other, so it has to be short.
    expect(duration).toBeLessThan(1000);
    expect(slideTime).toBe(String(duration));

    // Row 3 leaves the view without ever having been reported as seen, so its time is 0 rather
    // than a number counted from nowhere.
    tracker.toTrackCell([{ ...seen, index: 3, isViewable: false }]);
    expect(reports.at(-1)?.args[3]).toMatchObject({ showTime_duration: 0 });
  });

  test('reports rows with their section, and no section headers', async () => {
    const { reports } = await openScreen('Example');
    // The section's number in the report, 1, is its place in this array, and the rows below refer
    // to the same objects.
    const sections = [{ title: '本周' }, { title: '上周' }];
    new SectionItemTracker().toTrackCell(
      [
        { ...seen, section: sections[1] },
        { ...seen, index: undefined, section: sections[1] },
      ],
      sections,
      { moduleCode: 'list', extendTrackData: 'no record' },
    );
    // Of the two entries the one without an index is a section header and leaves no report. The
    // text given as extendTrackData doesn't keep the row from being reported.
    const tracked = reports.filter(({ name }) => name === 'trackItemShow');
    expect(tracked).toHaveLength(1);
    // Unlike in the test above, the module's code is used although the row has a cardCode.
    expect(tracked[0]?.args[2]).toBe('list');
    expect(tracked[0]?.args[3]).toMatchObject({ sIndex: 1, sTitle: '上周', name: '月亮' });
  });
});

test.each(['ListView', 'PListView', 'LargeListView', 'VLKSectionList'])(
  '%s offers to load a page that failed',
  async (name) => {
    // Opens a gallery sample by its title, so renaming a source there breaks this test.
    await openScreen('Example', { group: 'lists', sample: `${name} 首页失败` });
    // The source refuses after 400 milliseconds; 450 is just past that.
    await wait(450);
    await tap('重新加载');
    // The source refuses only once, so the reload brings the first page. The dot keeps the pattern
    // from matching stories 10 to 19, and getByText accepts one match only.
    expect(screen.getByText(/^1\. /)).toBeTruthy();
  },
);

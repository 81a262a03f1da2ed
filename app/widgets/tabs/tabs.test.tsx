/*
 * Tests the tab widgets from plain arithmetic up to whole tabbed lists. The first cases call the
 * frame and scroll calculations directly, without rendering. The ones after them render a
 * component and feed it the layout, scroll and content size events that a phone would send, since
 * nothing is laid out under Jest. The list tests share one setup that leaves each load pending
 * until the test answers it, so they decide in which order answers and tab changes meet.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { startSimulator, tap, wait } from '~simulator/testing/openScreen';
import { watchScrolling } from '~simulator/testing/watchScrolling';
import { PListView } from '../lists/PListView';
import { ScrollRow } from '../lists/ScrollRow';
import type { CollapsibleTabView } from './CollapsibleTabView';
import { HFlatList } from './HFlatList';
import { NO_TABS, PagedTabs, type ShownTabs } from './PagedTabs';
import { PagedTabView } from './PagedTabView';
import { Pager } from './Pager';
import { PageScroll } from './PageScroll';
import { TabView } from './TabView';
import { scrollPlace, underlineAt } from './tabFrames';
import { PageScrollView } from './tabPages';

interface NativeValue {
  __onAnimatedValueUpdateReceived: (value: number, offset: number) => void;
}

/**
 * Derives the right edge from left and width, so that the frames below adjoin: four tabs that fill
 * 0 to 300.
 */
const frame = (left: number, width: number) => ({ left, right: left + width, width, height: 40 });
const frames = [frame(0, 60), frame(60, 100), frame(160, 80), frame(240, 60)];

// Position 1.5 is halfway from the tab at 60 (width 100) to the one at 160 (width 80): left 60 +
// 100 × 0.5 = 110, width 100 − 20 × 0.5 = 90. Positions -0.1 and 3.2 round to the indexes -1 and
// 4, where there is no frame, so there is no underline.
test.each([
  [0, { left: 0, width: 60 }],
  [1.5, { left: 110, width: 90 }],
  [3, { left: 240, width: 60 }],
  [-0.1, undefined],
  [3.2, undefined],
])('the underline at page position %p', (position, place) => {
  expect(underlineAt(frames, position)).toEqual(place);
});

// With a bar of 200, tab 2 scrolled by 80 has 160 − 80 = 80 to its left, less than its neighbour's
// 100, so the row goes to that neighbour's left edge, 60. Tab 1 unscrolled has 200 − 160 = 40 to
// its right, less than 80, so the row goes to 240 − 200 = 40.
test.each<[string, number, number, ReturnType<typeof scrollPlace>]>([
  ['the first tab goes to the start', 0, 50, 0],
  ['the last one to the end', 3, 0, 'end'],
  ['a hidden neighbour on the left is shown', 2, 80, 60],
  ['a hidden neighbour on the right is shown', 1, 0, 40],
  ['what is in sight stays', 1, 0, undefined],
])('%s', (name, active, scrolled, place) => {
  // The last case differs from the one before it by its bar alone: 300 leaves 300 − 160 = 140
  // beside tab 1, enough for the neighbour's 80.
  expect(scrollPlace(frames, active, scrolled, name.startsWith('what') ? 300 : 200)).toBe(place);
});

// The header is 150 high, so a page that has gone on to 900 asks its neighbour for 150 at most. A
// neighbour already at 600 is past the header and keeps its place, hence undefined, until the
// header comes back into view at 20.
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
  // Hidden elements are counted too; otherwise a page built out of sight would go unnoticed.
  expect(screen.queryAllByText(/页$/, { includeHiddenElements: true })).toHaveLength(1);
  await fireEvent.press(screen.getByRole('tab', { name: '心愿' }));
  expect(onChangeTab).toHaveBeenLastCalledWith(1, 2);
  expect(screen.getByText('心愿页')).toBeTruthy();
  expect(screen.queryByText('书架页', { includeHiddenElements: true })).toBeNull();

  await tap('全部分类');
  expect(screen.getByText('请选择分类')).toBeTruthy();
  // The role matters: the entry in the opened list is a button, while the tab with the same name
  // has the role of a tab.
  await fireEvent.press(screen.getByRole('button', { name: '分类' }));
  expect(onChangeTab).toHaveBeenLastCalledWith(2, 3);
  expect(screen.queryByText('请选择分类')).toBeNull();
});

// The first render has no page 2 to open, so the wish for it must outlast the empty list.
test('tabs that arrive late open on the page that was asked for', async () => {
  startSimulator();
  const tabView = (tabs: string[]) => (
    <TabView tabs={tabs} initialPage={2} renderScene={({ item }) => <Text>{item}页</Text>} />
  );
  const { rerender } = await render(tabView([]));
  await rerender(tabView(['书架', '报告', '心愿']));
  expect(screen.getByText('心愿页')).toBeTruthy();
  expect(screen.getByRole('tab', { name: '心愿', selected: true })).toBeTruthy();
});

test('buttons of a header that has moved are looked for where it stands', async () => {
  startSimulator();
  // This first value is a placeholder: makeScrollTrans replaces it with the view's own one while
  // rendering, and the update below has to reach that one.
  let scrollY = new Animated.Value(0);
  await render(
    <TabView
      tabs={['书架']}
      makeHeaderHeight={() => 100}
      renderScrollHeader={() => <Text>封面</Text>}
      makeScrollTrans={(value) => (scrollY = value)}
      renderScene={() => <PageScrollView />}
    />,
    { wrapper: GestureHandlerRootView },
  );
  // As a phone tells what it has moved by itself.
  await act(async () => (scrollY as unknown as NativeValue).__onAnimatedValueUpdateReceived(60, 0));
  await wait(200);
  // Collects the transforms of the whole tree. Exactly one may be there, the header's, moved up by
  // the 60 that were scrolled; a header still at its old place in the tree would miss its touches.
  const styles = screen.root!.queryAll(() => true).map(({ props }) => StyleSheet.flatten(props.style as ViewStyle));
  expect(styles.flatMap((style) => (style?.transform ? [style.transform] : []))).toEqual([[{ translateY: -60 }]]);
});

// At the doubled width the old offset of two window widths would count as page 1. That scroll must
// not be reported as a page change, and once the content has grown to six window widths the pager
// jumps to 2 × 2 = 4 of them, without animation.
test('a window that gets wider keeps the page that is shown', async () => {
  const onChangePage = jest.fn();
  await render(<Pager count={3} initialPage={2} onChangePage={onChangePage} renderPage={() => null} />);
  const pager = screen.root!;
  await fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 2 * G_WIN_WIDTH, height: 600 } } });
  // The pages still stand where the third one was.
  await fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: 2 * G_WIN_WIDTH, y: 0 } } });
  const scrolled = watchScrolling();
  await fireEvent(pager, 'contentSizeChange', 6 * G_WIN_WIDTH, 600);
  expect(scrolled.calls).toEqual([[{ x: 4 * G_WIN_WIDTH, y: 0, animated: false }]]);
  expect(onChangePage).not.toHaveBeenCalled();
});

test('a row within pages that are swiped takes the finger only when there is more of it than can be seen', async () => {
  await render(<ScrollRow testID="row" />);
  const row = () => screen.getByTestId('row').props;
  // Both events are needed, as the row compares its own width with that of its content: 280 fits
  // into 300, 500 doesn't.
  const resize = async (room: number, content: number) => {
    await fireEvent(screen.getByTestId('row'), 'layout', { nativeEvent: { layout: { width: room } } });
    await fireEvent(screen.getByTestId('row'), 'contentSizeChange', content, 40);
  };
  await resize(300, 280);
  expect(row()).toMatchObject({ horizontal: true, nestedScrollEnabled: false });
  await resize(300, 500);
  expect(row()).toMatchObject({ nestedScrollEnabled: true });
});

describe('tabs with lists', () => {
  interface Tab {
    code: string;
    name: string;
  }
  const TABS: Tab[] = ['书架', '报告', '心愿'].map((name) => ({ code: `book${name}`, name }));

  async function openTabs() {
    const { reports, world } = startSimulator();
    // Loads in the order in which they were asked for. A test answers or fails them by index, also
    // late or out of turn; the question holds the tab's name and the offset.
    const loads: { question: string; answer: (rows: string[]) => Promise<void>; fail: () => Promise<void> }[] = [];
    const owner = {
      controllerIsActive: true,
      showErrorToast: () => {},
      pageName: 'BookController',
      fromPage: '',
      traceId: 'trace',
      mUid: 7,
      mModuleCode: '',
    };
    const view = createRef<CollapsibleTabView<Tab>>();
    // Links the tabs, which exist before anything is rendered, to the state of the page: Page puts
    // its setter here when it renders.
    const pages: { show: (shown: ShownTabs<Tab, string>) => void } = { show: () => {} };
    const tabs = new PagedTabs<Tab, string>(owner, {
      load: ({ name }, { offset }) =>
        new Promise((resolve, reject) => {
          // Settles the promise within act, so that the state changes that follow are rendered
          // before the test goes on.
          const end = (finish: () => void) => act(async () => finish());
          loads.push({
            question: `${name} ${offset}`,
            answer: (rows) => end(() => resolve({ rows, total: 9 })),
            fail: () => end(() => reject({ msg: '网络超时' })),
          });
        }),
      show: (shown) => pages.show(shown),
      limit: 2,
    });
    // The effect runs once per mount, so a second entry would mean that the header was built anew.
    const headers: string[] = [];
    function Header() {
      useEffect(() => void headers.push('built'), []);
      return null;
    }
    function Page() {
      const [shown, setShown] = useState<ShownTabs<Tab, string>>(NO_TABS);
      pages.show = setShown;
      return (
        <PagedTabView
          ref={view}
          shown={shown}
          makeHeaderHeight={() => 100}
          renderScrollHeader={() => <Header />}
          onChangeTab={tabs.change}
          onLoadMore={tabs.loadMore}
          onPressReload={tabs.reload}
          renderPage={({ list }) => <PListView {...list} renderItem={({ item }) => <Text>{item}</Text>} />}
        />
      );
    }
    // Rendering comes first: tabs opened earlier would be shown to the empty function above and be
    // lost.
    await render(<Page />, { wrapper: GestureHandlerRootView });
    await act(async () => tabs.open(TABS, 1));
    // Finds the index in the full list of TABS, so it doesn't suit a view that was opened with
    // fewer tabs.
    const choose = (name: string) =>
      act(async () => view.current?.goToPage(TABS.findIndex((tab) => tab.name === name)));
    return {
      tabs,
      loads,
      owner,
      reports,
      world,
      headers,
      choose,
      questions: () => loads.map(({ question }) => question),
    };
  }

  test('load when they are first shown, keep their rows, and are reported', async () => {
    const { loads, owner, reports, choose, questions } = await openTabs();
    await loads[0]?.answer(['三月']);
    await choose('心愿');
    await choose('报告');
    expect(screen.getByText('三月')).toBeTruthy();
    // The answer comes while another tab is in front.
    await loads[1]?.answer(['月亮']);
    expect(screen.queryByText('月亮')).toBeNull();
    await choose('心愿');
    expect(screen.getByText('月亮')).toBeTruthy();
    // Both tabs were shown twice but asked for once: rows that are there, or on their way, aren't
    // loaded again.
    expect(questions()).toEqual(['报告 0', '心愿 0']);
    expect(owner.mModuleCode).toBe('book心愿');
    const shown = reports.filter(({ name }) => name === 'trackTabShow').map(({ args }) => args);
    // Four showings, the opening included, give three reports, and the last one names the tab now
    // in front.
    expect(shown).toHaveLength(3);
    expect(shown[2]).toEqual(['', 'BookController', 'book心愿', { traceId: 'trace', p_catId: 7 }]);
  });

  // A failed tab asks again when its button is tapped and also when it is next shown, which makes
  // 报告 ask three times before the reload.
  test('fail and start anew each on its own', async () => {
    const { tabs, loads, choose, questions } = await openTabs();
    await loads[0]?.fail();
    await tap('重新加载');
    await loads[1]?.fail();
    await choose('书架');
    await choose('报告');
    expect(questions()).toEqual(['报告 0', '报告 0', '书架 0', '报告 0']);

    await act(async () => tabs.reloadAll());
    // These two answers belong to loads from before reloadAll and must be dropped. That is why 书架
    // has no rows when it is chosen and asks once more.
    await loads[2]?.answer(['旧书']);
    await loads[3]?.answer(['旧报告']);
    await loads[4]?.answer(['新报告']);
    expect(screen.getByText('新报告')).toBeTruthy();
    await choose('书架');
    expect(screen.queryByText('旧书')).toBeNull();
    expect(questions().slice(4)).toEqual(['报告 0', '书架 0']);
  });

  test('after a change elsewhere the tab in front keeps its rows until the new ones are there', async () => {
    const { tabs, loads, choose, questions } = await openTabs();
    await loads[0]?.answer(['三月']);
    await choose('书架');
    await loads[1]?.answer(['旧书']);
    // Only the tab in front asks again at once. The rows of 报告 are dropped and loaded when it is
    // next chosen.
    await act(async () => tabs.refreshAll());
    expect(screen.getByText('旧书')).toBeTruthy();
    await loads[2]?.answer(['新书']);
    expect(screen.getByText('新书')).toBeTruthy();
    await choose('报告');
    expect(screen.queryByText('三月')).toBeNull();
    expect(questions()).toEqual(['报告 0', '书架 0', '书架 0', '报告 0']);
  });

  test('opened again, load anew below the same header and show the tab that is asked for, or the one in front', async () => {
    const { tabs, loads, headers, choose, questions } = await openTabs();
    await loads[0]?.answer(['三月']);
    await choose('心愿');
    await loads[1]?.answer(['月亮']);

    // Without an index 心愿 stays in front, though the array is a new one, and loads afresh.
    await act(async () => tabs.open([...TABS]));
    expect(screen.queryByText('月亮')).toBeNull();
    await loads[2]?.answer(['太阳']);
    expect(screen.getByText('太阳')).toBeTruthy();

    await act(async () => tabs.open(TABS, 1));
    await loads[3]?.answer(['四月']);
    expect(screen.getByText('四月')).toBeTruthy();

    // The tab in front, 报告, isn't among these, so the one that is left, 心愿, is shown.
    await act(async () => tabs.open(TABS.slice(2)));
    await loads[4]?.answer(['星星']);
    expect(screen.getByText('星星')).toBeTruthy();
    expect(questions()).toEqual(['报告 0', '心愿 0', '心愿 0', '报告 0', '心愿 0']);
    expect(headers).toEqual(['built']);
  });
});

test('HFlatList draws lines and knows the last one', async () => {
  startSimulator();
  const ref = createRef<HFlatList<number>>();
  await render(
    <HFlatList<number> ref={ref} renderItem={(line, index, isLast) => <Text>{[index, line, isLast].join()}</Text>} />,
  );
  // The list needs a height before it gets its rows, which come through the ref and not as a
  // property.
  await fireEvent(screen.root!, 'layout', { nativeEvent: { layout: { height: 600 } } });
  await act(async () => ref.current?.reloadData([1, 2, 3, 4, 5, 6, 7]));
  expect(await screen.findByText('2,7,true')).toBeTruthy();
  expect(screen.getByText('0,1,2,3,false')).toBeTruthy();
});

/*
 * Builds the sample pages for the list widgets out of invented stories. In the paged samples a
 * source function answers requests, a PagedList turns the answers into states, a small component
 * stores the latest state, and a render function per widget draws it; crossing sources with render
 * functions yields the samples. Other samples hand rows over directly, as a prop or by a call
 * through a ref. Everything meets in the exported array, where each entry draws only when its
 * render function is called.
 */
import { Component, type ReactNode, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { type BaseController, type Failure, Text, ViewProps } from '@/framework';
import { CheckButton } from '../basic/CheckButton';
import { Empty } from '../basic/Empty';
import { ImageView } from '../basic/ImageView';
import { BottomButton } from '../common/BottomButton';
import { askAndCall } from '../flows/askAndCall';
import { RowSelection } from '../flows/RowSelection';
import { SelectionBar } from '../flows/SelectionBar';
import type { WidgetSample } from '../gallery';
import { SortableRows } from '../sorting/SortableRows';
import { SortScroll } from '../sorting/SortScroll';
import { FlatListView } from './FlatListView';
import { LargeListView } from './LargeListView';
import { ListView } from './ListView';
import { LoadingFullView } from './LoadingFullView';
import { LoadingView } from './LoadingView';
import { NOTHING_LOADED, type Page, PagedList, type PagedRows, type PageRequest } from './PagedList';
import { PListView } from './PListView';
import { ScrollRow } from './ScrollRow';
import { VLKSectionList } from './VLKSectionList';

export interface Story {
  title: string;
  detail: string;
}

const TITLES = [
  '小猪的第一次露营',
  '月亮掉进了池塘',
  '为什么长颈鹿的脖子这么长，它睡觉的时候要怎么办呢',
  '火车快跑',
  '雨天的信',
];

/**
 * The titles repeat after five stories, but the running number keeps them distinct, and samples
 * below use the title as a row's identity. makeStories(2, 5) gives "6. 小猪的第一次露营" with 35 minutes
 * and "7. 月亮掉进了池塘" with 42. A count of zero or less gives an empty list, so a source may subtract
 * past its end.
 */
export const makeStories = (count: number, from = 0): Story[] =>
  Array.from({ length: count }, (_, index) => ({
    title: `${from + index + 1}. ${TITLES[(from + index) % TITLES.length] ?? ''}`,
    detail: `已听 ${((from + index) * 7) % 60} 分钟`,
  }));

/**
 * The row's style and the heights told to the large and the sortable lists must agree, because
 * those take the number as given and don't measure the row. Hence one constant for all of them.
 */
const ROW_HEIGHT = 72;

export function StoryRow({ title, detail }: Story) {
  return (
    <View style={styles.row}>
      <View style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      </View>
    </View>
  );
}

const renderStory = (story: Story) => <StoryRow {...story} />;

/** A server for the samples: what a screen's API object would be. */
type Source = (request: PageRequest) => Promise<Page<Story>>;

const answerAfter = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * With a limit of 20 the offsets 0, 20 and 40 bring 20 rows each. The last page is cut where the
 * total ends: a limit of 50 at offset 40 still brings 20.
 */
const threePages: Source = async ({ offset, limit }) => {
  await answerAfter(400);
  return { rows: makeStories(Math.min(limit, 60 - offset), offset), total: 60 };
};
/**
 * An answer without rows, which a list has to tell apart from a failure and from no answer yet.
 */
const noStories: Source = async () => {
  await answerAfter(400);
  return { rows: [], total: 0 };
};
/**
 * The promise never settles, so a list fed by it stays in its first loading state.
 */
const never: Source = () => new Promise(() => {});
/** Pages that don't fill the window, from a server that doesn't say how many rows there are. */
const shortPages: Source = async ({ offset }) => {
  // The limit is ignored: 4 rows come at a time. Offset 28 brings the last 2, offset 32 brings
  // none, and nextOffset still moves on by 4.
  await answerAfter(200);
  return { rows: makeStories(Math.min(4, Math.max(0, 30 - offset)), offset), nextOffset: offset + 4 };
};

/**
 * The flag belongs to one source, so every call of this function gives a source that refuses once
 * at the given offset. A second request for the same page goes through to threePages, which lets
 * the reload button be tried.
 */
function failing(firstOffset: number): Source {
  let isFirstTry = true;
  return async (request) => {
    if (request.offset === firstOffset && isFirstTry) {
      // Cleared before the wait, so that only one request is refused even if another arrives
      // during the 400 milliseconds.
      isFirstTry = false;
      await answerAfter(400);
      // Rejects with a plain object rather than an Error; the satisfies clause checks that it has
      // the fields of a Failure.
      throw { msg: '网络超时，请检查网络环境' } satisfies Failure;
    }
    return threePages(request);
  };
}

/**
 * Serves as the total and also as the limit of the "at once" samples, which is why one answer can
 * hold the whole list.
 */
const LONG_LIST = 900;
const longList: Source = async ({ offset, limit }) => {
  await answerAfter(100);
  return { rows: makeStories(Math.min(limit, LONG_LIST - offset), offset), total: LONG_LIST };
};

interface PagedSampleProps {
  source: Source;
  limit?: number;
  children: (books: PagedList<Story>, paged: PagedRows<Story>) => ReactNode;
}

/**
 * One object serves all paged samples, since it holds nothing that changes. It says it is active
 * at all times and drops error toasts, so a failure shows only in the list itself.
 */
const owner = { controllerIsActive: true, showErrorToast: () => {} };

/** Stands for the controller and the page view of a screen. */
class PagedSample extends Component<PagedSampleProps, { paged: PagedRows<Story> }> {
  /**
   * What the first drawing shows, before the list has reported anything.
   */
  override state = { paged: NOTHING_LOADED as PagedRows<Story> };

  /**
   * Made once per mounted component, from the props of that moment. A source or limit that changes
   * later has no effect until the sample is mounted anew.
   */
  private readonly stories = new PagedList<Story>(owner, {
    load: this.props.source,
    limit: this.props.limit ?? 20,
    // Each reported state replaces the last one whole, and the drawing that follows hands it to
    // the children function.
    show: (paged) => this.setState({ paged }),
  });

  /**
   * Loading starts only now because its progress arrives through setState, which needs a mounted
   * component.
   */
  override componentDidMount(): void {
    this.stories.reload();
  }

  override render(): ReactNode {
    return this.props.children(this.stories, this.state.paged);
  }
}

/**
 * The three methods are handed over without their object, here and in the functions below, so they
 * must work when called on their own.
 */
const renderListView: PagedSampleProps['children'] = (stories, paged) => (
  <ListView<Story>
    paged={paged}
    renderItem={renderStory}
    onLoadMore={stories.loadMore}
    onRefresh={stories.refresh}
    onPressReload={stories.reload}
  />
);

/**
 * Here renderItem gets an object that holds the row, whereas ListView passes the row itself.
 */
const renderPListView: PagedSampleProps['children'] = (stories, paged) => (
  <PListView
    paged={paged}
    renderItem={({ item }) => renderStory(item)}
    onLoadMore={stories.loadMore}
    onRefresh={stories.refresh}
    onPressReload={stories.reload}
  />
);

/**
 * Every row has the same height, and it has to equal the one in the row's style: the layout is
 * computed before a row is drawn.
 */
const renderLargeListView: PagedSampleProps['children'] = (stories, paged) => (
  <LargeListView<Story>
    paged={paged}
    renderIndexPath={({ rowData }) => renderStory(rowData)}
    heightForIndexPath={() => ROW_HEIGHT}
    onLoadMore={stories.loadMore}
    onRefresh={stories.refresh}
    onPressReload={stories.reload}
    emptyText="还没有故事呢"
  />
);

const renderSectionList: PagedSampleProps['children'] = (stories, paged) => (
  <VLKSectionList<Story>
    paged={paged}
    sections={[0, 1, 2, 3].flatMap((week) => {
      // Each group takes 15 rows, so 20 loaded rows give groups of 15 and 5. For the groups still
      // without rows an empty array is returned, which flatMap drops, so no header stands alone.
      // Four groups hold 60 rows, as many as the longest source used here has.
      const data = paged.rows.slice(week * 15, week * 15 + 15);
      return data.length > 0 ? { title: week ? `${week}周前` : '本周更新', data } : [];
    })}
    stickySectionHeadersEnabled
    renderSectionHeader={({ section }) => <Text style={styles.section}>{String(section.title)}</Text>}
    renderItem={({ item }) => renderStory(item)}
    onLoadMore={stories.loadMore}
    onRefresh={stories.refresh}
    onPressReload={stories.reload}
  />
);

/**
 * Holds functions that make sources, not sources, because a failing source remembers that it has
 * failed: a shared one would refuse only in the first sample opened. The keys end up in the sample
 * titles, by which the tests open them.
 */
const SOURCES: Record<string, () => Source> = {
  按页加载: () => threePages,
  短页: () => shortPages,
  加载中: () => never,
  空列表: () => noStories,
  首页失败: () => failing(0),
  // 20 is where the second page begins under the default limit of 20. Change that limit and this
  // sample may never ask for that offset.
  下一页失败: () => failing(20),
};

const pagedSamples = (name: string, children: PagedSampleProps['children']): WidgetSample[] =>
  Object.entries(SOURCES).map(([state, makeSource]) => ({
    title: `${name} ${state}`,
    isPage: true,
    // A repeated call makes another source, but a component that is already mounted keeps the one
    // it began with.
    render: () => <PagedSample source={makeSource()}>{children}</PagedSample>,
  }));

/** The bench compares them. */
const longSamples = (name: string, children: PagedSampleProps['children']): WidgetSample[] =>
  Object.entries({ 'by pages': 30, 'at once': LONG_LIST }).map(([how, limit]) => ({
    title: `${name} ${LONG_LIST} rows ${how}`,
    isPage: true,
    // A limit of 30 needs 30 answers for the 900 rows, a limit of 900 needs one.
    render: () => (
      <PagedSample source={longList} limit={limit}>
        {children}
      </PagedSample>
    ),
  }));

function ManyRows({ children }: { children: (rows: Story[]) => ReactNode }) {
  // Made by the initial function, so the 10000 rows come into being when the sample is mounted and
  // stay the same array in later drawings.
  const [rows] = useState(() => makeStories(10_000));
  return children(rows);
}

const manyRows = (name: string, children: (rows: Story[]) => ReactNode): WidgetSample => ({
  title: `${name} 10000 rows`,
  isPage: true,
  render: () => <ManyRows>{children}</ManyRows>,
});

/**
 * This list is driven through its ref instead of by state: pulling switches the refreshing mark
 * on, and a second later 40 stories take the place of the 30.
 */
function MessageSample() {
  const list = useRef<FlatListView<Story>>(null);
  const loadOlder = () => {
    list.current?.changeRefreshing(true);
    setTimeout(() => {
      // The page may have been left within that second; the ref is null then and nothing is set.
      if (list.current) list.current.dataSource = makeStories(40);
    }, 1000);
  };
  return (
    <FlatListView<Story> ref={list} dataSource={makeStories(30)} onRenderRowCell={renderStory} onRefresh={loadOlder} />
  );
}

/**
 * Selection and deletion both go by title, which works because the number in front makes each
 * title unique.
 */
function EditedStories({ controller }: { controller: BaseController }) {
  const [stories, setStories] = useState(() => makeStories(12));
  const [selected, setSelected] = useState(new RowSelection<string>());

  const deleteSelected = () =>
    askAndCall(controller, {
      message: '确定要删除所选内容吗？',
      // Takes the place of the request that would delete the rows on a server.
      call: () => answerAfter(400),
      doneText: '删除成功',
      // Both states change together. If the selection stayed, its count would go on including
      // stories that are no longer in the list.
      onDone: () => {
        setStories(stories.filter(({ title }) => !selected.has(title)));
        setSelected(new RowSelection());
      },
    });

  return (
    <View style={styles.editedPage}>
      <SelectionBar
        title={`已选${selected.count}个故事`}
        rows={stories.map(({ title }) => title)}
        selected={selected}
        onSelect={setSelected}
        onClose={() => controller.dissmissViewController()}
      />
      <PListView
        data={stories}
        checkHasLoadData={false}
        renderItem={({ item }) => {
          // Read anew from the selection in every drawing; the check state and the image both
          // follow from it, so they can't disagree.
          const isSelected = selected.has(item.title);
          return (
            <CheckButton
              isChecked={isSelected}
              style={styles.choice}
              onPress={() => setSelected(selected.toggle(item.title))}
            >
              <ImageView
                source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
                style={styles.mark}
              />
              <View style={styles.texts}>
                <StoryRow {...item} />
              </View>
            </CheckButton>
          );
        }}
      />
      <BottomButton text="删除" disabled={selected.count === 0} onPress={deleteSelected} />
    </View>
  );
}

/**
 * The order lives here: the sortable rows report a new order, it is stored, and it comes back to
 * them as their rows.
 */
function SortedStories() {
  const [stories, setStories] = useState(() => makeStories(20));
  const [sortCount, setSortCount] = useState(0);
  const sort = (sorted: Story[]): void => {
    setStories(sorted);
    setSortCount(sortCount + 1);
  };
  // The title is key, name and the test for the fixed row in one. Only the first story starts with
  // "1."; "10." to "19." have a digit before the dot and stay movable.
  return (
    <SortScroll>
      <Text style={styles.section}>排序{sortCount}次，第一行不动</Text>
      <SortableRows
        rows={stories}
        keyOf={({ title }) => title}
        nameOf={({ title }) => title}
        rowHeight={ROW_HEIGHT}
        isFixed={({ title }) => title.startsWith('1.')}
        renderRow={renderStory}
        onSorted={sort}
      />
    </SortScroll>
  );
}

/**
 * Uneven on purpose of the columns: in three of them rows 0, 1 and 2 end at 180, 230 and 200, so
 * row 3 goes under row 0 and row 4 under row 2.
 */
const BOOK_HEIGHTS = [180, 230, 200, 260];

/**
 * A title must stay unique and stable, since samples are looked up by it, as in "ListView 首页失败".
 */
export const gallery: WidgetSample[] = [
  {
    title: 'LoadingView',
    render: () => (
      <View style={styles.centred}>
        <LoadingView />
      </View>
    ),
  },
  {
    title: 'LoadingFullView',
    render: () => (
      <View style={styles.box}>
        <LoadingFullView />
      </View>
    ),
  },
  { title: '编辑列表', isPage: true, render: (controller) => <EditedStories controller={controller} /> },
  { title: '拖动排序', isPage: true, render: () => <SortedStories /> },
  ...pagedSamples('ListView', renderListView),
  ...pagedSamples('PListView', renderPListView),
  ...pagedSamples('LargeListView', renderLargeListView),
  ...pagedSamples('VLKSectionList', renderSectionList),
  {
    title: 'LargeListView 瀑布流',
    isPage: true,
    // The rows are handed over as soon as the ref is attached. The inline ref function is new in
    // each drawing, so React calls the old one with null first, hence the optional call. The true
    // says that no more rows follow. The remainder keeps the index within the four heights.
    render: () => (
      <LargeListView<Story>
        ref={(list) => list?.reloadData(makeStories(50), true)}
        numColumns={3}
        onLoadMore={() => {}}
        heightForIndexPath={({ row }) => BOOK_HEIGHTS[row % 4] ?? 0}
        renderIndexPath={({ rowData }) => (
          <View style={styles.book}>
            <View style={styles.bookCover} />
            <Text numberOfLines={1} style={styles.detail}>
              {rowData.title}
            </Text>
          </View>
        )}
      />
    ),
  },
  {
    title: 'LargeListView 分组',
    isPage: true,
    // Row numbers start again in each section, so both sections begin with story 1. The header
    // height of 40 repeats the height in the section style and has to change along with it.
    render: () => (
      <LargeListView<Story>
        ref={(list) => list?.reloadData([{ items: makeStories(8) }, { items: makeStories(20) }])}
        renderHeader={() => <Text style={styles.section}>书架</Text>}
        renderSection={(section) => <Text style={styles.section}>第{section + 1}组</Text>}
        heightForSection={() => 40}
        heightForIndexPath={() => ROW_HEIGHT}
        renderIndexPath={({ rowData }) => renderStory(rowData)}
      />
    ),
  },
  {
    title: 'ScrollRow',
    render: () => (
      <ScrollRow>
        {TITLES.map((title) => (
          <Text key={title} style={styles.section}>
            {title}
          </Text>
        ))}
      </ScrollRow>
    ),
  },
  {
    title: 'FlatListView',
    isPage: true,
    render: () => <MessageSample />,
  },
  {
    title: 'FlatListView 空列表',
    isPage: true,
    // No rows are passed, so the empty view is called for through the ref once the list is
    // attached.
    render: () => <FlatListView ref={(list) => list?.showEmptyComponent()} renderEmptyComponent={() => <Empty />} />,
  },
  ...longSamples('ListView', renderListView),
  ...longSamples('PListView', renderPListView),
  ...longSamples('LargeListView', renderLargeListView),
  manyRows('FlatList', (rows) => (
    <FlatList data={rows} renderItem={({ item }) => renderStory(item)} keyExtractor={(_row, index) => String(index)} />
  )),
  manyRows('ListView', (rows) => <ListView<Story> data={rows} renderItem={renderStory} />),
  manyRows('PListView', (rows) => <PListView data={rows} renderItem={({ item }) => renderStory(item)} />),
  manyRows('LargeListView', (rows) => (
    <LargeListView<Story>
      ref={(list) => list?.reloadData(rows)}
      heightForIndexPath={() => ROW_HEIGHT}
      renderIndexPath={({ rowData }) => renderStory(rowData)}
    />
  )),
];

/**
 * The book styles fill whatever height the list gives a row, while the story row and the section
 * header set their own, which must match the heights told to the lists.
 */
const styles = StyleSheet.create({
  // The gallery has a navigation bar of its own, which already makes room for the status bar.
  editedPage: { flex: 1, marginTop: -G_STATUS_HEIGHT },
  choice: { flexDirection: 'row', alignItems: 'center', backgroundColor: ViewProps.BG_COLOR_2 },
  mark: { width: 20, height: 20, marginLeft: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingHorizontal: 16,
    backgroundColor: ViewProps.BG_COLOR_2,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
  },
  cover: { width: 48, height: 48, borderRadius: 10, backgroundColor: ViewProps.COLOR_BG_LABEL },
  texts: { flex: 1, marginLeft: 12 },
  title: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  detail: { marginTop: 6, fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  section: {
    height: 40,
    paddingHorizontal: 16,
    lineHeight: 40,
    fontSize: 14,
    color: ViewProps.COLOR_BODY,
    backgroundColor: ViewProps.COLOR_BG,
  },
  centred: { alignItems: 'center' },
  box: { height: 160 },
  book: { flex: 1, padding: 8 },
  bookCover: { flex: 1, borderRadius: 10, backgroundColor: ViewProps.COLOR_BG_LABEL },
});

/*
 * Checks that a drawing which looks like the last one gives way to the old elements. The first
 * half mounts real lists, logs every cell that runs and compares the log with what changed on the
 * screen. The second half calls keepDrawing directly on pairs of elements and looks at object
 * identity, since that is what lets React skip a part.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { startSimulator } from '~simulator/testing/openScreen';
import { RowSelection } from '../flows/RowSelection';
import { keepDrawing } from './keepDrawing';
import { LargeListView } from './LargeListView';
import { ListView } from './ListView';
import type { PagedRows } from './PagedList';
import { PListView } from './PListView';
import { VLKSectionList } from './VLKSectionList';

interface Album {
  uid: number;
}

/**
 * Every call makes new objects, so a test that wants rows to count as unchanged has to hold on to
 * the ones it made.
 */
const albums = (...uids: number[]): Album[] => uids.map((uid) => ({ uid }));

/**
 * Brings the four widgets to one signature, so that the same test runs on each: draw gets the
 * album itself, however the widget wraps it.
 */
const LISTS: Record<string, (paged: PagedRows<Album>, draw: (album: Album) => ReactNode) => ReactElement> = {
  ListView: (paged, draw) => <ListView<Album> paged={paged} renderItem={draw} />,
  PListView: (paged, draw) => <PListView paged={paged} renderItem={({ item }) => draw(item)} />,
  LargeListView: (paged, draw) => (
    <LargeListView<Album>
      paged={paged}
      heightForIndexPath={() => 50}
      renderIndexPath={({ rowData }) => draw(rowData)}
    />
  ),
  VLKSectionList: (paged, draw) => (
    <VLKSectionList<Album>
      paged={paged}
      sections={[{ title: '本周', data: paged.rows }]}
      renderItem={({ item }) => draw(item)}
    />
  ),
};

test.each(Object.keys(LISTS))(
  '%s draws again only what looks different, and taps do the newest thing',
  async (name) => {
    startSimulator();
    const drawn: number[] = [];
    // Reading empties the log, so each expectation covers only what was drawn since the one
    // before. Sorting leaves the order of drawing out of the comparison.
    const drawnSince = () => drawn.splice(0).sort((a, b) => a - b);
    // Logs each run. React doesn't run it again when it is handed the same element as before.
    function Cell({ album, isTicked, onPress }: { album: Album; isTicked: boolean; onPress: () => void }) {
      drawn.push(album.uid);
      return <Text onPress={onPress}>{`${album.uid}${isTicked ? ' 已选' : ''}`}</Text>;
    }
    // Filled by the effect below, this lets the test set the page's state from outside.
    const page: { show: (paged: PagedRows<Album>) => void } = { show: () => {} };
    function Page() {
      const [paged, setPaged] = useState<PagedRows<Album>>({
        rows: albums(1, 2, 3),
        total: 5,
        hasMore: true,
        status: 'ready',
      });
      const [selected, setSelected] = useState(new RowSelection());
      useEffect(() => {
        page.show = setPaged;
      }, []);
      // The style object and the press handler are new in each drawing, and the handler closes
      // over the selection of that drawing. Without keepDrawing every cell would therefore run
      // each time.
      return LISTS[name]!(paged, (album) => (
        <View style={{ height: 50 }}>
          <Cell
            album={album}
            isTicked={selected.has(album.uid)}
            onPress={() => setSelected(selected.toggle(album.uid))}
          />
        </View>
      ));
    }
    await render(<Page />);
    const rows = albums(1, 2, 3);
    await act(async () => page.show({ rows, total: 5, hasMore: true, status: 'ready' }));
    // Throws away the log of the first drawings; from here on the album objects in rows stay the
    // same.
    drawnSince();

    await act(async () => page.show({ rows, total: 5, hasMore: true, status: 'loadingMore' }));
    await act(async () => page.show({ rows: [...rows, ...albums(4, 5)], total: 5, hasMore: false, status: 'ready' }));
    expect(drawnSince()).toEqual([4, 5]);

    await fireEvent.press(screen.getByText('2'));
    expect(drawnSince()).toEqual([2]);
    // Cell 4 wasn't drawn again when 2 was ticked, yet its tap must start from the selection that
    // holds 2. A handler left over from its own drawing would tick 4 alone and lose the 2, and the
    // count of two ticks below would fail.
    await fireEvent.press(screen.getByText('4'));
    expect(drawnSince()).toEqual([4]);
    expect(screen.getAllByText(/已选/)).toHaveLength(2);
  },
);

test('rows with keys of their own are kept when others come before them', async () => {
  startSimulator();
  const drawn: number[] = [];
  const Album = ({ album }: { album: Album }) => {
    drawn.push(album.uid);
    return <Text>{album.uid}</Text>;
  };
  // The render function and the keys are made anew with each list; only the album objects can show
  // that a row is the same.
  const list = (rows: Album[]) => (
    <PListView
      paged={{ rows, total: rows.length, hasMore: false, status: 'ready' }}
      keyExtractor={({ uid }) => String(uid)}
      renderItem={({ item }) => <Album album={item} />}
    />
  );
  const rows = albums(1, 2);
  const { rerender } = await render(list(rows));
  // Album 3 pushes the others one place down. They are logged once, in the first drawing, because
  // their keys move with them.
  await rerender(list([...albums(3), ...rows]));
  expect(drawn).toEqual([1, 2, 3]);
});

/**
 * Never mounted: it only gives the elements a type that accepts any prop.
 */
const Cell = (_props: Record<string, unknown>) => null;
const drawChild = (key: number) => <Cell key={key} />;

// Each case is a function because it is called twice, which makes every object and handler in it
// anew. The last two must not be kept: what a render function would draw can't be told by looking
// at it, and a Date isn't a plain object whose fields could be compared.
test.each<[string, boolean, () => ReactElement]>([
  ['nothing', true, () => <Cell name="月亮" />],
  ['handlers', true, () => <Cell onPress={() => {}} ref={() => {}} />],
  ['equal styles and sources', true, () => <Cell style={[{ height: 5 }, [{ top: 1 }]]} source={{ uri: 'a' }} />],
  [
    'equal elements',
    true,
    () => (
      <Cell right={<Text onPress={() => {}}>播放</Text>}>
        {[1, 2].map((key) => (
          <Text key={key}>{key}</Text>
        ))}
      </Cell>
    ),
  ],
  ['what draws a part', false, () => <Cell renderRight={() => null} />],
  ['a date', false, () => <Cell date={new Date(0)} />],
])('%s made anew: kept %s', (_name, isKept, draw) => {
  const first = keepDrawing(undefined, draw());
  expect(keepDrawing(first, draw()) === first).toBe(isKept);
});

// Each pair differs in one respect. The mode and the child that goes matter most: what is left is
// equal, so only a comparison of the counts finds the change.
test.each<[string, () => ReactElement, () => ReactElement]>([
  ['a text', () => <Text>1</Text>, () => <Text>2</Text>],
  ['a mode', () => <Cell isEdit />, () => <Cell />],
  ['a key', () => <Cell key="1" />, () => <Cell key="2" />],
  ['another part', () => <Cell />, () => <Text />],
  ['a handler that has gone', () => <Cell onPress={() => {}} />, () => <Cell onPress={undefined} />],
  ['a child less', () => <View>{[1, 2].map(drawChild)}</View>, () => <View>{[1].map(drawChild)}</View>],
])('%s is drawn', (_name, before, after) => {
  const first = keepDrawing(undefined, before());
  const second = keepDrawing(first, after()) as ReactElement<object>;
  expect(second).not.toBe(first);
  // Being a new element isn't enough; it has to carry the new props, with nothing left of the old
  // ones.
  expect(second.props).toEqual(after().props);
});

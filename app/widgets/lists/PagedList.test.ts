/*
 * Checks how a `PagedList` asks for pages and what it shows, with a server played by hand.
 * `createList` records requests, toasts and shown states, and a request stays open until the test
 * answers or fails it, so answers can come late, in another order or around a change by the user.
 * `loads` is in the order of asking, so its indexes tell which request is meant. The last two
 * tests give the list the controller of an opened screen as its owner, to check what page events
 * set off.
 */
import { DApplication } from '@/framework';
import { openScreen, settle } from '~simulator/testing/openScreen';
import { type Page, PagedList, type PagedRows, type PageRequest } from './PagedList';

interface Load extends PageRequest {
  answer(page: Page<number>): Promise<void>;
  fail(): Promise<void>;
}

/**
 * `setImmediate` fires after the promise callbacks already waiting, so the list has dealt with an
 * answer before the test goes on.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

type Owner = ConstructorParameters<typeof PagedList>[0];

/**
 * The returned `owner` is the stand-alone one even when `givenOwner` is used; changing it, or
 * counting `toasts`, then says nothing about the list.
 */
function createList(limit = 3, givenOwner?: Owner) {
  const loads: Load[] = [];
  const toasts: unknown[] = [];
  const shown: PagedRows<number>[] = [];
  const ownOwner = { controllerIsActive: true, showErrorToast: (failure: unknown) => void toasts.push(failure) };
  const owner = givenOwner ?? ownOwner;
  const list = new PagedList<number>(owner, {
    limit,
    load: (request) =>
      new Promise((resolve, reject) => {
        // Spreading the request keeps its `offset` and `limit` beside the two handles that end it.
        loads.push({
          ...request,
          answer: async (page) => {
            resolve(page);
            await settled();
          },
          fail: async () => {
            reject({ msg: '网络超时' });
            await settled();
          },
        });
      }),
    show: (paged) => void shown.push(paged),
  });
  return { list, loads, toasts, owner: ownOwner, shown, last: () => shown.at(-1) };
}

// With a limit of 3, a short page alone doesn't mean the end. An empty page does, even if the
// total says 5, and so does `isOver`; otherwise a total decides: 3 rows of 4 leave more, 3 of 3
// don't.
test.each<[string, Page<number>, boolean]>([
  ['a page without a total', { rows: [1, 2, 3] }, true],
  ['a page shorter than asked for', { rows: [1] }, true],
  ['an empty page', { rows: [], total: 5 }, false],
  ['fewer rows than there are', { rows: [1, 2, 3], total: 4 }, true],
  ['all rows', { rows: [1, 2, 3], total: 3 }, false],
  ['the end, said by the server', { rows: [1, 2, 3], isOver: true }, false],
  ['an empty page that is the end', { rows: [], isOver: true }, false],
])('after %s', async (_name, page, hasMore) => {
  const { list, loads, last } = createList();
  list.reload();
  expect(last()?.status).toBe('loading');
  await loads[0]?.answer(page);
  expect(last()).toMatchObject({ rows: page.rows, hasMore, status: 'ready' });
});

test('pages follow one another until an empty one, each asked for once', async () => {
  const { list, loads, last } = createList();
  // Neither this call nor the one during the first load sends a request; the first offset recorded
  // is that of `reload`.
  list.loadMore();
  list.reload();
  list.loadMore();
  await loads[0]?.answer({ rows: [1, 2] });
  list.loadMore();
  list.loadMore();
  // The page before brought 2 rows, yet this one was asked for at 3: the offset went on by the
  // limit, not by the rows received. `nextOffset` then replaces that count with 40.
  await loads[1]?.answer({ rows: [3], nextOffset: 40 });
  list.loadMore();
  await loads[2]?.answer({ rows: [] });
  list.loadMore();
  expect(loads.map(({ offset }) => offset)).toEqual([0, 3, 40]);
  expect(last()).toMatchObject({ rows: [1, 2, 3], hasMore: false, status: 'ready' });
});

test('a failure never looks like an empty list, and can be tried again', async () => {
  const { list, loads, toasts, last } = createList();
  list.reload();
  await loads[0]?.fail();
  expect(last()).toMatchObject({ rows: [], status: 'failed', failure: { msg: '网络超时' } });
  // A failed first load is told by `status` and `failure` alone. A failed next page or refresh,
  // which leaves rows standing, also raises a toast.
  expect(toasts).toHaveLength(0);

  list.reload();
  expect(last()?.failure).toBeUndefined();
  await loads[1]?.answer({ rows: [1, 2, 3] });
  list.loadMore();
  await loads[2]?.fail();
  expect(last()).toMatchObject({ rows: [1, 2, 3], hasMore: true, status: 'moreFailed' });
  expect(toasts).toHaveLength(1);

  list.loadMore();
  await loads[3]?.answer({ rows: [4] });
  // The failed page didn't move the offset, so the second try asks for the same place.
  expect(loads[3]?.offset).toBe(3);
  expect(last()?.rows).toEqual([1, 2, 3, 4]);

  list.refresh();
  await loads[4]?.fail();
  expect(last()).toMatchObject({ rows: [1, 2, 3, 4], status: 'ready' });
  expect(toasts).toHaveLength(2);

  // The missing page stays missing, so that the list still offers to load it.
  list.loadMore();
  await loads[5]?.fail();
  list.refresh();
  await loads[6]?.fail();
  expect(last()).toMatchObject({ rows: [1, 2, 3, 4], status: 'moreFailed' });
});

test('outdated answers are dropped', async () => {
  const { list, loads, owner, shown, last } = createList();
  list.reload();
  list.refresh();
  // The refresh sends nothing of its own while the first load is open.
  expect(loads).toHaveLength(1);
  list.reload();
  await loads[1]?.answer({ rows: [1, 2, 3] });
  // The older load answers after the newer one and must not replace its rows.
  await loads[0]?.answer({ rows: [9] });
  expect(last()?.rows).toEqual([1, 2, 3]);

  list.loadMore();
  list.refresh();
  list.refresh();
  // Three requests are open here: the next page and two refreshes. Just the last one counts, so 9
  // and 8 are dropped and 1 is shown.
  await loads[2]?.answer({ rows: [9] });
  await loads[3]?.answer({ rows: [8] });
  await loads[4]?.answer({ rows: [1], total: 1 });
  expect(last()?.rows).toEqual([1]);

  list.reload();
  // Once the owner is no longer active, even a failure must not lead to another `show`.
  owner.controllerIsActive = false;
  const before = shown.length;
  await loads[5]?.fail();
  expect(shown).toHaveLength(before);
});

describe('what another parent does to a long list', () => {
  const open = async () => {
    const list = createList();
    const server = { rows: [1, 2, 3, 4, 5, 6, 7, 8], hasTotal: true };
    const answerAll = async () => {
      // Taking one request at a time also answers those that the list sends in response to an
      // answer, so the loop ends when the list has nothing more to ask.
      for (let load = list.loads.shift(); load; load = list.loads.shift()) {
        const rows = server.rows.slice(load.offset, load.offset + load.limit);
        await load.answer({ rows, total: server.hasTotal ? server.rows.length : undefined });
      }
    };
    list.list.reload();
    await answerAll();
    return { ...list, server, answerAll };
  };

  // The first page, 1 to 3, is loaded before the server changes. With 0 put in front, offset 3
  // would give 3 again and miss 0. With 2 gone, offset 3 would start at 5 and miss 4. The list has
  // to end up with exactly the server's rows in both cases.
  test.each([
    ['a new row', true, [0, 1, 2, 3, 4, 5, 6, 7, 8]],
    ['a new row, where the server tells no total', false, [0, 1, 2, 3, 4, 5, 6, 7, 8]],
    ['a row that has gone', true, [1, 3, 4, 5, 6, 7, 8]],
  ])('%s between two pages leaves no row out, and none there twice', async (_name, hasTotal, rows) => {
    const { list, last, server, answerAll } = await open();
    Object.assign(server, { rows, hasTotal });
    for (let page = 0; page < 3; page += 1) {
      list.loadMore();
      await answerAll();
    }
    expect(last()).toMatchObject({ rows, status: 'ready' });
  });

  test('a refresh reads as far as the parent has come', async () => {
    const { list, last, server, answerAll } = await open();
    list.loadMore();
    await answerAll();
    // Six rows are loaded by now. The refresh has to bring back six, 0 to 5, and not just a first
    // page of three.
    server.rows = [0, ...server.rows];
    list.refresh();
    await answerAll();
    expect(last()).toMatchObject({ rows: [0, 1, 2, 3, 4, 5], total: 9, hasMore: true, status: 'ready' });
  });
});

test('rows removed by the screen are not skipped on the server', async () => {
  const { list, loads, last } = createList();
  list.reload();
  await loads[0]?.answer({ rows: [1, 2, 3], total: 5 });
  // The server is taken to have lost the row as well. Total falls from 5 to 4 and the next offset
  // from 3 to 2; asking at 3 would pass over row 4.
  list.update((rows) => rows.filter((row) => row !== 2));
  expect(last()).toMatchObject({ rows: [1, 3], total: 4, hasMore: true });
  list.loadMore();
  expect(loads[1]?.offset).toBe(2);
  await loads[1]?.answer({ rows: [4, 5], total: 4 });
  expect(last()).toMatchObject({ rows: [1, 3, 4, 5], hasMore: false });
});

test('pages that the screen has emptied lead on to the next one', async () => {
  const { list, loads, last } = createList();
  list.reload();
  // An explicit `isOver: false` makes an empty page mean "go on": the list asks at offset 3 by
  // itself and keeps `loading`. Without that flag an empty page is the end.
  await loads[0]?.answer({ rows: [], isOver: false });
  expect(last()?.status).toBe('loading');
  await loads[1]?.fail();
  expect(last()).toMatchObject({ rows: [], status: 'failed' });

  list.reload();
  await loads[2]?.answer({ rows: [1], isOver: false });
  list.loadMore();
  await loads[3]?.answer({ rows: [], isOver: false });
  await loads[4]?.answer({ rows: [2], isOver: true });
  // The first two offsets belong to the failed attempt; after the reload, the empty page at 3
  // leads to 6 without another `loadMore`.
  expect(loads.map(({ offset }) => offset)).toEqual([0, 3, 0, 3, 6]);
  expect(last()).toMatchObject({ rows: [1, 2], hasMore: false, status: 'ready' });
});

test('what was loaded for an earlier question goes at once', async () => {
  const { list, loads, last } = createList();
  list.reload();
  await loads[0]?.answer({ rows: [1, 2, 3] });
  list.refresh();
  expect(last()).toMatchObject({ rows: [1, 2, 3], status: 'refreshing' });
  // Unlike a refresh, a reload clears the rows before any answer comes.
  list.reload();
  expect(last()).toMatchObject({ rows: [], status: 'loading' });
});

test('a refresh during the first load follows it', async () => {
  const { list, loads, last } = createList();
  list.reload();
  list.refresh();
  await loads[0]?.answer({ rows: [1, 2, 3] });
  // The first answer is shown although a refresh is wanted, and the refresh starts right after it,
  // as the second request.
  expect(last()).toMatchObject({ rows: [1, 2, 3], status: 'refreshing' });
  await loads[1]?.answer({ rows: [2, 3, 4] });
  expect(last()).toMatchObject({ rows: [2, 3, 4], status: 'ready' });
  expect(loads).toHaveLength(2);
});

describe('what the user does while rows are loaded', () => {
  // The same function changes the list's rows and the test's server, so the two can be compared at
  // the end.
  const CHANGES = {
    'a like': (rows: number[]) => rows.map((row) => (row === 2 ? 200 : row)),
    'a deletion': (rows: number[]) => rows.filter((row) => row !== 2),
    'an insertion': (rows: number[]) => [0, ...rows],
  };
  // Three changes, two kinds of load and two orders make twelve cases.
  const cases = Object.entries(CHANGES).flatMap(([name, change]) =>
    (['refresh', 'loadMore'] as const).flatMap((load) =>
      ['before', 'after'].map((side) => [name, load, side, change] as const),
    ),
  );

  test.each(cases)('%s during %s, read %s it', async (_name, load, side, change) => {
    const { list, loads, last } = createList();
    let stored = [1, 2, 3, 4, 5, 6, 7, 8];
    const read = ({ offset, limit }: PageRequest) => ({
      rows: stored.slice(offset, offset + limit),
      total: stored.length,
    });
    const answerAll = async () => {
      // `splice(0)` empties `loads` first, so requests sent during these answers wait for the next
      // round.
      for (const asked of loads.splice(0)) await asked.answer(read(asked));
    };
    list.reload();
    await answerAll();

    list[load]();
    const [asked] = loads.splice(0) as [Load];
    // Read before the change, this is the page of a server that had not yet stored it.
    const older = read(asked);
    let finish = () => {};
    // `finish` does nothing until `write` makes the call, so `write` has to call at once or the
    // case would wait without end.
    const call = () => new Promise<object>((resolve) => (finish = () => resolve({})));
    const writing = list.write(call, change);
    stored = change(stored);
    // Before: the write ends first, then a page without the change arrives, which must not undo
    // it. After: the page already holds the change and arrives while the write is open, so
    // applying it again would, for an insertion, show 0 twice.
    if (side === 'before') {
      finish();
      await writing;
      await asked.answer(older);
    } else {
      await asked.answer(read(asked));
      finish();
      await writing;
      await settled();
    }

    for (let page = 0; page < 4; page += 1) {
      await answerAll();
      list.loadMore();
    }
    // `toEqual` ignores undefined fields but not others, so a leftover `failure` would fail the
    // case.
    expect(last()).toEqual({ rows: stored, total: stored.length, hasMore: false, status: 'ready' });
  });

  test('a call that fails changes nothing and holds nothing up', async () => {
    const { list, loads, last } = createList();
    list.reload();
    await loads[0]?.answer({ rows: [1, 2, 3] });
    list.loadMore();
    // The rejection reaches the caller. Both changes here would empty the list, so the rows at the
    // end show that neither was applied: not after a rejection, nor after a call that resolves to
    // `undefined`.
    await expect(
      list.write(
        () => Promise.reject({ msg: '没有权限' }),
        () => [],
      ),
    ).rejects.toBeDefined();
    await list.write(
      async () => undefined,
      () => [],
    );
    await loads[1]?.answer({ rows: [4] });
    expect([loads.length, last()?.rows]).toEqual([2, [1, 2, 3, 4]]);
  });
});

test('rows that could not be read anew are read when the page is seen again', async () => {
  const { phone } = await openScreen('Example');
  // A `Map` keeps the order of insertion, so the last value is the route added last.
  const controller = [...DApplication.getRouteMap().values()].at(-1)!;
  const { list, loads, last } = createList(3, controller);
  const comeBack = async () => {
    await settle(() => phone.openNative({ code: 'LoginHome' }));
    await settle(() => phone.close());
  };
  list.reload();
  await settle(() => loads[0]?.answer({ rows: [1, 2, 3] }));
  list.refresh();
  await settle(() => loads[1]?.fail());
  // Coming back starts the refresh again, without a call by the test, because the last one failed.
  await comeBack();
  expect(last()).toMatchObject({ rows: [1, 2, 3], status: 'refreshing' });
  await settle(() => loads[2]?.answer({ rows: [2, 3, 4] }));
  // The rows were read successfully this time, so coming back sends no fourth request.
  await comeBack();
  expect([last()?.rows, loads.length]).toEqual([[2, 3, 4], 3]);
});

test('on a page that stays, rows of another child go at once, and those of the new one come', async () => {
  await openScreen('Example');
  const controller = [...DApplication.getRouteMap().values()].at(-1)!;
  const { list, loads, last } = createList(3, controller);
  // Nothing was loaded yet, so a switch has nothing to replace and asks for nothing.
  await settle(() => controller.emit('switch'));
  expect(loads).toHaveLength(0);
  list.reload();
  await settle(() => loads[0]?.answer({ rows: [1, 2, 3] }));
  await settle(() => controller.emit('switch'));
  // The old child's rows are gone before the new answer, and the list has sent the load itself.
  expect(last()).toMatchObject({ rows: [], status: 'loading' });
  await settle(() => loads[1]?.answer({ rows: [4, 5, 6] }));
  expect(last()?.rows).toEqual([4, 5, 6]);
});

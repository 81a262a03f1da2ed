import { type Page, PagedList, type PagedRows, type PageRequest } from './PagedList';

interface Load extends PageRequest {
  answer(page: Page<number>): Promise<void>;
  fail(): Promise<void>;
}

const settled = () => new Promise((resolve) => setImmediate(resolve));

function createList(limit = 3) {
  const loads: Load[] = [];
  const toasts: unknown[] = [];
  const shown: PagedRows<number>[] = [];
  const owner = { controllerIsActive: true, showErrorToast: (failure: unknown) => void toasts.push(failure) };
  const list = new PagedList<number>(owner, {
    limit,
    load: (request) =>
      new Promise((resolve, reject) => {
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
  return { list, loads, toasts, owner, shown, last: () => shown.at(-1) };
}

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
  list.loadMore();
  list.reload();
  list.loadMore();
  await loads[0]?.answer({ rows: [1, 2] });
  list.loadMore();
  list.loadMore();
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
  expect(last()).toMatchObject({ rows: [], status: 'failed' });
  expect(toasts).toHaveLength(0);

  list.reload();
  await loads[1]?.answer({ rows: [1, 2, 3] });
  list.loadMore();
  await loads[2]?.fail();
  expect(last()).toMatchObject({ rows: [1, 2, 3], hasMore: true, status: 'moreFailed' });
  expect(toasts).toHaveLength(1);

  list.loadMore();
  await loads[3]?.answer({ rows: [4] });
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
  expect(loads).toHaveLength(1);
  list.reload();
  await loads[1]?.answer({ rows: [1, 2, 3] });
  await loads[0]?.answer({ rows: [9] });
  expect(last()?.rows).toEqual([1, 2, 3]);

  list.loadMore();
  list.refresh();
  list.refresh();
  await loads[2]?.answer({ rows: [9] });
  await loads[3]?.answer({ rows: [8] });
  await loads[4]?.answer({ rows: [1] });
  expect(last()?.rows).toEqual([1]);

  list.reload();
  owner.controllerIsActive = false;
  const before = shown.length;
  await loads[5]?.fail();
  expect(shown).toHaveLength(before);
});

test('rows removed by the screen are not skipped on the server', async () => {
  const { list, loads, last } = createList();
  list.reload();
  await loads[0]?.answer({ rows: [1, 2, 3], total: 5 });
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
  await loads[0]?.answer({ rows: [], isOver: false });
  expect(last()?.status).toBe('loading');
  await loads[1]?.fail();
  expect(last()).toMatchObject({ rows: [], status: 'failed' });

  list.reload();
  await loads[2]?.answer({ rows: [1], isOver: false });
  list.loadMore();
  await loads[3]?.answer({ rows: [], isOver: false });
  await loads[4]?.answer({ rows: [2], isOver: true });
  expect(loads.map(({ offset }) => offset)).toEqual([0, 3, 0, 3, 6]);
  expect(last()).toMatchObject({ rows: [1, 2], hasMore: false, status: 'ready' });
});

test('what was loaded for an earlier question goes at once', async () => {
  const { list, loads, last } = createList();
  list.reload();
  await loads[0]?.answer({ rows: [1, 2, 3] });
  list.refresh();
  expect(last()).toMatchObject({ rows: [1, 2, 3], status: 'refreshing' });
  list.reload();
  expect(last()).toMatchObject({ rows: [], status: 'loading' });
});

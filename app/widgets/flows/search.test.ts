/*
 * Drives `KeywordSearch` with answers that the test releases by hand, so that they can arrive late
 * or in the wrong order, and `SearchHistory` with instances that are opened anew to see what was
 * kept.
 */
import { openScreen } from '~simulator/testing/openScreen';
import type { Page, PagedRows } from '../lists/PagedList';
import { KeywordSearch } from './KeywordSearch';
import { SearchHistory } from './SearchHistory';

/**
 * Promise callbacks that are already waiting run before `setImmediate`, so the searches have taken
 * in their answers by then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

test('only the latest keyword is answered, its pages and its failure too', async () => {
  // Keyed by keyword and offset: '月亮0' is the first page, '月亮30' the next one. Asking again for
  // the same page replaces the entry.
  const answers: Record<string, (page: Page<string> | Promise<never>) => void> = {};
  const toasts: unknown[] = [];
  const shown: PagedRows<string>[] = [];
  const owner = { controllerIsActive: true, showErrorToast: (failure: unknown) => void toasts.push(failure) };
  const books = new KeywordSearch<string>(owner, {
    load: (keyword, { offset }) =>
      new Promise((resolve) => {
        answers[`${keyword}${offset}`] = resolve;
      }),
    show: (paged) => void shown.push(paged),
  });

  books.search('');
  books.searchAgain();
  books.loadMore();
  expect([shown, answers]).toEqual([[], {}]);

  books.search('月');
  books.search('月亮');
  answers['月亮0']?.({ rows: ['晚安，月亮'], total: 2 });
  answers['月0']?.({ rows: ['岁月'] });
  await settled();
  expect(shown.at(-1)).toMatchObject({ rows: ['晚安，月亮'], status: 'ready' });

  books.loadMore();
  books.search('毛毛虫');
  // The next page of the keyword before comes too late and must not end the loading of the new
  // one.
  answers['月亮30']?.({ rows: ['月亮的味道'] });
  await settled();
  expect(shown.at(-1)?.status).toBe('loading');
  answers['毛毛虫0']?.(Promise.reject({ msg: '网络超时' }));
  await settled();
  expect(shown.at(-1)).toMatchObject({ rows: [], status: 'failed' });
  books.searchAgain();
  answers['毛毛虫0']?.({ rows: [] });
  await settled();
  expect(shown.at(-1)).toMatchObject({ rows: [], status: 'ready' });
});

test('the history has the newest keyword first and each once, also for the next page', async () => {
  await openScreen('Example');
  let shown: string[] = [];
  const open = () => new SearchHistory((keywords) => (shown = keywords));
  const history = open();
  const loading = history.load();
  for (const keyword of ['毛毛虫', '月亮', '', '毛毛虫']) history.add(keyword);
  await loading;
  expect(shown).toEqual(['毛毛虫', '月亮']);
  // With the two from before this makes eleven keywords. Ten stay, so '月亮', the oldest, drops out
  // and '毛毛虫' is last.
  for (let number = 1; number <= 9; number += 1) history.add(`第${number}本`);
  await open().load();
  expect([shown.length, shown[0], shown[9]]).toEqual([10, '第9本', '毛毛虫']);
  history.clear();
  await open().load();
  expect(shown).toEqual([]);
});

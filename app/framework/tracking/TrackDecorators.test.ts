/*
 * Calls decorated methods of a small controller and compares what reaches the simulated host's
 * tracker, so the decorators, `trackPress`, `TrackManager` and the filter in `toReport` are tested
 * as one chain. Tests that send reports connect a simulator first, since the host is looked up at
 * every report. The last test needs none: it only checks a returned value.
 */
import { createSimulator } from '~simulator/createSimulator';
import { testServices } from '~simulator/testing/testServices';
import { connectHost } from '../host/Host';
import { TrackDecorators } from './TrackDecorators';
import { TrackManager } from './TrackManager';
import { TrackUtil } from './TrackUtil';

const {
  clickTrack,
  cellTrack,
  shareTrack,
  clickHomeTrack,
  itemTrack,
  propertyTrack,
  normalTrack,
  highTrack,
  selectTrack,
} = TrackDecorators;
const { taskPlayTrack, medalFoldTrack } = TrackDecorators;

class BookController {
  pageName = 'BookController';
  traceId = 't1';
  mUid = 7;
  mModuleCode = 'BOOK_HOME_SHELF';
  book = { uid: 44, name: '小王子' };
  count = 3;
  /**
   * Shows that the method behind the decorator still ran, and with which arguments.
   */
  shown: unknown[] = [];

  @clickTrack({ bookId: 'book' }) back() {}
  @cellTrack() cell(item?: unknown) {
    this.shown.push(item);
    return 'shown';
  }
  @shareTrack() share() {}
  @clickHomeTrack() home() {}
  @itemTrack() item() {}
  /**
   * `book` is a record, so its fields are merged in and the name `bookInfo` vanishes; `count` is a
   * number and is reported as `total: 3`.
   */
  @propertyTrack({ bookInfo: 'book', total: 'count' }) property() {}
  /**
   * With `{ day: 2 }, 'week', true` the record is merged, the text becomes `week: 'week'`, and the
   * boolean is dropped.
   */
  @normalTrack([0, 1, 2]) normal() {}
  /**
   * `count` sets `mInfo` to 3, then a text argument replaces it. A written sentence is filtered
   * out afterwards, so that row expects no `mInfo` at all.
   */
  @highTrack(['book', 'count'], 0) high() {}
  @selectTrack(['uid', 'name']) select() {}
  /**
   * A task without `uid` gives `''`, a missing task gives 0.
   */
  @taskPlayTrack() task() {}
  @medalFoldTrack() fold() {}
  @clickTrack() fails() {
    throw new Error('no book');
  }

  // @ts-expect-error There is no such property to report.
  @clickTrack({ bookId: 'bok' }) misspelt() {}
}

function startTracking() {
  const simulator = createSimulator({ services: testServices });
  connectHost(simulator.host);
  return simulator;
}

/**
 * `trackPress` takes these from `mUid` and `traceId`. They win over an item's own `traceId`, and
 * the `fold` row has no `p_catId` because its decorator passes on `traceId` alone.
 */
const ids = { p_catId: 7, traceId: 't1' };
const SHELF = 'BOOK_HOME_SHELF';

test.each<[keyof BookController, unknown[], string, Record<string, unknown>]>([
  ['back', [], SHELF, { ...ids, bookId: 44 }],
  ['cell', [{ uid: 12 }], SHELF, { ...ids, uid: 12 }],
  ['cell', [], SHELF, { ...ids, uid: '' }],
  ['share', [1], SHELF, { ...ids, scene: { title: '分享给朋友圈', id: 1 } }],
  ['share', [100], SHELF, { ...ids, scene: { id: 100 } }],
  ['share', [], SHELF, { ...ids, scene: {} }],
  ['home', [{ cardCode: 'C1', title: '绘本', jump: {} }], 'C1', { ...ids, cardCode: 'C1', title: '绘本' }],
  ['item', [{ m_code: 'M1', traceId: 'x' }], 'M1', { ...ids, m_code: 'M1' }],
  ['item', [{ m_code: 'M1', uid: 3, onPress: () => {} }], 'M1', { ...ids, m_code: 'M1', uid: 3 }],
  ['item', [{ uid: 3, access_token: 'x', disk: { id: 4, pwd: 'x' } }], SHELF, { ...ids, uid: 3, disk: { id: 4 } }],
  [
    'item',
    [{ uid: 3, nickname: '果果', name: '果果', headImg: 'x', content: 'Nice', ipAddress: '上海' }],
    SHELF,
    { ...ids, uid: 3 },
  ],
  ['item', [{ uid: 3, user: { name: '果果' } }], SHELF, { ...ids, uid: 3 }],
  ['high', ['我们家也是这样！'], SHELF, { ...ids, uid: 44, name: '小王子' }],
  ['property', [], SHELF, { ...ids, uid: 44, name: '小王子', total: 3 }],
  ['normal', [{ day: 2 }, 'week', true], SHELF, { ...ids, day: 2, week: 'week' }],
  ['high', [['a']], SHELF, { ...ids, uid: 44, name: '小王子', mInfo: 3, 0: 'a' }],
  ['select', [{ uid: 5 }], SHELF, { ...ids, uid: 5 }],
  ['select', [], SHELF, ids],
  ['task', [{}, { track: { uid: 9 } }], SHELF, { ...ids, taskId: '', trackId: 9 }],
  ['task', [], SHELF, { ...ids, taskId: 0, trackId: 0 }],
  ['fold', [1, '阅读', true], SHELF, { traceId: 't1', categoryIndex: 1, categoryTitle: '阅读', isFold: true }],
])('%s with %j is reported', (name, args, moduleCode, attributes) => {
  const { reports } = startTracking();
  const page = new BookController();
  // The wrapper reads the page name, ids and module code from `this`, so the method must be called
  // on the page.
  (page[name] as (...args: unknown[]) => unknown).apply(page, args);
  expect(reports).toEqual([
    { name: 'trackClick', args: ['BookController', 'BookController', moduleCode, name, attributes] },
  ]);
});

test('the method runs as before, and is reported even when it fails', () => {
  const { native, reports } = startTracking();
  const page = new BookController();
  expect(page.cell('a book')).toBe('shown');
  expect(() => page.fails()).toThrow('no book');
  // The failing press counts as well, because the report goes out before the method is called.
  expect(reports).toHaveLength(2);

  // Without the tracker module the report is skipped, and the method must still run.
  delete native.DTracker;
  page.cell('another');
  expect(page.shown).toEqual(['a book', 'another']);
});

test('the names in a list of content are reported, those that a family has given are not', () => {
  const { reports } = startTracking();
  // An empty module code marks a list whose names may be a family's, so the second report loses
  // `name`.
  for (const moduleCode of [SHELF, '']) TrackManager.trackItemShow('', '', moduleCode, { uid: 3, name: '睡前听' });
  expect(reports.map(({ args }) => args.at(-1))).toEqual([{ uid: 3, name: '睡前听' }, { uid: 3 }]);
});

test("a seen item of the plan list is reported by its tab's fields", () => {
  // `albumType: 0` is falsy and comes out as `''`; `cover` isn't among this tab's fields, and the
  // absent `coverUrl` is filled with `''`.
  const item = { uid: 3, name: '晚安', albumType: 0, cover: 'x' };
  const report = (route: string, code: string) => TrackUtil.getSlideTrackParamsListView(route, item, code);
  expect(report('EdifyAddList', 'EDIFY_ADDLIST_MY')).toEqual({ uid: 3, name: '晚安', albumType: '', coverUrl: '' });
  expect(report('EdifyAddList', 'OTHER')).toEqual({});
  expect(report('BookrackHome', 'OTHER')).toEqual(item);
});

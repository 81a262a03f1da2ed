/*
 * Walks through the reading pages in a simulated app and checks what a user gets to see. A table
 * of short errands covers the plain ways from page to page; the tests after it deal with late
 * answers, the ends of months, a change of child and answers that lack something. The clock is set
 * before each test, because the pages start from the present day or month. Where a test ends with
 * a bare getByText, that call is the check: it throws when the text isn't there.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { answer } from '~simulator/server/Refusal';
import { CLOSED, readScreen, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import { bookPaths } from '../../api/bookPaths';

// Months count from 0 in a Date, so this is the 6th of January 2027. The errands rely on it: the
// latest monthly report is that of December 2026.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

// A row gives the page, the labels to tap in turn, what must then be shown, opened or toasted, and
// sometimes the parameters to open the page with.
testErrands([
  [
    'BookStudyDay',
    ['2027年01月06日', '7日', '4日'],
    { shows: '3 本 阅读本数 54 分钟 阅读时长 6 次 阅读次数 24 次 互动次数 12 分钟 互动时长' },
  ],
  ['BookStudyDay', ['2027年01月06日', '4日', '我要分享'], { shows: '01月04日 第3遍 双语 种子先生' }],
  ['BookStudyDay', ['查看月度报告'], { shows: '阅读日历（2026年12月）' }],
  ['BookStudyDay', ['小狐狸学拼读'], { shows: '小狐狸学拼读 作者' }],
  ['BookStudyShare', ['微信好友'], { opens: ['WeChatShare', { scene: 0 }] }, { params: { date: '20270104' } }],
  [
    'BookStudyShare',
    ['保存到相册', '返回'],
    { toasts: ['保存到相册成功'], opens: CLOSED },
    { params: { date: '20270104' } },
  ],
  ['BookStudyStatistic', [], { shows: '72 总阅读数(本) 333 总阅读天数(天) 1793 总次数(次)' }],
  ['BookStudyStatistic', ['2026年11月 查看月度报告'], { shows: '阅读日历（2026年11月）' }],
  ['BookStudyStatistic', ['种子先生 4'], { shows: '种子先生 4 作者' }],
  ['BookStudyStatistic', ['查看2026年11月的更多绘本', '恐龙睡着了 8'], { shows: '恐龙睡着了 8 作者' }],
  ['BookStudyMonth', ['我要分享', '朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }, { params: { date: '202612' } }],
  ['BookStudyDailyDetail', ['The Little Bear'], { shows: 'The Little Bear 作者' }, { params: { date: '20270105' } }],
  ['ReadBookList', ['种子先生 3'], { shows: '种子先生 3 作者' }],
]);

test('the report of a month tells which figure is whose', async () => {
  await walk('BookStudyMonth', [], { params: { date: '202612' } });
  const figures = [
    '48 本 阅读本数(月) 17.9 小时 阅读时长(月) 119 次 阅读次数(月)',
    '我本月 24天 我上月 23天 同龄上月 16天 同龄本月 18天',
    '48本 我本月 45本 我上月 24本 同龄本月',
    '96个 本月 90个 上月 60个 同龄',
  ];
  // Compares the missing texts with an empty list, so a failure prints just those figures that
  // weren't found.
  expect(figures.filter((text) => !readScreen().includes(text))).toEqual([]);
});

test('a late page of the days shown before does not skip days of those shown now', async () => {
  // Takes the first day of each request in the order in which the server gets to answer it.
  const asked: string[] = [];
  const { world } = await openScreen(
    'BookStudyMonthDetail',
    { date: '20210315' },
    {
      prepare: ({ server }) =>
        server.on(
          'GET',
          bookPaths.BOOK_DAILY_ACCUM_STATISTIC,
          answer(({ query: { beginDate = '' } }) => {
            asked.push(beginDate);
            // The raw day serves as displayDate too, so that reachEnd can find a row by it.
            const items = [{ date: beginDate, displayDate: beginDate, books: [{ uid: 1, title: '小熊' }] }];
            // Each page covers five days and promises more. From 20210315 it ends at 20210310, so
            // the next one has to begin at 20210309.
            return { items, endDate: String(Number(beginDate) - 5), hasMore: true };
          }),
        ),
    },
  );
  const reachEnd = (day: string) => settle(() => fireEvent(screen.getByText(day), 'endReached'));
  // The page from 20210309 is asked for now but is held up for 2900 ms.
  world.latency = 2900;
  await reachEnd('20210315');
  // The new list, begun by confirming March in the date picker, is answered at once and overtakes
  // the held page.
  world.latency = 30;
  await tap('2021年03月');
  await tap('确定');
  // Longer than 2900 ms, so the late page has arrived before the new list is read on.
  await wait(3000);
  await reachEnd('20210331');
  // The last entry is the point: 20210331 ends at 20210326 and goes on with 20210325. Had the late
  // page counted, the list would have gone on below 20210304 and skipped the days between.
  expect(asked).toEqual(['20210315', '20210331', '20210309', '20210325']);
});

test('from the end of the last month the calendar leads back to today', async () => {
  jest.setSystemTime(new Date(2027, 1, 10));
  await openScreen('BookStudyDay');
  await tap('2027年02月10日');
  await tap('上个月');
  // The 31st matters here, as February 2027 has 28 days. A month simply added to the 31st of
  // January would run over into March.
  await tap('31日');
  await tap('2027年01月31日');
  await tap('下个月');
  expect(screen.getByText('2027年02月')).toBeTruthy();
  expect(screen.getByRole('button', { name: '10日', selected: true })).toBeTruthy();
});

test.each(['BookStudyDay', 'BookStudyShare', 'BookStudyStatistic', 'BookStudyMonth'])(
  '%s names the child that its figures are about, also after the user has switched',
  async (route) => {
    const simulator = await openScreen(route);
    await switchChild(simulator, 304);
    // The first name must be gone and the second be there: expect.anything() matches whatever
    // isn't null or undefined.
    expect([screen.queryByText('糖糖'), screen.queryByText('乐乐')]).toEqual([null, expect.anything()]);
  },
);

test('a day chosen from the totals stays when another child is chosen', async () => {
  jest.setSystemTime(new Date(2027, 1, 10));
  const simulator = await openScreen('BookStudyDay');
  await tap('总累计');
  await tap('每日阅读');
  // The day travels back through two pages, from the list of days to the totals and from there to
  // the page of the day.
  await tap('查看02月01日的全部绘本');
  screen.getByText('2027年02月01日');
  await switchChild(simulator, 304);
  screen.getByText('2027年02月01日');
});

test.each(['BookStudyShare', 'BookStudyMonth'])(
  '%s tells what the host keeps back, and shows the rest',
  async (route) => {
    // Replaces single calls of the host before the page opens; the other calls keep their
    // simulated answers.
    const openWith = (calls: Partial<Simulator['native']['VLKNativePlugin']>) =>
      openScreen(route, {}, { prepare: ({ native }) => void Object.assign(native.VLKNativePlugin, calls) });
    expect((await openWith({ getCurrentBabyInfo: (callback) => callback('') })).phone.toasts).toEqual(['数据加载失败']);
    screen.getByText('baby');
    // Takes the first page down, so that the next queries see only the second one.
    await cleanup();
    expect((await openWith({ url2QrcodeImageBase64: async () => '' })).phone.toasts).toEqual(['数据加载失败']);
    screen.getByText('糖糖');
  },
);

test('the month of a calendar that names none is the one of the report', async () => {
  // The calendar in this answer has days but no month, so the title can only come from the date
  // that the page was opened with.
  const prepare = ({ server }: Pick<Simulator, 'server'>) =>
    server.on(
      'GET',
      bookPaths.BOOK_MONTH_STATISTIC,
      answer(() => ({ bgColor: '#FFF', readCalendar: { days: [3] } })),
    );
  await openScreen('BookStudyMonth', { date: '202612' }, { prepare });
  screen.getByText('阅读日历（2026年12月）');
});

/*
 * Runs the learning pages against a simulated server and phone, pressing what a parent would
 * press. Short cases stand in a table of page, steps and expected outcome; longer ones open a page
 * themselves. They check what was posted, which texts are on the screen and how many pages are
 * still open.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { pick, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { settingPaths } from '../../api/settingPaths';

/**
 * Shared by the table and the paging test, so both open the books of the same vendor.
 */
const BOOKS = { params: { vendor: 'VELKO', entranceId: '105' } };

// Each entry holds the page, the presses, what must be sent or shown, and the page's params where
// it needs them. The number given to `pick` moves along the choices from the present one: the time
// limit stands at 10 with steps of 5, so 1 gives 15, and -1 takes the special topics from 20 to
// 10.
testErrands([
  ['SettingMemory', [pick('复习限制', 2)], { sends: { reviewLimit: 70 }, shows: '复习限制 70个' }],
  ['SettingMemory', ['自动跳题'], { sends: { autoSkip: false } }],
  ['SettingMemory', ['自动播放题目'], { sends: { autoRead: true } }],
  ['SettingArithmetic', ['在Velko上显示APP'], { sends: { entranceId: '418', isShow: false } }],
  [
    'SettingArithmetic',
    [pick('每天题目数', 1)],
    { sends: { dayTopic: 30, dayErrorTopic: 10 }, shows: '每天题目数 30' },
  ],
  ['SettingArithmetic', [pick('每天错题数', 1)], { sends: { dayTopic: 20, dayErrorTopic: 20 } }],
  ['SettingArithmetic', [pick('错题移除', 2)], { sends: { errorTopic: 5 }, shows: '错题移除 5次' }],
  ['SettingArithmetic', [pick('竞速时间', 1)], { sends: { speedTime: 15 }, shows: '竞速时间 15分钟' }],
  ['SettingArithmetic', [pick('专项题目数', -1)], { sends: { specialTopic: 10 } }],
  ['SettingCartoon', ['基础级', '会飞的种子1'], { sends: { cateId: 52, eBookId: 52001 } }, BOOKS],
  ['SettingTextBook', ['在Velko上显示APP'], { sends: { entranceId: '106', isShow: false } }],
]);

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Bodies of the POST requests to one path, in the order they were made. The end of the path is
 * compared, so whatever stands before it doesn't matter.
 */
const sent = ({ server }: Simulator, path: string) =>
  server.requests
    .filter(({ method, path: asked }) => method === 'POST' && asked.endsWith(path))
    .map(({ body }) => body);

test('a Chinese textbook is chosen by grade and publisher, and followed by lesson', async () => {
  const simulator = await openScreen('SettingTextBook', { categoryId: 1, entranceId: '106' });
  // Goes from the empty page to the list, narrows it by grade, then by publisher, and lastly takes
  // the publisher away again with "全部".
  await tap('添加内容');
  await tap('二年级');
  await tap('北师大版');
  await tap('全部');
  const GRADE = { categoryId: 1, tagId: 62 };
  // What was shown before is not asked for again.
  expect(sent(simulator, settingPaths.GET_TEXTBOOK_BOOK_LIST)).toEqual([
    { categoryId: 1, tagId: 61 },
    GRADE,
    { ...GRADE, publisherId: 72 },
  ]);
  await tap('语文二年级上册（人教版）');
  await tap('2 小小的船');
  expect(sent(simulator, settingPaths.POST_TEXTBOOK_PROGRESS_REPORTING)).toEqual([
    { textBookId: 1101, unitId: 11010, titleId: 110101 },
  ]);
  // One layer left means that choosing the lesson closed the pages opened on the way, and the
  // first page shows the new choice.
  expect(simulator.phone.getScreen().layers).toHaveLength(1);
  expect(screen.getByText('语文二年级上册（人教版）\n第一单元\n2 小小的船')).toBeTruthy();
});

test('other textbooks are followed by unit; a choice that failed is said and closes nothing', async () => {
  const simulator = await openScreen('SettingTextBookUnit', { textbookId: 2001, isChinese: false });
  // Lets the server refuse writes, so the first press must give one toast, keep the page open and
  // leave the unit unchecked.
  simulator.world.areWritesRefused = true;
  await tap('第二单元');
  expect([simulator.phone.toasts.length, simulator.phone.getScreen().layers.length]).toEqual([1, 1]);
  expect(screen.getByRole('radio', { name: '第二单元' })).not.toBeChecked();
  simulator.world.areWritesRefused = false;
  await tap('第二单元');
  // Looks at the last request, because the refused attempt may be recorded before it.
  expect(sent(simulator, settingPaths.POST_TEXTBOOK_PROGRESS_REPORTING).at(-1)).toEqual({
    textBookId: 2001,
    unitId: 20011,
  });
});

// After a book is chosen, the home page shows its level together with the note that the device
// hasn't answered yet.
test('a graded book waits for the device', async () => {
  await openScreen('SettingCartoonHome', { vendor: 'VELKO', entranceId: '105' });
  await tap('添加内容');
  await tap('基础级');
  await tap('会飞的种子1');
  // getByText throws if a text is missing or found twice, so the lookups themselves are the check.
  expect([screen.getByText('基础级'), screen.getByText('等待设备响应')]).toHaveLength(2);
});

test('the graded books of a level come page by page', async () => {
  await openScreen('SettingCartoon', BOOKS.params);
  // The event is fired on a title and climbs to the list around it, which holds the handler for
  // reaching the end.
  await settle(() => fireEvent(screen.getByText('小熊过河1'), 'endReached'));
  expect(screen.getByText('小熊过河5')).toBeOnTheScreen();
});

test('without levels the graded books say once that there are none', async () => {
  await openScreen('SettingCartoon', { vendor: 'VELKO', entranceId: '105' }, { scenario: 'empty' });
  // Throws on a second match too, so this also proves that the page and its list don't both say
  // it.
  screen.getByText('呀，木有找到内容～');
});

// First leaves the second page without choosing a title, then goes through with grade and title.
test('arithmetic: a grade and its content are saved together, with all amounts', async () => {
  const simulator = await openScreen('SettingArithmetic', { entranceId: '418' });
  await tap('学习内容');
  await tap('三年级');
  await tap('返回');
  // A grade alone changes nothing.
  expect(screen.getByRole('radio', { name: '一年级' })).toBeChecked();
  await tap('一年级');
  await tap('应用题');
  // One request in total: the abandoned grade sent nothing, and the amounts that weren't touched
  // travel with the new choice.
  expect(sent(simulator, settingPaths.POST_ARITHMETIC_SETTING)).toEqual([
    {
      ...{ gradeId: 42, titleId: 423, dayTopic: 20, errorTopic: 3, dayErrorTopic: 10, speedTime: 10 },
      ...{ specialTopic: 20, thinkingTopic: 5, syncFields: [] },
    },
  ]);
  expect([screen.getByText('应用题'), screen.getByText('等待设备响应')]).toHaveLength(2);
});

// In both cases there is no title, once with a grade and once with no data at all; neither counts
// as a chosen content.
test.each([
  ['chosen only a grade', { gradeId: 42, grade: '一年级', speedTime: 10 }],
  ['set nothing yet', undefined],
])('arithmetic: who has %s chooses a content before the amounts', async (_case, data) => {
  const simulator = await openScreen(
    'SettingArithmetic',
    { entranceId: '418' },
    {
      // Replaces the server's answer before the page opens, so the first read already gets this
      // case's data.
      prepare: ({ server }) =>
        server.on('GET', settingPaths.GET_ARITHMETIC_SETTING_CONTENT, () => ({ code: 200, data })),
    },
  );
  // Pressing an amount must bring the toast instead of a picker. After that, choosing a content
  // has to work from this state.
  await tap('竞速时间');
  expect(simulator.phone.toasts).toEqual(['请先选择学习内容']);
  expect(screen.getByText('请选择')).toBeTruthy();
  for (const button of ['学习内容', '一年级', '应用题']) await tap(button);
  // Compares the two ids alone, as the amounts in the body differ between the cases.
  expect(sent(simulator, settingPaths.POST_ARITHMETIC_SETTING)).toMatchObject([{ gradeId: 42, titleId: 423 }]);
});

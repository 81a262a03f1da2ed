/*
 * Checks how markErrors cuts a text, and how the study pages lead to one another against a
 * simulated server. The cutting is tested with plain strings; the rest opens a screen, taps by
 * label and looks at what is shown, opened or requested.
 */
import { screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, testErrands } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { englishPaths } from '../../api/paths';
import { markErrors } from './recite/markErrors';

// Case counts, so "cat" leaves "Cats." alone. A word of up to three letters takes only known
// endings: "end" marks "ended", but "the" doesn't mark "they". A longer one takes what follows up
// to a blank or a Chinese sign, so "hell" marks "hello" and stops at "，". Inside another word
// nothing is marked, as "apple" in "pineapples" shows.
test.each<[text: string, errors: string[], wrong: string[]]>([
  ['I like cats.\nMy cat runs.', ['cat'], ['cats.', 'cat']],
  ['I like Cats.', ['cat'], []],
  ['This is his; "is" isn\'t it?', ['is'], ['is', '"is"']],
  ["And a cat's bed, and they ended the game.", ['a', 'the', 'end', 'bed'], ['a', 'bed,', 'ended', 'the']],
  ['He picked apples; pineapples are sweet.', ['pick', 'apple'], ['picked', 'apples;']],
  ['I like cats.', [''], []],
  ['月亮也喜欢坐船。', ['月亮'], ['月亮']],
  ['她说hello，然后走了。', ['hell'], ['hello']],
  ['1+1=2 (a)', ['(a)'], ['(a)']],
])('of %j with the errors %j only %j is marked', (text, errors, wrong) => {
  const parts = markErrors(text, errors);
  // Joined again the parts have to give the whole text, so no blank or line break may get lost in
  // the cutting.
  expect(parts.map((part) => part.text).join('')).toBe(text);
  expect(parts.filter(({ isWrong }) => isWrong).map((part) => part.text)).toEqual(wrong);
});

// The lesson is 300_100 both ways: SyncStudy takes it from the titleId of the textbook,
// SyncStudyReport from the uid of the report.
testErrands([
  ['SyncStudy', [], { shows: '课文背诵 查看详情 背诵 5 次 得分 83 分 课文测试 查看详情 测试 4 次 得分 88 分' }],
  ['SyncStudy', ['语文', '课文背诵 查看详情'], { shows: '背诵 2 次 得分 80 分 错误词汇 (1个) 加强学习 月亮' }],
  ['SyncStudy', ['课文测试 查看详情'], { opens: ['SyncStudyReportTest', { uid: 300_100 }] }],
  ['SyncStudy', ['加强学习', '关闭', '返回'], { opens: CLOSED }],
  ['SyncStudyReport', ['课文背诵 查看详情'], { opens: ['SyncStudyReportRetite', { uid: 300_100 }] }],
  ['SyncStudyReport', ['加强学习'], { shows: '全部词汇(12) happy' }],
  ['SyncStudyReportRetite', ['加强学习'], { shows: '全部词汇(1) cat' }],
]);

test('each subject shows the textbook that was chosen for it, and asks for it once', async () => {
  const { server, world } = await openScreen('SyncStudy', {}, { scenario: 'textbooks-chosen' });
  expect(screen.getByText('英语一年级上册（人教版）')).toBeTruthy();
  // Down just while the Chinese tab is first opened, so that it fails and the reload has to bring
  // the lesson.
  world.isServerDown = true;
  await tap('语文');
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('1 秋天')).toBeTruthy();
  // Counted before going back: the English tab has to show what it already holds, without another
  // request.
  const asked = server.requests.length;
  await tap('英语');
  expect(server.requests).toHaveLength(asked);

  await openScreen('SyncStudy');
  expect(screen.getByText('还没有选择同步学习的教材哦')).toBeTruthy();
});

test('a lesson that the child has not begun has no report, and leads to the earlier ones', async () => {
  const prepare = ({ world }: Simulator) => {
    world.isEmpty = true;
  };
  await openScreen('SyncStudy', {}, { scenario: 'textbooks-chosen', prepare });
  // getByText throws when it finds nothing, so the length of 2 merely puts both checks into one
  // expectation.
  expect([screen.getByText('英语一年级上册（人教版）'), screen.getByText('还没有学习报告哦')]).toHaveLength(2);
  // The overall cell has to keep its title in an empty report, as the way to the earlier lessons
  // hangs on it.
  await tap('学习概况 历史课文');
  await tap('第二单元');
  expect(screen.getByText('Lesson 5 Hello!')).toBeTruthy();
  // All three reports of the lesson have to show the same note when there is nothing to report.
  for (const page of ['SyncStudyReport', 'SyncStudyReportRetite', 'SyncStudyReportTest']) {
    await openScreen(page, { uid: 300_100 }, { prepare });
    expect(screen.getByText('还没有学习报告哦')).toBeTruthy();
  }
});

test('an earlier lesson is found by its unit, with what can be studied again', async () => {
  const { server } = await openScreen('SyncStudyUinits', { uid: 3001, title: '英语一年级上册' });
  await tap('第二单元');
  await tap('Lesson 5 Hello!');
  await tap('课文测试 查看详情');
  expect(server.requests.at(-1)).toMatchObject({ query: { id: '300110' } });
  expect(server.requests.at(-1)?.path).toContain(englishPaths.GET_TEXTBOOK_LEARNING_REPORT_TEST);
  const scores = screen.getAllByLabelText(/^\d+分$/).map(({ props }) => props.accessibilityLabel as string);
  expect([screen.getByText('句子（4）'), screen.getByLabelText('播放I like cats.')]).toHaveLength(2);
  // One score for each of the 4 sentences. The words add none, since their rows are made without a
  // score.
  expect(scores).toEqual(['10分', '7分', '4分', '1分']);
  await tap('推送学习');
  expect(screen.getByText('抱歉！该功能仅支持读书版使用！')).toBeTruthy();
});

/*
 * Exercises the memory screens from the outside, through the simulator: it opens a screen, presses
 * things by their labels, then checks what is shown, which toasts appeared and what was sent to
 * the server. The clock is set to the morning of 6 January 2027 before each test, and the expected
 * dates and figures depend on that. Short journeys are listed in a table, while those that need
 * failures or recorded requests have tests of their own.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, move, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { englishPaths } from '../../api/paths';

/**
 * Gives the bodies in the order they were sent, or an empty array if nothing went to that path.
 * Only the end of the path is compared, so a prefix doesn't matter.
 */
const sent = ({ server }: Simulator, path: string) =>
  server.requests.filter((request) => request.path.endsWith(path)).map(({ body }) => body);

// What is shown is about a day.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

/**
 * The same day as the clock's, where month 0 is January.
 */
const today = { params: { day: '2027-01-06' } };
/**
 * The figures of 5 January, one day before the clock. Both ways to that day, the picker and the
 * calendar, are checked against them.
 */
const YESTERDAY = '新学 5 个 复习 14 个 时长 8 分钟';
const ALL = '累计学习 知识点 2632 个 时长 1097 分钟';

// Each row holds a screen, the presses in order, what is expected and, where needed, how the
// screen is opened. `move('日', -1)` turns the day wheel from 6 to 5.
testErrands([
  ['Memory', ['查看日历', '当日学习 了解详情', '分享', '返回', '返回', '收起日历', '返回'], { opens: CLOSED }],
  ['Memory', ['Mirelo课程·日历', move('日', -1), '确定'], { shows: `${YESTERDAY} ${ALL} 最近7天学习时长 12-30` }],
  ['Memory', ['5日', '分享'], { shows: `${YESTERDAY} ${ALL} 最近7天知识点 12-30`, hides: '✓ 6' }],
  ['MemoryDetail', ['5日', '开始学习'], { shows: '全部词汇(15) duck' }, today],
  ['MemoryDetail', ['5日', '分享'], { shows: `${YESTERDAY} 听音选图 duck 鸭子 跟读 family 家庭` }, today],
  ['MemoryDetail', ['纠错', 'hat'], { shows: 'hat 帽子 发音不正确' }, today],
]);

test('each question says whether it was new, and how it went', async () => {
  await walk('MemoryDetail', [], today);
  const marks = screen
    .getAllByLabelText(/^(新学|复习|正确|错误|\d+分)$/)
    .map(({ props }) => props.accessibilityLabel as string);
  // Each question starts with 新学 or 复习, and a result follows if there is one: 复习 复习 8分 is a
  // question without a result and then one with 8 points. The pattern is tied only to the start,
  // so further questions may follow.
  expect(marks.join(' ')).toMatch(/^新学 正确 复习 1分 复习 复习 8分 复习 4分 复习 新学 正确 复习 6分 复习 新学 错误/);
});

test('the figures of a day go with it; a day that failed cannot be shared as another', async () => {
  const { world } = await openScreen('Memory');
  // `getBy` throws if something is absent, so this first proves that both are there on a good day.
  // Their absence later then means something.
  expect([screen.getByText('当日学习'), screen.getByLabelText('分享')]).toHaveLength(2);
  // The server fails before the other day is chosen, so the figures of the 6th must not stay on
  // under the 5th.
  world.isServerDown = true;
  await tap('5日');
  expect([screen.queryByText('当日学习'), screen.queryByLabelText('分享')]).toEqual([null, null]);
  world.isServerDown = false;
  await tap('重新加载');
  await tap('当日学习 了解详情');
  // The retry has to load the chosen day, so the details open on the 5th and not on today.
  expect(screen.getByText('2027年01月05日')).toBeTruthy();
});

test('a month that the picker chooses has marks of its own', async () => {
  // The marks of January 2027 are handed over on opening, which is why no calendar request is
  // expected at first.
  const simulator = await openScreen('MemoryDetail', { day: '2027-01-06', dates: [{ day: 6 }] });
  // A function, so that each call sees the requests made up to then.
  const months = () =>
    simulator.server.requests.filter(({ path }) => path.endsWith(englishPaths.GET_MEMO_COURSE_CALENDAR));
  expect(months()).toEqual([]);
  await tap('2027年01月06日');
  const turn = (wheel: string, actionName: string) =>
    settle(() => fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } }));
  await turn('年', 'decrement');
  await tap('确定');
  // Turning only the year back leads from 2027-01 to 2026-01, and that month is asked for exactly
  // once.
  expect(months().map(({ query }) => query.month)).toEqual(['2026-01']);
  expect(screen.getByText('还没有内容哦')).toBeTruthy();
  await tap('分享');
  expect(simulator.phone.toasts).toEqual(['没有学习记录可分享哦，快去学习吧']);
});

test('a question that is wrong is reported with its kinds', async () => {
  const simulator = await openScreen('MemoryDetail');
  await tap('纠错');
  // Choosing what to correct replaces the study button, so its absence shows that the mode has
  // changed.
  expect([simulator.phone.toasts, screen.queryByText('开始学习')]).toEqual([['请选择纠错内容'], null]);
  await tap('apple');
  await tap('提交');
  await tap('图片不对');
  await tap('有错别字');
  // The first attempt is refused and the second goes through without choosing again, so the choice
  // has to survive the failure.
  simulator.world.areWritesRefused = true;
  await tap('提交');
  simulator.world.areWritesRefused = false;
  await tap('提交');
  // The first toast was checked above. The rest follow the three submissions: nothing chosen,
  // refused, accepted.
  expect(simulator.phone.toasts.slice(1)).toEqual(['您还没有输入纠错信息哦！', '哎呀~出错啦！', '上报成功！']);
  // 有错别字 stands first although 图片不对 was pressed first, so the text doesn't simply follow the order
  // of the presses.
  expect(sent(simulator, englishPaths.POST_KNOWLEDGE_FEEDBACK)[0]).toEqual({
    knowledgePointId: 5001,
    content: '\n有错别字,图片不对',
  });
  expect(screen.getByText('取消纠错')).toBeTruthy();
});

test('a correction that wasn’t sent is not lost by going back', async () => {
  await openScreen('MemoryCorrect');
  await settle(() => fireEvent.changeText(screen.getByLabelText('其他问题反馈'), '少一个字'));
  // Going back with unsent text has to ask first; 继续 stays on the page, and the text must still be
  // in the field.
  await tap('返回');
  await tap('继续');
  expect(screen.getByDisplayValue('少一个字')).toBeTruthy();
});

test('what could not be read is neither shared nor called empty', async () => {
  const { phone } = await openScreen('MemoryDetail', {}, { scenario: 'server-down' });
  // A failed load isn't an empty day, so neither the empty message nor the toast about missing
  // records may appear.
  expect(screen.queryByText('还没有内容哦')).toBeNull();
  await tap('分享');
  expect(phone.toasts.join()).not.toContain('没有学习记录');
  await settle(() => phone.openEntry('english', 'MemoryShare', {}));
  expect(screen.getByRole('button', { name: '我要分享' })).toBeDisabled();
});

test('a picture has no calendar where the child’s days are unknown', async () => {
  // Registered before the screen opens, so the very first calendar request fails while the other
  // paths answer as usual.
  const prepare = ({ server }: Simulator) =>
    void server.on('GET', englishPaths.GET_MEMO_COURSE_CALENDAR, () => ({ code: 500, message: '' }));
  await openScreen('Memory', {}, { prepare });
  await tap('分享');
  expect(screen.getByText('我要分享')).toBeTruthy();
  // The rest of the picture can still be shared; only the calendar is left out.
  expect(screen.queryByText('学习日历')).toBeNull();
});

test('only a day that the child has learned is counted as shared, and only in WeChat', async () => {
  const simulator = await openScreen('MemoryDetail');
  await tap('分享');
  await tap('我要分享');
  await tap('保存到相册');
  // Saving to the album isn't sharing, so nothing may have been reported yet.
  expect(sent(simulator, englishPaths.POST_MEMO_SHARE)).toEqual([]);
  await tap('我要分享');
  await tap('朋友圈');
  // Exactly one report, and it carries the day of the clock because the screen was opened without
  // one.
  expect(sent(simulator, englishPaths.POST_MEMO_SHARE)).toEqual([{ date: '2027-01-06' }]);

  // A second screen with an empty record: the button can be pressed, but it answers with a toast.
  const { phone } = await openScreen('MemoryShare', {}, { scenario: 'empty' });
  await tap('我要分享');
  expect(phone.toasts).toEqual(['没有学习记录可分享哦，快去学习吧']);
});

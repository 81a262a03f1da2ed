/*
 * Plays a user's way through finding a book by title or barcode and asking for one that is
 * missing. Most cases are rows of a table given to `testErrands`: a screen, the things to press in
 * order, and what must then be shown, sent or toasted. The three tests below it open a screen
 * themselves, because they need a slow answer, a look at the list between steps, or answers that
 * get lost.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { COMING_ISBN, UNKNOWN_ISBN } from '~simulator/areas/books/answerBookEntry';
import { press, search, testErrands, type } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const REFUSED = { toasts: ['服务器正在维护，暂时不能修改'] };

// An optional last object gives the page parameters and the scenario. In the row with `sends:
// null`, 好的 is the cancel button of the dialog, so no request to speed the book up may go out.
testErrands([
  ['BookSearch', [search('搜索', '恐龙'), type('搜索', ''), '恐龙', '恐龙睡着了 2'], { shows: '恐龙睡着了 2 作者' }],
  ['BookrackIsbnResult', ['小熊的一天'], { shows: '小熊的一天 作者' }, { params: { isbnCode: '9787500010000' } }],
  ['BookrackIsbnResult', ['没有找到想要的绘本,申请录入'], { shows: '9787500088888 绘本条形码' }],
  ['BookrackIsbnResult', ['会飞的外婆', '好的'], { sends: null }],
  ['BookrackIsbnResult', ['会飞的外婆', '加急+1'], REFUSED, { scenario: 'writes-refused' }],
  [
    'BookrackIsbnResult',
    [
      ...['试一下输入标题搜索', '申请绘本录入', '一本没人见过的绘本', press('申请绘本录入', 2)],
      ...['添加绘本封面', press('申请绘本录入', 2), '取消', '已申请录入'],
    ],
    {
      sends: { isbn: UNKNOWN_ISBN, cover: expect.stringMatching(/./) },
      toasts: ['请添加绘本封面', '申请录入成功'],
      shows: '已有1人申请录入',
    },
    { params: { isbnCode: UNKNOWN_ISBN } },
  ],
  [
    'BookApplyInput',
    ['申请绘本录入'],
    { ...REFUSED, opens: 'BookApplyInput' },
    { params: { isbnCode: '9787500012345' }, scenario: 'writes-refused' },
  ],
]);

test('who goes on typing is not thrown into the books of the earlier text', async () => {
  const { world } = await openScreen('BookSearch');
  // The answer for 小熊 is still on its way when the text becomes 小熊出发. The last step then waits
  // 1000, longer than this delay, so the late answer does arrive before the check.
  world.latency = 500;
  const field = () => screen.getByLabelText('搜索');
  await settle(() => fireEvent.changeText(field(), '小熊'));
  await settle(() => fireEvent(field(), 'submitEditing'));
  await settle(() => fireEvent.changeText(field(), '小熊出发'), 1000);
  // This button is drawn only while no results are on show, so finding it proves that the late
  // answer was dropped.
  expect(screen.getByRole('button', { name: '搜一搜小熊出发' })).toBeTruthy();
});

test('who asks for a book that was not found comes back to the earlier searches', async () => {
  const { phone } = await openScreen('BookSearch');
  const field = () => screen.getByLabelText('搜索');
  await settle(() => fireEvent.changeText(field(), '会飞的外婆'));
  await settle(() => fireEvent(field(), 'submitEditing'));
  // Emptying the field takes the results away and brings back the panel with the history and the
  // link.
  await settle(() => fireEvent.changeText(field(), ''));
  await tap('申请绘本录入');
  await tap('《会飞的外婆》，正在录制');
  // Several buttons can bear this name, since the search page has a link with the same text; the
  // last match is the one to press.
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '申请绘本录入' }).at(-1)!));
  expect(phone.toasts).toEqual(['申请录入成功']);
  expect(screen.getByRole('button', { name: '会飞的外婆' })).toBeOnTheScreen();
  await tap('搜索历史 清空');
  expect(screen.queryByRole('button', { name: '会飞的外婆' })).toBeNull();
});

test('a book that was asked for without an answer counts as asked for', async () => {
  const { phone, server } = await openScreen('BookrackIsbnResult', { isbnCode: COMING_ISBN }, { prepare: loseAnswers });
  await tap('会飞的外婆');
  await tap('加急+1');
  // One write and a success toast: the lost answer is made up for by reading the books again, not
  // by sending the request twice.
  expect([phone.toasts, server.writes]).toEqual([['加急成功'], 1]);
});

/*
 * Tests the search screens from the outside: texts are typed, labels are pressed, and what is
 * shown or asked of the simulated server is compared. Short paths stand in one table, while tests
 * that need a changed server, held answers or several searches follow on their own. These share
 * the helpers for typing, submitting and reading the searched keywords.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { tellPages } from '@/framework/loading/pageNews';
import type { Simulator } from '~simulator/createSimulator';
import { answer } from '~simulator/server/Refusal';
import { press, search, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { contentPaths } from '../../api/contentPaths';

// A row holds the screen to start from, the steps taken there, and the outcome: a screen that
// opens, a toast or a text in sight.
testErrands([
  ['SearchHome', ['自然拼读', '自然拼读：短元音'], { opens: ['AlbumDetail', { uid: 4511 }] }],
  ['SearchHome', [search('搜索', '')], { opens: 'EdifyHome' }],
  ['SearchResult', [search('搜索', ''), '恐龙睡着了 2'], { toasts: ['关键字不能为空'], shows: '恐龙睡着了 2 作者' }],
  ['SearchResult', ['查看全部绘本', '恐龙睡着了 5'], { shows: '恐龙睡着了 5 作者' }],
  ['SearchResult', ['恐龙绘本打卡'], { opens: ['GroupCourseDetail', { uid: 5202 }] }],
  ['SearchResult', [press('更多', 2)], { shows: '第 2 首，共 3 首' }],
  ['SearchResult', ['查看全部音频', press('更多', 2)], { shows: '第 2 首，共 4 首' }],
  ['SearchResult', ['绘本 申请绘本录入'], { opens: ['QrcodeScanHome', { type: 'applyInputBook' }] }],
]);

const type = (text: string) => settle(() => fireEvent.changeText(screen.getByLabelText('搜索'), text));

/**
 * Typing has to settle before the submit, since the result screen sends the text from its state.
 */
const submit = async (text: string) => {
  await type(text);
  await settle(() => fireEvent(screen.getByLabelText('搜索'), 'submitEditing'));
};

/**
 * Keeps the order and repeats of the requests, so a test can tell both what was searched for and
 * how often.
 */
const keywordsOf = ({ server }: Simulator) =>
  server.requests.filter(({ path }) => path.includes(contentPaths.GET_SEARCH_SOURCE)).map(({ query }) => query.keyword);

test('another text may find other kinds, and all of a kind are shown in its tab', async () => {
  const albums = ['恐龙一', '恐龙二', '恐龙三'].map((name, uid) => ({ uid: uid + 1, name, resourceType: 'album' }));
  // Only the second keyword brings the album tab, so the tabs must follow the new answer. Its
  // total of 3 is the number in the text expected at the end.
  const find = answer(({ query }) =>
    query.keyword === '恐龙'
      ? { resources: albums, tabs: ['all', 'track', 'album'], total: 3 }
      : { resources: [], tabs: ['all', 'track'] },
  );
  // Set up before the screen opens, so that the very first search gets this answer too.
  const prepare = ({ server }: Simulator) => void server.on('GET', contentPaths.GET_SEARCH_SOURCE, find);
  await openScreen('SearchResult', { keywords: '月亮' }, { prepare });
  await submit('恐龙');
  await tap('查看全部专辑');
  expect(screen.getByText('为您找到3个相关资源')).toBeTruthy();
});

test('a text that was deleted again is not searched for', async () => {
  const simulator = await openScreen('SearchResult', { keywords: '恐龙' });
  // The bar ends up empty without a submit. The tab chosen next must still ask for the submitted
  // keyword, which gives the same keyword twice.
  for (const text of ['恐', '']) await type(text);
  await settle(() => fireEvent.press(screen.getByRole('tab', { name: '专辑' })));
  expect(keywordsOf(simulator)).toEqual(['恐龙', '恐龙']);
});

test('what is read again is what was searched for, not what is being typed', async () => {
  const simulator = await openScreen('SearchResult', { keywords: '恐龙' });
  await type('小');
  // Held only after the first results are in. The second request then stays unanswered, which is
  // the count of 1, while the old results must remain.
  const answers = holdAnswers(simulator, contentPaths.GET_SEARCH_SOURCE);
  await settle(() => tellPages('doubt'));
  expect([keywordsOf(simulator), answers.count]).toEqual([['恐龙', '恐龙'], 1]);
  // It stays in sight, and so does its place.
  expect(screen.getByText('科学百科：恐龙大世界')).toBeTruthy();
});

test('a kind that could not be searched is searched once when it is chosen again', async () => {
  const simulator = await openScreen('SearchResult', { keywords: '恐龙' });
  const choose = (name: string) => settle(() => fireEvent.press(screen.getByRole('tab', { name })), 500);
  simulator.world.isServerDown = true;
  await choose('专辑');
  simulator.world.isServerDown = false;
  await choose('综合');
  // Counted after the return to the first tab, so only the last choice matters. One more request
  // rules out both a missing retry and a double one.
  const before = keywordsOf(simulator).length;
  await choose('专辑');
  expect(keywordsOf(simulator).length).toBe(before + 1);
});

test('the last search stands first, and only the whole history can be cleared', async () => {
  await openScreen('SearchHome');
  for (const text of ['月亮', '飞机']) {
    await submit(text);
    await tap('返回');
  }
  await type('');
  // The pattern matches whole texts only, so longer texts that contain a keyword don't count as
  // history.
  const shown = () => screen.getAllByText(/^(月亮|飞机)$/).map(({ props }) => props.children);
  expect([shown(), screen.queryAllByText('清空').length]).toEqual([['飞机', '月亮'], 1]);
  // One letter narrows the history to the matching entry, and the button that clears it goes away.
  await type('月');
  expect([shown(), screen.queryAllByText('清空').length]).toEqual([['月亮'], 0]);
  // Searching for an old entry moves it to the front instead of adding it twice, so the order
  // turns round.
  await tap('月亮');
  await tap('返回');
  await type('');
  expect(shown()).toEqual(['月亮', '飞机']);
  await tap('历史记录 清空');
  expect(screen.queryByText('月亮')).toBeNull();
});

/*
 * Tests the pages of topics, ideas and comments against a simulated server, by pressing what is on
 * screen and then checking both the screen and the server's stored world. A table of short errands
 * covers single actions, one long journey covers how the pages keep each other up to date, and the
 * rest cover refusals, lost answers, paging and limits on length. Helpers hold or lose answers,
 * which makes visible what a page shows before the server has replied.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import { POEMS } from '~simulator/areas/groups/catalogue';
import { type StoredTopic, topicsOf } from '~simulator/areas/groups/topics';
import type { Simulator } from '~simulator/createSimulator';
import { press, testErrands, type } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import type { World } from '~simulator/world/World';

/**
 * The ids are derived from one course, in the way the simulated world numbers its records. If
 * POEMS were 7, the article would be topic 71 and the vote topic 72.
 */
const GROUP = { groupType: PunchType.course, mUid: POEMS, scheduleId: POEMS + 3000 };
const ESSAY = { ...GROUP, topicId: POEMS * 10 + 1 };
const VOTE = { ...GROUP, topicId: POEMS * 10 + 2 };

/**
 * Looks among the ideas of the article topic, by position in the stored list and not by id.
 * `topicIn` is defined below, which works because it is called only when a test runs.
 */
const ideaOf = (world: World, index: number) => topicIn(world, ESSAY).ideas[index]!;
const topicIn = (world: World, { topicId }: { topicId: number }): StoredTopic => topicsOf(world).findTopic(topicId);

// Each row names a page, what is done on it in order, and what must follow: something sent,
// something shown or a page opened. Where the default parameters don't fit, a fourth entry gives
// others or prepares the world.
testErrands([
  [
    'GroupTopicSuper',
    ['不用奖励'],
    { sends: { voteIndex: 1 }, shows: '56% 44% 101位家长及宝宝已参与 正方想法 豆包妈妈 一颗小星星就能让她开心一整天' },
  ],
  ['GroupTopicSuper', ['发表观点'], { opens: 'GroupVoteSuper' }, { params: ESSAY }],
  [
    'GroupTopicSuper',
    ['晚饭以后'],
    { opens: 'GroupVoteCommentSuper', shows: '晚饭以后' },
    { params: ESSAY, prepare: ({ world }) => void (ideaOf(world, 3).content = '晚饭以后') },
  ],
  ['GroupTopicSuper', [press('评论1'), type('评论内容', '好'), '评论'], { sends: { content: '好' } }],
  ['GroupVoteCommentSuper', [], { shows: '# 打卡要不要给奖励？ 跳跳的外婆爱听故事 要给奖励 2 10' }],
  ['GroupVoteCommentSuper', ['回复阿布', type('评论内容', '四岁'), '评论'], { shows: '回复 阿布 ： 四岁' }],
  ['GroupVoteCommentSuper', ['回复阿布', '评论2', type('评论内容', '好'), '评论'], { shows: '来自上海 好 果果' }],
]);

const write = (label: string, text: string) => settle(() => fireEvent.changeText(screen.getByLabelText(label), text));

/** The first of several. */
const tapFirst = (name: string) => settle(() => fireEvent.press(screen.getAllByRole('button', { name })[0]!), 500);

/** The second tap comes before the first one was answered. */
async function tapTwice(simulator: Simulator, name: string, path: string): Promise<void> {
  // The answer must be held before the first tap; otherwise it could arrive between the two, and
  // the second tap would no longer test anything.
  const answers = holdAnswers(simulator, path, 'POST');
  await tap(name);
  await tap(name);
  // Checked while the answer is still out: two taps, one request.
  expect(answers.count).toBe(1);
  await answers.end();
}

// Most writes here are tried twice, first refused and then accepted, to show that a refusal
// changes nothing and leaves the way open for another try.
test('a parent claims an award, votes, writes, answers a comment, and finds all of it again', async () => {
  const simulator = await openScreen('GroupCourseDetail', { uid: POEMS }, { scenario: 'award-waits' });
  const { world, phone } = simulator;
  await tap('查看更多');
  world.areWritesRefused = true;
  await tap('领取');
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
  world.areWritesRefused = false;
  await tapTwice(simulator, '领取', groupPaths.POST_GET_AWARD_COURSE);
  // The first toast is that of the refusal, so it is cut off before comparing.
  expect(phone.toasts.slice(1)).toEqual(['领奖成功!']);
  expect(screen.queryByRole('button', { name: '领取' })).toBeNull();
  await tap('返回');

  await tap('互动话题');
  await tap('打卡要不要给奖励？');
  world.areWritesRefused = true;
  await tap('要给奖励');
  // The side is still a button, so the refused vote wasn't drawn as cast.
  expect(screen.getByRole('button', { name: '要给奖励' })).toBeOnTheScreen();
  world.areWritesRefused = false;
  await tapTwice(simulator, '要给奖励', groupPaths.POST_ADD_IDEA);
  expect(screen.getByText('57%')).toBeOnTheScreen();
  // The vote for the first side makes it 58 of 101, which is 57.4 and shows as 57%.
  expect(topicIn(world, VOTE).options.map(({ voteCnt }) => voteCnt)).toEqual([58, 43]);

  await tap('问问宝宝的想法...');
  expect(screen.getByText('已选择"要给奖励”')).toBeOnTheScreen();
  await write('想法', '<b>星星</b>就够了');
  world.areWritesRefused = true;
  await tap('发布');
  // The refused text is still in the field, with its tags as typed.
  expect(screen.getByDisplayValue('<b>星星</b>就够了')).toBeOnTheScreen();
  world.areWritesRefused = false;
  await tapTwice(simulator, '发布', groupPaths.POST_ADD_IDEA);
  expect(phone.toasts.at(-1)).toBe('发表成功');
  expect(topicIn(world, VOTE).ideas).toHaveLength(24);
  // A family writes once per vote, so the invitation is gone after publishing.
  expect(screen.queryByText('问问宝宝的想法...')).toBeNull();

  await tapFirst('评论2');
  await tapFirst('回复果果');
  await write('评论内容', '四岁');
  world.areWritesRefused = true;
  await tap('评论');
  // The pattern is tied to the end of the text, so it would find the reply with its prefix too;
  // none may be listed after a refusal.
  expect(screen.queryByText(/四岁$/)).toBeNull();
  world.areWritesRefused = false;
  await tapTwice(simulator, '评论', groupPaths.POST_LEAVE_A_MESSAGE);
  expect(screen.getByText('回复 果果： 四岁')).toBeOnTheScreen();
  expect(screen.getByLabelText('评论内容')).toHaveDisplayValue('');

  // Once back from the comments to the topic, and once more to the list of topics.
  await tap('返回');
  await tap('返回');
  // The list of topics knows of the vote.
  expect(screen.getByText('57%')).toBeOnTheScreen();
  await tap('打卡要不要给奖励？');
  expect(screen.getByText('<b>星星</b>就够了')).toBeOnTheScreen();
  expect(screen.queryByText('问问宝宝的想法...')).toBeNull();
  // The label has gone from 2 to 3 comments, so the topic counts the reply that was written
  // before.
  await tapFirst('评论3');
  expect(screen.getByText('回复 果果： 四岁')).toBeOnTheScreen();
});

/**
 * Names the idea at position 1 of the article topic, the one that the like test looks up in the
 * world.
 */
const COMMENTS = { ...ESSAY, ideaId: ESSAY.topicId * 1000 + 1 };

// Both pages must treat a like alike, so the same steps run on each.
test.each([
  ['GroupTopicSuper', ESSAY],
  ['GroupVoteCommentSuper', COMMENTS],
])('on %s a like shows at once, goes again when it is refused, and counts once', async (route, params) => {
  const simulator = await openScreen(route, params, { scenario: 'writes-refused' });
  const { world, phone } = simulator;
  const likes = holdAnswers(simulator, groupPaths.POST_LIKE_IDEA);
  await tapFirst('点赞5');
  // The answer is still held here, so the 6 comes from the page itself. Comparing the whole list
  // with one button also proves that no other idea was marked.
  expect(screen.getAllByRole('button', { name: /^已点赞/ })).toEqual([screen.getByRole('button', { name: '已点赞6' })]);
  await likes.end();
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
  // After the refusal the like is taken back, and the count is 5 again for the next tap.
  expect(screen.queryByRole('button', { name: '已点赞6' })).toBeNull();

  world.areWritesRefused = false;
  await tapFirst('点赞5');
  // Pressing a liked idea only gives a message; the stored count below stays at 6 instead of
  // reaching 7.
  await tapFirst('已点赞6');
  expect(phone.toasts.slice(1)).toEqual(['点赞成功', '已经点赞了']);
  expect(ideaOf(world, 1).likeCnt).toBe(6);
});

test('both sides of a vote come by pages; a page that is missing can be asked for again', async () => {
  // Few have written for one of them.
  const prepare = ({ world }: Simulator) => {
    const topic = topicIn(world, VOTE);
    // Keeps the first ten ideas of either side and, after them, only those of side 0, which leaves
    // the sides unequal in length.
    topic.ideas = topic.ideas.filter(({ voteIndex }, index) => voteIndex === 0 || index < 10);
  };
  const { server } = await openScreen('GroupTopicSuper', VOTE, { scenario: 'next-page-fails', prepare });
  const countCards = () => screen.getAllByRole('button', { name: /点赞/ }).length;
  // A page asks for 10 of each side: here 10 of the longer one and the 5 that the shorter one has.
  expect(countCards()).toBe(15);
  await tap('加载更多');
  expect(countCards()).toBe(15);
  // A failed page mustn't look like the end of the list.
  expect(screen.queryByText('已经到底啦～')).toBeNull();
  // Emptied so that the check below sees the requests of the retry alone.
  server.requests.length = 0;
  await tap('加载失败，点击重试');
  // The retry repeats the offset of the page that failed, for both sides, even though one of them
  // has nothing left.
  expect(server.requests.map(({ query }) => [query.voteIndex, query.offset])).toEqual([
    ['0', '10'],
    ['1', '10'],
  ]);
  // The longer side adds its last 2 to the 15, and now the end mark is there.
  expect([countCards(), screen.queryByText('已经到底啦～')]).toEqual([17, expect.anything()]);
});

test('a long question shows its first lines until somebody wants to read all', async () => {
  await openScreen('GroupTopicSuper', VOTE);
  const text = () => screen.getByText(/^有的家庭/);
  // No real layout takes place in a test, so the height that makes the text count as long has to
  // be sent by hand.
  await settle(() => fireEvent(text(), 'layout', { nativeEvent: { layout: { height: 140 } } }));
  expect(text().props.numberOfLines).toBe(5);
  await tap('查看全部');
  // Without a `numberOfLines` the text is no longer cut.
  expect(text().props.numberOfLines).toBeUndefined();
});

test.each([
  ['a topic', 'GroupTopicSuper', ESSAY, '你家孩子最喜欢什么时候打卡？'],
  ['an idea', 'GroupVoteCommentSuper', COMMENTS, '我们是睡前听的'],
])('%s that could not be read is read again', async (_what, route, params, text) => {
  const { world } = await openScreen(route, params, { scenario: 'server-down' });
  // The server comes back only after the page has failed to load, so the text can come only from
  // the second try.
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getAllByText(new RegExp(text)).length).toBeGreaterThan(0);
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('ideas and comments are as long as 520 units, and a written idea is not lost by going back', async () => {
  const { world, phone } = await openScreen('GroupVoteSuper', { title: '发表观点', ...ESSAY, groupId: POEMS });
  expect(screen.getByRole('button', { name: '发布' })).toBeDisabled();
  // An emoji of this kind takes two units of a string's length, so 260 of them make 520, and one
  // more character makes 521.
  await write('想法', `${'😀'.repeat(260)}好`);
  expect(screen.getByText('521 / 520')).toBeOnTheScreen();
  await tap('发布');
  expect(screen.getByText('想法内容不能超过520个字符')).toBeOnTheScreen();
  await tap('知道了');
  // Going back with an unsent text asks first; choosing to continue stays on the page.
  await tap('返回');
  await tap('继续');
  await write('想法', '😀'.repeat(260));
  await tap('发布');
  expect(phone.toasts).toEqual(['发表成功']);
  // The new idea is stored at the front, at position 0, and exactly 520 units are accepted.
  expect(ideaOf(world, 0).content).toHaveLength(520);

  // Opens the comments in the same run, where an empty text and one of 521 units are both turned
  // down.
  await settle(() => phone.openEntry('group', 'GroupVoteCommentSuper', { ...COMMENTS, showInput: true }));
  await tap('评论');
  expect(phone.toasts.at(-1)).toBe('输入文字为空');
  await write('评论内容', 'a'.repeat(521));
  await tap('评论');
  expect(screen.getByText('评论内容不能超过520个字符')).toBeOnTheScreen();
});

test('what was written can be answered as soon as the server has named it', async () => {
  const simulator = await openScreen('GroupVoteCommentSuper', { ...COMMENTS, showInput: true });
  const { user } = simulator.world;
  // Holds only the reading of the list, not the writing, so the new comment can be seen before the
  // list has come back with it.
  const comments = holdAnswers(simulator, groupPaths.GET_IDEA_COMMENT_LIST, 'GET');
  await write('评论内容', '真好');
  await tap('评论');
  expect(screen.getByText('真好')).toBeOnTheScreen();
  // Shown already, but without a way to answer it.
  expect(screen.queryByRole('button', { name: `回复${user?.name}` })).toBeNull();
  await comments.end();
  await settle(() => fireEvent(screen.getByText('真好'), 'endReached'));
  // The next page is asked for at 20, with the new comment already in the list.
  expect(simulator.server.requests.at(-1)?.query.offset).toBe('20');
  await tap(`回复${user?.name}`);
  await write('评论内容', '是的');
  await tap('评论');
  expect(screen.getByText(`回复 ${user?.name}： 是的`)).toBeOnTheScreen();
});

// Two ways to lose a text: leaving before it was sent, and a write that the server took but whose
// answer didn't arrive.
test('a comment that wasn’t sent is not lost by going back; one whose answer was lost is there once', async () => {
  const simulator = await openScreen('GroupVoteCommentSuper', { ...COMMENTS, showInput: true });
  const count = () => ideaOf(simulator.world, 1).comments.length;
  const before = count();
  await write('评论内容', '真好');
  await tap('返回');
  await tap('继续');
  // Set after the draft was kept, so it concerns only the sending that follows.
  loseAnswers(simulator);
  await tap('评论');
  expect(screen.getByText('真好')).toBeOnTheScreen();
  expect(screen.getByLabelText('评论内容')).toHaveDisplayValue('');
  // Exactly one more: the lost answer neither dropped the comment nor led to a second one.
  expect(count()).toBe(before + 1);
});

// The same rule for ideas: the parent is told of success although the answer was lost, and the
// world holds one idea more, not two.
test('an idea whose answer was lost is written once', async () => {
  const simulator = await openScreen('GroupVoteSuper', { title: '发表观点', ...ESSAY, groupId: POEMS });
  const count = topicIn(simulator.world, ESSAY).ideas.length;
  await write('想法', '晚饭以后');
  loseAnswers(simulator);
  await tap('发布');
  expect(simulator.phone.toasts).toEqual(['发表成功']);
  expect(topicIn(simulator.world, ESSAY).ideas).toHaveLength(count + 1);
});

/*
 * Runs the comment screens against a simulated phone and server: the list, the form for writing
 * and the poster for sharing. A test opens a screen, taps by visible text or label, and then looks
 * at the toasts, the open layers and the requests that the server got. Failures are staged by
 * switching the server off, by mocking uploads and the album, or by holding and losing answers.
 * The two tables on stars check the score arithmetic alone, without a screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { getStarTypes, rateWithStar } from '@/domain/comments/starScore';
import { commonPaths } from '@/domain/shared/commonPaths';
import { DApplication } from '@/framework';
import { NOTHING_PICKED, type PickedFile } from '@/framework/host';
import { VLKNotification } from '@/framework/host/VLKNotification';
import type { Simulator } from '~simulator/createSimulator';
import { ok, refuse } from '~simulator/server/answers';
import { CLOSED, press, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

const BOOK = { uid: 3001 };
/**
 * The score is text here, whereas the body that is sent holds a number.
 */
const COMMENT = { ...BOOK, type: 'book', score: '6' };
/**
 * Exactly ten characters, the shortest text that the form accepts; a shorter one would break every
 * test that sends it.
 */
const TEXT = '宝宝特别喜欢这本书。';

// A row names the screen, the taps made on it and what must come of them: a request, an opened
// layer with its parameters, or toasts.
testErrands([
  ['BookCommentList', [press(/^点赞/, 2)], { to: '710202/like' }],
  ['BookCommentList', [press('回复3')], { opens: ['CommentDetail', { uid: '710202' }] }],
  ['BookCommentList', [press('图片3', 2)], { opens: ['CommonPhotoView', { index: 2 }] }],
  ['CommentShare', ['微信'], { opens: ['WeChatShare', { scene: 0 }] }],
  ['CommentShare', ['保存到相册', '返回'], { toasts: ['保存到相册成功'], opens: CLOSED }],
]);

const write = (text: string) => settle(() => fireEvent.changeText(screen.getByLabelText('评价内容'), text));

/**
 * The file name matters: the form labels a picture and its delete button with it, as in "1.jpg".
 */
const photo = (name: string) => ({ path: `/photos/${name}.jpg`, size: 1000 });

// A digit stands for one star: 0 is empty, 1 half and 2 full. Score 5 fills two stars and half of
// the third; 7.2 leaves the fourth at a half.
test.each([
  [0, '00000'],
  [1, '10000'],
  [5, '22100'],
  [7.2, '22210'],
  [10, '22222'],
])('the stars of score %d', (score, stars) => expect(getStarTypes(score).join('')).toBe(stars));

// Stars are counted from 0, so a tap on star 2 gives (2 + 1) * 2 = 6. A tap on the star that
// already ends the score exactly takes one point off: 2 becomes 1 and 10 becomes 9. From 1 or 9
// the same tap fills the half star.
test.each([
  [0, 2, 6],
  [2, 0, 1],
  [1, 0, 2],
  [5, 1, 4],
  [5, 2, 6],
  [10, 4, 9],
  [9, 4, 10],
])('score %i and a tap on star %i give %i', (score, star, next) => expect(rateWithStar(score, star)).toBe(next));

test('a like counts once', async () => {
  const { phone, server } = await openScreen('BookCommentList', BOOK);
  const likes = () => server.requests.filter(({ path }) => path.endsWith('/like')).length;
  // The pattern fits the label before and after the like, and the button is looked up anew on each
  // call because its label changes.
  const first = () => screen.getAllByLabelText(/^(已)?点赞\d/)[0]!;
  expect(first()).toHaveAccessibleName('点赞0');
  await settle(() => fireEvent.press(first()));
  expect(first()).toHaveAccessibleName('已点赞1');
  await wait(400);
  await settle(() => fireEvent.press(first()));
  // The second press is answered by a toast alone; the server still has a single like request.
  expect([phone.toasts, likes()]).toEqual([['点赞成功', '已点赞'], 1]);
});

test('the comments can be put in another order', async () => {
  const { server } = await openScreen('BookCommentList', BOOK);
  await tap('按赞');
  // The numbers are compared as text because they travel in the query. The offset is back at 0,
  // since a new order starts the list from its beginning.
  expect(server.requests.at(-1)?.query).toMatchObject({ order: 'thumbCnt', offset: '0', limit: '10' });
  expect(screen.getAllByLabelText(/^点赞\d/)[0]).toHaveAccessibleName('点赞30');
  expect(screen.getByRole('tab', { name: '按赞' })).toBeSelected();
});

test('the row for rating stays in sight, beside the list that scrolls', async () => {
  await openScreen('BookCommentList', BOOK);
  // The list has no label of its own, so it is found as the first element that listens to
  // scrolling.
  const list = screen.root!.queryAll(({ props }) => props.onScroll !== undefined)[0]!;
  const scrollTo = (y: number) => settle(() => fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y } } }));
  const rows = () => screen.getAllByText('轻点评价').length;
  // 230 is the last offset with one rating row; from 231 on a second one appears, which stays in
  // sight while the first scrolls away.
  await scrollTo(230);
  expect(rows()).toBe(1);
  await scrollTo(231);
  expect(rows()).toBe(2);
  // Both rows have a star with this label, so one must be chosen; the last is taken. Four full
  // stars make a score of 8.
  await settle(() => fireEvent.press(screen.getAllByLabelText('4星').at(-1)!));
  expect(screen.getByText('8分,好')).toBeOnTheScreen();
});

test('a comment with a picture is written, stands in the list and waits for its review', async () => {
  const { phone, server } = await openScreen('BookCommentList', BOOK);
  await tap('4星');
  expect(screen.getByText('8分,好')).toBeOnTheScreen();
  await write(TEXT);
  await tap('添加图片/视频');
  await tap('从手机相册选择图片');
  await tap('发表');

  expect(phone.toasts).toEqual(['发表成功!']);
  // Searched by method and path, because the comment need not be the last request once the list is
  // read again.
  const sent = server.requests.find(({ path, method }) => method === 'POST' && path.endsWith('/comments/book'));
  // The storage chooses the key, so only its type is fixed here.
  expect(sent?.body).toEqual({ score: 8, content: TEXT, file: [{ type: 'image', key: expect.any(String) }] });
  expect(screen.getByText(TEXT)).toBeOnTheScreen();
  expect(screen.getAllByText('审核中').length).toBeGreaterThan(0);
});

// Each row breaks one rule and keeps the other value valid: no score, no text, nine characters,
// and 601 where 600 are allowed.
test.each([
  ['评分不能为空', TEXT, 0],
  ['内容不能为空', '', 6],
  ['内容不能少于10个字符', '九个字符还不够长的', 6],
  ['内容不能超过600个字符', '长'.repeat(601), 6],
])('a comment is not sent: %s', async (problem, text, score) => {
  const { server } = await openScreen('MakeComment', { ...COMMENT, score });
  await write(text);
  await tap('发表');
  expect(screen.getByText(problem)).toBeOnTheScreen();
  // The message alone isn't enough: no request may have gone to the address for comments either.
  expect(server.requests.some(({ path }) => path.endsWith('/comments/book'))).toBe(false);
});

test('an upload that fails keeps the text and the other pictures, and can be repeated', async () => {
  const { host, server } = await openScreen('MakeComment', COMMENT);
  const { transfer } = host.phone;
  // Kept before the spy replaces the method, so that the first mocked call can still do the real
  // upload.
  const send = transfer.upload.bind(transfer);
  // The first upload succeeds and the second fails. Later calls fall through to the real method,
  // which lets the repeated upload succeed.
  const upload = jest
    .spyOn(transfer, 'upload')
    .mockImplementationOnce(send)
    .mockRejectedValueOnce(new Error('offline'));
  // Photo "a" is picked twice but uploaded once: three picks lead to two uploads.
  jest.spyOn(host.phone.mediaPicker, 'openLibrary').mockResolvedValue([photo('a'), photo('b'), photo('a')]);
  await write(TEXT);
  await tap('添加图片/视频');
  await tap('从手机相册选择图片');
  expect(upload).toHaveBeenCalledTimes(2);
  expect(screen.getAllByText('上传失败')).toHaveLength(1);

  // One failed picture holds the whole comment back; it isn't sent without that picture.
  await tap('发表');
  expect(screen.getByText('有资源没有上传完成!请删除或者重新上传')).toBeOnTheScreen();
  await tap('知道了');
  await tap('重新上传');
  expect(screen.queryByText('上传失败')).toBeNull();
  await tap('发表');
  // Both pictures go along, the one that came at first and the one that was repeated.
  expect(server.requests.at(-1)?.body).toMatchObject({ content: TEXT, file: [{ type: 'image' }, { type: 'image' }] });
});

test('a film that the phone still converts keeps the comment back, until it has come or is taken out', async () => {
  const { host, server } = await openScreen('MakeComment', COMMENT);
  const open = jest.spyOn(host.phone.mediaPicker, 'openLibrary');
  // Picks a film that the phone hasn't handed over yet, and returns the function that delivers it.
  // The caller thus decides what happens in between.
  const pickFilm = async () => {
    let handOver = (_film: PickedFile) => {};
    // A promise runs its executor at once, so handOver is already the real resolver when the taps
    // begin.
    open.mockReturnValueOnce(new Promise((resolve) => (handOver = resolve)));
    await tap('添加图片/视频');
    await tap('从手机相册选择视频');
    return () => settle(() => handOver({ path: '/films/a.mp4', size: 1000 }));
  };
  await write(TEXT);
  const handOverLate = await pickFilm();
  await tap('发表');
  expect(screen.getByText('有资源没有上传完成!请删除或者重新上传')).toBeOnTheScreen();
  await tap('知道了');
  await tap('删除视频');
  // The film arrives after its entry was deleted. It must not come back, neither as being
  // processed nor under its name.
  await handOverLate();
  expect([screen.queryByText('处理中'), screen.queryByLabelText('a.mp4')]).toEqual([null, null]);

  // The inner await picks the film, the outer one delivers it at once, so the comment can now be
  // sent.
  await (await pickFilm())();
  await tap('发表');
  expect(server.written.at(-1)?.body).toMatchObject({ file: [{ type: 'video' }] });
});

test('a photo that finds no room on the phone is told, and nothing stands for it', async () => {
  const { host, phone } = await openScreen('MakeComment', COMMENT);
  const open = jest.spyOn(host.phone.mediaPicker, 'openLibrary');
  // Leaving the album without a choice also arrives as a rejection, but must stay silent. Two
  // failures therefore lead to one toast, that of the full storage.
  for (const failure of [NOTHING_PICKED, new Error('No space left on device')]) {
    open.mockRejectedValueOnce(failure);
    await tap('添加图片/视频');
    await tap('从手机相册选择图片');
  }
  expect(phone.toasts).toEqual(['照片或视频读取失败，请检查手机存储空间']);
  expect(screen.queryByText('处理中')).toBeNull();
});

test('a file that the storage has not named counts as failed', async () => {
  const { host } = await openScreen('MakeComment', COMMENT);
  // The upload itself resolves, but its answer is an empty object without a key, and a comment
  // can't refer to such a file.
  jest.spyOn(host.phone.transfer, 'upload').mockResolvedValue('{}' as never);
  await tap('添加图片/视频');
  await tap('从手机相册选择图片');
  expect(screen.getByText('上传失败')).toBeOnTheScreen();
});

test('another book takes the place of the recommended one at once, whatever the server says', async () => {
  const { world, server } = await openScreen('MakeComment', { ...COMMENT, isRecommend: true, bookListId: 1 });
  await tap('推荐的绘本 更换');
  await fireEvent.changeText(screen.getByLabelText('搜索'), '小火车');
  await settle(() => fireEvent(screen.getByLabelText('搜索'), 'submitEditing'));
  // The server is down just while the book is chosen, which proves that the form shows the new
  // book without waiting for an answer.
  world.isServerDown = true;
  await tap('小火车出发 8');
  world.isServerDown = false;
  expect(screen.getByText('小火车出发 8')).toBeOnTheScreen();
  expect(screen.queryByText(/恐龙睡着了/)).toBeNull();
  await wait(400);
  await write(TEXT);
  await tap('发表');
  // The book is named in the query, not in the body.
  expect(server.requests.at(-1)).toMatchObject({ method: 'POST', query: { bookId: '7188' } });
});

test('too many pictures are refused together', async () => {
  const { host, phone } = await openScreen('MakeComment', COMMENT);
  // One more than the limit of six. The mocked album ignores maxFiles, so the form has to count
  // for itself.
  const pictures = Array.from({ length: 7 }, (_, index) => photo(String(index)));
  const openLibrary = jest.spyOn(host.phone.mediaPicker, 'openLibrary').mockResolvedValue(pictures);
  await tap('添加图片/视频');
  await tap('从手机相册选择图片');
  expect(openLibrary).toHaveBeenCalledWith(expect.objectContaining({ maxFiles: 6, mediaType: 'photo' }));
  // None of the seven is taken: there is one toast, and no upload begins.
  expect(phone.toasts).toEqual(['上传文件不能超过6个，请重新选择']);
  expect(screen.queryByText('上传中')).toBeNull();
});

test('a full set of pictures stays when the album was opened once more before they came', async () => {
  const { host, phone } = await openScreen('MakeComment', COMMENT);
  let handOver = (_pictures: PickedFile[]) => {};
  let leave = (_reason: unknown) => {};
  // The answers are used in the order of the picks: the first opening will deliver pictures, the
  // second will end without a choice.
  jest
    .spyOn(host.phone.mediaPicker, 'openLibrary')
    .mockReturnValueOnce(new Promise((resolve) => (handOver = resolve)))
    .mockReturnValueOnce(new Promise((_, reject) => (leave = reject)));
  for (let pick = 0; pick < 2; pick++) {
    await tap('添加图片/视频');
    await tap('从手机相册选择图片');
  }
  await settle(() => handOver(Array.from({ length: 6 }, (_, index) => photo(String(index)))));
  // The second album closes after the six have come. That must neither take pictures away nor
  // raise the toast about too many files.
  await settle(() => leave(NOTHING_PICKED));
  expect([phone.toasts, screen.getAllByLabelText(/^删除\d/).length]).toEqual([[], 6]);
  await tap('删除1.jpg');
  expect([screen.queryByLabelText('1.jpg'), screen.getAllByLabelText(/^\d.jpg/).length]).toEqual([null, 5]);
  // With 1.jpg gone the order is 0, 2, 3, 4, 5, so 3.jpg opens at index 2. An index kept from
  // before the deletion would be 3.
  await tap('3.jpg');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'CommonPhotoView', params: { index: 2 } });
});

test('a comment that could not be sent stays as it is, and is not lost by leaving', async () => {
  const { world, phone, backButton } = await openScreen('MakeComment', COMMENT);
  await write(TEXT);
  world.isServerDown = true;
  await tap('发表');
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境']);
  // After a failed sending the form still counts as edited, so going back asks first.
  await settle(() => backButton.press());
  expect(screen.getByText('确定要放弃编辑吗?')).toBeOnTheScreen();
  await tap('取消');
  expect(screen.getByLabelText('评价内容')).toHaveDisplayValue(TEXT);
  // Without text or pictures there is nothing to lose: the form closes unasked, although the score
  // of 6 is still set.
  await write('');
  await settle(() => backButton.press());
  expect(phone.getScreen().layers).toHaveLength(0);
});

test('a comment that is being sent can’t be given up', async () => {
  const simulator = await openScreen('MakeComment', COMMENT);
  await write(TEXT);
  // Holds back the answer to the POST, so that the back button is pressed while the comment is
  // under way.
  const answers = holdAnswers(simulator, '/comments/book', 'POST');
  await tap('发表');
  await settle(() => simulator.backButton.press());
  expect(screen.queryByText('确定要放弃编辑吗?')).toBeNull();
  // Only now does the answer come; the form has stayed and reports success.
  await answers.end();
  expect(simulator.phone.toasts).toEqual(['发表成功!']);
});

// The server stores the comment but its answer gets lost, so the phone sees a failure. The second
// tap must find the stored comment and report success without writing again, whether the comment
// is already published or not.
test.each([false, true])('a comment whose answer was lost is written once (published: %s)', async (canReply) => {
  const simulator = await openScreen('MakeComment', COMMENT);
  // Bound before the method is replaced; otherwise the new one would call itself without end.
  const request = simulator.server.request.bind(simulator.server);
  // Goes through JSON text to change canReply wherever it stands in an answer, however deep.
  simulator.server.request = async (...sent) =>
    JSON.parse(
      JSON.stringify(await request(...sent)).replaceAll('"canReply":false', `"canReply":${canReply}`),
    ) as object;
  await write(TEXT);
  // Nor can the list be read at once.
  loseAnswers(simulator, 1);
  await tap('发表');
  await tap('发表');
  // Two taps, two different toasts, but one write on the server.
  expect([simulator.phone.toasts, simulator.server.writes]).toEqual([['网络超时，请检查网络环境', '发表成功!'], 1]);
});

test('pictures without a text are not lost by leaving either', async () => {
  const { host, phone, backButton } = await openScreen('MakeComment', COMMENT);
  jest.spyOn(host.phone.mediaPicker, 'openLibrary').mockResolvedValue([photo('a')]);
  await tap('添加图片/视频');
  await tap('从手机相册选择图片');
  await settle(() => backButton.press());
  expect(screen.getByText('确定要放弃编辑吗?')).toBeOnTheScreen();
  await tap('确定');
  expect(phone.getScreen().layers).toHaveLength(0);
});

test('a list that could not be loaded is no empty list', async () => {
  const { world } = await openScreen('BookCommentList', BOOK, { scenario: 'server-down' });
  // This text belongs to a list that is really empty; showing it after a failure would claim that
  // nobody has commented.
  expect(screen.queryByText('点击评论，轻松赚钱Vel币')).toBeNull();
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('23人评价')).toBeOnTheScreen();
});

test('the comments are read as soon as the phone has its network again', async () => {
  const { world } = await openScreen('BookCommentList', BOOK, { scenario: 'server-down' });
  world.isServerDown = false;
  // Stands for the phone's notice of a changed network. Nobody taps the button for reloading.
  await settle(() => void DApplication.emit(VLKNotification.HANDLE_NET_INFO_CHANGE_NOTIFY, { type: 'wifi' }));
  expect(screen.getByText('23人评价')).toBeOnTheScreen();
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('ratings that could not be loaded beside the comments can be asked for again', async () => {
  // The handler reads this at each request, so switching it later changes the next answer. Only
  // the ratings fail; the comments load as usual.
  let isDown = true;
  // The five levels add up to the total: 1 + 2 + 3 + 7 + 10 = 23.
  const summary = { showScore: true, totalComment: 23, avgScore: 8.1, canComment: true, levelScores: [1, 2, 3, 7, 10] };
  const prepare = ({ server }: Simulator) =>
    server.on('GET', commonPaths.GET_COMMENT_SUMMARY, () => (isDown ? refuse(500, '服务器忙') : ok(summary)));
  await openScreen('BookCommentList', BOOK, { prepare });
  isDown = false;
  await tap('加载失败，点击重试');
  expect(screen.getByText('23人评价')).toBeOnTheScreen();
});

test('the poster shows the whole comment and goes to WeChat', async () => {
  const { phone, reports } = await openScreen('CommentShare', { uid: 300105, resourceId: 3001, type: 'book' });
  expect(screen.queryByText('审核中')).toBeNull();
  // The QR code appears late, so the test waits for it before the poster is shared.
  await screen.findByLabelText('二维码');
  await tap('朋友圈');
  const layer = phone.getScreen().layers.at(-1);
  // Scene 1 is the circle of friends; the chat with "微信" has scene 0. What is sent is the picture
  // made of the view.
  expect(layer).toMatchObject({ code: 'WeChatShare', params: { scene: 1, content: { path: '/cache/view.png' } } });
  expect(reports.filter(({ name }) => name === 'trackClick')[0]?.args.at(-1)).toMatchObject({
    scene: { id: 1, title: '分享给朋友圈' },
  });
});

test('comments are reloaded when one was sent on the same thing, whatever form its id has', async () => {
  const { server } = await openScreen('BookCommentList', BOOK);
  // Counted after opening, so that only requests caused by the events make a difference.
  const count = server.requests.length;
  await settle(() => DApplication.emit('EventCommentDidSend', { type: 'book', uid: '3002' }));
  expect(server.requests).toHaveLength(count);
  // The id comes as text while the screen was opened with the number 3001; a strict comparison
  // would miss it.
  await settle(() => DApplication.emit('EventCommentDidSend', { type: 'book', uid: '3001' }));
  expect(server.requests).toHaveLength(count + 2);
});

/*
 * Checks what a version that must be bought may and may not do: be pushed to the device, switched
 * to or collected. It also checks that a purchase on a page of the host, or just a look at the
 * price, leaves the app's page in the right state. The tests share one book, opened through
 * open(), which also gives them a way to see which requests went out.
 */
import { screen } from '@testing-library/react-native';
import { booksOf } from '~simulator/areas/books/catalogue';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { bookPaths } from '../../api/bookPaths';

/** Of its versions only the one in Cantonese has to be bought first. */
const BOOK = 7101;
const TITLE = '小熊的一天';
/**
 * 71010, 71011 and 71012: the ids by which the tests tell the versions apart.
 */
const tracks = { zh: BOOK * 10, en: BOOK * 10 + 1, yue: BOOK * 10 + 2 };

/**
 * Sets the version the book stands at before the page loads it.
 */
async function open(routeName: string, lang = 'zh') {
  const simulator = await openScreen(
    routeName,
    { bookId: BOOK },
    { prepare: ({ world }) => void Object.assign(booksOf(world).find(({ uid }) => uid === BOOK)!, { lang }) },
  );
  const collectTracksToAlbum = jest.fn();
  // Replaces the host's method after the page has opened but before a test presses anything, so
  // the calls that follow land in the mock.
  Object.assign(simulator.native.VLKNativePlugin, { collectTracksToAlbum });
  const isAsked = (path: string) => simulator.server.requests.some((request) => request.path.endsWith(path));
  return { ...simulator, collectTracksToAlbum, isAsked };
}

async function choose(button: string, version: string, confirm: string): Promise<void> {
  await tap(button);
  await tap(version);
  await tap(confirm);
}

test('the device plays a locked version only once it was bought', async () => {
  await open('CartoonbookDetail');
  await choose('推送设备', '粤语版', '立即播放');
  expect(screen.queryByText('确定要推送内容到设备吗？')).toBeNull();
  expect(screen.getByText('去解锁')).toBeTruthy();
  await tap('取消');
  await choose('推送设备', '英文版', '立即播放');
  expect(screen.getByText('确定要推送内容到设备吗？')).toBeTruthy();
});

test('a book is not switched to a locked version', async () => {
  // The placeholder is filled in because isAsked compares the end of the real path.
  const path = bookPaths.BOOK_LANGUAGE_CHANGE.replace('{bookId}', String(BOOK));
  const { isAsked, phone } = await open('BookGrindEar');
  await choose(`切换${TITLE}的语言`, '粤语版', '确定');
  // Checked before the switch to English, which does send this request.
  expect(isAsked(path)).toBe(false);
  expect(screen.getByText('去解锁')).toBeTruthy();
  await tap('取消');
  await choose(`切换${TITLE}的语言`, '英文版', '确定');
  expect(phone.toasts).toEqual(['切换成功']);
  screen.getByText('英文版');
});

test('only the versions that the family may use are collected', async () => {
  const { collectTracksToAlbum } = await open('BookGrindEar');
  // This press starts the choosing; the one after the tick confirms it.
  await tap('收藏');
  await tap(`选择${TITLE}`);
  await tap('收藏');
  // One call with two tracks: 71012, the locked one, is left out without holding up the others.
  expect(collectTracksToAlbum.mock.calls).toEqual([[[tracks.zh, tracks.en]]]);
});

test('a book that stands at a locked version is not pushed', async () => {
  const { isAsked, phone } = await open('BookGrindEar', 'yue');
  await tap('推送');
  await tap(`选择${TITLE}`);
  await tap('推送Velko播放');
  // The tracks aren't even asked for; the toast is the answer to the push.
  expect(isAsked(bookPaths.BOOK_TRACKS)).toBe(false);
  expect(phone.toasts).toEqual(['所选绘本没有可播放的音频']);
});

test('what was bought on a page of the host can be heard after the return, whatever is wished for meanwhile', async () => {
  const simulator = await open('CartoonbookDetail');
  const { world, phone } = simulator;
  await tap('解锁粤语版');
  await tap('去解锁');
  // Stands for the purchase: the world now has no version of the book left to buy.
  for (const language of booksOf(world).find(({ uid }) => uid === BOOK)!.languages) {
    Object.assign(language, { enablePurchase: false });
  }
  // Holds the reading that follows the return, so that the wish is made while it is under way. The
  // late answer must bring the unlocked version without undoing the wish.
  const reads = holdAnswers(simulator, bookPaths.BOOK_DETAIL);
  await settle(() => phone.close());
  await tap('加入心愿');
  await reads.end();
  expect(screen.getByRole('button', { name: '试听粤语版' })).toBeTruthy();
  expect(screen.getByRole('button', { name: '移除心愿' })).toBeTruthy();
});

test('whoever looks at a price keeps the books that were chosen', async () => {
  const { phone } = await open('BookGrindEar');
  await tap('推送');
  await tap(`选择${TITLE}`);
  await choose(`切换${TITLE}的语言`, '粤语版', '确定');
  await tap('去解锁');
  await settle(() => phone.close());
  // The count of chosen books is still 1 after the trip to the host's page.
  expect(screen.getByText('已选择(1)本')).toBeTruthy();
});

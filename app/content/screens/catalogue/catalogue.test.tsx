import { screen } from '@testing-library/react-native';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { bookPaths } from '../../api/bookPaths';

test('new books are asked for with every filter, which an outage only delays', async () => {
  const { server, world } = await openScreen('BookLatest', {}, { scenario: 'server-down' });
  const lastQuery = () => server.requests.findLast(({ path }) => path.endsWith(bookPaths.BOOK_LATEST))?.query;
  world.isServerDown = false;
  await tap('重新加载');
  await tap('4-6岁');
  expect(lastQuery()).toMatchObject({ type: 'touch', offset: '0', 'filter:age': '2', 'filter:lang': '0' });
  await tap('声动翻读');
  expect(lastQuery()).toMatchObject({ type: 'audio', 'filter:age': '0' });
});

test('a category opened from another area, with records as texts, begins with the chosen kind', async () => {
  const [first, chosen] = [
    { uid: 7600, name: '友谊' },
    { uid: 7601, name: '勇气' },
  ];
  const { server } = await openScreen('BookClassifyDetail', {
    subCategories: JSON.stringify([first, chosen]),
    selectItem: JSON.stringify(chosen),
  });
  expect(server.requests.at(-1)?.path).toContain('7601');
});

test('who signs in from a book can put it on the wish list', async () => {
  await openScreen('CartoonbookDetail', { bookId: 7101 }, { scenario: 'signed-out' });
  expect(screen.queryByText('加入心愿')).toBeNull();
  await tap('我要纠错');
  await tap('糖糖妈妈  13800001001');
  expect(screen.getByText('加入心愿')).toBeTruthy();
});

/*
 * Opens the page of bought items against the simulated server and checks both what it shows and
 * which requests it sends. The ledger of the simulated world is the source of the trades, so a
 * test can buy something while the page is open and see whether it turns up.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { tellPages } from '@/framework/loading/pageNews';
import { storePaths } from '@/store/api/paths';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import { SOLD_ALBUM } from '~simulator/areas/store/storeArea';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

testErrands([
  [
    'PayRecord',
    [],
    { shows: '订单编号:2026110620300001 2026年11月06日 Velko会员月卡 250Vel币' },
    { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) },
  ],
]);

test('what was bought stands in its category, with its price or what took its place, and leads there', async () => {
  const { world, phone, server } = await openScreen('PayRecord');
  expect(screen.getAllByText('Velko会员月卡').length).toBeGreaterThan(5);
  expect(server.requests.at(-1)?.query).toMatchObject({ cat: '', offset: '0', limit: '10' });
  await tap('专辑和听单');
  expect(screen.getByText('呀，木有找到内容～')).toBeOnTheScreen();

  const album = { type: 'album', uid: SOLD_ALBUM, icon: '' };
  // Bought after the category was seen empty, so the album shows only if coming back reads the
  // list again.
  ledgerOf(world).buy({ ...album, name: '海边的故事', totalFee: 190 });
  ledgerOf(world).buy({ ...album, uid: 4506, name: '山里的故事', totalFee: 0 });
  await tap('全部');
  await tap('专辑和听单');
  expect(screen.getByText('190Vel币')).toBeOnTheScreen();
  // The second album cost 0 and shows its remark instead.
  expect(screen.queryByText('0Vel币')).toBeNull();
  // One request for the first visit and one for the second.
  expect(server.requests.filter(({ query }) => query.cat === 'album')).toHaveLength(2);
  await tap('海边的故事，190Vel币');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'AlbumDetail', params: { uid: SOLD_ALBUM } });
});

test('what the page reads again by itself leaves the parent at the same place', async () => {
  const { server } = await openScreen('PayRecord');
  // Loads the second page, so two pages have to be read again later.
  await settle(() => fireEvent(screen.getAllByText('Velko会员月卡')[0]!, 'endReached'));
  const count = server.requests.length;
  await settle(() => tellPages('doubt'));
  // Looks only at requests sent after the news. Those without an offset drop out, and the rest
  // must cover both pages in order, 0 and 10, or the list would become shorter under the parent.
  const offsets = server.requests.slice(count).flatMap(({ query }) => query.offset ?? []);
  expect(offsets).toEqual(['0', '10']);
});

test('without categories all records are there', async () => {
  await openScreen(
    'PayRecord',
    {},
    { prepare: ({ server }) => server.on('GET', storePaths.GET_PAY_TRADES_CATS, () => ({ errCode: 0 })) },
  );
  expect(screen.getAllByText('Velko会员月卡').length).toBeGreaterThan(5);
  // The only tab has no name, so there is no bar.
  expect(screen.queryByText('全部')).toBeNull();
});

test('a new user is shown the categories', async () => {
  const { phone } = await openScreen('PayRecord', {}, { scenario: 'novice-guides' });
  // The guide doesn't appear at once.
  await wait(600);
  expect(phone.getScreen().guide?.steps).toMatchObject([{ imageName: 'guide_pay_records' }]);
  await settle(() => phone.getScreen().guide?.onDone());
  expect(phone.toasts).toEqual(['你已经学会啦！']);
});

import { fireEvent, screen } from '@testing-library/react-native';
import { blackListOf } from '~simulator/areas/content/blackList';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { contentPaths } from '../../api/paths';
import { findRadio, RadioCategory } from '../../records/RadioCategory';

const CATEGORIES = RadioCategory.entitysWithArray([
  { uid: 1, radios: [{ uid: 11 }, { uid: 12 }] },
  { uid: 2, radios: [{ uid: 21 }, { uid: 22 }, { uid: 23 }] },
]);

test.each([
  [undefined, 23, 1, 2],
  ['2', '22', 1, 1],
  [2, 11, 1, 0],
  [9, 23, 0, 0],
  [undefined, undefined, 0, 0],
])('asked for category %s and radio %s, the screen opens at %i and %i', (category, radio, ...places) => {
  expect(Object.values(findRadio(CATEGORIES, category, radio))).toEqual(places);
});

test('a radio plays all its tracks, or begins with the pressed one', async () => {
  const { native } = await openScreen('RadioCategories', { radioId: 12 });
  await settle();
  expect(screen.getByText('雨声和摇篮曲')).toBeTruthy();
  const play = jest.spyOn(native.VLKNativePlugin, 'doOpenNativePlayerCenter');
  await tap('播放雨声和摇篮曲');
  expect(play.mock.calls[0]?.[0]).toMatchObject({ isOpen: false });
  expect(play.mock.calls[0]?.[0].tracks.length).toBe(100);
});

test('a search pages through the results of the text that was submitted', async () => {
  const { server } = await openScreen('SearchResult', { keywords: ' 恐龙 ' });
  await tap('查看全部专辑');
  const asked = server.requests
    .filter(({ path }) => path.includes(contentPaths.GET_SEARCH_SOURCE))
    .map(({ query: { keyword, type, offset } }) => [keyword, type, offset]);
  expect(asked).toEqual([
    ['恐龙', undefined, undefined],
    ['恐龙', 'album', '0'],
  ]);
  expect(screen.getByText(/为您找到\d+个相关资源/)).toBeTruthy();
});

test('an album that leaves the black list is gone from it for good', async () => {
  const { world } = await openScreen('AlbumBlackList');
  const before = blackListOf(world).length;
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '移除' })[0]!));
  expect(blackListOf(world).length).toBe(before - 1);
});

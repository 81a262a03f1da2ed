import { answer } from '~simulator/server/Refusal';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { edifyPaths } from '../../api/paths';

const TRACKS = Array.from({ length: 450 }, (_, index) => ({ uid: index + 1, name: `音频${index + 1}` }));

test('a whole album but for one track becomes a course, however little of it has been loaded', async () => {
  const { server } = await openScreen(
    'EdifyCollectionAlbumDetail',
    { albumId: 4505 },
    {
      prepare: ({ server }) =>
        server.on(
          'GET',
          edifyPaths.GET_EDIFY_ALBUM_RESOURCE_LIST,
          answer(({ query }) => {
            const offset = Number(query.offset);
            return { datas: TRACKS.slice(offset, offset + Number(query.limit)) };
          }),
        ),
    },
  );
  await tap('全选');
  await tap('音频2');
  await tap('加入熏听');
  await settle();
  const removals = server.requests.filter(({ path }) => path.endsWith(edifyPaths.POST_EDIFY_CONTENTS_REMOVE));
  expect(removals.map(({ body }) => body)).toMatchObject([{ datas: [{ contentId: 2 }], forceRestart: false }]);
});

test('an album is asked for by its own id, also where that is too long for a number', async () => {
  const albumId = '1234567890123456789';
  const { server } = await openScreen('EdifyCollectionAlbumDetail', { albumId });
  expect(JSON.stringify(server.requests)).toContain(albumId);
});

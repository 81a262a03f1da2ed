/*
 * Answers the requests for albums: lists by type, albums by their ids, and a search. The
 * favourites are remembered for each world, while uploads and recordings come from the fixed
 * ALBUMS and are left out when the world is empty. Lists and search results go through the same
 * paging; the lookup by ids returns its finds whole.
 */
import { albumCalls, albumPaths } from '@/domain/albums/albumCalls';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { GuardApi } from '@/guard/api/GuardApi';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { tracks } from '../../world/plays';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';

/**
 * Forty-two favourites run through these six kinds in turn, which makes seven volumes of each:
 * index 6 is the first kind again, as volume 2.
 */
const KINDS = ['睡前故事', '国学启蒙', '英文儿歌', '科普百科', '成语故事', '名曲欣赏'];

/** What the family has listened to. */
export const heard = [...new Map(tracks.map(({ album }) => [album.albumId, album])).values()].map(
  ({ albumId: uid, name, coverUrl }, index) => ({
    uid,
    name,
    coverUrl,
    trackCnt: 4 + index,
    playCnt: 12_400 * (index + 1),
  }),
);

/**
 * Ids count up from the first one, so the ranges must stay apart: 42 names from 4201 end at 4242,
 * below 4301. The counts follow from the index and are the same on every load.
 */
const series = (firstUid: number, names: string[]) =>
  names.map((name, index) => ({
    uid: firstUid + index,
    name,
    // The volumes of a series look the same.
    coverUrl: samplePicture('album', name.split(/[·，]/)[0]!),
    trackCnt: 6 + ((index * 7) % 40),
    playCnt: (index * 2713) % 24_000,
    likeCnt: (index * 37) % 900,
  }));

/** What the family has collected, uploaded and recorded. */
export const ALBUMS: Record<string, ReturnType<typeof series>> = {
  favorites: [
    ...heard.map((album) => ({ ...album, likeCnt: 86 })),
    ...series(
      4201,
      Array.from(
        { length: 42 },
        (_, index) => `${KINDS[index % KINDS.length]}·第${Math.floor(index / KINDS.length) + 1}辑`,
      ),
    ),
  ],
  CLOUD_ALBUM: series(4301, [
    '妈妈录的睡前故事',
    '幼儿园儿歌合集',
    '外公讲的老故事，每个都很长很长，讲完一个就该睡觉了',
  ]),
  RECORDING_STORY: series(4401, ['糖糖讲故事']),
};

/** The latest first. */
export const favouritesOf = remember(({ isEmpty }) => (isEmpty ? [] : [...ALBUMS.favorites!]));

/**
 * The remembered favourites come last so that they replace those of ALBUMS; in the other order,
 * changes made to them would not be seen.
 */
const ofFamily = (world: World): typeof ALBUMS => ({
  ...(!world.isEmpty && ALBUMS),
  favorites: favouritesOf(world),
});

export function answerAlbums(server: SimulatedServer): void {
  const { world } = server;
  // Offset and limit arrive as text. With 42 rows, offset 30 and limit 30 give the last twelve,
  // isOver true and nextOffset 60; the next offset may lie beyond the end.
  const page = <Row>(rows: Row[], { offset = '0', limit = '30' }: Record<string, string>) => {
    const end = Number(offset) + Number(limit);
    // Nobody has counted what there is nothing of.
    if (rows.length === 0) return { isOver: false, nextOffset: end };
    return { datas: rows.slice(Number(offset), end), isOver: end >= rows.length, nextOffset: end };
  };
  // An unknown type counts as an empty list. A search without a key matches every name.
  server
    .on(
      'GET',
      albumPaths.GET_ALBUMS_LIST_BY_TYPE,
      answerTo(albumCalls.getAlbumListBy, ({ query }) => page(ofFamily(world)[query.type ?? ''] ?? [], query)),
    )
    .on(
      'GET',
      guardPaths.GET_ALBUMS_BY_UIDS,
      answer(({ query: { uids = '' } }) => {
        // Looks in ALBUMS whatever the world holds. The answer keeps the order of the ids asked
        // for, and unknown ones drop out.
        const all = Object.values(ALBUMS).flat();
        return uids.split(',').flatMap((uid) => all.find((album) => String(album.uid) === uid) ?? []);
      }),
    )
    .on(
      'GET',
      guardPaths.GET_ENTRANCE_ALBUM_SEARCH,
      answerTo(GuardApi.getOnSearchAlbum, ({ query }) =>
        page(
          Object.values(ofFamily(world))
            .flat()
            .filter(({ name }) => name.includes(query.key ?? '')),
          query,
        ),
      ),
    );
}

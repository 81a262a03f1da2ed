/*
 * Answers the requests that list, create, rename and delete album tags, and those that read or
 * change the albums under a tag. The tags live in one list remembered for the world, which the
 * handlers edit in place, so a later request sees the change. A tag stores album ids alone; the
 * albums are looked up when they are asked for. Requests that can't be met end in a thrown
 * Refusal.
 */
import { AlbumApi } from '@/content/api/AlbumApi';
import { contentPaths } from '@/content/api/contentPaths';
import { FAVOURITES } from '@/content/records/AlbumTag';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { remember } from '../../world/remember';
import { findAlbum } from './catalogue';

interface Tag {
  uid: number;
  name: string;
  type: string;
  albumIds: number[];
}

const tagsOf = remember(({ isEmpty }): Tag[] =>
  isEmpty
    ? []
    : [
        { uid: 1, name: '睡前听', type: FAVOURITES, albumIds: [4101, 4103, 4201] },
        { uid: 2, name: '路上听的英文儿歌', type: FAVOURITES, albumIds: [4102] },
        { uid: 3, name: '等长大一点再听', type: FAVOURITES, albumIds: [] },
        { uid: 4, name: '家里人录的', type: 'CLOUD', albumIds: [4301, 4303] },
      ],
);

export function answerAlbumTags(server: SimulatedServer): void {
  const all = () => tagsOf(server.world);
  // Number lets ids from the path, which are text, match the stored ones. A missing tag throws, so
  // callers can use the result without a check.
  const find = (uid: unknown): Tag => {
    const tag = all().find((known) => known.uid === Number(uid));
    if (!tag) throw new Refusal('标签不存在');
    return tag;
  };
  // A name must be unique within its type, so a favourites tag and a cloud tag may share one. When
  // renaming, the tag's own uid is left out of the comparison, so keeping the same name is
  // accepted; when creating, no uid is given and each tag of the type counts.
  const checkName = (name: string, type: string, uid?: number) => {
    const isTaken = all().some((tag) => tag.type === type && tag.name === name && tag.uid !== uid);
    if (isTaken) throw new Refusal('标签名称已存在');
  };
  server
    .on(
      'GET',
      contentPaths.GET_ALBUM_TAGS,
      answer(({ query }) =>
        all()
          .filter(({ type }) => type === query.type)
          .map(({ uid, name, albumIds }) => ({ uid, name, resCnt: albumIds.length })),
      ),
    )
    .on<{ name: string; type: string }>(
      'POST',
      contentPaths.POST_ALBUM_TAG,
      answer(({ body: { name, type } }) => {
        checkName(name, type);
        // One above the highest uid: the four sample tags lead to 5. The 0 covers an empty list,
        // where Math.max would otherwise give -Infinity; the first tag then gets 1.
        all().push({ uid: Math.max(0, ...all().map(({ uid }) => uid)) + 1, name, type, albumIds: [] });
      }),
    )
    .on<{ name: string }>(
      'POST',
      contentPaths.POST_ALBUM_TAG_NAME,
      answer(({ params: { uid }, body: { name } }) => {
        const tag = find(uid);
        checkName(name, tag.type, tag.uid);
        tag.name = name;
      }),
    )
    .on<{ uids: number[] }>(
      'POST',
      contentPaths.POST_DELETE_ALBUM_TAGS,
      answer(({ body: { uids } }) => {
        // Because find throws for an unknown uid, indexOf can't return -1 here, which would make
        // splice remove the last tag.
        for (const uid of uids) all().splice(all().indexOf(find(uid)), 1);
      }),
    )
    .on(
      'GET',
      contentPaths.GET_TAG_ALBUMS,
      answerTo(AlbumApi.getTagAlbums, ({ params: { uid } }) => find(uid).albumIds.flatMap((id) => findAlbum(id) ?? [])),
    )
    .on<{ albumIds: (number | string)[] }>(
      'POST',
      contentPaths.POST_TAG_ALBUMS,
      answer(({ params: { uid }, body: { albumIds } }) => {
        const tag = find(uid);
        // Ids may arrive as text, and a Set holds '4102' and 4102 as two values, so they become
        // numbers first. Adding ['4102', 4103] to [4102] gives [4102, 4103].
        tag.albumIds = [...new Set([...tag.albumIds, ...albumIds.map(Number)])];
      }),
    )
    .on<{ albumIds: (number | string)[] }>(
      'POST',
      contentPaths.POST_DELETE_TAG_ALBUMS,
      answer(({ params: { uid }, body: { albumIds } }) => {
        const tag = find(uid);
        // The same conversion is needed for the lookup to match; ids that the tag doesn't hold are
        // ignored.
        const removed = new Set(albumIds.map(Number));
        tag.albumIds = tag.albumIds.filter((id) => !removed.has(id));
      }),
    );
}

/*
 * Answers the content search over seven kinds of records. SOURCES makes the list of each kind when
 * it is asked for, so books and favourites follow the world's current state. Records get a jump to
 * the page that opens them, and the handler filters them by name. With a type the answer is one
 * page of that kind; without one it is an overview of all kinds, along with the tabs.
 */
import { contentPaths } from '@/content/api/contentPaths';
import { SearchApi } from '@/content/api/SearchApi';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';
import { booksOf } from '../books/catalogue';
import { ALBUMS, favouritesOf } from '../guard/albums';
import { catalogue, tracksOf } from './catalogue';

const openAlbum = (uid: number) => ({ code: 'AlbumDetail', params: { uid } });
/**
 * Adds the jump and keeps the record's own type, so the name needed for the filter stays known to
 * the compiler.
 */
const album = <Record extends { uid: number }>(record: Record) => ({ ...record, jump: openAlbum(record.uid) });

/**
 * Numbers the records from firstUid on. What create returns is spread last, so it would replace a
 * field of the same name. The callers work out the same uid for the jump: index 1 of the courses
 * is 5202 in both places.
 */
const series = (firstUid: number, list: [name: string, coverUrl: string][], create: (index: number) => object) =>
  list.map(([name, coverUrl], index) => ({
    uid: firstUid + index,
    name,
    coverUrl,
    ...create(index),
  }));

const COURSE_COVERS: [name: string, coverUrl: string][] = [
  ['每天一首唐诗', samplePicture('group', '每天一首古诗')],
  ['恐龙绘本打卡', samplePicture('book', '恐龙睡着了')],
  ['英文儿歌21天', samplePicture('group', '英文儿歌')],
];
/**
 * The third course has null for its tags, so the list covers that case too.
 */
const COURSES = series(5201, COURSE_COVERS, (index) => ({
  tags: index === 2 ? null : ['21天', '适合4岁以上', '每天15分钟'],
  jump: { code: 'GroupCourseDetail', params: { uid: 5201 + index } },
}));

const ANNOUNCER_FACES: [name: string, coverUrl: string][] = [
  ['小熊姐姐', samplePicture('person', '小熊')],
  ['恐龙叔叔', samplePicture('person', '恐龙')],
];
const ANNOUNCERS = series(8001, ANNOUNCER_FACES, (index) => ({
  info: '讲了十年睡前故事，喜欢把每一个小动物都讲成自己的朋友。周一到周五晚上八点更新。',
  jump: { code: 'BroadcasterDetail', params: { uid: 8001 + index } },
}));

/** What there is of each kind, in the order of the tabs. */
const SOURCES: Record<string, (world: World) => readonly { name: string }[]> = {
  album: () => catalogue.map(album),
  book: (world) =>
    booksOf(world).map((book) => ({
      ...book,
      name: book.title,
      jump: { code: 'CartoonbookDetail', params: { uid: book.uid } },
    })),
  // From its album a track is played.
  track: () =>
    catalogue.slice(0, 24).flatMap(({ uid }) => tracksOf(uid).map((track) => ({ ...track, jump: openAlbum(uid) }))),
  course: () => COURSES,
  announcer: () => ANNOUNCERS,
  favorite: (world) => favouritesOf(world).map(album),
  // Relies on ALBUMS having a CLOUD_ALBUM list; the map would throw without it.
  cloud: () => ALBUMS.CLOUD_ALBUM!.map(album),
};

const IN_OVERVIEW = 3;

export function answerSearch(server: SimulatedServer): void {
  server.on(
    'GET',
    contentPaths.GET_SEARCH_SOURCE,
    answerTo(SearchApi.getSearchSource, ({ query }) => {
      const keyword = (query.keyword ?? '').toLowerCase();
      // A kind that isn't in SOURCES gives an empty list. Both sides are compared in lower case,
      // and an empty keyword is part of any name, so it lets all records through. Each result is
      // marked with its kind, since the overview mixes them.
      const find = (type: string) =>
        (SOURCES[type]?.(server.world) ?? [])
          .filter(({ name }) => name.toLowerCase().includes(keyword))
          .map((record) => ({ ...record, resourceType: type }));
      const traceId = `search-${keyword}`;
      if (query.type) {
        const { datas, count } = pageOf(find(query.type), query);
        return { resources: datas, total: count, traceId };
      }
      // The order of the keys sets the order of both the tabs and the results. At most three of
      // each kind are taken, so an overview has up to 21 records.
      const types = Object.keys(SOURCES);
      return { resources: types.flatMap((type) => find(type).slice(0, IN_OVERVIEW)), tabs: ['all', ...types], traceId };
    }),
  );
}

/*
 * Answers the pages on which a schedule's album is chosen: by kind, by a search in the names, or
 * from the family's collections. The kinds are fixed and are mapped to themes of the catalogue,
 * while collections are read from the world at each request. The lists of albums and collections
 * go through pageOf with the request's query. A search without a key matches every name and so
 * lists the whole catalogue.
 */
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { ScheduleApi } from '@/schedule/api/ScheduleApi';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { catalogue, SUBJECTS, type Theme } from '../content/catalogue';
import { albumsIn, collectionsOf } from '../settings/simpleMode/collections';

/**
 * The keys are both the names shown and the way from a category to its themes, so renaming one
 * changes the two together.
 */
const KINDS: Record<string, Theme[]> = {
  儿歌: ['英文儿歌'],
  英语口语: ['自然拼读'],
  古诗: ['国学'],
  故事: SUBJECTS.听故事,
};

/**
 * Uids count up from 21 in the order of KINDS: 儿歌 is 21 and 故事 is 24. Reordering the kinds changes
 * which uid means what, also for the example parameters of the area.
 */
const CATEGORIES = Object.keys(KINDS).map((name, index) => ({
  uid: 21 + index,
  catId: 3,
  name,
  iconUrl: samplePicture('sign', name),
}));

/** The albums that a schedule can play. */
export function answerPickers(server: SimulatedServer): void {
  // The tag arrives as text and is compared as a number. An unknown or absent one finds no
  // category, the name becomes empty, KINDS has no such key, and the result is an empty list.
  const ofKind = (tagId?: string) => {
    const { name = '' } = CATEGORIES.find(({ uid }) => uid === Number(tagId)) ?? {};
    return catalogue.filter(({ theme }) => KINDS[name]?.includes(theme));
  };
  server
    .on(
      'GET',
      schedulePaths.GET_SCHEDULE_REPEAT_CLASSIFY_LIST,
      answer(() => CATEGORIES),
    )
    .on(
      'GET',
      schedulePaths.GET_SEARCH_REPEAT_ALBUM,
      answerTo(ScheduleApi.getOnSearchAlbum, ({ query }) =>
        pageOf(
          catalogue.filter(({ name }) => name.includes(query.key ?? '')),
          query,
        ),
      ),
    )
    .on(
      'GET',
      schedulePaths.GET_SCHEDULE_REPEAT_ALBUM_LIST,
      answerTo(ScheduleApi.getRepeatAlbumList, ({ query }) => pageOf(ofKind(query.tagId), query)),
    )
    .on(
      'GET',
      schedulePaths.GET_COLLECTION_LIST,
      answerTo(ScheduleApi.getCollectionList, ({ query, world }) =>
        pageOf(collectionsOf(world, query.deviceId), query),
      ),
    )
    .on(
      'GET',
      schedulePaths.GET_COLLECTION_ALBUM_LIST,
      answerTo(ScheduleApi.getAlbumAmongCollection, ({ params, query, world }) =>
        pageOf(albumsIn(world, params.uid), query),
      ),
    );
}

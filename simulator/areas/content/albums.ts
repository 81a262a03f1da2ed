/*
 * Answers the requests for album lists: the latest, those of a category, the ones heard lately,
 * the black list, and a combined album with its offers. Lists are filtered from the shared
 * catalogue and most are cut by pageOf. What belongs to the family, such as blocked or bought
 * albums, is read from the world during the request, so changes made on other pages show up in the
 * next answer.
 */
import { AlbumApi } from '@/content/api/AlbumApi';
import { contentPaths } from '@/content/api/contentPaths';
import { CommentType } from '@/framework/enums';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { headStartOf } from '../../world/headStart';
import { ratingOf } from '../common/CommentMemory';
import { heard } from '../guard/albums';
import { ledgerOf } from '../store/CoinLedger';
import { blackListOf } from './blackList';
import { type CatalogueAlbum, catalogue, findAlbum, SUBJECTS, THEMES, type Theme } from './catalogue';

type Query = Record<string, string>;

const AGES = ['0-3岁', '4-6岁', '7岁以上'];

/** Three levels: subjects, their themes, and the ages. */
const CATEGORIES = Object.entries<Theme[]>(SUBJECTS).map(([name, themes], first) => ({
  uid: 10 + first,
  name,
  childTags: themes.map((theme) => {
    // The number of a theme comes from its place in THEMES, and the ages add a digit: 自然拼读 is at
    // index 2, so it gets 102 and its ages 1020 to 1022. isIn computes the same numbers again, so
    // both must change together.
    const uid = 100 + THEMES.indexOf(theme);
    return { uid, name: theme, labels: AGES.map((age, third) => ({ uid: uid * 10 + third, name: age })) };
  }),
}));

/**
 * Compares the album's own uid on each of the three levels with the one asked for; a level that is
 * missing or empty restricts nothing. An album of 成语故事 with age 2 has 10, 105 and 1052, so it
 * passes for firstCategoryId '10' alone but not when secondCategoryId is '100'.
 */
function isIn({ theme, age }: CatalogueAlbum, { firstCategoryId, secondCategoryId, categoryTagId }: Query): boolean {
  const first = CATEGORIES.find(({ childTags }) => childTags.some(({ name }) => name === theme))?.uid;
  const second = 100 + THEMES.indexOf(theme);
  const asked = [firstCategoryId, secondCategoryId, categoryTagId];
  return [first, second, second * 10 + age].every((uid, level) => !asked[level] || Number(asked[level]) === uid);
}

const typeCard = (name: string, info: string, sourceType: string) => ({
  name,
  info,
  rangeTag: '0-9岁',
  image: samplePicture('panel', name),
  jump: { code: 'LatestCreatedAlbum', params: { sourceType } },
});

/**
 * Serves for whichever combined album is asked for: the answer lays the rating over these fields
 * and puts the requested uid in place of this one.
 */
export const COLLECTION = {
  uid: 1,
  name: '睡前一百夜：从摇篮曲到长故事，陪孩子安静地走进梦里',
  coverUrl: samplePicture('head', '睡前一百夜'),
  coverMaxUrl: samplePicture('head', '睡前一百夜'),
  albums: catalogue.slice(0, 5),
  articleId: 31,
  saleDetail: { normalPrice: 680, originPrice: 980 },
};

export function answerContentAlbums(server: SimulatedServer): void {
  const { world } = server;
  const blackList = () => blackListOf(world);
  // The filters by the query's type: 0 takes all, 1 the free albums, 2 the others. A missing or
  // unknown type finds no filter and falls back to 0.
  const ofType = {
    0: () => true,
    1: ({ isFree }: { isFree: boolean }) => isFree,
    2: ({ isFree }: { isFree: boolean }) => !isFree,
  };
  // In the list of the latest albums, the two type cards come only when type and offset are both
  // '0', at the start of the unfiltered list. Otherwise the condition is false, and spreading
  // false adds no fields.
  server
    .on(
      'GET',
      contentPaths.ALBUM_LATEST_LIST_NEW,
      answerTo(AlbumApi.getAlbumsOfLatestNew, ({ query }) => ({
        albums: pageOf(catalogue.filter(ofType[Number(query.type) as 0 | 1 | 2] ?? ofType[0]), query).datas,
        ...(query.type === '0' &&
          query.offset === '0' && {
            albumTypes: [
              typeCard('免费专辑', '每周都有新的', 'free'),
              typeCard('精品专辑', '一次购买，一直能听', 'sale'),
            ],
          }),
      })),
    )
    .on(
      'GET',
      contentPaths.GET_CATEGORY_TAGS,
      answer(() => CATEGORIES),
    )
    .on(
      'GET',
      contentPaths.GET_CATEGARY_TAGS_ALBUMS,
      answerTo(AlbumApi.getCategoryTagsAlbums, ({ query }) =>
        pageOf(
          catalogue.filter((album) => isIn(album, query)),
          query,
        ),
      ),
    )
    .on(
      'GET',
      contentPaths.GET_LATEST_LISTEN_ALBUMS,
      answerTo(AlbumApi.getLastestListenAlbums, () =>
        headStartOf(world) === undefined ? [] : heard.map((album) => findAlbum(album.uid) ?? album),
      ),
    )
    .on(
      'GET',
      contentPaths.GET_BLACK_LIST_ALBUMS,
      answerTo(AlbumApi.getBlackListAlbums, ({ query }) => {
        // Here the paging arrives as JSON text inside a single query parameter. Without it the
        // answer starts at 0 with up to 30 albums; the numbers are turned back into text for
        // pageOf.
        const { offset, limit } = JSON.parse(query.query ?? '{}') as Record<string, number>;
        const { datas, count } = pageOf(blackList(), { offset: String(offset ?? 0), limit: String(limit ?? 30) });
        // The total is the count that pageOf reports for the uids, taken before those without an
        // album are dropped from the page.
        return { total: count, datas: datas.flatMap((uid) => findAlbum(uid) ?? []) };
      }),
    )
    .on(
      'POST',
      contentPaths.POST_REMOVE_BLACK_LIST_ALBUM,
      answer(({ params }) => {
        const place = blackList().indexOf(Number(params.albumId));
        // This check must come before the splice, since a place of -1 would remove the last album
        // of the list.
        if (place < 0) throw new Refusal('专辑不在黑名单里');
        blackList().splice(place, 1);
      }),
    )
    .on(
      'GET',
      contentPaths.GET_ALBUM_COMBINE,
      answer(({ params: { uid } }) => ({
        ...COLLECTION,
        ...ratingOf(world, CommentType.albumcombine, uid),
        uid,
        saleList: ledgerOf(world).owns('albumCombine', uid)
          ? []
          : [
              { title: '立即购买', jump: { code: 'CommodityPay', params: { uid, type: 'albumCombine' } } },
              { title: '开通会员', jump: { code: 'VIPContentArea', params: {} } },
            ],
      })),
    );
}

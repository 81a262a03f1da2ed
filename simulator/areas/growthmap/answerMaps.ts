/*
 * Answers the two growth maps and the content of a single level. The child's record from childOf
 * holds positions, finished levels and best scores; the English map is combined with it by
 * showProgress, while the picture book map is sent as it stands. Opening a level is a GET that
 * also writes to this record: it moves the child's position and can finish the level, which the
 * next request for the map then shows.
 */
import type { Sent } from '@/framework/records/Sent';
import { GrowthMapApi } from '@/growthmap/api/GrowthMapApi';
import { growthMapPaths } from '@/growthmap/api/paths';
import type { GrowthMapContent } from '@/growthmap/records/GrowthMapContent';
import type { GrowthMapNodeInfo } from '@/growthmap/records/GrowthMapNodeInfo';
import { samplePicture, sampleVideo } from '../../media/sampleMedia';
import { oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { remember } from '../../world/remember';
import { findAlbum } from '../content/catalogue';
import { type ChildOnMap, childOf } from './childrenOnMap';
import { ENGLISH_MAP } from './englishMap';
import { PICTURE_BOOK_MAP } from './pictureBookMap';

export const ENGLISH_SUBJECT = 11;
export const PICTURE_BOOK_SUBJECT = 12;

/** Whether the parents shall see the report of the English map. */
export const reportOf = remember(() => ({ needPopup: false }));

/** What is finished stays open, and the first thing that isn't. The signs tell how much of their stage is done. */
function showProgress(map: Sent<GrowthMapContent>[], { finished, best }: ChildOnMap): Sent<GrowthMapContent>[] {
  // The first unfinished level in map order; signs have uid 0 and are passed over. It is undefined
  // when all is finished, and then nothing is marked as unlock.
  const next = map.find(({ uid }) => Number(uid) > 0 && !finished.has(Number(uid)));
  return map.map((content, index) => {
    const uid = Number(content.uid);
    if (uid > 0) {
      const status = finished.has(uid) ? 'finished' : content === next ? 'unlock' : 'locked';
      return { ...content, status, evalOverall: best.get(Number(content.evaluationThemeId)) ?? 0 };
    }
    // A stage runs from its sign to the next one. With signs at 0 and 6, the first stage is
    // slice(1, 6), five levels; the last stage finds no end, and undefined takes the rest of the
    // map.
    const end = map.findIndex((other, place) => place > index && other.uid === 0);
    const levels = map.slice(index + 1, end < 0 ? undefined : end);
    return {
      ...content,
      progress: levels.filter((level) => finished.has(Number(level.uid))).length,
      progressTotal: levels.length,
    };
  });
}

const ALBUMS = [4511, 4526, 4518];

/**
 * The remainders keep each lookup in range. Level 5 gets essay 702, album 4518 to go further and,
 * one place on with wrapping, 4511 for the evening.
 */
const describeLevel = (uid: number, name: string): Sent<GrowthMapNodeInfo> => ({
  info: `这一站围绕“${name.replaceAll('_', ' ')}”展开：先听一听，再读一读，最后和孩子一起说出来。`,
  items: [
    { name: '课程学习', info: '每天听二十分钟', mapType: 'edify', mapId: 28, deviceEdifyId: 0 },
    { name: '家长课堂', info: '怎样陪孩子听', mapType: 'essay', mapId: 701 + (uid % 4) },
    { name: '拓展专辑', info: findAlbum(ALBUMS[uid % 3])?.name, mapType: 'album', mapId: ALBUMS[uid % 3] },
    { name: '睡前复习', info: '安静地再听一遍', mapType: 'album', mapId: ALBUMS[(uid + 1) % 3] },
  ],
});

const FILMS = ['第一集：出发', '第二集：迷路了', '第三集：新朋友', '第四集：回家'];

/**
 * Film numbers are built from the level's, so level 30 has 300 to 303. The third film has no
 * cover.
 */
const listFilms = (uid: number, title: string): Sent<GrowthMapNodeInfo> => ({
  title,
  items: FILMS.map((name, index) => ({
    uid: uid * 10 + index,
    name,
    coverUrl: index === 2 ? '' : samplePicture('film', name),
    videoUrl: sampleVideo(uid + index),
  })),
});

export function answerMaps(server: SimulatedServer): void {
  server
    .on(
      'GET',
      growthMapPaths.GET_GAME_ALL_NODE,
      oldAnswerTo(GrowthMapApi.getGameAllNode, ({ params, query, world }) => {
        const child = childOf(world, query.babyId);
        const { positionId, bookPositionId } = child;
        if (Number(params.subjectId) === PICTURE_BOOK_SUBJECT) {
          const contents = world.isEmpty ? [] : PICTURE_BOOK_MAP;
          return { title: '绘本之旅', category: 'story', positionId: bookPositionId, contents };
        }
        return {
          title: '英语成长地图',
          category: 'english',
          positionId,
          contents: world.isEmpty ? [] : showProgress(ENGLISH_MAP, child),
          studyReport: { ...reportOf(world), duration: 7290, wordsCnt: 86, sentencesCnt: 41, tracksCnt: 23 },
        };
      }),
    )
    .on(
      'GET',
      growthMapPaths.GET_GAGE_NODE_INFO,
      oldAnswerTo(GrowthMapApi.getGameNodeInfo, ({ params, query, world }) => {
        // In this request subjectId carries the number of a level, not that of a map.
        const uid = Number(params.subjectId);
        const content = [...ENGLISH_MAP, ...PICTURE_BOOK_MAP].find((each) => each.uid === uid);
        if (!content) throw new Refusal('这个关卡已经下架了', 404);
        const child = childOf(world, query.babyId);
        // The two maps keep separate positions, so a visit to one doesn't move the child on the
        // other.
        if (ENGLISH_MAP.includes(content)) child.positionId = uid;
        else child.bookPositionId = uid;
        // An essay counts as finished once opened. This has to come before status is read, so that
        // the same answer already says so.
        if (content.mapType === 'essay') child.finished.add(uid);
        const { name } = content;
        const status = child.finished.has(uid) ? 'finished' : 'unlock';
        return { status, ...(content.mapType === 'videos' ? listFilms(uid, name!) : describeLevel(uid, name!)) };
      }),
    );
}

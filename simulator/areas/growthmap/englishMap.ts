/*
 * Builds the English map once, when the module loads, as one flat list. A stage gives seven
 * entries: its sign, three levels, an article and two more levels. Signs share uid 0, by which
 * childrenOnMap leaves them out of the levels.
 */
import type { Sent } from '@/framework/records/Sent';
import type { GrowthMapContent } from '@/growthmap/records/GrowthMapContent';
import { samplePicture } from '../../media/sampleMedia';
import { findExercise } from './exercises';

const LEVELS_IN_STAGE = 5;
const ESSAY = 3;
const STAGES = ['2-3岁', '3-4岁', '4-5岁', '5-6岁'];

const WORDS = ['单词', '儿歌', '对话', '故事', '小剧场'];

/** The way through the stages: each has its sign, levels, and an article for the parents in between. */
export const ENGLISH_MAP: Sent<GrowthMapContent>[] = STAGES.flatMap((stage, place) => [
  { uid: 0, name: stage, coverUrl: samplePicture('place', stage) },
  ...Array.from({ length: LEVELS_IN_STAGE + 1 }, (_, index) => {
    // Stages lie ten ids apart: the second begins at 3111. The theme adds 6000, so 3101 practises
    // theme 9101, the first id that childrenOnMap uses for its scores and runs.
    const uid = 3101 + place * 10 + index;
    if (index === ESSAY) {
      return {
        uid,
        name: '家长课堂',
        mapType: 'essay',
        mapId: 701 + place,
        coverUrl: samplePicture('place', '家长课堂'),
      };
    }
    const evaluationThemeId = 6000 + uid;
    const [english = '', chinese = ''] = findExercise(evaluationThemeId).name.split('_');
    return {
      uid,
      name: `${english}_${chinese}${WORDS[place]}`,
      mapType: 'tasks',
      evaluationThemeId,
      coverUrl: samplePicture('place', english),
    };
  }),
]);

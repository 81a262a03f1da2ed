/*
 * Puts the growth map together as one area: its request handlers, guides, scenarios and example
 * parameters. The scenarios change state remembered for a world, which the handlers and the oral
 * calls read later. The examples take their nodes from the same maps that the area uses.
 */
import { samplePicture } from '../../media/sampleMedia';
import type { SimulatedArea } from '../SimulatedArea';
import { answerCloudSpace } from './answerCloudSpace';
import { answerMaps, ENGLISH_SUBJECT, PICTURE_BOOK_SUBJECT, reportOf } from './answerMaps';
import { answerOral, packagesOf } from './answerOral';
import { voiceOf } from './createOralCalls';
import { Essay } from './Essay';
import { ENGLISH_MAP } from './englishMap';
import { PICTURE_BOOK_MAP } from './pictureBookMap';

const PRACTICE_GUIDE = 115;

/**
 * Entry 0 is the sign of the first stage, so this is its third level, uid 3103 with theme 9103.
 * Entry 4 would be an article without a theme.
 */
const level = ENGLISH_MAP[3]!;

export const growthMapArea = {
  answers: [answerMaps, answerOral, answerCloudSpace],
  guides: { SubjectMain: PRACTICE_GUIDE, SubjectEnglishNode: PRACTICE_GUIDE, SubjectOral: PRACTICE_GUIDE },
  scenarios: {
    'no-voice': (world) => {
      // Read at every start of a recording, so it also works on calls created earlier.
      voiceOf(world).isSilent = true;
    },
    'exercise-broken': (world) => {
      // Checked at each request for a package; those stored before stay as they are.
      packagesOf(world).areBroken = true;
    },
    'study-report': (world) => {
      reportOf(world).needPopup = true;
    },
  },
  exampleParams: {
    SubjectMain: { subjectId: ENGLISH_SUBJECT },
    SubjectPictureBook: { subjectId: PICTURE_BOOK_SUBJECT },
    SubjectEnglishNode: { NodeData: level },
    SubjectOral: { ...level },
    SubjectOralShareView: { overall: 92, count: 4, title: 'Animals' },
    MapNode: { NodeData: PICTURE_BOOK_MAP[2], category: 'story' },
    SubjectVideoList: { contentId: PICTURE_BOOK_MAP[1]!.uid },
    MapShare: {
      studyReport: { duration: 7290, wordsCnt: 86, sentencesCnt: 41, tracksCnt: 23 },
      userInfo: { uid: 301, name: '糖糖', avatarUrl: samplePicture('person', '女孩') },
    },
  },
  nativePages: {
    AppActiveH5Home: { Content: Essay },
  },
} satisfies SimulatedArea;

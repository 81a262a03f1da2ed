/*
 * Gathers the English answers, scenarios and example parameters into the one object that describes
 * this area to the simulator. A scenario is a function that changes the world it is given; the two
 * for reading devices differ only in code name and version.
 */
import { serverTime } from '../../world/clocks';
import { currentDevice, type World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { cardAnswers } from './answerCards';
import { answerMemo } from './answerMemo';
import { answerSyncStudy, followTextbooks } from './answerSyncStudy';
import { wordAnswers } from './answerWords';
import { pickWords } from './vocabulary';

/** The family has a device to read with. */
const readingDevice =
  (codeName: string, swVer: string) =>
  (world: World): void => {
    const device = currentDevice(world);
    // The device is changed in place, and a world without a current device stays as it is.
    if (device) Object.assign(device, { codeName, swVer, deviceName: '糖糖的读书机' });
  };

/**
 * Taken once when the module loads, so the examples below share one date.
 */
const today = serverTime().format('YYYY-MM-DD');

/**
 * Example ids have to fit the simulated data: 82_002 is the letter b, 83_001 the phoneme ee,
 * 81_037 the word dream, and unit 30_010 ends in 0 and so is a long one.
 */
export const englishArea = {
  answers: [...cardAnswers, ...wordAnswers, answerMemo, answerSyncStudy],
  exampleScenarios: { SyncStudy: 'textbooks-chosen' },
  scenarios: {
    'reading-device': readingDevice('vlkd1s', '4.1.0.0'),
    'old-reading-device': readingDevice('vlkd1', '2.9.9.0'),
    'textbooks-chosen': followTextbooks,
  },
  exampleParams: {
    EditWordList: { bookId: 7101, bookName: '绘本重点词汇' },
    ETUnitList: { uid: 3001 },
    WordList: { uid: 30_010, type: 'unit' },
    LetterCardShare: { date: today, type: 'LETTER_WORD', datas: pickWords(1, 12) },
    LetterDetail: { uid: 82_001 },
    PhonemeDetail: { uid: 83_001 },
    SpellingDetail: { uid: 82_002 },
    WordDetail: { uid: 81_037 },
    SelectWordList: { type: 'ocr' },
    MemoryDetail: { day: today },
    MemoryCorrect: { errorItem: { uid: 5001, title: 'apple', info: '苹果' } },
    MemoryShare: { day: today },
    SyncStudyUinits: { uid: 3001, title: '英语一年级上册（人教版）' },
    SyncStudyReport: { uid: 300_100, title: 'Lesson 1 Hello!' },
    SyncStudyReportRetite: { uid: 300_100, title: 'Lesson 1 Hello!' },
    SyncStudyReportTest: { uid: 300_100, title: 'Lesson 1 Hello!' },
  },
  guides: { LetterCard: 148 },
} satisfies SimulatedArea;

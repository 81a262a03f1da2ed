/*
 * Maps the route names of the English area to functions that import the controller module of a
 * screen. Each import sits inside an arrow function, so a module is loaded when its function is
 * called and not when this table is read. The names are also the strings that openPage and the
 * tests pass, so renaming a route means changing its callers too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/**
 * Four routes share this loader because one module exports the controllers of all four. Each of
 * those classes is named after its route with Controller added, as in PhonemeDetail and
 * PhonemeDetailController.
 */
const detail = () => import('./screens/cards/detail/StudyDetailController');

/** English words and letters, and what the child studied. */
export const englishRoutes = defineRoutes({
  LetterCard: () => import('./screens/cards/letterCard/LetterCardController'),
  LetterCalendar: () => import('./screens/cards/letterCalendar/LetterCalendarController'),
  LetterCardShare: () => import('./screens/cards/letterCardShare/LetterCardShareController'),
  LetterDetail: detail,
  PhonemeDetail: detail,
  SpellingDetail: detail,
  WordDetail: detail,

  EditWordList: () => import('./screens/words/editWordList/EditWordListController'),
  WordList: () => import('./screens/words/wordList/WordListController'),
  ETClassify: () => import('./screens/words/textbooks/ETClassifyController'),
  ETUnitList: () => import('./screens/words/textbooks/ETUnitListController'),
  NewWords: () => import('./screens/words/notebook/NewWordsController'),
  SelectWordList: () => import('./screens/words/notebook/SelectWordListController'),

  Memory: () => import('./screens/memoro/memory/MemoryController'),
  MemoryDetail: () => import('./screens/memoro/memoryDetail/MemoryDetailController'),
  MemoryCorrect: () => import('./screens/memoro/memoryCorrect/MemoryCorrectController'),
  MemoryShare: () => import('./screens/memoro/memoryShare/MemoryShareController'),

  SyncStudy: () => import('./screens/syncstudy/home/SyncStudyController'),
  // The key and the module path share this spelling. Callers use the key as it stands.
  SyncStudyUinits: () => import('./screens/syncstudy/units/SyncStudyUinitsController'),
  SyncStudyReport: () => import('./screens/syncstudy/report/SyncStudyReportController'),
  SyncStudyReportRetite: () => import('./screens/syncstudy/recite/SyncStudyReportRetiteController'),
  SyncStudyReportTest: () => import('./screens/syncstudy/test/SyncStudyReportTestController'),
});

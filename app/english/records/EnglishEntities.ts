// What the child studies in English, and how.
export { CalendarEntity } from './CalendarEntity';
export { EvaluationEntity } from './EvaluationEntity';
export { HistoryListEntity } from './HistoryListEntity';
export { LetterEntity } from './LetterEntity';
export { MemoryQAEntity } from './MemoryQAEntity';
export { MemoryUnitEntity } from './MemoryUnitEntity';
export { PhonemeEntity } from './PhonemeEntity';
export { StatisticalEntity } from './StatisticalEntity';
export { SyncBookReportEntity } from './SyncBookReportEntity';
export { SyncTextBookEntity } from './SyncTextBookEntity';
export { WordEntity } from './WordEntity';

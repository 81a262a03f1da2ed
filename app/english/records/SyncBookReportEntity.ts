import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { MemoryUnitEntity } from './MemoryUnitEntity';
import { WordEntity } from './WordEntity';

/** A sentence that the child has read aloud. */
export class ReportSentenceEntity extends Entity {
  text = '';
  audioUrl = '';
  /** From 0 to 10. */
  score = 0;
  translate = '';
}

/** How the child has learned a lesson: all of it, reciting, or the test. */
export class SyncBookReportEntity extends Entity {
  uid: Id = 0;
  title = '';
  /** The text of the lesson. */
  content = '';
  words: WordEntity[] = [];
  errorWords: WordEntity[] = [];
  sentences: ReportSentenceEntity[] = [];
  profileReport = new MemoryUnitEntity();
  wordReport = new MemoryUnitEntity();
  reciteReport = new MemoryUnitEntity();
  testReport = new MemoryUnitEntity();

  /** The child hasn't begun with the lesson. */
  get isEmpty(): boolean {
    const { content, words, errorWords, sentences, profileReport, wordReport, reciteReport, testReport } = this;
    const figures = [profileReport, wordReport, reciteReport, testReport].flatMap(({ items }) => items);
    return !content && [words, errorWords, sentences, figures].every(({ length }) => length === 0);
  }

  protected override complete(): void {
    this.words = WordEntity.entitysWithArray(this.words);
    this.errorWords = WordEntity.entitysWithArray(this.errorWords);
    this.sentences = ReportSentenceEntity.entitysWithArray(this.sentences);
    this.profileReport = MemoryUnitEntity.entityWithObject(this.profileReport);
    this.wordReport = MemoryUnitEntity.entityWithObject(this.wordReport);
    this.reciteReport = MemoryUnitEntity.entityWithObject(this.reciteReport);
    this.testReport = MemoryUnitEntity.entityWithObject(this.testReport);
  }
}

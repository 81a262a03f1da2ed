import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** What `learningType` says of something that the child met for the first time. */
export const NEWLY_LEARNED = '新学';

/** A question that the child met on a day with the Memoro device. */
export class MemoryQAEntity extends Entity {
  /** Of the knowledge that the question is about. */
  uid: Id = 0;
  title = '';
  info = '';
  qaType = '';
  qaTypeName = '';
  /** What the child answered. Without one the score is shown. */
  answer = '';
  imageUrl: string | undefined = undefined;
  audioUrl: string | undefined = undefined;
  learningType = '';
  phonetic = '';
  correct: boolean | undefined = undefined;
  alphabetWord = false;
  /** From 0 to 10. */
  score = 0;
}

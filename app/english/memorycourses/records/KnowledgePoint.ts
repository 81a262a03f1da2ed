import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One thing to learn: a word, a character, a sum. */
export class KnowledgePoint extends Entity {
  uid: Id = 0;
  content = '';
  translate = '';
  audioLink = '';
  imageLink = '';
  /** The names of the question types that practise it. */
  questionTypes: string[] = [];
}

/** The knowledge points of a course that one type of question practises. */
export class MemoryCourseGroupEntity extends Entity {
  type = '';
  num = 0;
  dtos: KnowledgePoint[] = [];

  protected override complete(): void {
    this.dtos = KnowledgePoint.entitysWithArray(this.dtos);
  }
}

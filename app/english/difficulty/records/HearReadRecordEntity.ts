import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One answer of the child to a question about a point. */
export class HearReadRecordEntity extends Entity {
  name = '';
  knowledgePointId: Id = 0;
  /** As HTML with marks of its own, see `MarkedText`. */
  text = '';
  question = '';
  voiceUrl = '';
  isCorrect = false;
  time = 0;
  score = 0;
  created = '';
}

/** How the child has practised one point. */
export class PracticeReport extends Entity {
  name = '';
  /** Of all practices. */
  count: number | string = 0;
  answerCnt: number | string = 0;
  correctCnt: number | string = 0;
  /** The server calls the wrong answers so. */
  correcwrongCnttCnt: number | string = 0;
  records: HearReadRecordEntity[] = [];

  protected override complete(): void {
    this.records = HearReadRecordEntity.entitysWithArray(this.records);
  }
}

import { Entity } from '@/framework/records/Entity';

/** How the child has read something aloud once. */
export class HearReadEvaluationEntity extends Entity {
  text = '';
  translate = '';
  voiceUrl = '';
  score = 0;
  /** Stars out of five. */
  lv = 0;
  created = '';
}

/** How the child has read one text aloud, again and again. */
export class HearReadReport extends Entity {
  name = '';
  text = '';
  count: number | string = 0;
  recordList: HearReadEvaluationEntity[] = [];

  protected override complete(): void {
    this.recordList = HearReadEvaluationEntity.entitysWithArray(this.recordList);
  }
}

import { Entity } from '@/framework/records/Entity';

/** How the child practises arithmetic. The server takes it whole. */
export class ArithmeticSettingEntity extends Entity {
  grade = '';
  /** 0 while none is chosen, as `titleId`. */
  gradeId = 0;
  title = '';
  titleId = 0;
  dayTopic = 0;
  /** How often a question must be answered right to leave the wrong ones. */
  errorTopic = 0;
  dayErrorTopic = 0;
  /** Minutes. */
  speedTime = 0;
  specialTopic = 0;
  thinkingTopic = 0;
  syncFields: string[] = [];

  get hasContent(): boolean {
    return this.gradeId > 0 && this.titleId > 0;
  }

  /** The names follow from the ids. */
  toBody(): object {
    const { original: _original, grade: _grade, title: _title, ...fields } = this;
    return fields;
  }
}

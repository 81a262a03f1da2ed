import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { StatisticalEntity } from './StatisticalEntity';

/** The height of a usual card, and the space between two. */
export const CARD_HEIGHT = 106;
export const CARD_SPACE = 15;

/** A word, a letter or a phoneme, with how the child has studied it. */
export abstract class StudyItem extends Entity {
  /** The height of every card that says nothing else. */
  static readonly cellHeight = CARD_HEIGHT;

  uid: Id = 0;
  imageUrl = '';
  studyBout = 0;
  studyBoutUnit = '';
  studyScore = 0;
  studyScoreUnit = '';
  /** Shown while there is no score, and while it was not studied. */
  defaultScoreStr = '';
  defaultStudyStr = '';
  studyStat: StatisticalEntity = new StatisticalEntity();
  /** Of the card alone, and of its row in a list. */
  pureCellHeight = 0;
  cellHeight = 0;

  protected override complete(): void {
    this.studyStat = StatisticalEntity.entityWithObject(this.studyStat);
    this.pureCellHeight = this.findCardHeight();
    this.cellHeight = this.pureCellHeight + CARD_SPACE;
  }

  protected findCardHeight(): number {
    return CARD_HEIGHT;
  }

  abstract getTitle(): string;
  /** What stands under the title: a translation, or what belongs to a letter. */
  abstract getContent(): string;

  getCellHeight(): number {
    return this.cellHeight;
  }

  getDescription(): string {
    return this.describeStudy('   ');
  }

  protected describeStudy(space: string): string {
    const { studyBout, studyBoutUnit, studyScore, studyScoreUnit } = this;
    if (studyBout <= 0) return this.defaultStudyStr;
    return `学习：${studyBout}${studyBoutUnit}${space}成绩：${studyScore}${studyScoreUnit}`;
  }
}

import { Entity } from '@/framework/records/Entity';

/** One figure of the statistics tile. */
export interface StudyFigure {
  title: string;
  detail: string;
  unit: string;
  /** -1 has fallen, 0 is the same, 1 has risen. */
  trend: number;
}

/** How often, how well and how long something was studied. */
export class StatisticalEntity extends Entity {
  title = '';
  studyBout = 0;
  studyBoutUnit = '';
  studyBoutGrowth = 0;
  studyScore = 0;
  studyScoreUnit = '';
  studyScoreGrowth = 0;
  studyDuration = 0;
  studyDurationUnit = '';
  studyDurationGrowth = 0;
  rankingText = '';
  rewardPicUrl = '';

  getStudyTimes(): StudyFigure {
    return { title: '学习', detail: `${this.studyBout}`, unit: this.studyBoutUnit, trend: this.studyBoutGrowth };
  }

  getStudyScore(): StudyFigure {
    return { title: '成绩', detail: `${this.studyScore}`, unit: this.studyScoreUnit, trend: this.studyScoreGrowth };
  }

  getStudyDuration(): StudyFigure {
    const { studyDuration, studyDurationUnit: unit, studyDurationGrowth: trend } = this;
    return { title: '时长', detail: `${studyDuration}`, unit, trend };
  }

  getStudyData(): StudyFigure[] {
    return [this.getStudyTimes(), this.getStudyScore(), this.getStudyDuration()];
  }
}

import { Entity } from '@/framework/records/Entity';

export const EvaluationStatus = { notEvaluated: 0, scored: 2 } as const;

/** The child has studied something once. */
export class EvaluationEntity extends Entity {
  dateStr = '';
  /** How well the child knows it, in stars; halves are possible. */
  experienceLevel = 0;
  evaluationLevel = 0;
  studyDuration = 0;
  studyDurationUnit = '';
  studyScore = 0;
  studyScoreUnit = '';
  /** What the child said. */
  evaluationAudioUrl = '';
  /** One of `EvaluationStatus`; any other value stands for a score that should be better. */
  evaluationStatus: number = EvaluationStatus.scored;
  evaluationText = '';

  getDateStr(): string {
    return this.dateStr;
  }

  getStudyDurStr(): string {
    return `时长: ${this.studyDuration}${this.studyDurationUnit}`;
  }
}

import type { OralSection } from '../../../records/OralSection';

/**
 * What the child is doing:
 *
 * - loading: the exercise is on its way; unloaded: it could not be had
 * - ready: the child may begin with a sentence
 * - listening: to how the sentence sounds; the recording follows by itself
 * - starting, recording, scoring: the child reads the sentence aloud
 * - scored, unheard, failed: how that went
 * - moving: the next sentence comes
 * - finished
 */
type OralStage =
  | 'loading'
  | 'unloaded'
  | 'ready'
  | 'listening'
  | 'starting'
  | 'recording'
  | 'scoring'
  | 'scored'
  | 'unheard'
  | 'failed'
  | 'moving'
  | 'finished';

/** A practice at one moment. Everything that the page shows, plays and counts follows from it. */
export interface OralPractice {
  stage: OralStage;
  index: number;
  sections: readonly OralSection[];
  /** Something lies over the practice, or the phone is away: nothing goes on by itself. */
  isResting: boolean;
}

/** What ends when the child is called away, and begins anew. */
export const isReading = (stage: OralStage): boolean =>
  ['listening', 'starting', 'recording', 'scoring'].includes(stage);

/** The child isn't asked to press anything, as long as it does what it is told. */
export const goesOn = ({ stage, isResting }: OralPractice): boolean =>
  !isResting && (isReading(stage) || ['loading', 'scored', 'moving'].includes(stage));

export const isLast = ({ index, sections }: OralPractice): boolean => index >= sections.length - 1;

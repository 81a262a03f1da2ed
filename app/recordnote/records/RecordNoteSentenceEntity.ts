import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

export class RecordNoteSentenceEntity extends Entity {
  uid: Id = 0;
  text = '';
  translate = '';
  /** Where it begins and ends in the file's sound, in seconds; -1 before there is a sound. */
  skipHead = -1;
  skipTail = -1;
  /** It is among what the child finds hard, as `collectedUid`. */
  isCollected = false;
  collectedUid: Id = 0;
  /** How well the child has read it, out of 100. */
  score: number | undefined = undefined;
}

/** One sentence as the child has read it. */
export class EvaluatedSentence extends RecordNoteSentenceEntity {
  audioLink = '';
}

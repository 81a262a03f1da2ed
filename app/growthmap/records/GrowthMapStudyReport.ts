import { Entity } from '@/framework/records/Entity';

/** What the child has listened to for a map. */
export class GrowthMapStudyReport extends Entity {
  /** The parent shall see it without asking. */
  needPopup = false;
  /** Seconds. */
  duration = 0;
  wordsCnt = 0;
  sentencesCnt = 0;
  tracksCnt = 0;
}

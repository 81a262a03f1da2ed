import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

const USUAL_NEW_ITEMS = 2;

/** What the assistant proposes that the child listens to. */
export class AIEdifyProposal extends Entity {
  name = '';
  startTime = '';
  weekdays = '';
  /** Each day. */
  newLearningNum = USUAL_NEW_ITEMS;
  tracks: object[] = [];
  fsId: Id = '';
}

/** The host sends it as JSON text. What isn't one is an error. */
export const readProposal = (text: string): AIEdifyProposal =>
  AIEdifyProposal.entityWithObject(JSON.parse(text) as object);

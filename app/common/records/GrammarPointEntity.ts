import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One point of grammar that a track, an album or a course teaches. */
export class GrammarPointEntity extends Entity {
  uid: Id = 0;
  grammarTestPoint: { cn?: string; en?: string } = {};
  explanation: { cn?: string; en?: string } = {};
  sourceSentence = '';
  levelCode = '';
  levelColor = '';
}

import { Entity } from '@/framework/records/Entity';

/** One rule of a point of grammar, with examples. */
export class GrammarContentEntity extends Entity {
  content = '';
  translate = '';
  explain = '';
  examples: string[] = [];
}

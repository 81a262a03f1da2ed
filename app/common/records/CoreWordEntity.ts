import { Entity } from '@/framework/records/Entity';

/** One word that a track, an album or a course teaches. */
export class CoreWordEntity extends Entity {
  coverUrl = '';
  word = '';
  translate = '';
}

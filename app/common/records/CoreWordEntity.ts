import { Entity } from './Entity';

/** One word that a track, an album or a course teaches. */
export class CoreWordEntity extends Entity {
  coverUrl = '';
  word = '';
  translate = '';
}

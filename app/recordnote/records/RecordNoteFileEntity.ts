import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

const BEING_MADE: readonly string[] = ['MAKING', 'UN_START'];

/** A recording, a file to read along, or how a child has read one. */
export class RecordNoteFileEntity extends Entity {
  uid: Id = 0;
  name = '';
  coverUrl = '';
  categoryName = '';
  categoryId: Id = 0;
  isTranslated = false;
  created: string | number = '';
  babyName = '';
  deviceName = '';
  status = '';
  /** Where it comes from: see `SourceType`. */
  type = '';

  /** The server is still looking for the sentences in the sound: they can't be shown yet. */
  isMaking(): boolean {
    return BEING_MADE.includes(this.status);
  }
}

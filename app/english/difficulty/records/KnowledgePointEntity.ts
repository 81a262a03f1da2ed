import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Something that the child finds hard: a word, a phrase, a sentence. */
export class KnowledgePointEntity extends Entity {
  /** In the family's library. */
  uid: Id = 0;
  /** Where it comes from: these go back with a point that is added. */
  knowledgeId: Id = 0;
  libraryId: Id = 0;
  explainId: Id = 0;
  libraryType = '';
  name = '';
  /** What it means. */
  text = '';
  sources: { name?: string | null }[] = [];
  /** The child has taken it down by ear. */
  isRead = false;
  /** 1: it is in the library of the Memoro device. */
  status = 0;
  created = '';
  /** Of a point that was searched for: it is in the family's library. */
  isFavorite = false;

  isInMirelo(): boolean {
    return this.status === 1;
  }
}

/** A part of the library. */
export class KnowledgeCategory extends Entity {
  code = '';
  name = '';
  iconUrl = '';
  count: number | string = 0;
}

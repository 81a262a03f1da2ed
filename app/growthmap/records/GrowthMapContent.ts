import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One place on a growth map: a level, an article, a list of films, or the sign of a stage. */
export class GrowthMapContent extends Entity {
  /** 0 for the sign of a stage, which can't be opened. */
  uid: Id = 0;
  name = '';
  /** "tasks", "essay" or "videos". */
  mapType = '';
  /** Of the article. */
  mapId: Id = 0;
  /** "locked", "unlock" or "finished". */
  status = '';
  coverUrl = '';
  coverDarkUrl = '';
  /** The child's best practice of a level, from 0 to 100. */
  evalOverall = 0;
  /** How many levels of a stage are done. */
  progress = 0;
  progressTotal = 0;
  categoryId: Id = 0;
  evaluationThemeId: Id = 0;
}

/** The server writes names in lines. */
export const inOneLine = (name = ''): string => name.replaceAll('_', ' ');

import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** The `state` of a course that has to be bought before it can be added. */
export const TO_BE_BOUGHT = 'BUY';

/** A Memoro course, with how far the child has come in it. */
export class MemoryCourseEntity extends Entity {
  uid: Id = 0;
  name = '';
  tagNames: string[] = [];
  coverUrl = '';
  /** How many knowledge points it has, and how many of them the child has learned. */
  knowledgeCnt = 0;
  learnedCnt = 0;
  /** The child learns it. */
  join = false;
  /** In percent. */
  completeness = 0;
  state = '';
  /** A web page that sells the course. */
  purchaseLink = '';
  /** So many children learn it. */
  userCnt = 0;
  /** What the child has learned in it is deleted, and nothing of it is reviewed any more. */
  stopReview = false;
  /** The page of the app that sells the course. */
  jump: { code?: JumpRecord['code'] | null; param?: JumpRecord['params'] | null } = {};
}

export interface PurchaseInfo {
  /** As it comes: a number, or a text with its currency. */
  marketPrice?: number | string | null;
  /** In coins. */
  price?: number | string | null;
  enablePurchase?: boolean | null;
}

/** What the page of a course knows beside that. */
export class CourseDetailEntity extends MemoryCourseEntity {
  purchaseInfo: PurchaseInfo = {};
}

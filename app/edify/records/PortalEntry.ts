import type { JumpRecord } from '@/framework/host';

/** One of the kinds of contents that a course can be made of. */
export interface PortalEntry {
  type?: string;
  name?: string;
  info?: string;
  bgUrl?: string;
  jump?: JumpRecord;
  /** The parent is asked first, and led elsewhere. */
  noticeJump?: { notice?: string; jump?: JumpRecord };
}

import type { JumpRecord } from '@/framework/host';

/** A kind of schedule that the server offers. */
export interface ScheduleTypeEntry {
  type: string;
  name?: string;
  info?: string;
  bgUrl?: string;
  iconUrl?: string;
  /** Something else has to be done first. */
  noticeJump?: { notice?: string; jump?: JumpRecord };
}

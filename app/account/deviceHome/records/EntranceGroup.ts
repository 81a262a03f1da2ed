import type { JumpRecord } from '@/framework/host';

/** Entrances to what the device offers. */
export interface EntranceGroup {
  name?: string;
  list?: { name?: string; iconUrl?: string; jump?: JumpRecord }[];
}

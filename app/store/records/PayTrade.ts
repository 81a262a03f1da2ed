import type { JumpRecord } from '@/framework/host';
import type { DateValue } from '@/framework/utils/dates';

/** Something that was paid with coins. */
export interface PayTrade {
  tradeNo?: string | null;
  created?: DateValue | null;
  name?: string | null;
  bannerUrl?: string | null;
  totalFee?: number | null;
  /** Stands in the place of the price. */
  remark?: string | null;
  /** Leads to what was bought. */
  jump?: JumpRecord | null;
}

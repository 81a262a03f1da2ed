import type { Sent } from '@/framework/records/Sent';
import type { GrowthMapContent } from './GrowthMapContent';

/** What a page about one content of a map is opened with. */
export interface NodeParams {
  NodeData?: Sent<GrowthMapContent>;
  category?: string;
}

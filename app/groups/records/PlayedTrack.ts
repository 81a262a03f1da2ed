import type { Id } from '@/framework/records/Id';
import type { PlayStatus } from '../GroupConsts';

/** The track that the phone's player has, if any. */
export interface PlayedTrack {
  uid?: Id | null;
  status: PlayStatus;
}

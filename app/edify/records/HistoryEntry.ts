import type { JumpRecord } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { LEARNING_TYPE } from './learning';

/** A course that was heard once, from newer or older devices. */
export interface HistoryEntry {
  uid?: Id;
  albumId?: Id;
  name?: string;
  coverUrl?: string;
  cover?: string;
  algorithm?: string;
  /** Newer devices. */
  learnDays?: number;
  totalDays?: number;
  isFinished?: boolean;
  learningMode?: string;
  restartJump?: JumpRecord;
  resourceJump?: JumpRecord;
  /** Older devices. */
  info?: string;
  progress?: number;
  progressTotal?: number;
  showContinue?: boolean;
}

/** How the button of an entry is called; none when there is nothing to go on with. */
export const buttonOf = (entry: HistoryEntry, isSupportNewEdify: boolean): string | undefined => {
  const { showContinue, restartJump, learningMode, isFinished } = entry;
  if (!isSupportNewEdify) return showContinue ? '继续熏陶' : undefined;
  const isSubscribed = learningMode === LEARNING_TYPE.SUBSCRIBE;
  if (!restartJump && !isSubscribed) return undefined;
  return isFinished || isSubscribed ? '重新熏陶' : '继续熏陶';
};

import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** One side of a vote. */
export interface VoteOption {
  name?: string;
  voteCnt?: number;
}

export const percentOf = (part: number, all: number): number => (all > 0 ? Math.floor((part / all) * 100) : 50);

/** A topic among those of a group. */
export class TopicListEntity extends Entity {
  topicId: Id = 0;
  title = '';
  /** "ESSAY" is an article with ideas, "VOTE" a question with two sides. */
  type = '';
  voteOptions: VoteOption[] = [];
  /** The side that the family has voted for. */
  votedIndex = 0;
  /** The family has taken part. */
  isJoin = false;
  /** How many others have, in words. */
  info = '';

  /** The share of each side; each is rounded down by itself. */
  get percents(): [positive: number, negative: number] {
    const [positive = 0, negative = 0] = this.voteOptions.map(({ voteCnt }) => voteCnt ?? 0);
    const all = positive + negative;
    return [percentOf(positive, all), percentOf(negative, all)];
  }
}

import { AppEventNames } from '@/framework/enums';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { percentOf, type VoteOption } from './TopicListEntity';

const SIDES = 2;

/** A topic that is open: an article to talk about, or a question with two sides. */
export class TopicDetailEntity extends Entity {
  uid: Id = 0;
  /** Of a topic with an article. */
  articleId: Id = 0;
  title = '';
  content = '';
  /** "ESSAY" or "VOTE". */
  type = '';
  /** The family has taken part. */
  isJoin = false;
  voteOptions: VoteOption[] = [];
  /** The side that the family has voted for. */
  votedIndex = 0;
  ideaCnt = 0;
  /** The family has written its idea. */
  isComment = false;

  /** On an article a family takes part by writing, on a question also by its vote. */
  get hasWritten(): boolean {
    return this.isComment || (this.isJoin && this.type !== AppEventNames.VOTE);
  }

  private get sides(): readonly VoteOption[] {
    return this.voteOptions.length === SIDES ? this.voteOptions : [{}, {}];
  }

  get sideNames(): string[] {
    return this.sides.map(({ name }) => name ?? '');
  }

  /** The share of each side. Together they are everybody. */
  get percents(): [positive: number, negative: number] {
    const [positive = 0, negative = 0] = this.sides.map(({ voteCnt }) => voteCnt ?? 0);
    const share = percentOf(positive, positive + negative);
    return [share, 100 - share];
  }

  /** With the family's own vote. */
  votedFor(votedIndex: number): TopicDetailEntity {
    const voteOptions = this.voteOptions.map((option, index) =>
      index === votedIndex ? { ...option, voteCnt: (option.voteCnt ?? 0) + 1 } : option,
    );
    return TopicDetailEntity.copy(this, { isJoin: true, votedIndex, voteOptions });
  }

  getJoinCount(): string {
    return this.ideaCnt > 0 ? `${this.ideaCnt}位家长及宝宝已参与` : '暂无家长及宝宝参与';
  }

  /** Over the page on which the family writes for its side. */
  getAddConVoteContentTitle(): string {
    const name = this.sideNames[this.votedIndex];
    return name ? `已选择"${name}”` : '';
  }
}

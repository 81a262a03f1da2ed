import type { Loaded } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { PagedRows } from '@/widgets/lists/PagedList';
import type { PageMessage } from '@/widgets/media/IntroPage';
import type { IdeaEntity } from '../../../records/IdeaEntity';
import type { TopicDetailEntity } from '../../../records/TopicDetailEntity';

/** An idea, as usage reports name it. */
export interface PressedIdea {
  uid: Id;
  isLike?: boolean;
}

/** What a parent can do on the page of a topic. */
export interface TopicEvents {
  onBackPress: [];
  onReloadPress: [];
  onReloadEssay: [];
  onReloadIdeas: [];
  onWebPress: [message: PageMessage];
  onRefresh: [];
  onLoadMore: [];
  /** Under an article. */
  onAddIdeaPress: [];
  /** For the side that the family has voted for. */
  onAddIdeaContentPress: [];
  onVotePress: [side: number];
  onCellCommentPress: [idea: PressedIdea];
  onCellLikePress: [idea: PressedIdea];
  onCellAllPress: [idea: PressedIdea];
}

export type Report = <Name extends keyof TopicEvents>(name: Name, ...args: TopicEvents[Name]) => void;

/** What is drawn of a topic, once it is there. */
export interface TopicBodyProps {
  topic: TopicDetailEntity;
  /** The article, as HTML. */
  essay: Loaded<string>;
  /** Of a vote, those of both sides. */
  ideas: PagedRows<IdeaEntity>;
  report: Report;
  onScroll: (offset: number) => void;
}

/** What can be pressed on an idea. */
export const pressesOn = ({ ideaId: uid, isLike }: IdeaEntity, report: Report) => ({
  onPress: () => report('onCellAllPress', { uid }),
  onPressComment: () => report('onCellCommentPress', { uid }),
  onPressLike: () => report('onCellLikePress', { uid, isLike }),
});

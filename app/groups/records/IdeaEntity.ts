import { ViewProps } from '@/framework';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { shorten } from '@/framework/utils/texts';
import type { TagLook } from '../widgets/IdeaTag';

const { COLOR_MAIN, COLOR_WARNING, COLOR_POSITIVE_BG, COLOR_NEGATIVE_TEXT, COLOR_NEGATIVE_BG2 } = ViewProps;

const LONGEST_VOTE = 5;

/** The side that somebody has voted for. */
export function voteTags(voteContent: string, affirmative: boolean): TagLook[] {
  if (!voteContent) return [];
  const [color, backgroundColor] = affirmative
    ? [COLOR_WARNING, COLOR_POSITIVE_BG]
    : [COLOR_NEGATIVE_TEXT, COLOR_NEGATIVE_BG2];
  return [
    {
      text: shorten(voteContent, LONGEST_VOTE),
      color,
      backgroundColor,
      borderRadius: 8,
      paddingHorizontal: 8,
      isVote: true,
    },
  ];
}

const badge = (text: string, backgroundColor: string): TagLook => ({
  text,
  color: '#fff',
  backgroundColor,
  borderRadius: 4,
});

/** What a member of a group has written on one of its topics. */
export class IdeaEntity extends Entity {
  ideaId: Id = 0;
  headImg = '';
  nickname = '';
  created = '';
  topicName = '';
  content = '';
  /** The side that the author has voted for, in words. */
  voteContent = '';
  affirmative = true;
  likeCnt = 0;
  isTop = false;
  isHighlight = false;
  /** The author has started the topic. */
  isInitiator = false;
  commentCnt = 0;
  isLike = false;
  ipAddress = '';

  getTags(): TagLook[] {
    return [
      ...voteTags(this.voteContent, this.affirmative),
      ...(this.isTop ? [badge('顶', COLOR_MAIN)] : []),
      ...(this.isHighlight && !this.isTop ? [badge('精', COLOR_WARNING)] : []),
      ...(this.isInitiator ? [badge('官方', COLOR_MAIN)] : []),
    ];
  }
}

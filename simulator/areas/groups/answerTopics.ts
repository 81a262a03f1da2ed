/*
 * Answers the calls about discussion topics: listing topics, ideas and comments, and adding votes,
 * ideas, comments and likes. Reads fetch stored topics from the world's topic book and reshape
 * them, replacing the stored vote index by the text and side of the option. Writes go through the
 * same book, apart from likes, which are set directly on the idea. Later reads derive their counts
 * from what is stored.
 */
import type { Sent } from '@/framework/records/Sent';
import { GroupApi } from '@/groups/api/GroupApi';
import { groupPaths } from '@/groups/api/paths';
import type { IdeaEntity } from '@/groups/records/IdeaEntity';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { type StoredComment, type StoredIdea, type StoredTopic, topicsOf } from './topics';

/**
 * Only option 1 counts as the opposing side, so a missing vote is affirmative too. An index
 * without an option gives an empty text.
 */
const sideOf = ({ options }: StoredTopic, voteIndex: number | undefined) => ({
  voteContent: voteIndex === undefined ? '' : (options[voteIndex]?.name ?? ''),
  affirmative: voteIndex !== 1,
});

function describeIdea(topic: StoredTopic, idea: StoredIdea, namesTopic = false): Sent<IdeaEntity> {
  // The comments and the vote index are taken out so that the spread below does not send them. The
  // comments are reduced to their number.
  const { comments, voteIndex, ...told } = idea;
  return {
    ...told,
    ...sideOf(topic, voteIndex),
    commentCnt: comments.length,
    topicName: namesTopic ? topic.title : '',
  };
}

const describeComment = (topic: StoredTopic, { voteIndex, ...told }: StoredComment) => ({
  ...told,
  ...sideOf(topic, voteIndex),
});

/**
 * Compared with undefined because 0 is a valid vote, the one for the first option.
 */
const hasJoined = ({ votedIndex, hasWritten }: StoredTopic): boolean => votedIndex !== undefined || hasWritten;

/** Most vote without writing anything. */
const countFamilies = ({ options, ideas }: StoredTopic): number =>
  options.reduce((sum, { voteCnt }) => sum + voteCnt, 0) || ideas.length;

/**
 * The count adds up the votes: options with 30 and 12 give 42. A sum of 0, as in a topic without
 * options, falls back to the number of ideas.
 */
const describeTopic = (topic: StoredTopic) => ({
  title: topic.title,
  type: topic.type,
  voteOptions: topic.options,
  votedIndex: topic.votedIndex ?? 0,
  ideaCnt: countFamilies(topic),
  isJoin: hasJoined(topic),
});

/**
 * Both fields are optional because one call serves for voting and for writing. The handler decides
 * by which of them is filled.
 */
interface IdeaBody {
  voteIndex?: number;
  content?: string;
}

/** Topics of the groups: ideas, votes, likes and comments. */
export function answerTopics(server: SimulatedServer): void {
  server
    .on(
      'GET',
      groupPaths.GET_GROUP_COMMENT,
      answerTo(GroupApi.getGroupComment, ({ params, query, world }) =>
        pageOf(
          topicsOf(world)
            .ofGroup(params.groupId)
            .flatMap((topic) => topic.ideas.slice(0, 3).map((idea) => describeIdea(topic, idea, true))),
          query,
        ),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_GROUP_TOPIC_JOINED,
      answerTo(GroupApi.getGroupTopicsJoined, ({ params, world }) =>
        topicsOf(world)
          .ofGroup(params.groupId)
          .map((topic) => ({
            ...describeTopic(topic),
            topicId: topic.topicId,
            info: `${countFamilies(topic)}位家长及宝宝已参与`,
          })),
      ),
    )
    .on(
      'GET',
      groupPaths.GET_TOPIC_DETAIL,
      answerTo(GroupApi.getTopicDetail, ({ params, world }) => {
        const topic = topicsOf(world).findTopic(params.topicId);
        const { topicId: uid, content, hasWritten: isComment, type } = topic;
        // Essay topics use their own id as the article id; the other types send 0.
        return { ...describeTopic(topic), uid, content, isComment, articleId: type === 'ESSAY' ? uid : 0 };
      }),
    )
    .on(
      'GET',
      groupPaths.GET_IDEA_LIST,
      answerTo(GroupApi.getIdeaList, ({ params, query, world }) => {
        const topic = topicsOf(world).findTopic(params.topicId);
        const { voteIndex } = query;
        // The query holds text, so it is converted before comparing. Without it all ideas pass;
        // with it, ideas written without a vote drop out.
        const ideas = topic.ideas.filter((idea) => voteIndex === undefined || idea.voteIndex === Number(voteIndex));
        return pageOf(
          ideas.map((idea) => describeIdea(topic, idea)),
          query,
        );
      }),
    )
    .on<IdeaBody>(
      'POST',
      groupPaths.POST_ADD_IDEA,
      answer<IdeaBody>(({ params, body, world }: ServerCall<IdeaBody>) => {
        const book = topicsOf(world);
        const topic = book.findTopic(params.topicId);
        // Content wins over a vote: a body with both writes the idea and does not reach the vote
        // branch. A missing index becomes -1, which has no option, so it ends in the refusal just
        // like an index out of range.
        if (body.content) book.writeIdea(world, topic, body.content);
        else if (topic.options[body.voteIndex ?? -1]) book.vote(topic, Number(body.voteIndex));
        else throw new Refusal('说点什么吧', 400);
      }),
    )
    .on(
      'GET',
      groupPaths.GET_IDEA_DETAIL,
      answerTo(GroupApi.getIdeaDetail, ({ params, world }) => {
        const { topic, idea } = topicsOf(world).findIdea(params.ideaId);
        return describeIdea(topic, idea);
      }),
    )
    .on(
      'GET',
      groupPaths.GET_IDEA_COMMENT_LIST,
      answerTo(GroupApi.getCommentList, ({ params, query, world }) => {
        const { topic, idea } = topicsOf(world).findIdea(params.ideaId);
        return pageOf(
          idea.comments.map((comment) => describeComment(topic, comment)),
          query,
        );
      }),
    )
    .on<{ content?: string }>(
      'POST',
      groupPaths.POST_LEAVE_A_MESSAGE,
      answer<{ content?: string }>(({ params, query, body, world }: ServerCall<{ content?: string }>) => {
        // Refused before the idea is looked up, so an empty message leaves the book untouched.
        if (!body.content) throw new Refusal('说点什么吧', 400);
        const book = topicsOf(world);
        book.writeComment(world, book.findIdea(params.ideaId), body.content, query.commentId);
      }),
    )
    .on(
      'POST',
      groupPaths.POST_LIKE_IDEA,
      answer(({ params, world }) => {
        const { idea } = topicsOf(world).findIdea(params.ideaId);
        // The flag guards the count: a repeated like is refused, so likeCnt rises once for each
        // change of the flag.
        if (idea.isLike) throw new Refusal('已经点赞了');
        idea.isLike = true;
        idea.likeCnt += 1;
      }),
    );
}

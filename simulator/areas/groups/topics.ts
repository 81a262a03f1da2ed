/*
 * Keeps the discussions of each group: two generated topics with ideas and comments, and whatever
 * the family votes or writes. TopicBook creates a group's topics when they are first asked for and
 * then hands out the same objects, which its other methods change in place. Numbers are nested, so
 * a topic's number leads to its group and a generated idea's number to its topic. Callers fetch a
 * topic or idea with findTopic or findIdea first and pass it to vote, writeIdea or writeComment.
 */
import { sampleFace } from '../../media/sampleMedia';
import { Refusal } from '../../server/Refusal';
import { timeText } from '../../server/timeText';
import { serverTime } from '../../world/clocks';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { groups } from './catalogue';

export interface StoredComment {
  commentId: number;
  nickname: string;
  headImg: string;
  content: string;
  created: string;
  ipAddress: string;
  /**
   * The number of the comment that is answered, not of a person; 0 when the comment answers the
   * idea itself.
   */
  replierId: number;
  replierNickname: string;
  /** The side that the author has voted for. */
  voteIndex?: number;
}

export interface StoredIdea {
  ideaId: number;
  nickname: string;
  headImg: string;
  content: string;
  created: string;
  ipAddress: string;
  voteIndex?: number;
  likeCnt: number;
  isLike: boolean;
  isTop: boolean;
  isHighlight: boolean;
  isInitiator: boolean;
  comments: StoredComment[];
}

export interface StoredTopic {
  topicId: number;
  groupId: number;
  title: string;
  type: 'ESSAY' | 'VOTE';
  content: string;
  /**
   * A voteIndex or votedIndex is a place in this list, which is empty for an ESSAY.
   */
  options: { name: string; voteCnt: number }[];
  /** What the family has done. */
  votedIndex?: number;
  hasWritten: boolean;
  ideas: StoredIdea[];
}

const WRITERS = ['豆包妈妈', '小满爸爸', '跳跳的外婆爱听故事', '果果', '阿布'];
const IDEAS = [
  '孩子每天自己提醒我打卡，比我还积极。',
  '我们是睡前听的，关了灯听两遍，第二天早上她自己就会说了。',
  '一开始坐不住，后来一边搭积木一边听，反而记得更牢。',
  '坚持最重要！',
  '听完会问我很多问题，有的我也答不上来，就一起去查。谢谢老师选的内容，难度刚刚好，每天十几分钟也不会觉得累，希望下一期快点开始！',
];
/** For one side and for the other. */
const OPINIONS = [
  [
    '一颗小星星就能让她开心一整天，为什么不给呢？',
    '刚开始的两周靠贴纸，后来她自己就想听了。',
    '我们的奖励是周末一起去公园，全家都盼着。',
    '大人上班也有工资呀，孩子努力了也该有一点回报。',
    '攒够十颗星星换一本书，他现在会自己数了。',
  ],
  [
    '听故事本来就很有意思，不用再给别的。',
    '以前给过，后来不给就不肯听了，现在只给拥抱。',
    '陪他一起听，就是最好的奖励。',
    '我更想让他觉得这是自己的事。',
    '说一句“你今天听得真认真”，比贴纸管用。',
  ],
];
const PLACES = ['上海', '四川', '', '广东'];

/**
 * Everything varies with the index alone, apart from the time. Ages grow by 7 hours for each
 * index, so a list built in order of index runs from new to old, and just the first idea is on top
 * and by the initiator.
 */
function createIdea(ideaId: number, index: number, voteIndex?: number): StoredIdea {
  // Without a side, the place -1 finds nothing and the general ideas are used. In a vote the sides
  // alternate, so the index is halved below: ideas 4 and 5 both take text 2, each from its own
  // side, and no text is skipped.
  const texts = OPINIONS[voteIndex ?? -1] ?? IDEAS;
  return {
    ideaId,
    nickname: WRITERS[index % WRITERS.length]!,
    headImg: sampleFace(index),
    content: texts[Math.floor(index / (voteIndex === undefined ? 1 : 2)) % texts.length]!,
    created: timeText(serverTime().subtract(index * 7 + 1, 'hour')),
    ipAddress: PLACES[index % PLACES.length]!,
    voteIndex,
    likeCnt: (index * 5) % 17,
    isLike: false,
    isTop: index === 0,
    isHighlight: index % 4 === 1,
    isInitiator: index === 0,
    comments: Array.from({ length: index % 3 }, (_, number) => ({
      commentId: ideaId * 100 + number,
      nickname: WRITERS[(index + number + 1) % WRITERS.length]!,
      headImg: sampleFace(index + number + 1),
      content: ['我们家也是这样！', '请问是几岁开始听的？'][number % 2]!,
      created: timeText(serverTime().subtract(index, 'hour')),
      ipAddress: PLACES[number % PLACES.length]!,
      replierId: 0,
      replierNickname: '',
      voteIndex,
    })),
  };
}

function createTopics(groupId: number): StoredTopic[] {
  // Topic 2 of group 5201 is 52012, and its idea 5 is 52012005. findTopic and findIdea undo this
  // by dividing by 10 and 1000, so a group has room for 9 topics and a topic for 1000 ideas.
  const idOf = (topic: number, idea: number) => (groupId * 10 + topic) * 1000 + idea;
  return [
    {
      topicId: groupId * 10 + 1,
      groupId,
      title: '你家孩子最喜欢什么时候打卡？',
      type: 'ESSAY',
      content: '说说你们家的小习惯。',
      options: [],
      hasWritten: false,
      ideas: Array.from({ length: 23 }, (_, index) => createIdea(idOf(1, index), index)),
    },
    {
      topicId: groupId * 10 + 2,
      groupId,
      title: '打卡要不要给奖励？',
      type: 'VOTE',
      content:
        '有的家庭每次打卡都给一颗星星，有的家庭从来不给。奖励让孩子更愿意开始，也可能让孩子只为了奖励才去做。有人说先用奖励养成习惯，再慢慢收回来；也有人说陪伴就是最好的奖励，一个拥抱比什么贴纸都管用。你们家是怎么做的？投一票，再说说原因。',
      options: [
        { name: '要给奖励', voteCnt: 57 },
        { name: '不用奖励', voteCnt: 43 },
      ],
      hasWritten: false,
      ideas: Array.from({ length: 23 }, (_, index) => createIdea(idOf(2, index), index, index % 2)),
    },
  ];
}

/** What is talked about in the groups. */
class TopicBook {
  private readonly byGroup = new Map<number, StoredTopic[]>();
  /**
   * Shared by written ideas and comments. It starts above the numbers of all generated ideas,
   * which stay below 56 million for the groups in the catalogue.
   */
  private nextId = 900_000_000;

  constructor(private readonly isEmpty: boolean) {}

  ofGroup(groupId: unknown): StoredTopic[] {
    const id = Number(groupId);
    const isKnown = groups.some(({ uid }) => uid === id);
    const topics = this.byGroup.get(id) ?? (isKnown ? createTopics(id) : []);
    // Has to run before the topics are stored: has() tells a first visit from later ones, so an
    // empty world loses the generated ideas but keeps what the family writes afterwards.
    if (this.isEmpty && !this.byGroup.has(id)) for (const topic of topics) topic.ideas = [];
    this.byGroup.set(id, topics);
    return topics;
  }

  /**
   * The group's number comes from the topic's, and ofGroup creates the topics if needed. An
   * unknown group yields an empty list and so ends in the refusal.
   */
  findTopic(topicId: unknown): StoredTopic {
    const topic = this.ofGroup(Math.floor(Number(topicId) / 10)).find((known) => known.topicId === Number(topicId));
    if (!topic) throw new Refusal('话题已经关闭了', 404);
    return topic;
  }

  findIdea(ideaId: unknown): { topic: StoredTopic; idea: StoredIdea } {
    // Searches the opened groups first, because the number of a written idea comes from nextId and
    // says nothing about its topic.
    for (const topic of [...this.byGroup.values()].flat()) {
      const idea = topic.ideas.find((known) => known.ideaId === Number(ideaId));
      if (idea) return { topic, idea };
    }
    // Nobody has opened the topic yet.
    const topic = this.findTopic(Math.floor(Number(ideaId) / 1000));
    const idea = topic.ideas.find((known) => known.ideaId === Number(ideaId));
    if (!idea) throw new Refusal('这条想法已经删除了', 404);
    return { topic, idea };
  }

  vote(topic: StoredTopic, side: number): void {
    // Compared with undefined, since side 0 is a vote too. It comes before the count, so a refused
    // second vote changes nothing.
    if (topic.votedIndex !== undefined) throw new Refusal('已经投过票了');
    topic.options[side]!.voteCnt += 1;
    topic.votedIndex = side;
  }

  writeIdea({ user }: World, topic: StoredTopic, content: string): void {
    topic.hasWritten = true;
    const written = { nickname: user?.name ?? '', headImg: user?.avatarUrl ?? '', content };
    // Index 0 gives an idea without highlight, and the family's side comes from its vote, if any.
    // The later fields then replace the sample's, so their order matters. It goes to the front to
    // keep the newest first.
    topic.ideas.unshift({
      ...createIdea(this.nextId++, 0, topic.votedIndex),
      ...written,
      created: timeText(),
      likeCnt: 0,
      isTop: false,
      isInitiator: false,
      comments: [],
    });
  }

  writeComment(
    { user }: World,
    { topic, idea }: ReturnType<TopicBook['findIdea']>,
    content: string,
    to: unknown,
  ): void {
    const replied = idea.comments.find(({ commentId }) => commentId === Number(to));
    // An empty or zero `to` means a comment on the idea itself; any other number has to be found
    // among this idea's comments, or nothing is written.
    if (Number(to) && !replied) throw new Refusal('这条评论已经删除了', 404);
    idea.comments.unshift({
      commentId: this.nextId++,
      nickname: user?.name ?? '',
      headImg: user?.avatarUrl ?? '',
      content,
      created: timeText(),
      ipAddress: PLACES[0]!,
      replierId: replied?.commentId ?? 0,
      replierNickname: replied?.nickname ?? '',
      voteIndex: topic.votedIndex,
    });
  }
}

/**
 * isEmpty is read when the book is made. Votes and written texts live in that book alone.
 */
export const topicsOf = remember(({ isEmpty }) => new TopicBook(isEmpty));

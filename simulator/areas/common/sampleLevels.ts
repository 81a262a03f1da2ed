/*
 * Holds the samples for the English-level screens: profiles, grammar points, words and
 * explanations. They hang together by position and id: the answers pick a profile by its index,
 * and the uid of a grammar point is the key of its explanation. Some entries lack fields that
 * others have, so readers of this data must do without them.
 */
import { samplePicture } from '../../media/sampleMedia';

/**
 * The order matters, because the profiles cut slices from this list: the first takes only the
 * vocabulary, the second all three, the third speed and sentences. They are passed on as JSON
 * text, so the receiver has to parse them.
 */
const REMARKS = [
  { title: '词汇', content: '以家庭、动物和食物为主，大多数是孩子每天听得到的词。' },
  { title: '语速', content: '每分钟约90词，句子之间有停顿，孩子来得及跟读。' },
  { title: '句子', content: '简单句为主，偶尔出现由 because 连接的复合句，可以先听故事再讲解。' },
];

/**
 * All three profiles share this one object, so a change here moves every one of their jumps.
 */
const ASSESSMENT = { code: 'EvaluationHome' };

/** A track that is easy for the baby, an album to learn from, and a course for a baby without a level. */
export const LEVEL_PROFILES = [
  {
    title: 'Twinkle Twinkle Little Star',
    coverUrl: samplePicture('album', '晚安歌'),
    studyZone: 'COMFORT',
    levelInfo: { name: 'Pre A1', color: '#F99800', babyLevelName: 'A1', babyLevelColor: '' },
    levelRemark: JSON.stringify(REMARKS.slice(0, 1)),
    suggestion: '这首儿歌对宝宝来说很轻松，适合<color value="#4AAD36">睡前放松</color>时听。',
    jump: ASSESSMENT,
  },
  {
    title: '森林阅读树：和松鼠一家学英语（第二级）',
    coverUrl: samplePicture('album', '读句子'),
    studyZone: 'STUDY',
    levelInfo: { name: 'A2', color: '#4AAD36', babyLevelName: 'A1', babyLevelColor: '#FF4100' },
    levelRemark: JSON.stringify(REMARKS),
    suggestion:
      '难度比宝宝现在的水平<color value="#FF7040">高一级</color>，正好在学习区。建议每天听<color value="#FF7040">20分钟</color>，并和宝宝一起跟读。',
    jump: ASSESSMENT,
  },
  {
    title: '21天英语启蒙打卡营',
    coverUrl: samplePicture('group', '21天英语启蒙打卡营'),
    studyZone: 'NONE',
    levelInfo: { name: 'A1', color: '#FF4100', babyLevelName: '', babyLevelColor: '' },
    levelRemark: JSON.stringify(REMARKS.slice(1)),
    suggestion: '完成评级后，就能知道这门课程适不适合宝宝。',
    jump: ASSESSMENT,
  },
];

/**
 * Each uid needs an entry in `GRAMMAR_CONTENTS`, or asking for its details is refused with 404.
 * Only the second point has a level colour, and the third has no level at all.
 */
export const GRAMMAR_POINTS = [
  {
    uid: 61,
    grammarTestPoint: { cn: '一般现在时', en: 'Simple Present' },
    sourceSentence: 'Biff likes her new red boots.',
    explanation: { cn: '表示经常发生的事，主语是第三人称单数时动词加 s。', en: 'Used for habits and facts.' },
    levelCode: 'A1',
  },
  {
    uid: 62,
    grammarTestPoint: { cn: '形容词的比较级与最高级', en: 'Comparative and Superlative Adjectives' },
    sourceSentence: 'This box is bigger than that one, but the blue one is the biggest of all.',
    explanation: { cn: '两者相比用比较级，三者以上用最高级。', en: 'Add -er or -est to short adjectives.' },
    levelCode: 'A2',
    levelColor: '#4AAD36',
  },
  {
    uid: 63,
    grammarTestPoint: { cn: '名词复数', en: 'Plural Nouns' },
    sourceSentence: 'Three little ducks went out one day.',
    explanation: { cn: '多于一个时，名词通常加 s。' },
  },
];

/**
 * Each pair becomes an object whose picture is made from the word itself, so a word is written
 * only once. The default for `word` is there for the type, since every pair has one.
 */
export const WORDS = [
  ['boots', '靴子'],
  ['puddle', '水坑'],
  ['grandmother', '奶奶；外婆'],
  ['butterfly', '蝴蝶'],
  ['umbrella', '雨伞'],
].map(([word = '', translate]) => ({ word, translate, coverUrl: samplePicture('word', word) }));

/**
 * Stands under id 61 below. The last section has no examples, so a screen cannot count on that
 * field.
 */
const SIMPLE_PRESENT = [
  {
    content: '肯定句',
    translate: 'Affirmative',
    explain: '主语是 he、she、it 或一个人的名字时，动词后面加 s 或 es；其他主语用动词原形。',
    examples: ['She likes apples.', 'They go to school by bus every morning.'],
  },
  {
    content: '否定句与疑问句',
    translate: 'Negatives and Questions',
    explain: '用 do 或 does 帮助构成，后面的动词回到原形。',
    examples: ['Does he like milk?', "I don't know.", "She doesn't want to go home yet."],
  },
  {
    content: '常见的时间词',
    translate: 'Time Words',
    explain: 'always、often、sometimes 和 every day 常与一般现在时一起出现。',
  },
];

/** What each point is explained with, by its id. */
export const GRAMMAR_CONTENTS: Record<number, object[]> = {
  61: SIMPLE_PRESENT,
  62: [
    {
      content: '短的形容词',
      translate: 'Short Adjectives',
      explain: '两者相比加 er，三者以上加 est，前面有 the。',
      examples: ['My box is smaller.', 'Yours is the smallest.'],
    },
  ],
  63: [
    {
      content: '规则变化',
      translate: 'Regular Plurals',
      explain: '通常加 s；以 s、x、ch 或 sh 结尾的加 es。',
      examples: ['one duck, two ducks', 'one box, three boxes'],
    },
  ],
};

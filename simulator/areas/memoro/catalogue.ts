/*
 * Builds the fixed catalogue of courses and works out what each one teaches. The courses are made
 * once on loading, from the textbooks of the publishers in use, one for each kind that the subject
 * has. Their knowledge is not stored: knowledgeOf derives it from the course's uid and the index
 * whenever it is asked for. Courses and the tree in subjects share the same tag ids, and through
 * these coursesWith finds what a parent has chosen.
 */
import { samplePicture, sampleSound } from '../../media/sampleMedia';
import { pickWords } from '../english/vocabulary';
import { CHINESE, ENGLISH, GRADES, PUBLISHERS, textbooks } from '../settings/learning/textbooks';

const MATHS = 2;
/**
 * This and the other ALL ids stand for no restriction; courses are not given them as tags.
 */
const ALL_GRADES = 60;
const ALL_PUBLISHERS = 70;
const [ALL_TERMS, FIRST_TERM, SECOND_TERM] = [80, 81, 82];

/** What there are courses about, by subject. */
const KINDS: Record<number, string[]> = {
  [ENGLISH]: ['单词', '短语', '句型'],
  [CHINESE]: ['生字', '词语'],
  [MATHS]: ['口算'],
};

/**
 * For a course without a price isSoldOnWeb can still be true, so look at both before treating it
 * as sold on the web.
 */
export interface StoredCourse {
  uid: number;
  subject: number;
  name: string;
  kind: string;
  tagIds: number[];
  tagNames: string[];
  coverUrl: string;
  knowledgeCnt: number;
  userCnt: number;
  /** In coins; none for a free one. */
  price?: number;
  /** It is sold on a page of the web, not for coins. */
  isSoldOnWeb: boolean;
}

/**
 * Publishers that are disabled get no courses, but subjects still lists them, marked as not
 * uploaded.
 */
const publishers = PUBLISHERS.filter(({ disable }) => !disable);

export const courses: readonly StoredCourse[] = textbooks
  .filter(({ publisherId }) => publishers.some(({ uid }) => uid === publisherId))
  .flatMap((book) =>
    (KINDS[book.categoryId] ?? []).map((kind, place) => {
      // Leaves room for ten kinds in a book: book 12 with its second kind gives 121.
      const uid = book.textBookId * 10 + place;
      const isFirstTerm = book.name.includes('上册');
      // Only the last grade costs anything: the first kind is 299 and sold on the web, the second
      // is free, the third is 399 in coins.
      const isSold = book.tagId === GRADES.at(-1)?.tagId && place !== 1;
      // The kind goes in front of the first wide bracket of the book's name. The number of points
      // runs from 24 to 96 in steps of 12, so uid 121 has 48. For a free course the spread adds no
      // price at all.
      return {
        uid,
        subject: book.categoryId,
        kind,
        name: book.name.replace('（', `${kind}（`),
        tagIds: [book.tagId, book.publisherId, isFirstTerm ? FIRST_TERM : SECOND_TERM],
        tagNames: [book.tagName, isFirstTerm ? '上册' : '下册', kind],
        coverUrl: samplePicture('memory', kind),
        knowledgeCnt: 24 + (uid % 7) * 12,
        userCnt: 1200 + (uid % 977) * 3,
        ...(isSold && { price: 299 + place * 50 }),
        isSoldOnWeb: place === 0,
      };
    }),
  );

/**
 * An id that is no number becomes NaN, which equals nothing, so the result is undefined.
 */
export const findCourse = (uid: unknown): StoredCourse | undefined =>
  courses.find((course) => course.uid === Number(uid));

/** The page of the web that sells a course. */
export const saleAddress = (uid: number): string => `https://m.velko.example/fh5/memoro?courseId=${uid}`;

/** How the purchase of a course shows in the coin mall. */
export function courseGoods(uid: number) {
  // For an unknown uid the empty object leaves name undefined, and so the whole result.
  const { name, price = 0, coverUrl: icon = '' } = findCourse(uid) ?? {};
  return name ? { uid, name, price, originPrice: price + 100, icon } : undefined;
}

// ---- What a parent can choose by ----

const tag = (uid: number, name: string, subTags: object[][] = [], uploaded = true) => ({
  uid,
  name,
  uploaded,
  subTags,
});
const TERM_TAGS = [tag(ALL_TERMS, '全年'), tag(FIRST_TERM, '上册'), tag(SECOND_TERM, '下册')];
const ANY = [ALL_GRADES, ALL_PUBLISHERS, ALL_TERMS];

/**
 * Each subject gets the same two groups, grades and publishers, with the terms beneath each grade.
 */
export const subjects = [
  [ENGLISH, '英语'],
  [CHINESE, '语文'],
  [MATHS, '数学'],
].map(([uid, name]) => ({
  uid: uid as number,
  name: name as string,
  subTags: [
    [
      tag(ALL_GRADES, '全部年级'),
      ...GRADES.map(({ tagId, tagName }) => tag(tagId, tagName, [TERM_TAGS])),
      tag(64, '四年级', [], false),
    ],
    [tag(ALL_PUBLISHERS, '全部版本'), ...PUBLISHERS.map((each) => tag(each.uid, each.name, [], !each.disable))],
  ],
}));

/**
 * A course must carry every chosen tag, except those in ANY, which are passed over. [60, 81] gives
 * the first-term courses of all grades, and an empty list the whole subject.
 */
export const coursesWith = (subject: number, tagIds: readonly number[]): StoredCourse[] =>
  courses.filter(
    (course) => course.subject === subject && tagIds.every((id) => ANY.includes(id) || course.tagIds.includes(id)),
  );

// ---- What they teach ----

const CHARACTERS =
  '天tiān 地dì 人rén 你nǐ 我wǒ 他tā 一yī 二èr 三sān 四sì 五wǔ 上shàng 下xià 口kǒu 耳ěr 目mù 手shǒu 足zú 站zhàn 坐zuò 日rì 月yuè 水shuǐ 火huǒ 山shān 石shí 田tián 禾hé 云yún 雨yǔ 风fēng 花huā 鸟niǎo 虫chóng 大dà 小xiǎo 多duō 少shǎo 左zuǒ 右yòu'.split(
    ' ',
  );

interface Knowledge {
  content: string;
  translate: string;
  imageUrl?: string;
  hasSound?: boolean;
}

/**
 * A kind without a pattern here, such as 单词, teaches the bare word and its translation.
 */
function describeWord(kind: string, { word, translate, imageUrl }: ReturnType<typeof pickWords>[number]): Knowledge {
  const texts: Record<string, [string, string]> = {
    短语: [`the word ${word}`, `“${translate}”这个词`],
    句型: [`I can read the word ${word}.`, `我会读“${translate}”这个词。`],
  };
  const [content, meaning] = texts[kind] ?? [word, translate];
  return { content, translate: meaning, imageUrl, hasSound: true };
}

function pickKnowledge({ uid, subject, kind, knowledgeCnt }: StoredCourse): Knowledge[] {
  if (subject === ENGLISH) return pickWords(uid, knowledgeCnt).map((word) => describeWord(kind, word));
  return Array.from({ length: knowledgeCnt }, (_, index) => {
    if (subject === MATHS) {
      // Both factors lie between 2 and 9: uid 20 at index 1 gives 7 × 5, with 35 as the
      // translation.
      const [a, b] = [2 + ((uid + index) % 8), 2 + ((index * 3) % 8)];
      return { content: `${a} × ${b}`, translate: `${a * b}` };
    }
    // Starts at a place that depends on the uid and wraps round at the end of the list.
    const text = CHARACTERS[(uid + index) % CHARACTERS.length]!;
    // The first character is the content and the rest its pinyin: 天tiān becomes 天 and tiān.
    return { content: text.slice(0, 1), translate: text.slice(1), hasSound: index % 3 !== 0 };
  });
}

/**
 * A course has at most 96 points, so the thousand uids set aside for each keep those of different
 * courses apart.
 */
export const knowledgeOf = (course: StoredCourse) =>
  pickKnowledge(course).map(({ content, translate, imageUrl = '', hasSound }, index) => ({
    uid: course.uid * 1000 + index,
    content,
    translate,
    imageLink: imageUrl,
    audioLink: hasSound ? sampleSound(index % 50, 2) : '',
  }));

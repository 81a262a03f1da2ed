/** How the child stands: more than, the same as or fewer than before, and than others of its age. */
type Outcome = 'more' | 'same' | 'fewer';
/**
 * The outer key compares with last month, the inner one with the other children.
 */
type Table = Record<Outcome, Record<Outcome, string>>;

/** `{last}` and `{peers}` stand for the differences. */
const SAME: Table['same'] = {
  more: '本月和上月相比没有变化，比同龄小朋友多{peers}。状态不错哦！继续保持，争取这个月超越自己。',
  same: '和上月相比没有变化，而且和同龄小朋友一样多。再多努力一点点，你就超越他们了！',
  fewer: '本月和上月相比没有变化，但比同龄小朋友少{peers}。状态不错哦！学如逆水行舟，不进则退。',
};
/**
 * Holds no {peers}: on equal counts the difference is 0, and a placeholder would print it. For the
 * same reason the sentences of SAME hold no {last}.
 */
const CAUGHT_UP = '比上月多{last}。和同龄小朋友一样多了！进步很大，继续努力，超越同龄小朋友！';
const FELL_BACK = '比上个月少{last}，和同龄小朋友一样多了。状态有些低沉，要加油哦！';

/**
 * In its same row, the fewer after the spread replaces the one from SAME; before the spread it
 * would be lost.
 */
const DAYS: Table = {
  more: {
    more: '比上月多{last}，比同龄小朋友多{peers}。百尺竿头，更进一步！继续加油哦！',
    same: '比上月多{last}，和同龄小朋友一样多了！进步很大，继续努力，超越同龄小朋友！',
    fewer: '比上月多{last}，但比同龄小朋友要少{peers}。有进步哦！本月目标：超越同龄小朋友！',
  },
  same: { ...SAME, fewer: '本月和上月相比没有变化，但比同龄小朋友要少{peers}。学如逆水行舟，不进则退。' },
  fewer: {
    more: '比上月少{last}，比同龄小朋友多{peers}。虽然依然领先，但不要掉以轻心，这个月要继续努力哦！',
    same: FELL_BACK,
    fewer: '比上月少{last}，比同龄小朋友少{peers}。要加油哦，就从现在开始吧！',
  },
};

const BOOKS: Table = {
  more: {
    more: '比上月多{last}，比同龄小朋友多{peers}，真优秀！超越自己，继续进步！',
    same: CAUGHT_UP,
    fewer: '比上月多阅读了{last}，但比同龄小朋友少{peers}，有进步哦！但还需继续努力，追上大家的步伐。',
  },
  same: SAME,
  fewer: {
    more: '比上月少阅读了{last}，比同龄小朋友多{peers}，偶尔放松一下，本月目标：超越自己！',
    same: FELL_BACK,
    fewer: '比上月少阅读了{last}，比同龄小朋友少{peers}，上个月怎么有点懒？不忘初心，方得始终！',
  },
};

const WORDS: Table = {
  more: {
    more: '比上月多{last}，比同龄小朋友多{peers}，打好单词基础，学英语很简单！',
    same: CAUGHT_UP,
    fewer: '比上月多{last}，但比同龄小朋友少{peers}，有进步，但要有更高的要求：超越同龄小伙伴。',
  },
  same: SAME,
  fewer: {
    more: '比上月少{last}，比同龄小朋友多{peers}，这个月要努力哦，最大的敌人就是你自己！',
    same: FELL_BACK,
    fewer: '比上月少{last}，比同龄小朋友少{peers}，记单词、学英语需要长期坚持，不能松懈！',
  },
};

/**
 * Each kind has its sentences and the unit that is put behind its figures.
 */
const KINDS = { days: [DAYS, '天'], books: [BOOKS, '本'], words: [WORDS, '个'] } as const;
export type ComparedKind = keyof typeof KINDS;

interface SentencePiece {
  text: string;
  isFigure: boolean;
}

/**
 * Equality is tested first, so what remains is either more or fewer.
 */
const outcome = (count: number, other: number): Outcome =>
  count === other ? 'same' : count > other ? 'more' : 'fewer';

/** One encouraging sentence, in pieces, since its figures stand out. */
export function compareSentence(kind: ComparedKind, count = 0, last = 0, peers = 0): SentencePiece[] {
  // Missing counts are 0, so a call with the kind alone gives the sentence for same and same.
  const [table, unit] = KINDS[kind];
  // Differences are absolute, since the sentence itself says more or fewer. For 12 books against 9
  // last month and 16 of the others, the sentence is more and fewer, with 3本 and 4本.
  const differences: Record<string, number> = {
    '{last}': Math.abs(count - last),
    '{peers}': Math.abs(count - peers),
  };
  // The brackets in the pattern make split keep the placeholders as pieces of their own. The
  // filter drops the empty text that split yields beside a placeholder at either end of a
  // sentence.
  return table[outcome(count, last)][outcome(count, peers)]
    .split(/(\{\w+\})/)
    .filter(Boolean)
    .map((text) => {
      // Undefined for ordinary text. The test is against undefined because a difference of 0 is
      // falsy, too.
      const difference = differences[text];
      return difference === undefined ? { text, isFigure: false } : { text: `${difference}${unit}`, isFigure: true };
    });
}

import type { BookRecord } from '@/widgets/books/BookRecord';

/** How a book, an album, a course ... was rated. */
export interface CommentSummary {
  /** How many gave one star, two stars ... */
  levelScores?: number[];
  totalComment?: number;
  /** 0 to 10. */
  avgScore?: number;
  /** Enough have rated for an average that means something. */
  showScore?: boolean;
  /** The user may rate. */
  canComment?: boolean;
  /** The book, where the call asked for it. */
  resource?: BookRecord | null;
}

export interface StarProgress {
  star: number;
  /** The part of all ratings that gave this many stars, 0 to 1. */
  progress: number;
}

export const getStarProgress = ({ levelScores = [], totalComment = 0 }: CommentSummary): StarProgress[] =>
  levelScores.map((count, index) => ({ star: index + 1, progress: totalComment > 0 ? count / totalComment : 0 }));

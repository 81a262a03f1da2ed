import { StarType } from '@/framework/enums';

const STARS = [0, 1, 2, 3, 4];

/** The five stars for a score of 0 to 10: any remainder makes a half star. */
export function getStarTypes(score: number): StarType[] {
  const fullStars = Math.floor(score / 2);
  const hasHalf = score % 2 !== 0;
  return STARS.map((star) => {
    if (star < fullStars) return StarType.full;
    return star === fullStars && hasHalf ? StarType.half : StarType.default;
  });
}

/** The score of a star that was tapped without any score before. */
export const scoreOfStar = (index: number): number => 2 * (index + 1);

/** Fills the stars up to the tapped one; another tap on the last full star makes it a half one. */
export function rateWithStar(score: number, index: number): number {
  const isLastFullStar = index === Math.floor(score / 2) - 1;
  return isLastFullStar && score % 2 === 0 ? scoreOfStar(index) - 1 : scoreOfStar(index);
}

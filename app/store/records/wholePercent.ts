/** A share from 0 to 1 in whole percent, and never more than is done. 0.29 times 100 would be a little less than 29. */
export const wholePercent = (share: number): number => Math.floor(Number((share * 100).toFixed(6)));

/** For rows without a key of their own. */
export const keyOfIndex = (_row: unknown, index: number): string => String(index);

const SECONDS_A_DAY = 86_400;

/** The days until a time in seconds since 1970; a day that has begun counts. Nothing, or less, is left of a past time. */
function calRestDay(time: number): number {
  // Not the "-0" that a time of this morning would give.
  return Math.ceil((time - Date.now() / 1000) / SECONDS_A_DAY) + 0;
}

export const EdifyTableUtil = { calRestDay };

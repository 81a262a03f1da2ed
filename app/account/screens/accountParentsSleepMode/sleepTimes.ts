/** Hours at which a child goes to bed, over midnight, and gets up. */
export const HOURS = { shutTime: [20, 21, 22, 23, 0, 1], startTime: [5, 6, 7, 8, 9] } as const;

export type SleepTime = keyof typeof HOURS;

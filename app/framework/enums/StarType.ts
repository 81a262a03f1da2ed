/** The picture of one star of a rating. */
export const StarType = { default: 0, half: 1, full: 2 } as const;
export type StarType = (typeof StarType)[keyof typeof StarType];

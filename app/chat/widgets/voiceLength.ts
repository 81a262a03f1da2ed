const LONGEST = 60;
/** What a voice without a length is shown as. */
const UNKNOWN = 2;

/** In whole seconds, as bubbles tell it. */
export const voiceSeconds = (duration = 0): number => Math.min(Math.ceil(duration), LONGEST) || UNKNOWN;

export const voiceLength = (duration?: number): string => `${voiceSeconds(duration)}''`;

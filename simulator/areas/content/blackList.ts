import { remember } from '../../world/remember';

/** The albums that the family's devices refuse to play, the latest first. */
export const blackListOf = remember(({ isEmpty }) => (isEmpty ? [] : [4503, 4510]));

/** A row with the gap under its card. */
export const AWARD_CELL_HEIGHT = 125;
/** Between cards, and above the first one. */
export const AWARD_CELL_GAP = 15;

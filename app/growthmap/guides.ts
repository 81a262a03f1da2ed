/** The guides of the English map begin there and go on in a level: one to its items, the other to its practice. */
export const ITEMS_GUIDE = 114;
export const PRACTICE_GUIDE = 115;

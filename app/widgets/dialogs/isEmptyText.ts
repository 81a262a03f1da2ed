import type { ReactNode } from 'react';

/** Whether a dialog leaves the place of a title or a message out. A number is a text, also 0. */
export const isEmptyText = (text: ReactNode): boolean => typeof text !== 'number' && (!text || text === true);

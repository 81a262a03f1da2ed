import { createContext } from 'react';

/** What a page view has left free at its bottom for the home indicator; a ground reaches over it. */
export const BottomRoom = createContext(0);

import { createContext } from 'react';

/** The container that a screen is shown in, as the host knows it. */
export const EntryContext = createContext<{ rootTag?: number }>({});

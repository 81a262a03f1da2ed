import { createContext } from 'react';

interface PagePlace {
  /** The container that the page is shown in, as the host knows it. */
  rootTag?: number;
  /** Later pages have higher ones. */
  openingNumber: number;
  /** Shows in the page's place that it could not be opened, with a way back and another try. */
  giveUp: () => void;
  /** Puts a fresh page in the place of this one, with the same parameters. */
  startAnew: () => void;
  isStartedAnew: boolean;
}

export const PageContext = createContext<PagePlace>({
  openingNumber: 0,
  giveUp: () => {},
  startAnew: () => {},
  isStartedAnew: false,
});

import { createContext, type ReactNode, useEffect, useState } from 'react';
import type { ScreenLife } from './ScreenLife';

/** Whether the parent sees the page, and of a page with tabs this one. What moves by itself rests while it is covered. */
export const PageShownContext = createContext(true);

interface PageShownProps {
  page: ScreenLife;
  children: ReactNode;
}

export function PageShown({ page, children }: PageShownProps) {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const cover = (): void => setIsShown(false);
    const uncover = (): void => setIsShown(true);
    page.on('cover', cover).on('return', uncover);
    return () => {
      page.off('cover', cover);
      page.off('return', uncover);
    };
  }, [page]);
  return <PageShownContext value={isShown}>{children}</PageShownContext>;
}

import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import type { ScreenLife } from './ScreenLife';

/** Whether the parent sees the page, and of a page with tabs this one. What moves by itself rests while it is covered. */
export const PageShownContext = createContext(true);

/** The page that a view stands on, and why the server has last refused to show something there. */
export const RefusalContext = createContext<{ readonly refusal?: string }>({});

/** For a view that stands in the place of something that could not be loaded, and goes when it loads again. */
export function useRefusal(): string | undefined {
  const page = useContext(RefusalContext);
  // Something else of the page may be refused later.
  return useState(page.refusal)[0];
}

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
  return (
    <RefusalContext value={page}>
      <PageShownContext value={isShown}>{children}</PageShownContext>
    </RefusalContext>
  );
}

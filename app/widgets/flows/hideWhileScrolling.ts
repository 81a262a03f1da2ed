const RETURNS_AFTER_MS = 500;

/** What floats over a page gives way while it scrolls. The handlers go to the scrolling view. */
export function hideWhileScrolling(setHidden: (isHidden: boolean) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const start = (): void => {
    clearTimeout(timer);
    setHidden(true);
  };
  const end = (): void => {
    clearTimeout(timer);
    timer = setTimeout(() => setHidden(false), RETURNS_AFTER_MS);
  };
  return {
    handlers: {
      onScrollBeginDrag: start,
      onScrollEndDrag: end,
      onMomentumScrollBegin: start,
      onMomentumScrollEnd: end,
    },
    stop: () => clearTimeout(timer),
  };
}

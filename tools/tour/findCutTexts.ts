/**
 * Answers the texts that leave the screen or are cut by the box that they stand in. Texts that end in an ellipsis and
 * those that can be scrolled to are fine. Runs inside the page, so it can't use anything from outside.
 */
export function findCutTexts(): string[] {
  const TOLERANCE = 2;
  const screen = new DOMRect(0, 0, window.innerWidth, Number.POSITIVE_INFINITY);

  const isTransparent = (color: string) => color === 'transparent' || /rgba\(.*, 0\)$/.test(color);
  const sticksOut = (text: DOMRect, box: DOMRect) =>
    text.left < box.left - TOLERANCE ||
    text.right > box.right + TOLERANCE ||
    text.top < box.top - TOLERANCE ||
    text.bottom > box.bottom + TOLERANCE;
  const isApart = (text: DOMRect, box: DOMRect) =>
    text.right <= box.left || text.left >= box.right || text.bottom <= box.top || text.top >= box.bottom;

  /** Titles that fade in when the page is scrolled. */
  function isInvisible(element: HTMLElement): boolean {
    for (let box: HTMLElement | null = element; box; box = box.parentElement) {
      if (getComputedStyle(box).opacity === '0') return true;
    }
    return false;
  }

  /** The first box around a text that ends it: its painted ground or an area that hides the rest. */
  function findProblem(element: HTMLElement, text: DOMRect): string | null {
    for (let box: HTMLElement | null = element; box && box !== document.body; box = box.parentElement) {
      const style = getComputedStyle(box);
      if (style.textOverflow === 'ellipsis' || style.webkitLineClamp !== 'none') return null;
      if (/auto|scroll/.test(style.overflowX + style.overflowY)) return null;
      if (style.visibility === 'hidden') return null;
      const area = box.getBoundingClientRect();
      const hides = style.overflowX === 'hidden' || style.overflowY === 'hidden';
      if (hides && isApart(text, area)) return null;
      // A title that moves through its box is named as a whole.
      if (hides && !box.role && box.ariaLabel === element.textContent) return null;
      if ((hides || !isTransparent(style.backgroundColor)) && sticksOut(text, area)) return 'runs out of its box';
    }
    return sticksOut(text, screen) && !isApart(text, screen) ? 'leaves the screen' : null;
  }

  const problems = new Set<string>();
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) {
    const node = walker.currentNode;
    const element = node.parentElement;
    const content = node.textContent?.trim();
    if (!element || !content || element.closest('[aria-hidden="true"], style, script, noscript')) continue;
    const range = document.createRange();
    range.selectNodeContents(node);
    const text = range.getBoundingClientRect();
    const problem = text.width > 0 && !isInvisible(element) && findProblem(element, text);
    if (problem) problems.add(`"${content.slice(0, 30)}" ${problem}`);
  }
  return [...problems];
}

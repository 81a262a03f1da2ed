/**
 * Answers what can't be pressed since it lies under the phone's own bars, where touches go to the phone, and what can't be
 * read under its keys. What can be scrolled out from under them is fine. Runs inside the page, so it can't use anything
 * from outside.
 */
export function findUnderBars({ top, bottom }: { top: number; bottom: number }): string[] {
  const PRESSABLE = '[role=button], [role=switch], [role=tab], [role=checkbox], [role=radio], [role=link], input';
  const floor = window.innerHeight - bottom;

  /** How far it can be moved up and down by the lists around it. */
  function findScope(element: HTMLElement): { up: number; down: number } {
    const scope = { up: 0, down: 0 };
    for (let box = element.parentElement; box; box = box.parentElement) {
      // A head that moves with the list below it.
      if (box.style.transform.includes('translateY')) return { up: Infinity, down: 0 };
      const { overflowY, transform } = getComputedStyle(box);
      if (!/auto|scroll/.test(overflowY)) continue;
      const [before, after] = [box.scrollTop, box.scrollHeight - box.clientHeight - box.scrollTop];
      // A chat begins at its lower end: its list stands upside down.
      const isUpsideDown = new DOMMatrix(transform).d < 0;
      scope.up += isUpsideDown ? before : after;
      scope.down += isUpsideDown ? after : before;
    }
    return scope;
  }

  const hasText = ({ childNodes }: HTMLElement) => [...childNodes].some(({ nodeType }) => nodeType === Node.TEXT_NODE);

  const layers = [...document.querySelectorAll<HTMLElement>('[id^=layer-]')];
  const found = new Set<string>();
  for (const element of layers.at(-1)?.querySelectorAll<HTMLElement>('*') ?? []) {
    const isPressable = element.matches(PRESSABLE);
    if (!isPressable && !hasText(element)) continue;
    const box = element.getBoundingClientRect();
    const x = box.left + box.width / 2;
    const y = box.top + box.height / 2;
    if (box.width === 0 || x < 0 || x > window.innerWidth) continue;
    const { up, down } = findScope(element);
    // What lies beyond the window is there to slide in.
    const isUnderKeys = y - up > floor && y - up <= window.innerHeight;
    const isUnderStatusBar = isPressable && y >= 0 && y + down < top;
    if (!isUnderKeys && !isUnderStatusBar) continue;
    const name = (element.ariaLabel ?? element.innerText).replace(/\s+/g, ' ').trim().slice(0, 30);
    found.add(`"${name}" lies under the phone's ${isUnderKeys ? 'keys' : 'status bar'}`);
  }
  return [...found];
}

/**
 * Answers what can't be pressed since it lies under the phone's own bars, where touches go to the phone. What can be
 * scrolled out from under them is fine. Runs inside the page, so it can't use anything from outside.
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

  const layers = [...document.querySelectorAll<HTMLElement>('[id^=layer-]')];
  const found = new Set<string>();
  for (const element of layers.at(-1)?.querySelectorAll<HTMLElement>(PRESSABLE) ?? []) {
    const box = element.getBoundingClientRect();
    const x = box.left + box.width / 2;
    const y = box.top + box.height / 2;
    if (box.width === 0 || x < 0 || x > window.innerWidth) continue;
    const { up, down } = findScope(element);
    const bar = y < top && y + down < top ? 'status bar' : y > floor && y - up > floor ? 'keys' : undefined;
    // What lies beyond the window is there to slide in.
    if (!bar || y < 0 || y > window.innerHeight) continue;
    const name = (element.ariaLabel ?? element.innerText).replace(/\s+/g, ' ').trim().slice(0, 30);
    found.add(`"${name}" lies under the phone's ${bar}`);
  }
  return [...found];
}

/** Less than this is a click, not a drag. */
const DRAG_START = 4;

function findRow(target: EventTarget | null): Element | null {
  let element = target as Element | null;
  while (element && (element.scrollWidth <= element.clientWidth || getComputedStyle(element).overflowX !== 'auto'))
    element = element.parentElement;
  // What rests at certain places, such as banners and wheels, follows the mouse by itself.
  return element && getComputedStyle(element).scrollSnapType === 'none' ? element : null;
}

/** The mouse drags what scrolls sideways as a finger does: most mice have only a wheel that turns up and down. */
export function dragRowsByMouse(): void {
  let row: Element | null = null;
  let from = 0;
  let start = 0;
  let isDragged = false;
  window.addEventListener('pointerdown', ({ pointerType, target, clientX }) => {
    row = pointerType === 'mouse' ? findRow(target) : null;
    from = clientX;
    start = row?.scrollLeft ?? 0;
    isDragged = false;
  });
  window.addEventListener('pointermove', ({ buttons, clientX }) => {
    if (!row || buttons !== 1) return;
    isDragged ||= Math.abs(clientX - from) >= DRAG_START;
    if (isDragged) row.scrollLeft = start + from - clientX;
  });
  const endDrag = (click: MouseEvent): void => {
    // This click belongs to it.
    if (isDragged) click.stopPropagation();
    isDragged = false;
  };
  window.addEventListener('click', endDrag, { capture: true });
  // A browser would carry a picture off.
  window.addEventListener('dragstart', (event) => event.preventDefault());
}

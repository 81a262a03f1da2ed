/** Where the pages of a tab view are scrolled to, and how far that has scrolled the common header away. */
export class PageScroll {
  private readonly offsets = new Map<number, number>();
  /** How far the header is scrolled away. */
  private collapsed = 0;

  constructor(private readonly getCollapse: () => number) {}

  scrolled(page: number, offset: number, isCurrent: boolean): void {
    this.offsets.set(page, offset);
    if (isCurrent) this.collapsed = Math.max(0, Math.min(offset, this.getCollapse()));
  }

  /** Other pages take the place of these. The header stays where it is. */
  beginAnew(): void {
    this.offsets.clear();
  }

  offsetOf(page: number): number {
    return this.offsets.get(page) ?? 0;
  }

  /** Where a page has to be scrolled to before it is seen, so that its rows begin where the header ends. */
  placeOf(page: number): number | undefined {
    const offset = this.offsetOf(page);
    const isFullyCollapsed = this.collapsed >= this.getCollapse();
    const place = isFullyCollapsed ? Math.max(offset, this.collapsed) : this.collapsed;
    return place === offset ? undefined : place;
  }
}

/** Where a page without a navigation bar begins: its own head reaches a little way under the status bar. */
export const PAGE_TOP = Math.min(G_STATUS_HEIGHT, 40);

export const HEAD_HEIGHT = 50;

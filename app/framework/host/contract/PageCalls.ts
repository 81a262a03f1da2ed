export interface RouteEntry {
  routeName: string;
  params?: Record<string, unknown>;
  key?: string;
}

export interface JumpRecord {
  code: string;
  params?: Record<string, unknown>;
  isNewControl?: boolean;
}

interface ViewedMedia {
  type: 'image' | 'video';
  url: string;
}

/** The app's containers and the host's own pages. */
export interface PageCalls {
  onRouteChange(routes: RouteEntry[]): void;
  /** 1 lets the host close the container with its own swipe, 0 keeps the swipe for the pages. */
  switchInteractivePopGestureRecognizer(enabled: 0 | 1): void;
  doOpenEntryController(code: string, jump: JumpRecord): void;
  doOpenNativeController(code: string, jump: JumpRecord): void;
  /** Without a container's tag the one on top is closed. */
  closeEntry(pageName: string, rootTag: number | null): void;
  clearAllEntryPages(): void;
  /** Closes the host's own pages of these names. */
  sendFinishPageEvent(pageNames: string[]): void;
  /** Ends the flow that the host has started the app for. */
  exit(): void;

  /** The page that scans the QR code of a device of this model. */
  openQrScanPage(codeName: string): void;
  openCommentDetail(commentUid: string, type: string): void;
  showImageOrVideo(media: ViewedMedia[], index: number): void;
  /** True while the host shows a novice guide over the app. */
  isShowingGuide(): Promise<boolean>;
  /** What the native card view draws for the cards of a page-card answer. */
  nativeInjectDatas(cards: unknown[]): Promise<unknown>;
}

/** What the host's own pages have to know of what happened in the app. */
export interface NoticeCalls {
  /** A notice by name, which the host may pass on to every open page. */
  notifyToNative(name: string, data: object): void;
  commentDidSend(comment: { type: string; uid: string | number }): void;
  /** Today's coins were collected. */
  signInfoUpdate(): void;
  /** Whether there are messages left that were not read. */
  refreshUnReadMessageState(hasUnread: boolean): void;
}

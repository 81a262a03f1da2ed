/** The phone as the host sees it: its state, its settings, and what the host shows over the app. */
export interface PhoneCalls {
  isAppForeground(): Promise<boolean>;
  isLocationServiceEnable(): Promise<boolean>;
  isNetworkConnected(): Promise<boolean | number>;
  isHuawei(): Promise<boolean>;
  /** The height of the bar with the phone's own buttons. */
  getSoftBoardHeight(): Promise<number>;

  showToast(text: string): void;
  showWait(text: string): void;
  showWaitWithInfo(firstLine: string, secondLine: string): void;
  hiddenWait(): void;

  alertPermissions(): void;
  gotoSetting(): void;
  gotoLocationSetting(): void;
  showPermissionRemarkDialog(action: string): void;
  dismissPermissionRemarkDialog(): void;
  /** The app was not allowed to read the contacts: the host deals with it. */
  readContacts(): void;
  isNotificationEnable(): Promise<boolean>;
  /** The phone's setting for the app's notifications. */
  doOpenNotification(): void;
  /** Whether the user may be invited again to switch the notifications on; the host keeps the date. */
  isDateExpireOfShowOpenNotificationAlert(): Promise<boolean>;

  voiceCachePath(): string;
  imageCachePath(): string;
  mkDir(path: string): Promise<unknown>;

  /** What the user has searched for, newest first. */
  getSearchHistory(): Promise<string[]>;
  setSearchHistory(keyword: string): void;
  clearSearchHistory(): void;
}

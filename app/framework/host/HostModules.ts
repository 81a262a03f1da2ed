/** A record from the host: iOS hands it over as it is, Android as JSON text. */
export type HostAnswer = unknown;
export type AnswerCallback = (answer?: HostAnswer) => void;
export type TransportCallback = (error?: unknown, answer?: HostAnswer) => void;

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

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

export interface TracksToPush {
  tracks: unknown[];
  albumId?: number;
}

/** What the phone's own player shall play, and which button asked for it. */
export interface PlayerContent {
  tracks: readonly object[];
  isOpen: boolean;
  sourcePageCode: string;
  sourceButtonCode: string;
}

/** A picture has a `path`; a link has the rest. */
export interface WechatContent {
  path?: string;
  title?: string;
  desc?: string;
  url?: string;
  image?: string;
}

/** The host's main module. */
export interface VLKNativePluginModule {
  getUserId(): Promise<number>;
  getCurrentDeviceId(): Promise<number>;
  getBabyId(): Promise<number>;
  getAccessToken(): Promise<string>;
  getUserInfo(callback: AnswerCallback): void;
  getCurrentBabyInfo(callback: AnswerCallback): void;
  getCurrentDeviceInfo(callback: AnswerCallback): void;
  getCurrentFamily(callback: AnswerCallback): void;
  getDeviceList(callback: AnswerCallback): void;
  getDeviceStatus(callback: AnswerCallback): void;

  isAppForeground(): Promise<boolean>;
  isLocationServiceEnable(): Promise<boolean>;
  isNetworkConnected(): Promise<boolean | number>;

  showToast(text: string): void;
  showWait(text: string): void;
  hiddenWait(): void;

  httpRequest(method: HttpMethod, url: string, body: unknown, callback: TransportCallback): void;
  netApiRequest(method: HttpMethod, url: string, body: unknown, callback: TransportCallback): void;
  netOutApiRequest(method: HttpMethod, url: string, hostName: string, body: unknown, callback: TransportCallback): void;
  netOutMultipartRequest(
    method: HttpMethod,
    url: string,
    hostName: string,
    form: unknown,
    callback: TransportCallback,
  ): void;

  /** Publishes a command to the current device; the device's messages come back as host events. */
  sendMqttPublic(messageId: string, command: string, data: unknown, reply: boolean): void;
  sendBleData(first: unknown, second: unknown, third: unknown): void;

  voiceCachePath(): string;
  imageCachePath(): string;
  mkDir(path: string): Promise<unknown>;

  /** What the user has searched for, newest first. */
  getSearchHistory(): Promise<string[]>;
  setSearchHistory(keyword: string): void;
  clearSearchHistory(): void;

  initShare(): void;
  readonly SHARE_WECHAT_SCENE_CHAT: number;
  readonly SHARE_WECHAT_SCENE_TIMELINE: number;

  onRouteChange(routes: RouteEntry[]): void;
  /** 1 lets the host close the container with its own swipe, 0 keeps the swipe for the pages. */
  switchInteractivePopGestureRecognizer(enabled: 0 | 1): void;
  doOpenEntryController(code: string, jump: JumpRecord): void;
  doOpenNativeController(code: string, jump: JumpRecord): void;
  closeEntry(pageName: string, rootTag?: number): void;
  clearAllEntryPages(): void;

  showAddBabyOrDeviceDialog(): void;
  alertPermissions(): void;
  gotoSetting(): void;
  showPermissionRemarkDialog(action: string): void;
  dismissPermissionRemarkDialog(): void;

  /** The battery level of the current device in percent. */
  getDevicePower(): Promise<number>;
  /** 1 while the current device is being charged. */
  getDeviceIsCharge(): Promise<number | boolean>;
  /** Only for old devices; they report the change as an event. */
  sendChildlock(isOn: boolean): void;
  /** A notice to the host, which may pass it on to every open page. */
  notifyToNative(name: string, data: object): void;
  doOpenNativePlayerCenter(content: PlayerContent): void;
  /** Opens the player as it is. */
  openNativePlayerWithoutTraces(): void;
  restartApp(isDeviceChanged?: boolean): void;
  doLogOut(): void;
  /** Makes this small baby the current one; 0 leaves the app without one. */
  setBabyId(babyId: number): void;
  /** Hands over the server's records of all the user's families, Android hosts also take the bare list; nothing clears them. */
  setFamilies(record?: { families: object[] } | object[]): void;
  /** Hands over the server's record of the current baby; without one there is none. */
  setCurrentBaby(record: { babyInfo?: object }): void;
  updateBigBabyData(): void;
  /** The host's own pages that add a baby, to this family when there is one, and bind a device. */
  doCreateBaby(family?: object): void;
  doCreateBabyBindDevice(deviceId: number, family: object): void;
  doBindDevice(): void;
  gotoLocationSetting(): void;
  /** The page that scans the QR code of a device of this model. */
  openQrScanPage(codeName: string): void;
  getSoftBoardHeight(): Promise<number>;
  showWaitWithInfo(firstLine: string, secondLine?: string): void;
  /** Ends the flow that the host has started the app for. */
  exit(): void;

  commentDidSend(comment: { type: string; uid: string | number }): void;
  openCommentDetail(commentUid: string, type: string): void;
  showImageOrVideo(media: { type: 'image' | 'video'; url: string }[], index: number): void;
  getImageFromVideo(address: string): Promise<{ path: string }>;
  /** The main colour of a picture as "#" and six digits; empty when there is none. */
  getPaletteImageColor(address: string, callback: (color: string) => void): void;
  /** A QR code as the Base64 text of a PNG. */
  url2QrcodeImageBase64(text: string, width: number): Promise<string>;
  doSaveImageToPhoto(snapshot: { uri: string }): void;
  shareWechat(scene: number, kind: number, content: WechatContent): void;
  readonly SHARE_WECHAT_CONTENT_IMAGE: number;
  readonly SHARE_WECHAT_CONTENT_LINK: number;
  readonly SHARE_SAVE_PHOTO: number;
  /** What the native card view draws for the cards of a page-card answer. */
  nativeInjectDatas(cards: unknown[]): Promise<unknown>;

  pushTracksToDevice(content: TracksToPush, index: number): void;
  pauseMusic(): void;
}

/** Functions that take a record as JSON text and a callback that nobody reads. */
export interface VLKNativeModule {
  webAct(message: string, callback: () => void): void;
  executeNativeFunc(message: string, callback: () => void): void;
}

export type TrackAttributes = Record<string, unknown>;

export interface DTrackerModule {
  trackLoad(fromPage: string, pageName: string, attributes: TrackAttributes): void;
  trackUnload(fromPage: string, pageName: string, duration: number, attributes: TrackAttributes): void;
  trackClick(fromPage: string, pageName: string, moduleCode: string, name: string, attributes: TrackAttributes): void;
  trackTabShow(fromPage: string, pageName: string, moduleCode: string, attributes: TrackAttributes): void;
  trackItemShow(fromPage: string, pageName: string, moduleCode: string, attributes: TrackAttributes): void;
  trackItemHidden(fromPage: string, pageName: string, moduleCode: string, attributes: TrackAttributes): void;
}

export interface UUIDGeneratorModule {
  getRandomUUID(callback: (uuid: string) => void): void;
}

/** The phone's own Wi-Fi, not the device's. */
export interface WifiInfoModule {
  getWifiInfo(callback: AnswerCallback): void;
  goToWifiSetting(): void;
  checkAuthorizationStatus(): Promise<string>;
}

export interface Guide {
  guideId: string | number;
  [field: string]: unknown;
}

export interface GuideStep {
  frame: { x: number; y: number; width: number; height: number };
  imageName: string;
  clickPosition: 'image' | 'highLight';
  imagePosition?: 'top' | 'bottom' | 'left';
  imageLayout?: 'wrap';
  imageInset?: { left?: number; right?: number };
  closePosition?: string;
  isOval?: boolean;
}

/** The novice guides, which the host draws over the app. */
export interface GuideManagerModule {
  checkGuidePrecondition(guideId: string | number): Promise<boolean>;
  prepareGuide(guideId: string | number, points: unknown): void;
  executeNoviceGuide(
    routeName: string,
    options: Record<string, never>,
    onGuide: (guide: Guide) => void,
    onNone?: () => void,
  ): void;
  showGuideView(guide: Guide, steps: GuideStep[], onTap: () => void): void;
  showCompleteGuideView(guide: Guide): void;
  interruptGuide(): void;
}

/** Payments. The host calls `onRechargeResult`, the handler that was set last, when one has ended. */
export interface RechargePluginModule {
  readonly WX_PAY: number;
  readonly ALI_PAY: number;
  readonly IAP_PAY: number;
  pay(payWay: number, productId: string | number): void;
  onRechargeResult: ((result: { errCode: number; msg?: string }) => void) | null;
}

/** A device that the phone's Bluetooth sees; the host's other fields go back to it unchanged. */
export interface ScannedBleDevice {
  deviceName?: string;
  [field: string]: unknown;
}

/** One command over Bluetooth. `data` is a text, mostly JSON. */
export interface BlePacket {
  cmd: string;
  data?: string;
}

/**
 * The phone's Bluetooth LE. What happens later comes as host events: devices seen, packets received, and on
 * the error event also that the connection is up.
 */
export interface BleModule {
  initBle(): void;
  isBleEnable(callback: (isEnabled: boolean) => void): void;
  isBleConnect(callback: (isConnected: boolean) => void): void;
  startScan(): void;
  stopScan(): void;
  /** An empty error means that the phone tries to connect. */
  connect(device: ScannedBleDevice, callback: (error?: unknown) => void): void;
  cancelConnecting(): void;
  /** Code 0: the packet was sent. */
  sendData(packet: BlePacket, callback: (answer: { code: number }) => void): void;
  /** Android hosts. */
  release(): void;
  /** iOS hosts. */
  releaseBle(): void;
  gotoBleSetting(callback: (error?: unknown) => void): void;
}

/**
 * The host's modules, as they are: an older host may lack a module or a function. Only the wrappers beside
 * this file call them; they read JSON texts and stand in for what is missing.
 */
export interface HostModules {
  VLKNativePlugin: Partial<VLKNativePluginModule>;
  VLKNative?: Partial<VLKNativeModule>;
  DTracker?: Partial<DTrackerModule>;
  UUIDGenerator?: Partial<UUIDGeneratorModule>;
  WifiInfo?: Partial<WifiInfoModule>;
  GuideManager?: Partial<GuideManagerModule>;
  RechargePlugin?: Partial<RechargePluginModule>;
  /** Bluetooth of Android hosts, and of iOS hosts. */
  Ble?: Partial<BleModule>;
  BlePlugin?: Partial<BleModule>;
}

import type { Subscription } from './Host';

export interface ScreenSize {
  width: number;
  height: number;
}

export interface ScreenService {
  getWindowSize(): ScreenSize;
  /** How much of the window lies under the phone's own bars. Only told on Android. */
  readonly bars: { top: number; bottom: number };
  /** An iPhone with a notch and a home indicator. */
  isIPhoneXS(): boolean;
  /** The user asked the phone for less motion: transitions are cut short and moving pictures stand still. */
  prefersReducedMotion(): boolean;
  /** The screen stays on, and the phone doesn't lock itself, until the answer is called. */
  stayOn(): () => void;
}

/** The phone's back button: the newest handler is asked first, one that answers true uses the press up. */
export interface BackButton {
  addListener(handler: () => boolean): Subscription;
}

export interface StoredFile {
  path: string;
  bytes: number;
  /** Milliseconds since 1970. */
  changedAt: number;
}

/** Phones know a file by its address here, "file:///…". The app has paths: `withPaths` stands between them. */
export interface FileStore {
  /** The directory for files that may be fetched again: the phone empties it when it runs out of room. */
  readonly cacheDirectory: string;
  /** The directory for files that nobody else has. */
  readonly documentDirectory: string;
  makeDirectory(path: string): Promise<void>;
  exists(path: string): Promise<boolean>;
  remove(path: string): Promise<void>;
  /** Rejects when the file isn't there. */
  readText(path: string): Promise<string>;
  /** The files of a directory; none when it isn't there. */
  list(directory: string): Promise<StoredFile[]>;
}

export interface TransferProgress {
  (done: number, total: number): void;
}

export interface DownloadRequest {
  method: 'GET' | 'POST';
  url: string;
  headers?: Record<string, string>;
  body?: unknown;
  /** Where the answer is stored; without it the answer comes back as text. */
  path?: string;
  onProgress?: TransferProgress;
}

export interface DownloadAnswer {
  status: number;
  path?: string;
  /** The answer, or the start of the file that was stored. */
  text?: string;
}

export interface FormFile {
  uri: string;
  name?: string;
  type?: string;
}

export interface UploadRequest {
  url: string;
  headers?: Record<string, string>;
  form: Record<string, string | FormFile>;
  onProgress?: TransferProgress;
  signal?: AbortSignal;
}

interface UploadAnswer {
  status: number;
  text: string;
}

/** Files to and from servers other than the maker's own: object storage, media addresses. */
export interface TransferClient {
  download(request: DownloadRequest): Promise<DownloadAnswer>;
  /** Rejects when there was no answer; any answer, also a refusal, resolves. */
  upload(request: UploadRequest): Promise<UploadAnswer>;
}

/** One sound of the phone's player. Positions are seconds. */
export interface Sound {
  /** `onInterrupted`: a call, another app or earphones that were pulled out have paused it. It can go on. */
  play(onEnd: (succeeded: boolean) => void, onInterrupted?: () => void): void;
  pause(onPaused?: () => void): void;
  stop(onStopped?: () => void): void;
  release(): void;
  getCurrentTime(callback: (seconds: number) => void): void;
  setCurrentTime(seconds: number): void;
  getDuration(): number;
  isPlaying(): boolean;
}

export interface SoundPlayer {
  createSound(source: string, onLoaded: (error?: unknown) => void): Sound;
}

export interface PickerOptions {
  width?: number;
  height?: number;
  cropping?: boolean;
  multiple?: boolean;
  mediaType?: 'photo' | 'video' | 'any';
  maxFiles?: number;
}

export interface PickedFile {
  path: string;
  size: number;
  name?: string;
  mime?: string;
  sourceURL?: string;
  filename?: string;
}

/** The camera rejects with it when the user doesn't let the app take photos. */
export const CAMERA_REFUSED = 'cameraRefused';

/** Camera and photo library reject with it when the user leaves without a file. */
export const NOTHING_PICKED = 'nothingPicked';

/** Camera and photo library. Any other rejection is a failure, such as a full phone. */
export interface MediaPicker {
  openCamera(options: PickerOptions): Promise<PickedFile>;
  openLibrary(options: PickerOptions): Promise<PickedFile | PickedFile[]>;
  cleanTemporaryFiles(): Promise<void>;
}

interface ViewShotOptions {
  width?: number;
  height?: number;
  format?: 'png' | 'jpg';
  quality?: number;
}

interface PhotoAlbum {
  /** Whether the app may write to the album; asks the user the first time. */
  requestAccess(): Promise<boolean>;
  save(uri: string): Promise<void>;
}

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** Runtime permissions by their short Android names ("CAMERA", "BLUETOOTH_SCAN" ...). */
export interface PermissionService {
  /** Android's API level; older phones don't know the newer permissions. */
  readonly apiLevel: number;
  check(permission: string): Promise<boolean>;
  request(permissions: string[]): Promise<Record<string, PermissionAnswer>>;
}

interface Clipboard {
  getText(): Promise<string>;
  setText(text: string): Promise<void>;
}

/** Somebody in the phone's address book. Every part may be missing. */
export interface PhoneContact {
  familyName?: string;
  middleName?: string;
  givenName?: string;
  phoneNumbers: { number: string }[];
}

export interface AddressBook {
  /** Everybody, in the phone's own order; asks the user the first time. Rejects when the app may not read them. */
  getContacts(): Promise<PhoneContact[]>;
}

/** What the app asks of the phone itself, not of the native host app. */
export interface PhoneServices {
  readonly screen: ScreenService;
  readonly backButton: BackButton;
  readonly files: FileStore;
  readonly transfer: TransferClient;
  readonly sounds: SoundPlayer;
  readonly mediaPicker: MediaPicker;
  readonly photoAlbum: PhotoAlbum;
  readonly permissions: PermissionService;
  readonly clipboard: Clipboard;
  readonly addressBook: AddressBook;
  /** Takes a picture of a view that is on screen and answers the file's address. */
  captureView(view: unknown, options: ViewShotOptions): Promise<string>;
  openUrl(url: string): Promise<void>;
}

/** A picture has a `path`; a link has the rest. */
export interface WechatContent {
  path?: string;
  title?: string;
  desc?: string;
  url?: string;
  image?: string;
}

/** How the saving or the download of a picture went. `detail` is a message for the user. */
export interface PictureOutcome {
  /** True when it failed. */
  errCode: boolean | number;
  detail?: string;
  /** Where a downloaded picture lies. */
  uri?: string;
}

/** Sharing, and pictures that the host draws, saves or fetches. */
export interface PictureCalls {
  initShare(): void;
  readonly SHARE_WECHAT_SCENE_CHAT: number;
  readonly SHARE_WECHAT_SCENE_TIMELINE: number;
  readonly SHARE_WECHAT_CONTENT_IMAGE: number;
  readonly SHARE_WECHAT_CONTENT_LINK: number;
  readonly SHARE_SAVE_PHOTO: number;
  shareWechat(scene: number, kind: number, content: WechatContent): void;

  doSaveImageToPhoto(snapshot: { uri?: string }): void;
  saveRemoteImage(address: string): Promise<PictureOutcome>;
  downLoadRemoteImage(address: string): Promise<PictureOutcome>;
  getImageFromVideo(address: string): Promise<{ path: string }>;
  /** The main colour of a picture as "#" and six digits; empty when there is none. */
  getPaletteImageColor(address: string, callback: (color: string) => void): void;
  /** A QR code as the Base64 text of a PNG. */
  url2QrcodeImageBase64(text: string, width: number): Promise<string>;
}

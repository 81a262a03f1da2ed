import { type BaseController, DApplication } from '@/framework';
import { isAndroidHost, VLKNativePlugin } from '@/framework/host';
import { NativeKit, type ViewShot } from '@/framework/media/NativeKit';
import type { ShareButton } from '@/framework/utils/Consts';
import { UIKit } from '../UIKit';

/** Stands behind the WeChat buttons of the share sheet. */
export const SAVE_IMAGE_BUTTON: ShareButton = { id: 100, title: '保存到相册', icon: 'icon_vendor_save.png' };

export interface ImageToShare {
  /** The part of the page that becomes the picture; nothing while it isn't drawn. */
  view: unknown;
  /** The view's own size when left out. */
  size?: { width: number; height: number };
  waitText?: string;
}

const isSaving = (target: number): boolean =>
  target === SAVE_IMAGE_BUTTON.id || target === VLKNativePlugin.SHARE_SAVE_PHOTO;

/** Takes a picture of a view. A failed one has no address. */
export const takePicture = ({ view, size }: ImageToShare): Promise<ViewShot> =>
  new Promise((resolve) => NativeKit.takeViewShot(view, size ?? {}, resolve));

/** Hands a picture to the phone's album or to a WeChat scene, and answers whether there was one. */
export async function deliverPicture({ uri }: ViewShot, target: number): Promise<boolean> {
  if (!uri) {
    DApplication.showToast(isSaving(target) ? '保存失败' : '分享失败');
    return false;
  }
  if (!isSaving(target)) VLKNativePlugin.shareWechat(target, VLKNativePlugin.SHARE_WECHAT_CONTENT_IMAGE, { path: uri });
  else if (isAndroidHost()) await NativeKit.saveToCameraRoll(uri);
  else VLKNativePlugin.doSaveImageToPhoto({ uri });
  return true;
}

/**
 * Draws a part of the page as a picture and saves it or sends it to WeChat, behind the wait indicator. The
 * target is the id of a share button. Nothing is shared once the screen has closed.
 */
export async function shareImage(controller: BaseController, target: number, image: ImageToShare): Promise<boolean> {
  if (!image.view) return false;
  DApplication.showWait(image.waitText, controller);
  try {
    const picture = await takePicture(image);
    return controller.controllerIsActive && (await deliverPicture(picture, target));
  } finally {
    DApplication.hideWait(controller);
  }
}

interface ShareSheetOptions {
  /** Asked when the user has chosen, so that the page can first draw what only the picture shows. */
  getImage: () => ImageToShare | Promise<ImageToShare>;
  /** The picture was saved or sent; the next two tell which. */
  onShared?: (button: ShareButton) => void;
  onSaved?: () => void;
  onSent?: (wechatScene: number) => void;
  onCancel?: () => void;
  /** However it ended: what the page has drawn only for the picture can go. */
  onEnd?: () => void;
}

/** Asks where to, WeChat or the album, and shares the picture. */
export function showImageShareSheet(controller: BaseController, options: ShareSheetOptions): void {
  const { getImage, onShared, onSaved, onSent, onCancel, onEnd } = options;
  const share = async (button: ShareButton): Promise<void> => {
    const isShared = await shareImage(controller, button.id, await getImage());
    onEnd?.();
    if (!isShared) return;
    onShared?.(button);
    if (isSaving(button.id)) onSaved?.();
    else onSent?.(button.id);
  };
  const cancel = (): void => {
    onEnd?.();
    onCancel?.();
  };
  UIKit.showShareView(controller, [SAVE_IMAGE_BUTTON], (button) => void share(button), cancel);
}

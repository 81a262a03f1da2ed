import { DApplication } from '../application/DApplication';
import { CAMERA_REFUSED, getHost, NOTHING_PICKED, type PickedFile, type PickerOptions, VLKNativePlugin } from '../host';
import type { Failure } from '../http/Failure';
import { keepName } from '../http/inNameOf';
import { stayAwake } from '../screen/StayAwake';

type OnPicked<T> = (picked: T) => void;

interface ShotSize {
  width?: number;
  height?: number;
}

/** The picture of a view. A failed one has no address. */
export interface ViewShot {
  uri?: string;
}

/** Gets the picture, or the error and null. */
type OnViewShot = (shot: ViewShot, nothing?: null) => void;

const PHOTO_SIZE = { width: 480, height: 360 };
const POSTER_SIZE = { width: 540, height: 960 };

/** The callback may stand in the place of options that are left out. What it sends goes out for who asks now. */
const optionsAndCallback = <O, C extends (...args: never[]) => void>(
  first: O | C,
  second: C | undefined,
  defaults: O,
): [O, C] =>
  typeof first === 'function' ? [defaults, keepName(first as C) as C] : [first, keepName(second as C) as C];

/** The phone closes its picker at once. It may convert or copy a film for minutes after that. */
const takeOver = <Picked>(picking: Promise<Picked>): Promise<Picked> => picking.finally(stayAwake());

/** The phone doesn't ask again by itself. The host's notice leads to its settings, but doesn't know what is missing there. */
function explainPermission(name: string): void {
  DApplication.showToast(`请在手机设置中允许Velko使用“${name}”`);
  VLKNativePlugin.alertPermissions();
}

function tellFailure(failure: unknown): void {
  Logger.info('Nothing was picked.', failure);
  if (failure === CAMERA_REFUSED) explainPermission('相机');
  else if (failure !== NOTHING_PICKED) {
    DApplication.showToast((failure as Failure | undefined)?.msg || '照片或视频读取失败，请检查手机存储空间');
  }
}

/** Takes a photo that the user crops; null when there is none. */
function openCropCamera(onPicked: OnPicked<PickedFile | null>): void;
function openCropCamera(options: PickerOptions, onPicked: OnPicked<PickedFile | null>): void;
function openCropCamera(
  first: PickerOptions | OnPicked<PickedFile | null>,
  second?: OnPicked<PickedFile | null>,
): void {
  const [options, onPicked] = optionsAndCallback<PickerOptions, OnPicked<PickedFile | null>>(first, second, PHOTO_SIZE);
  takeOver(getHost().phone.mediaPicker.openCamera({ ...options, cropping: true })).then(
    (photo) => onPicked(photo?.path ? photo : null),
    (failure: unknown) => {
      tellFailure(failure);
      onPicked(null);
    },
  );
}

function pick(
  options: PickerOptions,
  onPicked: (picked: PickedFile | PickedFile[]) => void,
  onNothing?: () => void,
): void {
  takeOver(getHost().phone.mediaPicker.openLibrary(options)).then(onPicked, (failure: unknown) => {
    tellFailure(failure);
    onNothing?.();
  });
}

/** Picks a picture that the user crops. Nothing is called when the user leaves without one. */
function openCropPhoto(onPicked: OnPicked<PickedFile>): void;
function openCropPhoto(options: PickerOptions, onPicked: OnPicked<PickedFile>): void;
function openCropPhoto(first: PickerOptions | OnPicked<PickedFile>, second?: OnPicked<PickedFile>): void {
  const [options, onPicked] = optionsAndCallback<PickerOptions, OnPicked<PickedFile>>(first, second, PHOTO_SIZE);
  pick({ ...options, cropping: true }, (picked) => {
    const [photo] = [picked].flat();
    if (photo?.path) onPicked(photo);
  });
}

/**
 * Picks pictures or videos: a list when `multiple`, else one. `onPicked` isn't called when the user leaves without any, or
 * the phone can't hand them over.
 */
function openCommentPicker(onPicked: OnPicked<PickedFile[]>): void;
function openCommentPicker(
  options: PickerOptions & { multiple: true },
  onPicked: OnPicked<PickedFile[]>,
  onNothing?: () => void,
): void;
function openCommentPicker(
  options: PickerOptions & { multiple?: false },
  onPicked: OnPicked<PickedFile>,
  onNothing?: () => void,
): void;
function openCommentPicker(
  first: PickerOptions | OnPicked<PickedFile[]>,
  second?: OnPicked<PickedFile[]> | OnPicked<PickedFile>,
  onNothing?: () => void,
): void {
  const [options, onPicked] = optionsAndCallback<PickerOptions, (picked: never) => void>(first, second, {
    ...PHOTO_SIZE,
    mediaType: 'any',
    multiple: true,
  });
  const report = (picked: PickedFile | PickedFile[]): void => {
    Logger.info('Picked:', picked);
    onPicked(picked as never);
  };
  pick(options, report, onNothing);
}

/** Removes the picker's temporary files; the callback gets the outcome or the error. */
function cleanCropPhoto(onCleaned: (outcome?: unknown) => void): void {
  getHost().phone.mediaPicker.cleanTemporaryFiles().then(onCleaned, onCleaned);
}

/** Takes a picture of a view on screen: in the view's own size with empty options, as a poster without any. */
function takeViewShot(view: unknown, onShot: OnViewShot): void;
function takeViewShot(view: unknown, size: ShotSize, onShot: OnViewShot): void;
function takeViewShot(view: unknown, first: ShotSize | OnViewShot, second?: OnViewShot): void {
  const [size, onShot] = optionsAndCallback<ShotSize, OnViewShot>(first, second, POSTER_SIZE);
  getHost()
    .phone.captureView(view, { format: 'png', quality: 0.8, ...size })
    .then(
      (uri) => {
        Logger.info('Image saved to', uri);
        onShot({ uri });
      },
      (error: ViewShot) => {
        Logger.info('Oops, snapshot failed', error);
        onShot(error, null);
      },
    );
}

/** Saves a picture to the phone's album and tells the user how it went. */
async function saveToCameraRoll(uri: string | undefined): Promise<void> {
  const { photoAlbum } = getHost().phone;
  try {
    if (!(await photoAlbum.requestAccess())) {
      // Only phones up to Android 12 ask for it.
      explainPermission('存储');
      return;
    }
    const isSaved =
      Boolean(uri) &&
      (await photoAlbum.save(uri!).then(
        () => true,
        () => false,
      ));
    DApplication.showToast(isSaved ? '保存到相册成功' : '保存失败');
  } catch (error) {
    Logger.info('The photo album could not be asked.', error);
  }
}

/** Whether the user first has to add a baby; the host's dialog for it shows then. */
async function jumpToBabyAndDevice(): Promise<boolean> {
  if ((await VLKNativePlugin.getUserId()) === 0 || (await VLKNativePlugin.getBabyId()) !== 0) return false;
  VLKNativePlugin.showAddBabyOrDeviceDialog();
  return true;
}

/** Camera, photo library, pictures of views and the photo album. */
export const NativeKit = {
  openCropCamera,
  openCropPhoto,
  openCommentPicker,
  cleanCropPhoto,
  takeViewShot,
  saveToCameraRoll,
  jumpToBabyAndDevice,
};

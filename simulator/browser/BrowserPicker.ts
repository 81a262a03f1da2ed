/*
 * Lets the user pick pictures and films through the browser's file dialog and hands them to the
 * app as object URLs. Both ways of picking go through `chooseFiles`, which opens an input that is
 * never put on the page, and then `toPicked`, which crops pictures if asked. A cancelled dialog
 * and an empty choice both end in a rejection with `NOTHING_PICKED`, so callers have one case to
 * handle.
 */
import { type MediaPicker, NOTHING_PICKED, type PickedFile, type PickerOptions } from '@/framework/host';

const ACCEPTED = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' };

function chooseFiles(accept: string, multiple: boolean, camera: boolean): Promise<File[]> {
  return new Promise((resolve, reject) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept, multiple });
    if (camera) input.setAttribute('capture', 'environment');
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => reject(NOTHING_PICKED);
    input.click();
  });
}

/** Cuts the middle of a picture to the wanted size. */
async function crop(file: File, width: number, height: number): Promise<Blob> {
  const picture = await createImageBitmap(file);
  // The larger ratio makes the picture cover the whole target, and what sticks out is cut equally
  // on both sides. From 1000×500 to 480×360: max(0.48, 0.72) = 0.72, so it is drawn 720×360 from x
  // = -120, y = 0.
  const scale = Math.max(width / picture.width, height / picture.height);
  const canvas = new OffscreenCanvas(width, height);
  canvas
    .getContext('2d')
    ?.drawImage(
      picture,
      (width - picture.width * scale) / 2,
      (height - picture.height * scale) / 2,
      picture.width * scale,
      picture.height * scale,
    );
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}

async function toPicked(file: File, { cropping, width = 480, height = 360 }: PickerOptions): Promise<PickedFile> {
  const content = cropping && file.type.startsWith('image/') ? await crop(file, width, height) : file;
  return { path: URL.createObjectURL(content), size: content.size, name: file.name, mime: file.type };
}

/** Camera and photo library: the browser's own choice of files. */
export class BrowserPicker implements MediaPicker {
  async openCamera(options: PickerOptions): Promise<PickedFile> {
    const [file] = await chooseFiles(ACCEPTED.photo, false, true);
    if (!file) return Promise.reject(NOTHING_PICKED);
    return toPicked(file, options);
  }

  async openLibrary(options: PickerOptions): Promise<PickedFile | PickedFile[]> {
    const { multiple = false, cropping = false, maxFiles = Number.POSITIVE_INFINITY } = options;
    // Without a `mediaType`, cropping narrows the dialog to pictures, since `toPicked` crops
    // nothing else.
    const { mediaType = cropping ? 'photo' : 'any' } = options;
    const files = await chooseFiles(ACCEPTED[mediaType], multiple, false);
    // The dialog knows no upper limit, so surplus files are dropped here; `Promise.all` keeps
    // their order.
    const picked = await Promise.all(files.slice(0, maxFiles).map((file) => toPicked(file, options)));
    const [first] = picked;
    if (!first) return Promise.reject(NOTHING_PICKED);
    return multiple ? picked : first;
  }

  async cleanTemporaryFiles(): Promise<void> {}
}

import { Directory, File, Paths } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import type { Failure } from '../../http/Failure';
import {
  CAMERA_REFUSED,
  type MediaPicker,
  NOTHING_PICKED,
  type PickedFile,
  type PickerOptions,
} from '../PhoneServices';
import { toPath } from '../withPaths';
import { blankNotes } from './blankNotes';

const MEDIA_TYPES: Record<NonNullable<PickerOptions['mediaType']>, ImagePicker.MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  any: ['images', 'videos'],
};

const QUALITY = 0.8;

/** Pictures that other phones and browsers can't show. */
const ODD_PICTURE = /\.(heic|heif|avif|tiff?|bmp)$/i;

/** The picker puts each pick into a file of its own; here the same photo lies in the same place again. */
function settle(uri: string, id?: string | null): File {
  const file = new File(uri);
  if (!id) return file;
  const directory = new Directory(Paths.cache, 'picked');
  directory.create({ intermediates: true, idempotent: true });
  file.moveSync(new File(directory, id.replace(/\W/g, '-') + file.extension), { overwrite: true });
  return file;
}

async function toPicked(
  { assetId, fileName, mimeType }: ImagePicker.ImagePickerAsset,
  uri: string,
): Promise<PickedFile> {
  // Before it takes its place: what lies there may be on its way to other families.
  await blankNotes(new File(uri));
  const file = settle(uri, assetId);
  const name = fileName ? fileName.replace(/\.\w+$/, '') + file.extension : undefined;
  const picked = { size: file.size, name, mime: mimeType };
  // On an iPhone the host wants a path for a picture, and an address for a film.
  if (Platform.OS === 'ios') return { ...picked, path: toPath(file.uri), sourceURL: file.uri, filename: name };
  return { ...picked, path: file.uri };
}

/** A photo fills much of a phone's memory while it is drawn. */
async function toJpeg(picture: ReturnType<typeof ImageManipulator.manipulate>): Promise<string> {
  const drawn = await picture.renderAsync();
  try {
    return (await drawn.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY })).uri;
  } finally {
    drawn.release();
    picture.release();
  }
}

async function takeOver(asset: ImagePicker.ImagePickerAsset): Promise<PickedFile> {
  const { uri } = asset;
  if (!ODD_PICTURE.test(uri)) return toPicked(asset, uri);
  return toPicked({ ...asset, mimeType: 'image/jpeg' }, await toJpeg(ImageManipulator.manipulate(uri)));
}

/**
 * The user's crop in the wanted size. Phones only ask for its shape, iPhones always for a square: the middle of it is
 * kept.
 */
async function fitToSize(picture: ImagePicker.ImagePickerAsset, width: number, height: number): Promise<PickedFile> {
  const scale = Math.min(picture.width / width, picture.height / height);
  const size = { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  const place = {
    originX: Math.floor((picture.width - size.width) / 2),
    originY: Math.floor((picture.height - size.height) / 2),
  };
  const fitted = ImageManipulator.manipulate(picture.uri)
    .crop({ ...place, ...size })
    .resize({ width, height });
  // Another crop of the same photo is another picture.
  return toPicked({ ...picture, assetId: null, mimeType: 'image/jpeg' }, await toJpeg(fitted));
}

type Open = (options: ImagePicker.ImagePickerOptions) => Promise<ImagePicker.ImagePickerResult>;

let isCopying = false;

/**
 * While an Android copies what was picked before, it opens nothing, and says that nothing was picked. So it does until the app
 * is started again, when it has destroyed the activity below its picker: nobody gets those files any more.
 */
async function openOnce(open: Open, options: ImagePicker.ImagePickerOptions): Promise<ImagePicker.ImagePickerResult> {
  if (Platform.OS !== 'android') return open(options);
  if (isCopying) return Promise.reject({ msg: '上次选择的文件还在处理中，请稍后或重启应用后再试' } satisfies Failure);
  isCopying = true;
  return open(options).finally(() => {
    isCopying = false;
  });
}

async function pick(
  open: Open,
  { width, height, cropping, multiple, mediaType = cropping ? 'photo' : 'any', maxFiles }: PickerOptions,
): Promise<PickedFile[]> {
  const { assets } = await openOnce(open, {
    mediaTypes: MEDIA_TYPES[mediaType],
    allowsEditing: cropping,
    aspect: width && height ? [width, height] : undefined,
    allowsMultipleSelection: multiple,
    selectionLimit: maxFiles,
    quality: QUALITY,
    // An iPhone's own photos and films are for iPhones, and a minute of film has some hundred megabytes.
    preferredAssetRepresentationMode: ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
    videoExportPreset: ImagePicker.VideoExportPreset.H264_1280x720,
  });
  if (!assets?.length) return Promise.reject(NOTHING_PICKED);
  const files: PickedFile[] = [];
  for (const asset of assets) {
    files.push(await (cropping && width && height ? fitToSize(asset, width, height) : takeOver(asset)));
  }
  return files;
}

export const phoneMediaPicker: Pick<MediaPicker, 'openCamera' | 'openLibrary'> = {
  async openCamera(options) {
    const { granted } = await ImagePicker.requestCameraPermissionsAsync();
    if (!granted) return Promise.reject(CAMERA_REFUSED);
    const [file] = await pick(ImagePicker.launchCameraAsync, { mediaType: 'photo', ...options });
    return file as PickedFile;
  },
  async openLibrary(options) {
    const files = await pick(ImagePicker.launchImageLibraryAsync, options);
    return options.multiple ? files : (files[0] as PickedFile);
  },
};

import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import type { MediaPicker, PickedFile, PickerOptions } from '../PhoneServices';

const MEDIA_TYPES: Record<NonNullable<PickerOptions['mediaType']>, ImagePicker.MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  any: ['images', 'videos'],
};

const toPicked = ({ uri, fileSize = 0, fileName, mimeType }: ImagePicker.ImagePickerAsset): PickedFile => ({
  path: uri,
  size: fileSize,
  name: fileName ?? undefined,
  mime: mimeType,
});

const QUALITY = 0.8;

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
  const fitted = await ImageManipulator.manipulate(picture.uri)
    .crop({ ...place, ...size })
    .resize({ width, height })
    .renderAsync();
  const { uri } = await fitted.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
  return { ...toPicked(picture), path: uri, size: new File(uri).size, mime: 'image/jpeg' };
}

async function pick(
  open: (options: ImagePicker.ImagePickerOptions) => Promise<ImagePicker.ImagePickerResult>,
  { width, height, cropping, multiple, mediaType = cropping ? 'photo' : 'any', maxFiles }: PickerOptions,
): Promise<PickedFile[]> {
  const { assets } = await open({
    mediaTypes: MEDIA_TYPES[mediaType],
    allowsEditing: cropping,
    aspect: width && height ? [width, height] : undefined,
    allowsMultipleSelection: multiple,
    selectionLimit: maxFiles,
    quality: QUALITY,
  });
  if (!assets?.length) throw new Error('Nothing was picked.');
  if (!cropping || !width || !height) return assets.map(toPicked);
  return Promise.all(assets.map((picture) => fitToSize(picture, width, height)));
}

export const phoneMediaPicker: Pick<MediaPicker, 'openCamera' | 'openLibrary'> = {
  async openCamera(options) {
    await ImagePicker.requestCameraPermissionsAsync();
    const [file] = await pick(ImagePicker.launchCameraAsync, { mediaType: 'photo', ...options });
    return file as PickedFile;
  },
  async openLibrary(options) {
    const files = await pick(ImagePicker.launchImageLibraryAsync, options);
    return options.multiple ? files : (files[0] as PickedFile);
  },
};

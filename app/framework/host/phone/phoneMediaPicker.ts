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

function picked({ assets }: ImagePicker.ImagePickerResult): PickedFile[] {
  if (!assets?.length) throw new Error('Nothing was picked.');
  return assets.map(toPicked);
}

const toPickerOptions = ({ width, height, cropping, multiple, mediaType = 'any', maxFiles }: PickerOptions) => ({
  mediaTypes: MEDIA_TYPES[mediaType],
  allowsEditing: cropping,
  aspect: width && height ? ([width, height] as [number, number]) : undefined,
  allowsMultipleSelection: multiple,
  selectionLimit: maxFiles,
  quality: 0.8,
});

export const phoneMediaPicker: MediaPicker = {
  async openCamera(options) {
    await ImagePicker.requestCameraPermissionsAsync();
    const [file] = picked(await ImagePicker.launchCameraAsync(toPickerOptions({ mediaType: 'photo', ...options })));
    return file as PickedFile;
  },
  async openLibrary(options) {
    const files = picked(await ImagePicker.launchImageLibraryAsync(toPickerOptions(options)));
    return options.multiple ? files : (files[0] as PickedFile);
  },
  // The picker's files lie in the cache directory, which the phone cleans itself.
  cleanTemporaryFiles: async () => {},
};

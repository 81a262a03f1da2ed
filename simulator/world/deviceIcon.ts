import { Asset } from 'expo-asset';
import { pictureOfModel } from '@/guard/widgets/devicePictures';
import { type ImageName, images } from '@/resources/images';

/** One of the app's pictures as an address, for answers of the server. */
export const pictureAddress = (name: ImageName): string => Asset.fromModule(images[name]()).uri;

const OLDER_MODELS: Record<string, ImageName> = {
  vlkk1: 'icon_device_k1.png',
  vlkd1: 'icon_device_vlkd2.png',
  vlkd1s: 'icon_device_vlkd2.png',
  vlkd2: 'icon_device_vlkd2.png',
};

/** The address of a device's picture, the same that the app has for its model. Without a device it invites to add one. */
export const deviceIcon = (codeName?: string): string =>
  pictureAddress(codeName ? pictureOfModel(codeName, OLDER_MODELS) : 'device_home_no_baby.png');

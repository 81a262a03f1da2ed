import { Asset } from 'expo-asset';
import { type ImageName, images } from '@/resources/images';

/** One of the app's pictures as an address, for answers of the server. */
export const pictureAddress = (name: ImageName): string => Asset.fromModule(images[name]()).uri;

const PICTURES: Record<string, ImageName> = {
  vlkx3: 'icon_device_k1w.png',
  vlky1: 'icon_device_y1.png',
  vlkk1: 'icon_device_k1s.png',
};

/** The address of a device's picture. */
export const deviceIcon = (codeName = ''): string => pictureAddress(PICTURES[codeName] ?? 'icon_device_k1.png');

import type { ImageSourcePropType } from 'react-native';
import { type ImageName, images } from '@/resources/images';

const isPackaged = (name: string): name is ImageName => Object.hasOwn(images, name);

/** Callers give a picture's address on the server or the name of a picture of the app. */
export const pictureSource = (address = ''): ImageSourcePropType =>
  isPackaged(address) ? G_IMAGE(address) : G_URI_IMAGE(address);

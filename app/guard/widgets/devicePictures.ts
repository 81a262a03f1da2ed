import type { ImageName } from '@/resources/images';

const PICTURES: Record<string, ImageName> = {
  vlkk1w: 'icon_device_k1w.png',
  vlkk2: 'icon_device_k2.png',
  vlkk2pro: 'icon_device_k2pro.png',
  vlky1: 'icon_device_y1.png',
  vlkk1s: 'icon_device_k1s.png',
};

/** The picture of a model; pages know different models besides. */
export const pictureOfModel = (codeName = '', more: Record<string, ImageName> = {}): ImageName =>
  PICTURES[codeName] ?? more[codeName] ?? 'icon_device_oled.png';

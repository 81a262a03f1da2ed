import { PixelRatio } from 'react-native';
import { images } from '@/resources/images';
import { getScreenMetrics } from './style/ScreenMetrics';
import { Logger } from './utils/Logger';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

const scaleByWidth = (length: number): number => PixelRatio.roundToNearestPixel((length * G_WIN_WIDTH) / DESIGN_WIDTH);

Object.assign(globalThis, {
  Logger,
  G_IMAGE: ((name) => images[name]()) satisfies typeof G_IMAGE,
  G_URI_IMAGE: ((address) => ({ uri: address || undefined })) satisfies typeof G_URI_IMAGE,
  G_PD_WIDTH: scaleByWidth,
  G_PD_HEIGHT: (length: number) => PixelRatio.roundToNearestPixel((length * G_WIN_HEIGHT) / DESIGN_HEIGHT),
  G_DP: scaleByWidth,
});
Object.assign(globalThis, getScreenMetrics());

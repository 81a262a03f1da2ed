/*
 * Fills the global names that screens use without an import, in two assigns: functions first, then
 * what getScreenMetrics returns.
 */
import { PixelRatio } from 'react-native';
import { images } from '@/resources/images';
import { getScreenMetrics } from './style/ScreenMetrics';
import { Logger } from './utils/Logger';

/** One clear point: browsers draw a frame around a picture without an address. */
const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

/**
 * Reads G_WIN_WIDTH at each call, so it can be defined before that global is set. At width 414,
 * 100 becomes 110.4, then rounds to a whole device pixel.
 */
const scaleByWidth = (length: number): number => PixelRatio.roundToNearestPixel((length * G_WIN_WIDTH) / DESIGN_WIDTH);

Object.assign(globalThis, {
  Logger,
  G_IMAGE: ((name) => images[name]()) satisfies typeof G_IMAGE,
  G_URI_IMAGE: ((address) => ({ uri: address || NOTHING })) satisfies typeof G_URI_IMAGE,
  G_PD_WIDTH: scaleByWidth,
  G_PD_HEIGHT: (length: number) => PixelRatio.roundToNearestPixel((length * G_WIN_HEIGHT) / DESIGN_HEIGHT),
  G_DP: scaleByWidth,
});
Object.assign(globalThis, getScreenMetrics());

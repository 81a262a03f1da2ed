import type { ImageSourcePropType } from 'react-native';
import type { ImageName } from '@/resources/images';
import type { LoggerType } from './utils/Logger';

/** Names that every screen uses without an import. `globals.ts` beside this file sets them before any screen is loaded. */
declare global {
  /** Writes to the log; texts that could name a child or open an account are masked. */
  var Logger: LoggerType;

  /** A picture shipped with the app. */
  var G_IMAGE: (name: ImageName) => ImageSourcePropType;
  /** A picture from the server; an empty address shows nothing. */
  var G_URI_IMAGE: (address: string | null | undefined) => ImageSourcePropType;

  /** A length of the 375 wide design drawing, in layout units of this phone. */
  var G_PD_WIDTH: (length: number) => number;
  /** The same for heights that grow with the phone's height. */
  var G_PD_HEIGHT: (length: number) => number;
  var G_DP: (length: number) => number;

  var G_WIN_WIDTH: number;
  var G_WIN_HEIGHT: number;
  /** The part of the status bar that pages draw under. */
  var G_STATUS_HEIGHT: number;
  var G_NAVBAR_HEIGHT: number;
  var G_TABBAR_HEIGHT: number;
  /** Room for the home indicator of phones without a home button. */
  var G_IOS_IPHONEX_MARGIN_BOTTOM: number;
  /** What the phone itself needs at the bottom edge, for what is drawn over the whole screen. */
  var BOTTOM_INSET: number;
  var G_PHONEX: boolean;
  /** The thinnest line that the screen draws, and two of them. */
  var BORDER_SIZE_1: number;
  var BORDER_SIZE_2: number;
}

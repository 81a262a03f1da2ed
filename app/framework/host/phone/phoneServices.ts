import * as ExpoClipboard from 'expo-clipboard';
import * as MediaLibrary from 'expo-media-library/legacy';
import { AccessibilityInfo, BackHandler, Dimensions, Linking, Platform, StatusBar } from 'react-native';
import type { PhoneServices } from '../PhoneServices';
import { phoneAddressBook } from './phoneAddressBook';
import { phoneFiles } from './phoneFiles';
import { phoneMediaPicker } from './phoneMediaPicker';
import { phonePermissions } from './phonePermissions';
import { phoneSounds } from './phoneSounds';
import { phoneTransfer } from './phoneTransfer';
import { capturePhoneView } from './phoneViewShot';

/** iPhones without a home button are at least this high. */
const IPHONE_X_HEIGHT = 812;

/** 0 on iPhones, whose windows reach under it. */
const statusBarHeight = StatusBar.currentHeight ?? 0;

let reducedMotion = false;
const readReducedMotion = (isOn: boolean) => {
  reducedMotion = isOn;
};
void AccessibilityInfo.isReduceMotionEnabled().then(readReducedMotion);
AccessibilityInfo.addEventListener('reduceMotionChanged', readReducedMotion);

export const phoneServices: PhoneServices = {
  screen: {
    getWindowSize: () => {
      const { width, height } = Dimensions.get('window');
      // Android counts the window below the status bar.
      return { width, height: height + statusBarHeight };
    },
    statusBarHeight,
    isIPhoneXS: () => {
      const { width, height } = Dimensions.get('window');
      return Platform.OS === 'ios' && !Platform.isPad && Math.max(width, height) >= IPHONE_X_HEIGHT;
    },
    prefersReducedMotion: () => reducedMotion,
  },
  backButton: { addListener: (handler) => BackHandler.addEventListener('hardwareBackPress', handler) },
  files: phoneFiles,
  transfer: phoneTransfer,
  sounds: phoneSounds,
  mediaPicker: phoneMediaPicker,
  photoAlbum: {
    requestAccess: async () => (await MediaLibrary.requestPermissionsAsync(true)).granted,
    save: (uri) => MediaLibrary.saveToLibraryAsync(uri),
  },
  permissions: phonePermissions,
  clipboard: {
    getText: () => ExpoClipboard.getStringAsync(),
    setText: async (text) => void (await ExpoClipboard.setStringAsync(text)),
  },
  addressBook: phoneAddressBook,
  captureView: capturePhoneView,
  openUrl: async (url) => void (await Linking.openURL(url)),
};

import { AccessibilityInfo, BackHandler, Dimensions, Linking, Platform, StatusBar } from 'react-native';
import type { PhoneServices } from '../PhoneServices';
import { phoneAddressBook } from './phoneAddressBook';
import { phonePermissions } from './phonePermissions';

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

// What no start of the app needs is loaded when it is first used.
const clipboard = () => import('expo-clipboard');
const mediaLibrary = () => import('expo-media-library/legacy');
const mediaPicker = async () => (await import('./phoneMediaPicker')).phoneMediaPicker;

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
  get files() {
    return (require('./phoneFiles') as typeof import('./phoneFiles')).phoneFiles;
  },
  get transfer() {
    return (require('./phoneTransfer') as typeof import('./phoneTransfer')).phoneTransfer;
  },
  get sounds() {
    return (require('./phoneSounds') as typeof import('./phoneSounds')).phoneSounds;
  },
  mediaPicker: {
    openCamera: async (options) => (await mediaPicker()).openCamera(options),
    openLibrary: async (options) => (await mediaPicker()).openLibrary(options),
    // The picker's files lie in the cache directory, which the phone cleans itself.
    cleanTemporaryFiles: async () => {},
  },
  photoAlbum: {
    requestAccess: async () => (await (await mediaLibrary()).requestPermissionsAsync(true)).granted,
    save: async (uri) => (await mediaLibrary()).saveToLibraryAsync(uri),
  },
  permissions: phonePermissions,
  clipboard: {
    getText: async () => (await clipboard()).getStringAsync(),
    setText: async (text) => void (await (await clipboard()).setStringAsync(text)),
  },
  addressBook: phoneAddressBook,
  captureView: async (...args) => (await import('./phoneViewShot')).capturePhoneView(...args),
  openUrl: async (url) => void (await Linking.openURL(url)),
};

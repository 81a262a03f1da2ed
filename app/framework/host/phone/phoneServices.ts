import { BackHandler, Linking } from 'react-native';
import { uptime } from '../../utils/uptime';
import type { PhoneServices } from '../PhoneServices';
import { phoneAddressBook } from './phoneAddressBook';
import { phonePermissions } from './phonePermissions';
import { phoneScreen } from './phoneScreen';

// What no start of the app needs is loaded when it is first used.
const clipboard = () => import('expo-clipboard');
const mediaLibrary = () => import('expo-media-library/legacy');
const mediaPicker = async () => (await import('./phoneMediaPicker')).phoneMediaPicker;

/** Nobody reads a question and answers it any faster. */
const ANSWER_MS = 300;

/** An iPhone asks before it calls, and then refuses in the same way for who says no as for what it can't open. */
async function openUrl(url: string): Promise<void> {
  const askedAt = uptime();
  try {
    await Linking.openURL(url);
  } catch (error) {
    if (uptime() - askedAt < ANSWER_MS) throw error;
  }
}

export const phoneServices: PhoneServices = {
  screen: phoneScreen,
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
  openUrl,
};

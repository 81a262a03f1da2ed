/*
 * Gathers the browser's counterparts of the phone's services into the one object that
 * `createSimulator` asks for. The server and the files must exist by then, as transfers need both
 * and sounds need the files. The picker, the microphone and the joining of sounds take nothing
 * from around them.
 */
import * as ExpoClipboard from 'expo-clipboard';
import { captureRef } from 'react-native-view-shot';
import { keepScreenOn } from '@/framework/host/phone/keepScreenOn';
import type { Around, OuterServices } from '../createSimulator';
import { createTransfer } from '../host/createTransfer';
import { screenOf } from '../host/screenOf';
import { BrowserPicker } from './BrowserPicker';
import { createBrowserSounds } from './browserSounds';
import { joinSounds } from './joinSounds';
import { openMicrophone } from './openMicrophone';
import { saveToDisk } from './saveToDisk';
import { tellAppState } from './tellAppState';

/** The phone's own services, done by the browser. */
export function browserServices({ platform, server, files }: Around): OuterServices {
  return {
    screen: screenOf(platform, {
      // Read at the moment of the call, so a resized window gives its new size.
      getWindowSize: () => ({ width: window.innerWidth, height: window.innerHeight }),
      prefersReducedMotion: () => window.matchMedia('(prefers-reduced-motion: reduce)').matches,
      stayOn: keepScreenOn,
    }),
    transfer: createTransfer(server, files),
    sounds: createBrowserSounds(files),
    mediaPicker: new BrowserPicker(),
    photoAlbum: { requestAccess: async () => true, save: saveToDisk },
    tellAppState,
    clipboard: {
      getText: () => ExpoClipboard.getStringAsync(),
      // `void` drops what Expo answers, so callers get a promise without a value.
      setText: async (text) => void (await ExpoClipboard.setStringAsync(text)),
    },
    openMicrophone,
    joinSounds,
    // A data URI carries the picture itself, so no file has to be kept for it.
    captureView: (view, { width, height, quality }) =>
      captureRef(view as number, { format: 'png', quality, width, height, result: 'data-uri' }),
  };
}

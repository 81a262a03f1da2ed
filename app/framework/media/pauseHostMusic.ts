import { VLKNativePlugin } from '../host';

/** The host's own music would play on under a sound or a video of the app. */
export function pauseHostMusic(): void {
  VLKNativePlugin.pauseMusic();
}

import type { HostPlatform, PhoneServices } from '@/framework/host';

type ScreenService = PhoneServices['screen'];

/** An Android phone whose window reaches under its status bar and its three keys. */
const ANDROID_BARS = { top: 32, bottom: 48 };

export const screenOf = (
  platform: HostPlatform,
  window: Pick<ScreenService, 'getWindowSize' | 'prefersReducedMotion' | 'stayOn'>,
): ScreenService => ({
  bars: platform === 'android' ? ANDROID_BARS : { top: 0, bottom: 0 },
  isIPhoneXS: () => platform === 'ios',
  ...window,
});

import type { HostPlatform, PhoneServices } from '@/framework/host';

type ScreenService = PhoneServices['screen'];

/** An Android phone whose window reaches under its status bar and its three keys. */
const ANDROID = { statusBarHeight: 32, bars: { top: 32, bottom: 48 } };
const IPHONE = { statusBarHeight: 44, bars: { top: 0, bottom: 0 } };

export const screenOf = (
  platform: HostPlatform,
  window: Pick<ScreenService, 'getWindowSize' | 'prefersReducedMotion'>,
): ScreenService => ({
  ...(platform === 'android' ? ANDROID : IPHONE),
  isIPhoneXS: () => platform === 'ios',
  ...window,
});

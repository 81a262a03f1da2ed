import { AccessibilityInfo, Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { ScreenService } from '../PhoneServices';
import { keepScreenOn } from './keepScreenOn';

let reducedMotion = false;
const readReducedMotion = (isOn: boolean) => {
  reducedMotion = isOn;
};
void AccessibilityInfo.isReduceMotionEnabled().then(readReducedMotion);
AccessibilityInfo.addEventListener('reduceMotionChanged', readReducedMotion);

/**
 * From Android 15 on a window reaches under the bars, on older phones it lies between them. Where the host has not shown
 * a window before it starts the app, nothing can be known here: `clearOfBars` makes up for it.
 */
function readBars(): ScreenService['bars'] {
  const { insets, frame } = initialWindowMetrics ?? {};
  return insets && frame?.y === 0 ? { top: insets.top, bottom: insets.bottom } : { top: 0, bottom: 0 };
}

export const phoneScreen: ScreenService = {
  getWindowSize: () => {
    const { width, height } = Dimensions.get('window');
    return { width, height };
  },
  bars: readBars(),
  isIPhoneXS: () => {
    const { width, height } = Dimensions.get('window');
    // Only they are so long, also when their owner has chosen to see everything larger.
    return Platform.OS === 'ios' && !Platform.isPad && Math.max(width, height) > 2 * Math.min(width, height);
  },
  prefersReducedMotion: () => reducedMotion,
  stayOn: keepScreenOn,
};

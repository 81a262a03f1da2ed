import { StyleSheet } from 'react-native';
import { getHost, type HostPlatform, type ScreenService } from '../host';

/** The strip at the bottom edge of phones without a home button, where the system takes the swipes. */
const HOME_INDICATOR = 34;

function measure(platform: HostPlatform, screen: ScreenService) {
  const { width, height } = screen.getWindowSize();
  const common = {
    G_WIN_WIDTH: width,
    G_WIN_HEIGHT: height,
    G_NAVBAR_HEIGHT: 44,
    BORDER_SIZE_1: StyleSheet.hairlineWidth,
    BORDER_SIZE_2: StyleSheet.hairlineWidth * 2,
  };
  if (platform === 'android') {
    const { top, bottom } = screen.bars;
    return {
      ...common,
      G_STATUS_HEIGHT: top,
      G_TABBAR_HEIGHT: 64,
      G_IOS_IPHONEX_MARGIN_BOTTOM: bottom,
      BOTTOM_INSET: bottom,
      G_PHONEX: false,
    };
  }
  const isIPhoneX = screen.isIPhoneXS();
  Logger.info(`IPHONE mode ${isIPhoneX}`);
  return {
    ...common,
    G_STATUS_HEIGHT: isIPhoneX ? 44 : 20,
    G_TABBAR_HEIGHT: 44,
    G_IOS_IPHONEX_MARGIN_BOTTOM: isIPhoneX ? 20 : 0,
    BOTTOM_INSET: isIPhoneX ? HOME_INDICATOR : 0,
    G_PHONEX: isIPhoneX,
  };
}

/** The sizes that every layout starts from, taken once when the app starts. */
export const getScreenMetrics = () => measure(getHost().platform, getHost().phone.screen);

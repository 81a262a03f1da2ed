/*
 * Checks the screen measures that layouts rely on, for an Android window and for iPhones with and
 * without a home button.
 */
import { Dimensions } from 'react-native';
import { startSimulator } from '~simulator/testing/openScreen';
import { phoneScreen } from '../host/phone/phoneScreen';

test('pages leave room for the bars that lie over an Android window', () => {
  startSimulator({ platform: 'android' });
  expect([G_STATUS_HEIGHT, G_IOS_IPHONEX_MARGIN_BOTTOM, BOTTOM_INSET, G_WIN_HEIGHT, G_PHONEX]).toEqual([
    32,
    48,
    48,
    812,
    false,
  ]);
});

// Larger display means fewer points but nearly the same shape: 667/375 and 568/320 are about 1.8,
// 844/390 and 693/320 about 2.2.
test.each([
  ['with a home button', 375, 667, false],
  ['with a home button, everything larger', 320, 568, false],
  ['without one', 390, 844, true],
  ['without one, everything larger', 320, 693, true],
])('an iPhone %s', (_, width, height, isLong) => {
  const window = { width, height, scale: 3, fontScale: 1 };
  jest.spyOn(Dimensions, 'get').mockReturnValue(window);
  expect(phoneScreen.isIPhoneXS()).toBe(isLong);
  jest.restoreAllMocks();
});

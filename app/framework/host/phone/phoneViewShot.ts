/*
 * Takes a picture of a view. An iPhone leaves the work to the library, after measuring the view
 * against the window; Android asks the host's own snapshot function first, and falls back to the
 * library when that function or the view's tag isn't there.
 */
import { Dimensions, findNodeHandle, type HostInstance, NativeModules, PixelRatio, Platform } from 'react-native';
import { type CaptureOptions, captureRef } from 'react-native-view-shot';
import type { HostModules } from '../HostModules';
import type { PhoneServices } from '../PhoneServices';

/**
 * A view without `measure` counts as 0 high, so it is never taken for higher than the screen.
 */
const measureHeight = (view: Partial<HostInstance>): Promise<number> =>
  new Promise((resolve) => (view.measure ? view.measure((_x, _y, _width, height) => resolve(height)) : resolve(0)));

/** An iPhone's usual way leaves a view white that is higher than the screen. */
const captureOnIPhone = async (view: HostInstance, picture: CaptureOptions): Promise<string> =>
  captureRef(view, { ...picture, useRenderInContext: (await measureHeight(view)) > Dimensions.get('window').height });

/** An iPhone takes points. */
const toPixels = ({ width, height }: CaptureOptions): CaptureOptions =>
  width && height
    ? {
        width: PixelRatio.getPixelSizeForLayoutSize(width),
        height: PixelRatio.getPixelSizeForLayoutSize(height),
      }
    : {};

/** Android hosts take the picture themselves. */
export const capturePhoneView: PhoneServices['captureView'] = async (view, options) => {
  const picture = { format: 'png', quality: 0.8, ...options } as const;
  if (Platform.OS === 'ios') return captureOnIPhone(view as HostInstance, picture);
  const { SnapshotAndroidPlugin } = NativeModules as HostModules;
  const viewTag = SnapshotAndroidPlugin?.takeSnapshot && findNodeHandle(view as number);
  if (viewTag) return SnapshotAndroidPlugin.takeSnapshot(viewTag, picture);
  // The sizes in pixels come last to replace those in points: at a ratio of 3, 100 by 50 becomes
  // 300 by 150. With only one of them given, nothing is replaced.
  return captureRef(view as number, { ...picture, ...toPixels(picture) });
};

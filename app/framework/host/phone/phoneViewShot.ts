import { findNodeHandle, NativeModules } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { HostModules } from '../HostModules';
import type { PhoneServices } from '../PhoneServices';

/** Android hosts take the picture themselves. */
export const capturePhoneView: PhoneServices['captureView'] = async (view, options) => {
  const picture = { format: 'png', quality: 0.8, ...options } as const;
  const { SnapshotAndroidPlugin } = NativeModules as HostModules;
  const viewTag = SnapshotAndroidPlugin?.takeSnapshot && findNodeHandle(view as number);
  if (!viewTag) return captureRef(view as number, picture);
  return SnapshotAndroidPlugin.takeSnapshot(viewTag, picture);
};

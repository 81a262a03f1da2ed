import { CAMERA_REFUSED, type MediaPicker } from '@/framework/host';
import type { PhonePermissions } from '../phone/PhonePermissions';

/** Only the camera needs the user's permission: phones hand over the pictures that he picks. */
export const withCameraPermission = (picker: MediaPicker, permissions: PhonePermissions): MediaPicker => ({
  openCamera: async (options) =>
    (await permissions.obtain('camera')) ? picker.openCamera(options) : Promise.reject(CAMERA_REFUSED),
  openLibrary: (options) => picker.openLibrary(options),
  cleanTemporaryFiles: () => picker.cleanTemporaryFiles(),
});

import { CAMERA_REFUSED, type MediaPicker } from '@/framework/host';
import type { PhonePermissions } from '../phone/PhonePermissions';
import type { World } from '../world/World';

/**
 * Only the camera needs the user's permission: phones hand over the pictures that he picks. What was picked is copied,
 * which takes room.
 */
export function withPhone(picker: MediaPicker, world: World, permissions: PhonePermissions): MediaPicker {
  const copy = async <Picked>(picked: Picked): Promise<Picked> => {
    if (world.phone.isFull) throw new Error('No space left on device');
    return picked;
  };
  return {
    openCamera: async (options) =>
      (await permissions.obtain('camera')) ? copy(await picker.openCamera(options)) : Promise.reject(CAMERA_REFUSED),
    openLibrary: async (options) => copy(await picker.openLibrary(options)),
    cleanTemporaryFiles: () => picker.cleanTemporaryFiles(),
  };
}

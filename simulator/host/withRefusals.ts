import { CAMERA_REFUSED, type MediaPicker, type PermissionService } from '@/framework/host';
import type { World } from '../world/World';

/** From this version on Android drops a request for the exact location alone, and reports a refusal for good. */
const ASKS_FOR_BOTH_LOCATIONS = 31;

/** The phone's permissions, for a user who may have refused them for good. */
export const withRefusals = (permissions: PermissionService, world: World): PermissionService => ({
  apiLevel: permissions.apiLevel,
  check: async (permission) => !world.phone.arePermissionsRefused && permissions.check(permission),
  request: async (names) => {
    const isIgnored =
      permissions.apiLevel >= ASKS_FOR_BOTH_LOCATIONS &&
      names.includes('ACCESS_FINE_LOCATION') &&
      !names.includes('ACCESS_COARSE_LOCATION');
    if (!world.phone.arePermissionsRefused && !isIgnored) return permissions.request(names);
    return Object.fromEntries(names.map((name) => [name, 'never_ask_again']));
  },
});

/** The phone doesn't ask again whether the app may take photos. */
export const withoutCamera = (picker: MediaPicker, world: World): MediaPicker => ({
  openCamera: async (options) =>
    world.phone.arePermissionsRefused ? Promise.reject(CAMERA_REFUSED) : picker.openCamera(options),
  openLibrary: (options) => picker.openLibrary(options),
  cleanTemporaryFiles: () => picker.cleanTemporaryFiles(),
});

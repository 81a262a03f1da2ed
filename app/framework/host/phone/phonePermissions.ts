import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import type { PermissionService } from '../PhoneServices';

const fullName = (permission: string) => `android.permission.${permission}` as Permission;

/** Android asks while the app runs; iPhones ask by themselves when a service is first used. */
export const phonePermissions: PermissionService = {
  apiLevel: Platform.OS === 'android' ? Platform.Version : 0,
  check: async (permission) => Platform.OS !== 'android' || PermissionsAndroid.check(fullName(permission)),
  async request(permissions) {
    if (Platform.OS !== 'android') return Object.fromEntries(permissions.map((name) => [name, 'granted']));
    const answers = await PermissionsAndroid.requestMultiple(permissions.map(fullName));
    return Object.fromEntries(permissions.map((name) => [name, answers[fullName(name)]]));
  },
};

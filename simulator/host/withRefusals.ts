import type { PermissionService } from '@/framework/host';
import type { World } from '../world/World';

/** The phone's permissions, for a user who has refused them for good. */
export const withRefusals = (permissions: PermissionService, world: World): PermissionService => ({
  apiLevel: permissions.apiLevel,
  check: async (permission) => !world.phone.arePermissionsRefused && permissions.check(permission),
  request: async (names) =>
    world.phone.arePermissionsRefused
      ? Object.fromEntries(names.map((name) => [name, 'never_ask_again']))
      : permissions.request(names),
});

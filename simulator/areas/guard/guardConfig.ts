import { accountPaths } from '@/account/api/paths';
import type { EyeProtectSetting } from '@/account/records/GuardConfig';
import type { World } from '../../world/World';
import { familySettingsOf } from '../account/familySettings';
import { answer } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';

const HOUR = 3600;

const createEyeProtection = (): EyeProtectSetting => ({
  sleepProtect: true,
  standByProtect: false,
  shutTime: 21.5 * HOUR,
  startTime: 7 * HOUR,
});

const protectionOfWorlds = new WeakMap<World, Map<string, EyeProtectSetting>>();

function eyeProtectionOf(world: World, deviceId = ''): EyeProtectSetting {
  const devices = protectionOfWorlds.get(world) ?? new Map<string, EyeProtectSetting>();
  protectionOfWorlds.set(world, devices);
  const known = devices.get(deviceId) ?? createEyeProtection();
  devices.set(deviceId, known);
  return known;
}

/** The parents' rules for a device, as far as the family's own pages know them. */
export function answerGuardConfig(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_PARENT_GUARD_CONFIG,
      answer(({ query: { deviceId }, world }) => ({
        unlockPwd: familySettingsOf(world, deviceId).unlockPwd,
        eyeProtectSetting: eyeProtectionOf(world, deviceId),
      })),
    )
    .on<EyeProtectSetting>(
      'POST',
      accountPaths.POST_EYE_PROTECT_SETTING,
      answer(({ query: { deviceId }, body, world }) => ({
        eyeProtectSetting: Object.assign(eyeProtectionOf(world, deviceId), body),
      })),
    );
}

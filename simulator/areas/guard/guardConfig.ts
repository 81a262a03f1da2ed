/*
 * Answers the family's pages with the unlock password and the eye protection of a device. The
 * password comes from the family settings, while the eye protection is a record of its own here,
 * separate from the device settings that rules.ts reads and writes. A POST merges its body into
 * that record, so fields that weren't sent stay.
 */
import { accountPaths } from '@/account/api/paths';
import type { EyeProtectSetting } from '@/account/records/GuardConfig';
import { answer } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';
import { familySettingsOf } from '../account/familySettings';

const HOUR = 3600;

/**
 * Times are seconds of the day: 21.5 * 3600 = 77400 is 21:30, and 7 * 3600 = 25200 is 07:00.
 */
const createEyeProtection = (): EyeProtectSetting => ({
  sleepProtect: true,
  standByProtect: false,
  shutTime: 21.5 * HOUR,
  startTime: 7 * HOUR,
});

const eyeProtectionOf = rememberByDevice(createEyeProtection);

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

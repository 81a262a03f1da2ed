import { familySettingsOf } from '../account/familySettings';
import type { SimulatedArea } from '../SimulatedArea';
import { answerEarProtectionRules } from './earProtection';
import { answerRules } from './rules';

export const guardArea = {
  answers: [answerRules, answerEarProtectionRules],
  scenarios: {
    'no-parent-password': (world) => {
      familySettingsOf(world, world.currentDeviceId).unlockPwd = '';
    },
  },
} satisfies SimulatedArea;

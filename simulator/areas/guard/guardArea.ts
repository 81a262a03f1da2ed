import { familySettingsOf } from '../account/familySettings';
import type { SimulatedArea } from '../SimulatedArea';
import { answerRules } from './rules';

export const guardArea = {
  answers: [answerRules],
  scenarios: {
    'no-parent-password': (world) => {
      familySettingsOf(world, world.currentDeviceId).unlockPwd = '';
    },
  },
} satisfies SimulatedArea;

import { playerOf } from '../../device/DevicePlayer';
import type { SimulatedArea } from '../SimulatedArea';
import { answerChat } from './answerChat';

export const chatArea = {
  answers: [answerChat],
  scenarios: {
    'no-microphone': (world) => {
      world.phone.arePermissionsRefused = true;
    },
    'device-in-lesson': (world) => {
      playerOf(world).channel = 'plan';
    },
  },
} satisfies SimulatedArea;

import type { SimulatedArea } from '../../SimulatedArea';
import { answerEarProtection } from './earProtection';

/** Rings, volume, ear protection and the player. */
export const soundPart = {
  answers: [answerEarProtection],
  exampleParams: {
    SettingProtectEarAdd: { clientType: 'BUDS', datas: [] },
    SettingProtectVoiceLevel: { title: '默认音量', clientType: 'DEVICE', selectValue: 6, maxVolume: 9 },
  },
} satisfies SimulatedArea;

import type { SimulatedArea } from '../../SimulatedArea';
import { answerEarProtection } from './earProtection';
import { answerRings } from './rings';

/** Rings, volume, ear protection and the player. */
export const soundPart = {
  answers: [answerEarProtection, answerRings],
  exampleParams: {
    SettingRingMessage: { type: 'ALARM', title: '提醒铃声' },
    SettingRingCall: { action: 'RING_CALL' },
    SettingProtectEarAdd: { clientType: 'BUDS', datas: [] },
    SettingProtectVoiceLevel: { title: '默认音量', clientType: 'DEVICE', selectValue: 6, maxVolume: 9 },
  },
} satisfies SimulatedArea;

import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SimulatedArea } from '../../SimulatedArea';
import { answerEarProtection } from './earProtection';
import { answerRings } from './rings';

/** Rings, volume, ear protection and the player. */
export const soundPart = {
  answers: [answerEarProtection, answerRings],
  firstSettings: {
    [OptionID.SysSettingSoundEarprotectEnable]: true,
    [OptionID.SysSettingRingtoneCall]: { name: '星星电话', value: '星星电话-1' },
    [OptionID.SysSettingSoundRingtoneAlert]: { name: '木鱼', value: '木鱼-2' },
    [OptionID.SysPlayerMainSkipType]: [0],
    [OptionID.SysPlayerMainSubtitleLanguage]: 0,
  },
  exampleParams: {
    SettingRingMessage: { type: 'ALARM', title: '提醒铃声', optionID: OptionID.SysSettingSoundRingtoneAlert },
    SettingRingCall: { action: 'RING_CALL' },
    SettingProtectEarAdd: { clientType: 'BUDS', datas: [] },
    SettingProtectVoiceLevel: { title: '默认音量', clientType: 'DEVICE', selectValue: 6, maxVolume: 9 },
  },
} satisfies SimulatedArea;

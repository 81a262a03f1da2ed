/*
 * Builds the menu for call mode, volumes, rings and reminder length; the settings themselves are
 * changed on the pages that its rows open. Rows that stand for several settings name them all in
 * concatWaitApplyIds, so the lists here must follow what those pages write.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { formatRemindTime } from './SettingRemindTimeController';

/**
 * Holds the reminder length beside the three rings. The rows for rings and for reminder length
 * both use this list.
 */
const RINGS = [
  OptionID.SysSettingRingtoneCall,
  OptionID.SysSettingSoundRingtoneMessage,
  OptionID.SysSettingSoundRingtoneAlert,
  OptionID.SysSettingSoundRingtoneRemain,
];

/**
 * The global switch stands here and is added to the ring row as well, so it concerns two rows.
 */
const VOLUMES = [
  OptionID.SysSettingSoundVolumeGlobalEnable,
  OptionID.SysSettingSoundVolumeGlobal,
  OptionID.SysSettingSoundVolumeSys,
  OptionID.SysSettingSoundVolumeCall,
  OptionID.SysSettingSoundVolumeAlarm,
  OptionID.SysSettingSoundVolumeAlert,
  OptionID.SysSettingSoundVolumeHaptic,
  OptionID.SysSettingSoundVolumeEval,
];

/** How the device rings, how loud, and for how long. */
export class SettingRingVolumeController extends BaseSettingController {
  override readonly title = '铃声音量';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.group(
        {},
        rows.jumpToChoice(
          { id: OptionID.SysSettingSoundCallMode, name: '通话模式', jump: { code: 'SettingCallMode' } },
          'RING_MODE',
          { hasPicture: true },
        ),
        rows.jump({ name: '音量设置', concatWaitApplyIds: VOLUMES, jump: { code: 'SettingVolumeSize' } }),
        rows.jump({
          name: '铃声设置',
          concatWaitApplyIds: [OptionID.SysSettingSoundVolumeGlobalEnable, ...RINGS],
          jump: { code: 'SettingRing' },
        }),
        rows.jump({
          id: OptionID.SysSettingSoundRingtoneRemain,
          name: '提醒时长',
          concatWaitApplyIds: RINGS,
          // Unset and 0 both show the invitation to choose; 30 shows 30秒.
          valueConvertor: ({ value }) => (value ? formatRemindTime(value) : '去选择'),
          jump: { code: 'SettingRemindTime' },
        }),
      ),
    );
  }
}

import { OptionID } from '@/domain/deviceSettings/OptionID';

/** How the family's devices are set when nobody has changed anything yet. */
export const FIRST_SETTINGS: Record<string, unknown> = {
  // The lock password, drawn as a pattern.
  [OptionID.SysCoreGuardLockPwd]: '14789',
  [OptionID.SysCoreGuardLockPwdType]: 'pt',
  [OptionID.SysSettingSoundVolumeHaptic]: false,
  [OptionID.SysSettingSoundVolumeEval]: true,
  [OptionID.SysSettingSoundCallMode]: 0,
  [OptionID.SysSettingSoundRingtoneRemain]: 30,
  [OptionID.SysScheduleSettingRemindEnable]: true,
  [OptionID.SysPlayerMainSubtitleEnable]: true,
  [OptionID.SysPlayerMainSoundBalance]: false,
  [OptionID.SysPlayerMainViewStyle]: 0,
  [OptionID.SysPlayerMainFontSize]: 1,
  [OptionID.SysPlayerMainVolumeEffect]: 0,
  [OptionID.SysSettingScreenSettingDuration]: 60,
  [OptionID.SysSettingScreenSettingLightness]: 60,
  [OptionID.SysSettingScreenTouchLight]: true,
  [OptionID.SysLauncherAppMode]: 0,
  [OptionID.SysLauncherMainviewMode]: 0,
};

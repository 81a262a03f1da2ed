/*
 * Maps page names to functions that import their modules, so a module is loaded when its function
 * is called rather than with this table. The names are the codes that rows jump to: the ring
 * volume page opens 'SettingRing', for example. Renaming a key therefore means changing those
 * jumps too.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** What the device sounds like, and its player. */
export const soundRoutes = defineRoutes({
  SettingVoice: () => import('./rings/SettingVoiceController'),
  // Leads to the same module as the line above, which exports its class under this spelling as
  // well. Key and export belong together.
  SetingVoice: () => import('./rings/SettingVoiceController'),
  SettingRingVolume: () => import('./rings/SettingRingVolumeController'),
  SettingVolumeSize: () => import('./rings/SettingVolumeSizeController'),
  SettingRemindTime: () => import('./rings/SettingRemindTimeController'),
  SettingRing: () => import('./rings/SettingRingController'),
  SettingRingCall: () => import('./rings/SettingRingCallController'),
  SettingRingMessage: () => import('./rings/SettingRingMessageController'),
  SettingPlayer: () => import('./player/SettingPlayerController'),
  SettingPlayerBackground: () => import('./player/SettingPlayerBackgroundController'),
  SettingPlayerFontSize: () => import('./player/SettingPlayerFontSizeController'),
  SettingPlayerLangue: () => import('./player/SettingPlayerLangueController'),
  SettingSkipHead: () => import('./player/SettingSkipHeadController'),
  SettingSoundEffect: () => import('./player/SettingSoundEffectController'),
  SettingProtectEar: () => import('./protectEar/SettingProtectEarController'),
  SettingProtectEarAdd: () => import('./protectEar/SettingProtectEarAddController'),
  SettingProtectVoiceLevel: () => import('./protectEar/SettingProtectVoiceLevelController'),
});

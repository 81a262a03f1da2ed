import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';

/** The settings whose choices the server lists, by the name of the list. */
export const optionTypeMap: Record<string, SettingId> = {
  MAINSCREEN_MODE: OptionID.SysLauncherMainviewMode,
  APP_VIEW_MODE: OptionID.SysLauncherAppMode,
  APP_VIEW_SIZE: OptionID.SysLauncherAppViewSize,
  PLAYER_BG: OptionID.SysPlayerMainViewStyle,
  PLAYER_FONT_SIZE: OptionID.SysPlayerMainFontSize,
  PLAYER_SKIP_CONTENT: OptionID.SysPlayerMainSkipType,
  RING_MODE: OptionID.SysSettingSoundCallMode,
  SUBSCREEN_CONTENT: OptionID.SysLauncherSubviewContentType,
};

/** Every list of choices that the server has. */
export type OptionType =
  | 'APP_VIEW_MODE'
  | 'APP_VIEW_SIZE'
  | 'FONT_SIZE'
  | 'FONT_STYLE'
  | 'MAINSCREEN_MODE'
  | 'PLAYER_BG'
  | 'PLAYER_FONT_SIZE'
  | 'PLAYER_LANG'
  | 'PLAYER_SKIP_CONTENT'
  | 'RING_MODE'
  | 'SOUND_EFFECT'
  | 'SUBSCREEN_CONTENT';

import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

/** How the device tells that somebody calls. */
export const SettingCallModeController = choicePage('通话模式', {
  id: OptionID.SysSettingSoundCallMode,
  choices: 'RING_MODE',
  hasIcons: true,
});

import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

/** The picture behind the player. */
export const SettingPlayerBackgroundController = choicePage('播放器背景', {
  id: OptionID.SysPlayerMainViewStyle,
  choices: 'PLAYER_BG',
  areCards: true,
});

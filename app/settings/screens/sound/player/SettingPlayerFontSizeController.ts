import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

/** How large the subtitles are. */
export const SettingPlayerFontSizeController = choicePage('字体大小', {
  id: OptionID.SysPlayerMainFontSize,
  choices: 'PLAYER_FONT_SIZE',
  hasPicture: true,
});

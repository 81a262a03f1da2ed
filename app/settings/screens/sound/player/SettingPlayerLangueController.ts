/*
 * Offers the languages of the player's subtitles as a page of choices with a picture, built by
 * choicePage.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

export const SettingPlayerLangueController = choicePage('字幕语言', {
  id: OptionID.SysPlayerMainSubtitleLanguage,
  choices: 'PLAYER_LANG',
  hasPicture: true,
});

/*
 * Builds the page with a picture on which the font size is chosen.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

export const SettingSystemFontSizeController = choicePage('字体大小', {
  id: OptionID.SysSettingGeneralFontSize,
  choices: 'FONT_SIZE',
  hasPicture: true,
});

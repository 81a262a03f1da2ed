/*
 * Builds the page that picks the device's font style, asking before it switches.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

export const SettingSystemFontStyleController = choicePage('系统字体', {
  id: OptionID.SysSettingGeneralFontStyle,
  choices: 'FONT_STYLE',
  hasPicture: true,
  question: () => '确定切换字体样式？',
});

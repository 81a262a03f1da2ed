import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

/** What the sub screen recommends. */
export const SettingSubScreenQuickContentController = choicePage('快捷内容', {
  id: OptionID.SysLauncherSubviewContentType,
  choices: 'SUBSCREEN_CONTENT',
});

import { OptionID } from '@/domain/deviceSettings/OptionID';
import { choicePage } from '../../../page/choicePage';

/** How large the icons stand in the grid of the device's apps. */
export const SettingApplicationIconSizeController = choicePage('图标大小', {
  id: OptionID.SysLauncherAppViewSize,
  choices: 'APP_VIEW_SIZE',
  hasPicture: true,
});

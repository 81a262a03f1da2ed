/*
 * Lists font style and font size, each as a row that shows the current choice and leads to its own
 * page. Those pages use the same setting ids and choice lists, so both places must be changed
 * together.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** The font of the whole device. */
export class SettingSystemFontController extends BaseSettingController {
  override readonly title = '字体';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const style = {
      id: OptionID.SysSettingGeneralFontStyle,
      name: '系统字体',
      jump: { code: 'SettingSystemFontStyle' },
    };
    const size = { id: OptionID.SysSettingGeneralFontSize, name: '字体大小', jump: { code: 'SettingSystemFontSize' } };
    return rows.show(rows.group({}, rows.jumpToChoice(style, 'FONT_STYLE'), rows.jumpToChoice(size, 'FONT_SIZE')));
  }
}

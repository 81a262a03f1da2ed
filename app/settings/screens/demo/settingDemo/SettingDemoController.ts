import { VLKNativePlugin } from '@/framework/host';
import { OptionBuilder } from '../../../builders/OptionBuilder';
import type { Mutual } from '../../../items/OptionEvents';
import { ClickableOption } from '../../../options/ClickableOption';
import { GroupOption, GroupStyle } from '../../../options/GroupOption';
import { JumpOption } from '../../../options/JumpOption';
import { TitleButtonOption } from '../../../options/TitleButtonOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { DEMO_JUMPS } from './jumps';
import { SettingDemoView } from './SettingDemoView';

const log =
  (label: string) =>
  ({ option, mutualEvent }: Mutual): boolean => {
    Logger.info(label, mutualEvent, option.id);
    return true;
  };

/** A page built option by option, without the server. It leads to many other pages. */
export class SettingDemoController extends BaseSettingController {
  override getInitPageView() {
    return SettingDemoView;
  }

  override initPage(): void {
    const player = OptionBuilder.builder(ClickableOption)
      .setField('name', '原生播放器')
      .registerMutualConsumer(this, () => {
        VLKNativePlugin.openNativePlayerWithoutTraces();
        return true;
      })
      .build();
    const edit = OptionBuilder.builder(TitleButtonOption)
      .setFields({ title: '编辑', icon: 'icon_record_note_checked.png' })
      .registerMutualConsumer(this, log('点击标题'))
      .build();
    const pages = OptionBuilder.builder(GroupOption)
      .setFields({ title: '跳转页', waitApply: true, titleButton: edit })
      .setField('children', [player, ...DEMO_JUMPS.map((fields) => JumpOption.create(fields))])
      .registerMutualConsumer(this, log('点击标题'))
      .build();
    const root = OptionBuilder.builder(GroupOption)
      .setFields({ canRefresh: true, viewStyle: GroupStyle.create({ itemSparator: 15 }), children: [pages] })
      .registerMutualConsumer(this, log('交互事件'))
      .build();
    this.reloadSettingViewData('option', root);
  }
}

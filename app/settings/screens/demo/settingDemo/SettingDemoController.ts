/*
 * Puts a page together with OptionBuilder instead of the rows helper. The parts are built from the
 * inside out: the player row and the title button, then the group that holds them, then the root
 * group. The finished root goes into the view's state as one option, and the registered handlers
 * log what is tapped or open the player.
 */
import { VLKNativePlugin } from '@/framework/host';
import type { Mutual } from '../../../items/OptionEvents';
import { ClickableOption } from '../../../options/ClickableOption';
import { GroupOption, GroupStyle } from '../../../options/GroupOption';
import { JumpOption } from '../../../options/JumpOption';
import { TitleButtonOption } from '../../../options/TitleButtonOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { OptionBuilder } from '../../../tasks/OptionBuilder';
import { DEMO_JUMPS } from './jumps';
import { SettingDemoView } from './SettingDemoView';

/**
 * Takes the label first and returns the handler, so one function serves several options and the
 * log tells them apart.
 */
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
    // Not a row: it is given to the group as its titleButton and sits outside the children.
    const edit = OptionBuilder.builder(TitleButtonOption)
      .setField('title', '编辑')
      .setField('icon', 'icon_record_note_checked.png')
      .registerMutualConsumer(this, log('点击标题'))
      .build();
    // Needs player and edit to be built already. The player row comes first, followed by one jump
    // for each entry of DEMO_JUMPS.
    const pages = OptionBuilder.builder(GroupOption)
      .setField('title', '跳转页')
      .setField('waitApply', true)
      .setField('titleButton', edit)
      .setField('children', [player, ...DEMO_JUMPS.map((fields) => JumpOption.create(fields))])
      .registerMutualConsumer(this, log('点击标题'))
      .build();
    const root = OptionBuilder.builder(GroupOption)
      .setField('canRefresh', true)
      .setField('viewStyle', GroupStyle.create({ itemSparator: 15 }))
      .setField('children', [pages])
      .registerMutualConsumer(this, log('交互事件'))
      .build();
    // Comes last, as the view gets the whole tree at once through this single root.
    this.reloadSettingViewData('option', root);
  }
}

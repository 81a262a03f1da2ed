/*
 * Builds the page of the player's settings, where some rows lead to a page of choices and others
 * are switches written in place. What is offered depends on whether the device has a screen, which
 * is asked once when the page is set up.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** How the device plays music, stories and videos. */
export class SettingPlayerController extends BaseSettingController {
  override readonly title = '播放器设置';

  override async initPage(): Promise<void> {
    const { rows } = this;
    // A single model counts as having no screen; it keeps the sound effect, the balance and the
    // guide.
    const hasScreen = !(await DeviceUtil.isDevice('vlky1'));
    // The id is that of the setting which the opened page writes, so the two have to be changed
    // together.
    const page = (name: string, id: SettingId, code: string) =>
      rows.jump({ name, concatWaitApplyIds: [id], jump: { code } });
    await rows.show(
      hasScreen && page('播放背景', OptionID.SysPlayerMainViewStyle, 'SettingPlayerBackground'),
      hasScreen &&
        rows.group(
          {},
          rows.switch({ id: OptionID.SysPlayerMainSubtitleEnable, name: '字幕显示' }),
          page('字体设置', OptionID.SysPlayerMainFontSize, 'SettingPlayerFontSize'),
          page('字幕语言', OptionID.SysPlayerMainSubtitleLanguage, 'SettingPlayerLangue'),
        ),
      rows.group(
        {},
        hasScreen && page('跳过片头片尾', OptionID.SysPlayerMainSkipType, 'SettingSkipHead'),
        page('音效', OptionID.SysPlayerMainVolumeEffect, 'SettingSoundEffect'),
        rows.switch({ id: OptionID.SysPlayerMainSoundBalance, name: '音量均衡' }),
      ),
      rows.guide('PLAYER'),
    );
  }
}

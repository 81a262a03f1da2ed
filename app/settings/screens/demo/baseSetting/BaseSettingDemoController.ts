import { OptionID } from '@/domain/deviceSettings/OptionID';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';

/**
 * A whole setting page: switches, a row that is only there while a switch is on, choices of the server, a guide. For a
 * new page, copy this file and name it in the `routes.ts` of its folder.
 */
export class BaseSettingDemoController extends BaseSettingController {
  override readonly title: string = '声音设置';

  override async initPage(): Promise<void> {
    const { rows } = this;
    await rows.show(
      rows.switch({ id: OptionID.SysSettingSoundVolumeHaptic, name: '触摸提示音', remark: '点击屏幕时会有提示音' }),
      rows.switch({ id: OptionID.SysSettingSoundVolumeEval, name: '评测音效' }),
      rows.group(
        { title: '提醒' },
        rows.switch({ id: OptionID.SysScheduleSettingRemindEnable, name: '日程提醒' }),
        rows.jump({
          id: OptionID.SysSettingSoundRingtoneRemain,
          name: '提醒时长',
          visibleWhen: whenSetting(OptionID.SysScheduleSettingRemindEnable),
          valueConvertor: ({ value }) => (value ? `${value}秒` : '去选择'),
          jump: { code: 'SettingRemindTime' },
        }),
      ),
      rows.choices({ id: OptionID.SysSettingSoundCallMode, title: '通话模式', choices: 'RING_MODE' }),
      rows.guide('PLAYER'),
    );
  }
}

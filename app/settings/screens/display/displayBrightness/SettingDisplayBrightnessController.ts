/*
 * Edits the screen's duration, brightness, touch guard and wake-by-touch as one draft, which is
 * sent when the parent saves. Each row is bound to its part of the draft by `screen.field`.
 * Devices with a light sensor get one more field and one more row, and both depend on the same
 * flag.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { rowsWith } from '@/framework/records/rowsWith';
import { SettingApi } from '../../../api/SettingApi';
import { Draft } from '../../../data/Draft';
import { settingFields } from '../../../data/settingFields';
import { SliderOption } from '../../../options/SliderOption';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** As 45秒, 1分钟 or 1.5分钟. */
const formatDuration = (seconds: number): string => (seconds < 60 ? `${seconds}秒` : `${seconds / 60}分钟`);

/** How bright the screen is, and for how long. */
export class SettingDisplayBrightnessController extends BaseSettingController {
  override readonly title = '显示与亮度';

  override async initPage(): Promise<void> {
    const { rows } = this;
    // Has to be known before the draft is made, since `auto` becomes a field only on these
    // devices. Elsewhere the spread of false adds nothing, so no value for it is sent.
    const hasLightSensor = await DeviceUtil.isDevices('vlkk2', 'vlkk2pro');
    const screen = new Draft(
      this,
      settingFields(this, {
        duration: OptionID.SysSettingScreenSettingDuration,
        lightness: OptionID.SysSettingScreenSettingLightness,
        touchGuard: OptionID.SysSettingScreenTouchGuard,
        ...(hasLightSensor && { auto: OptionID.SysSettingScreenSettingAuto }),
        touchLight: OptionID.SysSettingScreenTouchLight,
      }),
    );
    screen.showSaveButton();
    // `field('auto')` may be asked for only where the draft has that field, hence the same
    // condition around its row.
    const makeRows = () => [
      rows.pickOnPage({
        name: '亮屏时间',
        // The value is a number of seconds; `formatDuration` turns 90 into 1.5分钟, as 90 / 60 is
        // 1.5.
        choices: async () => rowsWith((await SettingApi.getScreenDurationOptions()).data, 'name', 'value'),
        text: formatDuration,
        ...screen.field('duration'),
      }),
      rows.option(SliderOption, {
        nameConvertor: () => '亮度',
        iconMin: 'icon_setting_brightness_min.png',
        iconMax: 'icon_setting_brightness_max.png',
        ...screen.field('lightness'),
      }),
      rows.switch({
        name: '防误触',
        remark: '开启后亮屏的时候需要解锁后才能进行操作，可以有效防止放在口袋里误触操作',
        ...screen.field('touchGuard'),
      }),
      hasLightSensor &&
        rows.switch({
          name: '自动调节亮度',
          remark: '开启后会根据设备当前的光线环境自动调节屏幕亮度，建议打开',
          ...screen.field('auto'),
        }),
      rows.switch({ name: '触摸亮屏', remark: '开启后单击屏幕可以亮屏', ...screen.field('touchLight') }),
    ];
    await rows.show(rows.from(screen, makeRows));
  }
}

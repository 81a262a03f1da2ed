/*
 * Leads to the device's information, warranty and upgrade pages and, unless it is a Max, to its
 * font and time zone. The device and its type are awaited once before the rows are shown and stay
 * fixed for the page. The warranty is page data that affects only one badge.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { BadgeJumpOption } from '../../../options/JumpOption';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** The device itself, and how it looks and counts the hours. */
export class SettingDeviceGeneralController extends BaseSettingController {
  override readonly title = '通用';

  override async initPage(): Promise<void> {
    const { rows } = this;
    const device = await DApplication.getCurrentDeviceInfo();
    const isMax = await DeviceUtil.isTypeOfMax();
    // It is handed to rows.from apart from the list of sources, which is empty, so the rows must
    // cope with a warranty that is not known. The badge count is then 0; it is 1 when, say, 12
    // days remain, and 0 again when none remain or the number is missing.
    const warranty = new PageData(this, async () => (await SettingApi.getSafeGuard()).data);
    const makeDeviceRows = () => [
      rows.group(
        {},
        rows.jump({ name: '设备信息', value: device?.deviceName, jump: { code: 'SettingDeviceInfo' } }),
        BadgeJumpOption.create({
          name: '保障',
          count: warranty.isKnown && (warranty.data.residueSuperDay ?? 0) > 0 ? 1 : 0,
          jump: { code: 'DeviceBuyGuard' },
        }),
        rows.jump({ name: '升级', jump: { code: 'DeviceUpgrade' } }),
      ),
    ];
    // On a Max the second argument is simply false, which adds no row. The font row names the
    // style id beside the size, so a waiting change of either one counts.
    await rows.show(
      rows.from([], makeDeviceRows, warranty),
      !isMax &&
        rows.group(
          {},
          rows.jumpToChoice(
            {
              id: OptionID.SysSettingGeneralFontSize,
              name: '字体',
              concatWaitApplyIds: [OptionID.SysSettingGeneralFontSize, OptionID.SysSettingGeneralFontStyle],
              jump: { code: 'SettingSystemFont' },
            },
            'FONT_SIZE',
          ),
          rows.jump({
            id: OptionID.SysSettingGeneralTimeZone,
            name: '时区',
            // The setting holds an object of uid and name. The row shows the name, while the jump
            // passes the whole object on.
            valueConvertor: ({ value }) => value?.name,
            jumpConvertor: ({ value }) => ({ code: 'SettingGeneralTimezone', params: { selectValue: value } }),
          }),
        ),
    );
  }
}

import type { SettingArgs } from '../../../page/BaseSettingController';
import { SettingCommonChooseOptionController } from '../../display/commonChooseOption/SettingCommonChooseOptionController';

const DURATIONS = [5, 10, 20].map((minutes) => ({ name: `${minutes}分钟`, value: 60 * minutes }));

/** After how many seconds the device switches itself off, for the page that asks. */
export class SettingBatteryChooseOptionController extends SettingCommonChooseOptionController {
  override getTitle({ title }: SettingArgs): string {
    return title || '关机时间';
  }

  override initPage(args: SettingArgs): Promise<void> {
    return super.initPage({ ...args, listTitle: '时间日期', optionList: DURATIONS });
  }
}

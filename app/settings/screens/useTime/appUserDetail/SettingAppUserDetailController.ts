/*
 * Loads the use of one day and feeds it to the view, which sends presses back as events. The day
 * is today until another is chosen, and today is worked out anew at each load, in device time.
 * Whether the device supports these statistics is settled first: if not, the view shows a request
 * to upgrade and nothing is loaded. The day's record and the online state arrive separately and
 * reach the view as partial updates.
 */
import dayjs from 'dayjs';
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Failure } from '@/framework/http/Failure';
import { JumpConsts } from '@/framework/jumps/JumpConsts';
import { LoadedValue } from '@/framework/loading/LoadedValue';
import { deviceTime } from '@/framework/utils/zones';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { SettingApi } from '../../../api/SettingApi';
import { AppUseDay } from '../../../records/AppUseDay';
import { SettingAppUserDetailView } from './SettingAppUserDetailView';

/**
 * Serves the request, the choices and the comparison with today, which all need the same form.
 */
const DAY = 'YYYY-MM-DD';
const TODAY_TITLE = '今日使用情况';

/** Today and the six days before. */
const getDays = () =>
  Array.from({ length: 7 }, (_, daysAgo) => dayjs(deviceTime()).subtract(daysAgo, 'day')).map((day) => ({
    value: day.format(DAY),
    label: day.format('YYYY年MM月DD日'),
  }));

/** How long the child has used the device on one day, and with which apps. */
export class SettingAppUserDetailController extends BaseController<object, SettingAppUserDetailView> {
  /** Nothing for today, whichever day that is by now. */
  private chosenDate: string | undefined;
  private isNeedUpGrade = false;
  /**
   * Kept outside the loaded value, because show receives a value and a status but no message.
   */
  private errorMsg = '';

  private readonly use = new LoadedValue<AppUseDay, string>(this, {
    load: async (date) => {
      try {
        const { data } = await SettingApi.getAppUserDurationStatistic({ date });
        return AppUseDay.entityWithObject(data);
      } catch (failure) {
        // Must be set before the failure is thrown on, so that the message is there when the
        // failed status is shown.
        this.errorMsg = (failure as Failure).msg || '数据错误\n拉取数据失败，请稍后重试';
        throw failure;
      }
    },
    show: ({ value, status }) => this.viewPage?.reloadData({ use: value, status, errorMsg: this.errorMsg }),
  });

  /**
   * The capability is awaited before the view is created, since the view takes it as an argument.
   */
  override async controllerMount(): Promise<void> {
    this.isNeedUpGrade = !(await DeviceCapability.isSupportAppUserDurationStatistic());
    const page = await this.initPageView(SettingAppUserDetailView, { isNeedUpGrade: this.isNeedUpGrade });
    page
      .on('onWholeDuration', () => this.openPage('SettingWholeUseTime'))
      .on('onWholePeriod', () => this.openPage('SettingPeriodUseTime'))
      .on('onPressItem', ({ jump }) => void DJumpManager.doJump(jump, this))
      .on('onReloadPress', () => this.load())
      .on('onUpGrade', () =>
        this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, { linkUrl: JumpConsts.UPGRADE_JUMP_MAX_URL }),
      );
    // Leaves before the listener and the first load, so an unsupported device causes no requests.
    // The events above are connected by then, as the upgrade button needs them.
    if (this.isNeedUpGrade) return;
    // At a new day an unchosen date means another day, so it is loaded; a chosen date still means
    // the same one.
    this.on('newDay', () => !this.chosenDate && this.load());
    this.load();
  }

  private get date(): string {
    return this.chosenDate ?? dayjs(deviceTime()).format(DAY);
  }

  private load(): void {
    this.use.load(this.date);
    // Not awaited, so a slow answer about the connection doesn't hold up the statistics.
    void DeviceUtil.isDeviceOnline().then((isDeviceOnline) => this.viewPage?.reloadData({ isDeviceOnline }));
  }

  override navRightButtonPress(): void {
    // The calendar button is there on unsupported devices too, so it has to explain itself.
    if (this.isNeedUpGrade) DApplication.showToast('当前设备版本过低，不支持查看');
    else void this.chooseDay();
  }

  private async chooseDay(): Promise<void> {
    const date = await pickChoice(this, { title: '日期', choices: getDays(), value: this.date });
    // Leaving the picker without a choice keeps both day and title.
    if (!date) return;
    // Today is stored as undefined rather than as a date. Picking 2027-01-06 on that very day
    // therefore still moves on to the 7th when the new day comes.
    this.chosenDate = date === dayjs(deviceTime()).format(DAY) ? undefined : date;
    this.viewPage?.relodTitle(this.chosenDate ?? TODAY_TITLE);
    this.load();
  }
}

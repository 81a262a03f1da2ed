import type { ApplyAnswer } from '@/domain/deviceSettings/api/appCalls';
import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { announceRules } from '@/domain/parentRules/rulesChanged';
import { BaseController, DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { LoadedValue } from '@/framework/loading/LoadedValue';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { pickDuration } from '@/widgets/pickers/pickDuration';
import { joinSeconds } from '@/widgets/pickers/timeOfDay';
import type { RequestParams } from '../../../blocks/RequestController';
import { ChildRequestEntity } from '../../../records/ChildRequestEntity';
import { SettingWholeDurationApplyView } from './SettingWholeDurationApplyView';
import { findTimeToday, TIME_SETTINGS } from './timeToday';

const NO_TIME = '使用时长不能为0';

/** The time of the device is used up, and the child asks for more today. */
export class SettingWholeDurationApplyController extends BaseController<RequestParams, SettingWholeDurationApplyView> {
  override readonly whenSwitched = 'close';

  private code = '';
  private isH1Pro = false;
  /** What the page shows, and agreeing grants. */
  private seconds = 3600;
  private isChosen = false;

  private readonly request = new LoadedValue(this, {
    load: async () => {
      const [{ data }, settings] = await Promise.all([
        SettingApi.getWholeAccessApply({ code: this.code }),
        SettingApi.postSettingFetch({ data: TIME_SETTINGS }),
      ]);
      // This model has a time for today as a whole, and the parent changes that.
      if (this.isH1Pro && !this.isChosen) {
        this.seconds = findTimeToday(SettingValueEntity.entitysWithArray(settings.data));
      }
      return ChildRequestEntity.entityWithObject(data);
    },
    show: ({ value, status }) => this.viewPage?.reloadData({ request: value, status, seconds: this.seconds }),
  });

  override async controllerMount({ id = '' }: RequestParams): Promise<void> {
    this.code = id;
    this.isH1Pro = await DeviceUtil.isDevice('vlkh1pro');
    const page = await this.initPageView(SettingWholeDurationApplyView, { isH1Pro: this.isH1Pro });
    page
      .on('onTimeChanged', (hour, minute) => this.choose(joinSeconds({ hour, minute })))
      .on('showTimeSelector', () => void this.pickTime())
      .on('onDetails', () => this.openPage('SettingWholeUseTime'))
      .on('onResponse', (isAgreed) => void this.answer(isAgreed))
      .on('onReloadPress', this.request.reload);
    this.request.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChosen || askToLeave(this);
  }

  private choose(seconds: number): void {
    this.seconds = seconds;
    this.isChosen = true;
    this.viewPage?.reloadData({ seconds });
  }

  private async pickTime(): Promise<void> {
    const seconds = await pickDuration(this, { title: '今日可用时长', value: this.seconds, refuseZero: NO_TIME });
    if (seconds !== undefined) this.choose(seconds);
  }

  private async answer(isAgreed: boolean): Promise<void> {
    const { uid } = this.request.value ?? {};
    if (uid === undefined) return;
    if (isAgreed && this.seconds === 0) {
      DApplication.showToast(NO_TIME);
      return;
    }
    const answer: ApplyAnswer = isAgreed
      ? { uid, status: 'AGREE', data: { temporaryDuration: this.seconds } }
      : { uid, status: 'REFUSE' };
    if (!(await callOnce(this, () => SettingApi.postWholeAccessApplyResonse(answer)))) return;
    announceRules();
    this.dissmissViewController();
  }
}

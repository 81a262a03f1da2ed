/*
 * Loads a child's request for more time today and sends the parent's answer to the device that
 * asked. Loading sets the time to start from: today's total on the one model that gets a new
 * total, or an hour to be added on others. A time that the parent picks replaces it and outlasts
 * later loads. An accepted answer announces the changed rules and closes the page.
 */
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { announceRules } from '@/domain/parentRules/rulesChanged';
import { BaseController, DApplication } from '@/framework';
import { LoadedValue } from '@/framework/loading/LoadedValue';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { pickDuration } from '@/widgets/pickers/pickDuration';
import { joinSeconds } from '@/widgets/pickers/timeOfDay';
import type { ApplyAnswer } from '../../../api/appCalls';
import { SettingApi } from '../../../api/SettingApi';
import { type RequestParams, readRequest } from '../../../blocks/readRequest';
import { SettingWholeDurationApplyView } from './SettingWholeDurationApplyView';
import { findTimeToday, TIME_SETTINGS } from './timeToday';

const HOUR = 3600;
const NO_TIME = '使用时长不能为0';

/** The time of the device is used up, and the child asks for more today. */
export class SettingWholeDurationApplyController extends BaseController<RequestParams, SettingWholeDurationApplyView> {
  override readonly whenSwitched = 'close';

  private code = '';
  /** What the page shows, and agreeing grants. */
  private seconds = HOUR;
  /**
   * Once a time is picked, a reload no longer overwrites it, and leaving an open request asks
   * first.
   */
  private isChosen = false;
  /** One model gets a new time for all of today. Others get more on top of theirs, and have nothing here. */
  private usedUp: number | undefined;

  private readonly request = new LoadedValue(this, {
    load: async () => {
      const request = await readRequest(SettingApi.getWholeAccessApply, this.code);
      const { isFromOther = false, asker, codeName } = request ?? {};
      const isForWholeDay = codeName === 'vlkh1pro';
      const readSettings = async () => (await SettingApi.postSettingFetch({ data: TIME_SETTINGS }, asker)).data;
      // Those of the device in use say nothing about another one.
      const settings = !isFromOther || (isForWholeDay && asker) ? await readSettings() : undefined;
      // 0 and undefined differ here: 0 is a whole-day model with no time today, undefined means
      // that the time is added.
      this.usedUp = isForWholeDay ? findTimeToday(SettingValueEntity.entitysWithArray(settings)) : undefined;
      if (!this.isChosen) this.seconds = this.usedUp ?? HOUR;
      return request;
    },
    show: ({ value: request, status }) => {
      const isForWholeDay = this.usedUp !== undefined;
      this.viewPage?.reloadData({ request, status, seconds: this.seconds, isForWholeDay });
    },
  });

  override async controllerMount({ id = '' }: RequestParams): Promise<void> {
    this.code = id;
    const page = await this.initPageView(SettingWholeDurationApplyView);
    page
      .on('onTimeChanged', (hour, minute) => this.choose(joinSeconds({ hour, minute })))
      .on('showTimeSelector', () => void this.pickTime())
      .on('onDetails', () => this.openPage('SettingWholeUseTime'))
      .on('onResponse', (isAgreed) => void this.answer(isAgreed))
      .on('onReloadPress', this.request.reload);
    this.request.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    // Asks just while a choice could be lost. With nothing picked, or a request that is no longer
    // open, the page goes at once.
    return !this.isChosen || !this.request.value?.isOpen || askToLeave(this);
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
    const { uid, asker } = this.request.value ?? {};
    if (uid === undefined) return;
    // A new total must exceed the present one: with 5400 in usedUp, 5400 is refused and 5460
    // passes. Where time is added the bound is 0, which the first check has already caught.
    const refusal = this.seconds === 0 ? NO_TIME : this.seconds <= (this.usedUp ?? 0) && '请修改当前限制';
    // A refusal carries no time, so it goes through whatever the page shows.
    if (isAgreed && refusal) {
      DApplication.showToast(refusal);
      return;
    }
    const answer: ApplyAnswer = isAgreed
      ? { uid, status: 'AGREE', data: { temporaryDuration: this.seconds } }
      : { uid, status: 'REFUSE' };
    // Without a successful call the page stays open and no change of rules is announced.
    if (!(await callOnce(this, () => SettingApi.postWholeAccessApplyResonse(answer, asker)))) return;
    announceRules();
    this.dissmissViewController();
  }
}

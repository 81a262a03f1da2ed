/*
 * Lets the user tick the days on which an alarm repeats and hands them to the opener through
 * `refreshCallback`. The ticks are kept in `selectIDS` until the button is pressed, so going back
 * leaves the opener's days as they were.
 */
import { DAY_CHOICES, ONCE } from '@/domain/weekPlan/weekdays';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

interface DaysParams {
  selectIDS?: number[];
  refreshCallback?: (days: number[]) => void;
}

/**
 * Ringing once is not a day and can't be ticked beside others, so it is left out.
 */
const DAYS = DAY_CHOICES.filter(({ code }) => code !== ONCE).map(({ name, code: value }) => ({ name, value }));

/** The days on which an alarm repeats, for the page that asks. */
export class SettingAlarmChooseOptionController extends BaseSettingController<DaysParams> {
  override readonly title = '重复';
  private selectIDS: number[] = [];

  override initPage({ selectIDS = [] }: SettingArgs<DaysParams>): Promise<unknown> {
    this.selectIDS = selectIDS;
    // Nothing is sent here; `true` tells the row that its new ticks stand.
    const write = (days: number[]) => {
      this.selectIDS = days;
      return true;
    };
    const finish = () => {
      this.emitCallbackListener('refreshCallback', this.selectIDS);
      this.dissmissViewController();
    };
    this.showButtons({ text: '确定', onPress: finish });
    return this.rows.show(this.rows.severalChoices({ choices: DAYS, value: selectIDS, write }));
  }
}

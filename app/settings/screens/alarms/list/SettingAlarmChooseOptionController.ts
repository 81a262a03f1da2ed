import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

interface DaysParams {
  selectIDS?: number[];
}

/** 1 is Sunday. */
const DAYS = [
  { name: '周一', value: 2 },
  { name: '周二', value: 3 },
  { name: '周三', value: 4 },
  { name: '周四', value: 5 },
  { name: '周五', value: 6 },
  { name: '周六', value: 7 },
  { name: '周日', value: 1 },
];

/** The days on which an alarm repeats, for the page that asks. */
export class SettingAlarmChooseOptionController extends BaseSettingController<DaysParams> {
  override readonly title = '重复';
  private selectIDS: number[] = [];

  override initPage({ selectIDS = [] }: SettingArgs<DaysParams>): Promise<unknown> {
    this.selectIDS = selectIDS;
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

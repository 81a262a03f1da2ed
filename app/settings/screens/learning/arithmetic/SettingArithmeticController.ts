/*
 * Shows the arithmetic app's switch, the chosen content, five amounts and the guide. The content
 * row leads to the page where grade and title are chosen; an amount opens a picker, but not before
 * a content is chosen. Content and amounts come from one PracticeRecord, and the table of amounts
 * drives both the rows and their choices.
 */
import { DApplication } from '@/framework';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { AppRecord } from '../../../blocks/AppRecord';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import { PracticeRecord } from './PracticeRecord';

interface ArithmeticParams {
  entranceId?: string;
}

/**
 * One adjustable number: the field it is stored in, the texts of its row, and the range its picker
 * offers, both ends included.
 */
interface Amount {
  name: string;
  field: 'dayTopic' | 'dayErrorTopic' | 'errorTopic' | 'speedTime' | 'specialTopic';
  remark: string;
  from: number;
  to: number;
  step: number;
  unit?: string;
}

/**
 * Gives ten choices: 10, 20 and so on up to 100.
 */
const TOPICS = { from: 10, to: 100, step: 10 };

const AMOUNTS: Amount[] = [
  { name: '每天题目数', field: 'dayTopic', remark: '每天练习的学习数量', ...TOPICS },
  { name: '每天错题数', field: 'dayErrorTopic', remark: '每次错题巩固的学习天数', ...TOPICS },
  {
    name: '错题移除',
    field: 'errorTopic',
    remark: '错题巩固里题目累计做对次数后移出错题集',
    from: 3,
    to: 10,
    step: 1,
    unit: '次',
  },
  { name: '竞速时间', field: 'speedTime', remark: '竞速模式下的时长限制', from: 5, to: 60, step: 5, unit: '分钟' },
  { name: '专项题目数', field: 'specialTopic', remark: '专项训练的题目数', ...TOPICS },
];

/**
 * Lists the values from `from` to `to`. For the time limit, (60 - 5) / 5 + 1 = 12 choices, "5分钟"
 * to "60分钟". The range should be a whole number of steps; otherwise the fraction is cut off and
 * the list ends below `to`.
 */
function makeChoices({ from, to, step, unit = '' }: Amount) {
  const count = (to - from) / step + 1;
  return Array.from({ length: count }, (_, index) => from + index * step).map((value) => ({
    value,
    label: `${value}${unit}`,
  }));
}

/** What and how much the child practises with the arithmetic app. */
export class SettingArithmeticController extends BaseSettingController<ArithmeticParams> {
  override readonly title = 'Sumvio';

  private readonly practice = new PracticeRecord(this);

  override async initPage({ entranceId }: SettingArgs<ArithmeticParams>): Promise<void> {
    const { rows, practice } = this;
    // The same record serves the switch at the top and the guide at the bottom, with the practice
    // rows between them.
    const app = new AppRecord(this, entranceId);
    await rows.show(
      rows.from(app, () => [app.showSwitch()]),
      rows.from(practice, () => [this.content(), ...AMOUNTS.map((amount) => this.amount(amount))]),
      rows.from(app, () => [app.guide()]),
    );
  }

  /**
   * Shows grade and title only when both are there; a grade alone still reads as "请选择". The loaded
   * setting travels along in the jump, since the choosing page shows no choices without it.
   */
  private content(): Row {
    const { data } = this.practice;
    return this.rows.jump({
      name: '学习内容',
      remark: '当前学习内容的年级难度，建议根据当前宝宝实际水平选择',
      value: data.grade && data.title ? [data.grade, data.title] : '请选择',
      waitApply: this.practice.field('titleId').waitApply,
      jump: { code: 'SettingArithmeticChoose', params: { type: 'grade', data } },
    });
  }

  /**
   * Ties one entry of AMOUNTS to the field of the same name in the practice record, which supplies
   * the rest of what the row needs.
   */
  private amount(amount: Amount): Row {
    const { rows, practice } = this;
    const { name, field, remark, unit = '' } = amount;
    return rows.ask({ name, remark, text: (value) => `${value}${unit}`, ...practice.field(field) }, async (value) => {
      // Checked at the press, so a content chosen in the meantime counts. Without one a toast says
      // what to do first, and the undefined that is returned stands for no new value.
      if (practice.data.hasContent) return pickChoice(this, { title: name, choices: makeChoices(amount), value });
      DApplication.showToast('请先选择学习内容');
      return undefined;
    });
  }
}

import { callOnce } from '@/widgets/flows/callOnce';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { ArithmeticEntry } from '../../../records/ArithmeticEntry';
import { ArithmeticSettingEntity } from '../../../records/ArithmeticSettingEntity';
import { PracticeRecord } from './PracticeRecord';

interface ChooseParams {
  /** First the grade is chosen, then on a second page what is practised of it. */
  type?: 'grade' | 'title';
  /** The setting as its page shows it; for the second page with the new grade. */
  data?: ArithmeticSettingEntity;
}

/** What the child practises with the arithmetic app. */
export class SettingArithmeticChooseController extends BaseSettingController<ChooseParams> {
  private readonly practice = new PracticeRecord(this);

  override getTitle({ type }: SettingArgs<ChooseParams>): string {
    return type === 'grade' ? '选择年级' : '选择内容';
  }

  override async initPage({ type, data }: SettingArgs<ChooseParams>): Promise<void> {
    // Without what is chosen already there is nothing to choose from.
    if (!data) return;
    const { rows } = this;
    const setting = ArithmeticSettingEntity.copy(data);
    const isGrade = type === 'grade';
    const read = isGrade ? SettingApi.getArithmeticGrade : () => SettingApi.getArithmeticGradeContent(setting.gradeId);
    const entries = new PageData(this, listOf(ArithmeticEntry, read));
    const choose = (uid: number): boolean | Promise<boolean> => {
      if (!isGrade) return this.save(setting.gradeId, uid);
      const params = { type: 'title' as const, data: ArithmeticSettingEntity.copy(setting, { gradeId: uid }) };
      this.openPage('SettingArithmeticChoose', params);
      // A grade alone isn't a choice yet.
      return false;
    };
    const makeRows = () => [
      entries.data.length === 0 && rows.nothing({}),
      rows.choices({
        choices: entries.data.map(({ uid, grade, title }) => ({ value: uid, name: grade || title })),
        value: isGrade ? setting.gradeId : setting.titleId,
        repeatCheckWhenSingleMode: true,
        write: choose,
      }),
    ];
    await rows.show(rows.from(entries, makeRows));
  }

  private async save(gradeId: number, titleId: number): Promise<boolean> {
    const isSaved = await callOnce(this, () => this.practice.write({ gradeId, titleId }));
    if (isSaved) await this.jumpBack('SettingArithmetic', { entranceId: '' });
    return false;
  }
}

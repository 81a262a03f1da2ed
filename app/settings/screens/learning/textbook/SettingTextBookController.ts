/*
 * Shows a switch for the entrance and, below it, the textbook of the subject with the place
 * reached in it. The two parts have separate sources, so each builds its rows from its own data.
 * The textbook row leads to ChooseTextbook with the same categoryId.
 */
import type { Id } from '@/framework/records/Id';
import { SettingApi } from '../../../api/SettingApi';
import { AppRecord } from '../../../blocks/AppRecord';
import { PageData } from '../../../data/PageData';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { TextbookProgress } from '../../../records/TextbookProgress';
import type { Row } from '../../../rows/Row';
import { learningContent } from '../learningContent';

interface TextBookParams {
  /** The subject. */
  categoryId?: Id;
  entranceId?: Id;
}

/** The textbook that the device follows in one subject. */
export class SettingTextBookController extends BaseSettingController<TextBookParams> {
  override getTitle({ title }: SettingArgs<TextBookParams>): string {
    return title || '同步学';
  }

  override async initPage({ categoryId = 0, entranceId = '' }: SettingArgs<TextBookParams>): Promise<void> {
    const { rows } = this;
    const app = new AppRecord(this, String(entranceId));
    const progress = new PageData(this, async () =>
      TextbookProgress.entityWithObject((await SettingApi.getTextBookLearningProgress({ categoryId })).data),
    );
    const choose = () => this.openPage('ChooseTextbook', { categoryId });
    const makeContent = (): Row => {
      const { textBookId, tagName, title, unitName, titleName, coverUrl, mask, isConfirmed } = progress.data;
      // Empty parts are dropped so that they leave no blank lines: a title and a titleName without
      // a unitName give two lines, not three.
      const subName = [title, unitName, titleName].filter((line) => line !== '').join('\n');
      const book = { name: tagName, subName, icon: coverUrl, mask, waitApply: !isConfirmed };
      // With a textBookId of 0 there is no book, and false is passed in its place; the way to
      // choose one is passed in both cases.
      return learningContent(rows, textBookId > 0 && book, choose);
    };
    await rows.show(
      rows.from(app, () => [app.showSwitch()]),
      rows.from(progress, () => [makeContent()]),
    );
  }
}

/*
 * Lists the units of a chosen textbook, or its lessons if it is Chinese, and reports the tapped
 * one as the place reached. The flag isChinese has to decide three things alike: which list is
 * read, which name is shown and whether a titleId is sent. After an answered report the user is
 * taken back to SettingTextBook.
 */
import { callOnce } from '@/widgets/flows/callOnce';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { TextbookPlace } from '../../../records/TextbookPlace';

interface UnitParams {
  textbookId?: number;
  /** Chinese textbooks are followed by lesson. */
  isChinese?: boolean;
}

/** Where in the textbook the child is. */
export class SettingTextBookUnitController extends BaseSettingController<UnitParams> {
  /** The book was chosen for one child. */
  override readonly whenSwitched = 'close';

  override readonly title = '选择单元';

  override async initPage({ textbookId = 0, isChinese = false }: SettingArgs<UnitParams>): Promise<void> {
    const { rows } = this;
    const read = isChinese ? SettingApi.getTextBookTitleList : SettingApi.getTextBookUnitList;
    const places = new PageData(
      this,
      listOf(TextbookPlace, () => read({ textbookId })),
    );
    // The index is the value of the tapped choice, which is its position in places.data. Without
    // an answer the page stays open and the result is false, so the caller can tell that nothing
    // was written.
    const report = async (index: number): Promise<boolean> => {
      const { unitId, titleId } = places.data[index] ?? new TextbookPlace();
      const place = { textBookId: textbookId, unitId, ...(isChinese && { titleId }) };
      const answer = await callOnce(this, () => SettingApi.postTextBookProgressReport(place));
      if (answer) await this.jumpBack('SettingTextBook', {});
      return answer !== undefined;
    };
    const makeRows = () => [
      places.data.length === 0 && rows.nothing({}),
      rows.choices({
        choices: places.data.map(({ title, titleName }, value) => ({ name: isChinese ? titleName : title, value })),
        write: report,
      }),
    ];
    await rows.show(rows.from(places, makeRows));
  }
}

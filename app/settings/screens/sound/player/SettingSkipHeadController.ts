/*
 * Lets the parent tick what the player leaves out and writes the ticks when they are saved. The
 * contents to choose from come from the server's options, the present ticks from a draft of the
 * setting, and the row needs both.
 */
import { type ChoiceValue, OptionID } from '@/domain/deviceSettings/OptionID';
import { Draft } from '../../../data/Draft';
import { PageData } from '../../../data/PageData';
import { settingFields } from '../../../data/settingFields';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { ChoiceRow } from '../../../rows/ChoiceRows';

/** What the player leaves out of each programme. */
export class SettingSkipHeadController extends BaseSettingController {
  override readonly title = '片头片尾';

  override initPage(): Promise<unknown> {
    const { rows, netUtils } = this;
    // One group of options is asked for, so the first of the answer is the one wanted.
    const contents = new PageData(
      this,
      async () => (await netUtils.readOptions(['PLAYER_SKIP_CONTENT']))[0]?.options as ChoiceRow<ChoiceValue>[],
    );
    // Ticks gather in the draft; with the last one removed, an empty list is saved.
    const player = new Draft(this, settingFields(this, { skipped: OptionID.SysPlayerMainSkipType }));
    player.showSaveButton();
    const makeRows = () => [
      rows.severalChoices({ title: '选择跳过的内容', choices: contents.data, ...player.field('skipped') }),
    ];
    return rows.show(rows.from([contents, player], makeRows));
  }
}

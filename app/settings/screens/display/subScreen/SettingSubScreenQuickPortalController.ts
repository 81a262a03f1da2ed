/*
 * Arranges the entries at the top of the sub screen in a draft that is sent on save.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '../../../api/SettingApi';
import { arrangedSetting, shownAndHiddenRows } from '../../../blocks/shownAndHidden';
import { Draft } from '../../../data/Draft';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** The entries at the top of the sub screen, in their order. */
export class SettingSubScreenQuickPortalController extends BaseSettingController {
  override readonly title = '快捷入口';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const entries = new Draft(
      this,
      arrangedSetting(this, OptionID.AppLauncherViewSubPortal, SettingApi.getSubScreenOptions),
    );
    // Saving without a change answers false, which sends nothing and leaves the page open. The
    // draft is asked at each press, so the answer fits its current state.
    this.showSaveButton(
      () => entries.isChanged,
      async () => entries.isChanged && entries.save(),
    );
    return rows.show(rows.from(entries, () => shownAndHiddenRows(rows, entries)));
  }
}

/*
 * Arranges the apps of the study launcher in a draft: which are shown, and in which order. The
 * rows change the draft, and the save button sends it.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '../../../api/SettingApi';
import { arrangedSetting, shownAndHiddenRows } from '../../../blocks/shownAndHidden';
import { Draft } from '../../../data/Draft';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

/** Which apps the study launcher shows, and in which order. */
export class SettingStudyModeController extends BaseSettingController {
  override getTitle({ title }: SettingArgs): string {
    // An empty title falls back to this one too, not just a missing one.
    return title || '学习模式';
  }

  override initPage(): Promise<unknown> {
    const { rows } = this;
    // The setting gives the current arrangement, and the API call the apps there are to arrange.
    const apps = new Draft(this, arrangedSetting(this, OptionID.AppLauncherViewStudy, SettingApi.getViewApplications));
    apps.showSaveButton();
    return rows.show(rows.from(apps, () => shownAndHiddenRows(rows, apps)));
  }
}

/*
 * Walks a user through changing album settings, picking the steps by the guide's uid. Each step
 * waits for the one before: a setting is highlighted, then its real sheet is opened through the
 * caller's change and explained. A guide with another uid is left untouched for the caller.
 */
import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide } from '@/framework/host/HostModules';
import type { GuideTargets } from '@/widgets/flows/GuideTargets';
import type { AlgorithmKey } from '../records/AlgorithmModel';

const PROGRESS_GUIDE = 132;
const SETTINGS_GUIDE = 131;

/** How high the sheets are that the settings open. */
const WEEK_SHEET = 492;
const NUMBER_PICKER = 257;

/**
 * The frame of a sheet at the window's lower edge, bottom margin included: 257 with a margin of 34
 * gives a height of 291.
 */
const bottom = (inside: number) => {
  const height = inside + G_IOS_IPHONEX_MARGIN_BOTTOM;
  return { x: 0, y: G_WIN_HEIGHT - height, width: G_WIN_WIDTH, height };
};

/** Shows a new user how an album's settings are changed. Answers false for guides about something else. */
export async function guideThroughSettings(
  page: BaseController,
  guide: Guide,
  targets: GuideTargets,
  change: (key: AlgorithmKey) => void,
): Promise<boolean> {
  const uid = Number(guide.guide.uid);
  const show = (target: AlgorithmKey, imageName: string) =>
    targets.show(guide, [{ target, imageName, clickPosition: 'highLight' }]);
  const showSheet = async (key: AlgorithmKey, height: number, imageName: string): Promise<void> => {
    change(key);
    await targets.show(guide, [{ frame: bottom(height), imageName, clickPosition: 'image', imagePosition: 'top' }]);
    // The sheet opened above is closed before the next step, but only while the page is still
    // active.
    if (page.controllerIsActive) await page.removeBottomToggle(true);
  };

  if (uid === PROGRESS_GUIDE) await show('progress', 'guide_adjust_progress');
  else if (uid === SETTINGS_GUIDE) {
    await show('learnNewDays', 'guide_adjust_newday');
    await showSheet('learnNewDays', WEEK_SHEET, 'guide_all_video');
    await show('learnNewCnt', 'guide_study_count');
    await showSheet('learnNewCnt', NUMBER_PICKER, 'guide_all_video2');
  } else return false;
  // Reached only after a known guide's steps have run.
  GuideManager.showCompleteGuideView(guide);
  return true;
}

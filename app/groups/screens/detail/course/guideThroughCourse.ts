/*
 * Runs a guide in four steps over the page of a course: header, awards, outline and the bar for
 * joining. Each step frames a part of the screen, so the page is scrolled first and the frame is
 * worked out from the measured section. The order matters: scroll, wait, then show.
 */
import type { BaseController } from '@/framework';
import { ViewProps } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { showGuideSteps } from '@/widgets/flows/guideThrough';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { GroupDetailType } from '../../../GroupConsts';
import type { NoJoinHandle } from '../GroupDetailCommonNoJoin';

/**
 * Only a guide with this uid is shown here. It is compared as a number, so a uid that comes as
 * text matches too.
 */
const GUIDE = 105;
const MARGIN = 10;
/** How long the page takes to scroll to a section. */
const SCROLLS_MS = 400;

const PICTURE_HEIGHT = G_PD_WIDTH(220);
/**
 * Where on the screen a section stands once the page is scrolled to its offset; the frames below
 * rely on it.
 */
const TOP = ViewProps.NAV_HEIGHT + 40;
const BOTTOM_BAR = G_PD_WIDTH(70) + G_IOS_IPHONEX_MARGIN_BOTTOM;

/**
 * Makes a frame across the window less MARGIN on both sides. The number picks the picture: 4 gives
 * guide_punch_4.
 */
const step = (picture: number, imagePosition: 'top' | 'bottom', y: number, height: number): GuideStep => ({
  frame: { x: MARGIN, y, width: G_WIN_WIDTH - 2 * MARGIN, height },
  imageName: `guide_punch_${picture}`,
  imagePosition,
  clickPosition: 'image',
  closePosition: 'top',
});

/** Shows a new user what a course is, what it brings, and how to join it. */
export function guideThroughCourse(page: BaseController, findPage: () => NoJoinHandle | null): void {
  startNoviceGuide(page, 'GroupCourseDetail', (guide) => {
    if (Number(guide.guide.uid) === GUIDE) void show(guide);
  });

  async function show(guide: Guide): Promise<void> {
    const scrollTo = async (offset: number): Promise<void> => {
      findPage()?.scrollToOffset(offset);
      await new Promise((resolve) => setTimeout(resolve, SCROLLS_MS));
    };
    // The article grows while its pictures arrive: where a section stands is asked for when its turn comes.
    const frameOf = (section: GroupDetailType) => findPage()?.frameOf(section);
    const header = frameOf(GroupDetailType.Header);
    // All three sections must be measured before the first step, or the guide is broken off
    // instead of stopping halfway.
    if (!header || !frameOf(GroupDetailType.Award) || !frameOf(GroupDetailType.Outline)) {
      GuideManager.interruptGuide();
      return;
    }
    // Frames the header below its picture. With a picture of 220 and a header of 500, it starts at
    // 230 and is 290 high.
    await showGuideSteps(guide, [step(4, 'bottom', PICTURE_HEIGHT + MARGIN, header.height - PICTURE_HEIGHT + MARGIN)]);

    const award = frameOf(GroupDetailType.Award);
    if (!award) return;
    await scrollTo(award.offset);
    // Half the window at most, so that the picture below the frame has room.
    await showGuideSteps(guide, [step(5, 'bottom', TOP, Math.min(award.height, G_WIN_HEIGHT / 2))]);

    const outline = frameOf(GroupDetailType.Outline);
    if (!outline) return;
    // The free room above a short outline, so that it ends right at the bottom bar. With a window
    // of 800, TOP 100, a bar of 90 and an outline of 400, it is 210: the outline goes from 310 to
    // 710. A taller one than fits gives 0 and starts at TOP.
    const above = Math.max(0, G_WIN_HEIGHT - TOP - BOTTOM_BAR - outline.height);
    await scrollTo(outline.offset - above);
    await showGuideSteps(guide, [
      step(6, 'bottom', TOP + above, Math.min(outline.height, 300)),
      step(7, 'top', G_WIN_HEIGHT - BOTTOM_BAR, BOTTOM_BAR),
    ]);
    // Reached only after the last step.
    GuideManager.showCompleteGuideView(guide);
  }
}

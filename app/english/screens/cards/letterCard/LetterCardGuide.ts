/*
 * Leads a new user through the page once the things it points at are in place. Signs come in
 * through `note` in whatever order they arrive, and the first moment at which they suffice starts
 * the guide, once per instance. The steps then run in sequence: the header, a check that there are
 * cards, a scroll, and the cards with the study button. The frames are positions on the screen, so
 * they fit only while the page is scrolled as each group expects.
 */
import type { BaseController } from '@/framework';
import { ViewProps } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { showGuideSteps } from '@/widgets/flows/guideThrough';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { WordEntity } from '../../../records/WordEntity';
import { StatisticalView } from '../../../widgets/StatisticalView';

interface GuidedPage extends BaseController {
  readonly items: readonly object[];
  scrollToCards(offset: number): void;
}

/** What has to be there before the guide can point at the first card. */
interface Signs {
  hasWords: boolean;
  /** Whether an advertisement stands over the words, once that is known, and how high it is. */
  hasAd?: boolean;
  /**
   * 0 as long as the picture over the words hasn't reported its size.
   */
  adHeight: number;
}

const GUIDE = 148;
/**
 * Has to equal the constant of the same name in LetterCardView, because a frame and the scroll
 * distance are built on it.
 */
const BABY_HEIGHT = G_PD_WIDTH(50);
const BUTTON_HEIGHT = G_PD_WIDTH(68);
const TABBAR_HEIGHT = 60;

const closesBelow = { clickPosition: 'image', closePosition: 'bottom' } as const;

const headSteps = (): GuideStep[] => [
  {
    ...closesBelow,
    frame: { x: G_WIN_WIDTH - 60, y: G_STATUS_HEIGHT, width: 50, height: 50 },
    imageInset: { left: 100, right: 10 },
    imageName: 'guide_letter_help',
    isOval: true,
  },
  {
    ...closesBelow,
    frame: {
      x: G_PD_WIDTH(15),
      y: ViewProps.NAV_HEIGHT + BABY_HEIGHT + 20,
      width: G_PD_WIDTH(345),
      height: StatisticalView.getViewHeight(true),
    },
    imageInset: { left: 100, right: 10 },
    imageName: 'guide_letter_tabhistory',
  },
];

/**
 * The first frame assumes that the header has been scrolled away. A banner moves it down by its
 * height and a gap of 15: a height of 80 adds 95, and 0 adds nothing.
 */
const cardSteps = (adHeight: number): GuideStep[] => [
  {
    ...closesBelow,
    frame: {
      x: 0,
      y: ViewProps.NAV_HEIGHT + TABBAR_HEIGHT + (adHeight > 0 ? adHeight + 15 : 0),
      width: G_WIN_WIDTH,
      height: WordEntity.cellHeight + 30,
    },
    imageName: 'guide_letter_cell',
    imagePosition: 'bottom',
    imagePositionIOS: 'bottom',
  },
  {
    frame: {
      x: 0,
      y: G_WIN_HEIGHT - BUTTON_HEIGHT - G_IOS_IPHONEX_MARGIN_BOTTOM,
      width: G_WIN_WIDTH,
      height: BUTTON_HEIGHT,
    },
    imageName: 'guide_letter_study',
    clickPosition: 'image',
    closePosition: 'top',
    imagePosition: 'top',
    imagePositionIOS: 'top',
  },
];

/** Shows a new user around: first the header, then the cards. */
export class LetterCardGuide {
  private readonly signs: Signs = { hasWords: false, adHeight: 0 };
  private hasGuide = false;

  constructor(private readonly page: GuidedPage) {}

  /** Something has arrived; the guide begins with the last of it. */
  note(signs: Partial<Signs>): void {
    // The new signs are merged into the stored ones, so the check sees those that came earlier as
    // well.
    const { hasWords, hasAd, adHeight } = Object.assign(this.signs, signs);
    // With `hasAd` undefined the guide waits; with true it waits for a height above 0; with false
    // the words alone are enough.
    const isReady = hasWords && (hasAd ? adHeight > 0 : hasAd === false);
    if (!isReady || this.hasGuide) return;
    // Set before the start, so a sign that arrives meanwhile can't start a second guide.
    this.hasGuide = true;
    startNoviceGuide(this.page, 'LetterCard', (guide) => {
      if (Number(guide.guide.uid) === GUIDE) void this.show(guide);
    });
  }

  private async show(guide: Guide): Promise<void> {
    const { page } = this;
    await showGuideSteps(guide, headSteps());
    // Checked only after the header steps, as the tab in front may have changed by then. Without a
    // card to point at, the guide is interrupted instead of completed.
    if (page.items.length === 0) {
      UIKit.showConfirmDialog(page, '提示', '暂时没有学习内容，不能继续进行任务了');
      GuideManager.interruptGuide();
      return;
    }
    // Has to come before the card steps, whose first frame lies right below the navigation and tab
    // bars.
    page.scrollToCards(BABY_HEIGHT + StatisticalView.getViewHeight(true) + 40);
    // The height is read here and not at the start, so a later report still counts.
    await showGuideSteps(guide, cardSteps(this.signs.adHeight));
    GuideManager.showCompleteGuideView(guide);
  }
}

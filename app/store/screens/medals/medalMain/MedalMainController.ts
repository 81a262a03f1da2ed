/*
 * Runs the page of all medals: it loads the medals, the record of those seen and the child as one
 * value, and passes each state of it to the page. Presses on a medal or a fold button patch that
 * value with changed copies, which the page then draws. The module code holds the current tab for
 * the tracker, so the order in which it is set and reported matters. The first successful load
 * also offers a guide.
 */
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { BaseController, DApplication, DJumpManager, LoadedValue, ViewProps } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { GuideStep } from '@/framework/host/HostModules';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { centredInset } from '@/widgets/flows/centredInset';
import { guideThrough } from '@/widgets/flows/guideThrough';
import { MedalApi } from '../../../api/MedalApi';
import { MedalCategory, MedalOverview, type MedalSummary } from '../../../records/MedalOverview';
import { MedalMainView, type MedalsOfChild } from './MedalMainView';
import { SeenMedals } from './SeenMedals';

const { cellTrack, clickTrack, medalFoldTrack } = TrackDecorators;

const UPGRADE_MODULE = 'UpgradeMedal';
const SPECIAL_MODULE = 'SpecialMedal';

/** The way into everything about the child's medals. */
export class MedalMainController extends BaseController<object, MedalMainView> {
  override mModuleCode = UPGRADE_MODULE;
  private isGuideOffered = false;
  private readonly medals = new LoadedValue<MedalsOfChild>(this, {
    load: async () => {
      // One failure among the three fails the load, so the page gets the medals, the seen ones and
      // the child together or not at all.
      const [answer, seen, baby] = await Promise.all([
        MedalApi.getAllMedals(),
        SeenMedals.load(),
        VLKNativePlugin.getCurrentBabyInfo(),
      ]);
      // The value is read after the wait, so the folding that is carried over is the one the user
      // has at that moment. On the first load there is none and undefined is passed.
      const overview = MedalOverview.entityWithObject(answer).foldedAs(this.medals.value?.overview);
      return { overview, seen: seen.begin(overview), baby: new BabyEntity(baby) };
    },
    show: (medals) => {
      // Another child's medals begin with the first tab.
      if (!medals.value) this.mModuleCode = UPGRADE_MODULE;
      this.viewPage?.refreshData(medals);
      if (medals.status === 'ready') this.showTaskGuide();
    },
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(MedalMainView);
    page
      .on('onBackClick', () => this.onBackClick())
      .on('onShareClick', () => this.onShareClick())
      .on('onItemClick', (medal) => this.onItemClick(medal))
      .on('medalGroupMoreClick', (categoryIndex, tabIndex) => this.medalGroupMoreClick(categoryIndex, tabIndex))
      .on('onTabChange', (index) => this.handleOnTabChange(index))
      .on('onReloadPress', this.medals.reload);
    // Comes last: show reaches the page through viewPage, and the page has to exist with its
    // handlers in place.
    this.medals.load();
  }

  /**
   * Reports on coming back from another page too, with the tab that is then open.
   */
  override viewDidAppear(): void {
    this.reportTab();
  }

  @clickTrack()
  onBackClick(): void {
    this.dissmissViewController();
  }

  @clickTrack()
  onShareClick(): void {
    // Nothing is shared here: the event comes from the button "我的勋章墙" in the bar.
    this.openPage('MedalWall');
  }

  @cellTrack()
  onItemClick(medal: MedalSummary): void {
    // Marked as seen before the detail page opens, so the badge is gone when the user returns.
    this.medals.patch(({ seen, ...others }) => ({ ...others, seen: seen.add(medal) }));
    this.openPage('MedalDetail', { uid: medal.uid });
  }

  private medalGroupMoreClick(categoryIndex: number, tabIndex: number): void {
    // Has to match the order of MEDAL_TABS in the view, where tab 0 shows upgradedMedals.
    const list = tabIndex === 0 ? 'upgradedMedals' : 'specialMedals';
    const category = this.medals.value?.overview[list][categoryIndex];
    if (!category) return;
    const { isExpanded, categoryName } = category;
    // A copy, as the old category is still needed below to find its place in the list.
    const folded = MedalCategory.copy(category, { isExpanded: !isExpanded });
    this.medals.patch(({ overview, ...others }) => {
      // Only the pressed category is replaced; the others stay the same objects.
      const categories = overview[list].map((known) => (known === category ? folded : known));
      return { ...others, overview: MedalOverview.copy(overview, { [list]: categories }) };
    });
    // Passes the state before the press: a group that was unfolded gives true, because the press
    // has just folded it.
    this.handleFold(categoryIndex, categoryName, isExpanded);
  }

  // ---- Only told to the usage tracker ----

  @medalFoldTrack()
  handleFold(_categoryIndex: number, _categoryTitle: string, _isFold: boolean): void {}

  @clickTrack()
  goToTabUpgrade(): void {}

  @clickTrack()
  goToTabSpecial(): void {}

  /** The press still belongs to the tab that the user leaves. */
  private handleOnTabChange(index: number): void {
    if (index === 0) this.goToTabUpgrade();
    else this.goToTabSpecial();
    // Has to stand before reportTab, which sends this code as the tab now shown.
    this.mModuleCode = index === 0 ? UPGRADE_MODULE : SPECIAL_MODULE;
    this.reportTab();
  }

  private reportTab(): void {
    const attributes = { traceId: this.traceId, p_catId: this.mUid };
    DApplication.trackTabShow(this.fromPage, this.pageName, this.mModuleCode, attributes);
  }

  private showTaskGuide(): void {
    if (this.isGuideOffered) return;
    // Set at the first offer, as a reload brings the status to 'ready' again.
    this.isGuideOffered = true;
    // The target is a point without size, in the middle of the width and 160 below the navigation
    // bar; it only places the image.
    const step: GuideStep = {
      frame: { x: G_WIN_WIDTH / 2, y: ViewProps.NAV_HEIGHT + 160, width: 0, height: 0 },
      imageName: 'guide_medal_3',
      imagePosition: 'bottom',
      imageInset: centredInset(320),
      clickPosition: 'image',
      closePosition: 'top',
    };
    guideThrough(this, DJumpManager.ROUTE_MINE_MEDAL_HOME_CODE, { steps: () => [step] });
  }
}
